import { useState } from 'react'
import type { GameView } from '../../game/withGame'
import { alert, Button, Frame, Label, Picture, SpringWrapper, TextField, useLayout } from '../../kit'
import { signOut } from '../../platform/identity'
import { useOwner } from '../../platform/owner'
import { pauseAfter } from '../../requests/ask'
import type { UserRecord } from '../../requests/savedGames'
import { Tries } from '../shared/tries'
import { signIn, submitLogin } from './logins'
import { clipString, sendPasswordResetEmail } from './passwords'

const tries = new Tries(45)

type Props = Pick<GameView, 'server' | 'setUserData' | 'setCustom'> & { username: string; setUsername: (text: string) => void }

/** Takes an e-mail address or a user name. */
export function LogInForm({ server, setUserData, setCustom, username, setUsername }: Props) {
  const { u, responsiveWidth } = useLayout()
  const owner = useOwner()
  const [password, setPassword] = useState('')
  const [loading, setLoading] = useState(false)

  const checkLogin = async () => {
    if (loading) return
    if (!username || !password) return alert('You must enter a value.')
    setLoading(true)
    const row = await signIn(server, username, password).catch(oldCheckLogin)
    if (row) await enter(row)
  }

  /** By user name, for whom the e-mail log-in refused. */
  const oldCheckLogin = async (refusal: unknown): Promise<UserRecord | undefined> => {
    const reopen = () => setLoading(false)
    const isPaused = (error: unknown) => {
      const seconds = pauseAfter(error)
      if (seconds) tries.wait(seconds, owner, reopen)
      return seconds !== undefined
    }
    if (isPaused(refusal) || !tries.allow(owner, reopen)) return undefined
    try {
      return await submitLogin(server, { username: username.toLowerCase(), password })
    } catch (error) {
      if (isPaused(error)) return undefined
      reopen()
      setCustom('showAlert', (error as Error).message || 'Unable to login.')
      return undefined
    }
  }

  // With the player's game this screen is left.
  const enter = async (row: UserRecord) => {
    if (await setUserData(row)) return
    await signOut(server)
    setLoading(false)
  }

  const plain = { autoCorrect: false, autoCapitalize: 'none' } as const
  return (
    <Frame title="Log In" style={{ width: responsiveWidth(58), marginTop: 4 * u }} contentStyle={{ gap: 2.4 * u, paddingTop: 11 * u }}>
      <TextField
        {...plain}
        label="Email or username"
        placeholder="Enter Email/Username"
        keyboardType="email-address"
        value={username}
        onChangeText={text => setUsername(clipString(text))}
      />
      <TextField
        {...plain}
        label="Password"
        placeholder="Enter Password"
        secureTextEntry
        value={password}
        onChangeText={text => setPassword(clipString(text))}
        onSubmitEditing={checkLogin}
      />
      <Button kind="green" size="big" text="Enter" loading={loading} onPress={checkLogin} />
      <SpringWrapper
        onPress={() => void sendPasswordResetEmail(server, username).catch(() => {})}
        myStyle={{ flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: u }}
      >
        <Label weight={800}>{'Reset Password '}</Label>
        <Picture name="icons/envelope" size={6 * u} />
      </SpringWrapper>
    </Frame>
  )
}
