/** What is looked for: the code without its comments. */
export const readCode = (texts: readonly string[]): string => texts.join('\n').replace(/\/\*[\s\S]*?\*\/|(?<=^|\s)\/\/.*$/gm, '')

/** Names that stand in the code once at most, where they are declared. */
export function findUnnamed(names: readonly string[], code: string): string[] {
  const counts = new Map<string, number>()
  for (const [word] of code.matchAll(/[\w$]+/g)) counts.set(word, (counts.get(word) ?? 0) + 1)
  return names.filter(name => (counts.get(name) ?? 0) < 2)
}

const HOLE = /\$\{(?:[^{}]|\{[^{}]*\})*\}/
const plain = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

/**
 * Pictures that no code names. A name may be put together, as in `mood/${name}`: then each word that fills it must stand somewhere, in
 * quotes or as a key.
 */
export function findUnshown(pictures: readonly string[], code: string): string[] {
  const words = new Set([...code.matchAll(/(['"])([\w./-]+)\1|\b(\w+):/g)].map(([, , quoted, key]) => quoted ?? key))
  const built = [...code.matchAll(/`([\w-]+\/[^`\s]*\$\{[^`]*)`/g)].map(
    ([, text = '']) => new RegExp(`^${text.split(HOLE).map(plain).join('([\\w-]+)')}$`),
  )
  const isBuilt = (name: string) =>
    built.some(form => {
      const fillers = form.exec(name)?.slice(1)
      return fillers?.every(filler => words.has(filler) || /^\d+$/.test(filler))
    })
  return pictures.filter(name => !words.has(name) && !isBuilt(name))
}
