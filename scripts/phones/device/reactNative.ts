/*
 * Gives React Native's JavaScript the globals and native modules it would find on a phone.
 * installReactNative picks the module makers for one system and puts a proxy over them on
 * globalThis; a module is made when it is first asked for, and kept. Many of them answer with
 * fixed values or do nothing, while errors go out through tell and fail. The other direction runs
 * through callable: JavaScript registers its modules there, and call reaches them by name. So
 * installReactNative has to run before any code that reads these globals.
 */
import { animated } from './animated'
import { fail, tell } from './host'
import { nativeFabricUIManager, system as rules, screen } from './views'

type Module = Record<string, unknown>
const nothing = () => {}
const events = { addListener: nothing, removeListeners: nothing }

/** JavaScript's own parts that the system calls. */
const callable = new Map<string, () => Record<string, (...rest: unknown[]) => unknown>>()
/**
 * Reaches a method of a registered module, which is built now if this is its first call. An
 * unknown module or method is passed over in silence, and the result is dropped.
 */
export const call = (module: string, name: string, ...rest: unknown[]): void => {
  callable
    .get(module)?.()
    [name]?.(...rest)
}

/** Switches of the toolkit that are on; it asks for many more. */
const switchedOn = ['enableBridgelessArchitecture', 'enableFabricRenderer', 'useTurboModules', 'useNativeViewConfigsInBridgelessMode']

const shared: Record<string, () => Module> = {
  // Whatever flag is asked for, the proxy hands back a function: the one for useTurboModules
  // returns true, the one for a name outside switchedOn returns false.
  NativeReactNativeFeatureFlagsCxx: () => new Proxy({}, { get: (_none, name) => () => switchedOn.includes(String(name)) }),
  /** A view's own way to ask the same as the renderer. */
  NativeDOMCxx: () => ({ ...nativeFabricUIManager, linkRootNode: (tag: number, instance: unknown) => ({ tag, instance }) }),
  SourceCode: () => ({ getConstants: () => ({ scriptURL: 'file:///game/index.js' }) }),
  DeviceInfo: () => ({
    getConstants: () => ({ Dimensions: { window: screen, screen, windowPhysicalPixels: screen, screenPhysicalPixels: screen } }),
  }),
  AppState: () => ({
    ...events,
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (done: (state: object) => void) => done({ app_state: 'active' }),
  }),
  ExceptionsManager: () => ({
    reportException({ message, stack }: { message: string; stack: { methodName: string; lineNumber: number; column: number }[] }) {
      const places = stack.slice(0, 12).map(({ methodName, lineNumber, column }) => `    at ${methodName} (${lineNumber}:${column})`)
      tell('error', [message, ...places].join('\n'))
    },
  }),
  NativeMicrotasksCxx: () => ({
    // An error thrown in the callback becomes a rejected promise here, and the catch is what
    // brings it to fail.
    queueMicrotask: (run: () => void) =>
      void Promise.resolve()
        .then(run)
        .catch(error => fail('microtask', error)),
  }),
  NativeIdleCallbacksCxx: () => ({
    // The deadline claims 40 ms left however long the callback works, so code that asks
    // timeRemaining sees no reason to stop. The timer's id is what cancelIdleCallback clears.
    requestIdleCallback: (run: (deadline: object) => void) => setTimeout(() => run({ didTimeout: false, timeRemaining: () => 40 }), 1),
    cancelIdleCallback: (id: number) => clearTimeout(id),
  }),
  Appearance: () => ({ ...events, getColorScheme: () => 'light', setColorScheme: nothing }),
  I18nManager: () => ({ getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }) }),
  StatusBarManager: () => ({
    ...events,
    getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
    setHidden: nothing,
    setStyle: nothing,
    setColor: nothing,
    setTranslucent: nothing,
    setNetworkActivityIndicatorVisible: nothing,
    getHeight: (done: (result: object) => void) => done({ height: 24 }),
  }),
  Networking: () => ({ ...events }),
  WebSocketModule: () => ({ ...events, connect: nothing, send: nothing, close: nothing, ping: nothing }),
  ImageLoader: () => ({ prefetchImage: async () => true, abortRequest: nothing, queryCache: async () => ({}) }),
}

/** Addresses that the game opens in other programs. */
const linking = (): Module => ({ ...events, getInitialURL: async () => null, canOpenURL: async () => true, openURL: async () => true })

const ofAndroid: Record<string, () => Module> = {
  PlatformConstants: () => ({
    getConstants: () => ({
      Version: 35,
      Release: '15',
      Serial: 'unknown',
      Fingerprint: 'stand-in',
      Model: 'Stand-in',
      Brand: 'stand-in',
      Manufacturer: 'stand-in',
      ServerHost: '',
      uiMode: 'normal',
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
    }),
  }),
  NativeAnimatedModule: animated,
  IntentAndroid: linking,
  ShareModule: () => ({ share: async () => ({ action: 'sharedAction' }) }),
}
const ofIos: Record<string, () => Module> = {
  PlatformConstants: () => ({
    getConstants: () => ({
      forceTouchAvailable: false,
      interfaceIdiom: 'phone',
      osVersion: '18.0',
      systemName: 'iOS',
      isTesting: false,
      isMacCatalyst: false,
      isDisableAnimations: false,
      reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
    }),
  }),
  NativeAnimatedTurboModule: animated,
  LinkingManager: linking,
  KeyboardObserver: () => events,
  ActionSheetManager: () => ({
    showShareActionSheetWithOptions: (_options: object, _failed: object, done: (isShared: boolean) => void) => done(true),
  }),
}

export function installReactNative(system: 'android' | 'ios'): void {
  // completeRoot reads this, and then reports a second window beside the first.
  if (system === 'ios') rules.shows = 'one window'
  const makers = { ...shared, ...(system === 'android' ? ofAndroid : ofIos) }
  const made: Record<string, Module | null> = {}
  // Later requests for a module get the same object. A name without a maker gives null, which
  // isn't remembered: the makers are asked again next time.
  const find = (name: string): Module | null => {
    made[name] ??= makers[name]?.() ?? null
    return made[name]
  }
  Object.assign(globalThis, {
    RN$Bridgeless: true,
    // Registering runs nothing: make waits for the first call, and its result is kept in module
    // for the later ones.
    RN$registerCallableModule: (name: string, make: () => never) => {
      let module: never | undefined
      callable.set(name, () => (module ??= make()))
    },
    nativeModuleProxy: new Proxy({}, { get: (_none, name) => name !== '__esModule' && find(String(name)) }),
    /** What the game takes for an error. */
    nativeLoggingHook: (text: string, level: number) => void (level > 2 && tell('error', text)),
  })
}
