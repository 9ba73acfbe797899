/*
 * Lets two players take the same exam at once, each on a device of their own, and then checks the
 * ranking in both. As both answer everything correctly, only their times can decide the order.
 */
import { answerAll } from './answering'
import { openDevice } from './browser'
import { lookAgain } from './game'
import { startAsNewPlayer } from './newPlayer'

/** The time of an exam stands at the end of its row: "1:05". */
const secondsOf = (row: string) =>
  row
    .split('\n')
    .at(-1)!
    .split(':')
    .reduce((sum, part) => sum * 60 + Number(part), 0)

it('lets two players take the same exam, and ranks them by per cent and time', async () => {
  const players = ['ExamAnn', 'ExamBea']
  const takeExam = async (name: string) => {
    const opened = await openDevice()
    const { page } = opened
    await startAsNewPlayer(page, name)
    await page.evaluate(() => {
      window.game.update({ curBeast: { ...window.game.state.curBeast, level: 6 }, showHelp: {} })
      window.game.setScreen('exams')
    })
    await page.getByRole('button', { name: 'Start Exam' }).click()
    const submit = page.getByRole('button', { name: 'Submit Exam' })
    // There are questions left for as long as the button for submitting is not to be seen.
    await answerAll(page, async () => !(await submit.isVisible()))
    await submit.click()
    await page.getByRole('button', { name }).waitFor()
    return opened
  }
  const devices = await Promise.all(players.map(takeExam))
  // Whoever was done first looks again.
  for (const { page, device, errors } of devices) {
    const rows = page.getByRole('button', { name: /Exam(Ann|Bea)/ })
    // The second row with 100.0% exists only when both results are in, so this waits for the
    // slower player.
    await lookAgain(page, 'exams', rows.filter({ hasText: '100.0%' }).nth(1))
    // "1:05" becomes 1, then 1 * 60 + 5 = 65 seconds, so times compare as numbers.
    const [first, second] = (await rows.allInnerTexts()).map(secondsOf)
    expect(first).toBeLessThanOrEqual(second!)
    expect(errors).toEqual([])
    await device.close()
  }
})
