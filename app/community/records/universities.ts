import {
  BAPTIST_UNIVERSITY,
  CHINESE_UNIVERSITY_OF_HONG_KONG,
  CITY_UNIVERSITY,
  EDUCATION_UNIVERSITY_OF_HONG_KONG,
  HONG_KONG_POLYTECHNIC_UNIVERSITY,
  LINGNAN_UNIVERSITY,
  THE_HONG_KONG_UNIVERSITY_OF_SCIENCE_AND_TECHNOLOGY,
  THE_UNIVERSITY_OF_HONG_KONG,
} from '@/core/configuration';

/** `value` is the hall's name on the server. */
type Hall = { value: string; en: string; zh: string };

const hall = (en: string, zh = en): Hall => ({ value: en, en, zh });
const staffQuarters = hall('Staff Quarters', '教職員宿舍');
export const notApplicable = hall('Not applicable', '不適用');

const byName = (a: Hall, b: Hall) => (a.en.toLowerCase() < b.en.toLowerCase() ? -1 : 1);

/** Builds halls whose names share an ending, from a text such as "Cedar 雪松, Elm 榆樹", and adds the staff quarters. */
const named = (ending: string, zhEnding: string, names: string): Hall[] => {
  const halls = names.split(', ').map((name) => name.split(' '));
  return [staffQuarters, ...halls.map(([en, zh]) => hall(`${en} ${ending}`, zh + zhEnding))].sort(byName);
};

const numbered = Array.from({ length: 11 }, (_, index) => hall(`Hall ${index + 1}`));

/** The communities with halls, where members choose the one that they live in. */
export const CommunityUniversity: { id?: number; name: string; hall: Hall[] }[] = [
  { id: CITY_UNIVERSITY, name: 'City University', hall: [...numbered, hall('Riverside Hall'), staffQuarters] },
  { id: BAPTIST_UNIVERSITY, name: 'Baptist University', hall: named('Tower', '座', 'North 北, South 南') },
  {
    id: LINGNAN_UNIVERSITY,
    name: 'Lingnan University',
    hall: named(
      'House',
      '舍',
      'Agate 瑪瑙, Amber 琥珀, Crystal 水晶, Emerald 翡翠, Garnet 石榴石, Jade 碧玉, Opal 蛋白石, Ruby 紅寶石, ' +
        'Sapphire 藍寶石, Topaz 黃玉',
    ),
  },
  {
    id: CHINESE_UNIVERSITY_OF_HONG_KONG,
    name: 'Chinese University of Hong Kong',
    hall: named(
      'Hall',
      '樓',
      'Acacia 相思, Alder 赤楊, Apricot 杏花, Aspen 白楊, Bamboo 翠竹, Banyan 榕樹, Birch 樺樹, Camellia 山茶, ' +
        'Camphor 樟樹, Cedar 雪松, Cherry 櫻花, Chestnut 栗樹, Cypress 柏樹, Elm 榆樹, Fir 杉樹, Ginkgo 銀杏, ' +
        'Hawthorn 山楂, Hazel 榛樹, Holly 冬青, Jasmine 茉莉, Juniper 刺柏, Larch 落葉松, Laurel 月桂, Lotus 蓮花, ' +
        'Magnolia 木蘭, Maple 楓樹, Mulberry 桑樹, Oak 橡樹, Olive 橄欖, Orchid 蘭花, Osmanthus 桂花, Peach 桃花, ' +
        'Pine 松樹, Plum 梅花, Poplar 楊樹, Sandalwood 檀香, Walnut 核桃, Willow 柳樹',
    ),
  },
  {
    id: THE_UNIVERSITY_OF_HONG_KONG,
    name: 'The University of Hong Kong',
    hall: named(
      'House',
      '舍',
      'Bulbul 白頭翁, Cormorant 鸕鷀, Crane 白鶴, Dove 白鴿, Eagle 雄鷹, Egret 白鷺, Falcon 遊隼, Heron 蒼鷺, ' +
        'Ibis 朱鷺, Kingfisher 翠鳥, Lark 雲雀, Magpie 喜鵲, Myna 八哥, Nightingale 夜鶯, Oriole 黃鸝, Osprey 魚鷹, ' +
        'Pelican 鵜鶘, Robin 知更鳥, Swallow 燕子',
    ),
  },
  {
    id: THE_HONG_KONG_UNIVERSITY_OF_SCIENCE_AND_TECHNOLOGY,
    name: 'The Hong Kong University of Science and Technology',
    hall: named(
      'Hall',
      '樓',
      'Bayview 海灣, Cliff 海崖, Coral 珊瑚, Dawn 晨曦, Dolphin 海豚, Harbour 海港, Lagoon 礁湖, Lighthouse 燈塔, ' +
        'Marina 遊艇, Pearl 珍珠, Reef 礁石, Shell 貝殼, Sunrise 日出, Tide 潮汐',
    ),
  },
  {
    id: HONG_KONG_POLYTECHNIC_UNIVERSITY,
    name: 'Hong Kong Polytechnic University',
    hall: named('Wing', '翼', 'East 東, West 西'),
  },
  {
    id: EDUCATION_UNIVERSITY_OF_HONG_KONG,
    name: 'Education University of Hong Kong',
    hall: named('Hall', '樓', 'Autumn 秋, Spring 春, Summer 夏, Winter 冬'),
  },
].map((university) => ({ ...university, hall: [...university.hall, notApplicable] }));
