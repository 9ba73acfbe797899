import { dailyQuestTable } from '../../src/rules/rewards/dailyQuests'
import { dayOf, nameOf } from '../calendar/periods'
import { payChecks, payDaily } from '../chests/checks'
import { openChests } from '../chests/opening'
import { refuse } from '../context'
import { count, course, name, number, optional } from './fields'
import { adds, changes } from './limits'
import { request } from './request'

const checks = { type: 'array', maxItems: 1000, items: { anyOf: [number, name] } } as const

/** The most that any set of daily quests pays. */
const mostADay = Math.max(...(dailyQuestTable[0]?.amountBW ?? []))

/** Grants the super chests that were earned in the game, and tells how many. Those for a day's quests may be asked for on the next day. */
export const getNftRewards = request(
  'get-nft-rewards',
  {
    who: 'player',
    body: { language: course, whichReward: { enum: ['game', 'daily'] }, amount: { anyOf: [checks, count] }, day: optional(number) },
    limit: changes(1200, 100),
    more: ['grade'],
  },
  async ({ body, player, store, now }) => {
    if (typeof body.amount !== 'number') return payChecks(store, player.key, body.language, body.amount)
    const today = dayOf(now)
    const day = dayOf(body.day ?? now)
    if (day.id !== today.id && day.id !== today.id - 1) refuse(409)
    return payDaily(store, player.key, body.language, Math.min(body.amount, mostADay), nameOf('day', day))
  },
)

/** Opens one super chest, or ten. Refuses a player who has fewer. */
export const openSuperChest = request(
  'open-super-chest',
  { who: 'player', body: { language: course, amount: { enum: [1, 10] }, opening: optional(number) }, limit: adds(1200, 5) },
  async ({ body: { language, ...asked }, player, store, now }) => {
    const chests = await openChests(store, { player: player.key, language }, asked, now)
    return asked.amount === 1 ? chests[0] : chests
  },
)
