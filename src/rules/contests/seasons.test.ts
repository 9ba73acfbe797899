/*
 * Checks how the text of finished seasons is split, parsed, summed and searched for its best rank.
 */
import { getTopSeasonFinish, getWinsLosses, NO_SEASON_RANK, organizeSeasons } from './seasons'

it('reads the past seasons, the last one first', () => {
  const seasons = organizeSeasons('{"season":1,"wins":3,"losses":1};{"season":2,"wins":4,"losses":5};')
  expect(seasons.map(row => row.season)).toEqual([2, 1])
  expect(getWinsLosses(seasons)).toEqual({ wins: 7, losses: 6 })
  expect(organizeSeasons('{"season":1};{broken;{"season":3};').map(row => row.season)).toEqual([3, 1])
  // What follows the last ";" is dropped before parsing, so a text without any ";" gives no
  // seasons, and neither does a value that isn't a string.
  expect(['', '{"season":', undefined, 7].map(organizeSeasons)).toEqual([[], [], [], []])
})

it.each([
  ['{"rank":12};{"rank":3};{"rank":7};', 3],
  [undefined, NO_SEASON_RANK],
  ['', NO_SEASON_RANK],
  ['{"rank":12', NO_SEASON_RANK],
  ['null;{"rank":"first"};', NO_SEASON_RANK],
])('the best season of %s is %i', (seasons, rank) => expect(getTopSeasonFinish(seasons)).toBe(rank))
