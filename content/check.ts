/*
 * Collects whatever breaks the rules of a course's lists and books, as texts that name the file
 * and, where possible, the row. `findProblems` runs the checks one after another: some read the
 * source files again, others count and compare the built vocabulary and books. Complaints are
 * returned instead of thrown, so one slip doesn't hide the next. Courses that are offered to
 * players must reach higher numbers than the rest. `findGaps` stands apart from this and names
 * core English rows that a language lacks.
 */
import { areAlike } from '../src/questions/answerOptions'
import { bringReadings, romanizeWord } from '../src/questions/romanizer'
import { buildSentence } from '../src/questions/sentenceQuestion'
import { bringLists } from '../src/questions/speech/courseInUse'
import { answersBook } from '../src/questions/typedAnswer'
import { plainOf } from '../src/questions/written'
import type { BooksPart, CourseList, VocabPart, WordRecord } from '../src/rules/course/courseRecords'
import { courseTable } from '../src/rules/course/studyLanguages'
import { mixedForms } from './address'
import { type BookPair, type BookRow, entries, readCourseBooks, readEnglishAnswers } from './books'
import { buildBooksPart, buildVocab } from './build'
import { type Course, courses } from './courses'
import { readGrammar, readGrammarTranslations } from './grammar'
import { readWords } from './readings'
import { SECTIONS } from './sections'
import { readEnglishSentences, readOtherSentences } from './sentences'
import { findUntaught } from './taught'
import { type Line, readLines } from './textFiles'
import { findJoinedNouns } from './wishes'
import { buildWords, type MeaningList, readMeanings, readTranslations } from './words'

type Vocab = Omit<VocabPart, 'dateUpdated'>
type Books = Omit<BooksPart, 'dateUpdated'>

const wordTags =
  'time, kitchen, clothing, hobby, house, colors, nature, social, personality, city, directions, travel, fantasy, religion, animals'
const verbTags =
  'infinitive, present, past, future, irregular verbs, imperative, past participle, perfect, imperfect, reflexive, progressive, conditional'
const grammarTags =
  'adjectives, difficult pairs, estar vs ser, gender, para vs por, past, perfect, reflexive, subjunctive, conditional, pronouns'
/**
 * Verbs may carry the tags of words as well as their own. For a list that isn't named here, each
 * tag counts as unknown.
 */
const tagsOf: Record<string, Set<string>> = {
  commonWords: new Set(wordTags.split(', ')),
  numbers: new Set(wordTags.split(', ')),
  verbs: new Set(`${wordTags}, ${verbTags}`.split(', ')),
  grammar: new Set(grammarTags.split(', ')),
}
const pictures = ['wolf', 'unicorn', 'minotaur', 'dragon', 'griffin', 'yeti']
const rewards = ['points', 'potions', 'coins']

/** The least that a section of any course holds. */
const least = { commonWords: 12, verbs: 12, numbers: 9, sentences: 6, grammar: 4 }
/** What the courses promise that players can choose. Words and verbs count together, by section. */
const promised = { sentences: 150, grammar: 50, books: 26 }
/** Every newcomer reads it. */
const PROMISED_ITEMS = 8000
/**
 * The index is the section: the first needs 40 words and verbs together, the ninth and those after
 * it 350.
 */
const promisedWords = [40, 60, 100, 140, 200, 250, 280, 310, 350, 350, 350, 350, 350, 350, 350]
/**
 * A course that is missing from the table, or not finished there, is held only to the lower
 * numbers.
 */
const isOffered = ({ id }: Course) => Object.values(courseTable).some(course => course.id === id && course.finished)

/** So many items of a section must be able to stand beside each other: five options and four spares. */
const UNLIKE = 9

/**
 * Keeps one array for each section, even an empty one, so that the index can still serve as the
 * number of the section.
 */
const items = (list: CourseList) => list.map(section => section.words.filter(word => !word.sectionHeader))
/**
 * A sentence is a list of parts that bring their own blanks, so they are joined with nothing
 * between them.
 */
const textOf = ({ spanish }: WordRecord) => [spanish].flat().join('')

