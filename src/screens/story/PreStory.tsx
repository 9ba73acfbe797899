import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, Light, look, Picture, Sign, soundPlayer, useLayout } from '../../kit'
import { Fade } from '../../kit/motion/Fade'
import { useMoments } from '../../kit/motion/useMoments'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { edge } from '../../platform/safeArea'
import { extraDelay, getStoryPlace, gradeStories, type LevelStory } from '../../rules/school/gradeStory'
import { screenOpenerOf } from '../../rules/screenProps'
import { loc } from '../../rules/texts/loc'
import type { GradeValue } from '../../rules/values'
import { Congratulation } from './Congratulation'
import { gradeNarration } from './gradeNarration'
import { Narration, PaperStrip } from './Narration'
import { SpeechGraduation } from './SpeechGraduation'
import { StoryStage } from './StoryStage'
import { BEFORE_CLIP, type Moment, splashTimes } from './splashTimes'
import { atTheDoors, storyPictures } from './storyPictures'

const fromGame = props('grade', 'language', 'gameScreenProps', 'setScreen', 'showModal')
type Given = Props<typeof fromGame> & {
  ratedApp?: number
  /** The game itself, for its music. */
  invoker: Game
}

/** Celebrates a step on the hero's way and tells it, before the scene that belongs to it. */
function PreStory(game: Given) {
  const { grade, gameScreenProps, setScreen } = game
  const own = screenOpenerOf<'preStory'>(gameScreenProps)
  /** A battle that was met on the map leads back there. */
  const leave = (target: 'story' | 'brightwayRoad') => (own.dialogue ? setScreen('adventure', { ...own }) : setScreen(target))
  if (own.speechGraduation)
    return <SpeechGraduation grade={grade} own={game.invoker.state.curBeast.img} onLeave={() => leave('brightwayRoad')} />
  return <GradeUp {...game} onLeave={() => leave('story')} />
}

export default withGame(fromGame, PreStory, game => ({ ratedApp: game.state.achievements.ratedApp, invoker: game }))

function GradeUp({ grade, language, ratedApp, invoker, showModal, onLeave }: Given & { onLeave: () => void }) {
  const { globalVolume } = useRemote()
  const story = gradeStories[getStoryPlace(grade)]!
  const isNarrated = language === 'Spanish' || language === 'English-es'
  const [replayed, setReplayed] = useState(false)
  const [second, setSecond] = useState(false)
  const asked = useRef(false)
  const owner = useOwner()
  const stopTurning = useRef(() => {})

  useQuietMusic(invoker, grade === 0)
  useAtOpening(() => {
    if (extraDelay(grade)) soundPlayer.playGradeup(0.6, globalVolume)
    return () => gradeNarration.stop(story.key)
  })
  const come = useMoments(splashTimes(grade, isNarrated), moment => {
    if (moment === 'clip') gradeNarration.play(story.key, globalVolume)
    if (moment === 'secondLines' && !replayed) setSecond(true)
    if (moment === 'reward') soundPlayer.playPoint(0.6, globalVolume)
  })

  const leave = () => {
    gradeNarration.stop(story.key)
    onLeave()
  }
  const next = () => {
    const asks = grade === 1 || ((grade === 4 || grade === 'L1') && !ratedApp)
    if (asks && !asked.current) {
      asked.current = true
      showModal('rateApp')
      return
    }
    leave()
  }
  const replay = () => {
    setReplayed(true)
    setSecond(false)
    stopTurning.current()
    stopTurning.current = owner.after(story.half - BEFORE_CLIP, () => setSecond(true))
    gradeNarration.replay(story.key, globalVolume)
  }
  const waits = isNarrated && !come.has('pressable')

  const isPassing = extraDelay(grade) && !come.has('congratulationEnds')
  const isTold = come.has('firstLines') && !come.has(grade === 0 ? 'continue' : 'narrationEnds')

  return (
    <View style={styles.screen}>
      <StoryStage
        picture={isPassing ? atTheDoors : storyPictures[getStoryPlace(grade)]![second ? 1 : 0]}
        own={invoker.state.curBeast.img}
      />
      {come.has('congratulation') && (
        <Fade visible={isPassing} style={styles.over}>
          <Congratulation text={congratulate(grade)} />
        </Fade>
      )}
      {typeof grade === 'number' && grade > 0 && <TrapGift visible={come.has('reward')} />}
      {isNarrated && (
        <Told
          story={story}
          second={second}
          learnsEnglish={language === 'English-es'}
          visible={replayed || isTold}
          above={replayed && come.has('reward')}
        />
      )}
      <Buttons
        come={come}
        grade={grade}
        language={language}
        waits={waits}
        onSkip={leave}
        onNext={next}
        onReplay={isNarrated ? replay : undefined}
      />
    </View>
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

type ToldProps = { story: LevelStory; second: boolean; learnsEnglish: boolean; visible: boolean; above: boolean }

/** The words lie under the picture. Where the reward and the button to go on stand by now, they come above. */
function Told({ visible, above, ...told }: ToldProps) {
  const { u } = useLayout()
  return (
    <Fade visible={visible} style={[styles.words, above ? { top: 2.4 * u } : { bottom: 2.4 * u }]}>
      <Narration {...told} />
    </Fade>
  )
}

function TrapGift({ visible }: { visible: boolean }) {
  const { u, responsiveWidth } = useLayout()
  return (
    <Fade visible={visible} style={[styles.over, styles.gift, { paddingBottom: 19 * u }]}>
      <View style={styles.trap}>
        <Light size={responsiveWidth(130)} glow={90 * u} />
        <Picture name="icons/trap" size={34 * u} />
      </View>
      <PaperStrip>
        <Label size={4.2} weight={800} color={look.ink} align="center">
          {'For advancing, you have been given a trap. You can use it to catch a new beast!'}
        </Label>
      </PaperStrip>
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
          <Button kind="pale" text={loc('Skip', language)} onPress={onSkip} style={{ width: 24 * u, height: 11 * u }} />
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
      {onReplay && !come.has('replay') && <Loudspeaker flashes={come.has('clip')} />}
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
  const disc: ViewStyle = {
    position: 'absolute',
    right: 2 * u,
    top: 2 * u,
    width: 12.4 * u,
    height: 12.4 * u,
    borderRadius: 12.4 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  }
  return (
    <View style={disc}>
      <Picture name="icons/speaker" size={7.6 * u} style={{ opacity: on ? 1 : 0.2 }} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...edge, backgroundColor: '#86b4f0' },
  over: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  gift: { alignItems: 'center', justifyContent: 'flex-end', backgroundColor: look.dim },
  trap: { alignItems: 'center', justifyContent: 'center', zIndex: -1 },
  words: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
})
