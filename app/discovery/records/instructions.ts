import type { ImageSourcePropType } from 'react-native';
import { BEAUTY, CARBON_BOX, FLUORESCENT, FOOD_WASTE, PLASTIC_BAG } from '@/core/configuration';
import { materialName } from '@/discovery/records/materials';

// How to recycle each material. Import this file only in the page that shows it, because it loads many pictures.

type Bilingual<T> = { en: T; 'zh-hk': T };
export type StepPicture = Bilingual<ImageSourcePropType>;
export type InstructionItem = {
  title: Bilingual<string>;
  desc: Bilingual<string>;
  icon?: ImageSourcePropType;
  /** The item is collected, but members cannot record it. It is marked with an asterisk. */
  hasStar?: boolean;
};
export type InstructionEntry = {
  name: Bilingual<string>;
  recycleInstructions: StepPicture[];
  canBeRecycled: InstructionItem[];
  cantBeRecycled?: InstructionItem[];
};

const item = (en: string, zh: string, icon?: ImageSourcePropType): InstructionItem => ({
  title: { en, 'zh-hk': zh },
  desc: { en: '', 'zh-hk': '' },
  icon,
});
const starred = (unmarked: InstructionItem): InstructionItem => ({ ...unmarked, hasStar: true });

const items = {
  waterBottle: item('Water bottles', '蒸餾水及礦泉水膠樽', require('@assets/images/instructions/instruction1.png')),
  sodaBottle: item('Soft drink bottles', '汽水膠樽', require('@assets/images/instructions/instruction2.png')),
  teaBottle: item('Tea and juice bottles', '茶類及果汁膠樽', require('@assets/images/instructions/instruction3.png')),
  milkBottle: item(
    'Milk and soy milk bottles',
    '鮮奶及豆奶膠樽',
    require('@assets/images/instructions/instruction4.png'),
  ),
  plasticWithMetal: item(
    'Plastic with metal parts',
    '附有金屬部件的塑膠製品',
    require('@assets/images/instructions/instruction6.png'),
  ),
  rubber: item(
    'Rubber and silicone products',
    '橡膠及矽膠製品',
    require('@assets/images/instructions/instruction7.png'),
  ),
  stickyTape: item(
    'Mixed materials, such as sticky tape',
    '複合物料製品，例如膠紙',
    require('@assets/images/instructions/instruction8.png'),
  ),
  shampooBottle: item(
    'Shampoo and body wash bottles',
    '洗頭水及沐浴露膠樽',
    require('@assets/images/instructions/instruction9.png'),
  ),
  handwashBottle: item(
    'Hand wash and lotion bottles',
    '洗手液及潤膚露膠樽',
    require('@assets/images/instructions/instruction10.png'),
  ),
  takeawayBox: item('Takeaway boxes', '外賣膠飯盒', require('@assets/images/instructions/instruction11.png')),
  soupBowl: item('Takeaway soup bowls', '外賣膠湯碗', require('@assets/images/instructions/instruction12.png')),
  foodTray: item('Sushi and snack trays', '壽司及小食膠盤', require('@assets/images/instructions/instruction14.png')),
  sauceCup: item('Sauce and dessert cups', '醬汁及甜品膠杯', require('@assets/images/instructions/instruction15.png')),
  drinkCup: item('Plastic drink cups', '外賣飲品膠杯', require('@assets/images/instructions/instruction16.png')),
  cupLid: item('Plastic cup lids', '膠杯蓋', require('@assets/images/instructions/instruction17.png')),
  straw: item('Plastic straws', '膠飲管', require('@assets/images/instructions/instruction18.png')),
  cutlery: item(
    'Plastic knives, forks and spoons',
    '膠刀、膠叉及膠匙',
    require('@assets/images/instructions/instruction19.png'),
  ),
  foamBox: item('Polyfoam food boxes', '發泡膠飯盒', require('@assets/images/instructions/instruction20.png')),
  soiledBox: item(
    'Containers soiled with food or grease',
    '沾有食物或油漬的餐盒',
    require('@assets/images/instructions/instruction21.png'),
  ),
  paperTableware: item(
    'Paper or plant-fibre cups, plates and boxes',
    '紙製或植物纖維製的杯、碟及餐盒',
    require('@assets/images/instructions/instruction22.png'),
  ),
  milkCarton: item('Milk cartons', '鮮奶紙盒', require('@assets/images/instructions/instruction23.png')),
  juiceCarton: item('Juice cartons', '紙包果汁盒', require('@assets/images/instructions/instruction24.png')),
  teaCarton: item('Tea drink cartons', '紙包茶類飲品盒', require('@assets/images/instructions/instruction25.png')),
  plantMilkCarton: item(
    'Soy and plant milk cartons',
    '紙包豆奶及植物奶盒',
    require('@assets/images/instructions/instruction27.png'),
  ),
  newspaper: item('Newspapers', '報紙', require('@assets/images/instructions/instruction29.png')),
  books: item('Books and magazines', '書籍及雜誌', require('@assets/images/instructions/instruction30.png')),
  officePaper: item('Office paper', '辦公室用紙', require('@assets/images/instructions/instruction31.png')),
  tissues: item(
    'Tissues, paper towels and wet wipes',
    '紙巾、抹手紙及濕紙巾',
    require('@assets/images/instructions/instruction32.png'),
  ),
  receipt: item(
    'Receipts and other thermal paper',
    '收據及其他熱感紙',
    require('@assets/images/instructions/instruction33.png'),
  ),
  beverageCartons: item('Beverage cartons', '紙包飲品包裝盒', require('@assets/images/instructions/instruction24.png')),
  stickers: item(
    'Stickers and coated gift wrap',
    '貼紙及過膠花紙',
    require('@assets/images/instructions/instruction34.png'),
  ),
  soiledPaper: item(
    'Paper soiled with food or oil',
    '沾有食物或油漬的紙張',
    require('@assets/images/instructions/instruction35.png'),
  ),
  drinkCan: item(
    'Soft drink and beer cans',
    '汽水罐及啤酒罐',
    require('@assets/images/instructions/instruction36.png'),
  ),
  foodTin: item('Empty food tins', '罐頭空罐', require('@assets/images/instructions/instruction37.png')),
  biscuitTin: item(
    'Milk powder and biscuit tins',
    '奶粉罐及餅罐',
    require('@assets/images/instructions/instruction38.png'),
  ),
  aerosol: item('Aerosol cans', '噴霧罐', require('@assets/images/instructions/instruction39.png')),
  paintAndChemicalTins: item(
    'Paint and chemical tins',
    '油漆罐及化學品罐',
    require('@assets/images/instructions/instruction39.png'),
  ),
  glassBottle: item(
    'Wine, beer and soft drink bottles',
    '酒樽、啤酒樽及汽水樽',
    require('@assets/images/instructions/instruction40.png'),
  ),
  glassJar: item('Sauce and food jars', '醬料及食物玻璃樽', require('@assets/images/instructions/instruction41.png')),
  bulbAndTube: item('Light bulbs and tubes', '燈膽及光管', require('@assets/images/instructions/instruction42.png')),
  mirror: item('Mirrors and window glass', '鏡子及窗戶玻璃', require('@assets/images/instructions/instruction43.png')),
  glassware: item(
    'Drinking glasses, glass cookware and ceramics',
    '玻璃杯、玻璃煮食器皿及陶瓷',
    require('@assets/images/instructions/instruction44.png'),
  ),
  medicineBottle: item(
    'Medicine and chemical bottles',
    '藥物及化學品樽',
    require('@assets/images/instructions/instruction45.png'),
  ),
  energySavingBulb: item(
    'Energy-saving fluorescent bulbs',
    '慳電膽',
    require('@assets/images/instructions/instruction46.png'),
  ),
  fluorescentTube: item(
    'Fluorescent tubes, straight or ring-shaped',
    '光管（直管及環形）',
    require('@assets/images/instructions/instruction47.png'),
  ),
  filamentBulb: item(
    'Filament and halogen bulbs',
    '鎢絲燈膽及鹵素燈膽',
    require('@assets/images/instructions/instruction48.png'),
  ),
  ledBulb: item('LED bulbs and tubes', 'LED燈膽及燈管', require('@assets/images/instructions/instruction49.png')),
  rechargeableBattery: item(
    'Rechargeable batteries and power banks',
    '充電池及外置充電器',
    require('@assets/images/instructions/instruction51.png'),
  ),
  singleUseBattery: item(
    'Single-use, car and damaged batteries',
    '即棄電池、汽車電池及損壞的電池',
    require('@assets/images/instructions/instruction52.png'),
  ),
  detergentBottle: item(
    'Washing-up and laundry liquid bottles',
    '洗潔精及洗衣液膠樽',
    require('@assets/images/instructions/instruction53.png'),
  ),
  pvcFolder: item(
    'Clear folders marked “3”',
    '印有3號標誌的透明文件套',
    require('@assets/images/instructions/instruction54.png'),
  ),
  pvcPackaging: item(
    'Clear packaging marked “3”',
    '印有3號標誌的透明包裝',
    require('@assets/images/instructions/instruction55.png'),
  ),
  plasticBag: item('Clean plastic bags', '乾淨膠袋', require('@assets/images/instructions/instruction56.png')),
  bubbleWrap: item('Bubble wrap', '泡泡紙', require('@assets/images/instructions/instruction57.png')),
  airCushions: item('Air cushions', '充氣包裝袋', require('@assets/images/instructions/instruction58.png')),
  courierBag: item('Plastic courier bags', '速遞膠袋', require('@assets/images/instructions/instruction59.png')),
  fruitNet: item('Foam fruit nets', '水果發泡膠網套', require('@assets/images/instructions/instruction60.png')),
  bottleCaps: item('Plastic bottle caps', '膠樽蓋', require('@assets/images/instructions/instruction61.png')),
  storageBox: item(
    'Food storage boxes, seals removed',
    '膠保鮮盒（須除去膠圈）',
    require('@assets/images/instructions/instruction62.png'),
  ),
  foamPacking: item('Polyfoam packaging', '包裝用發泡膠', require('@assets/images/instructions/instruction63.png')),
  disc: item('CDs and DVDs', 'CD及DVD光碟', require('@assets/images/instructions/instruction64.png')),
  askTheRecyclingPoint: item('Ask the recycling point which plastics it accepts', '請向回收點查詢接受哪些塑膠'),
  aerosolAndChemicalCans: item(
    'Aerosol, paint and chemical cans',
    '噴霧罐、油漆罐及化學品罐',
    require('@assets/images/instructions/instruction39.png'),
  ),
  airConditionersAndDehumidifiers: item('Air conditioners and dehumidifiers', '冷氣機及抽濕機'),
  refrigerators: item('Refrigerators', '雪櫃'),
  washingMachinesAndTumbleDryers: item('Washing machines and tumble dryers', '洗衣機及乾衣機'),
  televisions: item('Televisions', '電視機'),
  computers: item('Computers, monitors, printers and scanners', '電腦、顯示器、打印機及掃描器'),
  electricFans: item('Electric fans', '風扇'),
  riceCookers: item('Rice cookers', '電飯煲'),
  microwaveOvensAndToasters: item('Microwave ovens and toasters', '微波爐及多士爐'),
  irons: item('Irons', '熨斗'),
  hairDryers: item('Hair dryers', '風筒'),
  vacuumCleaners: item('Vacuum cleaners', '吸塵機'),
  mobilePhonesAndCameras: item('Mobile phones and cameras', '手提電話及相機'),
  audioAndVideoPlayers: item('Audio and video players', '影音器材'),
  cleanClothes: item('Clean clothes', '乾淨衣物'),
  shoes: item('Shoes, in pairs', '成對的鞋'),
  handbagsAndBackpacks: item('Handbags and backpacks', '手袋及背囊'),
  tornOrWornOutClothes: item('Torn or worn-out clothes', '破爛或殘舊的衣物'),
  usedUnderwear: item('Used underwear, socks and towels', '用過的內衣褲、襪及毛巾'),
  sheets: item('Sheets, pillows and quilts', '床單、枕頭及被鋪'),
  bubbleMailer: item(
    'All-plastic bubble mailers',
    '全膠製氣泡袋',
    require('@assets/images/instructions/instruction65.png'),
  ),
  productBag: item('Clear product bags', '透明包裝膠袋', require('@assets/images/instructions/instruction66.png')),
  stretchWrap: item('Stretch wrap', '包貨膠膜', require('@assets/images/instructions/instruction67.png')),
  cardboardBox: item('Cardboard boxes', '紙皮箱', require('@assets/images/instructions/instruction68.png')),
  fruitAndVegetables: item('Fruit and vegetables, peel included', '蔬果（包括果皮）'),
  meat: item('Meat, fish and offal', '肉類、魚類及內臟'),
  rice: item('Rice, noodles and bread', '飯、粉麵及麵包'),
  eggshellsAndDairyProducts: item('Eggshells and dairy products', '蛋殼及乳製品'),
  teaLeaves: item('Tea leaves, coffee grounds and herbal medicine dregs', '茶葉、咖啡渣及中藥渣'),
  cakes: item('Cakes, desserts and nuts', '糕點、甜品及果仁'),
  largeBones: item('Large bones, crab and clam shells, mango stones', '大骨、蟹殼、貝殼及芒果核'),
  soup: item('Soup, drinks, packaging, tissues and tea bags', '湯水、飲品、包裝、紙巾及茶包'),
  skincareBottle: item('Skincare bottles', '護膚品樽', require('@assets/images/instructions/instruction69.png')),
  creamJar: item('Cream jars', '面霜罐', require('@assets/images/instructions/instruction70.png')),
  foundationBottle: item('Foundation bottles', '粉底液樽', require('@assets/images/instructions/instruction71.png')),
  lipstick: item('Lipstick tubes', '唇膏管', require('@assets/images/instructions/instruction72.png')),
  mascara: item('Mascara tubes', '睫毛液管', require('@assets/images/instructions/instruction73.png')),
  soiledJar: item(
    'Containers not emptied and washed',
    '未清空或未清洗的容器',
    require('@assets/images/instructions/instruction74.png'),
  ),
};

