import type { Figure, Knot, Layer, Mark } from '../drawing'
import type { Strike } from './strikes'

/** Colours by what they paint; a part takes the nearest relative where its own is missing. */
export type Palette = {
  base: string
  /** Belly, chest and cheeks. */
  light: string
  eye: string
  muzzle?: string
  nose?: string
  innerEar?: string
  ear?: string
  /** Lower legs. */
  socks?: string
  hoof?: string
  claws?: string
  mane?: string
  maneLight?: string
  horn?: string
  tailTip?: string
  chest?: string
  /** Spots, stripes, patches. */
  marks?: string
  /** Back plates, membranes and tail blades of reptiles and dragons. */
  fin?: string
  feathers?: { long: string; short: string; shoulder: string; tips?: string }
  beak?: string
  /** Bare skin of apes and of the snow and forest giants. */
  skin?: string
  cloth?: string
  hair?: string
  /** Breath or magic. */
  magic?: string
}

/** A head being drawn, before it has a face: the origin lies between the eyes, the head is about 160 wide. */
export type HeadBack = {
  figure: Figure
  palette: Palette
  /** 0 looks at the player, 1 is turned to the left. */
  turn: number
  /** How far the features have moved to the left by the turn. */
  shift: number
  /** A further layer of the head, which moves with it. */
  layer: (name: string) => Layer
}

export type HeadArt = HeadBack & {
  /** The layer with skull, mouth and eyes. */
  face: Layer
}

export type HeadBackPart = (art: HeadBack) => void
export type HeadPart = (art: HeadArt) => void

export type Muzzle = {
  width: number
  height: number
  y: number
  /** Size of a dog's or cat's nose. */
  nose?: number
  /** Distance of two bare nostrils from the middle, as a share of the width. */
  nostrils?: number
  smile?: boolean
  /** Length of the fangs; below 0 they are tusks and point up. */
  fangs?: number
}

export type Ears =
  | { form: 'pointed'; x: number; y: number; size: number; outward?: number }
  | { form: 'round'; x: number; y: number; size: number }
  | { form: 'elf' | 'fin'; x: number; y: number; size: number }
  | { form: 'hanging'; x: number; y: number; size: number; angle: number }

export type HeadPlan = {
  /** Right half of the outline from the crown to the chin. */
  skull: readonly Knot[]
  ears?: Ears
  muzzle: Muzzle
  /** In place of the muzzle, where it stands. */
  mouth?: HeadPart
  eyes: { apart: number; y: number; size: number; tall?: number; slant?: number; lid?: number; skin?: string }
  /** How far the features move in a full turn. */
  reach?: number
  /** How far the lower half of a long face swings to the left in a full turn. */
  lean?: number
  marks?: (art: HeadBack) => Mark[]
  behind?: HeadBackPart[]
  onTop?: HeadPart[]
}

/** A beast's parts; the body plan draws everything below the head. */
export type Beast = {
  palette: Palette
  head: HeadPlan
  /** Where the head sits on the body. */
  headAt: readonly [x: number, y: number, scale: number]
  body: (figure: Figure, palette: Palette) => void
  /** Drawn in front of the head. */
  overHead?: (figure: Figure) => void
  /** What its blow is like. */
  strike: Strike
  /** Floats above the ground. */
  hovers?: boolean
}
