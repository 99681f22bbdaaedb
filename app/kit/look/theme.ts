import * as colours from '@/kit/look/colours';
import { FONT_BOLD, FONT_DEMI_BOLD, FONT_HEAVY, FONT_MEDIUM, FONT_REGULAR } from '@/kit/look/fonts';
import { scaleFontSize, scaleHeight, scaleSize } from '@/kit/look/sizes';

const inWeight = (fontFamily: string) => (size: number) => ({ fontFamily, fontSize: scaleFontSize(size) });

// Font and size of a text: `{ ...bold(20), color }`. If the design does not specify them, use `theme.H2` to `theme.S3`.
export const regular = inWeight(FONT_REGULAR);
export const medium = inWeight(FONT_MEDIUM);
export const semiBold = inWeight(FONT_DEMI_BOLD);
export const bold = inWeight(FONT_BOLD);

const withLine = (style: ReturnType<typeof bold>, lineHeight: number) => ({
  ...style,
  lineHeight: scaleSize(lineHeight),
});

/** All sizes in here are already scaled: do not pass them to `scaleSize`. */
export const theme = {
  paddingHorizontal: scaleSize(12),
  pullRefreshViewHeight: scaleSize(60),
  pullRefreshPadding: scaleSize(14),
  pullRefreshIconHeight: scaleSize(32),
  navBarHeight: scaleSize(54),
  bottomBarHeight: scaleSize(70),
  /** The distance of toasts from the bottom of the screen. */
  toastBottomOffset: scaleHeight(52),
  bottomBarBottomPadding: scaleSize(6),
  borderRadius: { a8: { borderRadius: scaleSize(8) } },
  /** `floating` is for elements that float above the page, `lowerBar` for a bar at the bottom of the screen. */
  shadow: {
    card: '0px 2px 10px rgba(2, 67, 44, 0.12)',
    floating: '0px 2px 10px rgba(2, 67, 44, 0.2)',
    lowerBar: '0px -2px 10px rgba(2, 67, 44, 0.12)',
  },
  spacing: {
    4: scaleSize(4),
    8: scaleSize(8),
    12: scaleSize(12),
    16: scaleSize(16),
    20: scaleSize(20),
    24: scaleSize(24),
    32: scaleSize(32),
  },

  H2: withLine(bold(24), 30),
  H3: withLine(bold(18), 22),
  H4: withLine(semiBold(16), 20),
  H5: withLine(regular(16), 20),
  P1: withLine(bold(14), 18),
  P2: withLine(semiBold(14), 18),
  P3: withLine(regular(14), 18),
  S1: withLine(bold(12), 14),
  S3: withLine(medium(12), 14),

  fontBold: FONT_BOLD,
  fontDemiBold: FONT_DEMI_BOLD,
  fontHeavy: FONT_HEAVY,
  fontMedium: FONT_MEDIUM,
  fontRegular: FONT_REGULAR,
  fontSemiBold: FONT_DEMI_BOLD,
  fontItalic: 'Jost-Italic',
  fontBoldItalic: 'Jost-BoldItalic',
  bottomBarFont: FONT_BOLD,
  cardListTitleFont: FONT_HEAVY,
  cardNameFont: FONT_DEMI_BOLD,
  cardActionTextFont: FONT_DEMI_BOLD,
  settingTitleFont: FONT_HEAVY,
  settingItemFont: FONT_MEDIUM,
  settingDetailItemFont: FONT_MEDIUM,
  settingActionButtonFont: FONT_DEMI_BOLD,

  // Action button
  actionButtonColor: colours.PRIMARY_GREEN,
  actionButtonTextColor: colours.WHITE,
  actionButtonDisableColor: colours.PRIMARY_GREEN_WITH_FIVE_TRANSPARENCY,

  // Buttons
  primaryButtonColor: colours.FOREST,
  primaryButtonColorDisabled: colours.FOREST_DISABLED,
  secondaryButtonColor: 'transparent',
  primaryButtonFontColor: colours.LIGHT_GREEN,
  primaryButtonFontColorDisabled: colours.LIGHT_GREEN_DISABLED,
  secondaryButtonFontColor: colours.FOREST,
  secondaryButtonFontColorDisabled: colours.FOREST_DISABLED,
  buttonWithoutBorderColor: colours.DARK_CYAN,
  switchButtonOn: colours.DARK_CYAN,
  switchButtonOff: colours.GREY_FOR_LINE,
  scannerButtonFontColor: colours.TEAL,

  // Page and bars
  pageBackgroundColor: colours.WHITE,
  navBarColor: colours.WHITE,
  navBarBackgroundColor: colours.MUSTARD_5,
  bottomBarColor: colours.WHITE,
  bottomBarActiveColor: '#02432C',
  bottomBarInactiveColor: '#9A9A9A',
  actionBarColor: colours.VERY_LIGHT_PINK,

  // Backgrounds
  primaryBackgroundColor: colours.WHITE,
  secondaryBackgroundColor: colours.BACKGROUND_GREY,
  thirdBackgroundColor: colours.YELLOW_LIGHT,
  fourthBackgroundColor: colours.SECONDARY_YELLOW_LIGHT,
  fifthBackgroundColor: colours.BACKGROUND_WHITE,
  sixthBackgroundColor: colours.MUSTARD,
  seventhBackgroundColor: colours.TEAL_5,

  // Headers
  primaryHeaderBackgroundColor: colours.GRADIENT_END_COLOR,
  secondaryHeaderBackgroundColor: colours.MUSTARD,
  defaultHeaderBackgroundColor: colours.WHITE,
  headerText: colours.WHITE,
  secondaryHeaderText: colours.FOREST,

  // Text
  primaryFontColor: colours.FOREST,
  secondaryFontColor: colours.PRIMARY_BLACK,
  thirdFontColor: colours.BLACK,
  description: colours.DESCRIPTION_GREY,
  descriptionSecondary: colours.DESCRIPTION_GREY_SECONDARY,
  descriptionThird: colours.DESCRIPTION_GREY_THIRD,
  formErrorColor: 'rgb(239, 104, 104)',

  // Points, coupons, carbon
  earnPointsColor: colours.WHITE,
  earnPointsDimColor: colours.WHITE,
  couponColor: colours.FOREST,
  couponDimColor: colours.FOREST_DISABLED,
  pointsColor: colours.PRIMARY_BLACK,
  discountPointsColor: colours.SUNSET,
  originalPointsColor: colours.DARK_GREY_1,
  carbonColor: colours.PRIMARY_BLACK,
  impactColor: colours.DARK_CYAN,

  // Cards, lists, bubbles
  cardListTitleColor: colours.NAVY_BLUE,
  cardListTitleBackgroundColor: colours.WHITE,
  cardNameColor: colours.GREY_IS_BROWN,
  cardListPartingColor: colours.VERY_LIGHT_PINK_TWO,
  categoryActiveColor: colours.NAVY_BLUE,
  categoryInactiveColor: colours.LIGHT_GREY,
  unreadBubble: colours.MUSTARD,
  readBubble: colours.LIGHT_GREY_BF,

  // Settings
  settingTitleColor: colours.NAVY_BLUE,
  settingItemColor: colours.GREY_IS_BROWN,
  settingDetailItemColor: colours.PRIMARY_GREEN,

  // Lines and shadow
  shadowColor: colours.BLACK_TRULY,
  separateColor: colours.DOT_GREY,
  greyBorder: colours.GREY_BACKGROUND_ONE,
  dash: colours.GREY_FOR_LINE,

  // Tags
  tagForYou: colours.TAG_RED,
  tagFeatured: colours.TAG_BLUE,
  tagSponsored: colours.MUSTARD,
  tagSupported: colours.FOREST,
  tagRemaining: colours.TAG_RED,
  tagOutOfStock: colours.GREY_FOR_LINE,
  tagDiscounted: colours.TEAL,
  tagFontColor: colours.WHITE,
  discountedTagFontColor: colours.FOREST,
  secondTagFontColor: colours.YELLOW_LIGHT,
  storeTagPublic: colours.STORE_TAG_GREEN,
  storeTagPrivate: colours.SKY,
  storeTagNotAvailable: colours.STORE_TAG_RED,

  // Icons
  primaryIconColor: colours.FOREST,
  secondaryIconColor: colours.DESCRIPTION_GREY,
  tertiaryIconColor: colours.DARK_GREY_1,
  cyanIconColor: colours.DARK_CYAN,
  iconBackground: colours.TEAL_5,

  // Record status
  recordTopTime: '#AAAAAA',
  recordBelowTitle: '#B9B9B9',
  recordBelowContent: '#333333',
  recordApproved: '#59FFC2',
  recordRejected: '#FC6B69',
  recordPending: '#F8DA58',

  // Pie chart
  pieChartRecycling: colours.MUSTARD,
  pieChartGreenDining: colours.TEAL,
  pieChartGreenShopping: colours.SKY,
  pieChartMobility: colours.FOREST,
  pieChartOthers: colours.SUNSET,

  // Popups
  popupMask: colours.PRIMARY_BLACK,
  /** The backdrop of popups: `popupMask`, partly transparent. */
  veil: 'rgba(31, 38, 34, 0.75)',
  greyVeil: 'rgba(76, 76, 76, 0.5)',
  popupBackgroundColor: colours.MUSTARD,
  popupBackgroundColorSecondary: colours.SECONDARY_YELLOW_LIGHT,
  popupBackgroundColorThird: colours.YELLOW_LIGHT,
  popupTitleColor: colours.BLACK,
  popupTitleColorSecondary: colours.FOREST,
  popupContentColor: colours.PRIMARY_BLACK,
  popupSingleRewardValueColor: colours.FOREST,
  popupSingleRewardUnitColor: colours.FOREST,

  // Page dots
  onboardingDotActive: colours.FOREST,
  onboardingDotInactive: colours.DOT_GREY,
  paginationDotActive: colours.BLACK,
  paginationDotInactive: colours.WHITE,

  // Maintenance screen
  maintenanceBackgroundColor: colours.YELLOW_LIGHT,
  maintenancePopupBackgroundColor: colours.WHITE,
  maintenanceTitle: colours.PRIMARY_BLACK,
  maintenanceContent: colours.PRIMARY_BLACK,

  // Progress
  unreadProgress: colours.GREY_FOR_LINE,
  readProgress: colours.YELLOW_LIGHT,

  // Sponsor campaign
  brisel: colours.BRISEL,
  briselDisabled: colours.MUSTARD_3,
  briselDisabledText: colours.FOREST_DISABLED,
  briselInactive: colours.LIGHT_GREY_BF,

  /** A getter, so that the Lottie file loads only when it is first used. */
  get tickAnimation(): object {
    return require('@assets/animation/tickAnimation.json');
  },
};
