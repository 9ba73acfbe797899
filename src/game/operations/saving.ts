import { AppState } from 'react-native'
import { alert } from '../../kit/frames/alerts'
import { lastWords } from '../../platform/lastWords'
import { jsonPieces } from '../../platform/pieces'
import { storage } from '../../platform/storage'
import { now } from '../../rules/clock'
import { shortenHistory } from '../../rules/course/incorrectHistory'
import { parseJson } from '../../rules/json'
import { type Statistics, type StatisticsField, statisticsFor } from '../../state/courseLists'
import { isPlaying } from '../../state/isPlaying'
import { type State, savedFields, take } from '../../state/state'
import type { Game } from '../game'
import { signOut } from '../signIn'
import { inLine, takeStoredGame } from '../storedGame'

const UNREADABLE = 'GAME-unreadable'

const LONGEST_PAUSE = 10_000

/** A screen opens, or a blow is struck: a save would make it stutter. */
export function keepsMoving(game: Game, ms: number): void {
  game.movesUntil = Math.max(game.movesUntil, performance.now() + ms)
}

const isAway = () => AppState.currentState === 'background'

async function untilStill(game: Game): Promise<void> {
  let latest = performance.now() + LONGEST_PAUSE
  for (;;) {
    const left = Math.ceil(Math.min(game.movesUntil, latest) - performance.now())
    // Nobody watches what moves in the background, and timers may stand still there.
    if (left <= 0 || game.ended || isAway()) return
    await new Promise<void>(resolve => {
      const timer = setTimeout(() => stop(), left)
      const stop = game.own(() => {
        clearTimeout(timer)
        resolve()
      })
      game.stopSavePause = () => {
        latest = 0
        stop()
      }
    })
  }
}

/** For whoever goes on only when the game is stored, and where it may never come back to the screen. */
export function saveAtOnce(game: Game): Promise<boolean> {
  game.movesUntil = 0
  game.stopSavePause?.()
  const isNew = hasNews(game)
  const isSaved = game.saveGame()
  if (isNew && isAway() && game.state.username && !game.ended && !game.sealed) {
    game.lastWords++
    lastWords.keep(JSON.stringify(lackingOf(game, recordOf(game))))
  }
  return isSaved
}

/**
 * Writes the game to the device, as soon as nothing moves. Calls made while a save waits share it. Gives false if nothing was written.
 * `reset` names a screen to open after the next start.
 */
export function saveGame(game: Game, reset: string | false = false): Promise<boolean> {
  game.write({ reset })
  game.nextSave ??= untilStill(game).then(() => inLine(() => write(game)))
  return game.nextSave
}

const savedPartOf = (game: Game): SavedGame => ({ ...take(savedFields, game.state), globalVolume: game.remote.value.globalVolume })

function recordOf(game: Game): SavedGame {
  game.write({ savedAt: now(), incorrectHistory: shortenHistory(game.state.incorrectHistory, game.state) })
  return savedPartOf(game)
}

/** Whether anything differs from what the device's store holds. */
const hasNews = (game: Game): boolean => game.unsavedAnswers.length > 0 || changedFields(game.stored, savedPartOf(game)).length > 0

type Name = keyof SavedGame
const changedFields = (stored: readonly SavedGame[], record: SavedGame): Name[] =>
  (Object.keys(record) as Name[]).filter(name => !stored.length || stored.some(known => known[name] !== record[name]))

/** The fields of a game that changed since the store got the records of these times, and the items that were answered since. */
type Lacking = SavedGame & { changed?: Name[]; answered?: Statistics; completes?: number[] }

/** What the store may lack of this record. That is little, and the next start has to read it while the player waits. */
function lackingOf({ stored, unsavedAnswers }: Game, record: SavedGame): Lacking {
  if (!stored.length) return record
  const changed = changedFields(stored, record)
  const values = Object.fromEntries(changed.map(name => [name, record[name]]))
  const answered = statisticsFor(unsavedAnswers, record)
  return { ...values, savedAt: record.savedAt, changed, answered, completes: stored.map(({ savedAt = 0 }) => savedAt) }
}

/** The newest game that these two give: what the store holds, and what it lacked when the page was closed. */
function newest(record: unknown, last: Lacking | undefined): unknown {
  const { changed, answered = {}, completes, ...words } = last ?? {}
  if (!completes) return isGame(last) && !(isGame(record) && Number(record.savedAt) > Number(last.savedAt)) ? last : record
  if (!isGame(record) || !completes.includes(record.savedAt ?? 0)) return record
  const kept = Object.entries(record).filter(([name]) => !changed?.includes(name as Name))
  const completed: SavedGame = { ...Object.fromEntries(kept), ...words }
  for (const field of Object.keys(answered) as StatisticsField[]) completed[field] = { ...completed[field], ...answered[field] }
  return completed
}