/** The row of a file that holds a text, whatever its blanks. */
function rowOf(file: string, text: string): string {
  const solid = (row: string) => row.replace(/[\s_]/g, '')
  const rows = readLines(file)
  // An exact match anywhere in the file goes before a partial one, or a short text would be found
  // inside a longer row above it. Without either, the file alone is named.
  const row = rows.find(line => line.text === text) ?? rows.find(line => solid(line.text).includes(solid(text)))
  return row?.place ?? file
}

/**
 * Gives each occurrence after the first, so a text that stands there three times is named twice.
 */
const repeated = (texts: string[]) => texts.filter((text, index) => texts.indexOf(text) !== index)

/** Everything in a course that breaks a rule of its lists and books, with the file and the row. */
export function findProblems(course: Course, vocab: Vocab = buildVocab(course), books: Books = buildBooksPart(course)): string[] {
  // The promises count only for an offered course. The other checks run for each course, though
  // some of them ask for less when it isn't offered.
  return [
    ...checkSources(course),
    ...checkWords(course, vocab),
    ...(isOffered(course) ? [...checkPromise(course, vocab), ...checkTotal(course, vocab)] : []),
    ...checkSentences(course, vocab),
    ...checkGrammar(course, vocab),
    ...checkLetters(course, vocab),
    ...checkReadings(course, vocab),
    ...checkBooks(course, books),
    ...checkAnswers(course, vocab, books),
  ]
}

/** The courses that have nothing to teach yet. */
export const missingCourses = (): string[] =>
  courses.filter(course => items(buildWords(course, 'commonWords')).flat().length === 0).map(course => course.id)

/**
 * The folder of the language that isn't English, whichever side is studied. The Spanish course and
 * the one that teaches English to Spanish speakers both lead to "spanish", so both check the same
 * translations.
 */
const otherFolder = ({ study, own }: Course) => (study.folder === 'english' ? own.folder : study.folder)

/** Rows that answer to no English row, or answer twice. */
function checkSources(course: Course): string[] {
  const folder = otherFolder(course)
  const problems: string[] = []
  for (const list of ['commonWords', 'verbs', 'numbers'] as MeaningList[]) {
    const { meanings } = readMeanings(list)
    const keys = new Set(meanings.map(meaning => meaning.key))
    for (const { place, tags } of meanings) problems.push(...checkTags(place, tags, list))
    for (const key of repeated(meanings.map(meaning => meaning.key))) problems.push(`english/${list}.txt: "${key}" stands there twice`)
    // The translations are kept by key, where a second row can't stand beside the first. Doubled
    // rows therefore come as a list of their own.
    const { translations, repeated: twice } = readTranslations(`${folder}/${list}.txt`)
    for (const { place, text } of twice) problems.push(`${place}: "${text}" is translated twice`)
    for (const [key, { place, study, own, tags }] of translations) {
      problems.push(...checkTags(place, tags, list))
      if (!keys.has(key)) problems.push(`${place}: english/${list}.txt has no "${key}"`)
      else if (!study || !own) problems.push(`${place}: "${key}" has no translation`)
    }
  }
  problems.push(...findJoinedNouns(folder))
  if (isOffered(course)) problems.push(...findUntaught())
  const sentences = new Set(readEnglishSentences().sentences.map(sentence => sentence.key))
  for (const [key, { place }] of readOtherSentences(folder).sentences)
    if (!sentences.has(key)) problems.push(`${place}: english/sentences.txt has no "${key}"`)
  if (course.study.folder === 'english') {
    // Prompts and points are translated in the same file, so both count as known keys.
    const prompts = new Set(readGrammar('english').rows.flatMap(row => [row.prompt, row.point]))
    for (const prompt of readGrammarTranslations(folder).translations.keys())
      if (!prompts.has(prompt)) problems.push(`${rowOf(`${folder}/englishGrammar.txt`, prompt)}: english/grammar.txt has no "${prompt}"`)
  }
  return problems
}

function checkWords(course: Course, vocab: Vocab): string[] {
  const folder = otherFolder(course)
  // These names do double duty: they are the names of the files and the keys of `least`.
  const lists = { commonWords: vocab.commonWordsList, verbs: vocab.verbsList, numbers: vocab.numbersList }
  return Object.entries(lists).flatMap(([name, list]) => {
    const file = `${folder}/${name}.txt`
    const sections = items(list)
    const problems = checkCounts(file, sections, least[name as keyof typeof lists])
    sections.forEach((words, section) => {
      if (!hasEnoughUnlike(words)) problems.push(`${file}, section ${section}: fewer than ${UNLIKE} items that can stand side by side`)
    })
    return problems
  })
}

