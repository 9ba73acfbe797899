import type { Page } from 'playwright-core'
import { makeSentence } from '../src/questions/answerOptions'
import { textOf } from '../src/questions/choiceQuestion'
import { onlyShowFirstTwo } from '../src/questions/textForms'
import { lettersOf, writtenItem } from '../src/questions/written'
import type { CourseList, WordRecord } from '../src/rules/course/courseRecords'
import { joinParts } from '../src/rules/course/wordKeys'

/** What stands over the answers, and what to press, one after the other. A button may be called by the word alone or with its article. */
type Known = { asked: string; answer: string[][] }

/** Very long words carry marks where they may break. */
export const plain = (text: string) => text.replaceAll('\u00ad', '').trim()

const withArticle = (word: WordRecord) => lettersOf(writtenItem(word, { isBrief: true }))
const ofWord = (word: WordRecord): Known => ({
  asked: onlyShowFirstTwo(textOf(word.english)),
  answer: [[withArticle(word), textOf(word.spanish)]],
})
/** What the game can write for a word, in both languages. */
export const textsOf = (word: WordRecord): string[] =>
  [ofWord(word).asked, textOf(word.english), textOf(word.spanish), withArticle(word)].map(plain)
const ofGap = ({ english, spanish }: WordRecord): Known => ({ asked: textOf(english), answer: [[textOf(spanish)]] })
/** As names stand on their tiles. */
const withCapital = (tile: string) => tile.trim().replace(/^./u, letter => letter.toUpperCase())
const ofSentence = ({ english, spanish }: WordRecord, course: string): Known => ({
  asked: joinParts(english),
  answer: makeSentence(spanish, [], true, course)
    .spanishArray.filter(tile => tile.trim())
    .map(tile => [tile, withCapital(tile)]),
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
    .map(({ asked, answer }) => ({ asked: plain(asked), answer: answer.map(names => names.map(plain)) }))
    .filter(({ asked, answer }) => asked && answer.flat().join(''))
}

/** The texts of the question, and those of its buttons that can be pressed. */
const readQuestion = (page: Page) =>
  page.evaluate(() => {
    const all = [...document.querySelectorAll('[data-testid=question] *')]
    const texts = all.filter(({ children }) => !children.length).filter(leaf => !leaf.closest('button'))
    const buttons = all.filter(element => element.matches('button:not([disabled])'))
    return {
      texts: texts.map(({ textContent }) => textContent),
      buttons: buttons.map(button => button.getAttribute('aria-label') ?? button.textContent),
    }
  })

const isFighting = (page: Page) => page.evaluate(() => window.game.state.battling)

const pressAnswer = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true, disabled: false }).first().click({ timeout: 2_000 })

/** Answers what is asked, as somebody would who knows the whole course, until the battle is over. Gives the number of answers. */
export async function answerAll(page: Page, goesOn = isFighting, press = pressAnswer): Promise<number> {
  const known = await learn(page)
  let answers = 0
  while (await goesOn(page)) {
    const question = await readQuestion(page)
    const [texts, buttons] = [question.texts.map(plain), question.buttons.map(plain)]
    // On a board of pairs both sides are pressed.
    const isBoard = texts.includes('Match the Words')
    const item = known.find(
      ({ asked, answer }) =>
        (isBoard ? buttons : texts).includes(asked) && answer.every(names => names.some(name => buttons.includes(name))),
    )
    if (!item) {
      await page.waitForTimeout(100)
      continue
    }
    try {
      const pressed = item.answer.map(names => names.find(name => buttons.includes(name))!)
      for (const name of isBoard ? [item.asked, ...pressed] : pressed) await press(page, name)
      answers++
    } catch {
      // The opponent's strike took the question away.
    }
  }
  return answers
}
