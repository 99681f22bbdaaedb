import { act, render, screen } from '@testing-library/react-native';
// By its path: under its usual name a test finds the browser's twin.
import { Camera, takePhoto } from './camera';

let mockStart: () => void;

jest.mock('@/platform/phone', () => ({ isIos: true, isAndroid: false, isBrowser: false }));
jest.mock('react-native-gesture-handler', () => ({
  usePinchGesture: jest.fn(),
  GestureDetector: ({ children }: { children: unknown }) => children,
}));
/** As an iPhone's: it tells of its first start alone, and ends the app when it is to take a photo while it stands still. */
jest.mock('expo-camera', () => ({
  CameraView: class extends jest.requireActual('react').Component {
    componentDidMount = () => (mockStart = this.props.onCameraReady);
    takePictureAsync = async () => (this.props.active ? { uri: 'photo' } : { uri: 'crash' });
    render = () => null;
  },
}));

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const take = async () => {
  const photo = takePhoto().catch(() => 'none');
  await wait(5000);
  return photo;
};

test('there is a photo while the camera runs, and none before, between and after', async () => {
  jest.useFakeTimers();
  const camera = await render(<Camera isRunning={false} hasLight={false} />);
  expect(screen.toJSON()).toBeNull();
  await camera.rerender(<Camera isRunning hasLight={false} />);
  expect(await take()).toBe('none');
  const early = takePhoto();
  await act(async () => mockStart());
  await wait(2000);
  expect(await early).toBe('photo');
  await camera.rerender(<Camera isRunning={false} hasLight={false} />);
  expect(await take()).toBe('none');
  await camera.rerender(<Camera isRunning hasLight={false} />);
  expect(await take()).toBe('photo');
  await camera.unmount();
  expect(await take()).toBe('none');
});
