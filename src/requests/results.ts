/*
 * Asks the server for a player's ranks and for the results of the last arena season, week and
 * month, passing the pending answer through `orFalse`.
 */
import type { Fields } from '../../server/requests/contract'
import { ask, orFalse, type Where } from './ask'

type Player = Fields<'get-last-arena-season'>

export const getRanks = (where: Where, player: Fields<'get-ranks'>) => orFalse(ask(where, 'get-ranks', player))

export const getLastArenaSeason = (where: Where, player: Player) => orFalse(ask(where, 'get-last-arena-season', player))
export const getLastWeeklyEventResults = (where: Where, player: Player) => orFalse(ask(where, 'get-last-weeks-results', player))
/**
 * Unlike the requests above, this one is sent with `token: true`.
 */
export const getLastMonthlyEventResults = (where: Where, player: Player) =>
  orFalse(ask(where, 'get-last-months-results', player, { token: true }))