function checkPromise(course: Course, { commonWordsList, verbsList }: Vocab): string[] {
  const verbs = items(verbsList)
  return items(commonWordsList).flatMap((words, section) => {
    // With 25 words and 12 verbs the first section has 37 of its 40 and is named. A section beyond
    // the end of `promisedWords` needs nothing.
    const [count, needed] = [words.length + (verbs[section]?.length ?? 0), promisedWords[section] ?? 0]
    return count < needed ? [`${otherFolder(course)}, section ${section}: ${count} words and verbs, ${needed} promised`] : []
  })
}

/** All that can be practised: words, verbs, numbers, sentences and grammar. */
function checkTotal(course: Course, vocab: Vocab): string[] {
  const lists = [vocab.commonWordsList, vocab.verbsList, vocab.numbersList, vocab.sentencesList, vocab.grammarList]
  // `items` opens each list into sections and `flat` opens the sections, so the length counts
  // single items without section headers.
  const total = lists.flatMap(items).flat().length
  return total < PROMISED_ITEMS ? [`${otherFolder(course)}: ${total} things to practise, ${PROMISED_ITEMS} promised`] : []
}

/** Takes items in order that are no pair of one taken before, until there are enough. */
function hasEnoughUnlike(words: WordRecord[]): boolean {
  // A word is compared with all that were taken, at most eight, since the ninth ends the search. A
  // yes is proof that nine such words exist; what is taken depends on the order of the words.
  const taken: WordRecord[] = []
  for (const word of words) {
    if (!taken.some(other => areAlike(word, other))) taken.push(word)
    if (taken.length === UNLIKE) return true
  }
  return false
}

function checkCounts(file: string, sections: WordRecord[][], needed: number): string[] {
  // With a wrong number of sections their indexes say little, so this one complaint replaces the
  // counts of each.
  if (sections.length !== SECTIONS) return [`${file}: ${sections.length} sections`]
  return sections.flatMap((words, section) =>
    words.length < needed ? [`${file}, section ${section}: ${words.length} items, ${needed} needed`] : [],
  )
}

const checkTags = (place: string, tags: string[], list: string) =>
  tags.filter(tag => !tagsOf[list]?.has(tag)).map(tag => `${place}: there is no tag "${tag}" here`)

function checkSentences(course: Course, vocab: Vocab): string[] {
  const file = `${otherFolder(course)}/sentences.txt`
  const sections = items(vocab.sentencesList)
  // An offered course needs 150 sentences in each section, any other 6.
  const problems = checkCounts(file, sections, (isOffered(course) ? promised : least).sentences)
  for (const text of repeated(sections.flat().map(textOf))) problems.push(`${file}: "${text}" stands there twice`)
  for (const sentence of sections.flat()) {
    // Looking up its row takes long: only a slip is worth it.
    const name = () => `${rowOf(file, textOf(sentence))}: "${textOf(sentence)}"`
    const parts = [sentence.spanish].flat()
    // Parts and fillers count together: a sentence of four parts needs six fillers.
    const tiles = parts.length + (sentence.options?.length ?? 0)
    if (parts.length < 2 || parts.length > 10) problems.push(`${name()} has ${parts.length} parts; 2 to 10 fit`)
    if (tiles < 10) problems.push(`${name()} has ${tiles} tiles with its fillers; 10 are needed`)
    // The last part is left out, as nothing follows it. Languages written without blanks between
    // words skip this rule.
    if (!course.study.joined && parts.slice(0, -1).some(part => !part.endsWith(' ')))
      problems.push(`${name()}: a part doesn't end in a blank`)
    // Case doesn't count, nor do the blanks around a part, so a filler can't pass as new by a
    // capital letter alone.
    const twice = (sentence.options ?? []).filter(option => parts.some(part => part.trim().toLowerCase() === plainOf(option).toLowerCase()))
    if (twice.length > 0) problems.push(`${name()}: the filler "${twice[0]}" is a part of the sentence`)
    const trap = findTrap(course, sentence)
    if (trap) problems.push(`${name()}: the filler "${trap}" makes another right sentence`)
  }
  // These two go through the rows of the source files and not the built sentences, so they stand
  // outside the loop.
  return [...problems, ...checkOrders(course), ...checkAddress(course)]
}

