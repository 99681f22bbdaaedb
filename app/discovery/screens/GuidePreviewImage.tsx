import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState, type ComponentRef } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { GetTipsSection } from '@/discovery/components/GetTipsSection';
import { GuideSwiperArea } from '@/discovery/components/GuideSwiperArea';
import { TabLabel } from '@/discovery/components/TabLabel';
import { RECEIPT_GUIDE_TYPE, RECYCLING_GUIDE_TYPE, type GuideTab } from '@/discovery/records/guides';
import { BaseText } from '@/kit/BaseText';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { MUSTARD, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { TabPages } from '@/kit/TabPages';
import { useText } from '@/localisation/useText';

/** What a failed request has left out is asked for again with each visit. */
const askForWhatIsMissing = () => {
  const { guidesList, guideBrands, isGuidesListLoading, isGuidesBrandsLoading } = readState().guidePreview;
  if (Array.isArray(guidesList) && !isGuidesListLoading) dispatch(createAction('guidePreview/getGuidesList')());
  if (!guideBrands.length && !isGuidesBrandsLoading) dispatch(createAction('guidePreview/getBrands')());
};

const tabLockMs = 500;

/** How to record a green action: a page for each way, with those that take part. */
export function GuidePreviewImage({ route }: ScreenProps<'GuidePreviewImage'>) {
  const { type, swiperIndex = 0 } = route.params ?? {};
  const isRecyclingGuide = !type || type === 'barcode' || type === 'photo_taking';
  const tabs = isRecyclingGuide ? RECYCLING_GUIDE_TYPE : RECEIPT_GUIDE_TYPE;
  const [page, setPage] = useState(swiperIndex);
  const { top } = useSafeAreaInsets();
  const headerHeight = scaleSize(230) - top - theme.navBarHeight;

  useFocusEffect(askForWhatIsMissing);
  useEffect(() => {
    if (type !== 'photo_taking') return;
    const afterAction = () => navigate('MissionCompletePopup');
    dispatch(createAction('missionList/completeMission')({ trigger: 'RECYCLING_GUIDE', afterAction }));
  }, [type]);

  const list = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const offset = useSharedValue(0);
  const follow = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.y));
  const scrollTo = (y: number) => list.current?.scrollTo({ y, animated: true });

  const lockedUntil = useRef(-Infinity);
  const choose = (next: number) => {
    if (next === page || performance.now() < lockedUntil.current) return;
    lockedUntil.current = performance.now() + tabLockMs;
    setPage(next);
    // The next page begins at its top, right below the tabs.
    if (offset.get() > scaleSize(152)) scrollTo(headerHeight);
  };
  const settle = useCallback((settled: number) => logScreen(`camera/guide/${tabs[settled].type}`), [tabs]);

  return (
    <View style={styles.page}>
      <HeaderPicture {...{ isRecyclingGuide, offset, headerHeight }} />
      <MainNavBar
        barExtra={styles.clear}
        headerLeft={<HeaderLeftBack />}
        headerCenter={<Title {...{ isRecyclingGuide, offset, headerHeight }} />}
      />
      <Animated.ScrollView
        ref={list}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={16}
        onScroll={follow}
        contentContainerStyle={styles.list}
      >
        <View style={{ height: headerHeight }} />
        <Tabs tabs={tabs} page={page} onChoose={choose} />
        <TabPages
          data={tabs}
          page={page}
          onSettle={settle}
          renderPage={(tab) => <GuideSwiperArea {...tab} selectedGuideType={tabs[page].type} />}
          style={[styles.pages, isRecyclingGuide && styles.roomForTips]}
        />
      </Animated.ScrollView>
      <ScrollToTop
        offset={offset}
        bottom={scaleSize(isRecyclingGuide ? 130 : 24)}
        onPress={() => scrollTo(headerHeight - top - scaleSize(10))}
      />
      {isRecyclingGuide && <GetTipsSection />}
    </View>
  );
}

type HeaderProps = { isRecyclingGuide: boolean; offset: SharedValue<number>; headerHeight: number };

/** Moves up with the list and fades on the way. */
function HeaderPicture({ isRecyclingGuide, offset, headerHeight }: HeaderProps) {
  const moved = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, headerHeight], [1, 0], 'clamp'),
    transform: [{ translateY: -Math.min(Math.max(offset.get(), 0), headerHeight) }],
  }));
  return (
    <Animated.Image
      source={
        isRecyclingGuide
          ? require('@assets/images/guide_recycling_top_background.png')
          : require('@assets/images/guide_receipt_top_background_V2.png')
      }
      style={[styles.headerPicture, moved]}
    />
  );
}

function Title({ isRecyclingGuide, offset, headerHeight }: HeaderProps) {
  const t = useText();
  const faded = useAnimatedStyle(() => ({ opacity: interpolate(offset.get(), [0, headerHeight], [1, 0], 'clamp') }));
  return (
    <Animated.View pointerEvents="none" style={[styles.title, faded]}>
      <BaseText role="heading" numberOfLines={1} style={styles.titleText}>
        {t(isRecyclingGuide ? 'scan_recycling_guide' : 'scan_receipt_guide')}
      </BaseText>
    </Animated.View>
  );
}

function Tabs({ tabs, page, onChoose }: { tabs: GuideTab[]; page: number; onChoose: (page: number) => void }) {
  const t = useText();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => row.current?.scrollTo({ x: scaleSize(page * 20) }), [page]);
  return (
    <View style={styles.tabs}>
      <ScrollView ref={row} role="tablist" horizontal bounces={false} showsHorizontalScrollIndicator={false}>
        {tabs.map(({ type, name }, index) => (
          <TabLabel key={type} text={t(name)} isSelected={index === page} onPress={() => onChoose(index)} />
        ))}
      </ScrollView>
    </View>
  );
}

type ScrollToTopProps = { offset: SharedValue<number>; bottom: number; onPress: () => void };

function ScrollToTop({ offset, bottom, onPress }: ScrollToTopProps) {
  const t = useText();
  const shown = useAnimatedStyle(() => {
    const share = interpolate(offset.get(), [0, 0.1], [0, 1], 'clamp');
    return { opacity: share, transform: [{ translateY: scaleSize(100) * (1 - share) }] };
  });
  return (
    <Animated.View style={[styles.toTop, { bottom }, shown]}>
      <Pressable role="button" aria-label={t('scan_guide_to_top')} onPress={onPress}>
        <Image source={require('@assets/images/scrollToTop.png')} style={styles.toTopPicture} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MUSTARD },
  clear: { backgroundColor: 'transparent' },
  headerPicture: { position: 'absolute', top: 0, left: 0, width: scaleSize(375), height: scaleSize(280) },
  title: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: scaleSize(48),
  },
  titleText: { ...theme.H3, color: theme.primaryFontColor },
  tabs: {
    height: scaleSize(50),
    borderBottomWidth: scaleSize(2),
    borderColor: YELLOW_LIGHT,
    backgroundColor: MUSTARD,
  },
  list: { flexGrow: 1 },
  pages: { flexGrow: 1, backgroundColor: YELLOW_LIGHT },
  roomForTips: { boxSizing: 'content-box', paddingBottom: scaleSize(130) },
  toTop: { position: 'absolute', right: scaleSize(2) },
  toTopPicture: { width: scaleSize(60), height: scaleSize(60) },
});
