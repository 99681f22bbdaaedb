import { createContext, type ReactNode } from 'react';

/** What the app shows above all its screens. A window of its own covers that, and draws it once more. */
export const TopLayer = createContext<ReactNode>(null);
