/*
 * Checks the tables of past winners and the split of a top ten. The seasons carry their rows as
 * JSON text, so unreadable and absent texts are covered along with good ones.
 */
import { getCWWinnerData, getWinnerData, splitTopTen } from './hallOfFame'

/**
 * The second row is there to show that only the first of a season counts as a win.
 */
const season = (username: string, rating?: number) => ({ top_ten: JSON.stringify([{ username, rating }, { username: 'other' }]) })

it('counts the seasons that a player won, however the name was written', () => {
  const seasons = [
    season('BO', 900),
    season('Ann', 1500),
    season('bo', 1000),
    season('Cy', 1600),
    { top_ten: 'broken [' },
    { top_ten: null },
  ]
  const { array, winnersArray } = getWinnerData(seasons)
  // "BO" and "bo" add up to 2 wins under the first spelling, with the better rating of 900 and
  // 1000. Wins outweigh rating, so Cy's 1600 comes second.
  expect(winnersArray).toEqual([
    { username: 'BO', wins: 2, top_rating: 1000 },
    { username: 'Cy', wins: 1, top_rating: 1600 },
    { username: 'Ann', wins: 1, top_rating: 1500 },
  ])
  // Broken text becomes an empty list, while null stays undefined.
  expect(array.map(({ top_ten }) => top_ten?.length)).toEqual([2, 2, 2, 2, 0, undefined])
})

it('gives the clan wars with the last season first', () => {
  const seasons = ['Owls', 'Foxes'].map((name, number) => ({ season: number, results: JSON.stringify([{ name }]) }))
  const { array, winnersArray } = getCWWinnerData(seasons)
  expect(array.map(row => row.season)).toEqual([1, 0])
  // Both have one win and no rating. The tie keeps the order in which the seasons came in, not the
  // reversed one.
  expect(winnersArray.map(({ name }) => name)).toEqual(['Owls', 'Foxes'])
})

it('splits a top ten into the podium and the rest', () => {
  const rows = Array.from({ length: 12 }, (_, place) => ({ username: `player ${place}` }))
  const { third, bottomSeven } = splitTopTen(JSON.stringify(rows))
  expect(third).toEqual({ username: 'player 2', addedRank: 3 })
  // Twelve rows come in, but the rest ends at place 10.
  expect(bottomSeven.map(({ addedRank }) => addedRank)).toEqual([4, 5, 6, 7, 8, 9, 10])
  expect(splitTopTen('{}')).toEqual({ first: undefined, second: undefined, third: undefined, bottomSeven: [] })
})
