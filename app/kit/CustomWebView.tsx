import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '@/core/navigation';
import { HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { Page } from '@/kit/Page';
import { WebPage } from '@/kit/WebPage';

/** The page of any address, with a cross to close it. */
export function CustomWebView({ route: { params } }: { route: { params: Routes['CustomWebView'] } }) {
  const { link = '', headers } = params ?? {};
  const { bottom } = useSafeAreaInsets();
  // The chat keeps its text field at its own lower edge.
  const marginBottom = link.includes('live-chat') ? bottom : 0;
  return (
    <Page hasBottomInset={false} header={<MainNavBar headerRight={<HeaderRightClose />} />}>
      <WebPage link={link} headers={headers} style={{ marginBottom }} />
    </Page>
  );
}
