import { useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Panel, SpringWrapper, SwitchComponent, TextField, useLayout } from '../../kit'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { useOwner } from '../../platform/owner'
import { sendRewards } from '../../requests/rewards'
import { now } from '../../rules/clock'
import type { RemoteAction } from '../../rules/rewards/rewardRecords'
import { AccountCard } from './AccountCard'

/** What is changed most often. Any other field of a player's game can be written as well. */
const types = {
  add: ['coins', 'traps', 'points', 'food', 'explores', 'potions', 'chest', 'beast'],
  set: ['dailyLoginStreak', 'grade', 'questionsAnsweredCorrectly'],
}
const empty = { sendTo: '', message: '', amount: '0', type: 'coins' }

type Entry = { id: number; string: RemoteAction }

const fromGame = props('server')

/** Changes the game of another player: what stands in the queue arrives there at the next start. */
function AdminTools({ server }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const owner = useOwner()
  const [course, setCourse] = useState('Spanish')
  const [form, setForm] = useState(empty)
  const [isAdd, setIsAdd] = useState(true)
  const [isNumber, setIsNumber] = useState(true)
  const [queue, setQueue] = useState<Entry[]>([])
  const write = (name: keyof typeof empty) => (text: string) => setForm({ ...form, [name]: text })
  const { sendTo, message, amount, type } = form

  const addReward = () => {
    if (isNumber && !Number.isFinite(Number(amount))) return alert('This is no number. For a text, use the switch before "number".')
    const action: RemoteAction = { action: isAdd ? 'add' : 'set', amount: isNumber ? Number(amount) : amount, type, comment: message }
    setQueue([...queue, { id: now(), string: action }])
    setForm({ ...form, amount: '0', type: '' })
  }
  const submit = async () => {
    try {
      await owner.reply(sendRewards(sendTo, queue, server, course))
    } catch {
      // The queue stays for another try.
      return
    }
    setQueue([])
    setForm(empty)
  }
  const plain = { autoComplete: 'off', autoCorrect: false, autoCapitalize: 'none' } as const
  const row: ViewStyle[] = [styles.row, { gap: 1.6 * u }]
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <AccountCard>
        <View style={row}>
          <TextField
            {...plain}
            label="Send To User"
            placeholder="Send To User"
            value={sendTo}
            onChangeText={write('sendTo')}
            style={styles.name}
          />
          <CourseFlag course={course} height={5.4} />
          <TextField {...plain} label="Course" value={course} onChangeText={setCourse} style={styles.field} />
        </View>
        <TextField label="Message" placeholder="Message" value={message} onChangeText={write('message')} />
        {sendTo !== '' && message !== '' && (
          <>
            {queue.map(({ id, string }, place) => (
              <Panel key={id} style={[...row, { padding: 1.4 * u }]}>
                <Label verbatim style={styles.field}>
                  {`${place + 1}: ${JSON.stringify(string)}`}
                </Label>
                <Button kind="red" text="Remove" onPress={() => setQueue(queue.filter(entry => entry.id !== id))} />
              </Panel>
            ))}
            <View style={row}>
              <SwitchComponent leftTitle="Set" rightTitle="Add" value={isAdd} onValueChange={() => setIsAdd(!isAdd)} />
              <Label color={look.ink}>{'Types: '}</Label>
              {types[isAdd ? 'add' : 'set'].map(name => (
                <SpringWrapper key={name} onPress={() => write('type')(name)}>
                  <Label verbatim weight={800} color={look.frame}>
                    {name}
                  </Label>
                </SpringWrapper>
              ))}
            </View>
            <View style={row}>
              <TextField
                {...plain}
                label="amount"
                placeholder="amount"
                value={amount}
                onChangeText={write('amount')}
                style={styles.field}
              />
              <SwitchComponent leftTitle="string" rightTitle="number" value={isNumber} onValueChange={() => setIsNumber(!isNumber)} />
              <TextField {...plain} label="Type" placeholder="Type" value={type} onChangeText={write('type')} style={styles.field} />
              <Button text="Add" onPress={addReward} />
            </View>
            {queue.length > 0 && <Button kind="green" size="big" text="Send Rewards" onPress={submit} style={styles.send} />}
          </>
        )}
      </AccountCard>
    </ScrollView>
  )
}

export default withGame(fromGame, AdminTools)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  name: { flex: 1.4 },
  send: { alignSelf: 'center' },
})
