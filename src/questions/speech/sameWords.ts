import { levenshteinDistance } from '../textForms'
import type { CourseEar } from './courseEar'
import { isFigure, type Word } from './heardWord'

/** What is known of a question before anybody speaks. */
export type Question = {
  ear: CourseEar
  isSentence: boolean
  isNumbers: boolean
  pronouns: ReadonlySet<string>
  /** Who may do it: the pronouns of the accepted answers, as they sound. Any other one is another person. */
  persons: ReadonlySet<string>
  /** Names have a spelling of their own. */
  names: ReadonlySet<string>
  /** How many words the answer has in full. */
  length: number
}

const NEVER = Number.POSITIVE_INFINITY

/** Whether a word is stressed on its last vowel: "habló" isn't "hablo". */
export const endsStressed = (word: string) => /[aeiouáéíóú].*[áéíóúàèìòù][ns]?$/.test(word)

/** An adjective alone may have either gender. */
const isOtherGender = (one: string, other: string) =>
  one.length > 3 && one.slice(0, -1) === other.slice(0, -1) && /[oaао]$/.test(one) && /[oaао]$/.test(other)

/** The first letter and the last three stay, as these tell person and tense. */
const mayBeSlip = (one: string, other: string) => one.length >= 5 && one[0] === other[0] && one.slice(-3) === other.slice(-3)

/** How many letters of a word were misheard; `NEVER` tells that it is another word. */
function slip(wanted: Word, said: Word, isLast: boolean, question: Question): number {
  const { ear, isSentence, isNumbers, names, persons } = question
  const [one, other] = [wanted.sound, said.sound]
  if (one === other) {
    if (wanted.text !== said.text && ear.twos.has(wanted.text) && ear.twos.has(said.text)) return NEVER
    if (!ear.sounds.hasStress) return 0
    // Recognisers leave accents out, but add none.
    const isOther = endsStressed(said.text)
      ? !endsStressed(wanted.text)
      : endsStressed(wanted.text) && !isSentence && ear.isAnswer(said.text)
    return isOther ? NEVER : 0
  }
  if (isFigure(one) || isFigure(other)) return ear.figures.isOne(one) && ear.figures.isOne(other) ? 0 : NEVER
  if (ear.areAlikeArticles(wanted.text, said.text)) return 0
  if (isNumbers) return NEVER
  if (ear.slur(one) === ear.slur(other)) return 1
  if (ear.isUnparted || ear.articles.has(wanted.text) || ear.articles.has(said.text)) return NEVER
  if (names.has(wanted.text)) return one[0] === other[0] && levenshteinDistance(one, other) <= 2 ? 0 : NEVER
  if (ear.negations.has(one) || ear.negations.has(other)) return NEVER
  const isCutOff = isSentence && isLast && other.length > 2 && wanted.text.startsWith(said.text)
  const isGender = !isSentence && persons.size === 0 && isOtherGender(one, other)
  if (!isCutOff && !isGender && !mayBeSlip(one, other)) return NEVER
  const letters = isCutOff ? one.length - other.length : isGender ? 1 : levenshteinDistance(one, other)
  return (isCutOff || letters <= (one.length < 9 ? 1 : 2)) && !ear.isKnown(said.text) ? letters : NEVER
}

/** Behind a figure "h" is "heures", "km" is "kilomètres" and "min" is "minutes". */
const isShort = (unit: string, word: string) =>
  /^(?:[^aeiouáéíóúаеиоуыя]{1,3}|min|мин)$/.test(unit) && unit[0] === word[0] && new RegExp(`^${[...unit].join('.*')}`).test(word)

const isJoined = (one: Word, next: Word, whole: Word) => one.text + next.text === whole.text || one.sound + next.sound === whole.sound

/** The small words that were left out or added since the last word that both sides have. */
type Gap = { lost?: Word; added?: Word }
/** `isWhole`: no pronoun was left out, so that the person is clear. */
type Way = [at: number, place: number, left: number, gap: Gap, isWhole: boolean]

