import type { Page } from 'playwright-core'
import { answerAll } from './answering'
import { openDevice } from './browser'
import { address, isOn, press } from './game'
import { startAsNewPlayer } from './newPlayer'
import { ownServer } from './ownServer'

const enterArena = async (page: Page) => {
  await page.evaluate(() => window.game.setScreen('battleOnline'))
  await press(page, 'PvP ARENA')
}

/** A new player with a beast of that level joins the arena. Its speed shortens the battles, and the tutorial the first attack. */
async function joinArena(page: Page, name: string, level: number, at = address): Promise<void> {
  await startAsNewPlayer(page, name, at)
  await page.evaluate(level => {
    const { game } = window
    const curBeast = { ...game.state.curBeast, level, speed: 23 }
    game.update({ curBeast, tutorialStage: 15, showHelp: {} })
    // Only the first attack is explained in between.
    game.setAchievements('arenaAttacks')
  }, level)
  await enterArena(page)
  await press(page, 'Join Arena')
  await page.getByText('Match List').waitFor()
}

const startDefense = (page: Page, attacker: string) =>
  page.getByRole('button').filter({ hasText: attacker }).filter({ hasText: 'in 24 hours' }).first().click()

/** Answers what the attacker has answered, and tells whether the battle was won. */
async function defend(page: Page): Promise<boolean> {
  await press(page, 'Begin!')
  await answerAll(page)
  return (await page.getByText(/^You (won!|lost\.)$/).textContent()) === 'You won!'
}

/** Presses "Attack", and gives the name of the opponent that was found. */
async function attack(page: Page): Promise<string> {
  await press(page, /^Attack \(/)
  await press(page, 'Begin!')
  const opponent = await page.evaluate(() => String(Reflect.get(window.game.state.gameScreenProps || {}, 'username')))
  expect(await answerAll(page)).toBeGreaterThanOrEqual(4)
  await press(page, 'Have fun!')
  await press(page, 'Submit Attack')
  await isOn(page, 'arena')
  return opponent
}

const standing = async (page: Page) => {
  await page.waitForFunction(() => window.game.state.arenaRankingsLoaded)
  const { rating, wins, losses } = await page.evaluate(() => window.game.state.arenaUserData)
  return { rating, wins, losses }
}

// The two have nothing to do with each other, and take half the time together.
it.concurrent('lets one player attack and another one defend, and both see who won', async () => {
  const [ann, ben] = [await openDevice(), await openDevice()]
  const [attacker, defender] = ['Ann', 'Ben'].map(name => `${name}${Date.now() % 1_000_000}`) as [string, string]
  // Nobody else has a beast of their level.
  await Promise.all([joinArena(ann.page, attacker, 68), joinArena(ben.page, defender, 68)])
  await ann.page.evaluate(() => window.game.update({ tutorialStage: 17 }))
  await enterArena(ann.page)
  await standing(ann.page)
  expect(await attack(ann.page)).toBe(defender)

  await enterArena(ben.page)
  await startDefense(ben.page, attacker)
  // A screen reader is told it, too.
  await ben.page.getByText('Have fun!').first().waitFor()
  const isDefended = await defend(ben.page)
  await press(ben.page, 'Well played.')
  await press(ben.page, 'OK')
  await isOn(ben.page, 'arena')
  await enterArena(ann.page)
  await ann.page.getByText('Attack Results').waitFor()
  await ann.page.getByText(`${defender} said after ${isDefended ? 'winning' : 'losing'}:`).click()
  await ann.page.getByText('Question').waitFor()

  const [winner, loser] = isDefended ? [ben.page, ann.page] : [ann.page, ben.page]
  expect(await standing(winner)).toEqual({ rating: 1216, wins: 1, losses: 0 })
  expect(await standing(loser)).toEqual({ rating: 1184, wins: 0, losses: 1 })
  expect([...ann.errors, ...ben.errors]).toEqual([])
})

const server = ownServer()

it.concurrent('teaches a newcomer to defend, and has a simulated player answer the first attack within the hour', async () => {
  const { page, errors } = await openDevice()
  const home = await server.start()
  await joinArena(page, 'Dan', 9, home)
  await startDefense(page, 'Tollan7')
  await page.getByText('You have been attacked by Tollan7.').click()
  expect(await defend(page)).toBe(true)
  await press(page, 'OK')
  await isOn(page, 'arena')
  expect(await standing(page)).toMatchObject({ wins: 1, losses: 0 })
  const opponent = await attack(page)

  expect(errors).toEqual([])
  await server.start({ CLOCK_SHIFT: '3600000' })
  await enterArena(page)
  await page.getByText('Attack Results').waitFor()
  await page.getByRole('dialog').getByText(opponent).first().waitFor()
  const { wins = 0, losses = 0 } = await standing(page)
  expect(wins + losses).toBe(2)
})
