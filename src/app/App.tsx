import { type ComponentType, type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Game } from '../game/game'
import { GameContext, type Props, props, withGame } from '../game/withGame'
import { AlertHost, CourseContext, CustomAlert, LayoutContext, MessageContext, Scenery } from '../kit'
import { OwnBeastContext } from '../kit/beasts/ownBeast'
import { componentOf } from '../kit/componentOf'
import { FieldContext, useLift } from '../kit/frames/useLift'
import { asOne } from '../platform/asOne'
import { firstPicture } from '../platform/firstPicture'
import { tellLanguage } from '../platform/inLanguage'
import { deviceLanguage } from '../platform/locale'
import { useOwner } from '../platform/owner'
import { presence } from '../platform/presence'
import { useSafeArea } from '../platform/safeArea'
import { NoSystemBars } from '../platform/systemBars'
import { WhileUpright } from '../platform/upright'
import { openCharacters } from '../questions/written'
import { getOpenSection } from '../rules/course/grades'
import { interfaceCode } from '../rules/texts/languageCodes'
import { bringTexts, hasTexts } from '../rules/texts/loc'
import { isArriving, isTitleShown } from '../state/ceremonies'
import AwardsModal from './AwardsModal'
import { BlankScreen } from './BlankScreen'
import { DrawAhead } from './DrawAhead'
import { fetchMainMenu, fetchStartMenu } from './fetchAhead'
import ModalHost from './ModalHost'
import { Safely } from './Safely'
import { Screen } from './Screen'
import { overlays } from './screens'
import TitlesAnimation from './TitlesAnimation'
import { TurnPhone } from './TurnPhone'
import UnseenLevel from './UnseenLevel'
import { useReadyIsland } from './useReadyIsland'

/** The game on the screen. It mounts when the game does and ends with it. */
export function App({ game }: { game: Game }) {
  useEffect(() => {
    game.mount()
    return () => game.end()
  }, [game])
  useEffect(firstPicture.end, [])
  // Whoever asks for the layout is drawn anew with this: see `useLayout`.
  useWindowDimensions()
  const { left, right, top, bottom } = useSafeArea()
  game.write({ horizontalPadding: left + right, verticalPadding: top + bottom })
  return (
    <GameContext value={game}>
      <LayoutContext value={game.layout}>
        <OwnLanguage>
          <OwnBeast>
            <MessageContext value={MessageBox}>
              <View
                onTouchStart={presence.note}
                style={[styles.root, { paddingLeft: left, paddingRight: right, paddingTop: top, paddingBottom: bottom }]}
              >
                <Ground />
                <Room>
                  <Tree />
                </Room>
              </View>
              <AlertHost />
              <WhileUpright>
                <TurnPhone />
              </WhileUpright>
            </MessageContext>
          </OwnBeast>
        </OwnLanguage>
      </LayoutContext>
    </GameContext>
  )
}

/** The first screen has drawn everything by then. */
const FIRST_LOOK = 1_500

/** White, under everything. Before that the first picture shows through, so that nothing flashes while others are on their way. */
const Ground = withGame(
  [],
  ({ starting }: { starting: boolean }) => {
    const owner = useOwner()
    const [isSeen, setSeen] = useState(false)
    useEffect(() => (starting ? undefined : owner.after(FIRST_LOOK, () => setSeen(true))), [owner, starting])
    return isSeen && <View style={styles.ground} />
  },
  ({ state }) => ({ starting: state.gameScreen === 'blankScreen' }),
)

function Room({ children }: { children: ReactNode }) {
  const [lifted, tellField] = useLift()
  return (
    <View style={[styles.room, lifted]}>
      <FieldContext value={tellField}>{children}</FieldContext>
    </View>
  )
}

const toSpeak = props('username', 'language', 'grade', 'hiddenGrade')

/** The interface speaks the player's language: the course tells it, and before one is chosen the device. */
const OwnLanguage = withGame(
  toSpeak,
  ({ username, language, grade, hiddenGrade, children }: Props<typeof toSpeak> & { children: ReactNode }) => {
    openCharacters(getOpenSection(grade, hiddenGrade))
    const course = useReadable(username || deviceLanguage() !== 'es' ? language : 'English-es')
    useEffect(() => tellLanguage(interfaceCode(course)), [course])
    return course && <CourseContext value={course}>{children}</CourseContext>
  },
)

/** It says what will stand in empty places. */
const OwnBeast = withGame(
  [],
  ({ kind, children }: { kind: string; children: ReactNode }) => <OwnBeastContext value={kind}>{children}</OwnBeastContext>,
  ({ state }) => ({ kind: state.curBeast.img }),
)

/** Nobody waits longer for texts. */
const UNTIL_ENGLISH = 5_000

