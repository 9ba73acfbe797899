import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { useLayout } from '../layout'
import { Light } from '../pictures/Light'
import { Picture } from '../pictures/Picture'

/** What a window stands on: a place of the game, or light on a colour, with its middle at so much percent of the width. */
export type GroundLook = PictureName | { light: string; at?: number }

/** Where nothing happens that has a place. */
export const plainGround = 'window-signs'

/** Fills its parent, with the frame's shadow on its upper edge. */
export function Ground({ of }: { of: GroundLook }) {
  const { u } = useLayout()
  return (
    <View style={[StyleSheet.absoluteFill, styles.cut]}>
      {typeof of === 'string' ? <Picture name={of} fit="cover" style={StyleSheet.absoluteFill} /> : <Lit {...of} />}
      <View style={[styles.shadow, { height: 1.6 * u }]} />
    </View>
  )
}

function Lit({ light, at = 50 }: Exclude<GroundLook, string>) {
  const { u } = useLayout()
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: light }]}>
      <Light size={260 * u} color="#cdb4ff" glow={90 * u} style={{ left: `${at - 50}%`, right: `${50 - at}%` }} />
    </View>
  )
}

const styles = StyleSheet.create({
  cut: { overflow: 'hidden', pointerEvents: 'none' },
  shadow: { position: 'absolute', left: 0, right: 0, top: 0, backgroundColor: 'rgba(42,26,58,.3)' },
})
