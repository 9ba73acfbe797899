/** As "es-MX" or "zh-Hant-TW". The toolkit's own answer takes a tenth of the start, for all that it says about numbers. */
const [language, ...details] = (navigator.language || 'en').split('-')

export const deviceCountry = (): string => details.find(part => /^[A-Z]{2}$/.test(part)) ?? ''
export const deviceLanguage = (): string => language!.toLowerCase()
