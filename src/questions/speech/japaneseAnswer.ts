import { plainSentence } from '../written'
import type { CourseEar } from './courseEar'
import type { Expected } from './expected'
import type { Word } from './heardWord'
import { canBeRead, phrasesCanBeRead, toHiragana } from './japaneseEar'
import { personCalled, personsIn } from './people'

const politeEnd = /(?<=.)(?:です|だ)?か?(?:ね|よ)?$/
const caseParticle = /(?<=.)(?:[をにでとへもの]|から|まで)$/

const wholeSound = (phrases: readonly Word[]) => phrases.map(({ sound }) => sound).join('')

const isSamePhrase = (one: Word, other: Word) =>
  one.sound === other.sound || canBeRead(one.text, other.text) || canBeRead(other.text, one.text)

const areSamePhrases = (answer: readonly Word[], heard: readonly Word[]) =>
  answer.length === heard.length && answer.every((phrase, place) => isSamePhrase(phrase, heard[place]!))

const personOf = ({ text }: Word) => personCalled(text, 'Japanese')
const without = <Item>(list: readonly Item[], place: number) => list.filter((_, at) => at !== place)

/** Whom 私の names. */
const ownerOf = ({ text }: Word) => (text.endsWith('の') ? personCalled(text.slice(0, -1), 'Japanese') : undefined)

/** Tells of a Japanese word or sentence whether it was said. Tolerance has no place here, as many words have a letter or two. */
export function japaneseAnswer(expected: Expected, ear: CourseEar): (heard: string) => boolean {
  const { answerSpanish, pairs = [], prompt = '', kind, isNumbers = false } = expected
  const answers = [answerSpanish, ...pairs].map(plainSentence).map(answer => {
    const phrases = ear.hear(answer)
    return { phrases, sound: wholeSound(phrases), kana: toHiragana(answer).replace(/[^\p{L}\p{N}ー]/gu, '') }
  })
  const named = new Set(answers.flatMap(({ phrases }) => phrases.flatMap(phrase => personOf(phrase) ?? [])))
  const asked = personsIn(prompt)
  const mayBeNamed = new Set([...named, ...asked.map(({ person }) => person)])
  // An order is said to somebody.
  if (kind === 'sentence' && !mayBeNamed.size) for (const { person } of personsIn('you')) mayBeNamed.add(person)

  const isSaid = (phrases: readonly Word[]) =>
    answers.some(
      answer =>
        areSamePhrases(answer.phrases, phrases) ||
        answer.sound === wholeSound(phrases) ||
        (!isNumbers && phrases.length > 0 && phrasesCanBeRead(phrases, answer.kana)),
    )

  /** Japanese leaves out who does something where that is clear. Who says it all the same, as in English, isn't wrong. */
  function withoutSubject(phrases: readonly Word[]): readonly Word[] {
    const at = phrases.findIndex(phrase => personOf(phrase))
    return at >= 0 && personOf(phrases[at]!) === asked[0]?.person ? without(phrases, at) : phrases
  }
  /** The same for 私の, which in "My brother likes cats" belongs to the brother. */
  const owned = asked.filter(({ isOwner }) => isOwner)
  function withoutOwner(phrases: readonly Word[]): readonly Word[] {
    const at = phrases.findIndex((phrase, place) => {
      const mayOwn = place === 0 ? owned.slice(0, 1) : owned.filter(({ isFirstWord }) => !isFirstWord)
      return mayOwn.some(({ person }) => person === ownerOf(phrase))
    })
    return at >= 0 ? without(phrases, at) : phrases
  }

  return text => {
    const heard = ear.hear(text)
    if (!heard.length) return false
    const others = heard.flatMap(phrase => personOf(phrase) ?? []).filter(person => !mayBeNamed.has(person))
    if (mayBeNamed.size > 0 && others.length > 0) return false
    const unnamed = withoutSubject(heard)
    if ([heard, unnamed, withoutOwner(heard), withoutOwner(unnamed)].some(isSaid)) return true
    if (kind === 'sentence' || isNumbers || ear.isAnswer(text)) return false
    // A word may stand in a phrase: 左に, 犬ですか.
    return heard.some(phrase => {
      const bare = phrase.text.replace(politeEnd, '').replace(caseParticle, '')
      return bare !== '' && answers.some(({ sound, kana }) => sound === bare || phrasesCanBeRead([{ text: bare, sound: bare }], kana))
    })
  }
}
