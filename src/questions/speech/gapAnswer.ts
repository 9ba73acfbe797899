import { plainSentence } from '../written'
import type { CourseEar } from './courseEar'
import type { Expected } from './expected'
import { toHiragana } from './japaneseEar'
import { endsStressed } from './sameWords'

/** Thai, Japanese and Chinese leave no blanks between words, and Korean none before its particles. */
const unparted = /[\u0e00-\u0e7f\u3040-\u30ff\u4e00-\u9fff\uac00-\ud7af]/

/** How often a text holds a word. */
const timesHeld = (text: string, word: string): number => text.split(word).length - 1

/** うれしくて is heard as 嬉しくて where うれしい is 嬉しい: the forms of a word share its spelling. */
function respell(forms: readonly string[], answer: string, spelling: string): string[] {
  let ending = 0
  while (ending < answer.length && answer.at(-1 - ending) === spelling.at(-1 - ending)) ending++
  const stem = answer.slice(0, answer.length - ending)
  const spelt = spelling.slice(0, spelling.length - ending)
  return stem && spelt ? forms.filter(form => form.startsWith(stem)).map(form => spelt + form.slice(stem.length)) : []
}

/**
 * A gap wants one form and no other: "lives" isn't "live". It goes by the sound alone. What stands around the gap may be
 * read out with it.
 */
export function gapAnswer({ answerSpanish, pairs = [], forms = [], prompt = '' }: Expected, ear: CourseEar): (heard: string) => boolean {
  const [first = '', ...others] = [answerSpanish, ...pairs].map(plainSentence)
  const offered = forms.map(plainSentence)
  const soundsOf = (text: string, isStressTold: boolean) =>
    ear
      .hear(text)
      .map(word => `  ${word.sound}${isStressTold && endsStressed(word.text) ? '\u0301' : ''}  `)
      .join('')
  const letters = (text: string) => toHiragana(text.normalize('NFKC').replace(/[\s。、「」？！?!.]/g, ''))
  const ways = [first, ...others].map(form => {
    // "Preguntó" and "pregunto" differ in their stress alone.
    const isStressTold =
      ear.sounds.hasStress === true && offered.some(other => other !== form && soundsOf(other, false) === soundsOf(form, false))
    const plain = (text: string) => (unparted.test(form) ? letters(text) : soundsOf(text, isStressTold))
    const fill = (text: string) => plain(plainSentence(prompt).replace(/_+/, text))
    const answer = plain(form)
    const wrong = [...offered, ...respell(offered, first, form)].map(plain).filter(other => other && other !== answer)
    return { plain, answer, wrong, around: fill(' | '), whole: fill(form) }
  })
  return heard =>
    ways.some(({ plain, answer, wrong, around, whole }) => {
      const said = plain(heard)
      if (!said || !answer) return false
      const hasWrong = wrong.some(form => timesHeld(said, form) > timesHeld(around, form) && !timesHeld(answer, form))
      // In "he is small" the form sounds otherwise than alone.
      return said === whole || (timesHeld(said, answer) > 0 && !hasWrong)
    })
}
