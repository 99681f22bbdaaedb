import { AppState } from 'react-native';

export type AppStateName = 'active' | 'inactive' | 'background';

export const currentAppState = (): AppStateName => (AppState.currentState ?? 'active') as AppStateName;

export const onAppStateChange = (listener: (state: AppStateName) => void): (() => void) => {
  const subscription = AppState.addEventListener('change', (state) => listener(state as AppStateName));
  return () => subscription.remove();
};
