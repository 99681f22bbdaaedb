import { createContext, type ReactNode } from 'react';

/** The in-app notification, shown above all screens. A `Modal` would cover it, so each `Modal` renders it again. */
export const InAppNotificationContext = createContext<ReactNode>(null);
