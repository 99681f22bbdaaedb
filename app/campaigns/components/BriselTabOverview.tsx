import { useCallback, useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { BriselPicture } from '@/campaigns/components/BriselPicture';
import { bindingPicture, BRISEL_STAGE, currentBriselStage, overviewPictures } from '@/campaigns/records/brisel';
import { BRISEL_VIDEO } from '@/core/configuration';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ThemedButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { copyText } from '@/platform/clipboard';
import { Video } from '@/platform/video';

/** The tab that presents the campaign with pictures and a film. */
export function BriselTabOverview({ isShown }: { isShown: boolean }) {
  const isUnboundMember = useStore(({ users }) => users.isLogin && !users.userInfo.isKolvPlusUser);
  const stage = currentBriselStage();
  return (
    <View>
      <Image
        source={
          i18n.locale === 'en'
            ? require('@assets/images/brisel/overview_phase1_01_en.png')
            : require('@assets/images/brisel/overview_phase1_01_zh.png')
        }
        style={styles.opening}
      />
      <CampaignFilm isOver={stage === BRISEL_STAGE.PHASE_END} isShown={isShown} />
      {overviewPictures(stage).map((picture) => (
        <BriselPicture key={picture.name} {...picture} />
      ))}
      {isUnboundMember && (
        <>
          <BriselPicture {...bindingPicture} />
          <BriselUserIdCard />
        </>
      )}
    </View>
  );
}

const controlsMs = 3000;

/**
 * Plays once while its tab is shown. A tap shows the play or pause button for three seconds. After the campaign has
 * ended, the film stays paused and muted.
 */
function CampaignFilm({ isOver, isShown }: { isOver: boolean; isShown: boolean }) {
  const [shouldPlay, setShouldPlay] = useState(!isOver);
  const [taps, setTaps] = useState(0);
  useEffect(() => {
    if (!taps) return undefined;
    const timer = setTimeout(() => setTaps(0), controlsMs);
    return () => clearTimeout(timer);
  }, [taps]);
  const stopPlaying = useCallback(() => setShouldPlay(false), []);
  return (
    <Pressable accessible={false} onPress={() => setTaps(taps + 1)}>
      <Video
        address={BRISEL_VIDEO}
        isPlaying={shouldPlay && isShown}
        isMuted={isOver}
        onEnd={stopPlaying}
        style={styles.film}
      />
      {taps > 0 && (
        <Pressable
          role="button"
          aria-label={shouldPlay ? '❚❚' : '▶'}
          onPress={() => setShouldPlay(!shouldPlay)}
          style={styles.control}
        >
          <Image
            source={shouldPlay ? require('@assets/images/brisel/pause.png') : require('@assets/images/brisel/play.png')}
            style={styles.controlPicture}
          />
        </Pressable>
      )}
    </Pressable>
  );
}

/** The member's id, which the sponsor's app asks for when it binds the accounts. */
function BriselUserIdCard() {
  const t = useText();
  const memberShipID = useStore((state) => state.users.userInfo.memberShipID) ?? '';
  return (
    <View style={styles.band}>
      <View style={styles.card}>
        <BaseText style={styles.title}>{t('brisel.id_title')}</BaseText>
        <BaseText style={styles.text}>{t('brisel.id_content')}</BaseText>
        <View style={styles.id}>
          <BaseText selectable style={styles.title}>
            {memberShipID}
          </BaseText>
          <ThemedButton
            buttonType="briselPrimary"
            buttonSize="small"
            text="brisel.id_copy"
            onPress={() => void copyText(memberShipID)}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  opening: { width: scaleSize(375), height: scaleSize(500) },
  film: { width: scaleSize(375), height: scaleSize(211) },
  control: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  controlPicture: { width: scaleSize(56), height: scaleSize(56) },
  band: { padding: theme.spacing[16], backgroundColor: theme.brisel },
  card: {
    gap: theme.spacing[8],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.pageBackgroundColor,
  },
  title: { ...theme.H4, color: theme.secondaryFontColor },
  text: { ...theme.P3, color: theme.secondaryFontColor },
  id: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: theme.spacing[12],
    borderWidth: 1,
    borderColor: theme.brisel,
    ...theme.borderRadius.a8,
  },
});
