// A test fails if anything writes to `console.error`, for example an error in an effect or a warning from React. It
// fails at its end, because the app could catch an exception that is thrown at once.
const { error } = console;
let written: string[] = [];
beforeEach(() => {
  written = [];
  console.error = (...words: unknown[]) => {
    error(...words);
    written.push(words.join(' '));
  };
});
afterEach(() => {
  console.error = error;
  if (written.length > 0) throw new Error(`Written to the console:\n${written.join('\n')}`);
});

// Tests run in English, whatever the language of the machine is. An editor may run them with the machine's own Node, and
// Node 20 has no `navigator`.
Object.defineProperty((globalThis.navigator ??= {} as Navigator), 'languages', {
  value: ['en-HK'],
  configurable: true,
});

// Lottie's player is a native component.
jest.mock('lottie-react-native', () => 'LottieView');