/** Sentences that `address.txt` makes for others must speak to nobody else. */
const checkAddress = ({ study }: Course): string[] =>
  study.folder === 'english'
    ? []
    : [...readOtherSentences(study.folder).sentences].flatMap(([english, { parts, others, wordings, place }]) =>
        [parts.join(' '), ...others.map(order => order.join(' ')), ...wordings]
          .flatMap(text => mixedForms(text, english, study))
          .map(made => `${place}: ${study.folder}/address.txt makes "${made}" of it, which speaks to two`),
      )

/** A wrong tile of which the question itself would make a right sentence. */
function findTrap(course: Course, sentence: WordRecord): string | undefined {
  const { box, alt } = buildSentence({ language: course.id, question: [sentence] }, 0, () => 0)
  // Each further order that counts as right is laid with the tiles of the box. A part that finds
  // no tile there must come from a filler, and the first such part is enough.
  return alt.flatMap(order => findStranger(order, box) ?? [])[0]?.trim()
}

/** What the rows name as another order must come from the tiles of the sentence itself. */
function checkOrders(course: Course): string[] {
  const studiesEnglish = course.study.folder === 'english'
  // English sentences come as a list, those of other languages as a map by English key, of which
  // only the values matter here.
  const rows = studiesEnglish ? readEnglishSentences().sentences : [...readOtherSentences(course.study.folder).sentences.values()]
  return rows.flatMap(({ parts, others, place }) =>
    others.flatMap(order => {
      // For "Tengo un gato." with the other order "Un gato tiene.", the parts "un" and "gato" find
      // their tiles and "tiene." doesn't, so it is named.
      const strange = findStranger(order, parts)
      return strange ? [`${place}: "${parts.join(' ')}": "${strange}" of another order isn't among its tiles`] : []
    }),
  )
}

/** A colon stays on its tile. */
const plain = (text: string) => text.replace(/[^\P{P}:]|\s/gu, '').toLowerCase()

/** A part of another order for which the sentence has no tile, or no second one. */
function findStranger(order: string[], parts: string[]): string | undefined {
  // Case, blanks and punctuation other than the colon are dropped on both sides, so "Gato." at the
  // end of one order fits the tile "gato " of another.
  const tiles = parts.map(plain)
  return order.find(part => {
    const at = tiles.indexOf(plain(part))
    // A tile is used up once it is laid. An order that says "la" twice needs two such tiles, and
    // with only one the second "la" is the stranger.
    if (at >= 0) tiles.splice(at, 1)
    return at < 0
  })
}

function checkGrammar(course: Course, vocab: Vocab): string[] {
  const file = `${course.study.folder}/grammar.txt`
  const sections = items(vocab.grammarList)
  // In an English course the exercises stand in the English file, but their translations in that
  // of the player's language. Complaints about counts and translations therefore name `where`,
  // those about the exercise itself the row in `file`.
  const where = course.study.folder === 'english' ? `${course.own.folder}/englishGrammar.txt` : file
  const problems = checkCounts(where, sections, (isOffered(course) ? promised : least).grammar)
  for (const prompt of repeated(sections.flat().map(item => String(item.english)))) problems.push(`${file}: "${prompt}" stands there twice`)
  // If a prompt stands there twice, the later row gives the place for both.
  const places = new Map(readGrammar(course.study.folder).rows.map(row => [row.prompt, row.place]))
  for (const item of sections.flat()) {
    const name = `${places.get(String(item.english))}: "${item.english}"`
    // A run of underscores is one gap, so "___ gato" has one of length 3 and passes. "__ gato"
    // also has one, but it is too short.
    const gaps = String(item.english).match(/_+/g) ?? []
    if (gaps.length !== 1 || !/^_{3,5}$/.test(gaps[0] ?? '')) problems.push(`${name} needs one gap of 3 to 5 underscores`)
    // Two shapes are possible. With a single text, the answer is a string and the wrong forms
    // stand in `options`; otherwise `spanish` itself is the list of all four forms.
    if (course.study.singleGrammarText) {
      if (typeof item.spanish !== 'string' || !item.spanish) problems.push(`${name} needs one answer`)
      // The answer is counted with its options, so four different forms mean three options that
      // differ from it and from each other.
      if (course.study.hasSynonyms && new Set([item.spanish, ...(item.options ?? [])]).size !== 4)
        problems.push(`${name} needs four different forms`)
    } else if (new Set([item.spanish].flat().filter(Boolean)).size !== 4 || item.spanish.length !== 4)
      problems.push(`${name} needs four different forms`)
    if (!item.translated) problems.push(`${name} has no translation in ${where}`)
    if (!item.englishAnswer) problems.push(`${name}: its translation in ${where} names no answer, in brackets or behind a bar`)
    problems.push(...checkTags(name, item.tags ?? [], 'grammar'))
  }
  return problems
}

