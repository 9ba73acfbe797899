/*
 * Gathers one player's places in the arena, the exams, the League, the clans and the event of the
 * week, each paired with its points. The lookups share one time and one player key, and run one
 * after another. Nothing is written here.
 */
import { arenaPlace } from '../arena/standings'
import { weeklyTypeOf } from '../calendar/events'
import { monthOf, weekOf } from '../calendar/periods'
import { amountAt } from '../calendar/placeRewards'
import { clanOf } from '../clans/clans'
import { clanPlace } from '../clans/seasons'
import { runningSides } from '../classes/totals'
import { examAt, leagueAt } from '../contests/rounds'
import { eventPlace } from '../events/standings'
import { examPlace } from '../exams/standings'
import { leaguePlace } from '../league/standings'
import { keyOf } from '../players/players'
import { course, name, request } from '../request'

/** Points for the season's track, by place. */
const points = [100, 80, 70, 60, 50, 35, 20]
/**
 * Rank 0 stands for no place, as for a player without a clan or an arena entry.
 */
const ranked = (rank: number) => ({ rank, reward: amountAt(points, rank) })

/** Where a player stands today, and the points that it brings. Exams and the League share a row: the better place is shown. */
export const getRanks = request<{ language: string; username: string }>(
  'anyone',
  { language: course, username: name },
  async ({ body: { language, username }, store, settings, now }) => {
    const player = keyOf(username)
    // The event's type is chosen from this same period below, so type and standings belong to one
    // week.
    const period = weekOf(now)
    const week = async (type: string) => ranked(await eventPlace(store, { language, kind: 'week', period, type, now }, player))
    const arena = await arenaPlace(store, { language, arena: 'global', season: monthOf(now), now }, player)
    const clan = await clanOf(store, player, language)
    // Exams and League are both worked out, because isExams compares their rewards, not their
    // ranks. With equal rewards the exams are shown.
    const examsRank = ranked(await examPlace(store, { language, round: examAt(now, settings), now }, player))
    const theLeagueRank = ranked(await leaguePlace(store, { language, round: leagueAt(now, settings), now }, player))
    return {
      arenaRank: ranked(arena?.rank ?? 0),
      examsRank,
      clanRank: ranked(clan ? await clanPlace({ store, settings }, language, clan, now) : 0),
      theLeagueRank,
      weeklyEventRank: await week(weeklyTypeOf(period)),
      isExams: examsRank.reward >= theLeagueRank.reward,
      classCompObject: runningSides(now),
    }
  },
)
