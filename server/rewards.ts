import type { Api, Ground } from './answers.ts';

export const rewards = (_api: Api, _ground: Ground) => undefined;
