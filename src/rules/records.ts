/**
 * The records that the whole game shares: beasts, rewards, quests, titles, and the rows that come from the server.
 * What belongs to a course stands in `course.ts`. Times are milliseconds since the epoch unless a name says otherwise.
 */
import type { PictureName } from '../assets/pictures'
import type { SentenceMatch, WordKind, WordRecord } from './course'
import type { StudyLanguages } from './studyLanguages'

// ---------------------------------------------------------------- values with a form of their own

/** An Institution grade from 0 (the entrance) to 8, or a stage of Brightway Road: "L12". */
export type GradeValue = number | `L${number}`

/** How a bonus counts (flat or in percent, "13%") depends on who gives it: see `beastBonuses.ts`. */
export type BonusValue = number | string

/** Milliseconds since the epoch; the server also sends them as a text of digits. */
export type ServerTime = number | string

export type Attributes = { attack: number; speed: number; life: number }

// ---------------------------------------------------------------- beasts

/** Points that the player spent on each attribute. */
export type AttributesUsed = Attributes

/** A kind of beast: an entry of the catalogue `beasts`. */
export type BeastKind = {
  img: string
  name: string
  /** When the blow lands, as a part of the attack interval. */
  attackTiming: number
  speed?: number
  rarity: number
  rarityString: string
  /** Power class from 0 to 14: drives growth, price and rarity. */
  advantage: number
  size: number
  side: number
  top?: number
  emojis: readonly string[]
  source: PictureName
  sourceThumb: PictureName
  attackAnimationAsset: string
  idleAnimationAsset: string
  fullImage: PictureName
  silhouette: PictureName
  face: PictureName
}

/** One beast of the player. `img` is the key of its kind. */
export type BeastRecord = Attributes & {
  id: string | number
  name: string
  img: string
  level: number
  loyalty: number
  /** Attribute points in units: five complete a level. */
  pointsOfFive: number
  attributesUsed?: AttributesUsed
  timesPet?: number
  won?: number
  lost?: number
  spirit?: SpiritRecord | null
  height?: number
  width?: number
  timestamp?: number
  /** The beast chosen in the opening story. */
  isFirst?: true
  /** Left over from the fight in which it was trapped. */
  wins?: number
  attackSpeed?: number
  eCurLife?: number
  beastName?: string
}

/** A beast on its way to the player: it gets its `id` when it joins the others. */
export type NewBeast = Omit<BeastRecord, 'id'> & { id?: BeastRecord['id'] }

/** The opponent of a battle. */
export type EnemyRecord = Attributes & {
  name: string
  level: number
  img: string
  eCurLife: number
  /** Milliseconds between its attacks, before the difficulty counts. */
  attackSpeed: number
  won?: number
  spirit?: SpiritRecord | null
  beastName?: string
  height?: number
  width?: number
}

/** What an opponent's line-up says of one beast. */
export type OpponentBeast = Attributes & {
  name: string
  level: number
  img: string
  won?: number
  character?: string
  coinsWon?: number
  /** The difficulty (1 to 3) of an opponent whose beasts take the player's own averages. */
  autoFill?: number
}

export type SlotKey = 'slot1' | 'slot2' | 'slot3' | 'slot4'
export type LineupKey = 'curBeast' | SlotKey

/** One position of the line-up with its totals. Without a beast it has only a title and the grade needed. */
export type LineupRow = {
  title: string
  gradeNeeded: number
  beast?: BeastRecord
  collar?: CollarRecord
  attack?: number
  life?: number
  key?: LineupKey
  defeated?: boolean
}

export type CollarRecord = {
  rarity: number
  name: string
  attack: BonusValue
  life: BonusValue
  info: string
  /** Given when the collar reaches the player. */
  id?: string | number
  price?: number
}

/** The picture data are JSON text, or already read. */
export type SpiritRecord = {
  name: string
  /** 3 legendary, 2 rare, 1 common. */
  rarity: number
  /** The only kind that it can enter. */
  beast: string
  attack: BonusValue
  life: BonusValue
  background?: string | SpiritBackground
  beast_image?: string | SpiritBeastImage
  type?: string
  id?: string | number
  language?: string
  timestamp_seconds: number
  super_chests?: number
}
export type SpiritBackground = { url: string; size?: number; from_bottom?: number; from_middle?: number; flip_beast?: boolean }
export type SpiritBeastImage = { url: string; rarity?: number; beast_size?: number }

