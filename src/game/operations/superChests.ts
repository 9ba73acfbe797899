import { type OpenedChest, openSuperChest } from '../../requests/superChests'
import { getSpiritId } from '../../rules/beasts/beastLists'
import { now } from '../../rules/clock'
import type { Game } from '../game'

/**
 * Has the server open super chests. What they hold waits in the saved game until `takeChestRewards` hands it over. An opening
 * whose answer was lost is asked for again under its old number, and brings the same.
 */
export async function openSuperChests(game: Game, amount: 1 | 10): Promise<OpenedChest[]> {
  game.takeChestRewards()
  const opening = game.state.chestOpenings[amount] ?? now()
  game.update({ chestOpenings: { ...game.state.chestOpenings, [amount]: opening } })
  game.saveGame()
  try {
    const chests = await game.reply(openSuperChest(game.state, game.state.username, amount, opening))
    finish(game, amount, { superChests: Math.max(0, game.state.superChests - amount), chestRewards: chests.map(({ reward }) => reward) })
    return chests
  } catch (error) {
    if (error instanceof Error && error.message === 'no chests') finish(game, amount, { superChests: 0 })
    throw error
  }
}

function finish(game: Game, amount: 1 | 10, change: Parameters<Game['update']>[0]): void {
  game.update({ ...change, chestOpenings: { ...game.state.chestOpenings, [amount]: undefined } })
  game.saveGame()
}

/** Hands over what the last chests held, once. */
export function takeChestRewards(game: Game): void {
  const { chestRewards, spirits } = game.state
  if (chestRewards.length === 0) return
  game.update({ chestRewards: [] })
  // At the start of a game the server may have listed a spirit before.
  const held = new Set(spirits.map(getSpiritId))
  for (const reward of chestRewards) if (reward.type !== 'spirit' || !held.has(getSpiritId(reward.details))) game.setRewards(reward)
}
