import type { Language } from './courses'
import { cells, readLines } from './textFiles'

type Replace = (text: string, prompt?: string) => string
const known = new Map<string, Replace>()

const oneOf = (words: string) => new RegExp(`(?<![a-z])(?:${words.split(' ').join('|')})(?![a-z])`, 'i')

/**
 * Lets whatever counts for each other in a language stand for each other in a text: "Mi padre" becomes "Mi [padre/papá]". `sameWords.txt` has a
 * line for each, "padre / papá". A star stands for letters of a word: "sono *ato / sono *ata". Nothing stands for
 * what is behind ">", as in "nous avons > on a". Behind a bar stand words of the prompt that tell them
 * apart, "妹 / 姉 | little older", and behind another those that say it again in the text itself.
 */
export function withSameWords({ folder, joined }: Language): Replace {
  const made = known.get(folder)
  if (made) return made
  const groups = new Map<string, string>()
  const conditions = new Map<string, { telling: RegExp; again?: RegExp }>()
  for (const { text } of readLines(`${folder}/sameWords.txt`)) {
    const [group = '', telling, again] = cells(text)
    const [given = [], added = []] = group.split(' > ').map(words => words.split('/').map(word => word.trim()))
    for (const word of given.filter(Boolean)) {
      groups.set(word.toLowerCase(), [word, ...[...given, ...added].filter(other => other !== word)].join('/'))
      if (telling) conditions.set(word.toLowerCase(), { telling: oneOf(telling), ...(again && { again: oneOf(again) }) })
    }
  }
  const patternOf = (word: string) => word.replace(/[.+?^$()|[\]\\]/g, '\\$&').replace('*', '([\\p{L}\\p{M}]+)')
  const words = [...groups.keys()].sort((one, other) => other.length - one.length)
  const patterns = words
    .filter(word => word.includes('*'))
    .map(word => [new RegExp(`^${patternOf(word)}$`, 'iu'), groups.get(word)!] as const)
  const [start, end] = joined ? ['', ''] : ["(?<![\\p{L}\\p{M}’'-])", "(?![\\p{L}\\p{M}’'-])"]
  const pattern = new RegExp(`${start}(?:${words.map(word => patternOf(word).replace('(', '(?:')).join('|')})${end}`, 'giu')
  const waysOf = (found: string): string => {
    const ways = groups.get(found.toLowerCase())
    if (ways) return ways
    const [matching, starred = ''] = patterns.find(([whole]) => whole.test(found)) ?? []
    return matching ? starred.replaceAll('*', matching.exec(found)![1]!) : found
  }
  const isToldApart = (word: string, text: string, prompt: string) => {
    const { telling, again } = conditions.get(word.toLowerCase()) ?? {}
    return telling?.test(prompt) && !again?.test(text)
  }
  const replace: Replace = (text, prompt = '') =>
    groups.size > 0 ? text.replace(pattern, word => (isToldApart(word, text, prompt) ? word : `[${waysOf(word)}]`)) : text
  known.set(folder, replace)
  return replace
}
