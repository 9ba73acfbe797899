import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, TextField, useLayout } from '../../kit'
import { useOwner } from '../../platform/owner'
import { pauseAfter } from '../../requests/ask'
import { Tries } from '../shared/tries'
import { AccountCard } from './AccountCard'
import { submitLogin } from './logins'

const LONGEST_NAME = 200
const LONGEST_PASSWORD = 20

const tries = new Tries(30)

const fromGame = props('server', 'setUserData', 'setScreen', 'hideModal')

/** Logs in by user name from within the game. */
function LogIn({ server, setUserData, setScreen, hideModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const owner = useOwner()
  const [username, setUsername] = useState('')
  const [password, setPassword] = useState('')
  const [loading, setLoading] = useState(false)

  const login = async () => {
    if (!username || !password) return alert('You must enter a value.')
    setLoading(true)
    if (!tries.allow(owner, () => setLoading(false))) return
    try {
      const row = await submitLogin(server, { username: username.toLowerCase(), password })
      if (await setUserData(row)) {
        setScreen('mainMenu')
        hideModal()
      }
    } catch (error) {
      const seconds = pauseAfter(error)
      if (seconds) return tries.wait(seconds, owner, () => setLoading(false))
      alert((error as Error).message)
    }
    setLoading(false)
  }

  const plain = { autoCorrect: false, autoCapitalize: 'none', autoComplete: 'off' } as const
  return (
    <AccountCard>
      <TextField
        {...plain}
        label="Username"
        sign="person"
        placeholder="Username"
        value={username}
        onChangeText={text => setUsername(text.slice(0, LONGEST_NAME))}
      />
      <TextField
        {...plain}
        label="Password"
        sign="lock"
        placeholder="Password"
        secureTextEntry
        value={password}
        onChangeText={text => setPassword(text.slice(0, LONGEST_PASSWORD))}
      />
      <View style={styles.middle}>
        <Button kind="green" size="big" text="Login" loading={loading} onPress={login} style={{ minWidth: 56 * u }} />
      </View>
    </AccountCard>
  )
}

export default withGame(fromGame, LogIn)

const styles = StyleSheet.create({ middle: { alignItems: 'center' } })
