import { spanishCountries } from './spanishCountries'
import { spanishTexts } from './spanishTexts'
import { spanishTitles } from './spanishTitles'

/** All that only the players of "English for Spanish speakers" read. It is a file of its own, which nobody else fetches. */
export const spanish: Readonly<Record<string, string>> = { ...spanishCountries, ...spanishTexts, ...spanishTitles }
