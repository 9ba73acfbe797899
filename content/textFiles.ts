import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** A line of a text file, with the place that a complaint about it names. */
export type Line = { text: string; place: string }

export type Header = { section: number; caption: string; explanation?: string; place: string }

const folder = __dirname

let commit: string | undefined
/** Reads the files as they were. */
export function atCommit<Value>(earlier: string, read: () => Value): Value {
  commit = earlier
  try {
    return read()
  } finally {
    commit = undefined
  }
}

function textOf(file: string): string {
  if (commit) return spawnSync('git', ['show', `${commit}:./${file}`], { cwd: folder, encoding: 'utf8', maxBuffer: 2 ** 26 }).stdout
  const path = join(folder, file)
  return existsSync(path) ? readFileSync(path, 'utf8') : ''
}

/** The lines of a file without its notes, which start with "//". A missing file has no lines. */
export function readLines(file: string): Line[] {
  return textOf(file)
    .normalize('NFC')
    .split(/\r?\n/)
    .map((text, index) => ({ text: text.trim(), place: `${file}:${index + 1}` }))
    .filter(line => !line.text.startsWith('//'))
}

/** "## 3 | Caption | Explanation" opens section 3. */
export function readHeader({ text, place }: Line): Header | undefined {
  if (!text.startsWith('## ')) return undefined
  const [section = '', caption = '', explanation] = cells(text.slice(3))
  return { section: Number(section), caption, explanation: explanation || undefined, place }
}

/** The cells of a row, which bars part. */
export const cells = (text: string): string[] => text.split('|').map(cell => cell.trim())

/** Takes the marks "#tag" out of a text. A tag of several words is written with dashes. */
export function takeTags(text: string): { text: string; tags: string[] } {
  const tags: string[] = []
  const rest = text.replace(/(^|\s)#(\p{L}[\p{L}-]*)/gu, (_, _before, tag: string) => {
    tags.push(tag.replaceAll('-', ' '))
    return ''
  })
  return { text: rest.trim(), tags }
}

/** Parts "key = text" at the first equals sign between blanks. */
export function splitPair(text: string): [key: string, text?: string] {
  const at = text.indexOf(' = ')
  return at < 0 ? [text] : [text.slice(0, at).trim(), text.slice(at + 3).trim()]
}
