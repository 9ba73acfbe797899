import type { PictureName } from '../../assets/pictures'
import type { LineupBeast } from '../beasts/beastRecords'
import type { RewardItem } from '../rewards/rewardRecords'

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

/** `left` is the picture of `right`, drawn mirrored. */
type CharacterPicture = { source: PictureName; flipped?: true }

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
