import type { BeastRecord } from '../beasts/beastRecords'
import type { StudyCategory } from '../school/schoolRecords'
import type { BonusValue } from '../values'
import type { RewardCounter } from './rewardRecords'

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
  /** It was on the player's list when it was done. */
  kept?: true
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
