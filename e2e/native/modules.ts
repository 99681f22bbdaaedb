import nitro from 'react-native-nitro-modules/package.json' with { type: 'json' };
import type { Screen } from './screen.ts';

// Mocks of the native modules. They accept every call, and return a real result only if the app fails without one.

type Properties = Record<string, any>;
const nothing = () => undefined;
const resolvesTo = (value: unknown) => async () => value;

/** A mock object. Properties that are neither given nor made by `createProperty` are functions that return nothing. */
const createMock = (properties: Properties = {}, createProperty: (name: string) => unknown = nothing): any =>
  new Proxy(properties, {
    get: (_, name) => {
      if (name in properties || typeof name === 'symbol' || name === 'then') return properties[name as string];
      return (properties[name] = createProperty(name) ?? (name.endsWith('Async') ? resolvesTo({}) : nothing));
    },
    has: () => true,
  });

/** A mock that can be called, created with `new` and read like an object, to any depth. */
const createDeepMock = (): any =>
  new Proxy(function () {} as any, {
    get: (properties, name) =>
      typeof name === 'symbol' || name === 'then' ? undefined : (properties[name] ??= createDeepMock()),
    apply: () => ({}),
    construct: createDeepMock,
  });

/** Timers that run five times faster than on a phone. */
const withFasterTimer =
  (wait: typeof setTimeout | typeof setInterval) =>
  (act: () => void, ms = 0, ...rest: []) =>
    wait(act, ms / 5, ...rest);
const timing = {
  clearTimeout,
  clearInterval,
  setImmediate,
  clearImmediate,
  queueMicrotask,
  setTimeout: withFasterTimer(setTimeout),
  setInterval: withFasterTimer(setInterval),
  requestAnimationFrame: (draw: (at: number) => void) => setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
  requestIdleCallback: (work: (deadline: object) => void) => setTimeout(() => work({ timeRemaining: () => 5 })),
};

/** Animations end at once, so that closed pages are removed. Only endless animations keep running. */
const animations = {
  startAnimatingNode: (_id: number, _part: number, { iterations }: Properties, end: (how: object) => void) => {
    if (iterations !== -1) setTimeout(() => end({ finished: true }));
  },
  // With this function, React Native would expect the end of an animation to be reported in another way.
  queueAndExecuteBatchedOperations: null,
};

const listening = { addListener: () => ({ remove: nothing }), listenerCount: () => 0 };
class SharedObject {
  constructor() {
    return createMock(Object.assign(this, listening));
  }
}

const position = { coords: { latitude: 22.2819, longitude: 114.1556 }, timestamp: Date.now() };
const steps = [{ accessType: 'read', recordType: 'Steps' }];
const day = { result: { COUNT_TOTAL: 1234 }, startTime: '2027-01-01T00:00', endTime: '2027-01-02T00:00' };

type Options = {
  /** The build keys of the app. */
  build: Properties;
  locale: string;
  /** What an earlier run has saved on the phone. */
  stored: Record<string, string>;
  screen: Screen;
  onError: (error: unknown) => void;
};

