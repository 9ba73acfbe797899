import { parseList } from './json'

export type SeasonFinish = { season: number; rank: number; rating: number; wins: number; losses: number }

/** The player's finished arena seasons, the last one first. They come as JSON texts, each followed by ";". */
export const organizeSeasons = (seasonFinishes: unknown): SeasonFinish[] =>
  typeof seasonFinishes === 'string' ? parseList<SeasonFinish>(`[${seasonFinishes.replaceAll(';', ',').slice(0, -1)}]`).reverse() : []

export const getWinsLosses = (seasons: readonly Pick<SeasonFinish, 'wins' | 'losses'>[]): { wins: number; losses: number } => ({
  wins: seasons.reduce((total, { wins }) => total + wins, 0),
  losses: seasons.reduce((total, { losses }) => total + losses, 0),
})
