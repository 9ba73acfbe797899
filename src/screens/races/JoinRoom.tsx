import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, Label, look, Panel, Picture, SpringWrapper, TextField, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { Empty } from '../../kit/frames/Empty'
import { FadingList } from '../../kit/frames/FadingList'
import { Waiting } from '../../kit/frames/NoAnswer'
import { CARD_GAP, cardRow } from '../../kit/tables/cards'
import { TableGround } from '../../kit/tables/PaperTable'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { MINUTE, now } from '../../rules/clock'
import type { RaceResultRecord, RoomEntry } from '../../rules/contests/raceRecords'
import { getParsedName, getTypeName } from '../../rules/contests/races'
import { parseJson } from '../../rules/json'
import { fromNow } from '../../rules/texts/timeTexts'
import { capitalizeFirstLetter } from '../../rules/texts/words'
import { Lanes } from './Lanes'
import { RoomPassword } from './RoomPassword'
import type { FormProps } from './Rooms'
import { FinishFlag } from './Track'

const shortTypes = new Map([
  ['all', 'All Vocab'],
  ['commonWords', 'Common'],
])
const ageOf = (created: number): string => (now() - created < MINUTE ? 'a few seconds ago' : fromNow(created - now()))

type Props = FormProps & {
  /** Absent while they are on their way. */
  matchRecords?: readonly RaceResultRecord[]
  /** There once they didn't come. */
  tryAgain?: () => void
}

/** The rooms that anybody can enter, a way into the others, and the player's last races. */
export function JoinRoom({ race, connection, form, change, isKeyboardShown, matchRecords, tryAgain, showModal }: Props) {
  const { u } = useLayout()
  const { rooms, loading } = race
  const { roomName, password } = form
  const joinPrivate = () => {
    if (!roomName) alert('You must enter a room name to begin.')
    else if (!password) alert('You must enter a password to enter a private room.')
    else void connection?.joinRoom({ roomName, password })
  }
  return (
    <View style={[styles.row, styles.fill, { gap: 2 * u }]}>
      <View style={[styles.rooms, { gap: 1.4 * u }]}>
        {!isKeyboardShown && (
          <>
            <Label size={4.2} weight={900}>
              Active Rooms
            </Label>
            {rooms.length === 0 ? (
              <Lanes count={4} style={{ borderRadius: 2.6 * u, borderWidth: 0.55 * u, borderColor: look.ink, justifyContent: 'flex-end' }}>
                <Empty text="No current matches are going on." tall />
              </Lanes>
            ) : (
              <FadingList
                data={rooms}
                keyExtractor={({ room }) => room}
                bounces={false}
                style={styles.fill}
                renderItem={({ item }) => (
                  <Room entry={item} loading={loading} onPress={() => void connection?.joinRoom({ roomName: item.room, password })} />
                )}
              />
            )}
          </>
        )}
        <Panel style={[styles.row, { gap: u, padding: 1.2 * u }]}>
          <Picture name="icons/key" size={8 * u} />
          <TextField
            label="Room Number"
            placeholder="Room Number"
            keyboardType="number-pad"
            value={roomName}
            onChangeText={text => change({ roomName: text })}
            maxLength={30}
            style={styles.fill}
          />
          <RoomPassword form={form} change={change} style={styles.fill} />
          <Button
            text="JOIN"
            textLineTwo="PRIVATE"
            textStyle={{ fontSize: 2.8 * u }}
            loading={loading}
            onPress={joinPrivate}
            style={{ width: 19 * u }}
          />
        </Panel>
      </View>
      <View style={[styles.fill, styles.full, { gap: 1.4 * u }]}>
        <TableGround style={styles.results}>
          <View style={{ paddingHorizontal: 1.8 * u, paddingVertical: 1.2 * u }}>
            <Label weight={800} color={look.mist}>
              Past Results
            </Label>
          </View>
          {!matchRecords ? (
            <Waiting tryAgain={tryAgain} />
          ) : matchRecords.length > 0 ? (
            <FadingList
              data={matchRecords}
              keyExtractor={({ id }) => String(id)}
              bounces={false}
              renderItem={({ item }) => <Result record={item} onPress={() => open(item, showModal)} />}
            />
          ) : (
            <Empty text="No results have been added." />
          )}
        </TableGround>
        <Button
          text="VIEW RESULTS"
          disabled={!matchRecords}
          onPress={() => showModal('tournamentResultList', { data: matchRecords, isCustom: true })}
        />
      </View>
    </View>
  )
}