/** One of the 36 areas of the trap-and-explore grid. */
export type TrapArea = { title: string; beasts: readonly BeastKind[]; explored?: boolean }

// ---------------------------------------------------------------- rewards

/** Rewards that add to the counter of the same name. */
export type RewardCounter = 'coins' | 'points' | 'potions' | 'traps' | 'food' | 'superChests' | 'arenaAttacksExtra'
export type RewardType = RewardCounter | 'chest' | 'collar' | 'beast' | 'spirit'

type RewardLabel = { name?: string; title?: string; id?: string | number; collected?: boolean; mute?: boolean }

/** What `setRewards` hands to the player. */
export type RewardItem = RewardLabel &
  (
    | { type: RewardCounter; amount: number; collar?: undefined; reward?: undefined; details?: undefined }
    | { type: 'chest'; amount?: number; collar?: undefined; reward?: undefined; details?: undefined }
    | { type: 'collar'; amount?: number; collar?: CollarRecord; reward?: CollarRecord; details?: undefined }
    | { type: 'beast'; amount?: number; details?: NewBeast; reward?: NewBeast; collar?: undefined }
    | { type: 'spirit'; amount?: number; details: SpiritRecord; collar?: undefined; reward?: undefined }
  )

/** A row of the chest table: a collar, or an amount of one of five things. */
export type ChestItem = { rarity: number; name: 'Coins' | 'Food' | 'Point' | 'Potion' | 'Trap'; amount: number }
export type ChestReward = (CollarRecord & { amount?: undefined }) | (ChestItem & { attack?: undefined; life?: undefined; info?: undefined })

export type CountdownPrize = { id: number; name: string; additionalTime: number } & (
  | { type: 'beast'; reward: NewBeast }
  | { type: 'collar'; reward: CollarRecord }
)

/** The prizes started so far, by id; `currentId` names the one that counts down. */
export type CountdownPrizes = Record<number, CountdownPrize & { collected: boolean; collectionDate: number }> & { currentId?: number }

/** A reward for a place in a ranking; `name` is the bracket ("4th-5th"). */
export type PlaceRewardRow = { name: string; rewards: RewardItem }

/** The arena's reward of the day for one bracket of ranks. */
export type ArenaRankReward = { name: string; amount: number; type: RewardCounter | 'collar'; collar: CollarRecord | 'none' }

/** A step of the week's training track. */
export type TrainingReward = { id: number; needed: number; collected: boolean; reward: { type: RewardCounter; amount: number } }

/** A deal of the store that lasts some hours. */
export type SpecialOffer = {
  key: string
  title: string
  subtitle: string
  cost: number
  percentOff: number
  /** Hours that it lasts once drawn. */
  timeLeft: number
  expiration?: number
  seen?: 0 | 1
  xpNeeded?: number
} & ({ type: 'collar'; details: CollarRecord } | { type: 'beast'; details: NewBeast })

/** The player's shop in town. */
export type CurrentShop = { name: string; perHour: number; maxHours: number; price: number; level: number; timeStarted: number }

/** What an administrator does to one player's game from afar. */
export type RemoteAction = {
  action: 'add' | 'set' | 'remove' | 'setAll'
  type?: string
  amount?: unknown
  comment?: string
  collar?: CollarRecord
  details?: NewBeast
  id?: string | number
  /** Names and values of the game state, for "setAll". */
  setTo?: Record<string, unknown>
  hideModal?: boolean
}

// ---------------------------------------------------------------- quests, achievements, titles, goals

/** A value for every quest set, or one for each. */
export type BySet<Value> = Value | readonly Value[]

export type QuestRecord = {
  id: number
  title: BySet<string>
  /** The title while the Speech switch of the daily quests is off. */
  title1?: readonly string[]
  neededToComplete: BySet<number>
  completed: number
  collected: boolean
  reward?: BySet<RewardCounter>
  amount?: BySet<number>
  /** Paid in place of `reward` and `amount`. */
  rewardBW?: readonly RewardCounter[]
  amountBW?: readonly number[]
  go?: string
  /** Opened while the Speech switch is off. */
  go1?: string
  goType?: 'screen' | 'modal'
}

