import { kv } from '../../platform/kv'
import type { Game } from '../game'
import { jsonPieces } from '../jsonPieces'
import { type State, savedFields, take } from '../state'

let last: Promise<unknown> = Promise.resolve()

/** Whatever touches the saved game waits its turn, so that nothing older lands on something newer. */
function inLine<Result>(work: () => Promise<Result>): Promise<Result> {
  const next = last.then(work)
  last = next.catch(() => {})
  return next
}

/**
 * Writes the game to the device. Calls made while a save waits share it. Gives false if the store fails.
 * `reset` names a screen to open after the next start.
 */
export function saveGame(game: Game, reset: string | false = false): Promise<boolean> {
  if (game.ended || game.removing) return Promise.resolve(false)
  game.write({ reset })
  game.nextSave ??= inLine(async () => {
    game.nextSave = undefined
    if (game.removing) return false
    const record = { ...take(savedFields, game.state), globalVolume: game.remote.value.globalVolume }
    return kv.set('GAME', jsonPieces(record)).then(
      () => true,
      () => false,
    )
  })
  return game.nextSave
}

/** Forgets the saved game, behind a save that may still be running, and ends this one. If the store fails the game goes on. */
export async function removeGame(game: Game): Promise<void> {
  game.removing = true
  try {
    await inLine(() => kv.remove('GAME'))
    game.end()
  } finally {
    game.removing = false
  }
}

export type SavedGame = Partial<State> & { globalVolume?: number }

/** Reads the saved game: nothing if there is none. A text that can't be read is put aside, never overwritten; a store that fails throws. */
export async function readGame(game: Game): Promise<SavedGame | undefined> {
  const text = await game.reply(inLine(() => kv.get('GAME')))
  if (!text) return undefined
  try {
    const record: unknown = JSON.parse(text)
    if (record && typeof record === 'object') return record
  } catch {
    // Put aside below.
  }
  await game.reply(inLine(() => kv.set(`GAME-unreadable-${Date.now()}`, text)))
  return undefined
}
