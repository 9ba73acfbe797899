import { dailyQuestTable } from '../../src/rules/rewards/dailyQuests'
import { dayOf, nameOf } from '../calendar/periods'
import { type Check, payChecks, payDaily } from '../chests/checks'
import { openChests } from '../chests/opening'
import { refuse } from '../context'
import { count, course, name, number, optional, request } from './request'

type Earned = { language: string; whichReward: 'game' | 'daily'; amount: Check[] | number; day?: number }

const checks = { type: 'array', maxItems: 1000, items: { anyOf: [number, name] } }

/** The most that any set of daily quests pays. */
const mostADay = Math.max(...(dailyQuestTable[0]?.amountBW ?? []))

/** Grants the super chests that were earned in the game, and tells how many. Those for a day's quests may be asked for on the next day. */
export const getNftRewards = request<Earned>(
  'player',
  { language: course, whichReward: { enum: ['game', 'daily'] }, amount: { anyOf: [checks, count] }, day: optional(number) },
  async ({ body, player, store, now }) => {
    if (Array.isArray(body.amount)) return payChecks(store, player.key, body.language, body.amount)
    const today = dayOf(now)
    const day = dayOf(body.day ?? now)
    if (day.id !== today.id && day.id !== today.id - 1) refuse(409)
    return payDaily(store, player.key, body.language, Math.min(body.amount, mostADay), nameOf('day', day))
  },
)

type Opening = { language: string; amount: 1 | 10; opening?: number }

/** Opens one super chest, or ten. Refuses a player who has fewer. */
export const openSuperChest = request<Opening>(
  'player',
  { language: course, amount: { enum: [1, 10] }, opening: optional(number) },
  async ({ body: { language, ...asked }, player, store, now }) => {
    const chests = await openChests(store, { player: player.key, language }, asked, now)
    return asked.amount === 1 ? chests[0] : chests
  },
)
