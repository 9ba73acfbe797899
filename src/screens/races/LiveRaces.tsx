import { type ReactNode, useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Badge, Beast, Scenery, Spinner, Tabs, useLayout, useReducedMotion } from '../../kit'
import { TabPage } from '../../kit/frames/TabPage'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { useAsking } from '../../platform/asking'
import { Moving } from '../../platform/moving'
import { useAtOpening } from '../../platform/opening'
import { endless, soft } from '../../platform/poses'
import { useSafeArea } from '../../platform/safeArea'
import { getTournamentResultList } from '../../requests/raceResults'
import type { RaceResultRecord } from '../../rules/contests/raceRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { Race } from './Race'
import { RaceConnection } from './RaceConnection'
import { Rooms } from './Rooms'
import { noRace } from './raceState'
import { useTournamentMatch } from './useTournamentMatch'
import { useVerbathlon, VerbathlonPage } from './VerbathlonPage'

const EVENT = 0
const JOIN = 1

const fromGame = props('showModal', 'country', 'quillmereSettingsObj', 'setQuillmereSettingsObj', 'gameScreenProps')

/** The home of the live races: the lobby, and once the player is in a room the race. */
function LiveRaces(game: Props<typeof fromGame>) {
  const { quillmereSettingsObj, setQuillmereSettingsObj, gameScreenProps } = game
  const { race, connection } = useRaces()
  const results = usePastResults()
  const [tab, setTab] = useState(Number(quillmereSettingsObj.tabIndex) || EVENT)
  const choose = (next: number) => {
    setTab(next)
    setQuillmereSettingsObj('tabIndex', next)
  }
  // Nobody is taken away from what he has chosen.
  const hasChosen = useRef(false)
  const events = useVerbathlon(connection, () => void (hasChosen.current || choose(EVENT)))
  useReturn(connection)
  useTournamentMatch(connection)
  const press = (next: number) => {
    hasChosen.current = true
    choose(next)
  }

  if (race.joinedRoom !== undefined && connection) return <Race race={race} connection={connection} />
  const handed = screenOpenerOf<'verbathlon'>(gameScreenProps)
  const isOnTheWay = handed.previousScreen === 'tournaments' && !handed.closedDash
  return (
    <Lobby tab={tab} choose={press} hasNews={events.isOpen}>
      {isOnTheWay ? (
        <View style={[styles.fill, styles.middle]}>
          <Spinner size={18} />
        </View>
      ) : tab === EVENT ? (
        <VerbathlonPage visit={events} />
      ) : (
        <Rooms {...game} {...results} race={race} connection={connection} isJoining={tab === JOIN} />
      )}
    </Lobby>
  )
}

export default withGame(fromGame, LiveRaces)

/** The connection lives as long as the screen: leaving the screen is leaving the room. */
function useRaces() {
  const game = useContext(GameContext)
  const [connection, setConnection] = useState<RaceConnection>()
  useEffect(() => {
    const opened = new RaceConnection(game)
    setConnection(opened)
    return () => opened.close()
  }, [game])
  const race = useSyncExternalStore(connection?.watch ?? watchNothing, () => connection?.state ?? noRace)
  return { race, connection }
}
const watchNothing = () => () => {}

function usePastResults() {
  const { state } = useContext(GameContext)
  const { ask, tryAgain } = useAsking()
  const [matchRecords, setRecords] = useState<readonly RaceResultRecord[]>()
  useAtOpening(() => ask(() => getTournamentResultList(state, null, null, state.username), setRecords))
  return { matchRecords, tryAgain }
}

/** The host has opened the room anew: everybody who was there is asked in. */
function useReturn(connection?: RaceConnection) {
  const game = useContext(GameContext)
  useEffect(() => {
    const { autoJoin, password } = screenOpenerOf<'verbathlon'>(game.state.gameScreenProps)
    if (!autoJoin || !connection) return
    game.setCustom('showAlert', {
      text: `The admin has remade this room.\nWould you like to join room ${autoJoin} again?`,
      buttonText: 'JOIN',
      onPress: () => void connection.joinRoom({ roomName: autoJoin, password: password ?? undefined }),
    })
  }, [game, connection])
}

type LobbyProps = {
  tab: number /** A run of the event can be joined. */
  hasNews: boolean
  choose: (tab: number) => void
  children: ReactNode
}

function Lobby({ tab, choose, hasNews, children }: LobbyProps) {
  const { u, responsiveWidth } = useLayout()
  const { bottom } = useSafeArea()
  const page: ViewStyle = {
    marginHorizontal: responsiveWidth(1),
    marginBottom: -bottom,
    padding: 2 * u,
    paddingBottom: 2 * u + bottom,
  }
  return (
    <View style={StyleSheet.absoluteFill}>
      <Scenery name="arena" />
      <Chase />
      <TitleRibbon title="Verbathlon" picture="icons/medal" />
      <View style={{ height: 14.4 * u }} />
      <Tabs
        tabs={[{ text: 'Verbathlon', badge: hasNews && <Badge /> }, { text: 'Join Room' }, { text: 'Create Room' }]}
        selected={tab}
        onSelect={choose}
        style={{ marginHorizontal: responsiveWidth(1) }}
      />
      <TabPage isOpen style={page}>
        {children}
      </TabPage>
    </View>
  )
}

const trot = soft([
  { at: 0, x: 0, y: 0, turn: -2 },
  { at: 0.25, x: 3, y: -4, turn: 2 },
  { at: 0.5, x: 6, y: 0, turn: -2 },
  { at: 0.75, x: 3, y: -4, turn: 2 },
  { at: 1, x: 0, y: 0, turn: -2 },
])
const rivals = [
  { key: 'last', beast: 'alligator' },
  { key: 'second', beast: 'bull' },
]

/** The player's beast runs over the tabs, with two others behind it. */
function Chase() {
  const { state } = useContext(GameContext)
  const { u, responsiveWidth } = useLayout()
  const still = useReducedMotion()
  return (
    <View style={[styles.chase, { left: responsiveWidth(8.6), height: 14.6 * u, gap: 2 * u }]}>
      {[...rivals, { key: 'own', beast: state.curBeast.img }].map(({ key, beast }, place) => {
        const size = (9.4 + 1.6 * place) * u
        return (
          <Moving key={key} motion={still ? undefined : { poses: trot, duration: 900 - 60 * place, times: endless }}>
            <Beast beast={beast} type="fullImage" size={size} resizeMode="contain" reverse />
          </Moving>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  chase: { position: 'absolute', top: 0, flexDirection: 'row', alignItems: 'flex-end', pointerEvents: 'none' },
  fill: { flex: 1 },
  middle: { alignItems: 'center', justifyContent: 'center' },
})