/** Whether somebody said the words of an answer, one after another. Small words may be missing or added, but none stands for another. */
export function areSaid(answer: readonly Word[], heard: readonly Word[], question: Question, allowed: number): boolean {
  const { ear, isSentence, isNumbers, pronouns, persons, length } = question
  const isParticle = ({ text }: Word) => ear.particles.has(text) || (isSentence && text === ear.sounds.links)
  const isArticle = ({ text }: Word) => ear.articles.has(text)
  const isPronoun = (word: Word) => pronouns.has(word.text) && !isArticle(word)
  const isSmall = (word: Word) => isParticle(word) || isArticle(word) || isPronoun(word)
  if (!answer.length || heard.some(word => persons.size > 0 && isPronoun(word) && !persons.has(word.sound))) return false

  /** Who names somebody else has left nobody out: "вы нам нужен" is no "нам ты нужен". */
  const namesOther = heard.some(word => isPronoun(word) && answer.every(({ sound }) => sound !== word.sound))

  /** Other words may stand around an answer, and around a sentence if nothing of it is missing. */
  const holdsMore = !isNumbers && (!isSentence || answer.length >= length)
  const mayStandBeside = (words: readonly Word[]) => words.every(word => isSmall(word) || (holdsMore && !ear.negations.has(word.sound)))
  /** "He" isn't "she". */
  const isExchange = (lost?: Word, added?: Word) => lost !== undefined && added !== undefined && !(isParticle(lost) && isParticle(added))

  const misheard = (wanted: Word, said: Word, at: number, place: number): number => {
    if (place > 0 && isFigure(heard[place - 1]!.sound) && isShort(said.text, wanted.text)) return 0
    const before = `${answer[at - 1]?.text} `
    const { silentEnd } = ear.sounds
    if (silentEnd && (before + wanted.text).replace(silentEnd, '') === before + said.text) return 0
    return slip(wanted, said, place === heard.length - 1, question)
  }
  const isDenied = (...words: (Word | undefined)[]) => words.some(word => word && ear.negations.has(word.sound))

  /** Who stutters leaves many ways to go on. Each is tried once. */
  const failed = new Set<string>()
  const follows = (...way: Way): boolean => {
    const [at, place, left, { lost, added }, isWhole] = way
    const kindOf = (word?: Word) => (word ? (isParticle(word) ? 'particle' : 'other') : '')
    const key = [at, place, left, kindOf(lost), kindOf(added), isWhole, hasMore].join()
    if (failed.has(key)) return false
    const isRight = goesOn(...way)
    if (!isRight) failed.add(key)
    return isRight
  }

  const goesOn = (...[at, place, left, gap, isWhole]: Way): boolean => {
    const [wanted, next] = [answer[at], answer[at + 1]]
    const [said, after] = [heard[place], heard[place + 1]]
    if (!wanted) {
      const rest = heard.slice(place)
      return rest.every(word => isSmall(word) && !isExchange(gap.lost, word)) || (isWhole && !gap.lost && mayStandBeside(rest))
    }
    if (said) {
      const letters = misheard(wanted, said, at, place)
      if (letters <= left && follows(at + 1, place + 1, left - letters, {}, isWhole)) return true
      // Words that were parted or joined.
      if (!isDenied(wanted, next, said, after)) {
        if (next && isJoined(wanted, next, said) && follows(at + 2, place + 1, left, {}, isWhole)) return true
        if (after && !isFigure(said.sound) && isJoined(said, after, wanted) && follows(at + 1, place + 2, left, {}, isWhole)) return true
      }
      if (isSmall(said) && !isExchange(gap.lost, said) && follows(at, place + 1, left, { ...gap, added: said }, isWhole)) return true
    }
    const isSubject = isPronoun(wanted) && answer.slice(at + 1).some(word => !isParticle(word))
    const mayMiss = isParticle(wanted) || (answer.length > 1 && (isArticle(wanted) || (isSubject && !hasMore && !namesOther)))
    return (
      mayMiss && !isExchange(wanted, gap.added) && follows(at + 1, place, left, { ...gap, lost: wanted }, isWhole && !isPronoun(wanted))
    )
  }

  let hasMore = false
  return heard.some((_, start) => {
    const before = heard.slice(0, start)
    hasMore = !before.every(isSmall)
    return mayStandBeside(before) && follows(0, start, allowed, { added: before.at(-1) }, true)
  })
}
