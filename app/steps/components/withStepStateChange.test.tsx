import { act, render, screen } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { delay } from '@/core/time';
import { BaseText } from '@/kit/BaseText';
import * as appState from '@/platform/appState';
import * as health from '@/platform/health';
import { StepSetting } from '@/steps/components/StepSetting';
import { isCountingSteps, withStepStateChange, type StepState } from '@/steps/components/withStepStateChange';
import { startTracking } from '@/steps/flows/health';

afterEach(() => jest.restoreAllMocks());

const StepText = withStepStateChange((state: StepState) => (
  <BaseText>{isCountingSteps(state) ? 'on' : 'off'}</BaseText>
));

const counting = {
  users: { isLogin: true, userInfo: { id: 7, uid: 'm-1', trackingActivity: true, loginDate: '2020-01-01T00:00:00Z' } },
  stepCampaignModel: { androidHealthRequested: true },
};

test('the app tries only twice to read the steps if that fails', async () => {
  fakeServer(() => ({ status: 200, data: {} }));
  const read = jest.spyOn(health, 'readDailySteps').mockRejectedValue(new Error('busy'));
  const { app } = startTestApp(counting);
  const Root = app.start(StepText);
  await render(<Root />);
  await act(() => wait(100));
  expect(read).toHaveBeenCalledTimes(2);
});

test('step counting is turned off on the server if the phone no longer allows access', async () => {
  const sent = fakeServer(() => ({ status: 200, data: {} }));
  jest.spyOn(health, 'hasHealthAccess').mockResolvedValue(false);
  const request = jest.spyOn(health, 'requestHealthAccess').mockResolvedValue(false);
  const { app } = startTestApp(counting);
  // Two screens that check at the same time open one permission dialog.
  const Root = app.start(() => (
    <>
      <StepText />
      <StepText />
    </>
  ));
  await render(<Root />);
  await act(() => wait(20));
  expect(screen.getAllByText('off')).toHaveLength(2);
  expect(request).toHaveBeenCalledTimes(1);
  expect(sent.at(-1)!.body).toEqual({ has_agreed_track_step_count_activity: false });
});

test('step counting stays on if the phone cannot tell right now whether access is allowed', async () => {
  const sent = fakeServer(() => ({ status: 200, data: {} }));
  jest.spyOn(health, 'hasHealthAccess').mockRejectedValue(new Error('Protected health data is inaccessible'));
  const { app } = startTestApp(counting);
  const Root = app.start(StepText);
  await render(<Root />);
  await act(() => wait(20));
  expect(screen.getByText('on')).toBeTruthy();
  expect(sent.filter(({ method }) => method === 'PATCH')).toEqual([]);
});

test('turning step counting on asks for access even if the check for it fails', async () => {
  fakeServer(() => ({ status: 200, data: {} }));
  jest.spyOn(health, 'hasHealthAccess').mockRejectedValue(new Error('busy'));
  jest.spyOn(health, 'requestHealthAccess').mockResolvedValue(true);
  const { state } = startTestApp(counting);
  await startTracking();
  expect(state().stepCampaignModel.isAuthorized).toBe(true);
});

test.each([
  ['a page with steps', StepText],
  ['the settings page', StepSetting],
])('%s does not keep sending a refused permission if the server cannot be reached', async (_, Page) => {
  const sent = fakeServer(({ method }) => delay(1).then(() => (method === 'PATCH' ? undefined : { status: 200 })));
  jest.spyOn(health, 'hasHealthAccess').mockResolvedValue(false);
  jest.spyOn(health, 'requestHealthAccess').mockResolvedValue(false);
  const { app, state } = startTestApp(counting);
  const Root = app.start(Page);
  await render(<Root />);
  await act(() => wait(100));
  expect(state().stepCampaignModel).toMatchObject({ authChecked: true, isAuthorized: false });
  expect(sent.filter(({ method }) => method === 'PATCH').length).toBeLessThan(3);
});

test.each([
  ['a page with steps', StepText],
  ['the settings page', StepSetting],
])('%s opens the permission dialog once, even if the refusal cannot be saved', async (_, Page) => {
  fakeServer(({ method }) => delay(1).then(() => (method === 'PATCH' ? undefined : { status: 200 })));
  const listeners: ((state: appState.AppStateName) => void)[] = [];
  jest.spyOn(appState, 'onAppStateChange').mockImplementation((listener) => {
    listeners.push(listener);
    return () => undefined;
  });
  jest.spyOn(health, 'hasHealthAccess').mockResolvedValue(false);
  // On Android the dialog is a window of another app, so the app goes to the background.
  const request = jest.spyOn(health, 'requestHealthAccess').mockImplementation(async () => {
    listeners.forEach((listener) => listener('background'));
    await delay(100);
    delay(0).then(() => listeners.forEach((listener) => listener('active')));
    return false;
  });
  const Root = startTestApp(counting).app.start(Page);
  await render(<Root />);
  await act(() => wait(2000));
  expect(request).toHaveBeenCalledTimes(1);
});
