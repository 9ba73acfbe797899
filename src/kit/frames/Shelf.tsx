import { View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { useReach } from './Frame'

/** How far it reaches above its list, and how much room that keeps for it, in u. */
const ABOVE = 1.4
export const ROOM_ABOVE = 1

/** Below a list that scrolls in a place: nothing could fade into a picture. It runs to the gold at both sides and at the foot. */
export function Shelf() {
  const { u } = useLayout()
  const { beside } = useReach()
  const shelf: ViewStyle = {
    position: 'absolute',
    left: -beside,
    right: -beside,
    top: -ABOVE * u,
    bottom: 0,
    borderTopWidth: 0.55 * u,
    borderColor: look.ink,
    borderBottomLeftRadius: 3.1 * u,
    borderBottomRightRadius: 3.1 * u,
    backgroundColor: look.ground,
    boxShadow: `inset 0 ${0.5 * u}px 0 ${look.tabEdge}`,
    pointerEvents: 'none',
  }
  return <View style={shelf} />
}
