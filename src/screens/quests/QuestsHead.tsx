import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Badge, Button, useLayout } from '../../kit'

type Props = { text: string; isPending: boolean; onPress: () => void; children?: ReactNode }

/** Beside the ribbon: on the right the way to the other list of tasks. */
export function QuestsHead({ text, isPending, onPress, children }: Props) {
  const { u, responsiveWidth } = useLayout()
  const head: ViewStyle = {
    position: 'absolute',
    left: 6.4 * u,
    right: 8 * u,
    top: 5.2 * u,
    height: 10.4 * u,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    pointerEvents: 'box-none',
  }
  return (
    <View style={head}>
      <View>{children}</View>
      <Button
        text={text}
        onPress={onPress}
        badge={isPending && <Badge />}
        textStyle={{ fontSize: 3.2 * u }}
        style={{ width: responsiveWidth(21), height: 9.4 * u }}
      />
    </View>
  )
}