async function write(game: Game): Promise<boolean> {
  game.nextSave = undefined
  if (game.ended || game.sealed) return false
  const record = recordOf(game)
  const words = game.lastWords
  const { unsavedAnswers } = game
  const answered = unsavedAnswers.length
  // A page that is closed meanwhile doesn't learn which of them is there.
  const before = game.stored
  game.stored = [...before, record]
  return storage.set('GAME', jsonPieces(record)).then(
    () => {
      game.stored = [record]
      unsavedAnswers.splice(0, answered)
      if (words === game.lastWords) lastWords.forget()
      game.unsaved?.stop?.()
      game.unsaved = undefined
      void tellIfLost(game)
      return true
    },
    () => {
      game.stored = before
      saveAgain(game)
      return false
    },
  )
}

const told = new WeakSet<Game['root']>()

/** Where the browser keeps nothing, the player hears once how to go on the next time. */
async function tellIfLost(game: Game): Promise<void> {
  if (!game.state.username || (await storage.isLasting()) || told.has(game.root)) return
  told.add(game.root)
  game.whenFree(() =>
    alert('Your game can’t be saved!', 'This browser keeps nothing. With an account you can log in and go on the next time.'),
  )
}

const BEFORE_SAVING_AGAIN = 5_000

/** Tries until the device takes the game. Who is here when it fails for the second time hears of it, once and not in a battle. */
function saveAgain(game: Game): void {
  const { unsaved = { isTried: false, isTold: false } } = game
  if (unsaved.stop) return
  const isTold = unsaved.isTold || (unsaved.isTried && !isPlaying(game.state))
  if (isTold && !unsaved.isTold) {
    alert(
      'Your game can’t be saved!',
      'This device is full. Free some space before you close the game, or you will lose what you win from now on.',
    )
    game.uploadNext().catch(() => {})
  }
  const stop = game.after(BEFORE_SAVING_AGAIN, () => {
    game.unsaved = { isTried: true, isTold }
    game.saveGame()
  })
  game.unsaved = { isTried: unsaved.isTried, isTold, stop }
}

/**
 * Forgets the saved game, behind a save that may still be running, and ends this one. If the store fails the game goes on.
 * `everything`: what could not be read and was put aside goes too.
 */
export async function removeGame(game: Game, everything = false): Promise<void> {
  game.sealed = true
  try {
    await inLine(() => storage.remove('GAME'))
    lastWords.forget()
    if (everything) await storage.remove(UNREADABLE)
    game.end()
  } finally {
    game.sealed = false
  }
}

export type SavedGame = Partial<State> & { globalVolume?: number }

/** Reads the saved game: nothing if there is none. What can't be read is put aside. A store that fails throws. */
export async function readGame(game: Game): Promise<SavedGame | 'unreadable' | undefined> {
  const reading = takeStoredGame()
  const last = parseJson(lastWords.read()) as Lacking | undefined
  const text = await game.reply(reading)
  const stored = parseJson(text)
  if (isGame(stored)) game.stored = [stored]
  const record = newest(stored, last)
  if (isGame(record)) return record
  if (text === undefined) return undefined
  await game.reply(inLine(() => putAside(text)))
  return 'unreadable'
}

/** Early versions lack fields. Nothing can be played where these are of another kind. */
function isGame(record: unknown): record is SavedGame {
  if (!record || typeof record !== 'object' || Array.isArray(record)) return false
  const { username = '', beasts = [], curBeast = {} }: Record<string, unknown> = { ...record }
  return typeof username === 'string' && Array.isArray(beasts) && typeof curBeast === 'object'
}

/** It may be mended one day: nothing is written over it, and what was put aside before stays too. */
async function putAside(text: string): Promise<void> {
  const before = await storage.get(UNREADABLE)
  await storage.set(UNREADABLE, before ? `${before}\n${text}` : text)
}

/** Forgets everything on this device and starts anew: with the saved game, if the store failed. It asks nothing: see `resetAlert`. */
export async function resetGame(game: Game): Promise<void> {
  await game
    .removeGame()
    .then(storage.clear)
    // The server would bring the player back.
    .then(() => signOut(game.state.server))
    .catch(error => console.log('resetGame err', error))
  await game.root.unmountApp()
}

/** Asks before everything is forgotten. @public */
export function resetAlert(game: Game): void {
  alert('Completely Reset Game', 'Are you sure you want to wipe all data and start from the beginning?', [
    { text: 'NO' },
    { text: 'RESET', onPress: () => void game.resetGame() },
  ])
}
