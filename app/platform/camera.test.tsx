import { act, render, screen } from '@testing-library/react-native';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { Camera, takePhoto } from './camera';

let mockStart: () => void;

jest.mock('@/platform/phone', () => ({ isIos: true, isAndroid: false, isBrowser: false }));
jest.mock('react-native-gesture-handler', () => ({
  usePinchGesture: jest.fn(),
  GestureDetector: ({ children }: { children: unknown }) => children,
}));
/**
 * Behaves like iOS: it calls `onCameraReady` only for the first start, and taking a photo while the camera is stopped
 * crashes the app.
 */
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

test('a photo can only be taken while the camera runs', async () => {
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
