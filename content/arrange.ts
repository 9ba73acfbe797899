import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { plainSentence } from '../src/questions/written'

/**
 * Brings the rows of a language into the order of the English ones, section by section: `npx tsx content/arrange.ts spanish`. New rows can
 * be written anywhere. Notes stay in front of the row that follows them.
 */
const keyOf = (line: string) => {
  const text = line.replace(/^\* /, '')
  const at = text.indexOf(' = ')
  return at < 0 ? text : text.slice(0, at)
}
const read = (file: string) => readFileSync(join(__dirname, file), 'utf8').normalize('NFC').split(/\r?\n/)
const isHeader = (line: string) => line.startsWith('## ')
const sectionOf = (line: string) => Number(line.slice(3).split('|')[0])

/** What else is right stands below its sentence. */
const belongsAbove = (line: string) => line.startsWith('= ') || line.endsWith(' =')

/** The keys of the English rows, as another language names them. */
function englishKeys(list: string): { key: string; section: number }[] {
  const keys: { key: string; section: number }[] = []
  let section = 0
  for (const line of read(`english/${list}.txt`)) {
    if (isHeader(line)) section = sectionOf(line)
    else if (line.trim() && !line.startsWith('//')) keys.push({ key: sourceKey(line, list), section })
  }
  return keys
}

/** Marks and tags stand behind a word's key, further tiles behind a sentence. */
const sourceKey = (line: string, list: string) =>
  list === 'sentences'
    ? plainSentence(
        line
          .replace(/^\* /, '')
          .split(/\s[+~]\s/)[0]!
          .replaceAll('_', ' ')
          .replace(/[()]/g, ''),
      ).trim()
    : keyOf(line.replace(/(\s+[#~]\S+)+\s*$/, ''))

function arrange(folder: string, list: string): void {
  const file = `${folder}/${list}.txt`
  const rows = new Map<string, string[]>()
  const headers = new Map<number, string>()
  const top: string[] = []
  let notes: string[] = []
  let last: string[] = []
  for (const line of read(file).map(text => text.trim())) {
    if (isHeader(line)) headers.set(sectionOf(line), line)
    else if (!line) top.push(...(headers.size === 0 ? notes.splice(0) : []))
    else if (line.startsWith('//')) notes.push(line)
    else if (belongsAbove(line)) last.push(line)
    else {
      last = [...notes, line]
      rows.set(keyOf(line), last)
      notes = []
    }
  }
  const keys = englishKeys(list)
  const lines = [...headers.keys()]
    .sort((one, other) => one - other)
    .flatMap(section => {
      const own = keys.filter(key => key.section === section).flatMap(({ key }) => rows.get(key) ?? [])
      for (const { key } of keys.filter(row => row.section === section)) rows.delete(key)
      return ['', headers.get(section)!, ...own]
    })
  // What answers to no English row stays, for `report.ts` to name.
  const left = [...rows.values()].flat()
  writeFileSync(join(__dirname, file), `${[...top, ...lines, ...left].join('\n').trim()}\n`)
  const lacking = keys.filter(({ key }) => !lines.some(line => keyOf(line) === key)).length
  console.log(`${file}: ${lacking} English rows without a translation, ${left.length} rows without an English one`)
}

for (const folder of process.argv.slice(2)) for (const list of ['commonWords', 'verbs', 'numbers', 'sentences']) arrange(folder, list)
