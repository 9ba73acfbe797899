import { beasts } from '../../rules/beasts/beastKinds'
import type { BeastKind } from '../../rules/beasts/beastRecords'
import { lookUp } from '../../rules/lookUp'

/** Keys from other players' records may be missing or unknown: then it is a wolf. */
export const findKind = (img: unknown): BeastKind =>
  (typeof img === 'string' && lookUp(beasts, img.toLowerCase())) || (beasts.wolf as BeastKind)
