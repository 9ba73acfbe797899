import type { Page } from 'playwright-core'
import { loadCourse } from '../content'
import { onlyShowFirstTwo } from '../src/quiz/answerHelpers'
import { textOf } from '../src/quiz/choiceQuestion'
import type { CourseList } from '../src/rules/course'

type Pair = { asked: string; answer: string }

/** Long words carry marks where they may break. */
const plain = (text: string) => text.replace(/[\u00AD\u200B]/g, '').trim()

/** What the words of a list are asked as, and the right answers. */
const pairsOf = (list: CourseList | undefined): Pair[] =>
  (list ?? []).flatMap(({ words }) =>
    words.map(({ english, spanish }) => ({ asked: plain(onlyShowFirstTwo(textOf(english))), answer: plain(textOf(spanish)) })),
  )

/** The short texts on the screen, and which of them can be pressed. */
const readScreen = (page: Page): Promise<{ texts: string[]; buttons: string[] }> =>
  page.evaluate(() => {
    const isLeaf = (element: Element) => !element.children.length && element.textContent.length < 100
    const read = (selector: string) => [...document.querySelectorAll(selector)].filter(isLeaf).map(({ textContent }) => textContent)
    return { texts: read('[data-testid=screen] *'), buttons: read('[data-testid=screen] [role=button]:not([disabled]) *') }
  })

/** Answers what is asked, as somebody would who knows the whole list, until the battle shows its results. */
export async function answerUntilResults(
  page: Page,
  course: string,
  list: 'commonWordsList' | 'numbersList' | 'verbsList',
): Promise<number> {
  const pairs = pairsOf(loadCourse(course)?.vocab[list])
  let answered = 0
  const press = (text: string) => page.getByRole('button', { name: text, exact: true }).first().click({ timeout: 2_000 })
  while (await page.evaluate(() => window.game.state.battling)) {
    const screen = await readScreen(page)
    const [texts, buttons] = [screen.texts.map(plain), screen.buttons.map(plain)]
    const isBoard = texts.includes('Match the Words')
    const pair = pairs.find(({ asked, answer }) => (isBoard ? buttons : texts).includes(asked) && buttons.includes(answer))
    if (!pair) {
      await page.waitForTimeout(100)
      continue
    }
    // The question may leave in the very moment of the press.
    if (isBoard) await press(pair.asked).catch(() => {})
    await press(pair.answer).catch(() => {})
    answered++
  }
  return answered
}
