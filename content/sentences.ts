import { everyWording } from '../src/questions/everyWording'
import { plainOf, tileText } from '../src/questions/written'
import type { CourseList, WordRecord } from '../src/rules/course/courseRecords'
import { toOthers } from './address'
import type { Course, Language } from './courses'
import { withSameWords } from './sameWords'
import { headerRow, sections } from './sections'
import { cells, type Header, readHeader, readLines, splitPair } from './textFiles'
import { asTiles, layTiles, type Tile, tileOf } from './tiles'
import { asHeard } from './words'
import { addKana, addStress, plainStress, withoutCapital } from './writing'

/** The most tiles that a sentence question lays out. */
const TILES = 10

type Sentence = {
  parts: string[]
  /** The same with the endings that women use, "видел(а)", and a small letter in front where the row has one. */
  marked: string[]
  own: string[]
  fillers: string[]
  others: string[][]
  /** What is right besides, as whole sentences: in the language of the row, and in English for those who study that. */
  wordings: string[]
  englishWordings: string[]
  place: string
}
type EnglishSentence = Sentence & { key: string; section: number; core: boolean }

/** "Я потерял(а) ключи." */
const endings = /(?<=[\p{L}\p{M}])\([^)]*\)/gu
const withCapital = (text: string) =>
  text.replace(/^([^\p{L}]*)(\p{L})/u, (_, signs: string, letter: string) => signs + letter.toUpperCase())

/**
 * "Parts of_a sentence. | As its speakers spell it. + further tiles ~ Another order." Words joined by "_" make one tile,
 * and the second spelling is for languages that learners first meet in a simpler script. "(I) know." may go without "I".
 */
function readSentence(text: string, place: string): Sentence {
  const [main = '', ...additions] = text.split(/\s(?=[+~]\s)/)
  const after = (mark: string) => additions.filter(piece => piece.startsWith(mark)).map(piece => piece.slice(2).trim())
  const split = (sentence: string) =>
    sentence
      .split(/\s+/)
      .filter(Boolean)
      .map(part => part.replaceAll('_', ' '))
  const [given = '', own] = cells(main)
  const asked = withCapital(plainStress(given.replace(endings, '')))
  const study = asked.replace(/[()]/g, '')
  const needless = Array.from(asked.matchAll(/\(([^)]*)\)/g), ([, words = '']) => split(words).map(bare))
  const [parts = [], ...others] = leaveOut(needless, [split(study), ...after('~').map(split)])
  const marked = split(given.replace(/(^|[\s¿¡])\(([^)]*)\)/g, '$1$2'))
  return {
    parts,
    marked,
    own: own ? split(own) : parts,
    fillers: after('+').flatMap(split),
    others,
    wordings: [],
    englishWordings: [],
    place,
  }
}

/** Adds each order again without the words that it may go without. */
function leaveOut(needless: string[][], orders: string[][]): string[][] {
  const without = (words: string[]) => (order: string[]) => {
    const at = order.findIndex((_, start) => words.every((word, place) => bare(order[start + place] ?? '') === word))
    return at < 0 ? [] : [order.toSpliced(at, words.length)]
  }
  let all = orders
  for (const words of needless) all = [...all, ...all.flatMap(without(words))]
  const texts = all.map(order => order.map(bare).join(' '))
  return all.filter((_, index) => texts.indexOf(texts[index]!) === index)
}

export function readEnglishSentences(): { sentences: EnglishSentence[]; headers: Header[] } {
  const sentences: EnglishSentence[] = []
  const headers: Header[] = []
  let section = 0
  for (const line of readLines('english/sentences.txt')) {
    const header = readHeader(line)
    if (header) {
      headers.push(header)
      section = header.section
    } else if (line.text) {
      const core = line.text.startsWith('* ')
      const sentence = readSentence(core ? line.text.slice(2) : line.text, line.place)
      sentences.push({ ...sentence, key: sentence.parts.join(' '), section, core })
    }
  }
  return { sentences, headers }
}

export function readOtherSentences(folder: string): { sentences: Map<string, Sentence>; headers: Header[] } {
  const sentences = new Map<string, Sentence>()
  const headers: Header[] = []
  let last: Sentence | undefined
  for (const line of readLines(`${folder}/sentences.txt`)) {
    const header = readHeader(line)
    if (header) headers.push(header)
    else if (line.text.startsWith('= ')) last?.wordings.push(...line.text.slice(2).split(' / '))
    else if (line.text.endsWith(' =')) last?.englishWordings.push(...line.text.slice(0, -2).split(' / '))
    else if (line.text) {
      const [key, text = ''] = splitPair(line.text)
      last = readSentence(text, line.place)
      sentences.set(key, last)
    }
  }
  return { sentences, headers }
}

