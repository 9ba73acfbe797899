import { getLocales } from 'expo-localization'

/** The two letters of the device's country, or "" when it doesn't say. */
export const deviceCountry = (): string => getLocales()[0]?.regionCode ?? ''

/** The language of the device, as "es"; English when it doesn't say. */
export const deviceLanguage = (): string => getLocales()[0]?.languageCode ?? 'en'
