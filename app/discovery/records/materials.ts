import { BEAUTY, CARBON_BOX, FLUORESCENT, FOOD_WASTE, PLASTIC_BAG } from '@/core/configuration';
import { productTypeList } from '@/core/recyclables';

// The materials that stores collect. A material has the same id everywhere: as a store's subcategory, in products and
// in recycling records.

/** The materials that a photo can record, in the order in which every list shows them. */
export const RECYCLEABLE_SUBCATEGORY = productTypeList.map(({ id }) => id);
/** The materials that a new barcode can be registered for: the same, but without takeaway containers. */
export const BARCODE_SUBCATEGORY = productTypeList.filter(({ productImage }) => productImage).map(({ id }) => id);

type TipsSubcategoryRow = {
  /** 1 for activities, 2 for common recyclables, 3 for other materials. */
  category: number;
  categoryId: number;
  displaypriority: number;
  id: number;
  nameEN: string;
  nameZH: string;
};

/** `id` is undefined if it comes from the build configuration and is not set there. */
const row = (category: number, displaypriority: number, id: number | undefined, nameEN: string, nameZH: string) => ({
  category,
  categoryId: category,
  displaypriority,
  id,
  nameEN,
  nameZH,
});

/** Every subcategory of the programme. Pickers keep this order within each category. */
export const RECYCLING_TIPS_ALL_SUBCATEGORIES = [
  row(1, 1, 1, 'Recycling', '回收'),
  row(1, 2, 2, 'Green dining', '素食餐廳'),
  row(1, 3, 3, 'Water filling', '斟水'),
  row(3, 1, 13, 'Plastic (Type 1 PET/PETE)', '1號塑膠 (PET/PETE)'),
  row(3, 2, 14, 'Plastic (Type 2 HDPE)', '2號塑膠 (HDPE)'),
  row(3, 3, 15, 'Plastic (Type 3 PVC/V)', '3號塑膠 (PVC/V)'),
  row(3, 4, 16, 'Plastic (Type 4 LDPE)', '4號塑膠 (LDPE)'),
  row(3, 5, 17, 'Plastic (Type 5 PP)', '5號塑膠 (PP)'),
  row(3, 6, 18, 'Plastic (Type 6 PS)', '6號塑膠 (PS)'),
  row(3, 7, 19, 'Plastic (Type 7 Others)', '7號塑膠 (其他)'),
  row(3, 8, 20, 'Plastic (Type 1-7)', '1-7號塑膠'),
  row(3, 9, 21, 'Plastic', '塑膠'),
  row(3, 10, 22, 'Metals', '金屬'),
  row(3, 11, 23, 'Paper', '廢紙'),
  row(3, 12, 24, 'Glass', '玻璃'),
  row(3, 13, 25, 'Regulated Electrical Equipments (REE)', '四電一腦'),
  row(3, 14, 26, 'Small Electrical Appliances', '小型電器'),
  row(3, 15, 27, 'Used Clothes', '舊衣'),
  ...[...productTypeList, { id: 8, nameEN: 'Newspaper, Books and Magazines', nameZH: '報紙書刊' }]
    .sort((a, b) => a.id - b.id)
    .map(({ id, nameEN, nameZH }, index) => row(2, index + 1, id, nameEN, nameZH)),
  row(3, 8, FLUORESCENT, 'Fluorescent Lamps and Tubes', '慳電膽及光管'),
  row(2, 9, 12, 'Rechargeable Batteries', '充電池'),
  row(3, 17, PLASTIC_BAG, 'Logistic Packaging (Plastic)', '物流包裝（膠袋）'),
  row(3, 18, CARBON_BOX, 'Logistics Packaging (Carton Box)', '物流包裝（紙箱）'),
  row(3, 19, FOOD_WASTE, 'Food Waste', '廚餘'),
  row(2, 20, BEAUTY, 'Beauty Containers', '美容產品容器'),
].filter((subcategory): subcategory is TipsSubcategoryRow => subcategory.id !== undefined);

/** The name in English, or in Chinese for every other language. */
export const materialName = (id: number | undefined, language: string): string | undefined => {
  const material = RECYCLING_TIPS_ALL_SUBCATEGORIES.find((subcategory) => subcategory.id === id);
  return language === 'en' ? material?.nameEN : material?.nameZH;
};

type SubcategoryRow = { id: number; name?: string; category?: number; categoryId?: number };
/** A choice in a picker. */
export type SubcategoryOption = { value: number; label?: string };

/** The store's subcategories that are materials, common recyclables first. */
export const getInstructionSubCategories = (rows: readonly SubcategoryRow[] = []): SubcategoryOption[] =>
  [2, 3].flatMap((materialCategory) =>
    rows
      .filter(({ category, categoryId }) => category === materialCategory || categoryId === materialCategory)
      .map(({ id, name }) => ({ value: id, label: name })),
  );

/** One entry for each material that a photo can record, in a fixed order. Undefined if the store does not take it. */
export const getRecycleSubCategories = (rows: readonly SubcategoryRow[] = []): (SubcategoryOption | undefined)[] => {
  const options = getInstructionSubCategories(rows);
  return RECYCLEABLE_SUBCATEGORY.map((id) => options.find(({ value }) => value === id));
};

export const photoTakingRecyclingItems = (language: string): SubcategoryOption[] =>
  RECYCLEABLE_SUBCATEGORY.map((id) => ({ value: id, label: materialName(id, language) }));
