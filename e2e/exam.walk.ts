import { answerAll } from './answering'
import { openDevice } from './browser'
import { startAsNewPlayer } from './newPlayer'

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
    await answerAll(page, 'Spanish', async () => !(await submit.isVisible()))
    await submit.click()
    await page.getByRole('button', { name }).waitFor()
    return opened
  }
  const devices = await Promise.all(players.map(takeExam))
  // Whoever was done first looks again.
  for (const { page, device, errors } of devices) {
    await page.evaluate(() => window.game.setScreen('battleOnline'))
    await page.evaluate(() => window.game.setScreen('exams'))
    const rows = page.getByRole('button', { name: /^Exam(Ann|Bea)$/ })
    await rows.nth(1).waitFor()
    const [first, second] = (await rows.allInnerTexts()).map(text => text.split('\n'))
    expect([first, second]).toEqual([expect.arrayContaining(['100.0%']), expect.arrayContaining(['100.0%'])])
    const secondsOf = (row = ['']) => Number(row.at(-1)!.split(':')[1])
    expect(secondsOf(first)).toBeLessThanOrEqual(secondsOf(second))
    expect(errors).toEqual([])
    await device.close()
  }
})
