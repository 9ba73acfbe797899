/*
 * Checks how the game gets into the store and back: when it is written, how saves share a write,
 * and what remains after a closing page, a failing store or a removal. The tests share `game`,
 * which is made anew over an emptied store before each of them. They move the clock by hand, then
 * look at the record under `GAME` with `saved`, or let `readGame` load it, often in a second game
 * that starts without the first one's state.
 */
import { AppState } from 'react-native'
import { testGame } from '../../app/testGame'
import { read, signInAnswers } from '../../app/testServer'
import { alerts } from '../../kit/frames/alerts'
import { lastWords } from '../../platform/lastWords'
import { storage } from '../../platform/storage'
import type { WordRecord } from '../../rules/course/courseRecords'
import type { State } from '../../state/state'
import type { Game } from '../game'

/**
 * Parses the raw text, so it shows what was written, not what `readGame` makes of it.
 */
const saved = async () => JSON.parse((await storage.get('GAME')) ?? 'null') as Record<string, unknown> | null

let game: Game
beforeEach(async () => {
  await storage.clear()
  game = testGame({ username: 'Ada', coins: 1 }, signInAnswers)
})
afterEach(() => jest.restoreAllMocks())

it('keeps what is the player’s, with the last state of many saves', async () => {
  const write = jest.spyOn(storage, 'set')
  // 39 saves are asked for, with 1 to 39 coins, and none is awaited before the next. At most two
  // writes may result, yet all the promises answer true and the record holds the last state.
  const saves = [game.saveGame('meadow')]
  for (let coins = 2; coins < 40; coins++) {
    game.update({ coins, gameScreen: 'town', arenaRank: undefined })
    saves.push(game.saveGame())
  }
  expect(await Promise.all(saves)).toEqual(saves.map(() => true))
  expect(write.mock.calls.length).toBeLessThan(3)
  const record = await saved()
  expect(record).toMatchObject({ username: 'Ada', coins: 39, reset: false, globalVolume: 1 })
  expect(record).not.toHaveProperty('gameScreen')
  expect(record).not.toHaveProperty('arenaRank')
})

it('waits until a screen stands, but not when somebody waits for it or the game leaves the screen', async () => {
  game.setScreen('town')
  game.saveGame()
  await jest.advanceTimersByTimeAsync(500)
  expect(await saved()).toBeNull()
  await jest.advanceTimersByTimeAsync(1000)
  expect(await saved()).toMatchObject({ coins: 1 })
  // Opening a screen starts the wait afresh. With 2 coins the awaited save cuts it short, with 3
  // the move to the background does.
  for (const coins of [2, 3]) {
    game.setScreen('meadow')
    game.update({ coins })
    game.saveGame()
    if (coins === 2) await game.saveAtOnce()
    else game._handleAppStateChange('background')
    await jest.advanceTimersByTimeAsync(1)
    expect(await saved()).toMatchObject({ coins })
  }
})

it('waits no more when it is to be saved at once, whatever opens in the same moment', async () => {
  game.setScreen('town')
  game.saveGame()
  const isSaved = game.saveAtOnce()
  // This has to stand between `saveAtOnce` and the wait for its promise: a screen that opens now
  // must not put the urgent save off.
  game.setScreen('meadow')
  await jest.advanceTimersByTimeAsync(1)
  expect(await saved()).toMatchObject({ coins: 1 })
  expect(await isSaved).toBe(true)
})

// `ask` is a function because the table is built before `beforeEach` has made a game.
it.each([
  { what: 'a player', ask: () => game.createPlayer('Bea', 'Spanish'), kept: { unansweredPlayer: 'Bea' } },
  { what: 'chests', ask: () => game.openSuperChests(1), kept: { chestOpenings: { 1: expect.any(Number) } } },
])('keeps at once that the server was asked for $what: its answer may be lost', async ({ ask, kept }) => {
  game.setScreen('town')
  // The answer isn't awaited, because the record has to be there without it. The catch keeps a
  // failed request from becoming an unhandled rejection.
  ask().catch(() => {})
  await jest.advanceTimersByTimeAsync(1)
  expect(await saved()).toMatchObject(kept)
})

