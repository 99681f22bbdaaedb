import { useMemo } from 'react';
import { S3_BRISEL_PATH } from '@/campaigns/records/brisel';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { i18n } from '@/localisation/i18n';

/** The server that stores the pictures expects these headers. */
const headers = { 'Content-Type': 'image/jpeg', 'Content-Disposition': 'inline' };

type BriselPictureProps = { name: string; height?: { en: number; zh: number } };

/** A remote picture of the campaign in the member's language. Its space is reserved while it loads. */
export function BriselPicture({ name, height = { en: 500, zh: 500 } }: BriselPictureProps) {
  const language = i18n.locale === 'en' ? 'en' : 'zh';
  // If a picture has headers, a browser downloads it again for each new `source` object, and it flickers.
  const source = useMemo(() => ({ uri: `${S3_BRISEL_PATH}${name}_${language}.jpg`, headers }), [name, language]);
  return (
    <CustomFastImage source={source} imageStyle={{ width: scaleSize(375), height: scaleSize(height[language]) }} />
  );
}
