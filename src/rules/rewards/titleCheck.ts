import type { BeastRecord, SpiritRecord } from '../beasts/beastRecords'
import { lookUp } from '../lookUp'
import type { Counters, TitleRecord } from './questRecords'
import { beastTitles, collectionKinds, leaderTitles, oneTimeTitles, tieredTitles } from './titles'

/** The player's place in one ranking of the server; two of them also carry a total. */
export type LeaderRow = { key: string; rank: number; verbathlon_top_tens?: number; bosses_total?: number }

/** Smaller is better here, so only the very value counts. */
const RANKS = ['arenaTopRank', 'classRank']

/** Every title that the player holds right now, besides the one-time ones. */
export function checkForTitles(
  leaderRows: readonly LeaderRow[],
  achievements: Counters,
  beasts: readonly (BeastRecord | null | undefined)[],
  spirits: readonly (SpiritRecord | null | undefined)[],
  gradeNumber: number,
  longestStreak: number,
  questionsAnsweredCorrectly: number,
  speechLevel: number,
  dailyLoginStreak: number,
  classRank: number | undefined,
): TitleRecord[] {
  const held = new Set(leaderRows.filter(({ rank }) => rank === 1).map(({ key }) => key))
  const statistics = { ...achievements }
  for (const row of leaderRows) {
    if (row.key === 'verbathlon_top_tens' || row.key === 'bosses_total') statistics[row.key] = row[row.key] ?? 0
  }

  const tiered = tieredTitles.flatMap(title => {
    const value = getValue(
      statistics,
      title.key_id,
      gradeNumber,
      longestStreak,
      questionsAnsweredCorrectly,
      speechLevel,
      dailyLoginStreak,
      classRank,
    )
    return reachTier(title, value, RANKS.includes(title.key_id))
  })
  return [...leaderTitles.filter(({ id }) => held.has(id)), ...tiered, ...getBeastSpiritTitles(beastTitles, beasts, spirits)]
}

function getBeastSpiritTitles(
  titles: readonly TitleRecord[],
  beasts: readonly (BeastRecord | null | undefined)[],
  spirits: readonly (SpiritRecord | null | undefined)[],
): TitleRecord[] {
  const owned = beasts.filter(beast => beast != null)
  const kinds = new Set(owned.map(({ img }) => img))
  const countSpirits = (rarity: number) => spirits.filter(spirit => spirit?.rarity === rarity).length

  return titles.flatMap(title => {
    switch (title.id) {
      case 'timesPet':
      case 'won':
      case 'loyalty': {
        const count = title.id
        return owned.flatMap(beast => reachTier(title, beast[count]).map(earned => ({ ...earned, beast_id: beast.id, img: beast.img })))
      }
      case 'legendary':
        return reachTier(title, countSpirits(3))
      case 'rare':
        return reachTier(title, countSpirits(2))
      default:
        return collectionKinds[title.id]?.every(kind => kinds.has(kind)) ? [{ ...title, achieved: 1 }] : []
    }
  })
}

/** Stored titles with the texts and bonuses of today's table. One that left the table stays as it was stored. */
export const updateSavedTitles = (savedTitles: readonly TitleRecord[]): TitleRecord[] =>
  savedTitles.map(saved => oneTimeTitles.find(({ id }) => id === saved.id) ?? saved)

/** The title at the highest tier that the value reaches, or nothing. */
function reachTier(title: TitleRecord, value: number | undefined, exactly = false): TitleRecord[] {
  if (value === undefined || !Array.isArray(title.amount)) return []
  const reached = title.amount.map((amount: number) => (exactly ? value === amount : value >= amount))
  const index = reached.lastIndexOf(true)
  return index < 0 ? [] : [{ ...title, achieved: value, index }]
}

/** The value that a title's requirement is measured by. */
function getValue(
  counters: Counters,
  key: string,
  grade: number,
  longestStreak: number,
  questionsAnsweredCorrectly: number,
  speechLevel: number,
  dailyLoginStreak: number,
  classRank: number | undefined,
): number | undefined {
  switch (key) {
    case 'grade':
      return grade
    case 'speech_grade':
      return speechLevel
    case 'questions_answered_correctly':
      return questionsAnsweredCorrectly
    case 'longestStreak':
      return longestStreak
    case 'dailyLoginStreak':
      return dailyLoginStreak
    case 'classRank':
      return classRank
    default:
      return lookUp(counters, key)
  }
}
