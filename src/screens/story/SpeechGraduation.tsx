import { StyleSheet, View } from 'react-native'
import { Button, Label, look, soundPlayer, useLayout } from '../../kit'
import { Fade } from '../../kit/motion/Fade'
import { PopIn } from '../../kit/motion/PopIn'
import { useMoments } from '../../kit/motion/useMoments'
import { useAtOpening } from '../../platform/opening'
import { useRemote } from '../../platform/remote'
import { edge } from '../../platform/safeArea'
import type { GradeValue } from '../../rules/values'
import { Congratulation } from './Congratulation'
import { PaperStrip } from './Narration'
import { StoryStage } from './StoryStage'
import { atTheDoors, type StoryPicture } from './storyPictures'

const times = { congratulation: 600, congratulationEnds: 5000, gifts: 6000, sound: 6500, continue: 8500 }

/** The last speech teacher is beaten. The gifts are given by now. */
export function SpeechGraduation({ grade, own, onLeave }: { grade: GradeValue; own: string; onLeave: () => void }) {
  const { u, responsiveWidth } = useLayout()
  const { globalVolume } = useRemote()
  useAtOpening(() => soundPlayer.playGradeup(0.6, globalVolume))
  const come = useMoments(times, moment => moment === 'sound' && soundPlayer.playPoint(0.6, globalVolume))
  return (
    <View style={styles.screen}>
      <StoryStage picture={come.has('congratulationEnds') ? withPhoenix : atTheDoors} own={own} />
      {come.has('congratulation') && (
        <Fade visible={!come.has('congratulationEnds')} style={styles.over}>
          <Congratulation text="You graduated from The Speech Institute!" />
        </Fade>
      )}
      {come.has('gifts') && (
        <PopIn origin="center" style={[styles.words, { top: 2.4 * u }]}>
          <PaperStrip>
            <Label size={3.9} color="#5f5080" align="center">
              {'You were given coins, traps, points and...'}
            </Label>
            <Label size={5.6} weight={900} color={look.ink} align="center">
              {'a Sky Phoenix!'}
            </Label>
          </PaperStrip>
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
    </View>
  )
}

const withPhoenix: StoryPicture = {
  place: 'story/gate',
  actors: [
    { beast: 'skyphoenix', x: 844, y: 640, size: 380 },
    { beast: 'own', x: 560, y: 650, size: 220, right: true },
  ],
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...edge, backgroundColor: '#86b4f0' },
  over: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  words: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
})
