import type { NavigationState } from '@react-navigation/native';
import type { ComponentType } from 'react';

/** The page that shows the components of the kit. Only the web version has it. */
export const KitPage = undefined as ComponentType | undefined;
export const hasSplash: boolean = true;
/** The screens to restore after a reload in development. Only the web version has them. */
export const openScreens = undefined as NavigationState | undefined;
