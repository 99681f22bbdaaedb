import { getCustomDateTimeFormatted } from '@/core/dates';
import { allowOnlyNumber, getFileName } from '@/core/numbers';
import type { TextKey } from '@/localisation/i18n';

export type PaymentMethod = 'CASH' | 'CREDIT_CARD' | 'OCTOPUS';

export const paymentMethodList: { name: TextKey; value: PaymentMethod; image: number }[] = [
  { name: 'receipt_cash', value: 'CASH', image: require('@assets/images/scanner/cash.png') },
  { name: 'receipt_credit_card', value: 'CREDIT_CARD', image: require('@assets/images/scanner/creditCard.png') },
  { name: 'receipt_octopus', value: 'OCTOPUS', image: require('@assets/images/scanner/octopusCard.png') },
];

type Detected = { campaign?: number | null; skus?: unknown[] | null };

/** The details that the server has read from the photo of a receipt. Any of them may be missing. */
export type ServerReceipt = {
  order_time?: string;
  amount?: string | number;
  merchant?: string | null;
  detected_result?: Detected[] | null;
  origin_data?: unknown;
  receipt_image?: string;
};

export type ReceiptDetail = {
  /** Sent back to the server unchanged. */
  originalOrderTime?: string;
  paymentDate?: string;
  amount?: string;
  merchantName?: string | null;
  detectedResult?: { campaign: number | null; skus: unknown[] }[] | null;
  originalData?: unknown;
  receiptImage?: string;
};

/** The details that the member adds or corrects in the form. */
export type ReceiptForm = { paymentMethod: PaymentMethod; merchantName: string; amount: string };

const toNumber = (amount: string | number | undefined): number => parseFloat(String(amount)) || 0;

export const parseReceiptDetail = (receipt: ServerReceipt | null | undefined): ReceiptDetail => ({
  originalOrderTime: receipt?.order_time,
  paymentDate: getCustomDateTimeFormatted(receipt?.order_time),
  amount: (Math.round(toNumber(receipt?.amount) * 100) / 100).toFixed(2),
  merchantName: receipt?.merchant,
  detectedResult:
    receipt?.detected_result &&
    receipt.detected_result.map(({ campaign, skus }) => ({ campaign: campaign ?? null, skus: skus ?? [] })),
  originalData: receipt?.origin_data,
  receiptImage: receipt?.receipt_image,
});

export const assembleSubmitReceipt = (
  { paymentMethod, merchantName, amount }: ReceiptForm,
  { originalOrderTime, detectedResult, receiptImage }: ReceiptDetail,
) => ({
  order_time: originalOrderTime,
  amount: toNumber(amount),
  merchant: merchantName,
  payment_method: paymentMethod,
  campaigns: detectedResult?.map(({ campaign }) => campaign),
  detected_result: Object.fromEntries((detectedResult ?? []).map(({ campaign, skus }) => [String(campaign), skus])),
  receipt_image: getFileName(receiptImage),
});

/** Keeps digits, one decimal point and two digits after it. */
export const filterAmount = (text: string): string => {
  const [whole, cents] = allowOnlyNumber(text).split('.');
  return cents === undefined ? whole : `${whole}.${cents.slice(0, 2)}`;
};
