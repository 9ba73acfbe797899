/*
 * Takes pictures of the game's screens and modals at one or more window sizes and writes them as
 * PNG files to a folder. The command line chooses keys, sizes and server; without an address, look
 * starts a server on a temporary folder and removes both at the end. For each size, several pages
 * draw their work from one shared list, each page with a player of its own. Where a sight fails,
 * its key is printed and the page is replaced, so that the rest can go on.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { availableParallelism, tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { type Browser, chromium, type Page } from 'playwright-core'
import { type ModalKey, modalKeys, type ScreenKey, screenKeys } from '../src/rules/screenKeys'
import { findChromium } from './chromium.mjs'
import { settled } from './game'
import { handed, missed } from './handed'
import { end, launch } from './launch.mjs'
import { startAsNewPlayer } from './newPlayer'
import { playForAYear } from './yearsGame'

const { values: wish, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', multiple: true, default: ['844x390'] },
    locale: { type: 'string', default: 'en-US' },
    course: { type: 'string', default: 'Spanish' },
    new: { type: 'boolean', default: false },
    name: { type: 'string', default: 'Looker' },
    after: { type: 'string', default: '1200' },
    at: { type: 'string' },
    out: { type: 'string', default: 'out/look' },
  },
})

/**
 * Bare words on the command line are sorted by shape: 390x844 is a size, and every other word is
 * taken for a key.
 */
const isSize = (word: string) => /^\d+x\d+$/.test(word)
const wanted = positionals.filter(word => !isSize(word))
/**
 * A size given as a bare word is added to the option's value, default included: 390x844 alone
 * gives pictures at 844x390 and at 390x844.
 */
const sizes = [...wish.size, ...positionals.filter(isSize)]

/** Leads out of the game, or needs what can't be written here. */
const apart: readonly string[] = ['blankScreen', 'arenaBattleAttack', 'arenaBattleDefend', 'shareToFacebook', 'shareMatch']
/** Some keys mean a screen and a modal. */
type Sight = { key: string; isModal: boolean }
/**
 * Keys that are named replace the list of exceptions, so one that is set apart can still be asked
 * for. A key of both kinds gives two sights, and the file name tells them apart by "-modal". An
 * unknown key matches nothing.
 */
const sights: Sight[] = [...screenKeys.map(key => ({ key, isModal: false })), ...modalKeys.map(key => ({ key, isModal: true }))].filter(
  ({ key }) => (wanted.length ? wanted.includes(key) : !apart.includes(key)),
)
/** In ms. What fades and flies in has arrived by then; a ceremony takes longer. */
const untilAllStands = Number(wish.after)

async function showScreen(page: Page, key: ScreenKey): Promise<void> {
  await page.evaluate(key => window.game.setScreen(key), key)
  await page.waitForFunction(() => !window.game.state.doNotNavigate)
}
async function showModal(page: Page, key: ModalKey): Promise<void> {
  await page.evaluate(() => window.game.setScreen('mainMenu'))
  await page.evaluate(
    to => {
      window.game.update({ incorrectArray: to.missed })
      window.game.showModal(to.key, to.props)
    },
    { key, props: handed[key], missed },
  )
}

async function take(page: Page, size: string, { key, isModal }: Sight): Promise<void> {
  // The page still shows the sight before this one, so its modal and alert are cleared first.
  await page.evaluate(calm => {
    window.game.hideModal()
    window.game.update({ ...calm, showAlert: '' })
  }, settled)
  await (isModal ? showModal(page, key as ModalKey) : showScreen(page, key as ScreenKey))
  await page.waitForTimeout(untilAllStands)
  // A new title lies over any screen.
  await page.evaluate(() => window.game.update({ showTitleAnimation: undefined }))
  await page.screenshot({ path: join(wish.out, `${key}${isModal ? '-modal' : ''}-${size}.png`) })
  // A message that it opened would lie on all that follow.
  const ok = page.getByRole('button', { name: 'OK', exact: true })
  if (await ok.count()) await ok.last().click()
}

/** A device with a player of its own: the game measures its window when it starts. */
async function begin(browser: Browser, address: string, size: string): Promise<Page> {
  const [width = 844, height = 390] = size.split('x').map(Number)
  const device = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    locale: wish.locale,
    reducedMotion: 'reduce',
  })
  // The loader of this file gives functions their names by a helper that pages don't know.
  await device.addInitScript('globalThis.__name = named => named')
  const page = await device.newPage()
  // The counter is shared by all pages, so two that begin in the same millisecond still get
  // different names.
  await startAsNewPlayer(page, `${wish.name}${players++}x${Date.now() % 1_000_000}`, address, wish.course)
  if (!wish.new) await playForAYear(page)
  return page
}
let players = 0

async function lookAt(sights: Sight[], size: string, browser: Browser, address: string): Promise<void> {
  let page = await begin(browser, address, size)
  // All pages shift from the same array. Nothing is awaited between taking a sight and owning it,
  // so no two pages get the same one.
  for (let sight = sights.shift(); sight; sight = sights.shift()) {
    try {
      await take(page, size, sight)
    } catch (error) {
      // A failed sight has already left the list and isn't tried again. Its page may be stuck
      // anywhere, so the next sight gets a new one.
      console.log(`${sight.key}: ${String(error).split('\n')[0]}`)
      await page.context().close()
      page = await begin(browser, address, size)
    }
  }
  await page.context().close()
}

async function look(): Promise<void> {
  const data = mkdtempSync(join(tmpdir(), 'quillmere-look-'))
  // Port 0 lets the system pick a free port; launch reads the real address from what the server
  // prints.
  const { server, address } = wish.at ? { server: undefined, address: wish.at } : await launch({ PORT: '0', DATA: data })
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--mute-audio'] })
  mkdirSync(wish.out, { recursive: true })
  // One page for every five sights, up to half the processors, and at least one: 12 sights on 8
  // processors give min(3, 4) = 3 pages.
  const pages = Math.max(1, Math.min(Math.ceil(sights.length / 5), Math.floor(availableParallelism() / 2)))
  for (const size of sizes) {
    // A copy, because lookAt empties its list and the next size needs all sights again.
    const left = [...sights]
    await Promise.all(Array.from({ length: pages }, () => lookAt(left, size, browser, address)))
  }
  await browser.close()
  if (server) await end(server)
  rmSync(data, { recursive: true, force: true })
  console.log(`The pictures are in ${wish.out}.`)
}

look().catch(error => {
  console.error(error)
  process.exit(1)
})
