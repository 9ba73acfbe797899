import { View } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Sign } from '../pictures/Sign'
import { studFace } from './Frame'

/** A stud on the frame's gold that points down, as long as the list above it goes on. */
export function MoreBelow() {
  const { u } = useLayout()
  return (
    <View style={[studFace(5.8, u), { bottom: -4.4 * u, alignSelf: 'center', pointerEvents: 'none' }]}>
      <Sign name="down" size={3.2} color={look.ink} outline={false} />
    </View>
  )
}
