import { plainOf, sentenceParts, tileText } from '../src/questions/written'
import type { CourseList, SentenceMatch, SentencesMatches, WordRecord } from '../src/rules/course/courseRecords'
import type { Course, Language } from './courses'
import { bare } from './sentences'
import { readLines } from './textFiles'
import { plainStress } from './writing'

/** How many examples a word gets. */
const EXAMPLES = 5

/** How a word is written on a tile. "Ruf" isn't "ruf", 三 isn't さん, and за́мок isn't замо́к. */
const writtenWord = (text: string) => tileText(withoutNotes(text).replace(/《[^》]*》/g, ''))
const withoutNotes = (text: string) => text.replace(/ \/ .*/, '').replace(/\([^)]*\)\s*/g, '')
const hasStress = (text: string) => plainStress(text) !== text
const areWrittenAlike = (one: string, other: string) =>
  one === other || (plainStress(one) === plainStress(other) && !(hasStress(one) && hasStress(other)))

/** "Teeth" tell of a tooth. */
const irregular = new Map(readLines('english/forms.txt').map(({ text }) => [text.split(':')[0]!, text.split(/:?\s+/).slice(1)]))

/** What tells in another language that a word is meant: the longest word of each meaning, without its ending. "Be" isn't told by "because". */
function tellingWords({ english }: WordRecord, { joined }: Language): RegExp {
  const meanings = String(english)
    .toLowerCase()
    .replace(/\s*\([^)]*\)|[!?¡¿.]/g, '')
    .split(', ')
  const longest = meanings.map(meaning => meaning.split(' ').reduce((one, other) => (other.length >= one.length ? other : one)))
  const stems = longest.flatMap(word => [
    word.slice(0, joined ? Math.max(1, word.length - 1) : Math.max(4, Math.ceil(0.6 * word.length))),
    ...(irregular.get(word) ?? []),
  ])
  const escaped = stems.filter(Boolean).map(stem => {
    const pattern = stem.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
    return joined || stem.length > 3 ? pattern : `${pattern}(?:s|ing)?(?![\\p{L}\\p{M}])`
  })
  return new RegExp(`${joined ? '' : '(?<![\\p{L}\\p{M}])'}(?:${escaped.join('|')})`, 'iu')
}

type Example = SentenceMatch & {
  /** Its words as they are compared, with a blank around each, and as they are written. */
  padded: string
  written: string[]
}

function readExamples({ own }: Course, sentences: CourseList): Example[] {
  const rows = sentences.flatMap(section => section.words).filter(row => !row.sectionHeader)
  return rows.map(row => {
    const parts = sentenceParts(row).map(part => part.trim())
    const tiles = [row.shown ?? [row.spanish].flat().map(part => part.toLowerCase())].flat()
    return {
      spanish: parts.join(' '),
      english: [row.english]
        .flat()
        .map(part => part.trim())
        .join(own.joined ? '' : ' '),
      padded: ` ${parts.map(part => bare(plainOf(part))).join(' ')} `,
      written: tiles.flatMap(tile => writtenWord(tile).split(' ')),
    }
  })
}

/** Finds the sentences that show what a word means: those whose other side tells it, or else any that have the word. */
export function matchSentences(
  course: Course,
  sentences: CourseList,
  commonWords: CourseList,
  verbs: CourseList,
  letters: CourseList = [],
): SentencesMatches {
  const examples = readExamples(course, sentences)
  /** In which examples a single word stands: a phrase need only be looked for there. */
  const places = new Map<string, Example[]>()
  for (const example of examples)
    for (const word of new Set(example.padded.split(' '))) places.set(word, [...(places.get(word) ?? []), example])

  // English words hardly change: a sentence that doesn't have the meaning has another word, as "Espero que sí" for "I wait".
  const tellsSurely = course.own.folder === 'english' && !course.study.joined

  /** A letter shows the examples of the word that is written like it, but "he" none of へ, which is read "e". */
  const sounds = new Map(letters.flatMap(({ words }) => words.map(({ spanish, english }) => [spanish, english])))
  const isMisread = ({ spanish, spanish2 }: WordRecord) => spanish2 !== undefined && sounds.has(spanish) && sounds.get(spanish) !== spanish2

  const matches = (list: CourseList, otherList: CourseList) => {
    /** "Lava" is lava, but also "he washes": then only what the other side tells is sure. */
    const namesakes = new Set(otherList.flatMap(({ words }) => words.map(({ spanish }) => bare(String(spanish)).split(' ').at(-1)!)))
    const found: [string, SentenceMatch[]][] = []
    for (const item of list.flatMap(section => section.words)) {
      const { spanish, shown = spanish, sectionHeader } = item
      if (sectionHeader || typeof spanish !== 'string' || isMisread(item)) continue
      const word = bare(spanish).replace(/^to /, '')
      const written = writtenWord(String(shown)).replace(/^to /, '')
      const isPhrase = word.includes(' ') || /[!?¡¿]/.test(spanish)
      const uses = (places.get(word.split(' ')[0]!) ?? []).filter(({ padded }) => padded.includes(` ${word} `))
      const isAlike = ({ written: words }: Example) => isPhrase || words.some(other => areWrittenAlike(written, other))
      const told = tellingWords(item, course.own)
      // Japanese may write a word with characters here and without them there.
      const telling = uses.filter(example => told.test(example.english) && (course.study.joined || isAlike(example)))
      const best = (telling.length > 0 || tellsSurely || namesakes.has(word) ? telling : uses.filter(isAlike)).slice(0, EXAMPLES)
      if (best.length > 0) found.push([spanish, best.map(({ spanish, english }) => ({ spanish, english }))])
    }
    return Object.fromEntries(found)
  }
  return { commonWordsMatches: matches(commonWords, verbs), verbsMatches: matches(verbs, commonWords) }
}
