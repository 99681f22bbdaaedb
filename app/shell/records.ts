const wholeNumber = (part: string | undefined): number => parseInt(part ?? '', 10);

/** Whether `candidate` is newer than `installed`. If their common parts are equal, the longer version is newer. */
export const compareVersion = (candidate = '', installed = ''): boolean => {
  if (!candidate || !installed) return false;
  const [newParts, oldParts] = [candidate.split('.'), installed.split('.')];
  for (let index = 0; index < Math.min(newParts.length, oldParts.length); index++) {
    const difference = wholeNumber(newParts[index]) - wholeNumber(oldParts[index]);
    if (difference !== 0) return difference > 0; // False if a part is not a number.
  }
  return newParts.length > oldParts.length;
};

export const SplashAdTypes = {
  IMAGE: 'IMAGE',
  IMAGE_WITH_SEE_MORE_BUTTON: 'IMAGE_WITH_SEE_MORE_BUTTON',
  IMAGE_WITH_GOT_IT_BUTTON: 'IMAGE_WITH_GOT_IT_BUTTON',
} as const;
export const SplashAdRedirectType = { EXTERNAL_URL: 'EXTERNAL_URL', IN_APP_CAMPAIGN: 'IN_APP_CAMPAIGN' } as const;

/** Without an `id` there is no advertisement. */
export type SplashAd = {
  id?: number;
  coverPhotoEn?: string;
  coverPhotoZh?: string;
  type?: string;
  /** How many seconds the home tab must stay untouched before the advertisement shows. */
  loadingDelay?: number;
  redirectType?: string;
  redirectUrl?: string;
  campaign?: number;
};

export const parseSplashAd = (ad?: Record<string, any> | null): SplashAd => {
  if (!ad) return {};
  const chinese = ad.translations?.find(({ language }: { language: string }) => language === 'zh-Hant');
  return {
    id: ad.id,
    coverPhotoEn: ad.cover_photo_url,
    coverPhotoZh: chinese?.cover_photo_url || ad.cover_photo_url,
    type: ad.type,
    loadingDelay: ad.loading_delay,
    redirectType: ad.redirect_type,
    redirectUrl: ad.redirect_url,
    campaign: ad.campaign,
  };
};
