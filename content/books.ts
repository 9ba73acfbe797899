/*
 * Reads the book files of a course and turns them into the records and questions that the course
 * is built from. `readBooks` parses one file into raw books. From these, `ownBooks` pairs
 * neighbouring lines of a single file, while `englishBooks` pairs the lines of the English file
 * with those of another language. Both give the same `BookPair`, which `buildBooks` flattens into
 * words. A book is known by its position in that list, so records and questions have to come from
 * the same list in the same order.
 */
import type { BookQuestion, BookQuestions, BookRecord, BookWord } from '../src/rules/course/courseRecords'
import type { Course, Language } from './courses'
import { cells, type Line, readLines, splitPair } from './textFiles'
import { addStress } from './writing'

type Question = { question: string; answers: string[]; reward: string; place: string }
type BookText = { title: string[]; about: string; lines: (Line | 'gap')[]; questions: Question[]; place: string }

/**
 * A book starts with "== Name = Translated name | grade | picture" and "about: …". Its lines hold entries between bars, an empty line
 * ends a paragraph, "# Caption" is a heading, and "? Question | answer / other answer | 2 coins" asks about it.
 */
function readBooks(file: string): BookText[] {
  const books: BookText[] = []
  for (const line of readLines(file)) {
    const { text, place } = line
    const book = books[books.length - 1]
    if (text.startsWith('== ')) books.push({ title: cells(text.slice(3)), about: '', lines: [], questions: [], place })
    else if (!book) continue
    else if (text.startsWith('about: ')) book.about = text.slice(7)
    else if (text.startsWith('? ')) {
      // A missing cell becomes an empty text, and splitting that gives one empty answer, not an
      // empty list.
      const [question = '', answers = '', reward = ''] = cells(text.slice(2))
      book.questions.push({ question, answers: answers.split(' / ').map(answer => answer.trim()), reward, place })
    } else if (text) book.lines.push(line)
    else if (book.lines.length > 0 && book.lines[book.lines.length - 1] !== 'gap') book.lines.push('gap')
  }
  // A gap is added only behind a line of text, so a book can't start with one or hold two in a
  // row. One may still be left at the end, and it goes here.
  for (const book of books) if (book.lines[book.lines.length - 1] === 'gap') book.lines.pop()
  return books
}

/** A book whose lines come in twos: the text, then its translation, entry by entry. */
export type BookPair = {
  name: string
  grade: number
  image?: string
  about: string
  rows: (BookRow | 'gap')[]
  questions: Question[]
  place: string
}
export type BookRow = { text: Line; gloss?: Line }

const introduce = (about: string, meaning?: string) => (meaning ? `${meaning}: ${about}` : about)

const isLine = (line: Line | 'gap'): line is Line => line !== 'gap'

/**
 * The first line of each two opens a row and the next becomes its gloss. The row is pushed before
 * it is filled, so a last line without a partner stays, with no gloss. A gap doesn't close an open
 * row: a forgotten translation shifts the pairs behind it.
 */
function ownBooks(folder: string): BookPair[] {
  return readBooks(`${folder}/books.txt`).map(({ title: [names = '', grade, image], about, lines, questions, place }) => {
    const [name, meaning] = splitPair(names)
    const rows: (BookRow | 'gap')[] = []
    let open: BookRow | undefined
    for (const line of lines) {
      if (line === 'gap') rows.push('gap')
      else if (open) {
        open.gloss = line
        open = undefined
      } else {
        open = { text: line }
        rows.push(open)
      }
    }
    return { name, grade: Number(grade), image, about: introduce(about, meaning), rows, questions, place }
  })
}

