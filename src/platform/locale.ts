import { getLocales, type Locale } from 'expo-localization'

let known: Locale | undefined
/** To ask takes a while, and a device that changes its language starts the game anew. */
const locale = (): Locale | undefined => {
  known ??= getLocales()[0]
  return known
}

/** The two letters of the device's country, or "" when it doesn't say. */
export const deviceCountry = (): string => locale()?.regionCode ?? ''

/** The language of the device, as "es"; English when it doesn't say. */
export const deviceLanguage = (): string => locale()?.languageCode ?? 'en'