/** Every part but the last ends in a blank, except in languages that write none. */
export const spaced = (parts: string[], { joined }: Language) =>
  parts.map((part, index) => (joined || index === parts.length - 1 ? part : `${part} `))

export const bare = (text: string) =>
  text
    .replace(/[.,;:!?¿¡"“”«»「」。、，？！…،؟—]|\u0301/gu, '')
    .trim()
    .toLowerCase()

const letters = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '')

/** Each sentence once, whatever its signs. */
function distinct(texts: string[]): string[] {
  const plain = texts.map(text => letters(text).toLowerCase())
  return texts.filter((_, place) => plain.indexOf(plain[place]!) === place)
}

/** The parts in their usual spelling, 犬 for いぬ. Between two words in Chinese characters only a blank tells where a part ends. */
function spellParts({ parts, own }: Sentence): Map<string, string> {
  const runs = own.join(' ').match(/[\p{Script=Han}\d]+|\p{Script=Katakana}+|\p{L}/gu) ?? []
  const readings = runs.map(run => (/[\p{Script=Han}\p{Script=Katakana}\d]/u.test(run) ? '[^|]+' : run))
  const [, ...ends] = new RegExp(`^${readings.join('(\\|?)')}$`, 'u').exec(parts.map(letters).join('|')) ?? []
  const spelt = runs.map((run, index) => run + (ends[index] ?? '')).join('')
  return ends.length > 0 ? new Map(spelt.split('|').map((part, index) => [letters(parts[index] ?? ''), part])) : new Map()
}

/** Each part as it is drawn: with its marks, and with a small letter in front if the word has one elsewhere. */
function drawParts(sentence: Sentence, language: Language, other: Sentence): string[] {
  const spelt = sentence.own === sentence.parts ? undefined : spellParts(sentence)
  const parts = sentence.marked.map((part, place) => {
    const kana = letters(part)
    const characters = spelt?.get(kana)
    const written = characters ? part.replace(kana, addKana(kana, characters) ?? kana) : part
    return beginsSentence(sentence.marked, place) ? withoutCapital(written, language, other.parts.join(' ')) : written
  })
  // An accent may depend on the next word.
  return addStress(parts.join('\n'), language).split('\n')
}

/** Several short sentences can make one question. */
const beginsSentence = (parts: readonly string[], place: number) => place === 0 || /[.!?…:]$/.test(parts[place - 1]!)

/** Nothing where a part is drawn like its plain text in small letters. */
const shownParts = (drawn: string[], parts: string[]) =>
  drawn.some((text, place) => tileText(text) !== tileText(parts[place]!).toLowerCase()) ? { shown: drawn } : {}

/** Said by a woman. */
const withEndings = ({ marked }: Sentence): string[] =>
  marked.some(part => part.search(endings) >= 0) ? [plainStress(marked.join(' ').replace(/[()]/g, ''))] : []

/** Every accepted order as speech recognition writes it. */
function spellOrders(sentence: Sentence): string[] {
  const written = asHeard(sentence.own.join(''))
  const spelt = spellParts(sentence)
  const others = spelt.size > 0 ? sentence.others.map(order => order.map(part => spelt.get(letters(part)) ?? part).join('')) : []
  return [...written, ...others.filter(other => !written.map(letters).includes(other))]
}

/** Many languages have none, so that "the" would fit as well as "a". */
const articles = new Set(['a', 'an', 'the'])

type Known = {
  /** What says the same as a word, after the lists of the course. */
  alike: (word: string) => string[]
  /** How the lists write it. */
  shown: (word: string) => string | undefined
}

export function buildSentences(course: Course, pronouns: Record<string, true>, { alike, shown }: Known): CourseList {
  const studiesEnglish = course.study.folder === 'english'
  const { sentences, headers } = readEnglishSentences()
  const other = readOtherSentences(studiesEnglish ? course.own.folder : course.study.folder)
  const pairs = sentences.flatMap(sentence => {
    const translation = other.sentences.get(sentence.key)
    if (!translation?.parts.length) return []
    const [study, own] = studiesEnglish ? [{ ...sentence, wordings: translation.englishWordings }, translation] : [translation, sentence]
    return [{ study, own, section: sentence.section }]
  })

  const same = withSameWords(course.study)
  const drawn = new Map(pairs.map(({ study, own }) => [study, drawParts(study, course.study, own)]))
  const tiles = new Map([...drawn.values()].flat().map(part => [bare(plainOf(part)), tileText(part)]))
  /** A filler in kana among characters would tell that it is none of the sentence. */
  const drawFiller = (filler: string) =>
    addStress(course.study.joined ? (tiles.get(bare(filler)) ?? shown(bare(filler)) ?? filler) : filler, course.study)
  const rows = pairs.map(({ study, own, section }, index): WordRecord => {
    const neighbours = [...pairs.slice(index + 1), ...pairs.slice(0, index)].filter(pair => pair.section === section)
    const isJoined = course.study.joined
    const whole = course.study.joined ? study.own.join('') : study.parts.join(' ')
    const inOrder = [whole, ...(study.own === study.parts ? study.others.map(order => order.join(isJoined ? '' : ' ')) : [])]
    const prompt = own.parts.join(' ')
    const withSame = (text: string) => same(text, prompt)
    const addressed = [...inOrder, ...study.wordings].flatMap(text => toOthers(text, prompt, course.study))
    const further = distinct([...study.wordings, ...addressed, ...inOrder.filter(text => withSame(text) !== text)].map(withSame))
    const wordings = further.flatMap(everyWording).map(wording => asTiles(wording, isJoined))
    const ownTiles = [...tilesOfParts(study, isJoined), ...study.fillers.map(filler => tileOf(filler, isJoined))]
    const laid = wordings.map(wording => layTiles(wording, ownTiles))
    const fillers = fillUp(
      study,
      neighbours.map(pair => drawn.get(pair.study)!),
      word => Object.hasOwn(pronouns, word) || (studiesEnglish && articles.has(word)),
      alike,
      filler => {
        const tile = tileOf(filler, isJoined)
        const makesSentence = wordings.some(
          (wording, place) =>
            !laid[place] && tile.spellings.some(spelling => wording.includes(spelling)) && layTiles(wording, [...ownTiles, tile]),
        )
        if (!makesSentence) ownTiles.push(tile)
        return makesSentence
      },
    )
    const orders = withOrders(study, laid)
    const spoken = [...(study.own !== study.parts ? spellOrders(study) : []), ...withEndings(study)]
    // An order that the tiles allow counts when said as well.
    const said = further.filter(wording => study.own !== study.parts || !laid[wordings.indexOf(asTiles(wording, isJoined))])
    return {
      type: 'sentences',
      spanish: spaced(study.parts, course.study),
      ...shownParts(drawn.get(study)!, study.parts),
      english: spaced(own.own, course.own),
      options: fillers.map(drawFiller),
      ...(spoken.length > 0 && { pairs: spoken }),
      ...(said.length > 0 && { wordings: said }),
      ...(orders.length > 0 && { alt: orders.map(parts => spaced(parts, course.study)) }),
      grade: section,
      word: 'empty.mp3',
    }
  })
  return sections((studiesEnglish ? other.headers : headers).map(headerRow), rows)
}

/** The right tiles, each also in its usual spelling. */
function tilesOfParts(sentence: Sentence, isJoined?: boolean): Tile[] {
  const spelt = sentence.own === sentence.parts ? undefined : spellParts(sentence)
  return sentence.parts.map(part => {
    const characters = spelt?.get(letters(part))
    return { text: part, spellings: [part, ...(characters ? [characters] : [])].map(spelling => asTiles(spelling, isJoined)) }
  })
}

/** Adds the wordings that the tiles allow to the other orders. A short one goes first: it would never end behind a longer one. */
function withOrders({ parts, others }: Sentence, laid: (Tile[] | undefined)[]): string[][] {
  const all = [parts, ...others, ...laid.flatMap(tiles => (tiles?.length ? [tiles.map(({ text }) => text)] : []))]
  const texts = all.map(order => order.map(bare).join(' '))
  const [, ...orders] = all.filter((_, index) => texts.indexOf(texts[index]!) === index)
  return orders.sort((one, other) => one.length - other.length)
}

/**
 * Adds words of the neighbours to a sentence's own fillers until the board is full. A pronoun could stand before the
 * verb, and a word of like meaning in the place of the right one: neither would be a fair trap. No filler may make
 * another right sentence with the rest.
 */
function fillUp(
  sentence: Sentence,
  neighbours: string[][],
  isPronoun: (word: string) => boolean,
  alike: (word: string) => string[],
  makesSentence: (filler: string) => boolean,
): string[] {
  const own = sentence.parts.map(bare)
  const refused = new Set([...own, ...own.flatMap(alike), ...sentence.others.flat().map(bare)])
  const fillers = [...sentence.fillers]
  for (const filler of fillers) refused.add(bare(plainOf(filler)))
  const longest = Math.max(0, ...neighbours.map(parts => parts.length))
  for (let turn = 0; turn < longest; turn++) {
    for (const [index, parts] of neighbours.entries()) {
      if (own.length + fillers.length >= TILES) return fillers
      const part = parts[(turn + index) % parts.length] ?? ''
      const word = bare(plainOf(part))
      if (!word || refused.has(word) || isPronoun(word)) continue
      refused.add(word)
      if (makesSentence(part)) continue
      fillers.push(tileText(part))
    }
  }
  return fillers
}