/** A quest that earns Brightway points with every step. */
export type PassQuestRecord = {
  id: number
  order: number
  title: string
  amount: number
  completed: number
  neededToComplete: number
  go: string
  goType: 'screen' | 'modal'
}

/** A ladder of steps: every list has one entry for each. */
export type AchievementRecord = {
  id: string
  title: string[]
  neededToComplete: number[]
  reward: RewardCounter[]
  amount: number[]
  collected: boolean[]
  completed: number
  go: string
  goType: 'screen' | 'modal'
  screenProps?: StudyCategory
  type: 'achievement'
  /** The counter is a rank: the lower, the better. */
  reverse?: boolean
  bw?: boolean
}

/** The player's counters by name, such as `achievements`. */
export type Counters = Record<string, number>

/** A row of the title tables; an earned title adds the fields from `achieved` on. Lists have an entry for each tier. */
export type TitleRecord = {
  id: string
  title: string | readonly string[]
  requirements: string | readonly string[]
  attack: BonusValue | readonly BonusValue[]
  life: BonusValue | readonly BonusValue[]
  amount?: number | readonly number[]
  key_id?: string
  type?: 'leader' | 'competition_winner' | 'medal_winner' | 'beasts' | ''
  beastType?: 'collections'
  achieved?: number
  /** The tier reached, counted from 0. */
  index?: number
  /** The only beast that gets the bonus. */
  beast_id?: BeastRecord['id']
  img?: string
}

export type GoalTemplate = {
  name: string
  amountNeeded: number
  timeNeeded: number
  bet: { amount: number; type: 'coins' }
  skill: 0 | 1 | 2 | 3
}
export type GoalRecord = GoalTemplate & { completed: number; until: number; type: 'normal' | 'campaign' }
export type GoalHistory = {
  finished: number
  totalCoins: number
  totalCorrect: number
  campaign?: number
  randomIndex: number
  isCampaign: boolean
}

// ---------------------------------------------------------------- season and grade battles

export type SeasonRow = { level: number; tokens: number; free?: RewardItem; paid?: RewardItem }
export type ExtraSeasonRow = { reward: RewardItem; tokens: number; collected: boolean }

/** A season of the reward track. */
export type SeasonRecord = {
  id: number
  end_date: ServerTime
  end_reward: number
  end_tokens: number
  rewards: SeasonRow[]
  extraRewards: ExtraSeasonRow[]
}

/** How far the points reach on a track of rewards. */
export type PassLevel = {
  index: number
  current: number
  total: number
  percent: number
  unclaimedRewards: number
  unclaimedExtra: number
  errorHappened: boolean
}

export type GradeBattleCategory = 'commonWords' | 'numbers' | 'verbs' | 'sentences' | 'grammar' | 'letters'

/**
 * A section of Play and Learn: for each category the stars won in its battles and, in `verbsBeasts` and the like, the
 * kinds met there ("" while none is drawn). A road section has no lists until it is shown.
 */
export type GradeSection = {
  id: number
  name: string
  maxBeastAdvantage?: number
  isBW?: true
} & { [Category in GradeBattleCategory]?: number[] } & { [Category in `${GradeBattleCategory}Beasts`]?: string[] }

export type StarReward = { level: number; tokens: number; isBW: 0 | 1; reward: RewardItem }

/** A study category and the tabs of its vocabulary list. */
export type StudyCategory = { name: string; id: number; info: string; items: readonly string[] }

/** The three teachers of a grade; true is not yet beaten. */
export type GradeTeachers = { bossOne: boolean; bossTwo: boolean; bossThree: boolean; finishedEntrance: boolean }

// ---------------------------------------------------------------- people

/** `left` is the picture of `right`, drawn mirrored. */
export type CharacterPicture = { source: PictureName; flipped?: true }

/** A hero has an `animation`, everybody else a picture for each direction. */
export type CharacterRecord = {
  portrait: CharacterPicture
  animation?: CharacterPicture
  right?: CharacterPicture
  left?: CharacterPicture
  up?: CharacterPicture
  down?: CharacterPicture
}

