import { useRef } from 'react';
import { navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { delay } from '@/core/time';
import { HeaderCenter, HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { Page } from '@/kit/Page';
import { WebPage } from '@/kit/WebPage';
import { t } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { showAlert } from '@/platform/alert';
import { openPhoneSettings } from '@/platform/links';
import { getPermission, requestPermission } from '@/platform/permissions';
import { isAndroid } from '@/platform/phone';

/** Android's web view requests the camera permission itself, so wait this long before checking it. */
const androidPauseMs = 500;

const completeMission = () =>
  dispatch(
    createAction('missionList/completeMission')({
      trigger: 'REPORTING_LOCATION',
      afterAction: () => navigate('MissionCompletePopup'),
    }),
  );

const offerCameraSettings = () =>
  showAlert({
    title: t('campaignDetail.cameraPermissionTitle'),
    message: t('campaignDetail.cameraPermissionContent'),
    buttons: [
      { text: t('campaignDetail.denied'), style: 'cancel' },
      { text: t('campaignDetail.settings'), onPress: () => openPhoneSettings().catch(() => undefined) },
    ],
    cancelable: false,
  });

/** The programme's web form to report a wrong or missing store. The form can take photos. */
export function ReportWebView({ route: { params } }: ScreenProps<'ReportWebView'>) {
  const text = useText();
  const hasAsked = useRef(false);

  const checkCamera = async () => {
    if (isAndroid) await delay(androidPauseMs);
    const state = await getPermission('camera').catch(() => undefined);
    if (hasAsked.current) return;
    if (state === 'denied') {
      hasAsked.current = true;
      await requestPermission('camera').catch(() => undefined);
    } else if (state === 'blocked') offerCameraSettings();
  };

  return (
    <Page
      header={
        <MainNavBar
          headerCenter={<HeaderCenter title={text('discover.feedback')} />}
          headerRight={<HeaderRightClose />}
        />
      }
    >
      <WebPage
        link={params.link}
        headers={params.headers}
        onMessage={(message) => {
          if (message === 'feebbackMissionSubmit') completeMission();
          else if (message === 'cameraPermissionCheck') checkCamera();
        }}
      />
    </Page>
  );
}
