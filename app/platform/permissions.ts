import type { PermissionResponse } from 'expo';
import { Camera } from 'expo-camera';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';

export type PermissionName = 'location' | 'camera' | 'push';
/** "denied": the app may request it again. "blocked": only the phone's settings can change it. */
export type PermissionState = 'unavailable' | 'denied' | 'granted' | 'blocked' | 'limited';

const stateOf = ({ status, canAskAgain }: PermissionResponse): PermissionState => {
  if (status === 'granted') return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

/**
 * The member may allow only an approximate position. It does not tell one shop from the next, so it does not count as
 * granted.
 */
const locationState = (response: Location.LocationPermissionResponse, stateWhenRough: PermissionState) => {
  const isRough = response.android?.accuracy === 'coarse' || response.ios?.accuracy === 'reduced';
  return response.granted && isRough ? stateWhenRough : stateOf(response);
};

type Service = { read: () => Promise<PermissionState>; request: () => Promise<PermissionState> };

const services: Record<PermissionName, Service> = {
  location: {
    read: async () => locationState(await Location.getForegroundPermissionsAsync(), 'denied'),
    request: async () => locationState(await Location.requestForegroundPermissionsAsync(), 'blocked'),
  },
  camera: {
    read: async () => stateOf(await Camera.getCameraPermissionsAsync()),
    request: async () => stateOf(await Camera.requestCameraPermissionsAsync()),
  },
  push: {
    read: async () => stateOf(await Notifications.getPermissionsAsync()),
    request: async () => stateOf(await Notifications.requestPermissionsAsync()),
  },
};

export const getPermission = (name: PermissionName): Promise<PermissionState> => services[name].read();
/** Shows the system's permission dialog, if the system still allows it. */
export const requestPermission = (name: PermissionName): Promise<PermissionState> => services[name].request();
