import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { hasModal } from '../app/built'
import type { Game } from '../app/game'
import { useOwner } from '../app/owner'
import { useRemote } from '../app/remote'
import { type Props, props, withGame } from '../app/withGame'
import { StandingBeast } from '../beasts/StandingBeast'
import { Button, Label, Picture, Sign, soundPlayer, useLayout } from '../kit'
import { loc } from '../rules/loc'
import type { GradeValue } from '../rules/records'
import { DropIn } from './DropIn'
import { Fade } from './Fade'
import { gradeNarration } from './gradeNarration'
import { extraDelay, getGrade, type LevelStory, levelData } from './gradeStoryData'
import { Narration } from './Narration'
import { PopIn } from './PopIn'
import { SpeechGraduation } from './SpeechGraduation'
import { Confetti, Splash } from './Splash'
import { type Moment, splashTimes } from './splashTimes'
import { useMoments } from './useMoments'

const fromGame = props('grade', 'language', 'gameScreenProps', 'setScreen', 'showModal')
type Given = Props<typeof fromGame> & {
  ratedApp?: number
  /** The game itself, for its music. */
  invoker: Game
}

/** Celebrates a step on the hero's way and tells it, before the scene that belongs to it. */
export function PreStory(game: Given) {
  const { grade, gameScreenProps, setScreen } = game
  const own = gameScreenProps || {}
  /** A battle that was met on the map leads back there. */
  const leave = (target: 'story' | 'brightwayRoad') => (own.dialogue ? setScreen('adventure', { ...own }) : setScreen(target))
  if (own.speechGraduation) return <SpeechGraduation grade={grade} onLeave={() => leave('brightwayRoad')} />
  return <GradeUp {...game} onLeave={() => leave('story')} />
}

export default withGame(fromGame, PreStory, game => ({ ratedApp: game.state.achievements.ratedApp, invoker: game }))

