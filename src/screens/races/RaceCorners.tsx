import { useContext, useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props as GameProps, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, RoundButton, Switch, useLayout } from '../../kit'
import { getTypeName } from '../../rules/contests/races'
import { languagesOf } from '../../rules/course/studyLanguages'
import { changeToThousands } from '../../rules/texts/numberTexts'
import type { RaceConnection } from './RaceConnection'
import type { RaceState } from './raceState'
import { useTrack } from './trackLayout'
import { WatchedLine } from './WatchedLine'

/** In percent of the width from the right: there nothing covers the finish, nor whoever has reached it. */
const LEFT_OF_FINISH = 14

type Props = {
  race: RaceState
  connection: RaceConnection
  isWaiting: boolean
  isCustom: boolean
  hasSummary: boolean
  openSummary: () => void
  onAutoObserve: () => void
}

/** What lies over the track: the room's settings, the ways to watch, and the ways to talk to others. */
export function RaceCorners({ race, connection, isWaiting, isCustom, hasSummary, openSummary, onAutoObserve }: Props) {
  const { u, responsiveWidth } = useLayout()
  const { observingPlayer, autoObserve, observerStarted, isCurrentUserPlaying, started, startCountdown } = race
  const isWatching = observingPlayer !== ''
  const isIdle = !started && !isCurrentUserPlaying
  const corner: ViewStyle = { position: 'absolute', right: responsiveWidth(1), top: 1.4 * u, flexDirection: 'row', alignItems: 'center' }
  const observe = () => {
    if (observerStarted) onAutoObserve()
    connection.setAutoObserve(true)
  }
  const isByHand = isWatching && !autoObserve
  const showsResult = !isWatching && hasSummary
  // Nothing lies over the track then.
  const isCounting = startCountdown && isWaiting
  return (
    <>
      {isWaiting && !isCounting && <RoomSettings race={race} />}
      {isWaiting && isCustom && <AudioSwitch />}
      <View style={[corner, showsResult && { right: responsiveWidth(LEFT_OF_FINISH) }]}>
        {isByHand && (
          <Panel kind="pill">
            <WatchedLine race={race} />
            <Button kind="red" text="STOP" onPress={connection.stopObserving} />
          </Panel>
        )}
        {showsResult && (
          <Button text="Result" onPress={openSummary} style={[{ width: 20 * u }, Boolean(observerStarted) && styles.faint]} />
        )}
        {!hasSummary && !race.preAutoObserve && isIdle && !race.allPlayersFinished && !isByHand && (
          <Button
            kind={autoObserve && isWatching ? 'red' : 'blue'}
            text={autoObserve && isWatching ? 'STOP' : 'AUTO OBSERVE'}
            onPress={autoObserve && isWatching ? () => connection.setAutoObserve(false) : observe}
          />
        )}
      </View>
      {(hasSummary || !started) && !isCounting && <TalkButtons hasFee={race.coinsRequired > 0} isFolded={!isWaiting} />}
    </>
  )
}

function RoomSettings({ race }: { race: RaceState }) {
  const { u } = useLayout()
  const { top } = useTrack(0)
  const { type, positionToWin, raceGrade, players, totalSlots } = race
  const facts = [
    ['Vocab: ', getTypeName(type)],
    ['Questions: ', positionToWin],
    ['Grade: ', raceGrade === 'all' || raceGrade === 14 ? 'All' : raceGrade],
    ['Slots: ', `${players.length}/${totalSlots}`],
  ] as const
  return (
    <View style={[styles.middle, { top: top + 3.6 * u }]}>
      <Panel kind="night" style={{ flexDirection: 'row', paddingVertical: 1.2 * u, paddingHorizontal: 1.6 * u }}>
        {facts.map(([name, value], place) => (
          <View
            key={name}
            style={{
              alignItems: 'center',
              paddingHorizontal: 2.4 * u,
              borderLeftWidth: place ? 0.3 * u : 0,
              borderColor: 'rgba(255,255,255,.3)',
            }}
          >
            <Label size="label" color={look.mist}>
              {name}
            </Label>
            <Label size={4.2} weight={900}>
              {value}
            </Label>
          </View>
        ))}
      </Panel>
    </View>
  )
}

const toSwitch = props('language', 'usesOppositeLanguage', 'setOppositeLanguage')

/** Which of the two languages is read aloud. */
const AudioSwitch = withGame(toSwitch, ({ language, usesOppositeLanguage, setOppositeLanguage }: GameProps<typeof toSwitch>) => {
  const { u, responsiveWidth } = useLayout()
  const { study, own } = languagesOf(language)
  const spoken = usesOppositeLanguage ? own : study
  return (
    <View style={{ position: 'absolute', left: responsiveWidth(7.6), top: 1.2 * u }}>
      <Panel kind="pill" style={{ gap: u, paddingHorizontal: 1.6 * u, paddingVertical: 0.8 * u }}>
        <Switch value={usesOppositeLanguage} onValueChange={() => setOppositeLanguage(!usesOppositeLanguage)} label={`${spoken} Audio`} />
        <Label weight={800}>{`${spoken} Audio`}</Label>
      </Panel>
    </View>
  )
})

const toCoins = props('coins')
const Coins = withGame(toCoins, ({ coins }: GameProps<typeof toCoins>) => {
  const { u } = useLayout()
  return (
    <Panel kind="pill" style={{ gap: 0.8 * u, paddingHorizontal: 1.6 * u, paddingVertical: 0.6 * u }}>
      <Picture name="icons/coins" size={4.8 * u} />
      <Label verbatim weight={900}>
        {changeToThousands(coins)}
      </Label>
    </Panel>
  )
})

/** They fold when the race begins. */
function TalkButtons({ hasFee, isFolded }: { hasFee: boolean; isFolded: boolean }) {
  const { showModal } = useContext(GameContext)
  const { u, responsiveWidth } = useLayout()
  const { top, height } = useTrack(0)
  const [isOpen, setOpen] = useState(!isFolded)
  useEffect(() => setOpen(!isFolded), [isFolded])
  const row: ViewStyle = {
    position: 'absolute',
    right: responsiveWidth(isFolded ? 1 : LEFT_OF_FINISH),
    top: top + height - 10.6 * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: u,
  }
  return (
    <View style={row}>
      {hasFee && <Coins />}
      {isOpen && (
        <>
          <Button text="Chat" icon={<Picture name="icons/chat" size={5 * u} />} onPress={() => showModal('chat')} />
          <Button text="Messages" icon={<Picture name="icons/envelope" size={5 * u} />} onPress={() => showModal('messages')} />
        </>
      )}
      <RoundButton kind="blue" sign={isOpen ? 'right' : 'left'} label="Chat and messages" size={6.6} onPress={() => setOpen(!isOpen)} />
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', left: '20%', right: '10%', alignItems: 'center', pointerEvents: 'none' },
  faint: { opacity: 0.65 },
})
