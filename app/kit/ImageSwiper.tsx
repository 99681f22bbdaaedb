import { useEffect, useRef, useState, type ComponentRef } from 'react';
import {
  Modal,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getHabitProgress } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { Carousel } from '@/kit/Carousel';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { BLACK_FIVE, BLACK_TRULY, SUNSET, WHITE } from '@/kit/look/colours';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { regular, semiBold } from '@/kit/look/theme';
import { ZoomableRenderItem } from '@/kit/ZoomableRenderItem';
import { useText } from '@/localisation/useText';
import { isTapDropped } from '@/platform/secondTap';

type ImageSwiperProps = {
  images: readonly string[] | null | undefined;
  /** The width of a page. */
  specialWidth?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Disables swiping. A tap still opens the viewer. */
  disabled?: boolean;
  showProgress?: boolean;
  /** From 0 to 1. */
  habitProgress?: number | null;
};

/** Pictures to swipe through. A tap opens the picture in a full-screen viewer. */
export function ImageSwiper(props: ImageSwiperProps) {
  const { images, specialWidth = deviceWidth, wrapperStyle, imageStyle, disabled, showProgress, habitProgress } = props;
  const [page, setPage] = useState(0);
  const [isViewerOpen, setIsViewerOpen] = useState(false);

  if (!images?.length) return <View />;

  const openViewer = (index: number) => {
    setPage(index);
    setIsViewerOpen(true);
  };
  return (
    <View style={[styles.frame, wrapperStyle]}>
      <Carousel
        data={images}
        page={page}
        onSettle={setPage}
        width={specialWidth}
        canSwipe={!disabled}
        renderPage={(image, index) => (
          <TouchableOpacity
            activeOpacity={1}
            accessibilityRole="button"
            accessibilityLabel={`${index + 1}/${images.length}`}
            onPress={() => openViewer(index)}
          >
            <CustomFastImage
              source={{ uri: image }}
              containerStyle={styles.picture}
              imageStyle={[styles.picture, imageStyle]}
            />
          </TouchableOpacity>
        )}
      />
      <ImageSetIndicator page={page} count={images.length} />
      {showProgress && <HabitualProgress habitProgress={habitProgress} />}
      <ImageSetModal
        images={images}
        page={page}
        onPage={setPage}
        isOpen={isViewerOpen}
        onClose={() => setIsViewerOpen(false)}
      />
    </View>
  );
}

type IndicatorProps = { page: number; count: number };

export function ImageSetIndicator({ page, count }: IndicatorProps) {
  return (
    <View pointerEvents="none" style={styles.indicator}>
      <BaseText style={styles.counter}>{`${page + 1}/${count}`}</BaseText>
    </View>
  );
}

export function HabitualProgress({ habitProgress }: { habitProgress?: number | null }) {
  const t = useText();
  return (
    <View pointerEvents="none" style={styles.progress}>
      <BaseText style={styles.progressTitle}>{t('progressCampaign')}</BaseText>
      <BaseText style={styles.progressShare}>{getHabitProgress(habitProgress)}</BaseText>
    </View>
  );
}

type ViewerProps = {
  images: readonly string[];
  page: number;
  onPage: (page: number) => void;
  onClose: () => void;
};

/** The full-screen viewer. Its pages are mounted only while it is open. */
export function ImageSetModal({ isOpen, onClose, ...viewer }: ViewerProps & { isOpen: boolean }) {
  return (
    <Modal visible={isOpen} transparent statusBarTranslucent animationType="fade" onRequestClose={onClose}>
      <Viewer onClose={onClose} {...viewer} />
    </Modal>
  );
}