function GradeUp({ grade, language, ratedApp, invoker, showModal, onLeave }: Given & { onLeave: () => void }) {
  const { globalVolume } = useRemote()
  const story = levelData[getGrade(grade)]!
  const isNarrated = language === 'Spanish' || language === 'English-es'
  const [replayed, setReplayed] = useState(false)
  const asked = useRef(false)

  useQuietMusic(invoker, grade === 0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it sounds once, when the splash opens.
  useEffect(() => {
    if (extraDelay(grade)) soundPlayer.playGradeup(0.6, globalVolume)
    return () => gradeNarration.stop(story.key)
  }, [])
  const come = useMoments(splashTimes(grade, isNarrated), moment => {
    if (moment === 'clip') gradeNarration.play(story.key, globalVolume)
    if (moment === 'reward') soundPlayer.playPoint(0.6, globalVolume)
  })

  const leave = () => {
    gradeNarration.stop(story.key)
    onLeave()
  }
  const next = () => {
    const asks = grade === 1 || ((grade === 4 || grade === 'L1') && !ratedApp)
    if (asks && !asked.current && hasModal('rateApp')) {
      asked.current = true
      showModal('rateApp')
      return
    }
    leave()
  }
  const replay = () => {
    setReplayed(true)
    gradeNarration.replay(story.key, globalVolume)
  }
  const waits = isNarrated && !come.has('pressable')

  return (
    <Splash>
      {come.has('congratulation') && (
        <Congratulation grade={grade} beast={invoker.state.curBeast.img} visible={!come.has('congratulationEnds')} />
      )}
      {isNarrated && <Told story={story} come={come} replayed={replayed} />}
      {typeof grade === 'number' && grade > 0 && <TrapGift visible={come.has('reward') && !replayed} />}
      <Buttons
        come={come}
        grade={grade}
        language={language}
        waits={waits}
        onSkip={leave}
        onNext={next}
        onReplay={isNarrated ? replay : undefined}
      />
    </Splash>
  )
}

/** The music rests while somebody speaks. The player's own switch stays as it is, also when the program ends meanwhile. */
function useQuietMusic(game: Game, silent: boolean): void {
  useEffect(() => {
    if (silent) game.stopMusic()
    else game.mute('library')
    return () => {
      if (game.ended) return
      if (silent) game.setSongs(game.state.gameScreen)
      else game.mute('library')
    }
  }, [game, silent])
}

const congratulate = (grade: GradeValue) => {
  if (grade === 'L1') return 'You graduated from The Institution!'
  return grade === 1 ? 'You were accepted into the Institution!' : `You passed grade ${Number(grade) - 1}!`
}

function Congratulation({ grade, beast, visible }: { grade: GradeValue; beast: string; visible: boolean }) {
  const { u } = useLayout()
  return (
    <Fade visible={visible} style={styles.middle}>
      <Confetti />
      <DropIn>
        <StandingBeast beast={beast} size={36 * u} />
      </DropIn>
      <PopIn style={{ marginTop: 3 * u }}>
        <Label size="result" outline align="center" lines={2}>
          {congratulate(grade)}
        </Label>
      </PopIn>
    </Fade>
  )
}

function Told({ story, come, replayed }: { story: LevelStory; come: ReadonlySet<Moment>; replayed: boolean }) {
  return (
    <Fade visible={replayed || (come.has('firstLines') && !come.has('narrationEnds'))} style={styles.middle}>
      <Narration story={story} hasSecond={replayed || come.has('secondLines')} />
    </Fade>
  )
}

function TrapGift({ visible }: { visible: boolean }) {
  const { u, responsiveWidth } = useLayout()
  return (
    <Fade visible={visible} style={[styles.middle, { gap: 2 * u }]}>
      <Picture name="icons/trap" size={26 * u} />
      <Label size="word" align="center" style={{ maxWidth: responsiveWidth(72) }}>
        {'For advancing, you have been given a trap. You can use it to catch a new beast!'}
      </Label>
    </Fade>
  )
}

type ButtonsProps = {
  come: ReadonlySet<Moment>
  grade: GradeValue
  language: string
  waits: boolean
  onSkip: () => void
  onNext: () => void
  onReplay?: () => void
}

/** They can be pressed before they are seen: whoever knows the splash needn't wait for it. */
function Buttons({ come, grade, language, waits, onSkip, onNext, onReplay }: ButtonsProps) {
  const { u, responsiveWidth } = useLayout()
  const edge = { position: 'absolute', bottom: 2.4 * u } as const
  return (
    <>
      {grade === 0 && (
        <Fade visible={come.has('skip')} style={[edge, { left: 3 * u }]}>
          <Button text={loc('Skip', language)} onPress={onSkip} style={{ width: 26 * u, height: 11 * u }} />
        </Fade>
      )}
      <Fade visible={come.has('continue')} style={[edge, { alignSelf: 'center' }]}>
        <Button
          kind="green"
          size="big"
          text={grade === 0 ? loc('Enter', language) : 'Continue'}
          disabled={waits}
          onPress={onNext}
          style={{ width: responsiveWidth(28) }}
        />
      </Fade>
      {onReplay && (
        <Fade visible={come.has('replay')} style={[edge, { right: 3 * u }]}>
          <Button
            label="Replay"
            customText={<Sign name="speaker" />}
            disabled={waits}
            onPress={onReplay}
            style={{ width: 16 * u, height: 11 * u }}
          />
        </Fade>
      )}
      {onReplay && <Loudspeaker flashes={come.has('clip')} />}
    </>
  )
}

const FLASH = 350

/** Says that there is something to hear. */
function Loudspeaker({ flashes }: { flashes: boolean }) {
  const { u } = useLayout()
  const [on, setOn] = useState(true)
  const owner = useOwner()
  useEffect(() => {
    if (flashes) for (const step of [1, 2, 3, 4, 5, 6]) owner.after(step * FLASH, () => setOn(step % 2 === 0))
  }, [owner, flashes])
  return (
    <View style={{ position: 'absolute', right: 3 * u, top: 3 * u, opacity: on ? 1 : 0.2, pointerEvents: 'none' }}>
      <Picture name="icons/speaker" size={11 * u} />
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
