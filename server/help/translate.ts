import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { courses, english } from '../../content/courses'
import { type HelpParagraph, helpPages } from '../../src/rules/texts/helpPages'

type Language = { locale: string; phrases: ReadonlyMap<string, string> }

/**
 * The help pages in another language stand in `<language>.txt`: a line for each paragraph, in the order of the English pages,
 * as "lead-in | text". Sections are named after their page.
 */
function readPhrases(file: string): Map<string, string> {
  const phrases = new Map<string, string>()
  const sections = readFileSync(file, 'utf8').split(/^\[(\w+)\]\n/m)
  for (const [key, page] of Object.entries<readonly HelpParagraph[]>(helpPages)) {
    const lines = sections[sections.indexOf(key) + 1]?.split('\n') ?? []
    for (const [place, { bold, text }] of page.entries()) {
      const [lead = '', rest = ''] = lines[place]?.split(/ \|(?: |$)/) ?? []
      if (bold) phrases.set(bold.trim(), lead)
      if (text) phrases.set(text, bold ? rest : lead)
    }
  }
  return phrases
}

const known = new Map<string, Language | undefined>()

/** The language that a course adds to English: the one studied, or the player's own. */
function languageOf(id: string): Language | undefined {
  if (known.has(id)) return known.get(id)
  const course = courses.find(course => course.id === id)
  const other = course?.study === english ? course.own : course?.study
  const file = join(__dirname, `${other?.folder}.txt`)
  const language = other && existsSync(file) ? { locale: other.englishCourse.split('-')[1]!, phrases: readPhrases(file) } : undefined
  known.set(id, language)
  return language
}

const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']
/** A Sunday. */
const WEEK = Date.UTC(2023, 0, 1)

/** "Monday at 10:00 PM", as the device has worked it out for its own time zone. */
function translateTime(text: string, locale: string): string | undefined {
  const [, day = '', hour, minute, half] = /^(\w+) at (\d+):(\d\d) (AM|PM)$/.exec(text) ?? []
  if (!weekdays.includes(day)) return undefined
  const hours = weekdays.indexOf(day) * 24 + (Number(hour) % 12) + (half === 'PM' ? 12 : 0)
  const time = WEEK + (hours * 60 + Number(minute)) * 60_000
  return new Intl.DateTimeFormat(locale, { weekday: 'long', hour: 'numeric', minute: '2-digit', timeZone: 'UTC' }).format(time)
}

/** A help page in the language of a course. What isn't known stays English; a page of which nothing is known gives nothing. */
export function translatePage(page: readonly HelpParagraph[], id: string): HelpParagraph[] | undefined {
  const language = languageOf(id)
  if (!language) return undefined
  const translate = (part: string) => {
    const original = part.trim()
    const found = language.phrases.get(original) || translateTime(original, language.locale)
    return found ? part.replace(original, () => found) : part
  }
  const translated = page.map(paragraph => {
    const parts = (['bold', 'text', 'linkText', 'text2'] as const).filter(part => typeof paragraph[part] === 'string')
    return { ...paragraph, ...Object.fromEntries(parts.map(part => [part, translate(paragraph[part]!)])) }
  })
  return JSON.stringify(translated) === JSON.stringify(page) ? undefined : translated
}
