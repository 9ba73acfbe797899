import type { ExtraSeasonRow, PassLevel, RewardItem, SeasonRecord, SeasonRow } from './rewardRecords'

/** How far the points reach on the season's track. Past the last extra row there is no level. */
export function getSeasonLevel(
  points: number,
  rows: readonly SeasonRow[] | null | undefined,
  extraRows: readonly ExtraSeasonRow[],
): PassLevel | undefined {
  if (!rows) return { index: 0, current: 0, total: 100, percent: 0, unclaimedRewards: 0, unclaimedExtra: 0, errorHappened: false }

  let left = points
  let unclaimedRewards = 0
  let incomplete = false
  for (const [index, { tokens, free, paid }] of rows.entries()) {
    if (left < tokens) return { index, ...progress(left, tokens), unclaimedRewards, unclaimedExtra: 0, errorHappened: false }
    left -= tokens
    if (free && paid) unclaimedRewards += Number(!free.collected) + Number(!paid.collected)
    else incomplete = true
  }

  let unclaimedExtra = 0
  for (const [place, { tokens, collected }] of extraRows.entries()) {
    if (left < tokens) {
      return {
        index: rows.length + 1 + place,
        ...progress(left, tokens),
        unclaimedRewards: unclaimedRewards + unclaimedExtra,
        unclaimedExtra,
        errorHappened: incomplete,
      }
    }
    left -= tokens
    if (!collected) unclaimedExtra++
  }
  return undefined
}

const progress = (current: number, total: number) => ({ current, total, percent: Math.round((current / total) * 100) })

/** The same for a season: behind its last extra row it stays full, and whatever waits can still be collected. */
export function levelIn({ rewards, extraRewards }: Pick<SeasonRecord, 'rewards' | 'extraRewards'>, points: number): PassLevel {
  const level = getSeasonLevel(points, rewards, extraRewards)
  if (level) return level
  const total = extraRewards.at(-1)?.tokens ?? rewards.at(-1)?.tokens ?? 0
  const endless: ExtraSeasonRow = { reward: { type: 'coins', amount: 0 }, tokens: Number.POSITIVE_INFINITY, collected: false }
  return { ...getSeasonLevel(points, rewards, [...extraRewards, endless])!, current: total, total, percent: 100 }
}

/** What the points have reached and nobody has collected. */
export function waitingRewards(season: Pick<SeasonRecord, 'rewards' | 'extraRewards'>, points: number): RewardItem[] {
  const { index, unclaimedExtra } = levelIn(season, points)
  const reached = (season.rewards ?? []).filter(({ level }) => level <= index).flatMap(({ free, paid }) => [free, paid])
  const extra = season.extraRewards.filter(({ collected }) => !collected).slice(0, unclaimedExtra)
  return [...reached.filter(reward => reward && !reward.collected), ...extra.map(({ reward }) => reward)] as RewardItem[]
}

/** Whether the row at this position, counted from 0, has the special frame. */
export const isSpecial = (position: number): boolean => [7, 15, 23, 31, 39, 44, 49].includes(position)