/** A page that is closed while its store still writes. */
function closingPage() {
  const last: { words?: string } = {}
  jest.spyOn(lastWords, 'keep').mockImplementation(text => {
    last.words = text
  })
  jest.spyOn(lastWords, 'read').mockImplementation(() => last.words)
  jest.spyOn(lastWords, 'forget').mockImplementation(() => {
    last.words = undefined
  })
  // `restoreAllMocks` doesn't undo this assignment, so a test has to call `reopen`, or later ones
  // would start in the background.
  const { currentState } = AppState
  Object.assign(AppState, { currentState: 'background' })
  return { last, reopen: () => Object.assign(AppState, { currentState }) }
}

it('goes on with what a closed page has kept at the last moment, unless the store has something newer', async () => {
  const { reopen } = closingPage()
  await game.saveGame()
  game.update({ coins: 2 })
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error('closed'))
  game._handleAppStateChange('background')
  await jest.advanceTimersByTimeAsync(1)
  reopen()
  const next = testGame()
  expect(await next.readGame()).toMatchObject({ coins: 2 })
  // This record's `savedAt` is later than the words kept above, so its 3 coins win over their 2.
  await storage.set('GAME', JSON.stringify({ username: 'Ada', coins: 3, savedAt: Date.now() + 1 }))
  expect(await next.readGame()).toMatchObject({ coins: 3 })
})

it('keeps little of a closed page, and completes whichever save has arrived', async () => {
  const { last, reopen } = closingPage()
  game.update({ clan: 'Owls', potions: 4 })
  await game.saveGame()
  await jest.advanceTimersByTimeAsync(5)
  // This one arrives, and the page closes before it hears of that. The next one doesn't.
  const { set } = storage
  let hears = () => {}
  // A promise settled by hand: the first write reaches the store, but the game hears of it when
  // `hears` is called, after the page has gone to the background.
  const untilHeard = new Promise<void>(resolve => {
    hears = resolve
  })
  jest
    .spyOn(storage, 'set')
    .mockImplementationOnce((key, text) => set(key, text).then(() => untilHeard))
    .mockRejectedValueOnce(new Error('closed'))
  game.update({ coins: 2, clan: undefined })
  game.saveGame()
  await jest.advanceTimersByTimeAsync(5)
  // Coins go 1, 2, 1. Words that named just the changes since the first save would leave the coins
  // out, and the arrived record would bring back 2.
  game.update({ coins: 1, traps: 7 })
  game._handleAppStateChange('background')
  hears()
  await jest.advanceTimersByTimeAsync(5)
  reopen()
  expect(last.words?.length).toBeLessThan(400)
  const record = await testGame().readGame()
  expect(record).toMatchObject({ username: 'Ada', coins: 1, traps: 7, potions: 4 })
  expect(record).not.toHaveProperty('clan')
})

it('keeps the last answers of a closed page, without the thousands before them', async () => {
  const { last, reopen } = closingPage()
  // As JSON these 500 entries take more than 10,000 characters, so the limit of 1,000 below shows
  // that the last words don't repeat them.
  const old = Object.fromEntries(Array.from({ length: 500 }, (_, place) => [`old ${place}`, { correct: 1 }]))
  game.update({ wordData: { ...old, pan: { correct: 1 } } as never })
  game.setWordData('agua', true)
  await game.saveGame()
  jest.spyOn(storage, 'set').mockRejectedValue(new Error('closed'))
  game.setWordData('pan', true)
  game.saveGame()
  await jest.advanceTimersByTimeAsync(5)
  // No save is asked for after this answer, so the move to the background has to keep it. `pan`
  // was in a save that failed and must come back too, at 1 + 1 = 2.
  game.setWordData('soy', false, undefined, 'grammar')
  game._handleAppStateChange('background')
  reopen()
  expect(last.words?.length).toBeLessThan(1_000)
  expect(await testGame().readGame()).toMatchObject({
    wordData: { ...old, agua: { correct: 1 }, pan: { correct: 2 } },
    grammarData: { soy: { incorrect: 1 } },
  })
})

