import { type ReactNode, useContext } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Button, Label, look, Panel, Picture, Slider, Switch, TextField, useLayout } from '../../kit'
import { OwnBeastContext } from '../../kit/beasts/ownBeast'
import { TypeTabs } from '../../kit/buttons/TypeTabs'
import { alert } from '../../kit/frames/alerts'
import { Flag } from '../../kit/pictures/CourseFlag'
import { ownCountry } from '../../platform/ownCountry'
import { HIGHEST_FEE, raceGrades, raceTypes } from '../../rules/contests/races'
import { RoomPassword } from './RoomPassword'
import type { FormProps } from './Rooms'

const MOST_PLAYERS = 10

/** Opens a room. */
export function CreateRoom({ race, connection, form, change, isKeyboardShown, country, onSent }: FormProps & { onSent: () => void }) {
  const { u } = useLayout()
  const { roomName, password, isPrivate, players, selectedType, selectedGrade, totalQuestions, showFlags, coinsRequired } = form
  const create = () => {
    const fee = Number(coinsRequired)
    if (!roomName) return alert('You must enter a room name to create.')
    if (isPrivate && !password) return alert('You must enter a password to create a private room.')
    if (fee > HIGHEST_FEE) return alert(`You cannot set an entrance fee of more than ${HIGHEST_FEE}.`)
    if (!Number.isInteger(fee) || fee < 0) return alert('The entrance fee has to be a whole number.')
    void connection?.createRoom({
      roomName,
      players,
      type: selectedType,
      grade: selectedGrade,
      total: totalQuestions,
      showFlags,
      password: isPrivate ? password : '',
      coinsRequired: fee,
    })
    onSent()
  }
  const box = [styles.row, styles.fill, { minHeight: 10.4 * u, paddingHorizontal: 2 * u, gap: 1.4 * u }]
  const row = [styles.row, { gap: 2 * u }]
  return (
    <ScrollView bounces={false} contentContainerStyle={[styles.page, { gap: 2 * u, paddingTop: u, paddingBottom: 2 * u }]}>
      {!isKeyboardShown && (
        <>
          <TypeTabs options={raceTypes} selectedType={selectedType as 'all'} setSelectedType={id => change({ selectedType: id })} />
          <TypeTabs options={raceGrades} selectedType={selectedGrade} setSelectedType={id => change({ selectedGrade: id })} />
          <View style={row}>
            <Measure text={`Questions: ${totalQuestions}`}>
              <Slider
                label="Questions"
                value={totalQuestions}
                min={10}
                max={100}
                step={5}
                onChange={value => change({ totalQuestions: value })}
              />
            </Measure>
            <Measure text={`Players: ${players}`} beside={<Racers count={players} />}>
              <Slider label="Players" value={players} min={1} max={MOST_PLAYERS} onChange={value => change({ players: value })} />
            </Measure>
          </View>
        </>
      )}
      <View style={row}>
        <Panel style={box}>
          <Label weight={900} style={styles.fill} lines={1}>
            Entrance Fee
          </Label>
          <TextField
            label="Entrance Fee"
            keyboardType="number-pad"
            value={coinsRequired}
            onChangeText={text => change({ coinsRequired: text })}
            maxLength={5}
            style={{ width: 20 * u }}
          />
          <Picture name="icons/coins" size={6 * u} />
        </Panel>
        <TextField
          label="Room Number"
          placeholder="Room Number"
          keyboardType="numeric"
          value={roomName}
          onChangeText={text => change({ roomName: text })}
          maxLength={30}
          style={styles.fill}
          textStyle={styles.centered}
        />
        {!isKeyboardShown && (
          <Panel style={box}>
            <Label weight={900} style={styles.fill} lines={1}>
              Show Flags
            </Label>
            <View style={!showFlags && styles.hidden}>
              <Flag icon={ownCountry(country).flag} height={4} />
            </View>
            <Switch value={showFlags} label="Show Flags" onValueChange={value => change({ showFlags: value })} />
          </Panel>
        )}
      </View>
      <View style={row}>
        <Panel style={[box, { flex: 0.72 }]}>
          <Label weight={900} style={styles.fill} lines={1}>
            Is Private?
          </Label>
          {isPrivate && <RoomPassword form={form} change={change} style={{ flex: 2 }} />}
          <Switch value={isPrivate} label="Is Private?" onValueChange={value => change({ isPrivate: value })} />
        </Panel>
        <Button kind="green" size="big" text="CREATE" loading={race.loading} onPress={create} style={styles.fill} />
      </View>
    </ScrollView>
  )
}

function Measure({ text, beside, children }: { text: string; beside?: ReactNode; children: ReactNode }) {
  const { u } = useLayout()
  return (
    <Panel style={[styles.fill, { paddingHorizontal: 2 * u, paddingBottom: u }]}>
      {children}
      <View style={[styles.row, { gap: 2 * u, minHeight: 8.4 * u }]}>
        <Label weight={900} lines={1}>
          {text}
        </Label>
        {beside}
      </View>
    </Panel>
  )
}

const rivals = ['wolf', 'bull', 'tiger', 'elephant', 'gorilla', 'unicorn', 'lion', 'dragon', 'bear'] as const

/** Whoever will race: the player's beast, and beside it those who are still unknown. */
function Racers({ count }: { count: number }) {
  const { u } = useLayout()
  const own = useContext(OwnBeastContext)
  const lane: ViewStyle = { height: 8.4 * u, borderRadius: 1.8 * u, borderWidth: 0.4 * u, paddingHorizontal: u }
  return (
    <View style={[styles.row, styles.lane, lane]}>
      {[own, ...rivals].slice(0, MOST_PLAYERS).map((beast, index) => (
        <View key={String(index)} style={styles.racer}>
          {index < count && (
            <Beast beast={beast} type={index ? 'silhouette' : 'fullImage'} size={(index ? 5.6 : 7) * u} resizeMode="contain" reverse />
          )}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-evenly' },
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  lane: { flex: 1, borderColor: look.ink, backgroundColor: '#f1cf93' },
  racer: { flex: 1, alignItems: 'center' },
  centered: { textAlign: 'center', color: look.ink },
  hidden: { opacity: 0 },
})
