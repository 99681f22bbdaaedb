import type { Api, Ground } from './answers.ts';

export const scanner = (_api: Api, _ground: Ground) => undefined;
