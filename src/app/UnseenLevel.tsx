import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../game/withGame'
import { Light, soundPlayer, useLayout, useReducedMotion } from '../kit'
import { StandingBeast } from '../kit/beasts/StandingBeast'
import { useLeaps } from '../kit/beasts/useLeaps'
import { Burst } from '../kit/motion/Burst'
import { LEVEL_GREEN, LevelBanner } from '../kit/motion/LevelUpAnimation'
import { Moving } from '../platform/moving'
import { useAtOpening } from '../platform/opening'
import { useOwner } from '../platform/owner'
import { springing } from '../platform/poses'
import { useRemote } from '../platform/remote'
import { useWindowPlace } from '../platform/safeArea'

/** The star that was won comes first. */
const BEGINS = 1_500
const LENGTH = 2_600

const fromGame = props('unseenLevel', 'setCustom')

/** A new level that came when the results were closed already: over the next screen, without holding anybody up. */
function UnseenLevel({ unseenLevel, setCustom }: Props<typeof fromGame>) {
  const owner = useOwner()
  const [isDue, setDue] = useState(false)
  useEffect(() => {
    if (!unseenLevel) return
    const stops = [owner.after(BEGINS, () => setDue(true)), owner.after(BEGINS + LENGTH, () => setCustom('unseenLevel', undefined))]
    return () => {
      for (const stop of stops) stop()
      setDue(false)
    }
  }, [owner, unseenLevel, setCustom])
  return unseenLevel && isDue ? <Celebration {...unseenLevel} /> : null
}

export default withGame(fromGame, UnseenLevel)

function Celebration({ img, level }: { img: string; level: number }) {
  const { u, width } = useLayout()
  const window = useWindowPlace()
  const still = useReducedMotion()
  const { globalVolume } = useRemote()
  const joy = useLeaps(0)
  useAtOpening(() => soundPlayer.playLevelUp(undefined, globalVolume))
  const size = 46 * u
  return (
    <Moving motion={fades} style={styles.middle}>
      <View style={[window, styles.night]} />
      <Light size={width * 1.4} color="#ffe27a" opacity={0.24} glow={size * 1.7} />
      <Moving motion={still ? undefined : springs} style={styles.middle}>
        <Burst size={80 * u} />
        <StandingBeast beast={img} size={size} reverse act={joy} />
        <LevelBanner level={level} color={LEVEL_GREEN} style={{ marginTop: -3 * u }} />
      </Moving>
    </Moving>
  )
}

const fades = {
  poses: [
    { at: 0, opacity: 0 },
    { at: 0.08, opacity: 1 },
    { at: 0.88, opacity: 1 },
    { at: 1, opacity: 0 },
  ],
  duration: LENGTH,
  stays: true,
}
const springs = springing(0.3)

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  night: { backgroundColor: 'rgba(32,22,88,.8)' },
})
