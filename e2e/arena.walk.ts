import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import type { MatchRecord } from '../src/rules/records'
import { answerAll } from './answering'
import { address, openDevice } from './browser'
import { end, launch } from './launch.mjs'
import { startAsNewPlayer } from './newPlayer'

// Two battles of ten questions take a minute, and longer on a busy machine.
jest.setTimeout(240_000)

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const isOn = (page: Page, screen: string) => page.waitForFunction(screen => window.game.state.gameScreen === screen, screen)

/** Asks the server without the game's help. */
async function ask<Answer>(name: string, body: object, at = address): Promise<Answer> {
  const options = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ language: 'Spanish', ...body }),
  }
  return (await (await fetch(`${at}api/quillmere/${name}`, options)).json()) as Answer
}

/** A new player who has joined the arena. */
async function enterArena(page: Page, name: string, at = address): Promise<void> {
  await startAsNewPlayer(page, name, at)
  await isOn(page, 'overview')
  // Only the first attack is explained in between.
  await page.evaluate(() => window.game.setAchievements('arenaAttacks'))
  // No button of the game joins the arena yet: its token is borrowed.
  const asked = page.waitForRequest(request => request.url().includes('get-arena-defenses'))
  await page.evaluate(() => window.game.getArenaDefenses())
  expect(await ask('join-arena', { id_token: (await asked).postDataJSON().id_token }, at)).toBe(true)
}

/** Attacks somebody from the arena's table. */
async function attack(page: Page, opponent: string): Promise<void> {
  await page.evaluate(() => window.game.getArenaRankings())
  await page.evaluate(username => {
    const row = window.game.state.arenaRankings.find(row => row && row.username === username)
    window.game.setScreen('arenaBattleAttack', { ...row, evenArena: false, classArena: false })
  }, opponent)
  await press(page, 'Begin!')
  await answerAll(page, 'Spanish')
  await press(page, 'Have fun!')
  await press(page, 'Submit Attack')
  await isOn(page, 'arena')
}

/** The player's own row of the table. */
async function standing(page: Page) {
  await page.evaluate(() => window.game.getArenaRankings())
  const { rating, wins, losses } = await page.evaluate(() => window.game.state.arenaUserData)
  return { rating, wins, losses }
}

/** Answers an attack that waits for the player. */
async function startDefense(page: Page, attacker: string): Promise<void> {
  await page.evaluate(() => window.game.getArenaDefenses())
  await page.evaluate(attacker => {
    const defense = window.game.state.arenaDefenses.find(({ a_username }) => a_username === attacker)
    window.game.setScreen('arenaBattleDefend', defense)
  }, attacker)
}

const matchesOf = (username: string, at?: string) => ask<MatchRecord[]>('get-match-list', { username }, at)

it('lets one player attack and another one defend, and both see who won', async () => {
  const [ann, ben] = [await openDevice(), await openDevice()]
  const [attacker, defender] = ['Ann', 'Ben'].map(name => `${name}${Date.now() % 1_000_000}`) as [string, string]
  await enterArena(ann.page, attacker)
  await enterArena(ben.page, defender)
  await attack(ann.page, defender)
  expect(await standing(ann.page)).toEqual({ rating: 1200, wins: 0, losses: 0 })

  await startDefense(ben.page, attacker)
  await ben.page.getByText('Have fun!').waitFor()
  await press(ben.page, 'Begin!')
  await answerAll(ben.page, 'Spanish')
  const hasWon = (await ben.page.getByText(/^You (won!|lost\.)$/).textContent()) === 'You won!'
  await press(ben.page, 'Well played.')
  await press(ben.page, 'OK')
  await isOn(ben.page, 'arena')

  const [winner, loser] = hasWon ? [ben.page, ann.page] : [ann.page, ben.page]
  expect(await standing(winner)).toEqual({ rating: 1216, wins: 1, losses: 0 })
  expect(await standing(loser)).toEqual({ rating: 1184, wins: 0, losses: 1 })
  const match = (await matchesOf(attacker)).find(({ d_username }) => d_username === defender)
  // The walk asks as a stranger, who doesn't read what the two have written.
  expect(match).toMatchObject({ status: 'defended', winner: hasWon ? defender : attacker, d_message: '' })
  expect(JSON.parse(match!.results!)).toHaveLength(10)
  expect([...ann.errors, ...ben.errors]).toEqual([])
})

it('teaches every newcomer how to defend', async () => {
  const { page, errors } = await openDevice()
  await enterArena(page, `Cleo${Date.now() % 1_000_000}`)
  await startDefense(page, 'Tollan7')
  await page.getByText(/You have been attacked by Tollan7\./).click()
  await press(page, 'Begin!')
  await answerAll(page, 'Spanish')
  await page.getByText('You won!').waitFor()
  await press(page, 'OK')
  await isOn(page, 'arena')
  expect(await standing(page)).toMatchObject({ wins: 1, losses: 0 })
  expect(errors).toEqual([])
})

const data = mkdtempSync(join(tmpdir(), 'quillmere-arena-'))
let running: Awaited<ReturnType<typeof launch>> | undefined

async function restart(settings: Record<string, string>): Promise<string> {
  if (running) await end(running.server)
  running = await launch({ DATA: data, ...settings })
  return running.address
}

afterAll(async () => {
  if (running) await end(running.server)
  rmSync(data, { recursive: true, force: true })
})

it('has an attack on a simulated player answered by the next day', async () => {
  const { page, errors } = await openDevice()
  const home = await restart({ PORT: '0' })
  await enterArena(page, 'Dan', home)
  await attack(page, 'Marisol88')
  expect((await matchesOf('Dan', home))[0]).toMatchObject({ d_username: 'Marisol88', status: 'attacked' })
  expect(errors).toEqual([])

  await restart({ PORT: new URL(home).port, CLOCK_SHIFT: '43200000' })
  const { wins = 0, losses = 0 } = await standing(page)
  expect(wins + losses).toBe(1)
  expect((await matchesOf('Dan', home))[0]).toMatchObject({ status: 'defended', winner: wins ? 'Dan' : 'Marisol88' })
})
