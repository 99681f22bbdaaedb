/** What a photo of recyclables may record, in the order in which every list offers it. */
export const RECYCLEABLE_SUBCATEGORY = [4, 5, 9, 7, 10, 6] as const;
/** What a new barcode may stand for: the same without takeaway containers. */
export const BARCODE_SUBCATEGORY = [4, 5, 9, 7, 10] as const;
