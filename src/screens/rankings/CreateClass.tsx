import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type GameView } from '../../game/withGame'
import { alert, Button, Label, look, Panel, Picture, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { useOwner } from '../../platform/owner'
import { whyFailed } from '../../requests/ask'
import { createClass } from '../../requests/classes'
import { checkCreateClassName } from '../../rules/social/userNames'
import { ClassField, toClassName, toPassword } from './ClassField'

type Props = Pick<GameView, 'username' | 'language' | 'server' | 'setClass' | 'setScreen'>

const LONGEST_NAME = 16
const SIZE = 100
/** Far away: such a class never ends by itself. */
const EXPIRATION = 9_999_999_999_999
const UNTIL_RANKINGS = 1000

/** What is wrong with a new class, if anything. */
function refusalOf(name: string, password: string, repeated: string): string | undefined {
  if (!checkCreateClassName(name))
    return 'Class name must be between 4-16 characters, must contain at least 1 letter and can only contain letters and numbers'
  if (password.length < 4 || password.length > 16) return 'Password must be 4-16 characters'
  if (password !== repeated) return 'Passwords do not match'
  return undefined
}

export function CreateClass({ username, language, server, setClass, setScreen }: Props) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const { u } = useLayout()
  const [name, setName] = useState('')
  const [password, setPassword] = useState('')
  const [repeated, setRepeated] = useState('')
  const [loading, setLoading] = useState(false)

  const create = async () => {
    const refusal = refusalOf(name, password, repeated)
    if (refusal) return alert(refusal)
    setLoading(true)
    try {
      if (await game.reply(createClass(language, server, name, password, 'basic', SIZE, username, EXPIRATION))) {
        setClass(name)
        owner.after(UNTIL_RANKINGS, () => setScreen('rankings', { classBought: true }))
        return
      }
      alert('Class name already exists.')
    } catch (error) {
      alert(whyFailed(error, 'Please check your internet connection and try again.'))
    }
    setLoading(false)
  }
  return (
    <View style={[styles.fill, styles.row]}>
      <StandingBeast beast="lion" size={28 * u} reverse style={styles.mascot} />
      <Panel
        kind="navy"
        style={[styles.fill, { justifyContent: 'space-between', padding: 2.4 * u, borderWidth: 0.55 * u, borderColor: look.ink }]}
      >
        <View style={[styles.row, styles.middle, { gap: 1.6 * u }]}>
          <Picture name="icons/people" size={8 * u} />
          <Label size={5} weight={900} color={look.gold}>
            Create Class - Basic
          </Label>
        </View>
        <ClassField title="Class Name" value={name} onChange={text => setName(toClassName(text, LONGEST_NAME))} />
        <View style={[styles.row, { gap: 2 * u }]}>
          <ClassField title="Set Password" value={password} onChange={text => setPassword(toPassword(text))} style={styles.fill} />
          <ClassField title="Re-enter password" value={repeated} onChange={text => setRepeated(toPassword(text))} style={styles.fill} />
        </View>
        <Button kind="green" size="big" text="Create Class" loading={loading} onPress={create} style={styles.button} />
      </Panel>
      <StandingBeast beast="griffin" size={28 * u} style={styles.mascot} />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  mascot: { alignSelf: 'flex-end' },
  button: { alignSelf: 'center', width: '56%' },
})
