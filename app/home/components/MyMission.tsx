import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from '@/core/store';
import { missionCardSize, MissionCard } from '@/home/components/MissionCard';
import { Carousel } from '@/kit/Carousel';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { DefaultHomeMissionListDisplay } from '@/missions/records/order';

const autoplayMs = 5000;

/** A stack of cards: missions with a reward to collect, missions in progress, and a link to the list of missions. */
export function MyMission() {
  const isLogin = useStore((state) => state.users.isLogin);
  const missions = useStore((state) => state.missionList.homeMissionListDisplay);
  const [page, setPage] = useState(0);
  const guard = useRef(false);
  const hasMissions = isLogin && missions.length > 1 && missions[1].id !== 'placeholder_1';
  return (
    <Carousel
      loop
      arrangement="stack"
      data={hasMissions ? missions : DefaultHomeMissionListDisplay}
      width={scaleSize(196)}
      page={hasMissions && page < missions.length ? page : 0}
      onSettle={setPage}
      canSwipe={hasMissions}
      autoplayMs={hasMissions ? autoplayMs : undefined}
      renderPage={(mission, index) => <MissionCard key={mission.id} mission={mission} index={index} guard={guard} />}
      style={styles.stack}
    />
  );
}

/** Room for the cards' shadows. */
const shadow = theme.spacing[12];

const styles = StyleSheet.create({
  stack: {
    width: scaleSize(195) + 2 * shadow,
    height: missionCardSize.height + 2 * shadow,
    margin: -shadow,
    padding: shadow,
  },
});
