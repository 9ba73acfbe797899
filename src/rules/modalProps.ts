import type { ReactNode } from 'react'
import type { PictureName } from '../assets/pictures'
import type { MatchRecord } from './battles/battleRecords'
import type { BeastRecord, SpiritRecord } from './beasts/beastRecords'
import type { BossesView, ClanMemberRow, ClanRecord, ClanWarRecord } from './contests/clanRecords'
import type { Competition } from './contests/classCompetitions'
import type { ClassRecord } from './contests/classRecords'
import type { RaceResultRecord, Racer, ReadRecord } from './contests/raceRecords'
import type { PlayerRow, ProfileRecord } from './contests/rankingRecords'
import type { Ranks, SeasonResults } from './contests/seasonResults'
import type { PastTournament } from './contests/tournamentRecords'
import type { BookRecord, BookWord, DiscussedItem } from './course/courseRecords'
import type { CellEntry, CellPosition } from './island/mapRecords'
import type { Piece } from './island/tileRegistry'
import type { PlaceRewardRow, SpecialOffer } from './rewards/rewardRecords'
import type { StarReward } from './school/schoolRecords'
import type { OfferedBattle } from './school/starCounts'
import type { TeacherProgress } from './school/teacherProgress'
import type { ModalAlias, ModalKey, TeacherKey } from './screenKeys'
import type { CommentsView } from './social/messageRecords'

/** The same list for the arena, a clan war and a tournament. */
type MatchList = {
  war_id?: string | number
  war_key?: string
  tournament_key?: string
  a_username?: string
  b_username?: string
  username?: string
  clan?: string
  /** A profile or a shared picture hands it back inside its own. */
  modalProps?: MatchList & { back?: ModalKey }
}
type EventResults = SeasonResults & {
  total_users?: number
  /** Whoever comes from the event itself isn't told of the next one. */
  fromWeeklyEvents?: 'weekly' | 'monthly'
}
type Action = (() => void) | false

/**
 * What each window is handed by whoever opens it. A window that isn't named here takes nothing.
 * What a window reads after a profile has led back to it stands here too.
 */
export interface ModalProps {
  // Account and settings
  /** Whoever is exploring sees the settings of the game alone, and goes back to the menu of the map. */
  fullGameOptions: { gameOnly?: undefined } | ({ gameOnly: true } & ModalProps['exploreModal'])

  // The first steps, Play and Learn
  allVocabPopup: { hiddenGrade?: number; vocab?: number | string; brightwayButton?: boolean }
  rewardPopUp: { text?: string; showVocab?: boolean }
  playAndLearnRewards: {
    stars: number
    starRewards?: readonly StarReward[]
    canCollectTimeReward?: boolean
    isDailyQuestsPending?: boolean
    isBW?: boolean
  }
  playAndLearnConfirmation: {
    attackInfo: OfferedBattle & { currentGradeIndex: number }
    /** Present when the stars suffice for the next teacher, who is then offered beside the battle. */
    institutionResults?: TeacherProgress
    characterSource?: PictureName
    opponentName?: string | null
    firstOpenTeacher?: TeacherKey
    boss?: number
  }

  // Battles
  upgradeTrap: { upgradeTrapAction: (upgrade: 'rare' | 'legendary') => void }

  // Beasts
  collars: { slot?: number }
  setBeastSlot: { beast: BeastRecord; isModal?: boolean }
  setSpirit: { img: string; spirit: SpiritRecord; updateSpirits?: () => void }
  nftSpirit: { details: SpiritRecord; originalBack?: ModalKey }

  // Town and chests
  /** Opens at the coins, or at the collars. */
  store: { coins?: 1; collars?: 1 }
  /** Without an offer: the newest one. */
  showOffer: { offer?: SpecialOffer }
  /** So many are left. For the price another one is bought. */
  chest: { amount?: number; price?: number }
  onlineRewards: Ranks

  // Exploring
  exploreModal: {
    isEditor: boolean
    setIsEditor: (isEditor: boolean) => void
    showData: boolean
    setShowData: (showData: boolean) => void
    mapName: string
    startAtBeginning: () => void
    setNewMap: (mapName: string, door: 'entrance', record?: null, newName?: string) => void
    saveMap: () => void
    loadMap: (mapName: string) => void
    resetToNormalPosition: () => void
  }
  chooseTile: {
    selectedPositions: readonly CellPosition[]
    setTile: (cells: readonly CellPosition[], pieces: readonly Piece[], tab: number, level: number) => void
    setTileData: (cells: readonly CellPosition[], entry: CellEntry) => void
  }

