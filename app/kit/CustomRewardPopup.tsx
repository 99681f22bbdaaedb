import { useEffect, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { navGoBack, type Routes } from '@/core/navigation';
import { locateStringNumber } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { MissionRewardList } from '@/kit/rewardKinds';
import { useText } from '@/localisation/useText';

type Params = NonNullable<Routes['CustomRewardPopup']>;

/** Shows the rewards of an action. It is a route, but screens may also render it themselves. */
export function CustomRewardPopup({ route }: { route: { params?: Params } }) {
  const { title, content, firstButtonText, firstButtonAction = navGoBack, isLevelUp, ...reward } = route.params ?? {};
  const tiles = MissionRewardList.filter(({ name }) => reward[name]);
  const fromMission = reward.fromLevelMission || reward.fromGroupMission;
  const isPressed = useRef(false);
  const contentKey = [title, content, reward.point, reward.carbon, reward.coupon, firstButtonText].join('|');
  // A screen may reuse the component for the next reward, whose button must work again.
  useEffect(() => {
    isPressed.current = false;
  }, [contentKey]);

  const press = () => {
    if (isPressed.current) return;
    isPressed.current = true;
    firstButtonAction();
  };

  return (
    <CelebrationCard
      kind={isLevelUp ? 'levelUp' : 'reward'}
      animation={reward.animation ?? (fromMission && !isLevelUp ? congratulation() : undefined)}
      animationStyle={reward.animationStyle}
      title={title}
      text={content}
      button={{ text: firstButtonText ?? '', onPress: press }}
    >
      {tiles.length > 0 && (
        <View style={styles.tiles}>
          {tiles.map((kind) => (
            <Tile
              key={kind.name}
              kind={kind}
              value={reward[kind.name]}
              isSmall={tiles.length > 2}
              isLevelUp={isLevelUp}
            />
          ))}
        </View>
      )}
    </CelebrationCard>
  );
}

type TileProps = {
  kind: (typeof MissionRewardList)[number];
  value?: number | string | null;
  isSmall: boolean;
  isLevelUp?: boolean;
};

function Tile({ kind, value, isSmall, isLevelUp }: TileProps) {
  const t = useText();
  const size = isSmall ? small : large;
  return (
    <View style={size.tile}>
      <Image source={kind.iconWithBorder} resizeMode="contain" style={size.icon} />
      <View style={[styles.box, size.box, isLevelUp && styles.levelUpBox]}>
        <BaseText style={[styles.value, size.value]}>{`+${locateStringNumber(value)}`}</BaseText>
        <BaseText style={[styles.label, size.label]}>{t(`mission.${kind.type}`)}</BaseText>
      </View>
    </View>
  );
}

const congratulation = (): object => require('@assets/animation/congratulation.json');

const tileStyles = (tile: Record<'top' | 'bottom' | 'side' | 'icon' | 'width' | 'height', number>, text: number[]) => {
  const [valueTop, valueSize, labelTop] = text;
  return StyleSheet.create({
    tile: {
      alignItems: 'center',
      marginTop: scaleSize(tile.top),
      marginBottom: scaleSize(tile.bottom),
      marginHorizontal: scaleSize(tile.side),
    },
    icon: { width: scaleSize(tile.icon), height: scaleSize(tile.icon), zIndex: 1 },
    box: {
      width: scaleSize(tile.width),
      height: scaleSize(tile.height),
      marginTop: scaleSize(-tile.icon / 2),
      paddingTop: scaleSize(valueTop),
    },
    value: { fontSize: scaleFontSize(valueSize) },
    label: { marginTop: scaleSize(labelTop) },
  });
};
const large = tileStyles({ top: 15, bottom: 0, side: 8, icon: 46, width: 115, height: 108 }, [31, 24, 7]);
const small = tileStyles({ top: 25, bottom: 6, side: 2.5, icon: 40, width: 95, height: 90 }, [29, 20, 4]);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row' },
  box: { alignItems: 'center', borderRadius: scaleSize(12), backgroundColor: theme.popupBackgroundColorSecondary },
  levelUpBox: { backgroundColor: theme.pageBackgroundColor },
  value: { fontFamily: theme.fontBold, color: theme.popupSingleRewardValueColor },
  label: {
    ...regular(12),
    textAlign: 'center',
    color: theme.popupSingleRewardUnitColor,
  },
});
