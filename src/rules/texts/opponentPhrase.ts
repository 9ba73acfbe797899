import { getBeastInfo } from '../beasts/beastInfo'
import { shownName } from '../beasts/beastNames'
import { speakersOf } from '../course/languages'
import { loc } from './loc'

type Opponent = { img: string; level: number | string; name?: string }

/** The other kinds take "un". */
const feminine = ['Boa', 'Anaconda', 'Leona']

/** "una boa de nivel 2" */
function inSpanish(kind: string, level: Opponent['level']): string {
  const article = feminine.includes(kind) ? 'una' : 'un'
  return `${article} ${kind.toLowerCase().replace('t-rex', 'T-rex')} de nivel ${level}`
}

/** A sentence about a beast, from one with a gap for "level 2 Boa". */
export function tellOf({ img, level, name }: Opponent, sentence: string, language?: string): string {
  const kind = getBeastInfo('name', img)
  if (speakersOf(language) !== 'Spanish') return loc(sentence, language, `level ${level} ${name ? shownName(name) : kind}`)
  const text = loc(sentence, language, inSpanish(loc(kind, language), level))
  return text.replace(/\p{L}/u, first => first.toUpperCase())
}
