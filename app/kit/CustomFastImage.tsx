import { Image, type ImageContentFit, type ImageSource } from 'expo-image';
import { View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

type PictureAddress = Omit<ImageSource, 'uri'> & { uri?: string | null };

type CustomFastImageProps = {
  /** An address, with request headers where it needs them, or a picture of the app. */
  source?: PictureAddress | number | null;
  /** Shown until the picture has loaded, and for good when it never does; null for none. */
  defaultSource?: number | null;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** How the picture sits in its box; the placeholder always covers it. */
  contentFit?: ImageContentFit;
  /** Told the picture's own size. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
};

/** A picture from the server, kept in memory and on disk, with a placeholder until it is there. */
export function CustomFastImage({
  source,
  defaultSource = require('@assets/images/defaultImageHomeVertical.png'),
  containerStyle,
  imageStyle,
  contentFit = 'cover',
  onLoad,
  onError,
}: CustomFastImageProps) {
  const isGiven = typeof source === 'number' || !!source?.uri;
  return (
    <View style={containerStyle}>
      <Image
        // In a browser a placeholder alone may fade away again.
        source={isGiven ? (source as ImageSource | number) : defaultSource}
        placeholder={defaultSource}
        // The next picture may never come: the one before it must not stay in its place.
        recyclingKey={typeof source === 'number' ? undefined : source?.uri}
        placeholderContentFit="cover"
        contentFit={isGiven ? contentFit : 'cover'}
        cachePolicy="memory-disk"
        transition={fadeMs}
        // What it shows is told beside it, or by the button around it.
        accessibilityLabel=""
        // A browser would carry the picture away instead of swiping.
        draggable={false}
        onLoad={({ source: loaded }) => isGiven && onLoad?.(loaded)}
        onError={onError}
        style={imageStyle}
      />
    </View>
  );
}

const fadeMs = 150;
