import { useLayout } from '../../kit'

/**
 * Where the groups of the main menu stand. What belongs together keeps its distance on every screen: the green button
 * hangs from the top, the cabin stands on the lower bar, and the beast has the room between them.
 */
export function useMenuRoom() {
  const layout = useLayout()
  const { u, height, width, responsiveHeight, responsiveWidth } = layout
  const top = responsiveHeight(10.4)
  const cabin = { bottom: 14.2 * u, height: 9.4 * u }
  const ground = cabin.bottom + cabin.height - 0.6 * u
  const card = { width: responsiveWidth(22), height: Math.min(responsiveHeight(43), 58 * u) }
  return {
    ...layout,
    top,
    cabin,
    /** Where the beast's feet stand, from below. */
    ground,
    beast: { width: Math.min(width * 0.46, 70 * u), height: height - top - 22.4 * u - ground },
    card: { ...card, top: (top + 22 * u + height - ground - card.height) / 2 },
  }
}