/** The English books with the translations of another language, which follow them line by line. */
function englishBooks(folder: string): BookPair[] {
  // The English name in front of the "=" ties the two files together, so books may stand in
  // another order there. An English book that isn't found under its name is left out.
  const translated = new Map(readBooks(`${folder}/englishBooks.txt`).map(book => [splitPair(book.title[0] ?? '')[0], book]))
  return readBooks('english/books.txt').flatMap(({ title: [name = '', grade, image], lines, questions, place }) => {
    const other = translated.get(name)
    if (!other) return []
    // Paragraphs come from the English file alone. The glosses are counted without gaps, so they
    // must match the English lines in number and order.
    const glosses = other.lines.filter(isLine)
    let next = 0
    const rows = lines.map(line => (line === 'gap' ? line : { text: line, gloss: glosses[next++] }))
    // Questions match by position. English answers come first and doubles fall away: "bread /
    // loaf" and "pan / bread" give bread, loaf, pan. Without a partner, the question stays empty
    // and its place is the title row of the translated book.
    const asked = questions.map(({ answers, reward }, index) => {
      const own = other.questions[index]
      return {
        question: own?.question ?? '',
        answers: [...new Set([...answers, ...(own?.answers ?? [])])],
        reward,
        place: own?.place ?? other.place,
      }
    })
    const meaning = splitPair(other.title[0] ?? '')[1]
    return [{ name, grade: Number(grade), image, about: introduce(other.about, meaning), rows, questions: asked, place }]
  })
}

/** The English answers to each question of each book: all languages ask the same. */
export const readEnglishAnswers = (): string[][][] =>
  readBooks('english/books.txt').map(({ questions }) => questions.map(({ answers }) => answers))

export const readCourseBooks = (course: Course): BookPair[] =>
  course.study.folder === 'english' ? englishBooks(course.own.folder) : ownBooks(course.study.folder)

/**
 * The heading mark goes from text and gloss alike, so it never becomes part of a first word. A
 * missing line has no entries.
 */
export const entries = (line?: Line): string[] => (line ? cells(line.text.replace(/^# /, '')) : [])

const begins = (row: BookRow | 'gap' | undefined, sign: string) => row !== undefined && row !== 'gap' && row.text.text.startsWith(sign)

/** Where speech begins with a dash, each speaker has a line of his own, and so has what is told after it. */
const beginsLine = (row: BookRow, before?: BookRow | 'gap') =>
  before !== undefined && before !== 'gap' && !begins(before, '# ') && (begins(before, '—') || begins(row, '—'))

/**
 * Words and glosses meet by index, and a word without a partner gets an empty translation. The
 * first row has none before it, so it never gets a break.
 */
function bookWords(rows: (BookRow | 'gap')[], language: Language): BookWord[] {
  return rows.flatMap((row, place): BookWord[] => {
    if (row === 'gap') return [lineBreak, { w: '', t: '' }]
    const glosses = entries(row.gloss)
    const chapter = begins(row, '# ')
    const words = entries(row.text).map((w, index) => ({ w: addStress(w, language), t: glosses[index] ?? '', ...(chapter && { chapter }) }))
    return beginsLine(row, rows[place - 1]) ? [lineBreak, ...words] : words
  })
}
/**
 * One object serves for all breaks, so changing it in one book would change it in the others.
 */
const lineBreak: BookWord = { w: '~n~', t: '~n~' }

/**
 * "2 coins" gives the amount 2 and the type "coins". Nothing is refused here: an empty text gives
 * 0 and no type.
 */
function readReward(text: string): BookQuestion['reward'] {
  const [amount, type] = text.split(' ')
  return { amount: Number(amount), type: type as BookQuestion['reward']['type'] }
}

export function buildBooks(course: Course): { books: BookRecord[]; questions: BookQuestions } {
  const pairs = readCourseBooks(course)
  const books = pairs.map(({ name, grade, image, about, rows }, id) => ({
    id,
    bookId: id,
    name,
    grade,
    about,
    ...(image && { image }),
    words: bookWords(rows, course.study),
  }))
  const questions = pairs.map(({ name, grade, questions }, id) => [
    String(id),
    questions.map(({ question, answers, reward }) => ({
      question,
      answers,
      book: name,
      reward: readReward(reward),
      completed: false,
      grade,
    })),
  ])
  return { books, questions: Object.fromEntries(questions) }
}
