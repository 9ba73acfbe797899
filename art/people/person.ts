import type { Layer } from '../drawing'
import type { HairStyle } from './hair'

/** How much a head is turned: 0 looks at us, 1.5 to the right, -1.5 to the left; "away" shows the back of the head. */
export type View = number | 'away'

/** Something on the head: a hat, a beard, glasses. `shift` is where the middle of the face lies. */
export type Extra = (on: Layer, person: Person, view: View, shift: number) => void

type Outfit = 'shirt' | 'tunic' | 'robe' | 'vest' | 'dress' | 'armour' | 'cloak' | 'suit'

export type Person = {
  skin: string
  /** Colour of hair, brows and beard. */
  hair: string
  style: HairStyle
  eye: string
  outfit: Outfit
  cloth: string
  trim: string
  trousers?: string
  boots?: string
  /** Lashes, fuller lips, thinner brows. */
  woman?: boolean
  beard?: readonly Extra[]
  /** Glasses, earrings, a moustache: over the face and under the hair. */
  face?: readonly Extra[]
  /** Over the hair: hats, ribbons, circlets. */
  hat?: readonly Extra[]
}
