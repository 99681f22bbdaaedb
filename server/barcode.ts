import type { Api, Ground } from './answers.ts';

export const barcode = (_api: Api, _ground: Ground) => undefined;
