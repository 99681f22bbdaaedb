import { createContext, type ReactNode } from 'react';

/** The in-app notification, which shows above all screens. A `Modal` would cover it, so each one renders it again. */
export const InAppNotificationContext = createContext<ReactNode>(null);
