import type { Ranks, SeasonResults } from '../rules/contests/seasonResults'
import { ask, orFalse, type Where } from './ask'

type Player = { username: string; className: string | null }

export const getRanks = (where: Where, player: Player & { clan: string | null }) => orFalse(ask<Ranks>(where, 'get-ranks', player))

export const getLastArenaSeason = (where: Where, player: Player) => orFalse(ask<SeasonResults>(where, 'get-last-arena-season', player))
export const getLastWeeklyEventResults = (where: Where, player: Player) =>
  orFalse(ask<SeasonResults>(where, 'get-last-weeks-results', player))
export const getLastMonthlyEventResults = (where: Where, player: Player) =>
  orFalse(ask<SeasonResults>(where, 'get-last-months-results', player, { token: true }))