  // Profiles
  userProfile: {
    username: string | undefined
    /** The kind of the beast beside the name. */
    img?: string | null
    beastImg?: string
    /** A whole profile that was already read. */
    userData?: Partial<ProfileRecord>
    /** Shown until the profile is there. */
    item?: PlayerRow
    languageSelected?: string
    tabSelected?: number
  }
  shareProfile: { userData: Partial<ProfileRecord>; languageSelected?: string; originalBack?: ModalKey }
  /** `view` is the match as it fills an upright card. */
  shareMatch: { match: MatchRecord; view: ReactNode }

  // Rankings and classes
  checkRewards: { title: string; rewards: readonly PlaceRewardRow[] | undefined; arrayOfData: readonly unknown[] }
  classPlacement: { classObj: Partial<ClassRecord> }
  classCompetition: {
    class: string | number
    /** The class that was shown last, and all that were read, by their names. */
    userClass?: string | number
    hash?: Record<string, Competition>
  }

  // Arena
  arenaMatchList: MatchList
  evenArenaMatchList: MatchList
  classArenaMatchList: MatchList
  arenaUnseenAttacks: MatchList
  warAttacksDefenses: MatchList
  tournamentAttacksDefenses: MatchList
  arenaResults: SeasonResults
  arenaDefenseModal: { defense: MatchRecord }

  // Clans
  clanModal: {
    /** The clan, or what the opener knows of it. */
    data: (ClanRecord & { created?: unknown }) | undefined
    /** Shown before: then nothing has to be fetched. */
    memberRankings?: ClanMemberRow[]
    startBack?: ModalKey
  }
  warHistory: {
    clan?: string
    /** One war, with or without its record. */
    lastWar?: ClanWarRecord
    getWar?: string
    /** What was shown when a profile or a list of battles was opened from here. */
    war_id?: string
    clanWars?: ClanWarRecord[]
    currentWar?: ClanWarRecord
    memberRankings?: ClanMemberRow[]
    modalProps?: { data?: ClanRecord }
  }
  clanWarMemberSettings: {
    item: ClanMemberRow
    leaveButton?: Action
    promoteButton?: Action
    demoteButton?: Action
    kickButton?: Action
  }
  viewBossesClan: BossesView & { state?: BossesView }

  // Events, tournaments and races
  weeklyEventsResults: EventResults
  monthlyEventsResults: EventResults
  tournamentsResults: { allTournaments?: PastTournament[]; currentView?: PastTournament }
  tournamentResultList: {
    /** Races that the opener has; otherwise those of the match are fetched. */
    data?: readonly RaceResultRecord[]
    /** The races have nothing in common: each is named. */
    isCustom?: boolean
    tournamentId?: string
    tournamentName?: string
    matchUsers?: readonly Racer[]
    modalProps?: object
  }
  matchRecordModal: { item: ReadRecord }

  // Chat, letters, comments and corrections
  chat: { clan?: string; class?: string | null; tabSelected?: number }
  messages: { messageUser?: string; alreadyInClan?: string | null }
  vocabInfo: DiscussedItem & { scrollPosition?: number }
  recentComments: { backData?: CommentsView }
  fixMistake: DiscussedItem
  fixBookTranslation: Pick<BookRecord, 'id' | 'bookId' | 'chapter'> & {
    title: string
    paragraphIndex: number
    wordIndex: number
    /** Its place in the whole book. */
    i?: number
    translationSpanish: string
    translationEnglish: string
    paragraph: readonly BookWord[]
  }
}

type NameIn<Props> = Props extends unknown ? keyof Props : never
/** The name of whatever some window takes. */
export type ModalProperty = { [Key in keyof ModalProps]: NameIn<ModalProps[Key]> }[keyof ModalProps]

/** What any opener may ask of the frame. */
export type AskedOfFrame = {
  /** The content alone, without frame and title. */
  small?: boolean
  /** Only the modal's own buttons close it. */
  disableClosing?: boolean
  noAnimation?: boolean
  width?: { width: number; marginHorizontal?: `${number}%` }
}

type Own<Key> = Key extends keyof ModalProps ? ModalProps[Key] : object
/** The window that Back leads to, with what that one needs to be as it was. */
type WayBack<From> = { back?: From } & ([From] extends [never] ? object : Partial<Own<From>>)
type Handed<Key, From> = Own<Key> & AskedOfFrame & WayBack<From>

/** Opens a window. What it needs can't be left out, and nothing is handed over that it doesn't know. */
export type ShowModal = <Key extends ModalKey | ModalAlias, From extends ModalKey = never>(
  key: Key,
  ...handed: object extends Own<Key> ? [props?: Handed<Key, From>] : [props: Handed<Key, From>]
) => void

/** How a window reads what it was handed. */
export const openerOf = <Key extends ModalKey = ModalKey>(modalProps: Record<string, unknown> | '') =>
  (modalProps || {}) as Own<Key> & AskedOfFrame & { back?: ModalKey }