const step = (en: ImageSourcePropType, zh: ImageSourcePropType): StepPicture => ({ en, 'zh-hk': zh });

const steps = {
  beveragePlasticBottles: [
    step(
      require('@assets/images/instructions/RecyclingStep1-BeveragePlasticBottles/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep1-BeveragePlasticBottles/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep1-BeveragePlasticBottles/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep1-BeveragePlasticBottles/step2_tc.png'),
    ),
  ],
  personalCareProductPlasticBottles: [
    step(
      require('@assets/images/instructions/RecyclingStep2-PersonalCareProductPlasticBottles/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep2-PersonalCareProductPlasticBottles/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep2-PersonalCareProductPlasticBottles/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep2-PersonalCareProductPlasticBottles/step2_tc.png'),
    ),
  ],
  polyfoamsOtherPlastics: [
    step(
      require('@assets/images/instructions/RecyclingStep10-PolyfoamsOtherPlastics/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep10-PolyfoamsOtherPlastics/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep10-PolyfoamsOtherPlastics/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep10-PolyfoamsOtherPlastics/step2_tc.png'),
    ),
  ],
  aluminiumCans: [
    step(
      require('@assets/images/instructions/RecyclingStep5-AluminiumCans/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep5-AluminiumCans/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep5-AluminiumCans/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep5-AluminiumCans/step2_tc.png'),
    ),
  ],
  newspaperBooksAndMagazines: [
    step(
      require('@assets/images/instructions/RecyclingStep4-NewspaperBooksAndMagazines/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep4-NewspaperBooksAndMagazines/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep4-NewspaperBooksAndMagazines/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep4-NewspaperBooksAndMagazines/step2_tc.png'),
    ),
  ],
  glassBottles: [
    step(
      require('@assets/images/instructions/RecyclingStep6-GlassBottles/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep6-GlassBottles/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep6-GlassBottles/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep6-GlassBottles/step2_tc.png'),
    ),
  ],
  rEESmallAppliances: [
    step(
      require('@assets/images/instructions/RecyclingStep11-REESmallAppliances/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep11-REESmallAppliances/step1_tc.png'),
    ),
  ],
  smallelectricalAppliances: [
    step(
      require('@assets/images/instructions/RecyclingStep14-SmallelectricalAppliances/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep14-SmallelectricalAppliances/step1_tc.png'),
    ),
  ],
  usedClothes: [
    step(
      require('@assets/images/instructions/RecyclingStep12-UsedClothes/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep12-UsedClothes/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep12-UsedClothes/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep12-UsedClothes/step2_tc.png'),
    ),
  ],
  takeawayBoxesDisposableCutlery: [
    step(
      require('@assets/images/instructions/RecyclingStep9-TakeawayBoxesDisposableCutlery/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep9-TakeawayBoxesDisposableCutlery/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep9-TakeawayBoxesDisposableCutlery/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep9-TakeawayBoxesDisposableCutlery/step2_tc.png'),
    ),
  ],
  beverageCartons: [
    step(
      require('@assets/images/instructions/RecyclingStep3-BeverageCartons/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep3-BeverageCartons/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep3-BeverageCartons/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep3-BeverageCartons/step2_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep3-BeverageCartons/step3_en.png'),
      require('@assets/images/instructions/RecyclingStep3-BeverageCartons/step3_tc.png'),
    ),
  ],
  fluorescentLampsAndTubes: [
    step(
      require('@assets/images/instructions/RecyclingStep7-FluorescentLampsAndTubes/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep7-FluorescentLampsAndTubes/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep7-FluorescentLampsAndTubes/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep7-FluorescentLampsAndTubes/step2_tc.png'),
    ),
  ],
  rechargeableBatteries: [
    step(
      require('@assets/images/instructions/RecyclingStep8-RechargeableBatteries/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep8-RechargeableBatteries/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep8-RechargeableBatteries/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep8-RechargeableBatteries/step2_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep8-RechargeableBatteries/step3_en.png'),
      require('@assets/images/instructions/RecyclingStep8-RechargeableBatteries/step3_tc.png'),
    ),
  ],
  plastic: [
    step(
      require('@assets/images/instructions/RecyclingStep18-Plastic/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep18-Plastic/step1_tc.png'),
    ),
  ],
  carbonBox: [
    step(
      require('@assets/images/instructions/RecyclingStep17-CarbonBox/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep17-CarbonBox/step1_tc.png'),
    ),
  ],
  foodWaste: [
    step(
      require('@assets/images/instructions/RecyclingStep16-FoodWaste/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep16-FoodWaste/step1_tc.png'),
    ),
  ],
  beauty: [
    step(
      require('@assets/images/instructions/RecyclingStep15-Beauty/step1_en.png'),
      require('@assets/images/instructions/RecyclingStep15-Beauty/step1_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep15-Beauty/step2_en.png'),
      require('@assets/images/instructions/RecyclingStep15-Beauty/step2_tc.png'),
    ),
    step(
      require('@assets/images/instructions/RecyclingStep15-Beauty/step3_en.png'),
      require('@assets/images/instructions/RecyclingStep15-Beauty/step3_tc.png'),
    ),
  ],
};

