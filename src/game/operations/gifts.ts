import { askRemoteRewards, type RemoteRewards, readRemoteActions } from '../../requests/rewards'
import { joinStreaks } from '../../rules/rewards/loginStreak'
import type { State } from '../../state/state'
import type { Game } from '../game'
import { openWaitingChests } from '../openChests'

/**
 * Takes what the server has for this player: gifts, the spirits, and what it alone decides: a ban, the clan and the class. The server keeps a gift until it is named here as taken, and
 * only what has been saved is named. So each comes once, however often an answer is lost or the game ends.
 */
export function takeGifts(game: Game): Promise<void> {
  game.takingGifts ??= ask(game)
    // They are still there at the next start.
    .catch(() => {})
    .finally(() => {
      game.takingGifts = undefined
    })
  return game.takingGifts
}

async function ask(game: Game): Promise<void> {
  const { username, clan, dailyIsA, weeklyIsA, takenGifts: taken } = game.state
  if (!username || (taken.length > 0 && !(await game.saveAtOnce()))) return
  const { superChests, chestOpenings } = game.state
  const answer = await game.reply(askRemoteRewards(game.state, username, dailyIsA === undefined || weeklyIsA === undefined, taken))
  if (!answer || typeof answer !== 'object') return
  game.update({
    takenGifts: game.state.takenGifts.filter(gift => !taken.includes(gift)),
    ...(answer.logins && joinStreaks(game.state, answer.logins)),
  })
  // A later answer holds all that still waits.
  game.stopGifts?.()
  game.stopGifts = game.whenFree(() => receive(game, answer, { taken, superChests, chestOpenings }))
  game.setUserBanned(Boolean(answer.banned))
  // A copy of the game may come from a time before both changed.
  if (answer.clan !== undefined && game.state.clan === clan) game.setCustom('clan', answer.clan || null, 'saveGame')
  game.whenFree(() => void game.checkClass())
}

type Asked = Pick<State, 'superChests' | 'chestOpenings'> & { taken: readonly string[] }

/** `asked`: what was taken, and the chests that were there, when the server was asked. */
function receive(game: Game, answer: RemoteRewards, asked: Asked): void {
  const { takenGifts, superChests, chestOpenings, savedSuperChestChecks } = game.state
  // A chest that was opened meanwhile isn't in the answer yet, and those for these checks are added when the game hears of them.
  const isCurrent = superChests === asked.superChests && chestOpenings === asked.chestOpenings && savedSuperChestChecks.length === 0
  const actions = readRemoteActions(answer).filter(({ gift }) => !gift || ![...asked.taken, ...takenGifts].includes(gift))
  game.update({ takenGifts: [...takenGifts, ...new Set(actions.flatMap(({ gift }) => gift ?? []))] })
  for (const action of actions) game.setDataRemotely(action)
  openWaitingChests(game)

  const { classCompObject: sides, arrayOfNFTs: spirits, super_chests: left = spirits?.[0]?.super_chests } = answer
  game.update({
    ...(sides?.daily_is_a !== undefined && sides.weekly_is_a !== undefined && { dailyIsA: sides.daily_is_a, weeklyIsA: sides.weekly_is_a }),
    ...(isCurrent && spirits && { spirits }),
    ...(isCurrent && typeof left === 'number' && { superChests: left }),
  })
  game.saveGame()
}

/** Gives what the server has just told of, once: under its name it may come with the other gifts as well. */
export function takeGift(game: Game, gift: string | undefined, give: () => void): void {
  const { takenGifts } = game.state
  if (gift && takenGifts.includes(gift)) return
  if (gift) game.update({ takenGifts: [...takenGifts, gift] })
  give()
  game.saveGame()
}
