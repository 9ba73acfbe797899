import { useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Beast, Button, Label, look, Pulse, useLayout } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { Empty } from '../../kit/frames/Empty'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { now } from '../../rules/clock'
import { getTypeName } from '../../rules/contests/races'
import type { Events, EventTrack } from '../../rules/contests/verbathlonRecords'
import { fromNow } from '../../rules/texts/timeTexts'
import { Facts } from '../shared/contestParts'
import { Lanes } from './Lanes'
import { FinishFlag } from './Track'
import { VerbathlonStandings } from './VerbathlonStandings'

type Props = {
  events: Events
  /** 0 or nothing for the first track. */
  trackIndex: number
  isJoining: boolean
  join: (track: EventTrack) => void
  /** The next run has come. */
  onNextRun: () => void
}

const LEVEL = 70
const FINAL = 6

/** Whoever else may come, as shadows on the lanes behind. */
const rivals = [
  { beast: 'bull', left: '38%', bottom: '69%', size: 0.42 },
  { beast: 'crocodile', left: '62%', bottom: '34%', size: 0.6 },
] as const

export const isWaiting = (track?: EventTrack): boolean => track?.cycle?.phase === 'waiting'

/** One track of the event: its poster, and beside it what there is to win and who races. */
export function Verbathlon({ events, trackIndex, isJoining, join, onNextRun }: Props) {
  const { state, setCustom } = useContext(GameContext)
  const { u, height, responsiveHeight } = useLayout()
  const { bw, reg } = events
  if (!bw?.cycle || !reg?.cycle) return <Empty text="Unable to load data, please check your internet and try again" />
  const track = trackIndex ? reg : bw
  const { cycle, next_run_timestamp } = track.cycle
  const own = track.players.find(({ username }) => state.username && username.toLowerCase() === state.username.toLowerCase())
  const hasJoined = own !== undefined && own.last_qualifier !== false && own.last_qualifier >= cycle
  const isOpen = isWaiting(track)
  const press = () => {
    if (state.curBeast.level < LEVEL) return setCustom('showAlert', `You must have a level ${LEVEL} beast to compete in this event.`)
    if (isOpen) return join(track)
    setCustom('showAlert', hasJoined ? 'You have already joined today.' : `You can join ${fromNow(Number(next_run_timestamp) - now())}`)
  }
  const poster: ViewStyle = {
    borderRadius: 2.4 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.deepBlue,
    overflow: 'hidden',
  }
  const runner = height > 120 * u ? 42 * u : responsiveHeight(21)
  const facts = [
    ['Type:', cycle === FINAL ? 'Finals' : `Prelim - ${cycle + 1}`],
    ['Vocab:', getTypeName(track.type)],
    ['Questions:', track.questions],
  ] as const
  const button = (
    <Button
      text="JOIN"
      color={isOpen && !hasJoined ? buttonKinds.green : buttonKinds.grey}
      size={isOpen && !hasJoined ? 'big' : undefined}
      locked={!isOpen}
      loading={isJoining}
      onPress={press}
    />
  )
  return (
    <View style={[styles.row, { gap: 1.6 * u }]}>
      <View style={[styles.poster, poster]}>
        <Lanes>
          <View style={[styles.title, { height: 6 * u, borderBottomWidth: 0.5 * u }]}>
            <Label size={3.4} weight={900} lines={1} align="center">
              {track.title}
            </Label>
          </View>
          <View style={[styles.start, { paddingHorizontal: 2 * u }]}>
            {rivals.map(({ beast, left, bottom, size }) => (
              <Beast
                key={beast}
                beast={beast}
                type="silhouette"
                size={size * Math.min(runner, 24 * u)}
                resizeMode="contain"
                reverse
                style={[styles.rival, { left, bottom }]}
              />
            ))}
            <Beast beast={state.curBeast.img} type="fullImage" size={runner} resizeMode="contain" reverse />
            <FinishFlag height={11 * u} />
          </View>
        </Lanes>
        <View style={{ padding: 1.4 * u, gap: 1.2 * u, alignItems: 'center' }}>
          <TimeLeft key={trackIndex} until={Number(next_run_timestamp)} signs="words" size={3.8} onEnd={onNextRun} />
          <View style={styles.wide}>{isOpen && !hasJoined ? <Pulse>{button}</Pulse> : button}</View>
          <Facts facts={facts} />
        </View>
      </View>
      <VerbathlonStandings track={track} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, minHeight: 0, flexDirection: 'row' },
  poster: { flex: 1, minWidth: 0 },
  title: { justifyContent: 'center', borderColor: look.ink, backgroundColor: look.navy },
  start: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  rival: { position: 'absolute', opacity: 0.22 },
  wide: { alignSelf: 'stretch' },
})
