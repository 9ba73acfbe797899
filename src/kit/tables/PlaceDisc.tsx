import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '..'

const metals = ['#ffc83d', '#d6def2', '#e59c5e']

/** The number of a place, on the metal of its medal. `size` in u. */
export function PlaceDisc({ place, size = 3.6 }: { place: number; size?: number }) {
  const { u } = useLayout()
  const metal = metals[place - 1]
  const disc: ViewStyle = {
    width: size * u,
    height: size * u,
    borderRadius: size * u,
    borderWidth: 0.35 * u,
    borderColor: look.ink,
    backgroundColor: metal ?? look.frame,
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  }
  return (
    <View style={disc}>
      <Label verbatim size={size * 0.62} weight={900} color={metal ? look.ink : look.white}>
        {place}
      </Label>
    </View>
  )
}
