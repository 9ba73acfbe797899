import type { BrowserContext, Page } from 'playwright-core'
import { openDevice } from './browser'
import { fill, isOn, isTold, press, reachGame, reload, settled, stored } from './game'
import { startAsNewPlayer } from './newPlayer'
import { ownServer } from './ownServer'
import { playForAYear } from './yearsGame'

const server = ownServer()
let home = ''
beforeAll(async () => {
  home = await server.start()
})

/** Requests do fail here. */
const isFault = (error: string) => !error.startsWith('Failed to load resource')

async function open(page: Page): Promise<Page> {
  await page.goto(home)
  await reachGame(page)
  return page
}
async function logIn(page: Page, username: string, password: string): Promise<void> {
  await isOn(page, 'startScreen')
  await page.getByText('Log In').last().click()
  await fill(page, { 'Email or username': username, Password: password })
  await press(page, 'Enter')
  await isOn(page, 'mainMenu')
}

/**
 * What the page has noted as `done`. The game's own promises are never awaited from here: now and then the browser forgets
 * one that only a test waits for.
 */
async function outcome(page: Page): Promise<unknown> {
  await page.waitForFunction(() => 'done' in window)
  return page.evaluate(() => {
    const done: unknown = Reflect.get(window, 'done')
    Reflect.deleteProperty(window, 'done')
    return done
  })
}
/** A right answer with its reward, saved as after a battle. */
async function play(page: Page, word: string): Promise<void> {
  await page.evaluate(word => {
    const { game } = window
    game.setWordData(word, true, 900)
    game.addToArrayOfLoaded([word])
    game.setCoins(5)
    game.update({ xp: game.state.xp + 1 })
    game.saveGame().then(done => Reflect.set(window, 'done', done))
  }, word)
  expect(await outcome(page)).toBe(true)
}
async function upload(page: Page): Promise<unknown> {
  await page.waitForFunction(() => {
    const { game } = window
    if (game.state.updatingBackEndData) return false
    const note = (done: unknown) => Reflect.set(window, 'done', done)
    game.updateBackEndData(true).then(note, () => note('failed'))
    return true
  })
  return outcome(page)
}
const look = (page: Page) =>
  page.evaluate(() => {
    const { username, language, coins, questionsAnsweredCorrectly: answers, wordData } = window.game.state
    return { username, language, coins, answers, words: Object.keys(wordData).sort() }
  })

let players = 0
async function begin(): Promise<{ device: BrowserContext; page: Page; errors: string[]; name: string }> {
  const name = `Keeper${Date.now().toString(36)}${players++}`
  const opened = await openDevice()
  await startAsNewPlayer(opened.page, name, home)
  await opened.page.evaluate(state => {
    window.game.update({ ...state, class: '' })
    void window.game.findClass()
    window.game.setScreen('mainMenu')
  }, settled)
  await opened.page.waitForFunction(() => window.game.state.class)
  return { ...opened, name }
}

async function setPassword(page: Page, name: string): Promise<void> {
  await page.evaluate(() => window.game.showModal('createAccount'))
  await fill(page, { 'Email:': `${name}@example.org`, 'Password:': 'secret1', 'Re-type Password:': 'secret1' })
  await press(page, 'Create Account')
  await isTold(page, 'Success!')
  await page.waitForFunction(() => window.game.state.lastDataUpload > 0 && !window.game.state.updatingBackEndData)
}

it('keeps one game on two devices, through lost connections and a killed server', async () => {
  const first = await begin()
  const { name } = first
  await play(first.page, 'gato')
  await first.page.close()
  let one = await open(await first.device.newPage())
  await isOn(one, 'mainMenu')
  const begun = { username: name, language: 'Spanish', coins: 5, answers: 1, words: ['gato'] }
  expect(await look(one)).toEqual(begun)
  await setPassword(one, name)

  const second = await openDevice()
  const two = await open(second.page)
  await logIn(two, name.toUpperCase(), 'secret1')
  expect(await look(two)).toEqual(begun)

  // The second device goes on; the first one learns of it.
  await play(two, 'perro')
  expect(await upload(two)).toBe(true)
  expect(await upload(one)).toBe(1)
  await isTold(one, 'Account is syncing.')
  const both = { ...begun, coins: 10, answers: 2, words: ['gato', 'perro'] }
  expect(await look(one)).toEqual(both)

  // Without a network the game goes on, and catches up later.
  await first.device.setOffline(true)
  await play(one, 'casa')
  expect(await upload(one)).toBe('failed')
  await first.device.setOffline(false)
  expect(await upload(one)).toBe(true)

  await server.stop('SIGKILL')
  await play(one, 'mesa')
  expect(await upload(one)).toBe('failed')
  await one.close()
  await server.start()
  one = await open(await first.device.newPage())
  await isOn(one, 'mainMenu')
  const all = { ...both, coins: 20, answers: 4, words: ['casa', 'gato', 'mesa', 'perro'] }
  expect(await look(one)).toEqual(all)
  await one.waitForFunction(() => !window.game.state.updatingBackEndData)
  // The other one was closed all the while.
  await open(two)
  await isTold(two, 'Account is syncing.')
  expect(await look(two)).toEqual(all)
  expect(second.errors.filter(isFault)).toEqual([])
})

