import { parseList } from '../json'

type Ranked = { username: string; rating?: number }
type RankedClan = { name: string; rating?: number }
type Win = { name: string; rating?: number }

/** The winners of all seasons, the most frequent first. A name counts once however it is capitalised. */
function countWins(wins: readonly (Win | undefined)[]) {
  const winners = new Map<string, { name: string; wins: number; top_rating: number }>()
  for (const win of wins) {
    if (!win?.name) continue
    const key = String(win.name).toLowerCase()
    const before = winners.get(key) ?? { name: win.name, wins: 0, top_rating: 0 }
    winners.set(key, { ...before, wins: before.wins + 1, top_rating: Math.max(before.top_rating, win.rating ?? 0) })
  }
  return [...winners.values()].sort((one, other) => other.wins - one.wins || other.top_rating - one.top_rating)
}

/** The rows of a season, which came as JSON text. A season without the text stays without. */
const readRows = <Row>(text: string | null | undefined): Row[] | undefined => (text ? parseList<Row>(text) : undefined)

/** The arena's past seasons, and the players who won them. */
export function getWinnerData<Season extends { top_ten?: string | null }>(seasons: readonly Season[]) {
  const array = seasons.map(season => ({ ...season, top_ten: readRows<Ranked>(season.top_ten) }))
  const first = array.map(({ top_ten }) => top_ten?.[0])
  const winners = countWins(first.map(row => row && { name: row.username, rating: row.rating }))
  return { array, winnersArray: winners.map(({ name, ...results }) => ({ username: name, ...results })) }
}

/** The past seasons of the clan wars, the last one first, and the clans that won them. */
export function getCWWinnerData<Season extends { results?: string | null }>(seasons: readonly Season[]) {
  const array = seasons.map(season => ({ ...season, results: readRows<RankedClan>(season.results) }))
  return { array: [...array].reverse(), winnersArray: countWins(array.map(({ results }) => results?.[0])) }
}

/** The podium, and places 4 to 10. */
export function splitTopTen<Row extends object = Ranked>(topTen: string | null | undefined) {
  const [first, second, third, ...others] = parseList<Row>(topTen).map((row, place) => ({ ...row, addedRank: place + 1 }))
  return { first, second, third, bottomSeven: others.slice(0, 7) }
}
