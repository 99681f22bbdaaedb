import { getFileBase64Data } from '@/core/photos';

/** An iPhone's: it knows no type of its own files. */
class PhoneReader {
  result?: string;
  onload?: () => void;
  readAsDataURL() {
    this.result = 'data:application/octet-stream;base64,/9g=';
    this.onload?.();
  }
}

test('a photo goes out as the picture that it is', async () => {
  Object.assign(globalThis, { FileReader: PhoneReader });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  expect(await getFileBase64Data('file:///photo.jpg')).toBe('data:image/jpeg;base64,/9g=');
});
