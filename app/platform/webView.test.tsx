import { act, render } from '@testing-library/react-native';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { WebView } from './webView';

const mockLoad = jest.fn();
let mockPage: Record<string, () => void>;
jest.mock('react-native-webview', () => ({
  WebView: (props: typeof mockPage) => {
    mockPage = props;
    jest.requireActual('react').useEffect(() => mockLoad(), []);
    return null;
  },
}));

test('a web page loads again each time the system has killed its process', async () => {
  const onRestart = jest.fn();
  await render(<WebView source={{ uri: 'https://page.example' }} onRestart={onRestart} />);
  await act(async () => mockPage.onContentProcessDidTerminate());
  await act(async () => mockPage.onRenderProcessGone());
  expect([mockLoad.mock.calls.length, onRestart.mock.calls.length]).toEqual([3, 2]);
});
