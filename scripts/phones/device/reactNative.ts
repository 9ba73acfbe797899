import { later } from './clock'
import { fail, tell } from './host'
import { nativeFabricUIManager, system as rules, screen } from './views'

type Module = Record<string, unknown>
const nothing = () => {}
const events = { addListener: nothing, removeListeners: nothing }

/** JavaScript's own parts that the system calls. */
const callable = new Map<string, () => Record<string, (...rest: unknown[]) => unknown>>()
export const call = (module: string, name: string, ...rest: unknown[]): void => {
  callable
    .get(module)?.()
    [name]?.(...rest)
}

/** Animations that the system runs by itself: it only tells when one has ended. */
const animated = (): Module => {
  const running = new Map<number, () => void>()
  const values = new Map<number, number>()
  type Config = { type: string; frames?: number[]; toValue?: number; iterations?: number }
  const lasting = ({ type, frames = [], iterations = 1 }: Config) =>
    iterations === -1 ? undefined : iterations * (type === 'frames' ? (frames.length * 1_000) / 60 : 500)
  return {
    ...events,
    startOperationBatch: nothing,
    finishOperationBatch: nothing,
    createAnimatedNode: (tag: number, { value = 0 }: { value?: number }) => void values.set(tag, value),
    updateAnimatedNodeConfig: nothing,
    getValue: (tag: number, tell: (value: number) => void) => later(0, () => tell(values.get(tag) ?? 0)),
    startListeningToAnimatedNodeValue: nothing,
    stopListeningToAnimatedNodeValue: nothing,
    connectAnimatedNodes: nothing,
    disconnectAnimatedNodes: nothing,
    startAnimatingNode(id: number, tag: number, config: Config, ended: (result: object) => void) {
      const end = (finished: boolean) => {
        running.delete(id)
        if (finished && config.toValue !== undefined) values.set(tag, config.toValue)
        ended({ finished, value: values.get(tag), offset: 0 })
      }
      const duration = lasting(config)
      const forget = duration === undefined ? nothing : later(duration, () => end(true))
      running.set(id, () => {
        forget()
        later(0, () => end(false))
      })
    },
    stopAnimation(id: number) {
      const stop = running.get(id)
      running.delete(id)
      stop?.()
    },
    setAnimatedNodeValue: (tag: number, value: number) => void values.set(tag, value),
    setAnimatedNodeOffset: nothing,
    flattenAnimatedNodeOffset: nothing,
    extractAnimatedNodeOffset: nothing,
    connectAnimatedNodeToView: nothing,
    disconnectAnimatedNodeFromView: nothing,
    restoreDefaultValues: nothing,
    dropAnimatedNode: nothing,
    addAnimatedEventToView: nothing,
    removeAnimatedEventFromView: nothing,
  }
}

/** Switches of the toolkit that are on; it asks for many more. */
const switchedOn = ['enableBridgelessArchitecture', 'enableFabricRenderer', 'useTurboModules', 'useNativeViewConfigsInBridgelessMode']

const shared: Record<string, () => Module> = {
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
    queueMicrotask: (run: () => void) =>
      void Promise.resolve()
        .then(run)
        .catch(error => fail('microtask', error)),
  }),
  NativeIdleCallbacksCxx: () => ({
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
  if (system === 'ios') rules.shows = 'one window'
  const makers = { ...shared, ...(system === 'android' ? ofAndroid : ofIos) }
  const made: Record<string, Module | null> = {}
  const find = (name: string): Module | null => {
    made[name] ??= makers[name]?.() ?? null
    return made[name]
  }
  Object.assign(globalThis, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: () => never) => {
      let module: never | undefined
      callable.set(name, () => (module ??= make()))
    },
    nativeModuleProxy: new Proxy({}, { get: (_none, name) => name !== '__esModule' && find(String(name)) }),
    /** What the game takes for an error. */
    nativeLoggingHook: (text: string, level: number) => void (level > 2 && tell('error', text)),
  })
}
