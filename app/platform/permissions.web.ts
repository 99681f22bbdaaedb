import { showAlert } from '@/platform/alert';
import { phoneSetting, registerControl } from '@/platform/bridge';
import type { PermissionName, PermissionState } from '@/platform/permissions';

declare module '@/platform/bridge' {
  interface Controls {
    permissions: Record<string, PermissionState>;
  }
}

/**
 * On a phone the health service handles its own permission (see health.ts). The phone simulator treats it like the
 * others.
 */
type Permission = PermissionName | 'health';

const allGranted: Record<Permission, PermissionState> = {
  location: 'granted',
  camera: 'granted',
  health: 'granted',
  push: 'granted',
};

let states: Record<string, PermissionState> = phoneSetting('permissions', allGranted);
registerControl('permissions', (next) => {
  states = next;
});

export const getPermission = async (name: Permission): Promise<PermissionState> => states[name];

const questions: Record<Permission, string> = {
  location: 'know where you are',
  camera: 'use the camera',
  health: 'read your steps',
  push: 'send you notifications',
};

/** Replaces the system's permission dialog. There is one button for each possible result. */
export const requestPermission = async (name: Permission): Promise<PermissionState> => {
  if (states[name] !== 'denied') return states[name];
  return new Promise((resolve) => {
    const button = (text: string, state: PermissionState) => ({
      text,
      onPress: () => {
        states = { ...states, [name]: state };
        resolve(state);
      },
    });
    showAlert({
      title: 'The phone asks',
      message: `May Leafora ${questions[name]}?`,
      buttons: [button('Yes', 'granted'), button('Not now', 'denied'), button('Never', 'blocked')],
      cancelable: false,
    });
  });
};
