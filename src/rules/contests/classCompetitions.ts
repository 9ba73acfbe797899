/*
 * Turns the totals of a class into six sorted standings, and finds in such a list the place and
 * the reward of a player or a class. Each total exists twice, as a and b, and the flags on the
 * class record tell which of the two is running; the other belongs to the finished period.
 * `organizeTotals` resolves that once, so later steps deal only with current and last lists.
 * `getUserReward` builds on `getClassPlace` unless its caller brings a rank.
 */
import type { PlaceRewardRow, RewardItem } from '../rewards/rewardRecords'
import type { ClassCompetitionTotals, ClassRecord, ClassRival, ClassStandingRow, ClassStudent, ClassTotals } from './classRecords'
import { getPosition } from './places'

export type ClassStandings = Record<
  'currentDaily' | 'lastDaily' | 'currentWeekly' | 'lastWeekly' | 'currentClasses' | 'lastClasses',
  ClassStandingRow[]
>

/** A class with its standings, once the server has told them. */
export type Competition = { classObj: ClassRecord; standings: ClassStandings }

export function organizeTotals({ classObj, dailyWeekly, classRoyale }: ClassCompetitionTotals): ClassStandings {
  // The running letter comes first: with `daily_is_a` false, `day` is b and `lastDay` is a.
  const [day, lastDay] = classObj.daily_is_a ? (['a', 'b'] as const) : (['b', 'a'] as const)
  const [week, lastWeek] = classObj.weekly_is_a ? (['a', 'b'] as const) : (['b', 'a'] as const)
  const students = (total: keyof ClassTotals) => sortArray(dailyWeekly, total, ({ username }) => ({ username }))
  // A rival keeps its own fields, such as the mascot, beside the `username` taken from its name; a
  // student's row gets nothing but the name.
  const classes = (total: keyof ClassTotals) => sortArray(classRoyale, total, rival => ({ username: rival.name, ...rival }))
  return {
    currentDaily: students(`daily_class_total_${day}`),
    lastDaily: students(`daily_class_total_${lastDay}`),
    currentWeekly: students(`weekly_class_total_${week}`),
    lastWeekly: students(`weekly_class_total_${lastWeek}`),
    currentClasses: classes(`weekly_class_total_${week}`),
    lastClasses: classes(`weekly_class_total_${lastWeek}`),
  }
}

/** Everybody who has this total, the highest first. */
function sortArray<Row extends ClassStudent | ClassRival>(
  rows: readonly Row[],
  key: keyof ClassTotals,
  describe: (row: Row) => Pick<ClassStandingRow, 'username'>,
): ClassStandingRow[] {
  // `flatMap` builds a new array, so the sort leaves the caller's rows in their order.
  return rows
    .flatMap(row => {
      const total = row[key]
      // A total of 0 or a missing one yields no row, so whoever has scored nothing has no place
      // either.
      return total ? [{ total, beast: row.beast, rating: row.rating, ...describe(row) }] : []
    })
    .sort((a, b) => b.total - a.total || (b.rating ?? 0) - (a.rating ?? 0))
}

/**
 * Numbers match only by strict equality: 12 equals 12 but not "12". Lower-casing applies when both
 * sides are text.
 */
const isSameName = (a: unknown, b: unknown) =>
  a === b || (typeof a === 'string' && typeof b === 'string' && a.toLowerCase() === b.toLowerCase())

/** The place of the player, or of the class, in a standings list; 0 when absent. */
export function getClassPlace(
  rows: readonly Pick<ClassStandingRow, 'username'>[],
  isClass: boolean,
  username: string,
  className?: string | number | null,
): number {
  const name = isClass ? className : username
  // `findIndex` gives -1 for an absent name, which the + 1 turns into 0. The check on `name` keeps
  // a player without a class from being looked up at all.
  return name ? rows.findIndex(row => isSameName(row.username, name)) + 1 : 0
}

export type ClassReward = RewardItem & { position: string; rank: number }

/** The reward for the finished period, unless it was collected. The player may have been in another class then: so the server tells the place. */
export function getUserReward(
  lastRows: readonly Pick<ClassStandingRow, 'username'>[],
  isClass: boolean,
  username: string,
  className: string | number | null | undefined,
  isCollected: boolean,
  rewards: readonly PlaceRewardRow[] | null | undefined,
  rank = getClassPlace(lastRows, isClass, username, className),
): ClassReward | undefined {
  if (isCollected || !Array.isArray(rewards)) return undefined
  // The default for `rank` applies only when it is left out or undefined. A 0 from the server
  // stays 0 and isn't replaced by a lookup in the present class.
  const position = getPosition(rank)
  // Rewards are matched by the exact text of the position, so a place without a row of that name
  // pays nothing.
  const row: PlaceRewardRow | undefined = rewards.find(({ name }) => name === position)
  return row && { ...row.rewards, position, rank }
}
