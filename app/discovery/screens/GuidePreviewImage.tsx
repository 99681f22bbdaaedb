import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { GetTipsSection } from '@/discovery/components/GetTipsSection';
import { GuideSwiperArea } from '@/discovery/components/GuideSwiperArea';
import { TabLabel } from '@/discovery/components/TabLabel';
import { loadMissingGuides } from '@/discovery/flows';
import { RECEIPT_GUIDE_TYPE, RECYCLING_GUIDE_TYPE } from '@/discovery/records/guides';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { MUSTARD, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { StickyTabs, type ScrollRef } from '@/kit/StickyTabs';
import { ToTopButton } from '@/kit/ToTopButton';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

/** A scan guide with a tab for each way to record a green action. */
export function GuidePreviewImage({ route }: ScreenProps<'GuidePreviewImage'>) {
  const t = useText();
  const { type, swiperIndex = 0 } = route.params ?? {};
  const isRecyclingGuide = !type || type === 'barcode' || type === 'photo_taking';
  const tabs = isRecyclingGuide ? RECYCLING_GUIDE_TYPE : RECEIPT_GUIDE_TYPE;
  const [page, setPage] = useState(swiperIndex);
  const { top, bottom } = useSafeAreaInsets();
  const headerHeight = scaleSize(230) - top - theme.navBarHeight;

  useFocusEffect(loadMissingGuides);
  useOnReconnect(true, loadMissingGuides);
  useEffect(() => {
    if (type !== 'photo_taking') return;
    const afterAction = () => navigate('MissionCompletePopup');
    dispatch(createAction('missionList/completeMission')({ trigger: 'RECYCLING_GUIDE', afterAction }));
  }, [type]);

  const list: ScrollRef = useRef(null);
  const [scrolled] = useState(() => new Animated.Value(0));
  const leaving = (from: number, to: number) =>
    scrolled.interpolate({ inputRange: [0, headerHeight], outputRange: [from, to], extrapolate: 'clamp' });
  const opacity = leaving(1, 0);
  const handlePageChange = useCallback((index: number) => logScreen(`camera/guide/${tabs[index].type}`), [tabs]);

  return (
    <View style={styles.page}>
      <Animated.Image
        source={
          isRecyclingGuide
            ? require('@assets/images/guide_recycling_top_background.png')
            : require('@assets/images/guide_receipt_top_background_V2.png')
        }
        style={[styles.headerPicture, { opacity, transform: [{ translateY: leaving(0, -headerHeight) }] }]}
      />
      <MainNavBar
        barExtra={styles.clear}
        headerLeft={<HeaderLeftBack />}
        headerCenter={
          <Animated.View pointerEvents="none" style={[styles.title, { opacity }]}>
            <HeaderCenter title={t(isRecyclingGuide ? 'scan_recycling_guide' : 'scan_receipt_guide')} />
          </Animated.View>
        }
      />
      <StickyTabs
        tabs={tabs}
        page={page}
        onChange={setPage}
        onSettle={handlePageChange}
        head={<View style={{ height: headerHeight }} />}
        titles={tabs.map(({ name }) => t(name))}
        Label={TabLabel}
        labelsStyle={styles.tabs}
        renderPage={(tab) => <GuideSwiperArea {...tab} selectedGuideType={tabs[page].type} />}
        pagesStyle={[styles.pages, { paddingBottom: isRecyclingGuide ? tipsHeight : bottom }]}
        scrolled={scrolled}
        list={list}
      />
      <ToTopButton
        scrolled={scrolled}
        label="scan_guide_to_top"
        bottom={isRecyclingGuide ? tipsHeight : scaleSize(24)}
        onPress={() => list.current?.scrollTo({ y: headerHeight - top - scaleSize(10) })}
      />
      {isRecyclingGuide && <GetTipsSection />}
    </View>
  );
}

const tipsHeight = scaleSize(130);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MUSTARD },
  clear: { backgroundColor: 'transparent' },
  headerPicture: { position: 'absolute', top: 0, left: 0, width: scaleSize(375), height: scaleSize(280) },
  title: StyleSheet.absoluteFill,
  tabs: {
    height: scaleSize(50),
    borderBottomWidth: scaleSize(2),
    borderColor: YELLOW_LIGHT,
    backgroundColor: MUSTARD,
  },
  pages: { boxSizing: 'content-box', flexGrow: 1, backgroundColor: YELLOW_LIGHT },
});
