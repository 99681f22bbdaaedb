import {
  BEAUTY,
  BEAUTY_AND_PERSONAL_CARE,
  CARBON_BOX,
  FASHION_AND_APPAREL,
  FLUORESCENT,
  FOOD_AND_BEVERAGE,
  FOOD_WASTE,
  GROCERISES_AND_HOUSEHOLD,
  PLASTIC_BAG,
} from '@/core/configuration';
import { productTypeList } from '@/core/recyclables';

/** The id of the choice "All" among the common recyclables. */
export const allCommon = 0;

const load = () =>
  new Map<number | undefined, number>([
    ...productTypeList.map(({ id, image }) => [id, image] as const),
    [allCommon, require('@assets/images/discoverStore/allCommon.png')],
    [8, require('@assets/images/discoverStore/Newspaper.png')],
    [FLUORESCENT, require('@assets/images/discoverStore/Lamps.png')],
    [12, require('@assets/images/discoverStore/Batteries.png')],
    [13, require('@assets/images/discoverStore/PlasticType1.png')],
    [14, require('@assets/images/discoverStore/PlasticType2.png')],
    [15, require('@assets/images/discoverStore/PlasticType3.png')],
    [16, require('@assets/images/discoverStore/PlasticType4.png')],
    [17, require('@assets/images/discoverStore/PlasticType5.png')],
    [18, require('@assets/images/discoverStore/PlasticType6.png')],
    [19, require('@assets/images/discoverStore/PlasticType7.png')],
    [20, require('@assets/images/discoverStore/PlasticType1-7.png')],
    [21, require('@assets/images/discoverStore/Plastic.png')],
    [22, require('@assets/images/discoverStore/Metals.png')],
    [23, require('@assets/images/discoverStore/Paper.png')],
    [24, require('@assets/images/discoverStore/Glass.png')],
    [25, require('@assets/images/discoverStore/RegulatedElectricals.png')],
    [26, require('@assets/images/discoverStore/SmallElectricals.png')],
    [27, require('@assets/images/discoverStore/Clothes.png')],
    [PLASTIC_BAG, require('@assets/images/discoverStore/LogisticsPackagingPlastic.png')],
    [CARBON_BOX, require('@assets/images/discoverStore/LogisticsPackagingCartonBox.png')],
    [FOOD_WASTE, require('@assets/images/discoverStore/FoodWaste.png')],
    [BEAUTY, require('@assets/images/discoverStore/BeautyContainers.png')],
    [FOOD_AND_BEVERAGE, require('@assets/images/discoverStore/FoodBeverage.png')],
    [GROCERISES_AND_HOUSEHOLD, require('@assets/images/discoverStore/GroceriesHousehold.png')],
    [FASHION_AND_APPAREL, require('@assets/images/discoverStore/SutainableClothing.png')],
    [BEAUTY_AND_PERSONAL_CARE, require('@assets/images/discoverStore/Nakedpurchase.png')],
  ]);

let pictures: ReturnType<typeof load> | undefined;

/** The picture of a material or product group, by the server's id. The first call loads all pictures. */
export const materialPicture = (id: number): number | undefined => (pictures ??= load()).get(id);
