import { alert } from '../../kit/alerts'
import { kv } from '../../platform/kv'
import type { Game } from '../game'
import { jsonPieces } from '../pieces'
import { currentAccount } from '../signIn'
import { type State, savedFields, take } from '../state'

const UNREADABLE = 'GAME-unreadable'

let last: Promise<unknown> = Promise.resolve()

/** Whatever touches the saved game waits its turn, so that nothing older lands on something newer. */
function inLine<Result>(work: () => Promise<Result>): Promise<Result> {
  const next = last.then(work)
  last = next.catch(() => {})
  return next
}

/**
 * Writes the game to the device. Calls made while a save waits share it. Gives false if nothing was written.
 * `reset` names a screen to open after the next start.
 */
export function saveGame(game: Game, reset: string | false = false): Promise<boolean> {
  game.write({ reset })
  game.nextSave ??= inLine(async () => {
    game.nextSave = undefined
    if (game.ended || game.sealed) return false
    const record = { ...take(savedFields, game.state), globalVolume: game.remote.value.globalVolume }
    return kv.set('GAME', jsonPieces(record)).then(
      () => true,
      () => false,
    )
  })
  return game.nextSave
}

/**
 * Forgets the saved game, behind a save that may still be running, and ends this one. If the store fails the game goes on.
 * `everything`: what could not be read and was put aside goes too.
 */
export async function removeGame(game: Game, everything = false): Promise<void> {
  game.sealed = true
  try {
    await inLine(() => kv.remove('GAME'))
    if (everything) await kv.remove(UNREADABLE)
    game.end()
  } finally {
    game.sealed = false
  }
}

export type SavedGame = Partial<State> & { globalVolume?: number }

/**
 * Reads the saved game: nothing if there is none. A store that fails throws. Of a text that can't be read only the
 * player's name is left, as the account knows it: the server may hold the game, and gives it back under this name.
 */
export async function readGame(game: Game): Promise<SavedGame | undefined> {
  const text = await game.reply(inLine(() => kv.get('GAME')))
  if (!text) return undefined
  try {
    const record: unknown = JSON.parse(text)
    if (record && typeof record === 'object') return record
  } catch {
    // Put aside below.
  }
  await game.reply(inLine(() => putAside(text)))
  alert('Error with internet/sign in')
  const account = await game.reply(currentAccount())
  return { unansweredPlayer: account?.displayName }
}

/** It may be mended one day: nothing is written over it, and what was put aside before stays too. */
async function putAside(text: string): Promise<void> {
  const before = await kv.get(UNREADABLE)
  await kv.set(UNREADABLE, before ? `${before}\n${text}` : text)
}
