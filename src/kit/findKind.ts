import { beasts } from '../rules/beastKinds'
import { lookUp } from '../rules/lookUp'
import type { BeastKind } from '../rules/records'

/** Keys from other players' records may be missing or unknown: then it is a wolf. */
export const findKind = (img: unknown): BeastKind =>
  (typeof img === 'string' && lookUp(beasts, img.toLowerCase())) || (beasts.wolf as BeastKind)
