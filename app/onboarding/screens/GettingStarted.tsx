import { Image } from 'expo-image';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { goBack, useFocusCheck } from '@/core/navigation';
import type { RequestStatus } from '@/core/requestStatus';
import { createAction, dispatch, dispatchAndWait, useStore } from '@/core/store';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { CustomButton } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { LoadingCover } from '@/kit/LoadingPage';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { RequireData } from '@/kit/RequireData';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';
import { introductionIn } from '@/onboarding/records/introduction';

const loadShortcuts = () => dispatchAndWait(createAction('whatToDoNext/getWhatToDoNext')());

/** Introduces the app in several pictures. It counts as seen if the member leaves it from the last picture. */
export function GettingStarted() {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const shortcut = useStore((state) => state.whatToDoNext.whatToDoNext.find(({ key }) => key === 'GETTING_STARTED'));
  const isEnglish = useStore((state) => state.settings.language === 'en');
  const pictures = useMemo(() => introductionIn(isEnglish, shortcut), [isEnglish, shortcut]);
  const [index, setIndex] = useState(0);
  const isOnTop = useFocusCheck();
  const isLast = index >= pictures.length - 1;

  useEffect(() => void Image.prefetch(pictures), [pictures]);
  useEffect(() => logScreen(`home/app_intro_page_${index + 1}`), [index]);

  const leave = () => {
    if (!isOnTop()) return;
    if (shortcut && pictures.length && isLast) {
      dispatch(createAction('whatToDoNext/viewWhatToDoNext')({ id: shortcut.id }));
    }
    goBack();
  };
  const header = (
    <MainNavBar
      headerLeft={<HeaderLeftBack onPress={leave} />}
      headerCenter={<HeaderCenter title={t('home.whatToDoNextSettings.getting_started')} />}
    />
  );
  return (
    <Page header={header} hasBottomInset={false}>
      <RequireData isLoaded={!!shortcut} load={loadShortcuts}>
        <View style={styles.progress}>
          {pictures.map((_, position) => (
            <View key={position} style={[styles.segment, position <= index && styles.seen]} />
          ))}
        </View>
        <View style={styles.panel}>
          {pictures[index] && <Picture key={pictures[index]} address={pictures[index]} />}
        </View>
        <CustomButton
          text={isLast ? 'done' : 'next'}
          onPress={isLast ? leave : () => setIndex(index + 1)}
          extraContainer={[styles.button, { bottom: bottom + theme.spacing[12] }]}
        />
      </RequireData>
    </Page>
  );
}

function Picture({ address }: { address: string }) {
  const [status, setStatus] = useState<RequestStatus>('loading');
  const tryAgain = () => setStatus('loading');
  useOnReconnect(status === 'failed', tryAgain);
  if (status === 'failed') return <TramexNoNetworkPage style={styles.failure} onPress={tryAgain} />;
  return (
    <>
      <CustomFastImage
        source={{ uri: address }}
        defaultSource={null}
        contentFit="contain"
        onLoad={() => setStatus('loaded')}
        onError={() => setStatus('failed')}
        imageStyle={styles.picture}
      />
      {status === 'loading' && <LoadingCover />}
    </>
  );
}

const overlap = scaleSize(16);
const corner = scaleSize(20);

const styles = StyleSheet.create({
  progress: {
    flexDirection: 'row',
    gap: scaleSize(2),
    paddingHorizontal: theme.spacing[16],
    paddingBottom: overlap + theme.spacing[12],
    backgroundColor: theme.secondaryHeaderBackgroundColor,
  },
  segment: { flex: 1, height: scaleSize(4), borderRadius: scaleSize(2), backgroundColor: theme.unreadProgress },
  seen: { backgroundColor: theme.readProgress },
  panel: {
    flex: 1,
    overflow: 'hidden',
    marginTop: -overlap,
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: theme.pageBackgroundColor,
  },
  picture: { width: deviceWidth, height: scaleSize(690) },
  button: { position: 'absolute' },
  // Leaves room for the button.
  failure: { paddingBottom: scaleSize(100) },
});
