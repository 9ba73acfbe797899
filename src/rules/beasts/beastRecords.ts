import type { PictureName } from '../../assets/pictures'
import type { slotRequirements } from '../levelGates'
import type { Attributes, BonusValue } from '../values'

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
  /** The same for lists. */
  smallImage: PictureName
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

export type LineupBeast = Attributes & { img: string; level: number; won: number }

export type SlotKey = keyof typeof slotRequirements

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
