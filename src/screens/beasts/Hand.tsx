import { View } from 'react-native'
import { Finger } from '../../kit'
import { useCabinRoom } from './useCabinRoom'

/** The tutorial's hand at a button's upper left or lower right corner. */
export function Hand({ side }: { side: 'left' | 'right' }) {
  const { u } = useCabinRoom()
  const corner = side === 'left' ? { left: -4 * u, top: -8 * u } : { right: 3 * u, bottom: 4.4 * u }
  return (
    <View style={{ position: 'absolute', zIndex: 6, pointerEvents: 'none', width: 13 * u, height: 0, ...corner }}>
      <Finger type={side === 'left' ? 'topLeft' : 'bottomRight'} />
    </View>
  )
}
