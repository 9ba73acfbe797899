import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { colors, Picture, Scenery, Spinner, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { Moving } from '../../platform/moving'
import { screenOpenerOf } from '../../rules/screenProps'
import { ArenaOverview } from './ArenaOverview'
import { ArenaTable } from './ArenaTable'
import { ArenaTabs } from './ArenaTabs'
import { type ArenaKind, arenas } from './arenas'
import { classmatesIn, cutIntoLeagues, leagueOf, placeInLeague } from './leagues'
import { useArenaVisit, useOwnStanding } from './useArenaVisit'

const fromGame = props(
  'gameScreenProps',
  'arenaRankings',
  'classArenaRankings',
  'username',
  'class',
  'classroomMode',
  'arenaAttacks',
  'evenArenaAttacks',
  'classArenaAttacks',
  'arenaRewardCollected',
  'showModal',
  'setScreen',
)

/** The arena: whom one meets there, how one stands, and the next attack. */
function Arena({ gameScreenProps, ...game }: Props<typeof fromGame>) {
  const { arenaRankings, classArenaRankings, username, class: className, classroomMode } = game
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const launch = screenOpenerOf<'arena'>(gameScreenProps)
  const evenArena = !!launch.evenArena
  const beginsInClass = classroomMode || !!launch.classArena
  const [header, setHeader] = useState(beginsInClass ? 1 : 0)
  const [classTab, setClassTab] = useState(beginsInClass ? 1 : 0)
  const isClassArena = header === 1 && classTab === 1 && !evenArena
  const kind: ArenaKind = evenArena ? 'even' : isClassArena ? 'class' : 'global'
  const { isThere, isClassThere, askForClass } = useArenaVisit(evenArena, !!launch.showHelp)
  useEffect(() => {
    if (isClassArena) askForClass()
  }, [isClassArena, askForClass])

  const leagues = useMemo(() => cutIntoLeagues(arenaRankings), [arenaRankings])
  const classmates = useMemo(() => classmatesIn(arenaRankings, className), [arenaRankings, className])
  const own = useMemo(() => findOwn(arenaRankings, username), [arenaRankings, username])
  const ownInClass = useMemo(() => findOwn(classArenaRankings ?? [], username), [classArenaRankings, username])
  useOwnStanding(own, evenArena)

  // Each table that arrives opens the player's league. A league pressed later stays until then.
  const ownLeague = leagueOf(own?.rank ?? 0)
  const [pressed, setPressed] = useState<{ league: number; table: unknown }>()
  const isPressed = pressed?.table === arenaRankings
  const league = isPressed ? pressed.league : ownLeague

  if (arenaRankings.length === 0) return <Waiting />
  const ofClass = header === 1
  const rows = isClassArena ? classArenaRankings : ofClass ? classmates : leagues[league]?.rows
  const place = isClassArena ? (ownInClass?.rank ?? 0) : placeInLeague(own?.rank ?? 1)
  const top = Math.max(responsiveHeight(13.6), 13.6 * u)
  const side: ViewStyle = { position: 'absolute', bottom: 2 * u }
  const tabs = { leagues, className, classArenaAttacks: evenArena ? 0 : game.classArenaAttacks, userLeagueId: ownLeague }
  const attacks = evenArena ? game.evenArenaAttacks : game.arenaAttacks
  return (
    <View style={StyleSheet.absoluteFill}>
      <Scenery name="arena-night" />
      <TitleRibbon title={arenas[evenArena ? 'even' : 'global'].title} picture="ui/home_page/battle-online-icon" />
      <View style={[side, { top, left: responsiveWidth(1.4), width: responsiveWidth(41.2) }]}>
        <ArenaOverview
          kind={kind}
          own={isClassArena ? ownInClass : own}
          place={place}
          canJoin={isClassArena ? isClassThere : isThere}
          giftButton={<Gift evenArena={evenArena} isCollected={game.arenaRewardCollected} {...game} />}
        />
      </View>
      <View style={[side, { top, right: responsiveWidth(1.4), width: responsiveWidth(54.8) }]}>
        <ArenaTabs {...tabs} type="header" selected={header} tabPressHandler={setHeader} arenaAttacks={attacks} />
        <View style={{ height: 1.4 * u }} />
        {!ofClass && (
          <ArenaTabs
            {...tabs}
            type="global"
            selected={league}
            tabPressHandler={league => setPressed({ league, table: arenaRankings })}
            arenaAttacks={attacks}
          />
        )}
        {ofClass && !evenArena && (
          <ArenaTabs {...tabs} type="class" selected={classTab} tabPressHandler={setClassTab} arenaAttacks={attacks} />
        )}
        <ArenaTable key={`${kind} ${ofClass || league}`} kind={kind} rows={rows} ofClass={ofClass} findsOwn={!isPressed} />
      </View>
    </View>
  )
}

export default withGame(fromGame, Arena)

const findOwn = <Row extends { username: string }>(rows: readonly (Row | false)[], username: string): Row | undefined =>
  rows.find((row): row is Row => !!row && row.username.toLowerCase() === username.toLowerCase())

function Waiting() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.middle]}>
      <Scenery name="arena-night" />
      <Spinner size={18} color={colors.buttonColor} />
    </View>
  )
}

const REST = 1000
const HOP = 600
const hopping = {
  poses: [
    { at: 0, y: 0 },
    { at: (0.4 * HOP) / (HOP + REST), y: -6 },
    { at: (0.8 * HOP) / (HOP + REST), y: 0 },
    { at: (0.9 * HOP) / (HOP + REST), y: -2 },
    { at: HOP / (HOP + REST), y: 0 },
    { at: 1, y: 0 },
  ],
  duration: HOP + REST,
  times: Number.POSITIVE_INFINITY,
}

type GiftProps = { evenArena: boolean; isCollected: boolean } & Pick<Props<typeof fromGame>, 'showModal' | 'setScreen'>

/** The day's reward hops until it is collected. The even arena pays with its event. */
function Gift({ evenArena, isCollected, showModal, setScreen }: GiftProps) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const open = () => (evenArena ? setScreen('weeklyEvents') : showModal('arenaRewards'))
  return (
    <SpringWrapper onPress={open} label="Daily Arena Rewards">
      <Moving motion={isCollected || evenArena || still ? undefined : hopping}>
        <Picture name={evenArena ? 'ui/home_page/weekly-events' : 'icons/gift'} size={8.4 * u} style={isCollected && { opacity: 0.55 }} />
      </Moving>
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } })
