import { View } from 'react-native'
import { Star, useLayout } from '../../kit'

/** Stars in a row: those won, and after them those still to win. `height` in points. */
export function StarRow({ won, of = won, height }: { won: number; of?: number; height: number }) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 0.3 * u }}>
      {Array.from({ length: of }, (_, place) => place + 1).map(place => (
        <Star key={place} height={height} won={place <= won} />
      ))}
    </View>
  )
}
