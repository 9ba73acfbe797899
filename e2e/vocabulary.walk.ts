/*
 * Checks the word lists: that each leads into its fight and back, that the fight keeps to the
 * grades chosen, and that long or sideways lists scroll well. Each test opens its own device and
 * begins with a player of grade 3 who has answered one word. The state is set through
 * `window.game`, while what is being tested is clicked, hovered or scrolled as a player would do
 * it.
 */
import type { Page } from 'playwright-core'
import { plain, textsOf } from './answering'
import { openDevice } from './browser'
import { buttonOf as button, isOn } from './game'
import { startAsNewPlayer } from './newPlayer'

/** A player of grade 3 who has answered something. */
async function startInGradeThree(page: Page): Promise<void> {
  await startAsNewPlayer(page)
  await page.evaluate(() => {
    const { game } = window
    game.update({ grade: 3, xp: 3_000, tutorialFirst: 99, showHelp: {}, pressedPressAndHoldAnimation: true })
    // The sections are ordered by grade, so place 3 is the player's own grade.
    const word = game.state.vocabCommonWords[3]!.words.at(-1)!
    // One right answer and two wrong ones make a third, the 33% that a later test reads from the
    // list.
    for (const isRight of [true, false, false]) game.setWordData(String(word.spanish), isRight, 2_000, 'word', word)
    // Returned so that `evaluate` waits until the calculation is done, should it take its time.
    return game.calculateWordData(game.state, false, 'stayOnScreen')
  })
}

it('lists every category and leads from each into its fight', async () => {
  const { device, page, errors } = await openDevice()
  await startInGradeThree(page)
  const ways = [
    ['commonWords', 'commonWordsFight'],
    ['numbers', 'numbersFight'],
    ['verbs', 'verbsFight'],
    ['sentences', 'sentencesFight'],
    ['grammar', 'grammarFight'],
    ['brightwayVocab', 'brightwayFight'],
    ['worstVocab', 'brightwayFight'],
    ['lastSeen', 'brightwayFight'],
    ['speech', 'speechFight'],
    ['handsFree', 'handsFreeFight'],
  ] as const
  for (const [key, fight] of ways) {
    await page.evaluate(key => window.game.setScreen(key), key)
    await page.getByLabel('Hear it', { exact: true }).first().waitFor()
    await button(page, 'Ready?').click()
    await isOn(page, fight)
    // The way back is tested as well: the next line waits until a list with its words is there
    // again.
    await button(page, 'Back').click()
    await page.getByLabel('Hear it', { exact: true }).first().waitFor()
  }
  expect(errors).toEqual([])
  await device.close()
})

it('asks in the fight what was chosen on the list', async () => {
  const { device, page, errors } = await openDevice()
  await startInGradeThree(page)
  await page.evaluate(() => window.game.setScreen('commonWords'))
  // The only word with an answer is the weakest.
  expect(await page.getByRole('button', { name: 'Statistics' }).first().innerText()).toBe('33%')
  // Right beside both lies what takes a grade out of the battle.
  await page.getByLabel('Search').click({ position: { x: 40, y: 1 } })
  await page.getByRole('tab', { name: 'Grade 2' }).click({ position: { x: 50, y: 24 } })
  expect(await page.evaluate(() => window.game.state.sectionsToRemove)).toEqual([])
  // Of the grades 0 to 3 this leaves only grade 2, whose words are read below from place 2.
  for (const grade of [0, 1, 3]) await page.getByRole('checkbox', { name: `Grade ${grade} in battle` }).click()
  await page.getByText('Play with All Except: 0,1,3').waitFor()
  await button(page, 'Ready?').click()
  await isOn(page, 'commonWordsFight')
  await button(page, 'Begin!').click()
  const answers = page.getByTestId('question').getByRole('button')
  await answers.first().waitFor()
  const chosen = (await page.evaluate(() => window.game.state.vocabCommonWords[2]!.words)).flatMap(textsOf)
  const names = await answers.evaluateAll(buttons => buttons.map(button => button.getAttribute('aria-label') ?? ''))
  // Buttons without a label became empty strings and drop out here, as they hold no answer to
  // compare.
  const asked = names.map(plain).filter(Boolean)
  // Without this an empty list would pass the next check, which only looks for answers from
  // outside the chosen grade.
  expect(asked.length).toBeGreaterThan(1)
  expect(asked.filter(text => !chosen.includes(text))).toEqual([])
  expect(errors).toEqual([])
  await device.close()
})

it('draws of a long list only what can be seen', async () => {
  const { device, page, errors } = await openDevice()
  await startInGradeThree(page)
  const length = await page.evaluate(() => {
    const { game } = window
    const item = game.state.vocabCommonWords[0]!.words.at(-1)!
    // Copies of one real word, alike but for their Spanish text, from `palabra 0` to `palabra
    // 1499`, so that the first and the last can be told apart.
    const words = Array.from({ length: 1_500 }, (_, place) => ({ ...item, spanish: `palabra ${place}` }))
    game.update({ vocabCommonWords: game.state.vocabCommonWords.map((section, grade) => (grade === 3 ? { words } : section)) })
    game.setScreen('commonWords')
    return words.length
  })
  await page.getByText('palabra 0', { exact: true }).waitFor()
  // The wheel turns whatever lies under the mouse, so the pointer has to be over the list first.
  await page.getByText('palabra 0', { exact: true }).hover()
  // Far more than the list is high, so it stops at its end, where the last word must appear.
  await page.mouse.wheel(0, 1_000_000)
  await page.getByText(`palabra ${length - 1}`, { exact: true }).waitFor()
  // Each word drawn brings such a button. Fewer than 30 for 1,500 words shows that those out of
  // sight are not in the page, even after scrolling past them.
  expect(await page.getByLabel('Hear it', { exact: true }).count()).toBeLessThan(30)
  expect(errors).toEqual([])
  await device.close()
})

it('moves by the wheel of a plain mouse what lies on its side', async () => {
  const { device, page, errors } = await openDevice()
  await startInGradeThree(page)
  await page.evaluate(() => window.game.setScreen('library'))
  const book = page.getByRole('radio', { name: 'El lobo gris' })
  await book.hover()
  const before = (await book.boundingBox())!.x
  // Only the vertical wheel turns, as on a plain mouse, yet the row must move sideways by the same
  // amount: a book at 500 has to end at 300.
  await page.mouse.wheel(0, 200)
  await page.waitForTimeout(500)
  expect((await book.boundingBox())!.x).toBeCloseTo(before - 200)
  expect(errors).toEqual([])
  await device.close()
})
