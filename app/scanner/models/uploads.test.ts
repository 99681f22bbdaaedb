import { waitFor } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import * as errorReports from '@/core/errorReports';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';
import * as phonePhotos from '@/platform/photo';

const upload = createAction('uploadFile/uploadFilePhoto');
const photo = 'data:image/jpeg;base64,/9j/';
const stored = 'https://api.example/receipt-images/p1.jpeg';

const open = (status: number) => {
  const sent = fakeServer(({ url }) =>
    url.includes('error_log') ? { status: 200 } : { status, data: status < 300 ? { image: stored } : { detail: 'No' } },
  );
  return { sent, ...startTestApp({ users: { accessToken: 'x', userInfo: { uid: 'm-1' } } }) };
};

test('uploads a photo as form data, and stores its URL before it calls successAction', async () => {
  const { sent, state, dispatch } = open(200);
  let stateOnSuccess: object | undefined;
  dispatch(upload({ image: photo, successAction: () => (stateOnSuccess = state().uploadFile) }));
  await waitFor(() => expect(stateOnSuccess).toEqual({ image: stored, imagePayload: photo }));
  const form: FormData = sent.find(({ url }) => url.includes('receipt-images'))!.body;
  expect(form).toBeInstanceOf(FormData);

  dispatch(upload({ image: 'data:image/jpeg;base64,AAAA', isNewBarcode: true }));
  await waitFor(() =>
    expect(state().uploadFile).toEqual({ image: stored, imagePayload: photo, newBarcodeImage: stored }),
  );
});

test('deletes a photo’s file after a failed upload, when another photo replaces it, and on resetData', async () => {
  const deleted: string[] = [];
  jest.spyOn(phonePhotos, 'deletePhoto').mockImplementation((uri) => void deleted.push(uri));
  const photos = ['data:,1', 'data:,2', 'data:,3'];
  const first = open(500);
  first.dispatch(upload({ image: photos[0], failureAction: () => undefined }));
  await waitFor(() => expect(deleted).toEqual(photos.slice(0, 1)));
  const { state, dispatch } = open(200);
  for (const image of photos.slice(1)) {
    dispatch(upload({ image }));
    await waitFor(() => expect(state().uploadFile.imagePayload).toBe(image));
  }
  expect(deleted).toEqual(photos.slice(0, 2));
  dispatch(createAction('uploadFile/resetData')());
  expect(deleted).toEqual(photos);
});

test('a failed upload tells the member once, and its error report holds only the status and the body', async () => {
  const toasts: string[] = [];
  const stop = onToast(({ text }) => void toasts.push(text));
  const report = jest.spyOn(errorReports, 'logException').mockImplementation(() => undefined);
  const { state, dispatch } = open(500);
  const failureAction = jest.fn();
  dispatch(upload({ image: photo, failureAction }));
  await waitFor(() => expect(report).toHaveBeenCalled());
  expect([failureAction.mock.calls.length, toasts.length]).toEqual([1, 0]);
  expect(report.mock.calls[0][1]!.extra!.response).toEqual({ status: 500, data: { detail: 'No' } });
  dispatch(upload({ image: photo }));
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(state().uploadFile).toEqual({});
  stop();
});
