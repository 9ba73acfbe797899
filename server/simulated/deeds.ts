import { DAY } from '../../src/rules/clock'
import { dayOf, type Period, shareOver } from '../calendar/periods'
import { luckOf } from './luck'
import { FIRST_DAY, type SimulatedPlayer } from './players'

/** Right answers on one day, as far as it has gone. Some days bring none. */
function answersOnDay({ username, language, skill }: SimulatedPlayer, period: Period, now: number): number {
  const mood = luckOf('day', username, language, period.id)
  return mood < 0.15 ? 0 : Math.floor((3 + 80 * skill) * (0.3 + 1.2 * mood) * shareOver(period, now))
}

/** Right answers in a day, a week or a month: the days add up. */
export function answersIn(player: SimulatedPlayer, { start, end }: Period, now: number): number {
  let answers = 0
  for (let time = start; time < Math.min(end, now); time += DAY) answers += answersOnDay(player, dayOf(time), now)
  return answers
}

/** What a keen player does on a day, by the type of the event: always less than is possible, so that everybody can win. */
export const deedsOfDay: Readonly<Record<string, number>> = {
  totalCorrect: 100,
  correctCup: 100,
  exams: 8,
  theLeague: 10,
  brightwayBattles: 5,
  challengesWon: 1,
  clanWarBattlesWon: 1,
  timesFeedingBeast: 6,
  trainingModeCorrect: 40,
  battlesWon: 9,
  arenaWins: 4,
  likes: 2,
  speechCorrect: 25,
  goalCorrect: 30,
}

export function deedsIn(player: SimulatedPlayer, type: string, period: Period, now: number): number {
  if (type === 'totalCorrect' || type === 'correctCup') return answersIn(player, period, now)
  const { username, language, skill } = player
  const days = (period.end - period.start) / DAY
  const zeal = (0.1 + 0.9 * skill) * (0.4 + 0.8 * luckOf(type, username, language, period.id))
  return Math.floor((deedsOfDay[type] ?? 1) * days * zeal * shareOver(period, now))
}

/** What the player has won and been given since the first day. */
export function awardsIn({ username, language, skill }: SimulatedPlayer, now: number) {
  const weeks = Math.max(0, (now - FIRST_DAY) / (7 * DAY))
  const won = (what: string, often: number) => Math.floor(weeks * often * skill ** 4 * luckOf(what, username, language))
  const battles = Math.floor(weeks * (0.3 + luckOf('clan battles', username, language)))
  const cw_wins = Math.round(battles * (0.3 + 0.4 * skill))
  return {
    cw_wins,
    cw_losses: battles - cw_wins,
    weekly_event_wins: won('weeks won', 0.12),
    monthly_event_wins: won('months won', 0.03),
    exam_wins: won('exams won', 0.2),
    league_wins: won('leagues won', 0.12),
    likes: won('liked', 3),
    bosses_total: won('bosses hit', 60),
  }
}

const FIRST_RATING = 1200

/** An arena's rating starts alike for all and spreads out while the season goes on. */
export function ratingIn(player: SimulatedPlayer, arena: string, period: Period, now: number) {
  const { username, language, skill } = player
  const form = luckOf(arena, username, language, period.id)
  const progress = shareOver(period, now)
  const battles = Math.floor(progress * ((period.end - period.start) / DAY) * (1 + 5 * form * (0.3 + skill)))
  const wins = Math.round(battles * (0.25 + 0.5 * skill))
  const talent = 620 * skill - 260 + 120 * form
  return { rating: Math.round(FIRST_RATING + talent * Math.sqrt(progress)), wins, losses: battles - wins }
}
