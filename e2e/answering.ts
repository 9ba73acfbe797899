import type { Page } from 'playwright-core'
import { makeSentence } from '../src/questions/answerOptions'
import { textOf } from '../src/questions/choiceQuestion'
import { onlyShowFirstTwo } from '../src/questions/textForms'
import type { CourseList, WordRecord } from '../src/rules/course/courseRecords'
import { joinParts } from '../src/rules/course/wordKeys'

/** What stands over the answers, and what to press, one after the other. */
type Known = { asked: string; answer: string[] }

/** Very long words carry marks where they may break. */
export const plain = (text: string) => text.replaceAll('\u00ad', '').trim()

const ofWord = ({ english, spanish }: WordRecord): Known => ({ asked: onlyShowFirstTwo(textOf(english)), answer: [textOf(spanish)] })
/** What the game can write for a word, in both languages. */
export const textsOf = (word: WordRecord): string[] => [ofWord(word).asked, textOf(word.english), textOf(word.spanish)].map(plain)
const ofGap = ({ english, spanish }: WordRecord): Known => ({ asked: textOf(english), answer: [textOf(spanish)] })
const ofSentence = ({ english, spanish }: WordRecord, course: string): Known => ({
  asked: joinParts(english),
  answer: makeSentence(spanish, [], true, course).spanishArray.filter(tile => tile.trim()),
})

/** Everything that the player's course can ask. */
async function learn(page: Page): Promise<Known[]> {
  const { language, words, gaps, sentences } = await page.evaluate(() => {
    const { language, vocabCommonWords, vocabNumbers, vocabVerbs, vocabGrammar: gaps, sentences } = window.game.state
    return { language, words: [vocabCommonWords, vocabNumbers, vocabVerbs].flat(), gaps, sentences }
  })
  const all = (list: CourseList, know: (item: WordRecord, course: string) => Known) =>
    list.flatMap(({ words }) => words.map(item => know(item, language)))
  return [...all(words, ofWord), ...all(gaps, ofGap), ...all(sentences, ofSentence)]
    .map(({ asked, answer }) => ({ asked: plain(asked), answer: answer.map(plain) }))
    .filter(({ asked, answer }) => asked && answer.join(''))
}

/** The texts of the question, and those of its buttons that can be pressed. */
const readQuestion = (page: Page) =>
  page.evaluate(() => {
    const all = [...document.querySelectorAll('[data-testid=question] *')]
    const texts = all.filter(({ children }) => !children.length).filter(leaf => !leaf.closest('button'))
    // A button is named by its word; what stands on it may also have an article.
    const buttons = all.filter(element => element.matches('button:not([disabled])'))
    return {
      texts: texts.map(({ textContent }) => textContent),
      buttons: buttons.map(button => button.getAttribute('aria-label') ?? button.textContent),
    }
  })

const isFighting = (page: Page) => page.evaluate(() => window.game.state.battling)

/** Answers what is asked, as somebody would who knows the whole course, until the battle is over. Gives the number of answers. */
export async function answerAll(page: Page, goesOn = isFighting): Promise<number> {
  const known = await learn(page)
  const press = (name: string) => page.getByRole('button', { name, exact: true, disabled: false }).first().click({ timeout: 2_000 })
  let answers = 0
  while (await goesOn(page)) {
    const question = await readQuestion(page)
    const [texts, buttons] = [question.texts.map(plain), question.buttons.map(plain)]
    // On a board of pairs both sides are pressed.
    const isBoard = texts.includes('Match the Words')
    const item = known.find(
      ({ asked, answer }) => (isBoard ? buttons : texts).includes(asked) && answer.every(text => buttons.includes(text)),
    )
    if (!item) {
      await page.waitForTimeout(100)
      continue
    }
    try {
      for (const text of isBoard ? [item.asked, ...item.answer] : item.answer) await press(text)
      answers++
    } catch {
      // The opponent's strike took the question away.
    }
  }
  return answers
}
