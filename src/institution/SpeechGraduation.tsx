import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useRemote } from '../app/remote'
import { StandingBeast } from '../beasts/StandingBeast'
import { Button, Label, soundPlayer, useLayout } from '../kit'
import type { GradeValue } from '../rules/records'
import { Fade } from './Fade'
import { PopIn } from './PopIn'
import { Confetti, Splash } from './Splash'
import { useMoments } from './useMoments'

const times = { congratulation: 600, congratulationEnds: 5000, gifts: 6000, sound: 6500, continue: 8500 }

/** The last speech teacher is beaten. The gifts are given by now. */
export function SpeechGraduation({ grade, onLeave }: { grade: GradeValue; onLeave: () => void }) {
  const { u, responsiveWidth } = useLayout()
  const { globalVolume } = useRemote()
  // biome-ignore lint/correctness/useExhaustiveDependencies: it sounds once, when the splash opens.
  useEffect(() => soundPlayer.playGradeup(0.6, globalVolume), [])
  const come = useMoments(times, moment => moment === 'sound' && soundPlayer.playPoint(0.6, globalVolume))
  return (
    <Splash>
      {come.has('congratulation') && (
        <Fade visible={!come.has('congratulationEnds')} style={styles.middle}>
          <Confetti />
          <PopIn>
            <Label size="result" outline align="center" lines={2}>
              {'You graduated from The Speech Institute!'}
            </Label>
          </PopIn>
        </Fade>
      )}
      {come.has('gifts') && (
        <PopIn style={styles.middle}>
          <Label size={5} align="center">
            {'You were given coins, traps, points and...'}
          </Label>
          <StandingBeast beast="skyphoenix" size={38 * u} />
          <Label size="title" outline align="center">
            {'a Sky Phoenix!'}
          </Label>
        </PopIn>
      )}
      <Fade visible={come.has('continue')} style={{ position: 'absolute', bottom: 2.4 * u, alignSelf: 'center' }}>
        <Button
          kind="green"
          size="big"
          text={grade === 0 ? 'Enter' : 'Continue'}
          disabled={!come.has('continue')}
          onPress={onLeave}
          style={{ width: responsiveWidth(28) }}
        />
      </Fade>
    </Splash>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