/** A line of a conversation; `which` is the speaker shown under the portrait. */
export type DialogueLine = { which: string; text: string; isLeft: boolean; id?: string; source?: PictureName }
export type OpponentDialogue = {
  beginning: readonly DialogueLine[]
  defeatedEnemy: readonly DialogueLine[]
  lostToEnemy: readonly DialogueLine[]
}
export type OpponentRecord = {
  name: string
  character: string
  coinsWon: number
  autoFill?: number
  lineup: readonly LineupBeast[]
  dialogue: OpponentDialogue
}
export type LineupBeast = Attributes & { img: string; level: number; won: number }

// ---------------------------------------------------------------- answers and arena

/** The time of a wrong answer: slower than any right one. */
export const WRONG_ANSWER_TIME = 999_999_999_999

/** What a question mode keeps of the question that it asked; each mode fills in the fields that it needs to ask it again. */
export type AnswerRecord = {
  which?: WordKind | 'matching'
  startTime: number
  /** Milliseconds to the answer, or `WRONG_ANSWER_TIME`. */
  attacker: number
  /** The damage that the answer did. */
  attack?: number
  sentenceMatches: SentenceMatch[]
  grade?: number
  answer?: string
  answerSpanish?: string
  answerSpanish2?: string
  answerEnglish2?: string
  answerWord?: string
  pairs?: string[]
  type?: string
  finalArray?: WordRecord[]
  /** Matching. */
  shuffledArrayFinal?: { word: string; required?: string; which: 'english' | 'spanish'; spanish2?: string }[]
  answerArray?: WordRecord[]
  /** Sentences. */
  box?: string[]
  numberOfAnswerBoxes?: number
  spanishArray?: string[]
  spanishArray2?: string[]
  englishAnswerArray?: string
  screenWidth?: number
  spanishSentencesString?: string
  spanishAltSentencesStrings?: string[]
  sentenceObj?: WordRecord
  alt?: string[][]
  /** Grammar. */
  title?: string
  title2?: string
}

/** One question of a finished arena battle, both sides side by side. */
export type ArenaResultRow = {
  answer?: string
  answerSpanish?: string
  a_speed: number
  a_attack?: number
  d_speed: number
  d_attack?: number
}

export type MatchStatus = 'pending' | 'attacked' | 'defensePending' | 'defended' | 'forfeit' | 'rejected'

/** A battle of the arena, of a clan war or of a tournament. `a_` is the attacker, `d_` the defender; times are seconds. */
export type MatchRecord = {
  id: string
  status: MatchStatus
  winner: string | null
  loser?: string
  timestamp: number
  updated: number
  /** Milliseconds, as text; null stands for a day after `timestamp`. */
  expiration: string | null
  a_username: string
  a_rating?: number
  a_mmr?: number
  a_level: number
  a_attack: number
  a_life: number
  a_beast_wins?: number
  a_img: string
  d_username: string
  d_rating?: number
  d_mmr?: number
  d_level: number
  d_attack: number
  d_life: number
  d_beast_wins?: number
  d_img: string
  practice: 'even' | 'normal' | null
  class: string | null
  /** JSON text of `ClanWarKey`. */
  clan_war: string | null
  war_id: string | number | null
  war_key: string | null
  challenge: 'global' | 'class' | 'clan' | null
  challenge_name: string | null
  tournament_key?: string
  tournament?: string
  tournament_timestamp?: ServerTime
  tournament_round?: number | string
  /** JSON text of the attacker's `BeastRecord`. */
  beast: string
  /** JSON text of a list of `AnswerRecord`. */
  questions: string | null
  a_message?: string
  d_message?: string
  a_percent?: number
  d_percent?: number
  a_won?: number
  d_won?: number
  w_points?: number
  l_points?: number
  /** JSON text of a list of `ArenaResultRow`. */
  results?: string
}
export type ClanWarKey = { war_id: string | number; key: string }

// ---------------------------------------------------------------- rankings and events

