import { View } from 'react-native'
import { Label, look, Picture, useLayout } from '..'

const medals = ['icons/medal-gold', 'icons/medal-silver', 'icons/medal-bronze'] as const

type Props = {
  /** From 1. */
  place: number
  /** In u. */
  size?: number
  /** Of the number. */
  color?: string
  /** A first place that is worth no medal is a number, too. */
  hasMedal?: boolean
}

/** A place in a table: a medal for the first three, a number for the others. */
export function PlaceMedal({ place, size = 6.4, color = look.white, hasMedal = true }: Props) {
  const { u } = useLayout()
  const medal = hasMedal && medals[place - 1]
  return (
    <View style={{ minWidth: size * u, alignItems: 'center' }}>
      {medal ? (
        <Picture name={medal} size={size * u} label={`${place}`} />
      ) : (
        <Label size={size * (place > 999 ? 0.42 : 0.56)} weight={900} color={color} lines={1} verbatim>
          {place}
        </Label>
      )}
    </View>
  )
}
