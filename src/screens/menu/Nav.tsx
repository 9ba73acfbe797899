import { useContext, useEffect, useRef, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { GameContext, type GameView, type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Finger, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { onBackButton } from '../../platform/backButton'
import { useOwner } from '../../platform/owner'
import { useRest } from '../../platform/resting'
import { beastFields } from '../../rules/beasts/lineupPlaces'
import { ARENA_LVL } from '../../rules/levelGates'
import type { ScreenKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import { goBack } from './back'
import { findWayBack } from './backTable'
import { CountersBar } from './CountersBar'
import { HelpButton } from './HelpButton'
import { ProfileBar } from './ProfileBar'

const withoutBar: readonly ScreenKey[] = ['preStory', 'startScreen', 'shareImage']
const withProfile: readonly ScreenKey[] = ['home', 'mainMenu', 'town']
const withCounters: readonly ScreenKey[] = ['home', 'mainMenu', 'brightway', 'allBeasts', 'town']
const withHalfOfThem: readonly ScreenKey[] = ['brightway', 'town']

/** The bar over every screen. It alone hears the device's back button, so that this never closes the game. */
function Nav({ gameScreen }: Pick<State, 'gameScreen'>) {
  const game = useContext(GameContext)
  const { responsiveWidth, responsiveHeight } = useLayout()
  useEffect(() => onBackButton(() => goBack(game)), [game])
  if (withoutBar.includes(gameScreen)) return null
  const middle: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(9),
    right: responsiveWidth(9),
    top: responsiveHeight(2),
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  }
  return (
    <>
      <View style={middle}>
        {withProfile.includes(gameScreen) ? <Profile /> : <View />}
        {withCounters.includes(gameScreen) && <Counters />}
      </View>
      {gameScreen !== 'adventure' && <BackButton />}
      <Help />
    </>
  )
}

export default withGame(props('gameScreen'), Nav)

const toHelp = props('gameScreen', 'showModal', 'setCustom', 'animateComments')
const Help = withGame(
  toHelp,
  ({ isRacing, ...help }: Props<typeof toHelp> & { className: string | null; isRacing: boolean }) =>
    isRacing ? null : <HelpButton {...help} />,
  ({ state }) => ({ className: state.class, isRacing: state.gameScreen === 'verbathlon' && state.isInLiveDash }),
)

const BLINK = 750

/** Points that were earned make their badge blink until the player looks after the beasts. */
function useBlinking({ gameScreen, blink, stopBlink }: Pick<GameView, 'gameScreen' | 'blink' | 'stopBlink'>): boolean {
  const still = useReducedMotion()
  const owner = useOwner()
  const rests = useRest()
  const [isDim, setDim] = useState(false)
  const isNew = blink > 0 && gameScreen !== 'home'
  useEffect(() => {
    if (isNew && blink === 1) stopBlink(2)
    if (!isNew && blink > 0) stopBlink()
  }, [isNew, blink, stopBlink])
  useEffect(() => {
    setDim(false)
    return isNew && !still && !rests ? owner.every(BLINK, () => setDim(dim => !dim)) : undefined
  }, [isNew, still, rests, owner])
  return isDim
}

const toCounters = props(
  'layout',
  'points',
  'coins',
  'classRank',
  'dailyLoginStreak',
  'setScreen',
  'showModal',
  'gameScreen',
  'blink',
  'stopBlink',
)
const Counters = withGame(toCounters, ({ gameScreen, blink, stopBlink, ...counters }: Props<typeof toCounters>) => (
  <CountersBar {...counters} half={withHalfOfThem.includes(gameScreen)} dimPoints={useBlinking({ gameScreen, blink, stopBlink })} />
))

const toProfile = props(
  'layout',
  'username',
  'grade',
  'showMasteredWords',
  ...beastFields,
  'class',
  'clan',
  'dailyLoginStreak',
  'questionsAnsweredCorrectly',
  'beastDex',
  'classRank',
  'arenaRank',
  'globalRank',
  'showModal',
  'setCustom',
)
const Profile = withGame(
  toProfile,
  ({ setCustom, ...profile }: Props<typeof toProfile> & { wordsMastered: number }) => {
    const open = () => {
      profile.showModal('wordData')
      setCustom('showMasteredWords', false)
    }
    return (
      <SpringWrapper onPress={open} role="group" toValue={0.96} label="Mastered vocabulary">
        <ProfileBar {...profile} />
      </SpringWrapper>
    )
  },
  ({ state }) => ({ wordsMastered: state.achievements.wordsMastered ?? 0 }),
)

const toBack = props('gameScreen', 'tutorialFirst')

/** The upper left corner: the way back, or the menu of the main menu. */
const BackButton = withGame(
  toBack,
  ({ gameScreen, tutorialFirst, leads, pointed }: Props<typeof toBack> & { leads: boolean; pointed: boolean }) => {
    const game = useContext(GameContext)
    const { responsiveWidth, responsiveHeight } = useLayout()
    const isFinished = useReadingTime(tutorialFirst)
    const isPointed = pointed || (isFinished && pointsHome({ gameScreen, tutorialFirst }))
    if (!leads) return null
    return (
      <>
        <CornerButton sign={gameScreen === 'mainMenu' ? 'menu' : 'back'} onPress={() => goBack(game)} />
        {isPointed && (
          <View style={{ position: 'absolute', left: responsiveWidth(4), top: responsiveHeight(8), pointerEvents: 'none' }}>
            <Finger type="bottomRight" />
          </View>
        )}
      </>
    )
  },
  ({ state }) => ({ leads: findWayBack(state).whichPressHandler !== undefined, pointed: isBackPointed(state) }),
)

/** The first book was opened: time to read a little before the hand shows the way out. */
const READING_TIME = 8_000

function useReadingTime(tutorialFirst: number): boolean {
  const owner = useOwner()
  const [isOver, setOver] = useState(false)
  const last = useRef(tutorialFirst)
  useEffect(() => {
    if (last.current === 8 && tutorialFirst === 9) owner.after(READING_TIME, () => setOver(true))
    last.current = tutorialFirst
  }, [tutorialFirst, owner])
  return isOver
}

const pointsHome = ({ gameScreen, tutorialFirst }: Pick<State, 'gameScreen' | 'tutorialFirst'>): boolean =>
  (tutorialFirst === 9 && gameScreen === 'libraryBook') || (tutorialFirst === 10 && gameScreen === 'library')

const firstStudies: readonly ScreenKey[] = [
  'commonWords',
  'numbers',
  'verbs',
  'sentences',
  'grammar',
  'forest',
  'caves',
  'home',
  'playAndLearn',
]

/** The tutorial's hand shows the way back. */
const isBackPointed = ({ gameScreen, tutorialFirst, tutorialArena, xp, curBeast }: State): boolean =>
  (tutorialFirst === 2 && xp > 3 && firstStudies.includes(gameScreen)) ||
  (tutorialFirst === 4 && gameScreen === 'home' && curBeast.loyalty !== 0) ||
  (tutorialArena === 0 && curBeast.level >= ARENA_LVL && gameScreen === 'playAndLearn')