/** The course that tells the interface's language, as soon as its texts are there; until then the one before, or English. */
function useReadable(course: string): string | undefined {
  const owner = useOwner()
  const [brought, setBrought] = useState<string>()
  const last = useRef<string>(undefined)
  useEffect(() => {
    if (hasTexts(course)) return
    const stop = owner.after(UNTIL_ENGLISH, () => {
      last.current ??= 'English'
      setBrought('English')
    })
    void bringTexts().then(() => {
      stop()
      setBrought(course)
    })
    return stop
  }, [owner, course])
  if (hasTexts(course) || brought === course) last.current = course
  return last.current
}

/** Most stores answer before anybody misses a bar. */
const UNTIL_BAR = 250

const whileStarting = props('loadingPercentage')
const Start = withGame(whileStarting, ({ loadingPercentage }: Props<typeof whileStarting>) => {
  const owner = useOwner()
  const [isLong, setLong] = useState(!firstPicture.stays)
  useEffect(() => owner.after(UNTIL_BAR, () => setLong(true)), [owner])
  const hasPlayer = loadingPercentage > 0
  useEffect(() => {
    if (hasPlayer) void fetchMainMenu()
    else void fetchStartMenu()
  }, [hasPlayer])
  return hasPlayer || isLong ? <BlankScreen loadingPercentage={loadingPercentage} /> : null
})

const Tree = withGame(
  [],
  ({ starting }: { starting: boolean }) => (starting ? <Start /> : <Running />),
  ({ state }) => ({ starting: state.gameScreen === 'blankScreen' }),
)

const toAlert = props('showAlert', 'showModalAlert', 'setCustom', 'setScreen')

/** One box for both kinds of messages: phones show no second window beside an open one. */
const MessageBox = withGame(
  toAlert,
  ({ showAlert, showModalAlert, isStarting, ...game }: Props<typeof toAlert> & { isStarting: boolean }) =>
    isStarting ? null : <CustomAlert {...game} showAlert={showAlert || showModalAlert} modal={!showAlert} />,
  ({ state }) => ({ isStarting: state.gameScreen === 'blankScreen' }),
)

const Nav = componentOf(overlays.Nav)
const NavDropdown = componentOf(overlays.NavDropdown)
const ShowAd = componentOf(overlays.ShowAd)
const Walkthrough = componentOf(overlays.Walkthrough)
const BeastArrival = componentOf(overlays.BeastArrival)
const RemotePushController = componentOf(overlays.RemotePushController)

/** Messages and modals open windows of their own, over all layers. */
function Running() {
  return (
    <>
      <NoSystemBars />
      <ScreenLayer />
      <Layer level={2} Shown={NavDropdown} />
      <Layer level={100} Shown={AwardsModal} />
      <Layer level={1000} Shown={Nav} />
      <Layer level={1001} Shown={Walkthrough} />
      <Layer level={1001} Shown={UnseenLevel} />
      <Arrival />
      <RemotePushController />
      <ModalHost />
      <DrawAhead />
    </>
  )
}

const Layer = ({ level, Shown }: { level: number; Shown: ComponentType }) => (
  <View style={[styles.over, { zIndex: level }]}>
    <Safely place="overlay" isOverlay>
      <Shown />
    </Safely>
  </View>
)

const Arrival = withGame(
  [],
  ({ arrives }: { arrives: boolean }) => (arrives ? <Layer level={1002} Shown={BeastArrival} /> : null),
  ({ state }) => ({
    arrives: isArriving(state),
  }),
)

const overScreen = props('gameScreen', 'setScreen', 'isAdShown')

/** The screen and what lies on it: these fade together when one scene follows another. */
const ScreenLayer = withGame(
  overScreen,
  ({ gameScreen, setScreen, isAdShown, hasTitle, fade }: Props<typeof overScreen> & { hasTitle: boolean; fade: Animated.Value }) => {
    useReadyIsland(gameScreen)
    const [opacity] = useState(() => fade.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0, 1] }))
    return (
      <Animated.View {...asOne} testID="screen" style={[styles.screen, { opacity }]}>
        {/* A screen whose own picture isn't there yet, or that fades in, appears over this one and not out of white. */}
        <Scenery name="mainmenu" />
        <Safely place={gameScreen} leave={() => setScreen('mainMenu')}>
          <Screen />
        </Safely>
        {isAdShown && <ShowAd />}
        {hasTitle && <TitlesAnimation />}
      </Animated.View>
    )
  },
  ({ state, fade }) => ({ hasTitle: isTitleShown(state), fade }),
)

const styles = StyleSheet.create({
  root: { flex: 1 },
  ground: { position: 'absolute', inset: 0, backgroundColor: '#ffffff' },
  room: { flex: 1 },
  screen: { flex: 1, zIndex: 1 },
  over: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
})
