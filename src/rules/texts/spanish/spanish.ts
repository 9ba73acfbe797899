import type { SpanishTexts } from '../loc'
import { spanishCountries } from './countries'
import { spanishTexts } from './texts'
import { spanishTitles } from './titles'

/** All that only the players of "English for Spanish speakers" read. It is a file of its own, which nobody else fetches. */
export const spanish: SpanishTexts = { ...spanishCountries, ...spanishTexts, ...spanishTitles }
