import { View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Sign } from '../pictures/Sign'

/** A stud on the frame's gold that points down, as long as the list above it goes on. */
export function MoreBelow() {
  const { u } = useLayout()
  const stud: ViewStyle = {
    position: 'absolute',
    bottom: -4.4 * u,
    alignSelf: 'center',
    width: 5.8 * u,
    height: 5.8 * u,
    borderRadius: 5.8 * u,
    borderWidth: 0.7 * u,
    borderColor: look.ink,
    backgroundColor: '#ffcf5a',
    boxShadow: `inset ${-0.5 * u}px ${-0.7 * u}px 0 #cf9a45`,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  }
  return (
    <View style={stud}>
      <Sign name="down" size={3.2} color={look.ink} outline={false} />
    </View>
  )
}
