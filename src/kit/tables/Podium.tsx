import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { useOwner } from '../../platform/owner'
import { Label, look, Picture, Rays, useLayout } from '..'
import { Beast } from '../beasts/Beast'
import { StandingBeast } from '../beasts/StandingBeast'
import { Empty } from '../frames/Empty'
import { Confetti } from '../motion/Confetti'
import { Blink, Reveal, Until, useAtOnce } from '../motion/Reveal'
import { PlaceDisc } from './PlaceDisc'

type Placed = {
  username: string
  score: string | number
  /** The kind that stands there in place of cup and medals. */
  beast?: string
}
type Stand = {
  place: 1 | 2 | 3
  at: number
  height: `${number}%`
  picture: PictureName
  size: number
}

const metals = { 1: ['#ffcb3d', '#eeae3a'], 2: ['#d6def2', '#c0c3e0'], 3: ['#e59c5e', '#d18a50'] } as const

/** A step in the metal of its place. Its corners and its shaded foot in u. */
export const podiumStep = (place: 1 | 2 | 3, u: number, { corner, shade }: { corner: number; shade: number }): ViewStyle => ({
  borderTopLeftRadius: corner * u,
  borderTopRightRadius: corner * u,
  borderWidth: 0.5 * u,
  borderBottomWidth: 0,
  borderColor: look.ink,
  backgroundColor: metals[place][0],
  boxShadow: `inset 0 ${-shade * u}px 0 ${metals[place][1]}`,
  alignItems: 'center',
  justifyContent: 'center',
})

/** As they stand, from left to right. The champion is called last. */
const stands: readonly Stand[] = [
  { place: 2, at: 5_500, height: '34%', picture: 'icons/medal-silver', size: 17 },
  { place: 1, at: 6_500, height: '46%', picture: 'icons/trophy', size: 22 },
  { place: 3, at: 4_500, height: '27%', picture: 'icons/medal-bronze', size: 15 },
]
const CONFETTI = 7_000

/** Shadows stand on it until the names are called; a touch of the ceremony around it calls all of them. Whoever has no place on it leaves it empty. */
export function Podium({ winners }: { winners: readonly (Placed | undefined)[] }) {
  const { u } = useLayout()
  const owner = useOwner()
  const isAtOnce = useAtOnce()
  const [isOver, setOver] = useState(false)
  const hasWinner = !!winners[0]
  useEffect(() => (hasWinner ? owner.after(CONFETTI, () => setOver(true)) : undefined), [owner, hasWinner])
  return (
    <View style={[styles.stage, { borderRadius: 2.6 * u, borderWidth: 0.5 * u }]}>
      <View style={[styles.light, { top: 12 * u }]}>
        <Rays size={170 * u} opacity={0.24} color="#ffffff" turning />
      </View>
      {!hasWinner && (
        <View style={styles.nobody}>
          <Empty text="Nobody took part." />
        </View>
      )}
      {hasWinner && (isOver || isAtOnce) && <Confetti />}
      {stands.map(stand => (
        <Place key={stand.place} stand={stand} winner={winners[stand.place - 1]} />
      ))}
    </View>
  )
}

function Place({ stand, winner }: { stand: Stand; winner?: Placed }) {
  const { u } = useLayout()
  const { place, at, height, picture, size } = stand
  const isFirst = place === 1
  const block: ViewStyle = { ...podiumStep(place, u, { corner: 2, shade: 7 }), height, paddingHorizontal: u }
  return (
    <View style={{ flex: isFirst ? 1.15 : 1, minWidth: 0, height: '100%', justifyContent: 'flex-end', zIndex: isFirst ? 1 : 0 }}>
      {winner && (
        <View style={{ alignItems: 'center', marginBottom: -0.8 * u }}>
          <Until at={at} style={styles.shadow}>
            {winner.beast ? (
              <Beast beast={winner.beast} type="silhouette" size={1.3 * size * u} reverse={place === 2} />
            ) : (
              <Picture name={picture} size={size * u} style={styles.waiting} />
            )}
          </Until>
          <Reveal at={at}>
            {winner.beast ? (
              <StandingBeast beast={winner.beast} size={1.45 * size * u} reverse={place === 2} />
            ) : (
              <Picture name={picture} size={size * u} />
            )}
          </Reveal>
        </View>
      )}
      <View style={block}>
        <View style={{ position: 'absolute', left: 0.6 * u, top: -3.4 * u, zIndex: 2 }}>
          <PlaceDisc place={place} size={5.6} />
        </View>
        {winner && (
          <Reveal at={at} style={styles.words}>
            <Blink at={at + 800} style={styles.words}>
              <Label verbatim size={isFirst ? 3.9 : 3.5} outline align="center" lines={1}>
                {winner.username}
              </Label>
            </Blink>
            <View style={styles.score}>
              {isFirst && <Picture name="icons/trophy" size={6 * u} />}
              <Label verbatim size={isFirst ? 4.8 : 4} outline align="center">
                {winner.score}
              </Label>
            </View>
          </Reveal>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  stage: {
    flex: 1,
    minHeight: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    overflow: 'hidden',
    borderColor: look.ink,
    backgroundColor: look.deepBlue,
  },
  light: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  nobody: { position: 'absolute', top: 0, left: 0, right: 0, height: '54%' },
  shadow: { position: 'absolute', bottom: 0 },
  waiting: { opacity: 0.3 },
  score: { flexDirection: 'row', alignItems: 'center' },
  words: { alignItems: 'center', maxWidth: '100%' },
})
