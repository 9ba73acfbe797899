import { type Lists, listsOf } from './courseInUse'
import type { Word } from './heardWord'
import { usualCharacters } from './languages/japanese'
import { allNames } from './people'

export const toHiragana = (text: string): string =>
  text.replace(/[\u30a1-\u30f6]/g, letter => String.fromCharCode(letter.charCodeAt(0) - 0x60))

const numerals = '〇一二三四五六七八九'
const units = new Map([...'十百千万億'].map((sign, place) => [sign, [10, 100, 1000, 1e4, 1e8][place]!]))

/** 1万, 十二 and 千九百 in figures. */
function figuresOf(run: string): string {
  let [total, section, last] = [0, 0, 0]
  for (const [part] of run.matchAll(/\d+|\D/g)) {
    const unit = units.get(part)
    if (unit === undefined) last = /\d/.test(part) ? Number(part) : last * 10 + numerals.indexOf(part)
    else if (unit < 1e4) [section, last] = [section + (last || 1) * unit, 0]
    else [total, section, last] = [total + (section + last || 1) * unit, 0, 0]
  }
  return String(total + section + last)
}

const characters = /[\p{Script=Han}々ヶ]/u
const spelt = /([\p{Script=Han}々ヶ]+)《([^》]*)》/gu
const usual = /([\p{Script=Han}々]+)(\p{Script=Hiragana}+)/gu
/** 私は and 私の, or a run of characters or katakana, or a figure, with the hiragana behind it. Behind katakana only particles belong to them. */
const phrase = new RegExp(
  [
    `(?:${allNames('Japanese').join('|')})[はがの]`,
    '[\\p{Script=Katakana}ー]+(?![\\p{Script=Katakana}ーはがをにでとのもへやかだなよねさ])',
    '(?:[\\p{Script=Han}々ヶ\\d]+|[\\p{Script=Katakana}ー]+)\\p{Script=Hiragana}*',
    '\\p{Script=Hiragana}+',
    '[^\\p{Script=Hiragana}]',
  ].join('|'),
  'gu',
)
/** は and が come and go in speech, and so do です behind い and the small words at the end of a sentence. */
const small = '[はが]|(?<=い)です(?:よね|ね|よ)?|(?<=[すたんいだ])(?:よね|ね|よ)'
const smallEnd = new RegExp(`(?<=.)(?:${small})$`)
const smallNext = new RegExp(small, 'y')
const signs = /[\s。、「」？！?!.,…～]/g
const numbers = /[\d〇一二三四五六七八九十百千万億]+/g

/** `isBare`: no small word stood behind it. */
type Phrase = Word & { isBare?: boolean }

/** The parts of a Japanese text, each with what belongs to it: 犬・水を・飲みます. */
export const phrasesOf = (text: string): Phrase[] =>
  (text.normalize('NFKC').replace(signs, '').match(phrase) ?? []).map(part => {
    const full = toHiragana(part)
    const bare = full.replace(smallEnd, '')
    return { text: bare, sound: bare.replace(numbers, figuresOf), isBare: bare === full }
  })

let readings: ReadonlyMap<string, ReadonlySet<string>> = new Map()
let readFrom: Lists | undefined

/** How characters are read: what stands over them anywhere in the course, and some that it lacks. */
function readingsOf(run: string): ReadonlySet<string> | undefined {
  const lists = listsOf('Japanese')
  if (lists !== readFrom || !readings.size) {
    readFrom = lists
    readings = collectReadings(lists)
  }
  return readings.get(run)
}

function collectReadings(lists?: Lists): Map<string, Set<string>> {
  const found = new Map<string, Set<string>>()
  const add = (texts: string, pattern: RegExp) => {
    for (const [, run = '', kana = ''] of texts.matchAll(pattern)) {
      const known = found.get(run) ?? new Set()
      found.set(run, known.add(toHiragana(kana.trim())))
    }
  }
  const { commonWordsList = [], verbsList = [], numbersList = [], sentencesList = [], grammarList = [] } = lists ?? {}
  const items = [commonWordsList, verbsList, numbersList, sentencesList, grammarList].flat().flatMap(({ words }) => words)
  const texts = items.flatMap(({ shown = [], options = [], spanish, english }) => [shown, options, spanish, english].flat())
  add([...new Set(texts.join('\n').match(spelt))].join(''), spelt)
  add(usualCharacters, usual)
  return found
}

/** Stand between phrases: a small word was there, or none. */
const [SMALL, NONE] = ['～', '＿']

/**
 * Whether a text can be read as these kana, or as the same characters. Recognisers write in characters of their choice. Who says an answer may
 * leave out its small words, and を. Another particle in the place of を is wrong.
 */
export function canBeRead(text: string, kana: string, mayLackWords = false): boolean {
  const isRead = (at: number, place: number): boolean => {
    const sign = text[at]
    if (sign === undefined) return place === kana.length
    if (sign === SMALL || sign === NONE) return isReadBehind(at + 1, place, sign === NONE)
    if (!characters.test(sign)) return kana[place] === sign && isRead(at + 1, place + 1)
    let end = at
    while (characters.test(text[end] ?? '')) end++
    while (end > at && !readingsOf(text.slice(at, end))) end--
    const goesOn = (from: number, next: number) =>
      mayLackWords && text[from] !== SMALL && text[from] !== NONE ? isReadBehind(from, next, true) : isRead(from, next)
    if (kana[place] === sign) return goesOn(at + 1, place + 1)
    const found = [...(readingsOf(text.slice(at, end)) ?? [])]
    return found.some(reading => kana.startsWith(reading, place) && goesOn(end, place + reading.length))
  }
  const isReadBehind = (at: number, place: number, mayLackObject: boolean): boolean => {
    smallNext.lastIndex = place
    const lost = smallNext.exec(kana)?.[0] ?? (mayLackObject && kana[place] === 'を' ? 'を' : '')
    return isRead(at, place) || (lost !== '' && isRead(at, place + lost.length))
  }
  return isRead(0, 0)
}

const greater = [...units].filter(([, value]) => value < 1e8).reverse()

/** 12 as 十二, which has a reading. */
function inCharacters(value: number): string {
  const [sign, unit] = greater.find(([, least]) => value >= least) ?? []
  if (!sign || !unit) return value ? numerals[value]! : ''
  const times = Math.floor(value / unit)
  return (times > 1 || unit === 1e4 ? inCharacters(times) : '') + sign + inCharacters(value % unit)
}

export function phrasesCanBeRead(phrases: readonly Phrase[], kana: string): boolean {
  const written = phrases.map(
    ({ text, isBare }) => text.replace(/\d{1,8}/g, digits => inCharacters(Number(digits))) + (isBare ? NONE : SMALL),
  )
  return canBeRead(written.join(''), kana, true)
}
