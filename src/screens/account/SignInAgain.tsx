import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, TextField, useLayout } from '../../kit'
import { currentAccount } from '../../platform/identity'
import { useOwner } from '../../platform/owner'
import { pauseAfter } from '../../requests/ask'
import { Tries } from '../shared/tries'
import { AccountCard } from './AccountCard'
import { clipString, sendPasswordResetEmail } from './passwords'

const tries = new Tries(30)

const fromGame = props('server', 'username', 'signInAgain', 'logOut', 'hideModal')

/** The password was changed: with the new one the game goes on, with all that was played meanwhile. */
function SignInAgain({ server, username, signInAgain, logOut, hideModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const owner = useOwner()
  const [password, setPassword] = useState('')
  const [loading, setLoading] = useState(false)

  const enter = async () => {
    if (loading) return
    if (!password) return alert('You must enter a value.')
    setLoading(true)
    const reopen = () => setLoading(false)
    if (!tries.allow(owner, reopen)) return
    try {
      await signInAgain(password)
      hideModal()
    } catch (error) {
      const seconds = pauseAfter(error)
      if (seconds) return tries.wait(seconds, owner, reopen)
      alert((error as Error).message)
    }
    reopen()
  }
  const reset = async () => {
    const account = await currentAccount()
    await sendPasswordResetEmail(server, account?.email ?? '').catch(() => {})
  }
  const leave = () =>
    alert('Are you sure you want to log out?', 'What you have played on this device since your password changed will be lost.', [
      { text: 'LOG OUT', kind: 'red', onPress: () => void logOut(true) },
      { text: 'CANCEL' },
    ])
  return (
    <AccountCard>
      <Label size={4.2} weight={900} color={look.ink}>
        {`${username}, your password has changed. Enter the new one to go on with your game.`}
      </Label>
      <TextField
        label="Password"
        sign="lock"
        placeholder="Enter Password"
        secureTextEntry
        autoCorrect={false}
        autoCapitalize="none"
        value={password}
        onChangeText={text => setPassword(clipString(text))}
        onSubmitEditing={enter}
      />
      <Button kind="green" size="big" text="Enter" loading={loading} onPress={enter} />
      <View style={[styles.ways, { gap: 2 * u }]}>
        <Button kind="pale" text="Log Out" onPress={leave} />
        <Button kind="pale" text="Reset Password (Email)" onPress={reset} />
      </View>
    </AccountCard>
  )
}

export default withGame(fromGame, SignInAgain)

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
})
