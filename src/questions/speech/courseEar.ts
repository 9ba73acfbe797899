import type { CourseList, WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import { normalizeCharacters } from '../textForms'
import { plainSentence } from '../written'
import { type Lists, listsOf } from './courseInUse'
import { Figures } from './figures'
import { listed, type Word } from './heardWord'
import { phrasesOf } from './japaneseEar'
import { type Sounds, soundsOf } from './sounds'
import { ThaiWords } from './thaiWords'

const none: Lists = { commonWordsList: [], numbersList: [], verbsList: [], sentencesList: [], grammarList: [] }

const itemsOf = (...lists: CourseList[]): WordRecord[] =>
  lists.flat().flatMap(({ words }) => words.filter(({ sectionHeader }) => !sectionHeader))

const formsOf = ({ spanish, pairs = [] }: WordRecord): string[] => [joinParts(spanish), ...pairs]

/** Blanks and signs, but no end of a line. Phones find them in a whole course thirty times as fast as all that isn't a letter. */
const marks = /[\t !-/:-@[-`{-©«-¹»-¿\u2000-\u206f、-〟・！-／：-？～]+/g

/** 1.912 is one number, and so is 8:00. Between figures and letters a word ends: 2h10. */
const partFigures = (text: string): string =>
  text
    .replace(/(\d)[\s.,'](?=\d{3}(?!\d))/g, '$1')
    .replace(/(\d):00\b/g, '$1')
    .replace(/(\d)(?=\p{L})|(\p{L})(?=\d)/gu, '$1$2 ')

/** The groups in which each article stands: "der" is one for men, and one for women. */
function groupsOf(articles = ''): ReadonlyMap<string, readonly number[]> {
  const groups = new Map<string, number[]>()
  for (const [number, group] of articles.split('/').entries())
    for (const word of listed(group)) groups.set(word, [...(groups.get(word) ?? []), number])
  return groups
}

const isIn =
  (groups: readonly number[] = []) =>
  (group: number) =>
    groups.includes(group)

/** Hears a text as somebody would who knows this course and no more. */
export class CourseEar {
  readonly sounds: Sounds
  readonly articles: ReadonlySet<string>
  readonly particles: ReadonlySet<string>
  readonly negations: ReadonlySet<string>
  readonly twos: ReadonlySet<string>
  readonly figures: Figures
  /** Thai and Japanese have no blanks between their words. */
  readonly isUnparted: boolean
  private readonly groups: ReadonlyMap<string, readonly number[]>
  private readonly genders: ReadonlyMap<string, readonly number[]>
  private readonly alike = new Map<string, string>()
  private readonly known = new Map<string, string>()
  private readonly heard = new Map<string, Word[]>()
  private readonly thai: ThaiWords | undefined
  /** The answers of all lists, each on a line. */
  private readonly answers: ReadonlySet<string>

  constructor(
    readonly course: string,
    private readonly lists: Lists = none,
  ) {
    this.sounds = soundsOf(course)
    this.isUnparted = course === 'Thai' || course === 'Japanese'
    for (const group of (this.sounds.alike ?? '').split('/')) {
      const words = listed(group)
      for (const word of words) this.alike.set(word, words[0]!)
    }
    const { articles, genders = articles, particles, negations, links, alike, one, and } = this.sounds
    this.groups = groupsOf(articles)
    this.genders = groupsOf(genders)
    this.articles = new Set(this.groups.keys())
    this.particles = new Set(listed(particles))
    this.twos = new Set(listed(this.sounds.twos))
    this.negations = new Set(listed(negations).map(this.soundOf))
    const items = itemsOf(lists.commonWordsList, lists.verbsList, lists.numbersList)
    const answers = items.flatMap(formsOf).join('\n')
    if (course === 'Thai') this.thai = new ThaiWords([answers, this.texts, particles, negations, links, alike].join('\n'))
    this.answers = new Set(this.plain(answers).split(/ ?\n ?/))
    this.figures = new Figures(this.numberNames(), listed(one).map(this.soundOf), and)
  }

  private numberNames() {
    return itemsOf(this.lists.numbersList).flatMap(item => {
      const figure = [...[item.english].flat(), ...(item.pairs ?? [])].find(form => /^[\d ]+$/.test(form))
      if (!figure) return []
      const value = Number(figure.replaceAll(' ', ''))
      const spelt = formsOf(item).filter(form => !/\d/.test(form))
      return spelt.map(form => ({ sounds: this.split(plainSentence(form)).map(this.soundOf), value })).filter(({ sounds }) => sounds.length)
    })
  }

  /** All sentences and gaps, with their wrong tiles and forms. They are long, and few answers need them. */
  private get texts(): string {
    const { sentencesList, grammarList } = this.lists
    const parts = itemsOf(sentencesList, grammarList).map(({ type, spanish, english, options, alt }) => [
      spanish,
      options,
      alt,
      type === 'grammar' ? english : undefined,
    ])
    return parts.flat(4).join(' ')
  }
  private knownText: string | undefined

  /** Whether a word stands anywhere in the course: then it is no slip of another. */
  isKnown(word: string): boolean {
    this.knownText ??= ` ${this.plain([this.texts.replaceAll('\u0301', ''), ...this.answers].join(' '))} `
    return this.knownText.includes(` ${word} `)
  }

  /** Whether the lists have this text as an answer, perhaps with other small words beside it. */
  isAnswer(text: string, isBare = false): boolean {
    return this.answers.has(isBare ? this.bare(text) : this.plain(text))
  }

  /** A text without the small words in it. */
  bare(text: string): string {
    const plain = this.plain(text)
    const words = this.thai ? this.thai.part(plain) : plain.split(' ')
    return words.filter(word => !this.isSmall(word)).join(this.isUnparted ? '' : ' ')
  }

  areAlikeArticles = (one: string, other: string): boolean => this.groups.get(one)?.some(isIn(this.groups.get(other))) === true

  areOtherGenders = (one: string, other: string): boolean =>
    this.genders.has(other) && this.genders.get(one)?.some(isIn(this.genders.get(other))) === false

  plain = (text: string): string =>
    text
      .toLowerCase()
      .replace(marks, this.isUnparted ? '' : ' ')
      .trim()

  isSmall = (word: string): boolean => this.articles.has(word) || this.particles.has(word)

  soundOf = (word: string): string => {
    const known = this.known.get(word)
    if (known !== undefined) return known
    const sound = this.spell(word)
    this.known.set(word, sound)
    return sound
  }

  private spell(word: string): string {
    if (/\d/.test(word)) return word
    const plain = this.sounds.keepsAccents ? word : String(normalizeCharacters(word))
    const first = this.alike.get(plain) ?? plain
    return (this.sounds.spellings ?? []).reduce((text, [pattern, written]) => text.replace(pattern, written), first) || first
  }

  /** A word alone is understood less well than in a sentence. */
  slur = (sound: string): string => (this.sounds.slurred ? sound.replace(...this.sounds.slurred) : sound)

  private split(text: string): string[] {
    const plain = text
      .normalize('NFC')
      .toLowerCase()
      .replace(/\u0301/g, '')
      .replace(/[’`]/g, "'")
      .replace(/\s*ๆ/g, 'ๆ')
    const full = (this.sounds.contractions ?? []).reduce((rest, [pattern, written]) => rest.replace(pattern, written), plain)
    const words = (/\d/.test(full) ? partFigures(full) : full).replace(marks, ' ').split(/\s+/).filter(Boolean)
    const { thai } = this
    return thai ? words.flatMap(word => thai.part(word)) : words
  }

  /** The words of a text, its numbers in figures. While somebody speaks, recognisers send the same texts again and again. */
  hear(text: string): Word[] {
    const known = this.heard.get(text)
    if (known) return known
    const words =
      this.course === 'Japanese'
        ? phrasesOf(text)
        : this.figures.write(this.split(text).map(word => ({ text: word, sound: this.soundOf(word) })))
    if (this.heard.size > 5000) this.heard.clear()
    this.heard.set(text, words)
    return words
  }
}

let ear: CourseEar | undefined
let heardFor: Lists | undefined

/** It is made when somebody first speaks. Without its lists a course is judged by its sounds alone. */
export function earOf(course: string): CourseEar {
  const lists = listsOf(course)
  if (ear?.course !== course || heardFor !== lists) ear = new CourseEar(course, lists)
  heardFor = lists
  return ear
}
