import { View } from 'react-native'
import { Label, look, useLayout } from '..'

/** Says in the middle of a panel why there is nothing to see. */
export function Empty({ text, color = look.mist }: { text: string; color?: string }) {
  const { u } = useLayout()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: 2 * u, pointerEvents: 'none' }}>
      <Label color={color} align="center" lines={2}>
        {text}
      </Label>
    </View>
  )
}
