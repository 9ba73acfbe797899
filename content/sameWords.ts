import type { Language } from './courses'
import { readLines } from './textFiles'

const known = new Map<string, (text: string) => string>()

/**
 * Lets whatever counts for each other in a language stand for each other in a text: "Mi padre" becomes "Mi [padre/papá]". `sameWords.txt` has a
 * line for each, "padre / papá".
 */
export function withSameWords({ folder, joined }: Language): (text: string) => string {
  const made = known.get(folder)
  if (made) return made
  const groups = new Map<string, string>()
  for (const { text } of readLines(`${folder}/sameWords.txt`)) {
    const words = text.split('/').map(word => word.trim())
    for (const word of words) if (word && text) groups.set(word.toLowerCase(), [word, ...words.filter(other => other !== word)].join('/'))
  }
  const escaped = [...groups.keys()].sort((one, other) => other.length - one.length).map(word => word.replace(/[.*+?^$()|[\]\\]/g, '\\$&'))
  const [start, end] = joined ? ['', ''] : ["(?<![\\p{L}\\p{M}’'-])", "(?![\\p{L}\\p{M}’'-])"]
  const pattern = new RegExp(`${start}(?:${escaped.join('|')})${end}`, 'giu')
  const replace = (text: string) => (groups.size > 0 ? text.replace(pattern, word => `[${groups.get(word.toLowerCase())}]`) : text)
  known.set(folder, replace)
  return replace
}
