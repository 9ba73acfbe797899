/*
 * Builds the weekly and the monthly event of a period from the period's id and bounds alone. The
 * id modulo the length of a list chooses the type, so the types go round in the order of their
 * lists. The id also goes into the draw of beasts and into the week's challenges. weeklyEventsAt
 * and monthlyEventsAt turn a moment into the running period and the one before, and pass both
 * through the builders. Challenges and rewards leave as JSON text, as does the beast of an even
 * arena.
 */
import { getCurrentBeast } from '../../src/rules/beasts/beastGrowth'
import { getBeastInfo } from '../../src/rules/beasts/beastInfo'
import type { BeastRecord } from '../../src/rules/beasts/beastRecords'
import { getTypeTitle } from '../../src/rules/contests/events'
import type { EventRewardEntry, MonthlyEvent, WeeklyEvent } from '../../src/rules/contests/rankingRecords'
import { pick } from '../simulated/luck'
import { challengesOf } from './challenges'
import { month, monthOf, type Period, week, weekOf } from './periods'
import { brackets } from './placeRewards'

/** One after another: the game clears its counters only when the type changes, so none may follow itself. */
const weeklyTypes = ['totalCorrect', 'exams', 'evenArena', 'theLeague'] as const
type WeeklyType = (typeof weeklyTypes)[number]

type MonthlyRow = { type: string; title: string; details: string }
/**
 * The order decides which month gets which row, so adding, removing or moving one changes the
 * running event too. As with the weekly types, neighbours must differ in type, also the last and
 * the first.
 */
const monthlyEvents: readonly MonthlyRow[] = [
  { type: 'correctCup', title: 'Correct Cup', details: 'Every question that you answer correctly counts, wherever you meet it.' },
  { type: 'battlesWon', title: 'Battle Royale', details: 'Win as many battles as you can. Every kind of battle counts.' },
  { type: 'timesFeedingBeast', title: 'Beast Feast', details: 'Feed your beasts! Every meal that they accept counts.' },
  { type: 'arenaWins', title: 'Arena Madness', details: 'Every battle that you win in the arena counts, attacks and defenses alike.' },
  { type: 'trainingModeCorrect', title: 'Training Nerdathon', details: 'Only correct answers in training battles count.' },
  { type: 'theLeague', title: 'League Royale', details: 'Collect points with your attacks on the bosses of The League.' },
  { type: 'speechCorrect', title: 'Speech-A-Thon', details: 'Speak up! Every correct answer that you say aloud counts.' },
  { type: 'challengesWon', title: 'BW Challenge Cup', details: 'Challenge other players and win. A challenge that you accept counts too.' },
  { type: 'brightwayBattles', title: 'BW Battle Showdown', details: 'Win battles with your worst, slowest and suggested vocabulary.' },
  { type: 'exams', title: 'Exam Battle', details: 'Collect points in the online exams.' },
  { type: 'goalCorrect', title: 'Goal Championship', details: 'Set a goal and reach it: its answers count when you collect the reward.' },
  { type: 'clanWarBattlesWon', title: 'War Legend', details: 'Win battles for your clan in the clan wars.' },
  { type: 'likes', title: 'Like Festival', details: 'Every like that other players give to your messages and comments counts.' },
]

/**
 * One amount for each bracket of places, in the same order: 1000 for the 1st, 80 for the
 * 20th-50th.
 */
const weeklyCoins = [1000, 700, 500, 350, 250, 150, 80]
/**
 * The 0 only holds the winner's place, so that the other amounts stay in line with their brackets.
 */
const monthlyCoins = [0, 2200, 1600, 1100, 800, 500, 250]
/** The winner of a month takes one of these home in place of coins. */
const prizeBeasts = ['griffin', 'snowunicorn', 'direwolf', 'basilisk', 'nightdragon', 'trex', 'moongriffin', 'skyphoenix']
const PRIZE_LEVEL = 20

/**
 * Goes by the brackets, so a list of amounts needs as many entries as there are brackets.
 */
const coinsFor = (amounts: readonly number[]): EventRewardEntry[] =>
  brackets.map((key, place) => ({ key, reward: 'coins', amount: amounts[place]! }))

/** The beast that everybody fights with in the even arena. */
const evenBeasts = ['wolf', 'tiger', 'bear', 'lion', 'alligator', 'silverback']
const EVEN_LEVEL = 30

/**
 * Starts from a beast without loyalty or points used, gives it five points for each level, 150 at
 * level 30, and lets getCurrentBeast work out the rest.
 */
export function grownBeast(img: string, level: number): BeastRecord {
  const points = { attack: 0, speed: 0, life: 0 }
  const growing = { name: '', img, level, pointsOfFive: level * 5, height: 100, width: 100, id: 0, ...points }
  return getCurrentBeast({ ...growing, loyalty: 0, timesPet: 0, attributesUsed: points })
}

/** Each type has had its first week by the end of January 2025. */
const FIRST_SEASON = Math.floor(weekOf(Date.UTC(2024, 11, 30)).id / weeklyTypes.length) - 1

/**
 * Week 2921, which holds 1 January 2026, leaves 1 when divided by 4 and is therefore "exams".
 */
export const weeklyTypeOf = ({ id }: Period): WeeklyType => weeklyTypes[id % weeklyTypes.length]!

/**
 * A season is one round through the four types: weeks 2920 to 2923 all get season 14. The beast is
 * spread in only for the even arena; spreading false adds no key.
 */
export function weeklyEvent(period: Period): WeeklyEvent & { date_beginning: number } {
  const { id, start, end } = period
  const type = weeklyTypeOf(period)
  return {
    type,
    title: getTypeTitle(type),
    date_beginning: start,
    date_cron_ends: end,
    season: Math.floor(id / weeklyTypes.length) - FIRST_SEASON,
    challenges: JSON.stringify(challengesOf(id)),
    rewards: JSON.stringify(coinsFor(weeklyCoins)),
    ...(type === 'evenArena' && { beast: JSON.stringify(grownBeast(pick(evenBeasts, 'even', id), EVEN_LEVEL)) }),
  }
}
/**
 * January 2026 is month 1512, which leaves 4 when divided by 13: "trainingModeCorrect".
 */
export const monthlyRowOf = ({ id }: Period): MonthlyRow => monthlyEvents[id % monthlyEvents.length]!

export function monthlyEvent(period: Period): MonthlyEvent & { date_beginning: number } {
  const { type, title, details } = monthlyRowOf(period)
  // Drawn by the month's id and not by the time, so that the prize doesn't hang on when somebody
  // asks.
  const beast = grownBeast(pick(prizeBeasts, 'prize', period.id), PRIZE_LEVEL)
  const prize = `${getBeastInfo('name', beast.img)}, level ${PRIZE_LEVEL}`
  const first: EventRewardEntry = { key: '1st', reward: 'beast', amount: 1, title: prize, details: beast }
  // The beast replaces the first entry of the coins; the rest keep their own brackets, from "2nd"
  // with 2200 on.
  const rewards = JSON.stringify([first, ...coinsFor(monthlyCoins).slice(1)])
  return { type, title, details, date_beginning: period.start, end_time: period.end, rewards }
}

/** The running event, and the one before. */
export const weeklyEventsAt = (now: number) => [weekOf(now).id, weekOf(now).id - 1].map(id => weeklyEvent(week(id)))
/**
 * Steps back by id and not by a length of time, since months differ in length.
 */
export const monthlyEventsAt = (now: number) => [monthOf(now).id, monthOf(now).id - 1].map(id => monthlyEvent(month(id)))
