import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lockWith, opensLock } from '../../game/parentalLock'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, TextField, useLayout } from '../../kit'
import { Setting, SwitchSetting } from './Setting'

const SHORTEST = 3

const fromGame = props(
  'parentalControlsPassword',
  'showChat',
  'showPrivateMessages',
  'blockedUsers',
  'addToBlockedUsers',
  'setParentalControls',
)

/** Who may talk with the player. The password is asked for each time the options are opened. */
function ParentalControls(game: Props<typeof fromGame>) {
  const { parentalControlsPassword: lock, showChat, showPrivateMessages, setParentalControls } = game
  const [opened, setOpened] = useState('')
  // The account's own password may come from another device while these options are open.
  const loggedIn = opened !== '' && opened === lock

  const submit = async (password: string) => {
    if (lock && !(await opensLock(password, lock))) return alert('Incorrect Password.')
    if (!lock && password.length < SHORTEST) return alert('Password needs to be at last 3 characters long.')
    const own = lock || (await lockWith(password))
    if (!lock) setParentalControls({ parentalControlsPassword: own })
    setOpened(own)
    alert('Success!')
  }
  const flip = (name: 'showChat' | 'showPrivateMessages', value: boolean) => () => {
    if (lock && !loggedIn) return alert('Use parental control password first to change setup.')
    setParentalControls({ [name]: !value })
  }
  return (
    <>
      <Login hasLock={!!lock} loggedIn={loggedIn} onSubmit={submit} />
      <SwitchSetting
        sign="icons/chat"
        place={1}
        title="Chat"
        help="Toggle this off if you don't want you or your child to see or be able to participate in public chatrooms."
        value={showChat}
        onChange={flip('showChat', showChat)}
      />
      <SwitchSetting
        sign="icons/envelope"
        place={2}
        title="Private Messages"
        help="Toggle this off if you don't want you or your child to be able to send or receive private messages."
        value={showPrivateMessages}
        onChange={flip('showPrivateMessages', showPrivateMessages)}
      />
      <UnblockUsers {...game} />
    </>
  )
}

export default withGame(fromGame, ParentalControls)

type LoginProps = { hasLock: boolean; loggedIn: boolean; onSubmit: (password: string) => Promise<void> }

function Login({ hasLock, loggedIn, onSubmit }: LoginProps) {
  const { u } = useLayout()
  const [password, setPassword] = useState('')
  const [isChecking, setChecking] = useState(false)
  const title = hasLock ? 'PC Login' : 'Create Password'
  if (loggedIn) return <Setting sign="icons/key" place={0} title={title} help="Logged In" />
  const submit = () => {
    if (isChecking) return
    setChecking(true)
    void onSubmit(password).finally(() => setChecking(false))
  }
  return (
    <Setting
      sign="icons/key"
      place={0}
      title={title}
      help={
        hasLock
          ? 'Log into your parental control account to change the following values.'
          : 'Set a parental control password to be able to change the following values'
      }
    >
      <View style={[styles.row, { gap: 1.4 * u }]}>
        <TextField
          label="Password"
          secureTextEntry
          autoCorrect={false}
          autoCapitalize="none"
          autoComplete="off"
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={submit}
          style={styles.field}
        />
        <Button text={hasLock ? 'Login' : 'Set Password'} onPress={submit} loading={isChecking} />
      </View>
    </Setting>
  )
}

function UnblockUsers({ blockedUsers, addToBlockedUsers }: Pick<Props<typeof fromGame>, 'blockedUsers' | 'addToBlockedUsers'>) {
  const { u } = useLayout()
  const [blocked, setBlocked] = useState(() => Object.keys(blockedUsers).filter(name => blockedUsers[name]))
  const unblock = (name: string) => {
    addToBlockedUsers(name, true)
    setBlocked(blocked.filter(other => other !== name))
  }
  return (
    <Setting sign="icons/people" place={3} title="Unblock Users">
      <View style={[styles.names, { gap: 1.4 * u }]}>
        {blocked.map(name => (
          <Button
            key={name}
            kind="pale"
            label={`Unblock ${name}`}
            customText={
              <Label verbatim weight={900} color="#2a1a3a">
                {name}
              </Label>
            }
            onPress={() => unblock(name)}
          />
        ))}
      </View>
    </Setting>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  names: { flexDirection: 'row', flexWrap: 'wrap' },
  field: { flex: 1 },
})
