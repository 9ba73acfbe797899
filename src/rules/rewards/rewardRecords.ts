import type { CollarRecord, NewBeast, SpiritRecord } from '../beasts/beastRecords'
import type { ServerTime } from '../values'
import type { Counter } from './counters'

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
type ChestItem = { rarity: number; name: 'Coins' | 'Food' | 'Point' | 'Potion' | 'Trap'; amount: number }

export type ChestReward = (CollarRecord & { amount?: undefined }) | (ChestItem & { attack?: undefined; life?: undefined; info?: undefined })

export type CountdownPrize = { id: number; name: string; additionalTime: number } & (
  | { type: 'beast'; reward: NewBeast }
  | { type: 'collar'; reward: CollarRecord }
)

/** The prizes started so far, by id; `currentId` names the one that counts down. */
export type CountdownPrizes = Record<number, CountdownPrize & { collected: boolean; collectionDate: number }> & { currentId?: number }

/** A reward for a place in a ranking; `name` is the bracket ("4th-5th"). */
export type PlaceRewardRow = { name: string; rewards: RewardItem }

/** The arena's reward of the day for one bracket of ranks. Like every reward it is one thing, or `setRewards` has to give the other too. */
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
  /** The achievement that it counts for. */
  counts?: Counter
  /** The name of the gift that it belongs to: the server keeps it until the game has said that it is taken. */
  gift?: string
}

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

/** What the server was asked to give for coins, and when. */
export type Purchase = { kind: 'gift' | 'clan'; time: number; price: number /** Of the clan. */; name?: string }
