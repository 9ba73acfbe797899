/*
 * Plays the learning part as a player would: a round of words that earns a star, and the three
 * teachers who stand before the next section. answerAll does the answering in both, and the steps
 * around it check which screen or text follows. The first walk also opens the game again to see
 * that the star was kept.
 */
import { answerAll } from './answering'
import { openDevice } from './browser'
import { address, isOn, press, reachGame } from './game'
import { startAsNewPlayer } from './newPlayer'

it('is won by answering, and the star stays', async () => {
  const { page, device, errors } = await openDevice()
  await startAsNewPlayer(page)
  await page.evaluate(() => window.game.setScreen('mainMenu'))

  await press(page, 'PLAY & LEARN')
  // On the first visit the player says how much he knows.
  await press(page, 'Beginner')
  await press(page, /^Common Words 1: 0\/3/)
  await press(page, 'Easy')
  await isOn(page, 'commonWords')
  await page.getByText('hola', { exact: true }).waitFor()
  await press(page, 'Ready?')
  await press(page, 'Begin!')
  expect(await answerAll(page)).toBeGreaterThan(2)
  await page.getByText('You won!').waitFor()
  await press(page, 'OK')

  await isOn(page, 'playAndLearn')
  const star = page.getByRole('button', { name: 'Common Words 1: 1/3' })
  await star.waitFor()

  // Only the page is closed. The new one belongs to the same device and so finds what the first
  // has stored there.
  await page.close()
  const next = await device.newPage()
  await next.goto(address)
  await reachGame(next)
  await press(next, 'PLAY & LEARN')
  await next.getByRole('button', { name: 'Common Words 1: 1/3' }).waitFor()
  await next.getByText('1/30').waitFor()
  expect(errors).toEqual([])
})

it('leads past the three teachers of a grade into the next section', async () => {
  const { page, errors } = await openDevice()
  await startAsNewPlayer(page)
  await page.evaluate(() => {
    const { game } = window
    game.update({ showHelp: {}, curBeast: { ...game.state.curBeast, level: 50, attack: 5_000, life: 50_000 } })
    game.setScreen('playAndLearn')
  })
  await press(page, 'Next section')
  await page.getByText('Defeat the 3 teachers').waitFor()
  await press(page, 'OK')

  await page.evaluate(() => window.game.setScreen('advanceAGrade'))
  // The index is also the number of teachers beaten so far: entranceTwo has index 1 and is reached
  // by "Entrance: 1/3".
  for (const [beaten, teacher] of ['entranceOne', 'entranceTwo', 'entranceThree'].entries()) {
    await press(page, `Entrance: ${beaten}/3`)
    await isOn(page, teacher)
    await press(page, 'Begin!')
    await answerAll(page)
    // After the third teacher there is no OK to press; the game goes on to preStory.
    if (beaten < 2) await press(page, 'OK')
  }
  await isOn(page, 'preStory')
  await press(page, 'Continue')
  await page.getByText('Are you enjoying Quillmere?').waitFor()
  await press(page, 'NO')
  await press(page, 'NO')
  await press(page, 'Continue')
  await press(page, 'Skip')

  await page.getByRole('button', { name: 'Grade 1: 0/30' }).waitFor()
  await press(page, /^Common Words 1/)
  await page.getByText('How many stars do you want to go for?').waitFor()
  expect(errors).toEqual([])
})
