import { useEffect, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { navGoBack, type Routes } from '@/core/navigation';
import { locateStringNumber } from '@/core/numbers';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, CustomButton } from '@/kit/Buttons';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { MissionRewardList } from '@/kit/rewardKinds';
import { UseCountUp } from '@/kit/UseCountUp';
import { useText } from '@/localisation/useText';

type Params = NonNullable<Routes['CustomRewardPopup']>;

/** What an action earned, celebrated. A route, or drawn inside a screen, which gives it a fresh key for a new reward. */
export function CustomRewardPopup({ route }: { route: { params?: Params } }) {
  const { title, content, firstButtonText, firstButtonAction = navGoBack, isLevelUp, ...reward } = route.params ?? {};
  const tiles = MissionRewardList.filter(({ name }) => reward[name]);
  const isPressed = useRef(false);
  const shown = [title, content, reward.point, reward.carbon, reward.coupon, firstButtonText].join('|');
  useEffect(() => {
    isPressed.current = false;
  }, [shown]);

  const press = () => {
    if (isPressed.current) return;
    isPressed.current = true;
    firstButtonAction();
  };

  return (
    <View style={styles.screen}>
      <View style={styles.veil} />
      <View style={[styles.card, isLevelUp && styles.levelUpCard]}>
        {isLevelUp ? (
          <View style={styles.levelUpHead} />
        ) : (
          <View pointerEvents="none" style={styles.head}>
            <Image source={require('@assets/images/customRewardPopupHeader.png')} style={styles.headPicture} />
          </View>
        )}
        <View pointerEvents="none" style={styles.animationPlace}>
          <Animation
            source={reward.animation ?? celebration(route.params)}
            style={[isLevelUp ? styles.levelUpAnimation : styles.animation, reward.animationStyle]}
          />
        </View>
        <View style={styles.texts}>
          <BaseText style={styles.title}>{title}</BaseText>
          <BaseText style={styles.content}>{content}</BaseText>
        </View>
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
        <CustomButton
          textHandled
          text={firstButtonText}
          onPress={press}
          extraContainer={styles.button}
          extraButtonTouchable={styles.buttonArea}
          extraButtonText={ButtonText.main}
        />
      </View>
    </View>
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
        {typeof value === 'number' ? (
          <UseCountUp prefix="+" count={value} style={[styles.value, size.value]} />
        ) : (
          <BaseText style={[styles.value, size.value]}>{`+${locateStringNumber(value)}`}</BaseText>
        )}
        <BaseText style={[styles.label, size.label]}>{t(`mission.${kind.type}`)}</BaseText>
      </View>
    </View>
  );
}

const celebration = ({ isLevelUp, fromLevelMission, fromGroupMission }: Params = {}): object => {
  if (fromLevelMission && isLevelUp) return require('@assets/animation/levelUp.json');
  if (fromLevelMission || fromGroupMission) return require('@assets/animation/congratulation.json');
  return require('@assets/animation/reward.json');
};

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

const centred = { alignItems: 'center', position: 'absolute', left: 0, right: 0 } as const;
const corner = scaleSize(15);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingTop: scaleSize(130) },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: theme.popupMask, opacity: 0.75 },
  card: {
    alignItems: 'center',
    marginHorizontal: scaleSize(24),
    paddingBottom: scaleSize(30),
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
    backgroundColor: theme.popupBackgroundColor,
  },
  levelUpCard: { backgroundColor: theme.popupBackgroundColorThird },
  head: { ...centred, top: scaleSize(-130) },
  headPicture: { width: scaleSize(327), height: scaleSize(136) },
  levelUpHead: {
    ...centred,
    top: scaleSize(-50),
    height: scaleSize(70),
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: theme.popupBackgroundColorThird,
  },
  animationPlace: { ...centred, top: scaleSize(-190) },
  animation: { width: scaleSize(307), height: scaleSize(175) },
  levelUpAnimation: { width: scaleSize(357), height: scaleSize(245) },
  texts: { paddingHorizontal: scaleSize(24) },
  title: {
    ...bold(24),
    textAlign: 'center',
    color: theme.popupTitleColor,
  },
  content: {
    marginTop: scaleSize(16),
    marginBottom: scaleSize(6),
    ...regular(14),
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
  tiles: { flexDirection: 'row' },
  box: { alignItems: 'center', borderRadius: scaleSize(12), backgroundColor: theme.popupBackgroundColorSecondary },
  levelUpBox: { backgroundColor: theme.pageBackgroundColor },
  value: { fontFamily: theme.fontBold, color: theme.popupSingleRewardValueColor },
  label: {
    ...regular(12),
    textAlign: 'center',
    color: theme.popupSingleRewardUnitColor,
  },
  button: { width: 'auto', marginTop: scaleSize(24) },
  buttonArea: { paddingHorizontal: scaleSize(50), paddingVertical: scaleSize(13) },
});
