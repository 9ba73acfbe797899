import { type ReactNode, useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { look, Tabs, useLayout } from '../../kit'
import { mayRead, readableOf } from '../../rules/social/chatMessages'
import { RaceChat } from './RaceChat'
import type { RaceConnection } from './RaceConnection'
import { RaceStandings } from './RaceStandings'
import { RaceVocab } from './RaceVocab'
import type { RaceState } from './raceState'
import type { useQuestionFlow } from './useQuestionFlow'
import { WaitingRoom } from './WaitingRoom'
import { WatchedLine } from './WatchedLine'

export const dashTabs = { results: 0, observers: 1, vocabulary: 2 } as const

const tabs = [{ text: 'Results' }, { text: 'Observers' }, { text: 'Vocabulary' }]

type Props = {
  race: RaceState
  connection: RaceConnection
  flow: Pick<ReturnType<typeof useQuestionFlow>, 'answers' | 'didFinish'>
  tabIndex: number
  setTabIndex: (index: number) => void
  isTournament: boolean
  /** The question of the racer who is watched. */
  watched: ReactNode
}

/** The lower half for whoever has nothing to answer: three tabs, and beside them the chat or a watched racer's question. */
export function RacePanel({ race, connection, flow, tabIndex, setTabIndex, isTournament, watched }: Props) {
  const { showModal, state } = useContext(GameContext)
  const { u } = useLayout()
  const isFollowing = race.autoObserve && !race.preAutoObserve && race.observingPlayer !== ''
  const canChat = mayRead(state, 'chat')
  const isWide = tabIndex === dashTabs.vocabulary || !(isFollowing || canChat)
  const box: ViewStyle = {
    flex: 1,
    minHeight: 0,
    padding: u,
    borderWidth: 0.4 * u,
    borderTopWidth: 0,
    borderColor: look.ink,
    borderBottomLeftRadius: 2.6 * u,
    borderBottomRightRadius: 2.6 * u,
    backgroundColor: look.navy,
  }
  return (
    <View style={[styles.panel, { padding: 1.6 * u, paddingHorizontal: 2 * u, gap: 1.6 * u }]}>
      <View style={isWide ? styles.wide : { width: isFollowing ? '40%' : '49.5%' }}>
        <Tabs tabs={tabs} selected={tabIndex} onSelect={setTabIndex} height={7} />
        <View style={box}>
          {tabIndex === dashTabs.results && <RaceStandings {...race} showModal={showModal} />}
          {tabIndex === dashTabs.observers && (
            <WaitingRoom race={race} connection={connection} isTournament={isTournament} showModal={showModal} />
          )}
          {tabIndex === dashTabs.vocabulary && <RaceVocab {...race} examResults={flow.answers} didFinish={flow.didFinish} />}
        </View>
      </View>
      {!isWide && isFollowing && (
        <View style={[styles.wide, styles.still]}>
          <WatchedLine race={race} />
          {watched}
        </View>
      )}
      {!isWide && !isFollowing && (
        <View style={styles.wide}>
          <RaceChat
            chatArray={readableOf(race.chatArray, state)}
            chatLoading={race.chatLoading}
            postMessage={connection.postMessage}
            username={state.username}
            showModal={showModal}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, flexDirection: 'row' },
  wide: { flex: 1, minWidth: 0 },
  still: { pointerEvents: 'none' },
})
