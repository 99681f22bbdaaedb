// What is written to the console in a test was meant for somebody: an error in an effect, a warning of React.
const { error } = console;
beforeEach(() => {
  console.error = (...words: unknown[]) => {
    error(...words);
    throw new Error(`console.error: ${words.join(' ')}`);
  };
});
afterEach(() => {
  console.error = error;
});

// Its player is the phone's own.
jest.mock('lottie-react-native', () => 'LottieView');
