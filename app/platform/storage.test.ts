const mockGetItem = jest.fn(() => 'key');
const mockData = new Map([['root', 'the member']]);
jest.mock('expo-secure-store', () => ({ getItem: () => mockGetItem() }));
jest.mock('react-native-mmkv', () => ({
  createMMKV: () => ({
    getString: (key: string) => mockData.get(key),
    set: (key: string, text: string) => mockData.set(key, text),
  }),
}));

/** Starts the app anew, on a phone whose key store fails a few times. */
const start = (failures: number) => {
  jest.resetModules();
  for (let i = 0; i < failures; i++) {
    mockGetItem.mockImplementationOnce(() => {
      throw new Error('The key store is busy');
    });
  }
  // A relative import, because Jest maps `@/platform/…` to the web version.
  return import('./storage');
};

test('the data can be read although the key store fails at first', async () => {
  const { readStored } = await start(1);
  expect(readStored('root')).toBe('the member');
});

test('data that could not be read at the start is not replaced later', async () => {
  const { readStored, writeStored } = await start(3);
  expect(() => readStored('root')).toThrow();
  expect(() => writeStored('root', 'nobody')).toThrow();
  expect(mockData.get('root')).toBe('the member');
});
