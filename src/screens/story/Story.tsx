import { useRef, useState } from 'react'
import { Platform, Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, LevelBox, look, PopUp, Pulse, Scenery, soundPlayer, useLayout } from '../../kit'
import { OnGround, StandingBeast } from '../../kit/beasts/StandingBeast'
import { useLeaps } from '../../kit/beasts/useLeaps'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { useLead } from '../../kit/frames/titleId'
import { Burst } from '../../kit/motion/Burst'
import { DropIn } from '../../kit/motion/DropIn'
import { PopIn } from '../../kit/motion/PopIn'
import { Character } from '../../kit/pictures/Character'
import { VectorAnimation } from '../../kit/pictures/VectorAnimation'
import { Typewriter } from '../../kit/texts/Typewriter'
import { useStudied } from '../../kit/texts/useTexts'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { lookUp } from '../../rules/lookUp'
import { loc } from '../../rules/texts/loc'
import { spanishStory } from '../../rules/texts/spanish/story'
import type { GradeValue } from '../../rules/values'
import { type Starter, StarterChoice, starterOf } from './StarterChoice'
import { type Scene, type Speaker, storyScenes } from './storyScenes'

const OPENS_AFTER = 1000
const LEAVES_AFTER = 1000

const fromGame = props('grade', 'xp', 'language', 'curBeast', 'setScreen', 'addBeast', 'setOnboardingStage', 'setCustom')

/** One scene of the story: somebody of the island speaks, and each answer of the player turns the page. */
function Story({ grade, xp, language, curBeast, setScreen, addBeast, setOnboardingStage, setCustom }: Props<typeof fromGame>) {
  const { store, globalVolume } = useRemote()
  const owner = useOwner()
  const [isModalVisible, setModalVisible] = useState(false)
  const [modalStage, setModalStage] = useState(0)
  const [selectedBeast, setSelectedBeast] = useState('wolf')
  /** A second press of the same moment must neither give a second beast nor skip a page. */
  const turning = useRef({ page: -1, left: false }).current
  const scene = sceneOf(grade, language, store.show_alternate_starting_character === 'true')
  const isFirst = grade === 0
  const page = scene.pages[modalStage]

  const giggle = (stage: number) => {
    if (scene.giggles?.includes(stage)) soundPlayer.playGiggle(undefined, globalVolume)
  }
  useAtOpening(() => {
    setCustom('unseenStory', undefined, 'saveGame')
    giggle(0)
    owner.after(OPENS_AFTER, () => setModalVisible(true))
  })

  const hideModal = () => {
    if (turning.left) return
    turning.left = true
    setModalVisible(false)
    owner.after(LEAVES_AFTER, () => {
      if (isFirst && xp === 0) {
        setScreen('mainMenu')
        setOnboardingStage(4)
      } else if (grade === 'L100') setScreen('legendaryBeasts', { battle: true })
      else setScreen(typeof grade === 'number' && !isFirst ? 'playAndLearn' : 'mainMenu')
    })
  }
  const turnPage = (): boolean => {
    if (turning.page === modalStage) return false
    turning.page = modalStage
    soundPlayer.playClick(undefined, globalVolume)
    setModalStage(modalStage + 1)
    giggle(modalStage + 1)
    return true
  }
  const chooseBeast = (kind: Starter) => {
    if (!turnPage()) return
    const beast = starterOf(kind)
    setSelectedBeast(beast.img)
    soundPlayer.playPoint(0.6, globalVolume)
    addBeast(beast, 0, true)
  }
  const reply = () => {
    if (modalStage < scene.pages.length - 1) turnPage()
    else hideModal()
  }

  return (
    <View style={styles.screen}>
      <Scenery name="mainmenu" />
      <Waiting speaker={scene.speaker} />
      <PopUp
        isVisible={isModalVisible}
        label={nameOf(scene.speaker)}
        onBackdropPress={isFirst ? undefined : hideModal}
        ignoresBack
        backdropOpacity={0.5}
      >
        <PictureBook place={placeOf(grade)} speaker={scene.speaker}>
          {page && <Line key={modalStage} speaker={scene.speaker} line={page.line} translation={translationOf(page.line, language)} />}
          {isFirst && modalStage === 0 && <StarterChoice onChoose={chooseBeast} />}
          {isFirst && modalStage === 1 && <Chosen beast={selectedBeast} level={curBeast.level} />}
          {!isFirst && <Companion beast={curBeast.img} />}
          {page?.reply !== undefined && <Replies reply={page.reply} onReply={reply} onSkip={isFirst ? undefined : hideModal} />}
        </PictureBook>
      </PopUp>
    </View>
  )
}

