// What is written to the console in a test was meant for somebody: an error in an effect, a warning of React. The test
// fails at its end, for an error may come where nothing can be thrown.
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

// The phone of the tests speaks English, whatever the machine speaks.
Object.defineProperty((globalThis.navigator ??= {} as Navigator), 'languages', {
  value: ['en-HK'],
  configurable: true,
});

// Its player is the phone's own.
jest.mock('lottie-react-native', () => 'LottieView');
