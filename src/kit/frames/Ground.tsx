import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { useLayout } from '../layout'
import { Light } from '../pictures/Light'
import { Picture } from '../pictures/Picture'

/** What a window stands on in place of the plain blue: a place of the game, or light on a colour. */
export type GroundLook =
  | { scene: PictureName; dim?: number }
  | { light: string; rays?: string /** Where its middle stands, in percent of the width. */; at?: number }

export function Ground(ground: GroundLook) {
  const { u } = useLayout()
  if ('light' in ground) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.cut, { backgroundColor: ground.light }]}>
        <Light
          size={260 * u}
          color={ground.rays ?? '#cdb4ff'}
          opacity={0.2}
          glow={90 * u}
          style={{ left: `${(ground.at ?? 50) - 50}%`, right: `${50 - (ground.at ?? 50)}%` }}
        />
      </View>
    )
  }
  return (
    <View style={[StyleSheet.absoluteFill, styles.cut]}>
      <Picture name={ground.scene} fit="cover" style={StyleSheet.absoluteFill} />
      {!!ground.dim && <View style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(32,22,88,${ground.dim})` }]} />}
    </View>
  )
}

const styles = StyleSheet.create({ cut: { overflow: 'hidden', pointerEvents: 'none' } })