/** Korean writes its letters as syllables. */
const takeApart = (text: string) => text.normalize('NFKD')

function checkLetters(course: Course, vocab: Vocab): string[] {
  if (!course.study.letters) return []
  const file = `${course.study.folder}/letters.txt`
  // A course that should have letters but got no list counts as having none, and the complaint
  // about their number follows.
  const letters = vocab.lettersList?.flatMap(section => section.words).filter(row => !row.sectionHeader) ?? []
  const problems = letters.length < 10 ? [`${file}: ${letters.length} letters`] : []
  for (const letter of repeated(letters.map(textOf))) problems.push(`${file}: "${letter}" stands there twice`)
  // A second meaning that breaks off after " in " counts as an empty cell. For the rest, letter
  // and word are taken apart before they are compared: "가" becomes the signs for "ㄱ" and "ㅏ", so
  // the letter "ㄱ" is found in it, which the whole syllable wouldn't show.
  for (const { spanish, spanish2, english, english2 } of letters) {
    if (!spanish || !spanish2 || !english || english2?.endsWith(' in '))
      problems.push(`${rowOf(file, String(spanish))}: "${spanish}" lacks a cell`)
    else if (!takeApart(spanish2).includes(takeApart(String(spanish))))
      problems.push(`${rowOf(file, spanish2)}: "${spanish2}" doesn't hold the letter "${spanish}"`)
  }
  return problems
}

function checkReadings(course: Course, { commonWordsList, numbersList, verbsList, sentencesList, grammarList }: Vocab): string[] {
  // The words without a reading belong to no single row, so the complaint names only the file
  // where one can be added.
  const { unread } = readWords(course, [commonWordsList, numbersList, verbsList, sentencesList, grammarList])
  return unread.map(word => `${course.study.folder}/readings.txt: "${word}" has no reading`)
}

function checkBooks(course: Course, { books, questions }: Books): string[] {
  const sources = readCourseBooks(course)
  const file = `${otherFolder(course)}/${course.study.folder === 'english' ? 'englishBooks' : 'books'}.txt`
  const needed = isOffered(course) ? promised.books : 12
  const problems = books.length < needed ? [`${file}: ${books.length} books, ${needed} needed`] : []
  // Counts all books up to a grade, so the two of grade 0 also count among the eleven up to grade
  // 3.
  const upTo = (grade: number) => books.filter(book => book.grade <= grade).length
  if (upTo(0) < 2) problems.push(`${file}: two books of grade 0 needed`)
  if (upTo(3) < 11) problems.push(`${file}: eleven books up to grade 3 needed`)
  for (const name of repeated(books.map(book => book.name))) problems.push(`${file}: two books are called "${name}"`)
  // The index is the id of a book. `sources`, `books` and `questions` agree on it because they
  // come from the same files in the same order.
  books.forEach((book, id) => {
    const name = `${sources[id]?.place}: "${book.name}"`
    if (!book.name || !book.about || book.name === 'vocab') problems.push(`${name} needs a name of its own and a line "about: …"`)
    // Grades may repeat but not fall: 0, 1, 1, 3 passes, while in 0, 2, 1 the third book is named.
    // The condition is negated as a whole so that a grade that isn't a number fails too, as no
    // comparison with it holds.
    if (!(book.grade >= (books[id - 1]?.grade ?? 0) && book.grade < SECTIONS)) problems.push(`${name}: its grade isn't in rising order`)
    if (book.image && !pictures.includes(book.image)) problems.push(`${name}: there is no picture "${book.image}"`)
    problems.push(...checkText(sources[id]))
    const asked = questions[id] ?? []
    if (asked.length < 3) problems.push(`${name} has ${asked.length} questions, 3 needed`)
    for (const { question, answers, reward } of asked) {
      if (!question) problems.push(`${name}: a question has no text in ${file}`)
      if (answers.length === 0 || answers.some(answer => !answer || answer !== answer.toLowerCase()))
        problems.push(`${name}: the answers to "${question}" must be there and in lower case`)
      // Written as "not above zero" so that an amount that isn't a number is caught along with 0.
      if (!rewards.includes(reward.type) || !(reward.amount > 0)) problems.push(`${name}: "${question}" has no reward such as "2 coins"`)
    }
  })
  return problems
}

