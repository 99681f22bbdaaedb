export const onBoarding = {
  // First start of the app
  signUp: 'Sign up / Login',
  toHomepage: 'Take me to homepage',
  guest: 'Continue as guest',

  // After registration
  welcomeTitle: 'Welcome aboard!',
  welcomeContent: "Thank you for being part of Leafora.\nLet's start with completing your 1st mission!",
  withinHk: 'Tip: To earn points, most green actions must be performed within Hong Kong.',
  goToMission: 'Earn VI Vovavu right away',
  goToHome: 'Take me to homepage',
};
