import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../game/withGame'
import { Label, Light, look, soundPlayer, useLayout } from '../kit'
import { StandingBeast } from '../kit/beasts/StandingBeast'
import { VectorAnimation } from '../kit/pictures/VectorAnimation'
import type { Act } from '../platform/animation'
import { Moving } from '../platform/moving'
import { useOwner } from '../platform/owner'
import { soft } from '../platform/poses'
import { useRemote } from '../platform/remote'
import { useWindowPlace } from '../platform/safeArea'

const fromGame = props('unseenLevel', 'setCustom')

/** The star that was won comes first. */
const BEGINS = 1_500
const LENGTH = 2_600

/** A new level that came when the results were closed already: over the next screen, without holding anybody up. */
function UnseenLevel({ unseenLevel, setCustom }: Props<typeof fromGame>) {
  return unseenLevel ? <Celebration {...unseenLevel} onEnd={() => setCustom('unseenLevel', undefined)} /> : null
}

export default withGame(fromGame, UnseenLevel)

function Celebration({ img, level, onEnd }: { img: string; level: number; onEnd: () => void }) {
  const { u, width } = useLayout()
  const window = useWindowPlace()
  const owner = useOwner()
  const { globalVolume } = useRemote()
  const [joy, setJoy] = useState<Act>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: one level, one celebration.
  useEffect(() => {
    owner.after(BEGINS, () => {
      setJoy({ name: 'cheer' })
      soundPlayer.playLevelUp(undefined, globalVolume)
    })
    owner.after(BEGINS + LENGTH, onEnd)
  }, [])
  if (!joy) return null
  const size = 46 * u
  const banner: ViewStyle = {
    marginTop: -3 * u,
    paddingHorizontal: 7 * u,
    paddingVertical: 1.6 * u,
    borderRadius: 12 * u,
    borderWidth: 0.7 * u,
    borderColor: look.ink,
    backgroundColor: 'rgb(52, 198, 71)',
    boxShadow: `inset 0 ${0.7 * u}px 0 rgba(255,255,255,.35)`,
  }
  return (
    <Moving motion={fades} style={styles.middle}>
      <View style={[window, styles.night]} />
      <Light size={width * 1.4} color="#ffe27a" opacity={0.24} glow={size * 1.7} />
      <Moving motion={springs} style={styles.middle}>
        <View style={[styles.behind, { width: 80 * u, height: 80 * u }]}>
          <VectorAnimation name="level-up-confetti" />
        </View>
        <StandingBeast beast={img} size={size} reverse act={joy} />
        <View style={banner}>
          <Label size="result" outline>
            {`Level ${level}!`}
          </Label>
        </View>
      </Moving>
    </Moving>
  )
}

const fades = {
  poses: [0, 1, 1, 0].map((opacity, place) => ({ at: [0, 0.08, 0.88, 1][place]!, opacity })),
  duration: LENGTH,
  stays: true,
}
const springs = {
  poses: soft([0.3, 1.14, 0.96, 1].map((scale, place) => ({ at: place / 3, scaleX: scale, scaleY: scale }))),
  duration: 520,
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  night: { backgroundColor: 'rgba(32,22,88,.8)' },
  behind: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
})
