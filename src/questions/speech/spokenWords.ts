import { joinParts } from '../../rules/course/wordKeys'
import { markedOf, plainSentence } from '../written'
import type { CourseEar } from './courseEar'
import type { Expected } from './expected'
import { listed, type Word } from './heardWord'
import { namesOf, personsIn } from './people'
import { areSaid, type Question } from './sameWords'
import { correctionOf, isShortAnswer } from './spokenCorrections'

/** How many letters may differ. */
const tolerance = (isSentence: boolean, length: number): number => (isSentence ? (length > 20 ? 4 : length > 10 ? 3 : 2) : 1)

/** In the middle of a sentence only names have a capital. */
const namesIn = (prompt: string): Set<string> =>
  new Set((prompt.match(/(?<=[^.!?] )\p{Lu}\p{L}{2,}/gu) ?? []).map(name => name.toLowerCase()))

/** A text as it sounds, with and without its small words, and as one word. */
function listenTo(words: readonly Word[], ear: CourseEar) {
  const without = (isLeftOut: (word: string) => boolean) =>
    words
      .filter(({ text }) => words.length === 1 || !isLeftOut(text))
      .map(({ sound }) => sound)
      .join(' ')
  return {
    words,
    full: without(word => ear.particles.has(word)),
    bare: without(ear.isSmall),
    letters: words.map(({ text }) => text).join(''),
    sounds: words.map(({ sound }) => sound).join(''),
    denials: words.filter(({ sound }) => ear.negations.has(sound)).length,
  }
}
type Heard = ReturnType<typeof listenTo>

/** A noun and the article that its tile shows. Nouns for men and women have either. */
function nounOf(answer: string, ear: CourseEar, marked = markedOf(answer)) {
  const words = ear.hear(plainSentence(answer))
  const [first] = words.length > 1 && ear.articles.has(words[0]!.text) ? words : []
  const [shown] = ear.hear(/^\(([^)]+)\)/.exec(marked)?.[1] ?? '')
  const article = /[mf]\.\/[fn]\./.test(marked) ? undefined : (shown ?? first)
  const noun = first ? words.slice(1) : words
  return { article: article?.text, text: noun.map(({ text }) => text).join(' '), sound: soundOf(noun) }
}
const soundOf = (words: readonly Word[]) => words.map(({ sound }) => sound).join(' ')

/** Tells of a word or a sentence whether it was said. */
export function spokenWords(expected: Expected, ear: CourseEar): (heard: string) => boolean {
  const { answerSpanish, shown, pairs = [], apart = [], prompt = '', kind, isNumbers = false, language, preVerbsObj } = expected
  const isSentence = kind === 'sentence'
  const accepted = [answerSpanish, ...pairs]
    .map(answer => listenTo(ear.hear(plainSentence(answer)), ear))
    .filter(({ words }) => words.length)
  // Who reads "reasonable" aloud hasn't said "razonable".
  const near = new Set([...apart, ...prompt.replace(/\([^)]*\)/g, '').split(',')].map(ear.plain))
  const pronouns = new Set(ear.sounds.persons ? listed(ear.sounds.persons) : Object.keys(preVerbsObj ?? {}))
  const said = accepted.flatMap(({ words }) => words).filter(({ text }) => pronouns.has(text) && !ear.articles.has(text))
  // "Yo quiero ir contigo" names one more than the answer: whoever the English names may be named.
  const asked = isSentence ? personsIn(prompt) : []
  const names = asked.flatMap(({ person }) => namesOf(person, language))
  const question: Question = {
    ear,
    isSentence,
    isNumbers,
    pronouns,
    persons: new Set([...said.map(({ sound }) => sound), ...names.map(ear.soundOf)]),
    names: isSentence ? namesIn(prompt) : new Set(),
    length: accepted[0]?.words.length ?? 0,
  }

  const nouns = isSentence ? [] : [nounOf(answerSpanish, ear, shown && joinParts(shown)), ...pairs.map(pair => nounOf(pair, ear))]
  /** "Das Hund" is no dog. Within a phrase the words before an article may change it: "in der Küche". */
  function hasOtherGender({ words: [first, ...rest] }: Heard): boolean {
    const said = nouns.filter(({ sound }) => sound === soundOf(rest))
    const articlesOf = (text: string) => said.flatMap(noun => (noun.text === text ? (noun.article ?? []) : []))
    const isOther = (articles: string[]) => articles.length > 0 && articles.every(article => ear.areOtherGenders(article, first!.text))
    return said.length > 0 && said.every(({ text }) => isOther(articlesOf(text)))
  }

  /** The word, another word that the lists teach, or neither. */
  function verdictOnWord(text: string, heard: Heard): boolean | undefined {
    const isExact = ({ words }: Heard) => areSaid(words, heard.words, question, 0)
    if (accepted.some(answer => answer.full === heard.full && isExact(answer))) return true
    if (hasOtherGender(heard)) return false
    const soundsNear = ({ full, sounds, words }: Heard) =>
      (ear.slur(full) === ear.slur(heard.full) && full !== heard.full) || (words.length !== heard.words.length && sounds === heard.sounds)
    if (accepted.some(soundsNear)) return true
    if (ear.isAnswer(text) || near.has(ear.plain(text))) return false
    if (accepted.some(answer => answer.bare === heard.bare && isExact(answer))) return true
    if (ear.isAnswer(text, true) || near.has(ear.bare(text))) return false
    const correction = preVerbsObj && correctionOf(text, language)
    if (correction && accepted.some(({ bare }) => bare === listenTo(ear.hear(correction), ear).bare)) return true
    return isShortAnswer(answerSpanish, language) || undefined
  }

  /** "É um questão" is "é questão" with an article more, but a wrong one: another wording has "uma" there. */
  const hasWrongArticle = ({ words }: Heard) =>
    accepted.some(answer => {
      const isOther = ({ sound }: Word, place: number) => sound !== answer.words[place]?.sound
      const at = words.findIndex(isOther)
      const [said = '', wanted = ''] = [words[at]?.text, answer.words[at]?.text]
      const areArticles = ear.articles.has(said) && ear.articles.has(wanted) && !ear.areAlikeArticles(said, wanted)
      return areArticles && answer.words.length === words.length && words.findLastIndex(isOther) === at
    })

  /** "Tú quiero ir contigo" begins with the wrong one of two. */
  const beginsWithOther = ({ words: [first] }: Heard) => {
    const [subject] = asked
    const isNamed = subject?.isFirstWord && first && names.includes(first.text)
    return (
      isNamed && !namesOf(subject.person, language).includes(first.text) && accepted.every(({ words }) => words[0]?.text !== first.text)
    )
  }

  return text => {
    const heard = listenTo(ear.hear(text), ear)
    if (!heard.words.length || beginsWithOther(heard)) return false
    const verdict = isSentence ? undefined : verdictOnWord(text, heard)
    if (verdict !== undefined) return verdict
    const isParted = ({ words, letters, denials }: Heard) =>
      words.length !== heard.words.length && denials === heard.denials && letters === heard.letters
    if (isSentence && accepted.every(({ sounds }) => sounds !== heard.sounds) && hasWrongArticle(heard)) return false
    return accepted.some(
      answer =>
        isParted(answer) || areSaid(answer.words, heard.words, question, isNumbers ? 0 : tolerance(isSentence, answer.letters.length)),
    )
  }
}
