import type { BattleLaunch, FoughtBoss } from './battles/battleLaunch'
import type { MatchRecord } from './battles/battleRecords'
import type { BossCategory } from './contests/clanRecords'
import type { TournamentRecord } from './contests/tournamentRecords'
import type { OpponentDialogue, StudyCategory } from './school/schoolRecords'
import type { BattleKey, ListKey, ScreenAlias, ScreenKey } from './screenKeys'
import type { ServerTime } from './values'

/** Met on the map or in Play and Learn: it goes along from screen to screen until it has been fought. */
type Encounter = Pick<BattleLaunch, 'type' | 'item' | 'lineup' | 'backgroundImage'>
/** Whoever met an opponent on the map goes back there, and hears what that one has to say. */
type MapRoute = { dialogue?: OpponentDialogue; coordsKey?: string; winLose?: 'win' | 'lose' }
/** The list opens at this category and tab, or asks at once for the battle. */
type StudyList = Partial<StudyCategory> & { tab?: number; toBattle?: boolean }
type StudyArea = { fromBack?: boolean; bw?: boolean; wasVocab?: boolean }
/** The host has opened the room anew: whoever leaves the race is asked in again. */
type RaceRoom = { autoJoin?: string | null; password?: string | null }
type Battles = { [Key in BattleKey]: BattleLaunch }

/** What each screen is handed by whoever leads there. One that isn't named here takes nothing. */
export interface ScreenProps extends Battles, Record<ListKey, StudyList> {
  // Battles that need an opponent
  arenaBattleAttack: BattleLaunch & { username: string | undefined; current_beast?: string }
  arenaBattleDefend: BattleLaunch & Pick<MatchRecord, 'id' | 'a_username' | 'beast' | 'questions'>
  clanBossesBattle: BattleLaunch & { boss: FoughtBoss | undefined; attackName: BossCategory; timestamp_key: ServerTime }
  theLeagueBattle: BattleLaunch & { boss: FoughtBoss; attackName: string }
  legendaryBeasts: BattleLaunch & {
    isDirect?: boolean
    isInstitution?: boolean
    /** The battle itself, where the end of the road would show the story. */
    battle?: boolean
  }

  // Study
  meadow: StudyArea
  forest: StudyArea
  caves: StudyArea
  difficulties: StudyArea
  playAndLearn: { fromBack?: boolean; didWin?: boolean }
  preStory: MapRoute & { speechGraduation?: boolean }
  adventure: MapRoute

  // Beasts and chests
  home: { which?: 'beasts' }
  allBeasts: { sort?: 'recent' }
  trapBeast: { area?: number }
  superChest: { isExplore?: boolean }

  // Online
  arena: { evenArena?: boolean; classArena?: unknown }
  rankings: { classBought?: boolean }
  theLeague: { attackName?: string; percentage?: number | string }
  clanWarBosses: { attackName?: string; percentage?: number | string; timestamp_key?: ServerTime }
  tournaments: { tournamentObj?: TournamentRecord; back?: ScreenKey }
  battleOnline: RaceRoom
  verbathlon: RaceRoom & {
    /** The race is over, or was left. */
    closedDash?: boolean
    /** What the bracket of a tournament hands over when a player goes to race a match. */
    matchId?: string
    round?: number
    currentWins?: number
    nickname?: string
    tournamentObj?: TournamentRecord
    matchUsers?: readonly object[]
  }
}

type Own<Key> = Key extends keyof ScreenProps ? ScreenProps[Key] : object
type Common = Encounter & {
  /** Where Back leads. */
  previousScreen?: ScreenKey
  /** Set by the game itself, on the first visit. */
  showHelp?: boolean
  /** Asks before the screen is left. Without `whereTo`, "Leave" leads where Back does. */
  backConfirmation?: { title: string; text?: string; whereTo?: ScreenKey; onAsk?: () => void }
}
type Handed<Key> = Own<Key> & Common
/** `vocabTab` and `totalItems` come from the lists when they start a battle. */
type Counts = [vocabTab?: number, totalItems?: number]

/** Goes to a screen. What it needs can't be left out, and nothing is handed over that it doesn't know. */
export type SetScreen = <Key extends ScreenKey | ScreenAlias>(
  key: Key,
  ...handed: object extends Own<Key> ? [props?: Handed<Key> | false, ...Counts] : [props: Handed<Key>, ...Counts]
) => void

/** A way to a screen, with what that one is handed. */
export type WayTo = { to: ScreenKey | ScreenAlias; props?: Handed<ScreenKey | ScreenAlias> }

/** How a screen reads what it was handed. Everything can be missing: the screen may be drawn ahead of its first visit. */
export const screenOpenerOf = <Key extends ScreenKey = ScreenKey>(gameScreenProps: Record<string, unknown> | false) =>
  (gameScreenProps || {}) as Partial<Handed<Key>>
