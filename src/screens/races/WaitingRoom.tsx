import { useState } from 'react'
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Beast, Button, Label, look, Picture, Pulse, RoundButton, Spinner, SpringWrapper, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { Empty } from '../../kit/frames/Empty'
import { Flag } from '../../kit/pictures/CourseFlag'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import type { RacePlayer } from '../../rules/contests/raceRecords'
import type { RaceConnection } from './RaceConnection'
import type { RaceState } from './raceState'

type Props = {
  race: RaceState
  connection: Pick<RaceConnection, 'addUserToPlay' | 'payFee' | 'beginMatch'>
  isTournament: boolean
  showModal: GameView['showModal']
}

/** The waiting room: who watches, and what the host has to do. */
export function WaitingRoom({ race, connection, isTournament, showModal }: Props) {
  const { u } = useLayout()
  const [observer, setObserver] = useState('')
  const [isSending, setSending] = useState(false)
  const { players, observers, isAdmin, startCountdown, started, coinsRequired, loading } = race
  const canSwap = isAdmin && !startCountdown && !coinsRequired
  const mayBegin = isAdmin && !startCountdown && !started
  const mustPay = coinsRequired > 0 && !race.isCurrentUserPlaying && !startCountdown

  const replace = async ({ username }: RacePlayer) => {
    setSending(true)
    await connection.addUserToPlay(observer, username)
    setSending(false)
    setObserver('')
  }
  const begin = () => {
    if (isTournament && players.length < race.totalSlots) alert('You must wait for your opponent before beginning.')
    else connection.beginMatch()
  }

  if (observer) {
    return (
      <View style={{ flex: 1, gap: u }}>
        <Label weight={900} align="center" lines={1}>
          Which player would you like to replace?
        </Label>
        <Members members={players} race={race} isBusy={isSending} press={replace} swap={replace} />
        <Button text="Cancel" onPress={() => setObserver('')} />
      </View>
    )
  }
  const bar: ViewStyle = { flexDirection: 'row', gap: u, paddingTop: u }
  return (
    <View style={styles.fill}>
      {observers.length === 0 ? (
        <Empty text="No observers are in the match." />
      ) : (
        <Members
          members={observers}
          race={race}
          press={({ username, icon }) => showModal('userProfile', { username, img: icon })}
          swap={canSwap ? ({ username }) => setObserver(username) : undefined}
        />
      )}
      {race.begins !== undefined && !startCountdown && !started && (
        <View style={[bar, styles.next, { gap: 2 * u }]}>
          <Label weight={900}>The race begins in</Label>
          <TimeLeft until={race.begins} bare />
        </View>
      )}
      {(mustPay || mayBegin) && (
        <View style={bar}>
          {mustPay && (
            <Button
              kind="green"
              text={`Pay Fee: ${coinsRequired}`}
              icon={<Picture name="icons/coins" size={5 * u} />}
              loading={loading}
              onPress={connection.payFee}
              style={styles.fill}
            />
          )}
          {mayBegin && (
            <Pulse growsTo={1.02} style={styles.fill}>
              <Button kind="green" text="Begin" textStyle={{ fontSize: 4.6 * u }} loading={loading} onPress={begin} />
            </Pulse>
          )}
        </View>
      )}
    </View>
  )
}

type MembersProps = {
  members: readonly RacePlayer[]
  race: RaceState
  isBusy?: boolean
  press: (member: RacePlayer) => unknown
  /** Gives the place on the track to another. */
  swap?: (member: RacePlayer) => unknown
}

const Members = ({ members, press, swap, ...row }: MembersProps) => (
  <FlatList
    data={members}
    keyExtractor={({ id }) => id}
    bounces={false}
    renderItem={({ item, index }) => (
      <Row {...row} member={item} place={index + 1} onPress={() => void press(item)} swap={swap && (() => void swap(item))} />
    )}
  />
)

type RowProps = { member: RacePlayer; place: number; race: RaceState; isBusy?: boolean; onPress: () => void; swap?: () => void }

function Row({ member, place, race, isBusy, onPress, swap }: RowProps) {
  const { u } = useLayout()
  const { username, icon, points, flag } = member
  const isOwn = member.id === race.idRef
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    height: 7.4 * u,
    marginBottom: 0.8 * u,
    paddingHorizontal: 1.4 * u,
    borderRadius: 2 * u,
    backgroundColor: look.deepBlue,
    boxShadow: `inset 0 ${0.4 * u}px 0 rgba(255,255,255,.14)`,
  }
  return (
    <View style={row}>
      <SpringWrapper onPress={onPress} disabled={isBusy} toValue={0.98} exact myStyle={[styles.member, { gap: 0.9 * u }]}>
        <Label verbatim size={3.2} color={look.mist}>{`${place}.`}</Label>
        <Beast beast={icon} type="faceProfile" size={7 * u} />
        <Label verbatim size={3.4} weight={800} color={isOwn ? look.gold : look.white} lines={1}>
          {username}
        </Label>
        {username.toLowerCase() === race.admin.toLowerCase() && <Picture name="icons/crown" size={4.2 * u} label="Host" />}
        {!!points && <Label size={3.2}>{`(${points})`}</Label>}
        {race.showFlags && !!flag && <Flag icon={flag} height={2.6} />}
      </SpringWrapper>
      {isBusy && <Spinner size={4.6} />}
      {swap && <RoundButton kind="green" sign="swap" label="Replace a player" onPress={isBusy ? () => {} : swap} size={6.4} />}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  next: { alignItems: 'center', justifyContent: 'center' },
  member: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
})
