import type { ComponentType } from 'react';

/** The page of the kit is for development in the browser. */
export const KitPage = undefined as ComponentType | undefined;
export const hasSplash: boolean = true;
