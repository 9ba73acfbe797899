/*
 * Checks which titles a player earns from rankings, counters, beasts and spirits, and how stored
 * titles are refreshed. Each case names only what matters to it, and `check` fills in the rest
 * before calling the real function.
 */
import type { BeastRecord, SpiritRecord } from '../beasts/beastRecords'
import type { Counters } from './questRecords'
import { checkForTitles, type LeaderRow, updateSavedTitles } from './titleCheck'
import { oneTimeTitles } from './titles'

type Player = {
  leaders?: LeaderRow[]
  achievements?: Counters
  beasts?: Partial<BeastRecord>[]
  rareSpirits?: number
  grade?: number
  classRank?: number
}

/**
 * The four zeros are the longest streak, the correct answers, the speech level and the login
 * streak, so no case here earns a title by them. A missing `classRank` stays undefined, which
 * reaches no tier.
 */
const check = ({ leaders = [], achievements = {}, beasts = [], rareSpirits = 0, grade = 0, classRank }: Player) =>
  checkForTitles(
    leaders,
    achievements,
    beasts as BeastRecord[],
    Array.from({ length: rareSpirits }, () => ({ rarity: 2 }) as SpiritRecord),
    grade,
    0,
    0,
    0,
    0,
    classRank,
  )

/** The names as a title card shows them. */
const names = (player: Player) => check(player).map(({ title, index = 0 }) => (typeof title === 'string' ? title : title[index]))

// Ranks must match exactly, so second place earns nothing, while other values need only reach a
// tier. Beasts are compared by their distinct pictures: a second plain pegasus doesn't complete
// the trio.
it.each<{ player: Player; titles: string[] }>([
  {
    player: {
      leaders: [
        { key: 'likes', rank: 1 },
        { key: 'cw_wins', rank: 2 },
      ],
    },
    titles: ['The Star of Quillmere'],
  },
  { player: { leaders: [{ key: 'bosses_total', rank: 5, bosses_total: 30_000 }] }, titles: ['Boss Master'] },
  { player: { classRank: 1, achievements: { arenaTopRank: 1 } }, titles: ['Arena Champion', 'Valedictorian'] },
  { player: { classRank: 2, achievements: { arenaTopRank: 2 } }, titles: [] },
  { player: { grade: 9 }, titles: ['Institution Student', 'Institution Graduate'] },
  { player: { grade: 109 }, titles: ['Gamer', 'Institution Student', 'Institution Graduate', 'Victor of Quillmere'] },
  { player: { achievements: { cw_wins: 499 } }, titles: ['Great Teammate'] },
  { player: { rareSpirits: 24 }, titles: [] },
  { player: { rareSpirits: 25 }, titles: ['Rare Spirit Holder'] },
  { player: { beasts: [{ img: 'pegasus' }, { img: 'blackpegasus' }, { img: 'pegasus' }] }, titles: [] },
  { player: { beasts: [{ img: 'pegasus' }, { img: 'blackpegasus' }, { img: 'goldenpegasus' }] }, titles: ['Pegasus Power Trio'] },
])('$player earns $titles', ({ player, titles }) => expect(names(player)).toEqual(titles))

it('binds the title of a beast to that beast', () => {
  const beasts = [
    { id: 'a', img: 'wolf', won: 6000 },
    { id: 'b', img: 'lion', won: 12_000 },
    { id: 'c', img: 'bear', won: 4999 },
  ]
  // The array must match in length as well, so this also proves that the bear, with 4999 wins,
  // earns nothing.
  expect(check({ beasts })).toMatchObject([
    { id: 'won', index: 0, achieved: 6000, beast_id: 'a', img: 'wolf' },
    { id: 'won', index: 1, achieved: 12_000, beast_id: 'b', img: 'lion' },
  ])
})

it('brings stored titles up to date', () => {
  const last = oneTimeTitles.at(-1)
  const gone = { id: 'gone', title: 'Old Hero', requirements: 'Be old', attack: 1, life: 1 }
  // The id found in the table brings back the table's own entry in place of the stored texts; the
  // unknown one passes through unchanged.
  expect(updateSavedTitles([{ ...gone, id: 'bw-a40' }, gone])).toEqual([last, gone])
})
