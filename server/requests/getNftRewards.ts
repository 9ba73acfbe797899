import { dailyQuestsDS } from '../../src/rules/dailyQuests'
import { dayOf, nameOf } from '../calendar/periods'
import { type Check, payChecks, payDaily } from '../chests/checks'
import { count, course, name, number, request } from '../request'

type Body = { language: string; whichReward: 'game'; amount: Check[] } | { language: string; whichReward: 'daily'; amount: number }

const checks = { type: 'array', maxItems: 1000, items: { anyOf: [number, name] } }
/** The most that any set of daily quests pays. */
const mostADay = Math.max(...(dailyQuestsDS[0]?.amountBW ?? []))

/** Grants the super chests that were earned in the game, and tells how many. */
export const getNftRewards = request<Body>(
  'player',
  { language: course, whichReward: { enum: ['game', 'daily'] }, amount: { anyOf: [checks, count] } },
  async ({ body, player, store, now }) => {
    if (Array.isArray(body.amount)) return payChecks(store, player.key, body.language, body.amount)
    return payDaily(store, player.key, body.language, Math.min(body.amount, mostADay), nameOf('day', dayOf(now)))
  },
)