/** A row of a ranking table of players, from the server; the fields after `tourny_league` are worked out on the device. */
export type RankingRow = {
  username: string
  xp?: number
  /** "0" to "8", or "L12"; a number once the table is ordered by it. */
  grade?: number | string
  level?: number
  current_beast?: string
  current_beast_level?: number
  beasts?: number | string
  questions_answered_correctly?: number
  questions_answered_incorrectly?: number
  longest_streak?: number
  login_streak?: number
  class?: string | number
  /** JSON texts of seasons, each followed by ";". */
  season_finishes?: string
  speech_level?: number
  weekly_event_wins?: number
  exam_wins?: number
  league_wins?: number
  cw_wins?: number
  likes?: number
  words_mastered?: number
  beast_dex?: number
  tourny_league?: string
  top_arena_rank?: number
  speech_level_translated?: string | number
  gradeString?: number | string
}

/** A row of an arena table: `e_` is the even arena, `c_` the classroom arena. */
export type ArenaRow = RankingRow & {
  rank?: number
  rating?: number
  wins?: number
  losses?: number
  e_rating?: number
  e_wins?: number
  e_losses?: number
  c_rating?: number
  c_wins?: number
  c_losses?: number
  mmr?: number
  last_login_seconds?: number
  /** JSON text of a `BeastRecord`. */
  beast?: string
  /** The number of the running season, and when it ends. */
  season?: number
  season_ends?: ServerTime
}

/** What a player's profile shows of one course. Fields are absent while the server has no value for them. */
export type ProfileRecord = RankingRow & {
  clan?: string
  date_created?: ServerTime
  /** The last log-in in any course. */
  last_login_all?: ServerTime
  rating?: number
  wins?: number
  losses?: number
  /** The rating of the even arena. */
  e_rating?: number
  mmr?: number
  /** The place among the hundred best of the course. */
  global_rank?: number
  arena_rank?: number
  class_rank?: number
  monthly_event_wins?: number
  cw_losses?: number
  gold_medals?: number
  silver_medals?: number
  bronze_medals?: number
  /** JSON text of a list of `TitleRecord`. */
  titles?: string
  /** JSON texts of a `BeastRecord` each, empty for none. */
  beast?: string
  slot_1?: string
  slot_2?: string
  slot_3?: string
  slot_4?: string
  /** JSON texts of a `CollarRecord` each, empty for none. */
  collar?: string
  collar_1?: string
  collar_2?: string
  collar_3?: string
  collar_4?: string
} & { [course in keyof StudyLanguages]?: boolean }

type EventRecord = {
  type: string
  title?: string
  /** JSON text of a list of `EventRewardEntry`. */
  rewards?: string
}
export type WeeklyEvent = EventRecord & {
  date_cron_ends: ServerTime
  /** JSON text of the week's challenges. */
  challenges: string
  season?: number
  /** JSON text of the beast that everyone in the even arena fights with. */
  beast?: string
}
export type MonthlyEvent = EventRecord & { end_time: ServerTime; details?: string }
/** A task of the running week. With `reversed` it asks for a rank, and a lower counter is better. */
export type EventChallenge = {
  /** Its counter among the week's. */
  key: string
  /** Also names the challenge when it is collected. */
  title: string
  neededToComplete: number
  reversed?: boolean
  reward: RewardCounter
  amount: number
  collected?: boolean
  go?: string
  goType?: 'screen' | 'modal'
}
export type EventRewardEntry = {
  key: string
  reward: RewardType
  amount: number
  title?: string
  details?: CollarRecord | NewBeast | SpiritRecord
}

// ---------------------------------------------------------------- chat and messages

/** A post of a chat room as the server lists it. The player's own new post has no `id` until the next refresh. */
export type ChatMessage = {
  id?: string | number
  username: string
  message: string
  timestamp: ServerTime
  class?: string | number
  class_name?: string | number | null
  clan?: string | null
  clan_name?: string | null
  arena_rank?: number
  class_rank?: number
  top_100_rank?: number
  grade?: GradeValue | string
  questions_answered_correctly?: number
  login_streak?: number
  weekly_wins?: number
  exam_wins?: number
  league_wins?: number
  /** JSON text of the author's beast. */
  current_beast?: string
  language?: string
  spirit_rarity?: number | null
  likes?: number
  users_liked?: boolean
  is_challenge?: boolean
  /** JSON text of a `ChallengeResult`. */
  challenge_obj?: string
  is_clan_action?: boolean
}
export type ChallengeResult = {
  winner: string
  loser: string
  winnerPercent: number
  loserPercent: number
  winnerWins: number
  loserWins: number
  winnerBeast?: { img: string }
  loserBeast?: { img: string }
  isEven?: boolean
  whichChallenge?: string
}

