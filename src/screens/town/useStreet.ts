import { useLayout } from '../../kit'

/** What stands on the street grows with the screen's width, as long as its height has room: `share` in percent of the width. */
export function useStreet() {
  const layout = useLayout()
  const hundredth = Math.min(layout.width, layout.height * 2.16) / 100
  return { ...layout, sized: (share: number) => share * hundredth }
}
