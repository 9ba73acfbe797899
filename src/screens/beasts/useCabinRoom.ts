import { beastHeights } from '../../assets/beastHeights'
import { useLayout } from '../../kit'
import { lookUp } from '../../rules/lookUp'

/** Where the groups of the cabin stand: panels on both sides, the line-up at the foot, and the beast between them. */
export function useCabinRoom() {
  const layout = useLayout()
  const { u, width, height } = layout
  const edge = width * 0.012
  const top = Math.max(height * 0.014 + 9.6 * u, height * 0.02 + Math.max(height * 0.06, 6.8 * u)) + 1.4 * u
  const left = { left: edge, width: 60 * u }
  const right = { right: edge, width: 42 * u }
  const slots = { bottom: 1.4 * u, height: 15 * u }
  /** Where the beast's feet stand, from below. */
  const ground = slots.bottom + slots.height + Math.max(2.4 * u, height * 0.03)
  const room = { width: width - 2 * (edge + 58 * u), height: height - top - 2 * u - ground }
  return {
    ...layout,
    edge,
    top,
    left,
    right,
    slots,
    ground,
    /** A beast of this kind as large as the room allows; `tall` is what its drawing fills of its square. */
    sizeOf(img: string) {
      const tall = lookUp(beastHeights, img.toLowerCase()) ?? 0.94
      return { tall, size: Math.min(room.width, room.height / tall) }
    },
  }
}
