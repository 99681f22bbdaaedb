import { logContentItem, logEvent, logScreen } from '@/core/analytics';
import { CMS_DOMAIN } from '@/core/configuration';
import { lastPosition } from '@/core/location';
import { navigate, push } from '@/core/navigation';
import { Storage } from '@/core/storage';
import { createAction, dispatch, readState } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { ACCESS_TOKEN } from '@/core/tokens';
import type { DiscoverBrand, StoreItem } from '@/discovery/records/storeItems';
import { Activities, FilterType, screenNames, type Activity } from '@/discovery/records/stores';
import { getCMSLanguage, i18n, t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { openUrl } from '@/platform/links';
import { isIos } from '@/platform/phone';

/** Opens the stores around the member that offer one activity. */
export const searchActivity = (activity: Activity): void => {
  const { id, type } = Activities[activity];
  dispatch(createAction('activityLogs/logUserEvent')({ action: 'SELECT_ACTIVITY', name: type, id, from: 'Discover' }));
  logScreen(screenNames[type]);
  logEvent('activities_filter_click', { from: 'Discover', type });
  dispatch(createAction('discover/updateState')({ filterType: type }));
  navigate('LocationFilterResult');
};

/** Opens the stores of one partner, without the filters of an earlier search. */
export const searchBrand = (brand: DiscoverBrand): void => {
  const { id, name } = brand;
  dispatch(createAction('activityLogs/logUserEvent')({ action: 'SELECT_BRAND', name: name ?? undefined, id }));
  logScreen(`brand/${id}/brand_location_listing`);
  dispatch(createAction('discover/updateState')({ filterKeys: { brand: [id] }, filterType: FilterType.Brand, brand }));
  navigate('LocationFilterResult');
};

/** Requests the guides and the partners, unless they have loaded already. */
export const loadMissingGuides = (): void => {
  const { guidesList, guideBrands, isGuidesListLoading, isGuidesBrandsLoading } = readState().guidePreview;
  if (Array.isArray(guidesList) && !isGuidesListLoading) dispatch(createAction('guidePreview/getGuidesList')());
  if (!guideBrands.length && !isGuidesBrandsLoading) dispatch(createAction('guidePreview/getBrands')());
};

type Place = { latitude: number; longitude: number };

export const searchAround = (location: Place): void =>
  dispatch(createAction('discover/getFilteredStores')({ location }));

/** Repeats the last search around the same place, with the activity, partner and filters that are set now. */
export const searchAgain = (): void => {
  const { searched } = readState().discover;
  if (searched) searchAround(searched.centre);
};

/** Opens the programme's web form for a wrong or missing store, after a confirmation. Guests are asked to log in. */
const openForm = async (text: { title: string; message: string }, logFormOpened: () => void, storeId?: number) => {
  if (!readState().users.isLogin) {
    dispatch(createAction('users/startLogin')());
    return;
  }
  const token = await Storage.get(ACCESS_TOKEN);
  const openPage = () => {
    logFormOpened();
    const { longitude, latitude } = lastPosition().coords ?? {};
    const query = { storeId, longitude, latitude };
    const definedParams = Object.entries(query).filter(([, value]) => value !== undefined);
    navigate('ReportWebView', {
      link: `${CMS_DOMAIN}/customers/feedback?${definedParams.map(([name, value]) => `${name}=${value}`).join('&')}`,
      headers: { 'Accept-Language': getCMSLanguage(i18n.locale), Authorization: `Bearer ${token}` },
    });
  };
  showAlert({
    ...text,
    buttons: [
      { text: t('discover.reportLeftButton'), style: 'cancel' },
      { text: t('discover.reportRightButton'), onPress: openPage },
    ],
  });
};

/** The name of the form in the analytics. */
const formScreenName = (fallback?: string) => {
  const name = screenNames[readState().discover.filterType] ?? fallback;
  return name && `${name}/feedback`;
};

export const reportMissingLocation = (): Promise<void> =>
  openForm({ title: t('discover.missingLocationTitle'), message: t('discover.missingLocationContent') }, () =>
    logScreen(formScreenName()),
  );

export const reportStore = (storeId: number): Promise<void> =>
  openForm(
    { title: t('discover.reportTitle'), message: t('discover.reportContent') },
    () => logScreen(formScreenName('recycling')),
    storeId,
  );

/** Opens the store's location in the phone's map app. */
export const openDirections = ({ latitude, longitude }: StoreItem): void => {
  if (!longitude) return;
  const place = `${latitude},${longitude}`;
  const link = isIos ? `https://maps.apple.com/?q=${place}&z=18` : `geo:${place}?z=18&q=${place}`;
  openUrl(link).catch(() => undefined);
};

export const copyStoreAddress = async (address: string): Promise<void> => {
  logContentItem('user_click', 'green_location_detail_page_copy_address');
  if (!(await copyText(address))) return;
  const picture = require('@assets/images/discoverStore/address_copied_success.png');
  showCustomToast(picture, t('discover.discover_address_copied'));
};

export const writeEmail = (address: string): Promise<void> =>
  openUrl(`mailto:${address}`).catch(() =>
    showAlert({
      message: t('settings_an_email_account_is_required'),
      buttons: [{ text: t('settings_ok') }],
    }),
  );

export const openBrand = (id: number): void => push('BrandDetail', { id });
