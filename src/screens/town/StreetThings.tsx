import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { OnGround } from '../../kit/beasts/StandingBeast'
import { Character } from '../../kit/pictures/Character'
import { useStreet } from './useStreet'

/** The trader's stall with its sign. `size` in points. */
export function Stall({ size, style }: { size: number; style?: ViewStyle }) {
  return (
    <View style={[styles.still, { width: size, height: size }, style]}>
      <Picture name="ui/town/trader-stall" size={size} />
      <Label
        weight={900}
        lines={1}
        // It can't be pressed, while the trader beside it can.
        color="#d9a873"
        style={[styles.sign, { top: size * 0.065, fontSize: size * 0.12, letterSpacing: size * 0.008 }]}
      >
        {'SHOP'}
      </Label>
    </View>
  )
}

/** Somebody who stands there and breathes. The trader looks at his customers from the left. */
export const Standing = ({ who, size }: { who: string; size: number }) => (
  <OnGround size={size} wide={0.44}>
    <Character which={who} style={[{ width: size, height: size }, who === 'Trader' && styles.mirrored]} />
  </OnGround>
)

type PersonProps = { who: string /** Where the person stands, in percent of the width. */; at: number; onPress: () => void }

/** Somebody on the street, with the name over their head. */
export function Person({ who, at, onPress }: PersonProps) {
  const { u, width, height, sized } = useStreet()
  const [wide, high] = [sized(14.5), sized(21.6)]
  const place: ViewStyle = {
    position: 'absolute',
    left: (width * at) / 100 - wide / 2,
    top: height * 0.872 - high,
    width: wide,
    height: high,
  }
  const name: ViewStyle = {
    paddingHorizontal: 1.8 * u,
    paddingBottom: 0.5 * u,
    marginTop: -1.6 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: '#fff3d3',
    boxShadow: `inset 0 ${-0.7 * u}px 0 #e8c98c`,
  }
  return (
    <SpringWrapper onPress={onPress} toValue={0.95} label={who} myStyle={[place, styles.person]}>
      <View style={name}>
        <Label size={3.1} weight={900} color={look.ink}>
          {who}
        </Label>
      </View>
      <View style={{ marginTop: -0.4 * u }}>
        <Standing who={who} size={sized(20)} />
      </View>
    </SpringWrapper>
  )
}

/** `at` and `foot` in percent of the screen, the size in percent of its width. */
type Thing = { picture: 'lamp' | 'flowers' | 'bunting' | 'fountain'; fromLevel: number; at: number; foot: number; size: [number, number] }

/** The street becomes prettier with the player's shop. The farthest first. */
const things: readonly Thing[] = [
  { picture: 'bunting', fromLevel: 3, at: 60, foot: 43, size: [39.8, 5.6] },
  { picture: 'fountain', fromLevel: 4, at: 52, foot: 74.5, size: [16, 12] },
  { picture: 'lamp', fromLevel: 2, at: 5, foot: 76, size: [11.2, 22.4] },
  { picture: 'lamp', fromLevel: 5, at: 70.5, foot: 75.5, size: [11.2, 22.4] },
  { picture: 'flowers', fromLevel: 1, at: 9.4, foot: 80, size: [6.8, 6.8] },
  { picture: 'flowers', fromLevel: 1, at: 70.4, foot: 81, size: [6.8, 6.8] },
]

export function StreetThings({ level, children }: { level: number; children?: ReactNode }) {
  const { width, height, sized } = useStreet()
  return (
    <View style={[StyleSheet.absoluteFill, styles.still]}>
      {things
        .filter(({ fromLevel }) => level >= fromLevel)
        .map(({ picture, at, foot, size }) => {
          const [wide, high] = [sized(size[0]), sized(size[1])]
          const place: ViewStyle = { left: (width * at) / 100 - wide / 2, top: (height * foot) / 100 - high, width: wide, height: high }
          return (
            <Picture
              key={`${picture} ${at}`}
              name={`ui/town/${picture}`}
              style={[styles.thing, place, picture === 'bunting' && styles.hung]}
            />
          )
        })}
      {children}
    </View>
  )
}

/** A piece of the street in a frame of its own. */
export function StreetView({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const edge: ViewStyle = { borderWidth: 0.55 * u, borderColor: look.ink, borderRadius: 2.6 * u, overflow: 'hidden' }
  return (
    <View style={[edge, style]}>
      <Picture name="town" fit="cover" style={StyleSheet.absoluteFill} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  sign: { position: 'absolute', left: '24%', right: '24%', textAlign: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
  person: { alignItems: 'center' },
  thing: { position: 'absolute' },
  hung: { transform: [{ rotate: '6.6deg' }] },
})
