import { memo, useRef, useState, type ComponentRef, type RefObject } from 'react';
import {
  Image,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CollectWithNoBack } from '@/campaigns/components/CollectCommon';
import { logContentItem } from '@/core/analytics';
import { HomeBanners } from '@/home/components/HomeBanners';
import { HomeHeaderCard } from '@/home/components/HomeHeaderCard';
import { HomeMyProgress } from '@/home/components/HomeMyProgress';
import { HomeSlideCampaignsV2 } from '@/home/components/HomeSlideCampaignsV2';
import { useStableScroll } from '@/home/components/InformationBar';
import { useHomeTabEffects, type DragEvents } from '@/home/components/useHomeTabEffects';
import { WhatToDoNext } from '@/home/components/WhatToDoNext';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useIncrementalRender } from '@/kit/useIncrementalRender';
import { useText } from '@/localisation/useText';
import { isBrowser } from '@/platform/phone';

/** A browser fires no drag events for a scroll view, so they are derived from the wheel and touch events. */
const browserDrag = ({ onScrollBeginDrag, onScrollEndDrag }: DragEvents) => ({
  onWheel: onScrollEndDrag,
  onTouchMove: onScrollBeginDrag,
  onTouchEnd: onScrollEndDrag,
});

/** The home tab. */
export function HomeContainerV3() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  const pageOffset = useRef(0);
  const [isAtEnd, setIsAtEnd] = useState(false);
  const drag = useHomeTabEffects();
  useStableScroll(page, pageOffset);

  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    pageOffset.current = contentOffset.y;
    setIsAtEnd(layoutMeasurement.height + contentOffset.y + edge >= contentSize.height);
  };
  const scrollDown = () => {
    logContentItem('user_click', 'homepage_scroll_down_button');
    page.current?.scrollToEnd({ animated: true });
  };

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <ScrollView
        ref={page}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={followScroll}
        {...drag}
        {...(isBrowser && browserDrag(drag))}
        contentContainerStyle={styles.content}
      >
        <Sections pageOffset={pageOffset} drag={drag} />
      </ScrollView>
      {!isAtEnd && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('home.to_the_end')}
          activeOpacity={0.8}
          onPress={scrollDown}
          style={styles.down}
        >
          <Image source={require('@assets/images/home/scrollDown.png')} style={styles.downIcon} />
        </TouchableOpacity>
      )}
      <CollectWithNoBack />
    </View>
  );
}

type SectionsProps = { pageOffset: RefObject<number>; drag: DragEvents };

/** The lower sections are rendered after the first ones, so that the tab appears sooner. */
const Sections = memo(function Sections({ pageOffset, drag }: SectionsProps) {
  const renderedSections = useIncrementalRender(4, 1);
  return (
    <>
      <HomeHeaderCard />
      <View style={styles.gap} />
      <WhatToDoNext pageOffset={pageOffset} />
      {renderedSections > 1 && <HomeSlideCampaignsV2 {...drag} />}
      {renderedSections > 2 && <HomeBanners />}
      {renderedSections > 3 && <HomeMyProgress />}
    </>
  );
});

const edge = theme.spacing[16];
const buttonSize = scaleSize(46);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.pageBackgroundColor },
  // Leaves room for the scroll-down button below the content.
  content: { paddingBottom: scaleSize(62) },
  gap: { height: theme.spacing[24] },
  down: {
    position: 'absolute',
    right: edge,
    bottom: edge,
    width: buttonSize,
    height: buttonSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: buttonSize / 2,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.floating,
  },
  downIcon: { width: scaleSize(22), height: scaleSize(22) },
});
