import { Image, type ImageContentFit, type ImageSource } from 'expo-image';
import { View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

type PictureAddress = Omit<ImageSource, 'uri'> & { uri?: string | null };

type CustomFastImageProps = {
  /** An image on the server, with request headers if it needs them, or an image that is part of the app. */
  source?: PictureAddress | number | null;
  /** The placeholder. It stays if the image does not load. Null shows none. */
  defaultSource?: number | null;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** For the image only. The placeholder always has `cover`. */
  contentFit?: ImageContentFit;
  /** Receives the image's natural size. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
};

/** An image from the server, cached in memory and on disk, with a placeholder until it has loaded. */
export function CustomFastImage({
  source,
  defaultSource = require('@assets/images/defaultImageHomeVertical.png'),
  containerStyle,
  imageStyle,
  contentFit = 'cover',
  onLoad,
  onError,
}: CustomFastImageProps) {
  const hasSource = typeof source === 'number' || !!source?.uri;
  return (
    <View style={containerStyle}>
      <Image
        // Without an address, the placeholder is the source: in a browser, a placeholder without a source may fade out.
        source={hasSource ? (source as ImageSource | number) : defaultSource}
        placeholder={defaultSource}
        // Removes the old image when the address changes. Otherwise it would stay if the new one does not load.
        recyclingKey={typeof source === 'number' ? undefined : source?.uri}
        placeholderContentFit="cover"
        contentFit={hasSource ? contentFit : 'cover'}
        cachePolicy="memory-disk"
        transition={fadeMs}
        // Screen readers read the text beside the image or the label of the button around it.
        accessibilityLabel=""
        // Otherwise a swipe in a browser would drag the image itself.
        draggable={false}
        onLoad={({ source: loaded }) => hasSource && onLoad?.(loaded)}
        onError={onError}
        style={imageStyle}
      />
    </View>
  );
}

const fadeMs = 150;