it('keeps wrong answers short, and finds their items again', async () => {
  const verb: WordRecord = { type: 'questions', which: 'verbs', english: 'to eat', spanish: 'comer', grade: 1 }
  const wrong = { ...verb, percent: 80, timesArray: [900, 1200], lastIncorrect: 'beber', lastIncorrectDate: 7, lastType: 'normal' as const }
  game.update({ vocabVerbs: [{ words: [] }, { words: [verb] }], incorrectHistory: [wrong, wrong] })
  await game.saveGame()
  const incorrectHistory = (await saved())?.incorrectHistory as State['incorrectHistory']
  // Two full entries wouldn't fit in 80 characters. `organizeIncorrectHistory` finds the item's
  // texts again in `vocabVerbs`; the percentage and the times don't come back, and a mistake made
  // twice stays twice.
  expect(JSON.stringify(incorrectHistory).length).toBeLessThan(80)
  game.update({ incorrectHistory })
  game.organizeIncorrectHistory()
  const found = { ...verb, lastIncorrect: 'beber', lastIncorrectDate: 7, lastType: 'normal' }
  expect(game.state.incorrectHistoryList.vocabVerbs?.[1]?.words).toEqual([found, found])
})

it('tries again by itself when nothing was written, and tells the player when that fails too', async () => {
  const full = jest.spyOn(storage, 'set').mockRejectedValue(new Error('full'))
  expect(await game.saveGame()).toBe(false)
  expect(read()).toEqual([])
  await jest.advanceTimersByTimeAsync(60_000)
  expect(read()).toEqual(['Your game can’t be saved!'])
  game.update({ coins: 7 })
  full.mockRestore()
  // The test doesn't call `saveGame` again: a retry writes the state as it is by now, with 7
  // coins, and `unsaved` is cleared.
  await jest.advanceTimersByTimeAsync(5_000)
  expect(await saved()).toMatchObject({ coins: 7 })
  expect(game.unsaved).toBeUndefined()
})

it('writes nothing behind a removal, whenever the save was asked for', async () => {
  const order: string[] = []
  const write = storage.set
  jest.spyOn(storage, 'set').mockImplementation(async (key, text) => {
    await new Promise(resolve => setTimeout(resolve, 1000))
    await write(key, text)
    order.push('written')
  })
  const running = game.saveGame()
  await jest.advanceTimersByTimeAsync(500)
  const waiting = game.saveGame()
  const removed = game.removeGame().then(() => order.push('removed'))
  // `running` is already being written, so the removal waits for it. `waiting` and `late` answer
  // false and write nothing, or the game would be back after its removal. A save asked for
  // afterwards answers false too.
  const late = game.saveGame()
  await jest.advanceTimersByTimeAsync(5000)
  await removed
  expect(await Promise.all([running, waiting, late, game.saveGame()])).toEqual([true, false, false, false])
  expect(order).toEqual(['written', 'removed'])
  expect(await saved()).toBeNull()
})

it('goes on when the store can’t forget the game', async () => {
  jest.spyOn(storage, 'remove').mockRejectedValueOnce(new Error('busy'))
  // The failure reaches the caller, and saving has to work again: a removal that didn't happen
  // must not block saves as a finished one does.
  await expect(game.removeGame()).rejects.toThrow('busy')
  game.update({ coins: 5 })
  expect(await game.saveGame()).toBe(true)
  expect(await saved()).toMatchObject({ coins: 5 })
})

it('takes only a missing game for none, and puts every unreadable text aside', async () => {
  expect(await game.readGame()).toBeUndefined()
  for (const text of ['{"coins":', '17', '', '[]', '{"username":5}', '{"username":"Ada","beasts":"wolf"}']) {
    await storage.set('GAME', text)
    expect(await game.readGame()).toBe('unreadable')
  }
  // The texts are added one to a line, so the empty one leaves a blank line. `removeGame(true)`
  // then removes this collection as well.
  expect(await storage.get('GAME-unreadable')).toContain('{"coins":\n17\n\n[]\n')
  await game.removeGame(true)
  expect(await storage.get('GAME-unreadable')).toBeUndefined()
})

it('asks before it wipes the game', () => {
  Object.assign(game, { resetGame: jest.fn() })
  game.resetAlert()
  // The first button may have no handler, hence its optional call; the second must have one.
  const [no, reset] = alerts.first()!.buttons
  no!.onPress?.()
  expect(game.resetGame).not.toHaveBeenCalled()
  reset!.onPress!()
  expect(game.resetGame).toHaveBeenCalled()
})
