import type { OpponentBeast } from '../beasts/beastRecords'
import type { LeagueMemberRow } from '../contests/league'
import type { OpponentDialogue } from '../school/schoolRecords'
import type { BattleSpot } from '../school/starCounts'
import type { ScreenKey } from '../screenKeys'
import type { ServerTime } from '../values'
import type { MatchRecord } from './battleRecords'

/** The encounter that started a battle. */
type LaunchItem = {
  /** The kind that was met. */
  beast?: string
  /** Its place among the spots of its category. */
  index?: number
  /** False forbids trapping. */
  canTrap?: boolean
  /** In Play and Learn: the section's grade, and the slot that was chosen. */
  currentGradeIndex?: number
} & Partial<Omit<BattleSpot, 'category'>> & { category?: string }

export type FoughtBoss = { name?: string; img?: string; attack: number; life: number }

/** What an attack has cost: one of the day's, or an extra one. */
export type SpentAttack = { kind: 'arena' | 'arenaClass' | 'evenArena'; isExtra: boolean }

/**
 * What the opener of a battle hands over. Everything can be missing. A defence is opened with the record of the attack,
 * an arena attack with the opponent's row of a ranking.
 */
export type BattleLaunch = Partial<Omit<MatchRecord, 'practice' | 'challenge' | 'expiration' | 'class'>> & {
  /** Where it was launched: on the map, or in Play and Learn. */
  type?: 'exploreBattle' | 'playAndLearn'
  item?: LaunchItem
  /** The opponent's beasts, fought one after the other. */
  lineup?: OpponentBeast[]
  dialogue?: OpponentDialogue
  coordsKey?: string
  /** Names a teacher of Play and Learn. */
  opponentName?: string | null
  /** A teacher's number, or the boss of the League or of the clans. */
  boss?: number | FoughtBoss
  goBackTo?: ScreenKey
  previousScreen?: ScreenKey
  grade?: number | string | null
  finished?: boolean
  redo?: boolean
  /** The vocabulary of a battle from the season's lists: "Worst", "Slowest" … */
  which?: string
  /** The League's slot ("attack3") or the questions of a clan boss ("speech"). */
  attackName?: string
  timestamp_key?: ServerTime
  /** The player's row of the League when the battle began. */
  own?: LeagueMemberRow
  even_beasts?: boolean
  username?: string
  rating?: number
  e_rating?: number
  c_rating?: number
  mmr?: number
  /** Both sides fight with the values of `beast`. */
  evenArena?: boolean
  /** The player's side does. */
  classArena?: boolean
  practice?: boolean | 'even' | 'normal' | null
  challenge?: string | null
  expiration?: number | string | null
  spent?: SpentAttack
  back?: ScreenKey
  class?: string | number | null
  /** The list of Play and Learn that leads here looks like it. */
  backgroundImage?: 'meadow' | 'forest' | 'caves'
}

export const launchOf = (gameScreenProps: Record<string, unknown> | false): BattleLaunch => gameScreenProps || {}

export const bossNumber = ({ boss }: BattleLaunch): number | undefined => (typeof boss === 'number' ? boss : undefined)
export const bossRecord = ({ boss }: BattleLaunch): FoughtBoss | undefined => (typeof boss === 'object' ? boss : undefined)
