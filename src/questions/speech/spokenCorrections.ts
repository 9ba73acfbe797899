import { normalizeCharacters } from '../textForms'
import { earOf } from './courseEar'

/** What speech recognition writes and what was said, for words that it takes for others. */
const spanishCorrections: readonly (readonly [heard: string, said: string])[] = [
  ['elba', 'el va'],
  ['buey', 'voy'],
  ['boe', 'voy'],
  ['star', 'estar'],
  ['venta', 'veinte'],
  ['vente', 'veinte'],
  ['tubas', 'tu vas'],
  ['zoe', 'soy'],
  ['amaral', 'amaran'],
  ['c&a', 'sea'],
  ['de la', 'vela'],
  ['jordan', 'orden'],
  ['ya no', 'llano'],
  ['the', 'di'],
  ['c', 'se'],
  ['abre ria', 'abriria'],
  ['abrir ella', 'abriria'],
  ['cabreria', 'abriria'],
  ['averia', 'abriria'],
  ['crazy', 'creci'],
  ['dash', 'das'],
  ['pusho', 'puso'],
  ['cado', 'cal'],
  ['carson', 'carcel'],
  ['run', 'ron'],
  ['rom', 'ron'],
  ['tereza', 'cereza'],
  ['mi esclava', 'mezclaba'],
  ['y elo', 'hielo'],
  ['test que', 'desde'],
  ['cc', 'trece'],
  ['dc', 'desde'],
  ['cantar y amos', 'cantariamos'],
  ['cantabria mos', 'cantariamos'],
  ['masha', 'masa'],
  ['des agradecer', 'desagradecer'],
  ['f', 'jefe'],
  ['ja ja', 'caja'],
  ['mario', 'amarillo'],
  ['de dos', 'dedos'],
  ['laia', 'playa'],
  ['red', 'rey'],
  ['y eso', 'pieza'],
  ['y esa', 'pieza'],
  ['petrolia', 'petrolio'],
  ['luis césar', 'regresar'],
  ['churri cresa', 'regresar'],
  ['yes', 'diez'],
  ['oooh', 'o'],
  ['de los', 'veloz'],
  ['sweet', 'suite'],
  ['said', 'sed'],
  ['y ero', 'hierro'],
]

const russianCorrections: typeof spanishCorrections = [
  ['макс', 'мать'],
  ['дарья', 'доля'],
]

/** Recognisers write the Russian soft sign as they please, so it counts as a mark. */
const marks = /[.,/#!¡$%^&*;ь{}=_`~()?¿]/g
const plain = (text: string): string => normalizeCharacters(text.toLowerCase().replace(marks, '').trim())

const table = (shortAnswers: string, corrections: typeof spanishCorrections) => ({
  /** Words too short to be understood alone. */
  shortAnswers: shortAnswers.split(' '),
  corrections: new Map(corrections.map(([heard, said]) => [plain(heard), said])),
})
const tables = new Map([
  ['Spanish', table('y o su a', spanishCorrections)],
  ['Russian', table('и в с а о', russianCorrections)],
])

/** For such an answer whatever was heard counts, unless it is another answer of the course. */
export const isShortAnswer = (answer: string, course: string): boolean =>
  tables.get(course)?.shortAnswers.includes(answer.toLowerCase()) === true

/** What was said, if a recogniser often takes it for this. What the course teaches itself was heard rightly: "red" isn't "rey". */
export const correctionOf = (heard: string, course: string): string | undefined => {
  const correction = tables.get(course)?.corrections.get(plain(heard))
  return correction !== undefined && earOf(course).isAnswer(heard) ? undefined : correction
}

/** What the player is shown and told to have said. */
export function resultEditor(heard: string, course: string, expected?: string): string {
  if (!heard) return heard
  return expected && isShortAnswer(expected, course) ? expected : (correctionOf(heard, course) ?? heard)
}