export default withGame(fromGame, Story)

/** The texts of the first scene may hold line breaks written as a backslash and an "n". */
const firstText = (key: string, course: string) => {
  const text = loc(key, course)
  return text === key ? '' : text.replaceAll('\\n', '\n')
}

function sceneOf(grade: GradeValue, course: string, hasOtherSpeaker: boolean): Scene {
  if (grade !== 0) return lookUp(storyScenes, String(grade)) ?? { speaker: 'Lyss', pages: [] }
  return {
    speaker: hasOtherSpeaker ? 'Man' : 'Lyss',
    giggles: hasOtherSpeaker ? [] : [0],
    pages: [
      { line: firstText('grade0Stage0', course) },
      { line: firstText('grade0Stage1', course), reply: firstText('grade0Stage1ButtonText', course) || 'Ok!' },
    ],
  }
}

/** The story is practice: who speaks another language can look a line up. */
const translationOf = (line: string, course: string): string | undefined =>
  course === 'English-es' ? lookUp(spanishStory, line) : undefined

/** Where the scene plays. */
const places: Record<string, PictureName> = {
  0: 'forest',
  1: 'story/gate',
  2: 'story/welcome',
  3: 'forest',
  5: 'town',
  6: 'town',
  7: 'town',
  8: 'arena',
  L1: 'story/gate',
  L11: 'story/welcome',
  L76: 'cave',
  L100: 'arena',
  L101: 'arena',
}
const placeOf = (grade: GradeValue): PictureName => lookUp(places, String(grade)) ?? 'meadow'

/** A lit picture in a gold frame: the speaker stands on its left, and the rest of the page lies beside. */
function PictureBook({ place, speaker, children }: { place: PictureName; speaker: Speaker; children: React.ReactNode }) {
  const { u, responsiveWidth, responsiveHeight, height } = useLayout()
  const frame: ViewStyle = {
    width: responsiveWidth(94),
    height: Math.min(responsiveHeight(93), 104 * u),
    marginTop: height > 120 * u ? 0 : u,
  }
  const wide = speaker === 'The Director' ? 1.35 : 1
  const size = 58 * u * (wide > 1 ? 1.1 : 1)
  return (
    <Frame ground={place} style={frame} contentStyle={{ padding: 5.4 * u, paddingTop: 6.2 * u, flexDirection: 'row' }}>
      <View style={{ flex: wide, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 3 * u }}>
        <OnGround size={size} wide={0.46}>
          <Character which={speaker} style={{ width: size, height: size, transform: [{ scaleX: -1 }] }} />
        </OnGround>
      </View>
      <View style={{ flex: 3, padding: 2 * u, paddingTop: 4.4 * u, gap: 2 * u }}>{children}</View>
    </Frame>
  )
}

const nameOf = (speaker: Speaker) => (speaker === 'The Director' ? 'Director' : speaker)

type LineProps = { speaker: Speaker; line: string; translation?: string }

/** Whoever has something to say stands on the path before the page opens, and after it. */
function Waiting({ speaker }: { speaker: Speaker }) {
  const { u } = useLayout()
  const size = 58 * u
  return (
    <PopIn origin="center" style={styles.waiting}>
      <OnGround size={size} wide={0.46}>
        <Character which={speaker} style={{ width: size, height: size }} />
      </OnGround>
    </PopIn>
  )
}

