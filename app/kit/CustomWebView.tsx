import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '@/core/navigation';
import { HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { Page } from '@/kit/Page';
import { WebPage } from '@/kit/WebPage';

/** A route that shows any web page, with a close button. */
export function CustomWebView({ route: { params } }: { route: { params: Routes['CustomWebView'] } }) {
  const { link = '', headers } = params ?? {};
  const { bottom } = useSafeAreaInsets();
  // The live chat has its text field at the bottom of the page, so the page must end above the bottom inset.
  const marginBottom = link.includes('live-chat') ? bottom : 0;
  return (
    <Page hasBottomInset={false} header={<MainNavBar headerRight={<HeaderRightClose />} />}>
      <WebPage link={link} headers={headers} style={{ marginBottom }} />
    </Page>
  );
}
