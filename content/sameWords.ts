import type { Language } from './courses'
import { readLines } from './textFiles'

const known = new Map<string, (text: string) => string>()

/**
 * Lets whatever counts for each other in a language stand for each other in a text: "Mi padre" becomes "Mi [padre/papá]". `sameWords.txt` has a
 * line for each, "padre / papá". A star stands for letters of a word: "sono *ato / sono *ata".
 */
export function withSameWords({ folder, joined }: Language): (text: string) => string {
  const made = known.get(folder)
  if (made) return made
  const groups = new Map<string, string>()
  for (const { text } of readLines(`${folder}/sameWords.txt`)) {
    const words = text.split('/').map(word => word.trim())
    for (const word of words) if (word && text) groups.set(word.toLowerCase(), [word, ...words.filter(other => other !== word)].join('/'))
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
  const replace = (text: string) => (groups.size > 0 ? text.replace(pattern, word => `[${waysOf(word)}]`) : text)
  known.set(folder, replace)
  return replace
}
