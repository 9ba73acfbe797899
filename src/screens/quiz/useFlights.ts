import { useRef } from 'react'
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native'

/** Where each tapped tile flies from into its box. Both lie in rows of the same area. */
export function useFlights(tapped: readonly number[]) {
  const spots = useRef(new Map<string, LayoutRectangle>()).current
  const measure = (name: 'row' | 'tiles' | `tile ${number}`) => (event: LayoutChangeEvent) => void spots.set(name, event.nativeEvent.layout)
  const wayOf = (place: number, box: LayoutRectangle) => {
    const tile = spots.get(`tile ${tapped[place]}`)
    const [tileArea, row] = [spots.get('tiles'), spots.get('row')]
    if (!tile || !tileArea || !row) return undefined
    return { x: tileArea.x + tile.x - row.x - box.x, y: tileArea.y + tile.y - row.y - box.y }
  }
  return { measure, wayOf }
}