const entry = (
  id: number | undefined,
  recycleInstructions: StepPicture[],
  canBeRecycled: InstructionItem[],
  cantBeRecycled?: InstructionItem[],
) => {
  const name = { en: materialName(id, 'en') ?? '', 'zh-hk': materialName(id, 'zh-hk') ?? '' };
  return [id, { name, recycleInstructions, canBeRecycled, cantBeRecycled }] as const;
};

const notPlastic = [items.plasticWithMetal, items.rubber, items.stickyTape];

/** The recycling instructions, by the material's id. */
export const InstructionConfig: Record<number, InstructionEntry | undefined> = Object.fromEntries([
  entry(13, steps.beveragePlasticBottles, [items.waterBottle, items.sodaBottle, items.teaBottle], notPlastic),
  entry(14, steps.personalCareProductPlasticBottles, [items.shampooBottle, items.detergentBottle], notPlastic),
  entry(15, steps.polyfoamsOtherPlastics, [items.pvcFolder, items.pvcPackaging], notPlastic),
  entry(
    16,
    steps.polyfoamsOtherPlastics,
    [items.plasticBag, items.bubbleWrap, items.airCushions, items.courierBag, items.fruitNet],
    notPlastic,
  ),
  entry(
    17,
    steps.polyfoamsOtherPlastics,
    [items.takeawayBox, items.soupBowl, items.sauceCup, items.straw, items.bottleCaps, items.storageBox],
    notPlastic,
  ),
  entry(
    18,
    steps.polyfoamsOtherPlastics,
    [items.foamBox, items.foamPacking, items.cupLid, items.cutlery, items.foodTray],
    notPlastic,
  ),
  entry(19, steps.polyfoamsOtherPlastics, [items.disc], notPlastic),
  entry(
    20,
    steps.polyfoamsOtherPlastics,
    [
      items.waterBottle,
      items.sodaBottle,
      items.teaBottle,
      items.shampooBottle,
      items.detergentBottle,
      items.plasticBag,
      items.bubbleWrap,
      items.fruitNet,
      items.takeawayBox,
      items.bottleCaps,
      items.storageBox,
      items.foamBox,
      items.foamPacking,
      items.cupLid,
      items.cutlery,
      items.disc,
    ],
    notPlastic,
  ),
  entry(21, steps.polyfoamsOtherPlastics, [items.askTheRecyclingPoint], notPlastic),
  entry(22, steps.aluminiumCans, [items.drinkCan, items.foodTin, items.biscuitTin], [items.aerosolAndChemicalCans]),
  entry(
    23,
    steps.newspaperBooksAndMagazines,
    [items.newspaper, items.books, items.officePaper],
    [items.tissues, items.receipt, items.paperTableware, items.beverageCartons, items.stickers, items.soiledPaper],
  ),
  entry(
    24,
    steps.glassBottles,
    [items.glassBottle, items.glassJar],
    [items.bulbAndTube, items.mirror, items.glassware, items.medicineBottle],
  ),
  entry(25, steps.rEESmallAppliances, [
    items.airConditionersAndDehumidifiers,
    items.refrigerators,
    items.washingMachinesAndTumbleDryers,
    items.televisions,
    items.computers,
  ]),
  entry(26, steps.smallelectricalAppliances, [
    items.electricFans,
    items.riceCookers,
    items.microwaveOvensAndToasters,
    items.irons,
    items.hairDryers,
    items.vacuumCleaners,
    items.mobilePhonesAndCameras,
    items.audioAndVideoPlayers,
  ]),
  entry(
    27,
    steps.usedClothes,
    [items.cleanClothes, items.shoes, items.handbagsAndBackpacks],
    [items.tornOrWornOutClothes, items.usedUnderwear, items.sheets],
  ),
  entry(
    4,
    steps.beveragePlasticBottles,
    [items.waterBottle, items.sodaBottle, items.teaBottle, items.milkBottle],
    notPlastic,
  ),
  entry(5, steps.personalCareProductPlasticBottles, [items.shampooBottle, items.handwashBottle], notPlastic),
  entry(
    6,
    steps.takeawayBoxesDisposableCutlery,
    [
      items.takeawayBox,
      items.soupBowl,
      items.foodTray,
      items.sauceCup,
      starred(items.drinkCup),
      starred(items.cupLid),
      starred(items.straw),
      starred(items.cutlery),
      starred(items.foamBox),
    ],
    [items.soiledBox, items.paperTableware],
  ),
  entry(7, steps.beverageCartons, [items.milkCarton, items.juiceCarton, items.teaCarton, items.plantMilkCarton]),
  entry(
    8,
    steps.newspaperBooksAndMagazines,
    [items.newspaper, items.books, items.officePaper],
    [items.tissues, items.receipt, items.paperTableware, items.beverageCartons, items.stickers, items.soiledPaper],
  ),
  entry(
    9,
    steps.aluminiumCans,
    [items.drinkCan, items.foodTin, items.biscuitTin],
    [items.aerosol, items.paintAndChemicalTins],
  ),
  entry(
    10,
    steps.glassBottles,
    [items.glassBottle, items.glassJar],
    [items.bulbAndTube, items.mirror, items.glassware, items.medicineBottle],
  ),
  entry(
    FLUORESCENT,
    steps.fluorescentLampsAndTubes,
    [items.energySavingBulb, items.fluorescentTube],
    [items.filamentBulb, items.ledBulb],
  ),
  entry(12, steps.rechargeableBatteries, [items.rechargeableBattery], [items.singleUseBattery]),
  entry(PLASTIC_BAG, steps.plastic, [
    items.courierBag,
    items.bubbleWrap,
    items.airCushions,
    items.bubbleMailer,
    items.productBag,
    items.stretchWrap,
  ]),
  entry(CARBON_BOX, steps.carbonBox, [items.cardboardBox]),
  entry(
    FOOD_WASTE,
    steps.foodWaste,
    [items.fruitAndVegetables, items.meat, items.rice, items.eggshellsAndDairyProducts, items.teaLeaves, items.cakes],
    [items.largeBones, items.soup],
  ),
  entry(
    BEAUTY,
    steps.beauty,
    [items.skincareBottle, items.creamJar, items.foundationBottle, items.lipstick, items.mascara],
    [items.soiledJar, items.aerosol],
  ),
]);