it('plays in one tab at a time, and has the last prize on the next device', async () => {
  const { device, page, name } = await begin()
  await setPassword(page, name)
  await play(page, 'gato')
  const other = await device.newPage()
  await other.goto(home)
  const known = other.waitForResponse(`${home}identity/token`)
  await press(other, 'Play here')
  await reachGame(other)
  await isOn(other, 'mainMenu')
  // A page that is closed before the server knows who plays there can send nothing.
  await (await known).finished()
  expect(await page.getByText('Play here').isVisible()).toBe(true)
  // Won, saved, and the tab is closed: no upload was due yet, or an older copy is still on its way.
  await play(other, 'perro')
  const closed = other.waitForEvent('close')
  await other.close({ runBeforeUnload: true })
  await closed
  const next = await openDevice()
  await logIn(await open(next.page), name, 'secret1')
  expect(await look(next.page)).toMatchObject({ coins: 10, words: ['gato', 'perro'] })
})

it('brings the last words of a year’s game to the next device, and nothing from one on which it was only opened', async () => {
  const { page, name } = await begin()
  await setPassword(page, name)
  await playForAYear(page)
  await page.waitForFunction(() => window.game.state.unansweredUploads.length === 0)
  const phone = await openDevice()
  await logIn(await open(phone.page), name, 'secret1')
  const before = await look(phone.page)
  await phone.page.close({ runBeforeUnload: true })

  await play(page, 'a new word')
  const after = { ...before, coins: before.coins + 5, answers: before.answers + 1, words: [...before.words, 'a new word'].sort() }
  await page.close({ runBeforeUnload: true })
  const next = await open(await phone.device.newPage())
  await isOn(next, 'mainMenu')
  // They may still be on their way.
  for (let tries = 0; tries < 20 && (await look(next)).coins === before.coins; tries++) await upload(next)
  expect(await look(next)).toEqual(after)
})

it('changes the course and comes back', async () => {
  const { page, name, errors } = await begin()
  await setPassword(page, name)
  await play(page, 'gato')
  const chooseCourse = async (button: 'Start' | 'Continue') => {
    await page.evaluate(() => window.game.showModal('languages'))
    await page.locator('[aria-modal=true]').getByRole('button', { name: button }).first().click()
  }
  await chooseCourse('Start')
  await press(page, 'Start')
  await isOn(page, 'overview')
  expect(await look(page)).toEqual({ username: name, language: 'French', coins: 0, answers: 0, words: [] })
  await play(page, 'chat')
  await chooseCourse('Continue')
  await isOn(page, 'mainMenu')
  expect(await look(page)).toEqual({ username: name, language: 'Spanish', coins: 5, answers: 1, words: ['gato'] })
  await page.waitForFunction(() => !window.game.state.updatingBackEndData)
  await chooseCourse('Continue')
  await page.waitForFunction(() => window.game.state.language === 'French' && window.game.state.gameScreen === 'mainMenu')
  expect(await look(page)).toMatchObject({ coins: 5, words: ['chat'] })
  expect(errors.filter(isFault)).toEqual([])
})

it('keeps what was won in the moment before the page is loaded anew', async () => {
  const { page } = await begin()
  await playForAYear(page)
  await page.route('**/api/**', route => route.abort())
  await page.evaluate(() => {
    window.game.keepsMoving(9_000)
    window.game.update({ coins: 7 })
    void window.game.saveGame()
  })
  await reload(page)
  expect(await look(page)).toMatchObject({ coins: 7 })
})

it('brings a player without a password back when the browser has cleared away what the page had stored', async () => {
  const { device, page, name } = await begin()
  await play(page, 'gato')
  expect(await upload(page)).toBe(true)
  const clear = async () => {
    const browser = await device.newCDPSession(page)
    await page.goto(`${home}terms.html`)
    await browser.send('Storage.clearDataForOrigin', { origin: new URL(home).origin, storageTypes: 'indexeddb,local_storage' })
    return open(page)
  }
  await clear()
  await isOn(page, 'mainMenu')
  expect(await look(page)).toMatchObject({ username: name, coins: 5, words: ['gato'] })
  // The account owns its player as before.
  expect(await upload(page)).toBe(true)

  // Whoever comes next on this computer isn't that player.
  await setPassword(page, name)
  await page.evaluate(() => window.game.showModal('logOut'))
  await press(page, 'YES')
  await press(page, 'LOG OUT')
  await page.getByText('Log In').last().waitFor()
  await clear()
  await isOn(page, 'startScreen')
})

const fails = (error: string) => `() => { throw new DOMException('', '${error}') }`

