import { type OpenedChest, openSuperChest } from '../../requests/superChests'
import { getSpiritId } from '../../rules/beasts/beastLists'
import { shownName } from '../../rules/beasts/beastNames'
import { now } from '../../rules/clock'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { waitingOpening } from '../../state/waitingOpening'
import type { Game } from '../game'

/**
 * Has the server open super chests. What they hold waits in the saved game until `takeChestRewards` hands it over. An opening
 * whose answer was lost comes first, whatever is `asked` for: it is sent again under its old number, and brings the same.
 */
export async function openSuperChests(game: Game, asked: 1 | 10): Promise<OpenedChest[]> {
  game.takeChestRewards()
  const waiting = waitingOpening(game.state)
  const amount = waiting ?? asked
  const opening = game.state.chestOpenings[amount] ?? now()
  game.update({ chestOpenings: { ...game.state.chestOpenings, [amount]: opening } })
  game.saveAtOnce()
  try {
    const chests = await game.reply(openSuperChest(game.state, game.state.username, amount, opening))
    // Asked for twice, the same chests bring what they hold once.
    if (game.state.chestOpenings[amount] !== opening) return chests
    finish(game, amount, { superChests: Math.max(0, game.state.superChests - amount), chestRewards: chests.map(({ reward }) => reward) })
    // The server may have told before how many were left.
    if (waiting) void game.takeGifts()
    return chests
  } catch (error) {
    if (error instanceof Error && error.message === 'no chests') {
      finish(game, amount, { superChests: 0 })
      void game.takeGifts()
    }
    throw error
  }
}

/**
 * After a start: asks for the chests whose answer was lost, and hands over what was in the last ones. Who is with the chests by then
 * opens them there.
 */
export async function finishOpenings(game: Game): Promise<void> {
  const isThere = () => game.state.gameScreen === 'superChest'
  if (isThere()) return
  const held = [...game.state.chestRewards]
  try {
    while (waitingOpening(game.state)) held.push(...(await game.openSuperChests(1)).map(({ reward }) => reward))
  } catch {
    // They come first when the next chest is opened.
  }
  game.takeChestRewards()
  const text = `Your last super chests held: ${held.map(nameOf).join(', ')}.`
  if (held.length > 0 && !isThere()) game.whenFree(() => game.setCustom('showAlert', text))
}

/** "3 arena attacks extra". */
const nameOf = ({ type, amount, details, collar }: RewardItem): string =>
  shownName(details?.name ?? collar?.name ?? `${amount ?? 1} ${type.replace(/[A-Z]/g, letter => ` ${letter.toLowerCase()}`)}`)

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
