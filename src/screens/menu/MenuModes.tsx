import { useEffect } from 'react'
import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Picture, Pulse } from '../../kit'
import { NoticeBadge } from '../../kit/buttons/NoticeBadge'
import { Pointer } from '../../kit/buttons/Pointer'
import { Flash } from '../../kit/motion/Flash'
import { useOwner } from '../../platform/owner'
import { BATTLE_ONLINE_LVL } from '../../rules/levelGates'
import { loc } from '../../rules/texts/loc'
import { countOnline, isOnlineLocked, notices, pointers } from '../../state/notices'
import { LitPlace } from '../shared/Spotlight'
import { LOCK_IS_GONE } from './LevelLock'
import { MenuCard } from './MenuCard'
import { MenuProgressBar } from './MenuProgressBar'
import { useMenuRoom } from './useMenuRoom'

const toPlay = props('language', 'animateStudy', 'xp', 'nextPoint', 'previousPoint', 'setScreen', 'setTutorial')

/** The one thing that most players want: to play. */
export const PlayAndLearnButton = withGame(
  toPlay,
  ({
    language,
    animateStudy,
    xp,
    nextPoint,
    previousPoint,
    setScreen,
    setTutorial,
    pointed,
  }: Props<typeof toPlay> & { pointed: boolean }) => {
    const { u, top, responsiveWidth } = useMenuRoom()
    const play = () => {
      setTutorial(0, 'tutorialFirst')
      setTutorial(11, 'tutorialFirst')
      setScreen('playAndLearn')
    }
    const bar: ViewStyle = {
      width: responsiveWidth(27),
      marginTop: -1.6 * u,
      paddingTop: 2 * u,
      paddingBottom: 0.6 * u,
      paddingHorizontal: 1.2 * u,
      borderRadius: 3 * u,
      borderTopLeftRadius: 0,
      borderTopRightRadius: 0,
      borderWidth: 0.45 * u,
      borderColor: look.ink,
      backgroundColor: look.pill,
    }
    const place: ViewStyle = {
      position: 'absolute',
      top,
      left: responsiveWidth(31),
      width: responsiveWidth(38),
      alignItems: 'center',
      zIndex: 3,
    }
    return (
      <LitPlace name="playAndLearn" style={place}>
        <Pulse active={pointed} style={{ width: '100%', zIndex: 1 }}>
          <Button
            kind="green"
            size="big"
            onPress={play}
            customText={
              <>
                <Picture name="ui/home_page/study-and-battle-icon" size={12.5 * u} />
                <View style={{ flexShrink: 1, alignItems: 'center' }}>
                  <Label size={6} outline lines={1} align="center">
                    {loc('PLAY & LEARN', language)}
                  </Label>
                  <Label size={3} weight={800} outline lines={1} align="center">
                    {loc('Learn by Studying & Playing', language)}
                  </Label>
                </View>
              </>
            }
            badge={animateStudy && <NoticeBadge isQuiet />}
            finger={pointed && <Pointer />}
            style={{ height: 16 * u, borderRadius: 4 * u, gap: 1.4 * u }}
          />
        </Pulse>
        <View style={bar}>
          <MenuProgressBar xp={xp} nextPoint={nextPoint} previousPoint={previousPoint} language={language} />
        </View>
      </LitPlace>
    )
  },
  ({ state }) => ({ pointed: pointers.playAndLearn(state) }),
)

const toOnline = props('language', 'hasSeenOnlineLock', 'setCustom', 'setScreen', 'setTutorial')
type Online = { red: number; yellow: number; isAttacked: boolean; isReady: boolean; isLocked: boolean; pointed: boolean }

