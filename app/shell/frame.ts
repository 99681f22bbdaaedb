import type { NavigationState } from '@react-navigation/native';
import type { ComponentType } from 'react';

/** The page of the kit is for development in the browser. */
export const KitPage = undefined as ComponentType | undefined;
export const hasSplash: boolean = true;
/** While the app is being worked on: where a reload stays. */
export const openScreens = undefined as NavigationState | undefined;
