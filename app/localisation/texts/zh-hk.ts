import { root } from '@/localisation/texts/zh-hk/root';

export const texts = {
  ...root,
};
