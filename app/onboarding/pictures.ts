import { deviceHeight, deviceWidth } from '@/kit/look/sizes';

type Language = 'en' | 'zh-hk';
/** The slides of the onboarding. There is one version for long and one for short screens. */
const long: Record<Language, number[]> = {
  en: [
    require('@assets/images/onboarding/slide_1_en.png'),
    require('@assets/images/onboarding/slide_2_en.png'),
    require('@assets/images/onboarding/slide_3_en.png'),
    require('@assets/images/onboarding/slide_4_en.png'),
  ],
  'zh-hk': [
    require('@assets/images/onboarding/slide_1_zh.png'),
    require('@assets/images/onboarding/slide_2_zh.png'),
    require('@assets/images/onboarding/slide_3_zh.png'),
    require('@assets/images/onboarding/slide_4_zh.png'),
  ],
};
const short: Record<Language, number[]> = {
  en: [
    require('@assets/images/onboarding/slide_1_en_small.png'),
    require('@assets/images/onboarding/slide_2_en_small.png'),
    require('@assets/images/onboarding/slide_3_en_small.png'),
    require('@assets/images/onboarding/slide_4_en_small.png'),
  ],
  'zh-hk': [
    require('@assets/images/onboarding/slide_1_zh_small.png'),
    require('@assets/images/onboarding/slide_2_zh_small.png'),
    require('@assets/images/onboarding/slide_3_zh_small.png'),
    require('@assets/images/onboarding/slide_4_zh_small.png'),
  ],
};

const isShort = deviceHeight < 700;

/** The width of a slide, divided by its height. */
export const slideShape = isShort ? 40 / 71 : 0.4618228453132435;
export const getSlides = (language: Language | null): number[] => (isShort ? short : long)[language ?? 'en'];

/** Classifies the screen by the ratio of its height to its width. */
export const getDeviceLengthType = (height = deviceHeight, width = deviceWidth): 'long' | 'middle' | 'short' => {
  const ratio = height / width;
  if (ratio > 2) return 'long';
  return ratio < 1.34 ? 'short' : 'middle';
};

const moreInfo = {
  en: {
    tall: [
      require('@assets/images/onboarding/more_info_1_ipX_EN.png'),
      require('@assets/images/onboarding/more_info_2_ipX_EN.png'),
    ],
    regular: [
      require('@assets/images/onboarding/more_info_1_ip8_EN.png'),
      require('@assets/images/onboarding/more_info_2_ip8_EN.png'),
    ],
  },
  zh: {
    tall: [
      require('@assets/images/onboarding/more_info_1_ipX_CN.png'),
      require('@assets/images/onboarding/more_info_2_ipX_CN.png'),
    ],
    regular: [
      require('@assets/images/onboarding/more_info_1_ip8_CN.png'),
      require('@assets/images/onboarding/more_info_2_ip8_CN.png'),
    ],
  },
};
export const moreInfoIn = (isEnglish: boolean): number[] =>
  moreInfo[isEnglish ? 'en' : 'zh'][getDeviceLengthType() === 'long' ? 'tall' : 'regular'];