/** Each question takes the word that the lists teach for its answer, also in Latin letters as they show it. */
function checkAnswers(course: Course, vocab: Vocab, { books, questions }: Books): string[] {
  // English courses have nothing to compare, since their books take over the English answers
  // anyway.
  if (course.study.folder === 'english' || !isOffered(course)) return []
  // Both calls come before the loop because they hand over the lists and readings under the course
  // id with which words are romanized and answers judged below.
  bringLists(course.id, vocab)
  bringReadings(course.id, vocab.readings)
  const words = [vocab.commonWordsList, vocab.verbsList, vocab.numbersList].flatMap(items).flat()
  const sources = readCourseBooks(course)
  return readEnglishAnswers().flatMap((asked, id) =>
    asked.flatMap((english, index) => {
      const answers = questions[id]?.[index]?.answers ?? []
      // Only English answers that this language also accepts tell which taught words are meant.
      // With "bread" in English and "pan / bread" here, "bread" remains, and each word taught for
      // it must be accepted.
      const meanings = english.filter(answer => answers.includes(answer))
      // A word taught with several meanings counts by any of them: "sky, heaven" answers to "sky"
      // as well as to "heaven".
      const taught = words.filter(word =>
        String(word.english)
          .split(', ')
          .some(meaning => meanings.includes(meaning.toLowerCase())),
      )
      return taught.flatMap(({ spanish, shown = spanish, english }) => {
        const word = plainOf(String(shown))
        // The word must be accepted as it is shown and in Latin letters. An empty romanization is
        // skipped.
        const isRefused = [word, romanizeWord(word, course.id)].some(text => text && !answersBook(text, answers, course.id, books[id]))
        // The row is there whenever this point is reached: a question missing from this course has
        // no answers, so no meanings and no taught words.
        const { place } = sources[id]!.questions[index]!
        return isRefused ? [`${place}: "${word}" is no answer, though the lists teach it for "${english}"`] : []
      })
    }),
  )
}

const isRow = (row: BookRow | 'gap'): row is BookRow => row !== 'gap'
const place = (line?: Line) => line?.place ?? 'nowhere'

/** Each entry of a text has its translation. */
function checkText(book?: BookPair): string[] {
  return (book?.rows ?? []).filter(isRow).flatMap(({ text, gloss }) => {
    const words = entries(text)
    const translations = entries(gloss)
    // The numbers must agree, because words and glosses are paired by index when the book is
    // built. "This is | a wolf." against "Este es un lobo." is 2 against 1. A line without any
    // translation counts 0 there, at "nowhere".
    if (words.length !== translations.length)
      return [`${place(text)} has ${words.length} entries, its translation at ${place(gloss)} has ${translations.length}`]
    return [...words, ...translations].some(entry => !entry)
      ? [`${place(text)} or its translation at ${place(gloss)} has an empty entry`]
      : []
  })
}

/** English rows that every language should have and this one lacks. */
export function findGaps(folder: string): string[] {
  // Only rows marked as core are asked for; others may lack a translation. `findProblems` doesn't
  // report these gaps, so a caller has to ask for them.
  const gaps = (['commonWords', 'verbs', 'numbers'] as MeaningList[]).flatMap(list => {
    const { translations } = readTranslations(`${folder}/${list}.txt`)
    return readMeanings(list)
      .meanings.filter(({ core, key }) => core && !translations.has(key))
      .map(({ key }) => `${folder}/${list}.txt lacks "${key}"`)
  })
  const { sentences } = readOtherSentences(folder)
  const lacking = readEnglishSentences().sentences.filter(({ core, key }) => core && !sentences.has(key))
  return [...gaps, ...lacking.map(({ key }) => `${folder}/sentences.txt lacks "${key}"`)]
}
