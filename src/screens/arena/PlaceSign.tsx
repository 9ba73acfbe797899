import { View } from 'react-native'
import { Label, look, Picture, useLayout } from '../../kit'

const medals = ['icons/medal-gold', 'icons/medal-silver', 'icons/medal-bronze'] as const

/** A place in a table: the first three wear medals. */
export function PlaceSign({ place, hasMedal = true, color = look.pill }: { place: number; hasMedal?: boolean; color?: string }) {
  const { u } = useLayout()
  const medal = hasMedal && medals[place - 1]
  return (
    <View style={{ width: 6.4 * u, alignItems: 'center' }}>
      {medal ? (
        <Picture name={medal} size={6.6 * u} label={`${place}`} />
      ) : (
        <Label size={3.5} weight={900} color={color} lines={1}>
          {place}
        </Label>
      )}
    </View>
  )
}