function Viewer({ images, page, onPage, onClose }: ViewerProps) {
  /** The page that is zoomed in. There, a drag moves the picture instead of swiping to the next page. */
  const [zoomedPage, setZoomedPage] = useState<number>();
  const showPage = (next: number) => {
    if (next !== page) setZoomedPage(undefined);
    onPage(next);
  };
  return (
    <GestureHandlerRootView style={styles.viewer}>
      <Carousel
        data={images}
        page={page}
        onSettle={showPage}
        width={deviceWidth}
        canSwipe={zoomedPage === undefined}
        canOverscroll={false}
        renderPage={(image, index) => (
          <ZoomableRenderItem
            image={image}
            isCurrent={index === page}
            isPanning={index === zoomedPage}
            onZoom={(isZoomed) => setZoomedPage(isZoomed ? index : undefined)}
            onPress={() => {
              // Ignore the second tap of a double tap on the page: the first one has just opened this viewer.
              if (isTapDropped()) return;
              showPage(index);
              onClose();
            }}
          />
        )}
      />
      <ModalFixedIndicator images={images} page={page} onPage={showPage} />
    </GestureHandlerRootView>
  );
}

/** The page number at the top and the thumbnails at the bottom. A tap on a thumbnail shows its picture. */
export function ModalFixedIndicator({ images, page, onPage }: Omit<ViewerProps, 'onClose'>) {
  const { top, bottom } = useSafeAreaInsets();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    row.current?.scrollTo({ x: page * thumbnailStep + thumbnailSize / 2 - deviceWidth / 2 });
  }, [page]);
  return (
    <>
      <View pointerEvents="none" style={[styles.viewerCounter, { top: top + scaleSize(20) }]}>
        <BaseText style={styles.counter}>{`${page + 1}/${images.length}`}</BaseText>
      </View>
      <View style={[styles.thumbnailRow, { bottom: bottom + scaleSize(56) }]}>
        <ScrollView
          ref={row}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.thumbnails}
        >
          {images.map((image, index) => (
            <TouchableOpacity
              key={index}
              activeOpacity={1}
              accessibilityRole="button"
              accessibilityLabel={`${index + 1}/${images.length}`}
              onPress={() => onPage(index)}
            >
              <CustomFastImage
                source={{ uri: image }}
                containerStyle={styles.thumbnail}
                imageStyle={[styles.thumbnailPicture, index === page && styles.currentThumbnail]}
              />
            </TouchableOpacity>
          ))}
        </ScrollView>
      </View>
    </>
  );
}

const thumbnailSize = scaleSize(52);
const thumbnailStep = thumbnailSize + scaleSize(8);
const pictureSize = { width: deviceWidth, height: (deviceWidth * 2) / 3 };

const styles = StyleSheet.create({
  frame: { height: pictureSize.height },
  picture: pictureSize,

  indicator: {
    position: 'absolute',
    right: scaleSize(12),
    bottom: scaleSize(15),
    width: scaleSize(38),
    height: scaleSize(18),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(9),
    backgroundColor: BLACK_FIVE,
  },
  counter: { ...regular(12), color: WHITE },

  progress: {
    position: 'absolute',
    right: 0,
    bottom: scaleSize(38),
    paddingVertical: scaleSize(5),
    paddingLeft: scaleSize(15),
    paddingRight: scaleSize(12),
    borderTopLeftRadius: scaleSize(100),
    borderBottomLeftRadius: scaleSize(100),
    backgroundColor: SUNSET,
  },
  progressTitle: { ...regular(10), color: WHITE },
  progressShare: { ...semiBold(16), color: WHITE },

  viewer: { flex: 1, backgroundColor: BLACK_TRULY },
  viewerCounter: { position: 'absolute', alignSelf: 'center' },
  thumbnailRow: { position: 'absolute', left: 0, right: 0 },
  thumbnails: { flexGrow: 1, justifyContent: 'center', gap: scaleSize(8), paddingHorizontal: scaleSize(12) },
  thumbnail: { boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.5)' },
  thumbnailPicture: { width: thumbnailSize, height: thumbnailSize },
  currentThumbnail: { borderWidth: 1, borderColor: WHITE, borderRadius: scaleSize(4) },
});
