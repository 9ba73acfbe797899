import { parseJson } from '../json'

export type SeasonFinish = { season: number; rank: number; rating: number; wins: number; losses: number }

const isSeason = (season: unknown): season is SeasonFinish => typeof season === 'object' && season !== null

/** The player's finished arena seasons, the last one first. They come as JSON texts, each followed by ";"; an unreadable one counts as none. */
export const organizeSeasons = (seasonFinishes: unknown): SeasonFinish[] =>
  typeof seasonFinishes === 'string' ? seasonFinishes.split(';').slice(0, -1).map(parseJson).filter(isSeason).reverse() : []

export const getWinsLosses = (seasons: readonly Pick<SeasonFinish, 'wins' | 'losses'>[]): { wins: number; losses: number } => ({
  wins: seasons.reduce((total, { wins }) => total + wins, 0),
  losses: seasons.reduce((total, { losses }) => total + losses, 0),
})

/** The arena rank of somebody who never finished a season. */
export const NO_SEASON_RANK = 999_999_999_999

/** The best rank of all finished seasons. A text that can't be read counts as none. */
export function getTopSeasonFinish(seasonFinishes: string | null | undefined): number {
  const ranks = organizeSeasons(seasonFinishes).map(season => season?.rank)
  return Math.min(NO_SEASON_RANK, ...ranks.filter(rank => typeof rank === 'number'))
}