export const nativeGlobals = ({ build, locale, stored, screen, onError }: Options) => {
  const callable: Record<string, () => any> = {};
  const emit = (event: string, value: unknown) => callable.RCTDeviceEventEmitter().emit(event, value);

  const inFlight = new Set<number>();
  const send = async (id: number, method: string, url: string, headers: Properties, data: Properties) => {
    inFlight.add(id);
    try {
      const response = await fetch(url, { method, headers, body: method === 'GET' ? undefined : data?.string });
      const text = await response.text();
      emit('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
      emit('didReceiveNetworkData', [id, text]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
    inFlight.delete(id);
  };
  let requests = 0;
  const sendRequest = (
    methodOrRequest: any,
    urlOrCallback: any,
    id: number,
    headers: [string, string][],
    data: Properties,
  ) => {
    // iOS passes the whole request as one object, and the native module chooses its id.
    if (typeof methodOrRequest === 'string') {
      return void send(id, methodOrRequest, urlOrCallback, Object.fromEntries(headers), data);
    }
    urlOrCallback(++requests);
    const { method, url, headers: headersOnIos, data: dataOnIos } = methodOrRequest;
    void send(requests, method, url, headersOnIos, dataOnIos);
  };

  const { width, height, edges } = screen;
  const frame = { x: 0, y: 0, width, height };
  const modules: Record<string, Properties> = {
    Networking: { sendRequest },
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    NativeDOMCxx: screen.measures,
    NativeMicrotasksCxx: timing,
    NativeIdleCallbacksCxx: timing,
    NativePerformanceCxx: { now: () => performance.now() },
    DeviceInfo: { Dimensions: { window: { width, height, scale: 3, fontScale: 1 } } },
    RNCSafeAreaContext: { initialWindowMetrics: { insets: edges, frame } },
    ImageLoader: { getSize: resolvesTo([600, 900]) },
    // Answers each system dialog with its last button, which continues.
    AlertManager: {
      alertWithArgs: ({ buttons }: Properties, press: (id: number) => void) => setTimeout(press, 0, buttons.length - 1),
    },
    DialogManagerAndroid: {
      buttonClicked: 'clicked',
      buttonPositive: 'last',
      showAlert: (_: object, _fail: unknown, press: (event: string, button: string) => void) =>
        setTimeout(press, 0, 'clicked', 'last'),
    },
    HealthConnect: {
      getSdkStatus: resolvesTo(3),
      initialize: resolvesTo(true),
      getGrantedPermissions: resolvesTo(steps),
      aggregateGroupByPeriod: resolvesTo([day]),
    },
    ExpoLocation: { getCurrentPositionAsync: resolvesTo(position), getLastKnownPositionAsync: resolvesTo(position) },
    SettingsManager: { settings: { AppleLocale: locale.replaceAll('-', '_') } },
    ExponentConstants: { manifest: JSON.stringify({ name: 'Leafora', slug: 'leafora', extra: { build } }) },
    ExpoApplication: { nativeApplicationVersion: '1.0.0' },
    ExpoLocalization: { getLocales: () => [{ languageTag: locale }], getCalendars: () => [{}] },
  };
  const opened: Properties = {};
  const nativeModule = (name: string) => {
    // Developer tools, which a release build does not contain.
    if (/^EXDev|^Expo(Updates|Go|Observe|AppMetrics)$/.test(name)) return undefined;
    const properties = { ...listening, getConstants: () => modules[name] ?? {}, ...modules[name] };
    return (opened[name] ??= createMock(properties, (part) => {
      if (/^[A-Z]/.test(part)) return class extends SharedObject {};
      if (part.startsWith('getSupported')) return () => [];
      if (/^(install|start|is|has)/.test(part)) return () => true;
      if (part.startsWith('open')) return resolvesTo(true);
      if (part.endsWith('PermissionsAsync')) return resolvesTo({ granted: true, status: 'granted', canAskAgain: true });
    }));
  };
  const allModules = new Proxy({}, { get: (_, name) => nativeModule(String(name)), has: () => true });

  const store = { getString: (key: string) => stored[key], set: (key: string, text: string) => (stored[key] = text) };

  return {
    emit,
    /** Whether a request is in flight. */
    isWaiting: () => inFlight.size > 0,
    globals: {
      ...timing,
      TextEncoder,
      TextDecoder,
      btoa,
      atob,
      performance,
      // A release build replaces the methods of `console`. This one ignores that.
      console: new Proxy(
        { ...console, log: nothing, info: nothing, warn: nothing, error: onError },
        { set: () => true },
      ),
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, find: () => unknown) => (callable[name] = find),
      RN$handleException: (error: unknown) => {
        onError(error);
        return true;
      },
      HermesInternal: createMock({ hasPromise: () => true, getRuntimeProperties: () => ({}) }),
      nativeModuleProxy: allModules,
      __turboModuleProxy: nativeModule,
      __nativeComponentRegistry__hasComponent: () => true,
      nativeFabricUIManager: createMock(screen.renderer),
      expo: {
        EventEmitter: SharedObject,
        NativeModule: SharedObject,
        SharedObject,
        SharedRef: SharedObject,
        modules: allModules,
        getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
        uuidv4: () => '00000000-0000-4000-8000-000000000000',
      },
      NitroModulesProxy: createMock({
        version: nitro.version,
        box: (value: unknown) => ({ unbox: () => value }),
        createHybridObject: () =>
          createMock({
            createMMKV: () => createMock({ ...listening, ...store }),
            requestAuthorization: resolvesTo(true),
          }),
      }),
      __workletsModuleProxy: createDeepMock(),
      __reanimatedModuleProxy: createDeepMock(),
    },
  };
};