export type PrivateMessage = {
  id: string | number
  from_username: string
  to_username: string
  to_all?: boolean | number
  to_clan?: string | null
  to_class?: string | null
  from_clan?: string | null
  from_class?: string | null
  message: string
  /** JSON text of the sender's `BeastRecord`. */
  beast?: string
  timestamp: ServerTime
  language: string
  invite_to_clan?: boolean | number
  /** JSON text of a `MessageReward`. */
  reward?: string | null
  reward_collected?: boolean | number
  /** The one-time title that comes with the reward. */
  win_type?: string | null
  reply_id?: string | number | null
  replied_to_id?: string | number | null
}
/** "add" hands over a reward, "set" merges `setObj` into the game state. */
export type MessageReward = ({ which: 'add' } & RewardItem) | { which: 'set'; setObj: Record<string, unknown>; message?: string }

/** A comment on a vocabulary item; with a `parent_id` it is a reply. */
export type CommentRecord = {
  id: string | number
  parent_id?: string | number | null
  vocab_id?: string
  author: string
  beast?: string
  title?: string
  comment: string
  class_name?: string | null
  likes: number
  /** ",ann,bob,": who liked it, in lower case. */
  users_liked: string
  timestamp: ServerTime
  english?: string
  spanish?: string
  translated?: string
  type?: string
  count?: number
  timestamp_last?: ServerTime
  rank?: number
  likes_sort?: number
}

// ---------------------------------------------------------------- exploration

export type Direction = 'up' | 'down' | 'left' | 'right'
export type DoorTarget = { map: string; which: string; isAuto?: true }
export type ArrivalPoint = { x: number; y: number; looking: Direction; to?: DoorTarget | null; key?: string }
/** Here `x` is the row and `y` the column. */
export type CellPosition = { x: number; y: number }

/** What a cell holds. Numbers are texts of digits. */
export type CellEntry = Partial<ArrivalPoint> & {
  trigger?: string
  times?: string
  selectedPositions?: CellPosition[]
  /** A reward code: "coins20". */
  which?: string
  dialogue?: string
  lineup?: string
  probability?: unknown
  beast?: string
  chance?: string
  battleType?: string
}

export type MapProperties = {
  areaName?: string
  squaresIndex?: number | 'auto'
  institutionLevel?: number
  institutionBlock?: { which: number; selectedPositions: CellPosition[]; trigger?: string; key?: string }
  brightwayRoadBeastLocations?: unknown
  entrance?: ArrivalPoint
  exit?: ArrivalPoint
}
/** The properties of a map and, under keys such as "4,23" (row, column), its cells. */
export type MapCells = MapProperties & { [cell: `${number},${number}`]: CellEntry }

export type MapAnimation = { x: number; y: number; which: string; position?: Direction; level: number; index?: number }

/** Three layers of tile codes, row after row, 30 columns wide. */
export type MapRecord = {
  tiles: (string | null)[]
  assets: (string | null)[]
  assetsAbove: (string | null)[]
  data: MapCells & { entrance: ArrivalPoint }
  animations: MapAnimation[]
}

/** How often each cell of a map may still do something, or how the fight there ended. */
export type TriggerCounts = Readonly<Record<string, number | 'win' | 'lose'>>

/** Where the hero stands; a new player's has `map` in place of `mapName`. */
export type MapLocation = {
  map?: string
  mapName?: string
  x: number
  y: number
  scrollY: number
  version?: number
  /** An encounter to open again on the next visit. */
  beastShowing?: { beast: string; chance?: number | string; battleType?: string } | false
  originalDifficulty?: number
  normalPosition?: { mapName: string; x: number; y: number; version?: number }
}