it.each([
  { browser: 'is full', script: `IDBObjectStore.prototype.put = ${fails('QuotaExceededError')}`, says: /^This device is full/ },
  { browser: 'keeps nothing', script: `IDBFactory.prototype.open = ${fails('UnknownError')}`, says: /^This browser keeps nothing/ },
])('finds the player again whose browser $browser, and has told him once', async ({ script, says }) => {
  const { device, page } = await openDevice()
  await device.addInitScript(script)
  const name = `Keeper${Date.now().toString(36)}${players++}`
  await startAsNewPlayer(page, name, home)
  await page.evaluate(state => {
    const { game } = window
    game.update({ ...state, xp: 1, coins: 5 })
    game.setScreen('mainMenu')
    void game.saveGame()
  }, settled)
  await isTold(page, says)
  const closed = page.waitForEvent('close')
  await page.close({ runBeforeUnload: true })
  await closed
  const next = await open(await device.newPage())
  await isOn(next, 'mainMenu')
  expect(await look(next)).toMatchObject({ username: name, coins: 5 })
  await next.waitForFunction(() => window.game.state.lastDataUpload > 0)
  expect(await upload(next)).toBe(true)
})

/** Everything that the game has stored on the device, but for the courses. */
const remains = async (page: Page) => (await stored(page)).keys.filter(key => !/-(vocab|books)\d?$/.test(key))

it('gives the game back after a log-out, and forgets a deleted player', async () => {
  const { page, name } = await begin()
  await setPassword(page, name)
  await play(page, 'gato')
  await page.evaluate(() => window.game.showModal('logOut'))
  await press(page, 'YES')
  await press(page, 'LOG OUT')
  await page.getByText('Log In').last().waitFor()
  // By this mark the server knows the device again, and nobody the player.
  expect(await remains(page)).toEqual(['DEVICES'])
  await reachGame(page)
  await logIn(page, `${name}@example.org`, 'secret1')
  expect(await look(page)).toMatchObject({ username: name, coins: 5, words: ['gato'] })

  const other = await begin()
  await other.page.evaluate(() => {
    window.game.showModal('logOut')
    // The old game still has plans when it is deleted.
    window.game.updateAllData(2_000)
    setInterval(() => window.game.saveGame(), 20)
  })
  await press(other.page, 'YES')
  await press(other.page, 'DELETE ACCOUNT')
  await other.page.getByPlaceholder('Type username here').waitFor()
  await other.page.waitForTimeout(2_500)
  expect(await remains(other.page)).toEqual([])
  await open(other.page)
  await isOn(other.page, 'startScreen')
  const exists = await fetch(`${home}api/quillmere/does-user-exist`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ language: 'Spanish', username: other.name }),
  })
  expect(await exists.json()).toBe(false)
})

/** Twice of what a player should ever see. */
const FRAME = 100
const START = 4_000
/** What takes long takes long every time. Other programs that are at work as well hold it up only now and then. */
const TRIES = 20

/** The longest frame while the game is saved. */
async function saveWatched(page: Page): Promise<number> {
  await page.evaluate(() => {
    let last = performance.now()
    let longest = 0
    let isSaved = false
    const look = () => {
      longest = Math.max(longest, performance.now() - last)
      last = performance.now()
      if (isSaved) Reflect.set(window, 'done', longest)
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
    window.game.saveGame().then(() => {
      isSaved = true
    })
  })
  return Number(await outcome(page))
}

/** Opens the game anew. Gives the time until the main menu is there, and how often the loading bar moved on the way. */
async function startWatched(device: BrowserContext): Promise<{ time: number; steps: number }> {
  const page = await device.newPage()
  await page.addInitScript(() => {
    const seen = new Set<string>()
    Object.assign(window, { seen })
    const look = () => {
      const percent = document.body?.textContent?.match(/\d+%/)?.[0]
      if (percent) seen.add(percent)
      requestAnimationFrame(look)
    }
    look()
  })
  const begun = Date.now()
  await page.goto(home)
  await page.getByText('PLAY & LEARN').waitFor()
  const time = Date.now() - begun
  const steps = await page.evaluate(() => (Reflect.get(window, 'seen') as Set<string>).size)
  await page.close()
  return { time, steps }
}

it('saves and starts quickly with five thousand answered items', async () => {
  const { page, device } = await begin()
  await page.evaluate(() => {
    const { game } = window
    const words = game.state.vocabCommonWords.flatMap(section => section.words)
    Array.from({ length: 5_000 }).forEach((_, place) => {
      game.setWordData(String(words[place]?.spanish ?? `palabra ${place}`), place % 3 > 0, 900)
    })
    game.update({ xp: 20_000, incorrectHistory: words.slice(0, 500) })
  })
  const frames: number[] = []
  const smooth = () => frames.filter(frame => frame < FRAME).length
  while (frames.length < TRIES && smooth() < 3) frames.push(await saveWatched(page))
  expect(smooth()).toBe(3)
  await page.close()

  let start = { time: Number.POSITIVE_INFINITY, steps: 0 }
  for (let next = 0; next < TRIES && (start.time >= START || start.steps <= 3); next++) start = await startWatched(device)
  expect(start.time).toBeLessThan(START)
  expect(start.steps).toBeGreaterThan(3)
})
