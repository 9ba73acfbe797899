import type { ReactNode } from 'react'
import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useOwner } from '../app/owner'
import { StandingBeast } from '../beasts/StandingBeast'
import { Label, look, Rays, useLayout, useReducedMotion, VectorAnimation } from '../kit'
import { darker, lighter } from '../kit/tones'
import { Flashing, Revealed } from './Revealed'

export type Winner = { username: string /** The kind of the beast. */; img?: string; score: ReactNode; place: ReactNode }

const steps = [
  { height: 23, beast: 33, color: '#fdc32f', disc: '#ffc83d', at: 6500 },
  { height: 17, beast: 25, color: '#c9cfe8', disc: '#d5dcf0', at: 5500 },
  { height: 13, beast: 21, color: '#dd8a50', disc: '#e0955f', at: 4500 },
] as const
/** The winner stands in the middle. */
const order = [1, 0, 2] as const

/** The three best on their steps, which stand empty until they are called: the champion last. */
export function Podium({ winners, style }: { winners: readonly (Winner | undefined)[]; style?: ViewStyle }) {
  const { u } = useLayout()
  return (
    <View style={[styles.stage, { borderTopLeftRadius: 2.6 * u, borderTopRightRadius: 2.6 * u }, style]}>
      <View style={[StyleSheet.absoluteFill, styles.light]}>
        <Rays size={190 * u} opacity={0.24} turning />
      </View>
      {order.map(step => (
        <Step key={step} step={step} winner={winners[step]} />
      ))}
      {winners[0] && <Confetti />}
    </View>
  )
}

function Step({ step, winner }: { step: 0 | 1 | 2; winner?: Winner }) {
  const { u } = useLayout()
  const { height, beast, color, disc, at } = steps[step]
  const block: ViewStyle = {
    height: height * u,
    borderWidth: 0.55 * u,
    borderBottomWidth: 0,
    borderColor: look.ink,
    borderTopLeftRadius: 1.6 * u,
    borderTopRightRadius: 1.6 * u,
    backgroundColor: color,
    boxShadow: `inset 0 ${0.6 * u}px 0 ${lighter(color, 0.5)}, inset 0 ${-height * 0.42 * u}px 0 ${darker(color, 0.07)}`,
  }
  const sign: ViewStyle = {
    position: 'absolute',
    left: u,
    top: -3 * u,
    minWidth: 5.6 * u,
    height: 5.6 * u,
    borderRadius: 5.6 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: disc,
  }
  return (
    <View style={[styles.step, step === 0 && styles.first]}>
      {winner && (
        <Revealed at={at} from="middle" style={{ marginBottom: -0.6 * u }}>
          <StandingBeast beast={winner.img ?? 'wolf'} size={beast * u} reverse={step === 1} />
        </Revealed>
      )}
      <View style={[styles.block, block]}>
        {winner && (
          <Revealed at={at} from="middle" style={styles.name}>
            <Flashing at={at + 800}>
              <Label size={step === 0 ? 4.8 : 3.6} outline align="center" lines={1} verbatim>
                {winner.username}
              </Label>
            </Flashing>
            <View style={styles.score}>{winner.score}</View>
          </Revealed>
        )}
      </View>
      {winner && (
        <Revealed at={at} from="middle" style={[styles.sign, { bottom: height * u - 2.6 * u }]}>
          <View style={[sign, { position: 'relative', top: 0 }, styles.disc]}>
            <Label size={3.5} weight={900} color={look.ink}>
              {winner.place}
            </Label>
          </View>
        </Revealed>
      )}
    </View>
  )
}

/** For the champion. */
function Confetti() {
  const owner = useOwner()
  const still = useReducedMotion()
  const [flies, setFlies] = useState(false)
  useEffect(() => owner.after(steps[0].at, () => setFlies(true)), [owner])
  if (!flies || still) return null
  return (
    <View style={[StyleSheet.absoluteFill, styles.still]}>
      <VectorAnimation name="confetti-cannons" />
    </View>
  )
}

const styles = StyleSheet.create({
  stage: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', overflow: 'hidden', backgroundColor: look.deepBlue },
  light: { alignItems: 'center', justifyContent: 'center' },
  still: { pointerEvents: 'none' },
  step: { flex: 1, alignItems: 'center', minWidth: 0 },
  first: { flex: 1.15 },
  block: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  name: { maxWidth: '94%', alignItems: 'center' },
  score: { flexDirection: 'row', alignItems: 'center' },
  sign: { position: 'absolute', left: 0 },
  disc: { alignItems: 'center', justifyContent: 'center' },
})
