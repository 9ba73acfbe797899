/*
 * Provides small Expo modules, such as fonts, clipboard and localisation, many with fixed answers
 * or calls that do nothing. Three pieces of state outlive a call: the copied text, the names of
 * loaded fonts and the tags that keep the screen awake.
 */
import { NativeModule } from './expo'

/** Keeps the screen awake: every tag must be let go again. */
const awake = new Set<string>()
let copied = ''
const fonts = new Set<string>()

/** Small facilities of the system. */
export const system = {
  ExponentConstants: new NativeModule({
    manifest: '{}',
    executionEnvironment: 'bare',
    systemFonts: [],
    getWebViewUserAgentAsync: async () => '',
  }),
  ExpoApplication: new NativeModule({ nativeApplicationVersion: '7.5.6', nativeBuildVersion: '1', applicationId: 'com.quillmere.game' }),
  ExpoAsset: new NativeModule({ downloadAsync: async (url: string) => `file:///cache/${url.split('/').pop()}` }),
  ExpoFontLoader: new NativeModule({
    // Gives a fresh array of the names that loadAsync was given; no font file is read.
    getLoadedFonts: () => [...fonts],
    loadAsync: async (name: string) => void fonts.add(name),
  }),
  ExpoClipboard: new NativeModule({
    setStringAsync: async (text: string) => {
      copied = text
      return true
    },
    getStringAsync: async () => copied,
  }),
  ExpoKeepAwake: new NativeModule({
    // The set holds a tag once: activating 'game' twice and deactivating it once leaves nothing
    // behind.
    activate: async (tag: string) => void awake.add(tag),
    deactivate: async (tag: string) => void awake.delete(tag),
  }),
  ExpoLinking: new NativeModule({ getLinkingURL: () => null }),
  ExpoLocalization: new NativeModule({
    // Language, region and time zone are the same on any machine that runs this.
    getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US', textDirection: 'ltr' }],
    getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', uses24hourClock: false, firstWeekday: 1 }],
  }),
  ExpoNavigationBar: new NativeModule({ setHidden: () => {}, setStyle: () => {} }),
  ExpoSharing: new NativeModule({ isAvailableAsync: async () => true, shareAsync: async () => {} }),
  ExpoSystemUI: new NativeModule({ setBackgroundColorAsync: async () => {} }),
  ExpoSplashScreen: new NativeModule({ preventAutoHideAsync: async () => true, hide: () => {}, setOptions: () => {} }),
}
