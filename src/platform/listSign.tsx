import { Vector } from './vector'

/** A path on a grid of 24 units, in one colour. `size` in points. */
export type ListSignProps = { d: string; color: string; size: number }

/** A small sign that a list holds by the dozen. */
export const ListSign = ({ d, color, size }: ListSignProps) => (
  <Vector box={[0, 0, 24, 24]} shapes={[{ d, fill: color }]} width={size} height={size} />
)
