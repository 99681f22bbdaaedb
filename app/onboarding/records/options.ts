import type { TextKey } from '@/localisation/i18n';

type TextName<K> = K extends `progressive.${infer Name}` ? Name : never;

export type Option = {
  /** The key of the text, without `progressive.`. The server stores this name too, whatever the language. */
  name: TextName<TextKey>;
  /** What the server stores in place of the name. */
  backendName?: string | boolean;
  accent?: 'TEAL' | 'SKY' | 'DARK_CYAN' | 'MUSTARD' | 'SUNSET';
  image?: number;
};

export const partOneStepOneEnum: Option[] = [
  { name: 'Green Dining', accent: 'TEAL', image: require('@assets/images/progressive/green_dining.png') },
  { name: 'Green Shopping*', accent: 'SKY', image: require('@assets/images/progressive/green_shopping.png') },
  { name: 'Plant Milk', accent: 'DARK_CYAN', image: require('@assets/images/progressive/plant_milk.png') },
  { name: 'Recycling', accent: 'MUSTARD', image: require('@assets/images/progressive/recycling.png') },
];

export const partOneStepTwoEnum: Option[] = [
  {
    name: 'Discover green locations with Go-Green Map',
    accent: 'TEAL',
    image: require('@assets/images/progressive/green_location.png'),
  },
  {
    name: 'Earn VI Vovavu & redeem green rewards',
    accent: 'SKY',
    image: require('@assets/images/progressive/earn_rewards.png'),
  },
  {
    name: 'Keep abreast of Green Happenings',
    accent: 'DARK_CYAN',
    image: require('@assets/images/progressive/green_experience.png'),
  },
  {
    name: 'Learn about my Carbon Savings',
    accent: 'MUSTARD',
    image: require('@assets/images/progressive/learn_about.png'),
  },
];

export const partOneStepThreeEnum: Option[] = [
  { backendName: 'SOCIAL_MEDIA', name: 'Social media (Facebook / Instagram / LinkedIn)' },
  { backendName: 'REFERRAL_BY_FRIENDS_FAMILY', name: 'Referral by friends / family' },
  { backendName: 'ONLINE_ADVERTISEMENTS', name: 'Online advertisements' },
  { backendName: 'ADVERTISEMENTS_IN_TRAMEX_STATIONS', name: 'Advertisements in Tramex stations' },
  { backendName: 'OTHERS', name: 'Others' },
];

export const partTwoStepOneEnum: Option[] = [
  { name: 'Beauty & Health', accent: 'TEAL', image: require('@assets/images/progressive/beauty.png') },
  { name: 'Electronics', accent: 'SKY', image: require('@assets/images/progressive/electronics.png') },
  {
    name: 'Green Experiences',
    accent: 'DARK_CYAN',
    image: require('@assets/images/progressive/green_experience.png'),
  },
  {
    name: 'Lifestyle & Household Products',
    accent: 'MUSTARD',
    image: require('@assets/images/progressive/life_style.png'),
  },
];

export const partTwoStepTwoEnum: Option[] = [
  { name: 'Sustainability updates of corporates (latest news / targets and commitments)' },
  { name: 'Go-Green campaigns for consumers by brands' },
  { name: 'Fun facts / articles and life hacks to live green' },
  { name: 'Low-carbon meal recipes' },
  { name: 'Recommendations on sustainable products / brands' },
  { name: 'Global news about climate change' },
];

export const partTwoStepThreeEnum: Option[] = [
  { name: '$0 - $5000' },
  { name: '$5001 - $10000' },
  { name: '$10001 - $15000' },
  { name: '$15001 - $20000' },
  { name: '$20000+' },
];

export const partTwoStepFourEnum: Option[] = [
  { name: 'Vegan', accent: 'MUSTARD' },
  { name: 'Ovo / Lacto Vegetarian', accent: 'DARK_CYAN' },
  { name: 'Ovo-lacto Vegetarian', accent: 'SKY' },
  { name: 'Pescatarian', accent: 'TEAL' },
  { name: 'Flexitarian', accent: 'SUNSET' },
  { name: 'Meat is Life!', accent: 'MUSTARD' },
];

export const partTwoStepFiveEnum: Option[] = [
  { backendName: true, name: 'Yes', accent: 'TEAL', image: require('@assets/images/progressive/agree.png') },
  { backendName: false, name: 'No', accent: 'SUNSET', image: require('@assets/images/progressive/reject.png') },
];

// An answer with several choices is one string: their names in the order in which they were chosen, with commas.

const choicesIn = (answer: string | null | undefined): string[] => (answer ?? '').split(',').filter(Boolean);

export const itemIsExist = (answer: string | null | undefined, name: string): boolean =>
  choicesIn(answer).includes(name);

/** Adds the choice, or removes it if it was chosen already. */
export const itemOnPress = (answer: string | null | undefined, name: string): string => {
  const chosen = choicesIn(answer);
  return (chosen.includes(name) ? chosen.filter((choice) => choice !== name) : [...chosen, name]).join(',');
};