/** The text writes itself. Its room is taken from the start, so that nothing moves meanwhile. Held, it turns to the player's language. */
function Line({ speaker, line, translation }: LineProps) {
  const { u, responsiveWidth } = useLayout()
  const [isHeld, setHeld] = useState(false)
  const typed = Platform.OS !== 'android'
  const lead = useLead()
  const studied = useStudied()
  return (
    <PopIn style={styles.words}>
      <Pressable
        {...lead}
        {...(translation && !isHeld && studied)}
        disabled={!translation}
        onPressIn={() => setHeld(true)}
        onPressOut={() => setHeld(false)}
      >
        <SpeechBubble
          speaker={nameOf(speaker)}
          side="left"
          color={speaker === 'Lyss' ? undefined : '#3d4fa8'}
          style={{ minHeight: 24 * u }}
        >
          <Label color={look.ink} style={[{ fontSize: responsiveWidth(1.9) }, typed && !isHeld && styles.unseen]}>
            {(isHeld && translation) || line}
          </Label>
          {typed && (
            <View style={isHeld ? styles.unseen : [StyleSheet.absoluteFill, { paddingHorizontal: 3 * u, paddingTop: 4 * u }]} aria-hidden>
              <Typewriter which="story" whatToWrite={line} />
            </View>
          )}
        </SpeechBubble>
      </Pressable>
    </PopIn>
  )
}

/** It has landed by then, and leaps for joy. */
const LANDED = 800
/** It grows a level for its new owner. */
const GROWS = 1700

/** The beast that came along, large enough to be proud of, and happy to. */
function Chosen({ beast, level }: { beast: string; level: number }) {
  const { u } = useLayout()
  const owner = useOwner()
  const { globalVolume } = useRemote()
  const joy = useLeaps(LANDED, GROWS)
  const [hasGrown, setGrown] = useState(false)
  useAtOpening(() => {
    owner.after(GROWS, () => {
      setGrown(true)
      soundPlayer.playLevelUp(undefined, globalVolume)
    })
  })
  const size = 46 * u
  return (
    <View style={[styles.chosen, { left: 4 * u, bottom: u, width: size, height: size }]}>
      <DropIn>
        <StandingBeast beast={beast} size={size} reverse act={joy} />
      </DropIn>
      {joy && (
        <View style={{ position: 'absolute', left: size * 0.1, top: -size * 0.44, width: size, height: size }}>
          <VectorAnimation name="heart1" />
        </View>
      )}
      {hasGrown && <Burst size={size * 1.6} />}
      <Pulse key={String(hasGrown)} active={hasGrown} times={2} growsTo={1.35} style={[styles.level, { right: -5 * u, bottom: 3 * u }]}>
        <LevelBox level={hasGrown ? level : 1} />
      </Pulse>
    </View>
  )
}

/** The player's beast has come along: it stands beside whoever speaks, and listens from the first word. */
function Companion({ beast }: { beast: string }) {
  const { u } = useLayout()
  return (
    <View style={[styles.companion, { left: -2 * u, bottom: 1.4 * u }]}>
      <StandingBeast beast={beast} size={43 * u} />
    </View>
  )
}

function Replies({ reply, onReply, onSkip }: { reply: string; onReply: () => void; onSkip?: () => void }) {
  const { u, responsiveWidth } = useLayout()
  return (
    <View style={[styles.replies, { gap: 2 * u }]}>
      {onSkip && <Button kind="pale" text="Skip" onPress={onSkip} style={{ width: 24 * u, height: 11 * u }} />}
      <Button
        key={reply}
        kind="green"
        size="big"
        text={reply}
        textStyle={{ fontSize: 4.8 * u }}
        onPress={onReply}
        style={{ minWidth: responsiveWidth(24), maxWidth: '78%' }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Beasts fall down behind them.
  words: { zIndex: 1 },
  // One above the other: a long answer leaves the beast its place, and "Skip" never moves.
  replies: { alignItems: 'flex-end', marginTop: 'auto' },
  companion: { position: 'absolute', pointerEvents: 'none' },
  chosen: { position: 'absolute', pointerEvents: 'none' },
  level: { position: 'absolute' },
  unseen: { opacity: 0 },
  waiting: { position: 'absolute', alignSelf: 'center', bottom: '14%' },
})
