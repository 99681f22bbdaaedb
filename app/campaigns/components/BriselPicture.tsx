import { useMemo } from 'react';
import { S3_BRISEL_PATH } from '@/campaigns/records/brisel';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { i18n } from '@/localisation/i18n';

/** As the store of the pictures wants to be asked. */
const headers = { 'Content-Type': 'image/jpeg', 'Content-Disposition': 'inline' };

type BriselPictureProps = { name: string; height?: { en: number; zh: number } };

/** One of the campaign's remote pictures, in the member's language. It keeps its place until it has come. */
export function BriselPicture({ name, height = { en: 500, zh: 500 } }: BriselPictureProps) {
  const language = i18n.locale === 'en' ? 'en' : 'zh';
  // A browser fetches a picture with headers anew for each new source, and fades it out when it comes again.
  const source = useMemo(() => ({ uri: `${S3_BRISEL_PATH}${name}_${language}.jpg`, headers }), [name, language]);
  return (
    <CustomFastImage source={source} imageStyle={{ width: scaleSize(375), height: scaleSize(height[language]) }} />
  );
}
