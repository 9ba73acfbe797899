import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Label, look, Panel, useLayout } from '../../kit'
import { TableTabs } from '../../kit/buttons/TableTabs'
import { alert } from '../../kit/frames/alerts'
import { Waiting } from '../../kit/frames/NoAnswer'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { ownCountry } from '../../platform/ownCountry'
import { useOwner } from '../../platform/owner'
import { getCycleEventsAndPlayers, insertQualifierPlayer } from '../../requests/verbathlon'
import type { Events, EventTrack } from '../../rules/contests/verbathlonRecords'
import type { RaceConnection } from './RaceConnection'
import { isWaiting, Verbathlon } from './Verbathlon'

const forfeit = {
  title: 'Are you sure you want to forfeit?',
  text: 'By leaving the match, you may not be able to compete again today, are you sure you want to leave?',
  whereTo: 'battleOnline',
}

/** The event of the week, and the player's way into its races. `onOpen` hears that a track can be joined. */
export function useVerbathlon(connection: RaceConnection | undefined, onOpen: () => void) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const [events, setEvents] = useState<Events | 'too few'>()
  const [trackIndex, setTrack] = useState(Number(game.state.quillmereSettingsObj.eventTabIndex) || 0)
  const [isJoining, setJoining] = useState(false)
  const [loads, setLoads] = useState(0)

  const chooseTrack = (index: number) => {
    setTrack(index)
    game.setQuillmereSettingsObj('eventTabIndex', index)
  }
  const load = () =>
    ask(
      () => getCycleEventsAndPlayers(game.state, game.state.username),
      found => {
        setEvents(found ?? 'too few')
        setLoads(count => count + 1)
        const open = [found?.bw, found?.reg].findIndex(isWaiting)
        if (open < 0) return
        chooseTrack(open)
        onOpen()
      },
    )
  useAtOpening(load)

  const join = async ({ nid, cycle: { cycle } }: EventTrack) => {
    const { username, country, curBeast, gameScreenProps } = game.state
    setJoining(true)
    try {
      const own = { username, flag: ownCountry(country).flag, icon: curBeast.img }
      const entry = await owner.reply(insertQualifierPlayer(game.state, { ...own, nid, cycle }))
      setEvents(known => withEntry(known, nid, { ...entry, ...own }))
      void connection?.joinRoom({
        roomName: 'Verbathlon',
        password: 'QX',
        nickname: String(nid),
        onFailure: () => {
          // There is nothing to forfeit.
          game.setCustom('gameScreenProps', gameScreenProps)
          alert('Unable to join match')
        },
      })
      game.setCustom('gameScreenProps', { ...(gameScreenProps || {}), backConfirmation: forfeit })
    } catch (error) {
      alert((error as Error).message)
    }
    setJoining(false)
  }
  return {
    events,
    trackIndex,
    chooseTrack,
    isJoining: isJoining || !!connection?.state.loading,
    join,
    load,
    tryAgain,
    loads,
    isOpen: typeof events === 'object' && [events.bw, events.reg].some(isWaiting),
  }
}

const withEntry = (events: Events | 'too few' | undefined, nid: EventTrack['nid'], entry: EventTrack['players'][number]) => {
  if (typeof events !== 'object') return events
  const add = (track?: EventTrack) =>
    track?.nid === nid ? { ...track, players: [...track.players.filter(({ username }) => username !== entry.username), entry] } : track
  return { bw: add(events.bw), reg: add(events.reg) }
}

export function VerbathlonPage({ visit }: { visit: ReturnType<typeof useVerbathlon> }) {
  const { language } = useContext(GameContext).state
  const layout = useLayout()
  const { u } = layout
  const { events, trackIndex, chooseTrack, isJoining, join, load, loads, tryAgain } = visit
  if (!events) return <Waiting tryAgain={tryAgain} size={18} />
  if (events === 'too few') {
    return (
      <View style={styles.middle}>
        <Panel kind="paper" style={{ padding: 4 * u, gap: 2 * u }}>
          <Label size={4} weight={900} color={look.ink} align="center">
            {`${language} does not have enough users to start the Verbathlon.`}
          </Label>
          <Label color={look.ink} align="center">
            {'Help this server grow by telling your friends and getting the word out about Quillmere!'}
          </Label>
        </Panel>
      </View>
    )
  }
  return (
    <View style={[styles.fill, { gap: 1.6 * u }]}>
      <TableTabs
        selected={trackIndex}
        tabPressHandler={chooseTrack}
        leftText={events.bw?.title}
        rightText={events.reg?.title}
        badgeLeft={isWaiting(events.bw)}
        badgeRight={isWaiting(events.reg)}
        textStyle={{ fontSize: 3.5 * u }}
        style={{ minHeight: 6.6 * u, marginHorizontal: 0.5 * u }}
        layout={layout}
      />
      <Verbathlon
        key={loads}
        events={events}
        trackIndex={trackIndex}
        isJoining={isJoining}
        join={track => void join(track)}
        onNextRun={load}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