/** Remembers that the lock was seen, until the player has seen it fall. */
function useLockInSight(
  isLocked: boolean,
  { hasSeenOnlineLock, setCustom }: Pick<Props<typeof toOnline>, 'hasSeenOnlineLock' | 'setCustom'>,
) {
  const owner = useOwner()
  useEffect(() => {
    if (isLocked === hasSeenOnlineLock) return
    if (isLocked) setCustom('hasSeenOnlineLock', true)
    else return owner.after(LOCK_IS_GONE, () => setCustom('hasSeenOnlineLock', false))
  }, [owner, isLocked, hasSeenOnlineLock, setCustom])
}

export const BattleOnlineCard = withGame(
  toOnline,
  ({ language, setScreen, setTutorial, red, yellow, isAttacked, isReady, isLocked, pointed, ...game }: Props<typeof toOnline> & Online) => {
    const { card, responsiveWidth } = useMenuRoom()
    useLockInSight(isLocked, game)
    const open = () => {
      setScreen('battleOnline')
      setTutorial(0, 'tutorialArena')
    }
    return (
      <MenuCard
        title={loc('BATTLE ONLINE', language)}
        text={loc('1v1(PvP), Exam and Boss Battles', language)}
        picture="ui/home_page/battle-online-icon"
        onPress={open}
        lockedUntil={isLocked && BATTLE_ONLINE_LVL}
        opensAt={!isLocked && game.hasSeenOnlineLock && BATTLE_ONLINE_LVL}
        foot={isReady && <Attacks isAttacked={isAttacked} isQuiet={isLocked} language={language} />}
        badge={
          (red > 0 && (
            <NoticeBadge size={6} isQuiet={!isAttacked}>
              {red}
            </NoticeBadge>
          )) ||
          (yellow > 0 && (
            <NoticeBadge kind="gold" isQuiet>
              {yellow}
            </NoticeBadge>
          ))
        }
        finger={pointed && <Pointer />}
        style={{ position: 'absolute', left: responsiveWidth(3), ...card }}
      />
    )
  },
  ({ state }): Online => {
    const { redBadges: red, yellowBadges: yellow } = countOnline(state)
    const isAttacked = state.arenaDefenses.length > 0
    return {
      red,
      yellow,
      isAttacked,
      isReady: isAttacked || state.arenaAttacks > 0,
      isLocked: isOnlineLocked(state),
      pointed: pointers.battleOnline(state),
    }
  },
)

/** Quiet where the player can't go yet. */
export const Attacks = ({ isAttacked, isQuiet, language }: { isAttacked: boolean; isQuiet?: boolean; language: string }) => (
  <Flash key={String(isAttacked)} endless={isAttacked}>
    <Label size="label" weight={800} color={isQuiet ? '#8396cf' : look.gold} align="center" lines={1}>
      {loc(isAttacked ? 'You have been attacked!' : 'Use your attacks!', language)}
    </Label>
  </Flash>
)

const toLibrary = props('language', 'bookQuestions', 'setScreen', 'setTutorial')

export const LibraryCard = withGame(
  toLibrary,
  ({
    language,
    bookQuestions,
    bookGrade,
    isNew,
    pointed,
    setScreen,
    setTutorial,
  }: Props<typeof toLibrary> & { bookGrade: number; isNew: boolean; pointed: boolean }) => {
    const { card, responsiveWidth } = useMenuRoom()
    const open = () => {
      setScreen('library')
      setTutorial(6, 'tutorialFirst', 2)
    }
    return (
      <MenuCard
        title={loc('LIBRARY', language)}
        text={loc('Read Books & Click to Translate', language)}
        picture="ui/home_page/library-icon"
        onPress={open}
        foot={<MenuProgressBar type="library" bookQuestions={bookQuestions} bookGrade={bookGrade} language={language} />}
        badge={isNew && <NoticeBadge kind="gold" isQuiet />}
        finger={pointed && <Pointer right={-6} />}
        style={{ position: 'absolute', right: responsiveWidth(3), ...card }}
      />
    )
  },
  game => {
    const bookGrade = game.getVocabGrade()
    return { bookGrade, isNew: notices.books(game.state, bookGrade), pointed: pointers.books(game.state) }
  },
)
