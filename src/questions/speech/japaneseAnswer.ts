import { plainSentence } from '../written'
import type { CourseEar } from './courseEar'
import type { Expected } from './expected'
import { listed, type Word } from './heardWord'
import { canBeRead, phrasesCanBeRead, toHiragana } from './japaneseEar'

const politeEnd = /(?<=.)(?:です|だ)?か?(?:ね|よ)?$/
const caseParticle = /(?<=.)(?:[をにでとへもの]|から|まで)$/

const wholeSound = (phrases: readonly Word[]) => phrases.map(({ sound }) => sound).join('')

const isSamePhrase = (one: Word, other: Word) =>
  one.sound === other.sound || canBeRead(one.text, other.text) || canBeRead(other.text, one.text)

const areSamePhrases = (answer: readonly Word[], heard: readonly Word[]) =>
  answer.length === heard.length && answer.every((phrase, place) => isSamePhrase(phrase, heard[place]!))

/** Tells of a Japanese word or sentence whether it was said. Tolerance has no place here, as many words have a letter or two. */
export function japaneseAnswer(expected: Expected, ear: CourseEar): (heard: string) => boolean {
  const { answerSpanish, pairs = [], kind, isNumbers = false } = expected
  const answers = [answerSpanish, ...pairs].map(plainSentence).map(answer => {
    const phrases = ear.hear(answer)
    return { phrases, sound: wholeSound(phrases), kana: toHiragana(answer).replace(/[^\p{L}\p{N}ー]/gu, '') }
  })
  const longestFirst = listed(ear.sounds.persons).sort((one, other) => other.length - one.length)
  /** 私 and わたし are one, and so is わたしはなします where nothing parts it. */
  const personOf = ({ text }: Word) => longestFirst.find(person => canBeRead(text, person) || text.startsWith(`${person}は`))
  const persons = new Set(answers.flatMap(({ phrases }) => phrases.map(personOf)).filter(Boolean))

  const isSaid = (phrases: readonly Word[]) =>
    answers.some(
      answer =>
        areSamePhrases(answer.phrases, phrases) ||
        answer.sound === wholeSound(phrases) ||
        (!isNumbers && phrases.length > 0 && phrasesCanBeRead(phrases, answer.kana)),
    )
  return text => {
    const heard = ear.hear(text)
    if (!heard.length) return false
    const named = heard.map(personOf)
    if (persons.size > 0 && named.some(person => person && !persons.has(person))) return false
    if (isSaid(heard) || (persons.size === 0 && isSaid(heard.filter((_, place) => !named[place])))) return true
    if (kind === 'sentence' || isNumbers || ear.isAnswer(text)) return false
    // A word may stand in a phrase: 左に, 犬ですか.
    return heard.some(phrase => {
      const bare = phrase.text.replace(politeEnd, '').replace(caseParticle, '')
      return bare !== '' && answers.some(({ sound, kana }) => sound === bare || phrasesCanBeRead([{ text: bare, sound: bare }], kana))
    })
  }
}
