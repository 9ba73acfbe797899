import { Platform } from 'react-native'

// A setting that is there but empty, as in a file of settings, is none.

/** The page comes from the game's own server, so that is where it asks; a phone is told at build time. */
const home = Platform.OS === 'web' && typeof location !== 'undefined' ? `${location.origin}/` : 'http://localhost:4000/'

export const defaultServer = process.env.EXPO_PUBLIC_SERVER || home
export const defaultSocketServer = process.env.EXPO_PUBLIC_SOCKET_SERVER || defaultServer
/** The server whose clock the days follow. */
export const clockServer = process.env.EXPO_PUBLIC_CLOCK_SERVER || defaultServer
/** A game that runs against this address skips the last steps of its start. */
export const developmentServer = process.env.EXPO_PUBLIC_DEVELOPMENT_SERVER || 'http://localhost:9999/'
/** A page on the web that translates what the address asks for. */
export const translatorPage = process.env.EXPO_PUBLIC_TRANSLATOR || 'https://translate.google.com/'

export const termsPage = process.env.EXPO_PUBLIC_TERMS || `${defaultServer}terms.html`
export const privacyPage = process.env.EXPO_PUBLIC_PRIVACY || `${defaultServer}privacy.html`
/** Where players rate the game: its page in a store. Until it is in one, there is none. */
export const storePage = process.env.EXPO_PUBLIC_STORE_PAGE || undefined
/** Where newcomers get the game. In the browser they play there at once. */
export const downloadPage = process.env.EXPO_PUBLIC_DOWNLOAD_PAGE || defaultServer
export const androidPage = process.env.EXPO_PUBLIC_ANDROID_PAGE || downloadPage
export const iosPage = process.env.EXPO_PUBLIC_IOS_PAGE || downloadPage
