import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '..'

/** The level of a beast, at the lower left of its face. */
export function BeastLevel({ level }: { level: number }) {
  const { u } = useLayout()
  const pill: ViewStyle = {
    position: 'absolute',
    left: -0.6 * u,
    top: 8.2 * u,
    minWidth: 5 * u,
    height: 3.9 * u,
    paddingHorizontal: 0.8 * u,
    borderRadius: 2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: '#f0571c',
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={pill}>
      <Label size={2.8} weight={900} outline>
        {level}
      </Label>
    </View>
  )
}
