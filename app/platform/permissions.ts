import type { PermissionResponse } from 'expo';
import { Camera } from 'expo-camera';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';

export type PermissionName = 'location' | 'camera' | 'push';
/** "denied": the app may ask again. "blocked": only the phone's settings can change it. */
export type PermissionState = 'unavailable' | 'denied' | 'granted' | 'blocked' | 'limited';

const stateOf = ({ status, canAskAgain }: PermissionResponse): PermissionState => {
  if (status === 'granted') return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

/**
 * The member may allow only an approximate position. It does not tell one shop from the next, so it does not count as
 * granted.
 */
const locationState = (answer: Location.LocationPermissionResponse, stateWhenRough: PermissionState) => {
  const isRough = answer.android?.accuracy === 'coarse' || answer.ios?.accuracy === 'reduced';
  return answer.granted && isRough ? stateWhenRough : stateOf(answer);
};

type Service = { read: () => Promise<PermissionState>; ask: () => Promise<PermissionState> };

const services: Record<PermissionName, Service> = {
  location: {
    read: async () => locationState(await Location.getForegroundPermissionsAsync(), 'denied'),
    ask: async () => locationState(await Location.requestForegroundPermissionsAsync(), 'blocked'),
  },
  camera: {
    read: async () => stateOf(await Camera.getCameraPermissionsAsync()),
    ask: async () => stateOf(await Camera.requestCameraPermissionsAsync()),
  },
  push: {
    read: async () => stateOf(await Notifications.getPermissionsAsync()),
    ask: async () => stateOf(await Notifications.requestPermissionsAsync()),
  },
};

export const getPermission = (name: PermissionName): Promise<PermissionState> => services[name].read();
/** Shows the system's permission dialog, if the system still allows it. */
export const requestPermission = (name: PermissionName): Promise<PermissionState> => services[name].ask();
