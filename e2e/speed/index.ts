/*
 * Measures the built game, and any others whose addresses are given as arguments, beside an empty
 * app and prints them as a table. `main` builds the page, starts the servers and a browser, and
 * clears up at the end. `measure` first gives each game a lasting device with a year's progress,
 * then times starts, touches, frames and idling in that order. The values gather in one `Build`
 * for each column, and `print` reads the middle ones from there.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Browser, type BrowserContext, chromium } from 'playwright-core'
import { buildPage } from '../../scripts/build.mjs'
import { findChromium } from '../chromium.mjs'
import { reachGame } from '../game'
import { end, launch } from '../launch.mjs'
import { startAsNewPlayer } from '../newPlayer'
import { playForAYear } from '../yearsGame'
import { Build } from './build'
import { serveEmptyApp } from './emptyApp'
import { timeIdle } from './idle'
import { play, show } from './play'
import { carryStopwatch, countFrames, slowDown, timeStart, timeTouch } from './stopwatch'

const STARTS = 3
/** A cheap phone is about so many times slower than a computer. */
const SLOWED = 4

const program = { executablePath: findChromium(), args: ['--mute-audio'] }
const phone = { viewport: { width: 844, height: 390 }, locale: 'en-US' }

async function newDevice(browser: Browser): Promise<BrowserContext> {
  const device = await browser.newContext(phone)
  await carryStopwatch(device)
  return device
}

/**
 * Notes one start. The first picture is kept only when slowed, and the two speeds go under
 * different kinds, so they never mix in one middle value. With three rounds each key gets three
 * values, of which the second in size is printed.
 */
async function start(device: BrowserContext, build: Build, what: string, slowed: number): Promise<void> {
  const { picture, screen } = await timeStart(device, build.address, slowed)
  if (slowed > 1) build.note('picture', what, picture)
  build.note(slowed > 1 ? 'screen' : 'screen, not slowed', what, screen)
}

/**
 * A device that is thrown away afterwards has nothing stored from an earlier start, unlike the one
 * with a year's game.
 */
async function startOnNewDevice(browser: Browser, build: Build, what: string, slowed: number): Promise<void> {
  const device = await newDevice(browser)
  await start(device, build, what, slowed)
  await device.close()
}

async function touchEmptyApp(browser: Browser, empty: Build): Promise<void> {
  const device = await newDevice(browser)
  const page = await device.newPage()
  await page.goto(empty.address)
  await slowDown(page, SLOWED)
  for (const presses of [1, 2, 3]) {
    // The empty app calls its screen `after 1` once it was pressed once, so each touch waits for
    // the very count that it causes.
    const time = await timeTouch(page, page.getByRole('button'), `after ${presses}`)
    empty.note('touch', '', time)
  }
  empty.note('frames', '', await countFrames(page))
  await device.close()
}

/** A device with the game of somebody who has played for a year. Its browser keeps what it has made of the scripts, as at home. */
async function withYearsGame({ address }: Build, folder: string): Promise<BrowserContext> {
  const device = await chromium.launchPersistentContext(folder, { ...program, ...phone })
  await carryStopwatch(device)
  const page = await device.newPage()
  // The last six digits of the clock make the name, as in `Racer123456`, so that runs against the
  // same server seldom meet a name already taken.
  await startAsNewPlayer(page, `Racer${Date.now() % 1_000_000}`, address)
  await playForAYear(page)
  await page.close()
  return device
}

async function playSlowed(device: BrowserContext, build: Build): Promise<void> {
  const page = await device.newPage()
  await page.goto(build.address)
  await reachGame(page)
  // Only now, so that loading the game isn't slowed as well: what counts here is play, and starts
  // are timed elsewhere.
  await slowDown(page, SLOWED)
  await play(page, build)
  await page.close()
}

/** On the main menu. The music plays on, since the player has touched something. */
async function leaveAlone(device: BrowserContext, build: Build, isGame: boolean): Promise<void> {
  const page = await device.newPage()
  await page.goto(build.address)
  if (isGame) {
    await reachGame(page)
    await show(page, 'mainMenu')
  }
  await page.keyboard.press('Shift')
  build.note('idle', isGame ? 'main menu' : '', await timeIdle(page))
}

async function measure(browser: Browser, empty: Build, games: Build[], folder: string): Promise<void> {
  const devices = new Map<Build, BrowserContext>()
  // Each game needs a folder of its own for its browser's profile: two games get `device0` and
  // `device1`.
  for (const [place, game] of games.entries()) devices.set(game, await withYearsGame(game, join(folder, `device${place}`)))
  // They take turns, so that a busy machine is busy for all of them.
  for (let round = 0; round < STARTS; round++)
    for (const slowed of [1, SLOWED]) {
      // With one game a round makes six starts: the empty app, a new device and the year's game,
      // each at full speed and slowed.
      await startOnNewDevice(browser, empty, '', slowed)
      for (const [game, device] of devices) {
        await startOnNewDevice(browser, game, 'first start', slowed)
        await start(device, game, 'main menu after a year', slowed)
      }
    }
  await touchEmptyApp(browser, empty)
  for (const [game, device] of devices) await playSlowed(device, game)
  const alone = await newDevice(browser)
  // All are left alone at once, so the long wait passes only once. `timeIdle` adds up the
  // processes of a whole browser, so no two of these pages may share one: the empty app has the
  // common browser to itself, and each game runs in that of its own profile.
  await Promise.all([leaveAlone(alone, empty, false), ...[...devices].map(([game, device]) => leaveAlone(device, game, true))])
  for (const device of [alone, ...devices.values()]) await device.close()
}

/** Milliseconds, or frames in a second; behind them, how many times as much as the empty app's. Idle: processor time in a second. */
function print(empty: Build, games: Build[]): void {
  const line = (name: string, cells: string[]) => console.log(name.padEnd(46) + cells.map(cell => cell.padStart(18)).join(''))
  line(
    '',
    [empty, ...games].map(({ name }) => name),
  )
  for (const key of games[0]!.measured) {
    // The empty app has one value for a kind, so the part before the colon finds it: `touch:
    // library` is compared with `touch`.
    const base = empty.middle(key.split(':')[0]!)
    // A base below 1 counts as 1, so that a tiny one doesn't blow up the ratio: 30 against 0.2
    // gives 30.0, not 150.0.
    const cells = games.map(game => `${game.middle(key).toFixed(0)} (${(game.middle(key) / Math.max(1, base)).toFixed(1)})`)
    line(key, [base.toFixed(0), ...cells])
  }
}

/** Measures the game in `dist/`, and those at the given addresses beside it. */
async function main(): Promise<void> {
  const { passed, text } = await buildPage()
  if (!passed) throw new Error(text)
  const folder = mkdtempSync(join(tmpdir(), 'quillmere-speed-'))
  const [emptyApp, { server, address }] = [await serveEmptyApp(), await launch({ PORT: '0', DATA: join(folder, 'server') })]
  const browser = await chromium.launch(program)
  const empty = new Build('empty app', emptyApp.address)
  const games = [new Build('this game', address), ...process.argv.slice(2).map(other => new Build(other, other))]
  await measure(browser, empty, games, folder)
  print(empty, games)
  await browser.close()
  await Promise.all([emptyApp.close(), end(server)])
  // The server's data and the browsers' profiles lie in here, so it goes only after all of them
  // have ended.
  rmSync(folder, { recursive: true, force: true })
}

main().catch(error => {
  console.error(error)
  // Servers or browsers that are still open would otherwise keep the process running after an
  // error.
  process.exit(1)
})
