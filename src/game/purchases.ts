import { isRefused } from '../requests/ask'
import { getClanData } from '../requests/clans'
import { getSentMessages } from '../requests/messages'
import { MINUTE, now } from '../rules/clock'
import type { Purchase } from '../rules/rewards/rewardRecords'
import { isSamePlayer } from '../rules/social/userNames'
import type { Game } from './game'

/** An answer that got lost is asked for again: the server answers as the first time. */
const TRIES = 3
const BEFORE_ASKING_AGAIN = 1_500
/** So long the server may still be at it. */
const IN_DOUBT = MINUTE

/**
 * Buys what the server gives. The price is paid as soon as it has done so, however late that is known: a purchase without an answer
 * stays in the saved game until `settlePurchases` has found out what became of it.
 */
export async function buyOfServer<Answer>(game: Game, purchase: Purchase, ask: () => Promise<Answer>): Promise<Answer> {
  if (game.paidPurchases.has(purchase.time)) return game.reply(ask())
  game.update({ openPurchases: [...game.state.openPurchases.filter(({ time }) => time !== purchase.time), purchase] })
  await game.saveAtOnce()
  for (let left = TRIES - 1; ; left--) {
    try {
      const answer = await game.reply(ask())
      settle(game, purchase, true)
      return answer
    } catch (error) {
      // A refusal of a later try says nothing of the first one.
      if (isRefused(error) && left === TRIES - 1) settle(game, purchase, false)
      if (isRefused(error) || left === 0) throw error
      await new Promise<void>(resolve => game.after(BEFORE_ASKING_AGAIN, resolve))
    }
  }
}

function settle(game: Game, { time, price, kind, name }: Purchase, isMade: boolean): void {
  const { openPurchases, coins, dailyCoinsSent } = game.state
  // A clan is founded once, however often its founder had to press.
  const isOther = (other: Purchase) => other.time !== time && !(isMade && kind === 'clan' && isSamePlayer(other.name, name))
  const left = openPurchases.filter(isOther)
  if (left.length === openPurchases.length) return
  game.update({ openPurchases: left })
  if (isMade) game.paidPurchases.add(time)
  if (isMade) game.update({ coins: Math.max(0, coins - price), ...(kind === 'gift' && { dailyCoinsSent: dailyCoinsSent + price }) })
  game.saveGame()
}

/** Asks the server what became of the purchases that got no answer. */
export async function settlePurchases(game: Game): Promise<void> {
  for (const purchase of game.state.openPurchases) {
    if (now() < purchase.time + IN_DOUBT) continue
    const isMade = await game.reply(wasMade[purchase.kind](game, purchase)).catch(() => undefined)
    if (isMade !== undefined) settle(game, purchase, isMade)
  }
}

const wasMade: Record<Purchase['kind'], (game: Game, purchase: Purchase) => Promise<boolean>> = {
  gift: async ({ state }, { time }) => (await getSentMessages(state, [])).some(({ written }) => written === time),
  clan: async ({ state }, { name = '' }) => {
    const clan = await getClanData(state)
    if (!clan) throw new Error('Empty answer')
    return !('noClan' in clan) && isSamePlayer(clan.clan, name) && isSamePlayer(clan.leader, state.username)
  },
}