function open(record: RaceResultRecord, showModal: FormProps['showModal']): void {
  const chat = parseJson(record.chat_array)
  if (!Array.isArray(chat)) console.log(`The chat of ${record.name} can't be read.`)
  showModal('matchRecordModal', { item: { ...record, chat_array: Array.isArray(chat) ? chat : [] } })
}

function Room({ entry, loading, onPress }: { entry: RoomEntry; loading: boolean; onPress: () => void }) {
  const { u } = useLayout()
  const { room, type, coinsRequired, whenCreated } = entry
  const fee: ViewStyle = { gap: 0.8 * u, paddingHorizontal: 1.6 * u, paddingVertical: 0.4 * u }
  return (
    <Panel style={{ marginBottom: u }}>
      <SpringWrapper
        onPress={onPress}
        disabled={loading}
        toValue={0.98}
        exact
        label={`Room ${room}`}
        myStyle={[styles.row, { gap: 1.6 * u, minHeight: 11.4 * u, paddingHorizontal: 1.6 * u }]}
      >
        <FinishFlag height={7.4 * u} />
        <View style={styles.fill}>
          <Label verbatim size={4.2} weight={900} lines={1}>
            {room}
          </Label>
          <View style={[styles.row, { gap: 1.4 * u }]}>
            <Label size={2.9} weight={800} color={look.mist}>
              {shortTypes.get(type) ?? capitalizeFirstLetter(type)}
            </Label>
            <Label size={2.9} weight={800} color={look.mist}>
              {ageOf(whenCreated)}
            </Label>
          </View>
        </View>
        {coinsRequired > 0 && (
          <Panel kind="pill" style={fee}>
            <Label verbatim weight={900}>
              {coinsRequired}
            </Label>
            <Picture name="icons/coins" size={4.8 * u} />
          </Panel>
        )}
        <Button kind="green" text="JOIN" loading={loading} onPress={onPress} echoes style={{ width: 19 * u }} />
      </SpringWrapper>
    </Panel>
  )
}

function Result({ record, onPress }: { record: RaceResultRecord; onPress: () => void }) {
  const { u } = useLayout()
  const { name, vocab, first, second, third } = record
  const row: ViewStyle = {
    ...cardRow(u),
    minHeight: (13.6 - CARD_GAP) * u,
    paddingVertical: u,
  }
  return (
    <SpringWrapper onPress={onPress} toValue={0.98} exact myStyle={[styles.row, row]}>
      <View style={styles.fill}>
        <Label verbatim size={3.8} weight={900} color={look.ink} lines={1}>
          {getParsedName(name)}
        </Label>
        <Label size={2.9} color="#5b5a84">
          {getTypeName(vocab)}
        </Label>
      </View>
      <View style={styles.winners}>
        {[first, second, third].map(
          (username, place) =>
            username && (
              <View key={username} style={[styles.row, { gap: 0.8 * u }]}>
                <PlaceMedal place={place + 1} size={4.2} />
                <Label verbatim size={3.1} weight={place ? 700 : 900} color={look.ink} lines={1}>
                  {username}
                </Label>
              </View>
            ),
        )}
      </View>
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  full: { alignSelf: 'stretch' },
  rooms: { width: '60%', alignSelf: 'stretch' },
  results: { flex: 1, minHeight: 0 },
  winners: { flex: 1.3, minWidth: 0 },
})
