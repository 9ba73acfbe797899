import { useEffect, useState } from 'react'
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Spinner, TextField, useLayout } from '../../kit'
import { currentAccount, signInAgain } from '../../platform/identity'
import { deletePlayer } from '../../requests/players'
import { AccountCard } from './AccountCard'
import { refusalOf, sendPasswordResetEmail, setEmailAndPassword, updatePassword } from './passwords'

const SHORTEST = 6
const LONGEST = 20
const UNTIL_SUCCESS = 500

const fromGame = props(
  'username',
  'language',
  'server',
  'accountCreated',
  'setAchievements',
  'setAccountCreated',
  'deleteUser',
  'hideModal',
  'setCustom',
)
type Given = Props<typeof fromGame> & { game: Game }

/** Gives the player's account an e-mail address and a password, or changes the password. */
function CreateAccount(given: Given) {
  const { username, server, accountCreated, setAchievements, setAccountCreated, hideModal, setCustom } = given
  const [registeredEmail, setRegisteredEmail] = useState<string>()
  const [email, setEmail] = useState('')
  const [oldPassword, setOldPassword] = useState('')
  const [password, setPassword] = useState('')
  const [password1, setPassword1] = useState('')
  const [loading, setLoading] = useState(false)
  const [wasCut, setWasCut] = useState(false)
  useEffect(() => {
    void currentAccount().then(account => setRegisteredEmail(account?.email ?? ''))
  }, [])
  if (registeredEmail === undefined) return <Spinner size={14} style={{ alignSelf: 'center' }} />
  const updates = accountCreated && registeredEmail !== ''

  const submit = async () => {
    if (loading) return
    if (password.length < SHORTEST) return alert('Password minimum of 6 characters.')
    if (password !== password1) return alert('Passwords do not match.')
    if (!updates && !email) return alert('No email found.')
    setLoading(true)
    try {
      if (updates) await updatePassword(server, oldPassword, password)
      else await setEmailAndPassword(server, email, password, username)
    } catch {
      // The player has been told why.
      return
    } finally {
      setLoading(false)
    }
    if (!accountCreated) setAchievements('createAccount')
    setAccountCreated()
    hideModal()
    given.game.after(UNTIL_SUCCESS, () => setCustom('showAlert', 'Success!'))
  }
  const cut = (write: (text: string) => void) => (text: string) => {
    setWasCut(text.length > LONGEST)
    write(text.slice(0, LONGEST))
  }

  return (
    <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'position' : undefined}>
      <AccountCard>
        <Label size={4.2} weight={900} color={look.frame} align="center" lines={1} verbatim>
          {registeredEmail ? `${username} - ${registeredEmail}` : username}
        </Label>
        {updates ? (
          <Field name="Old Password:" secret value={oldPassword} onChange={setOldPassword} />
        ) : (
          <Field name="Email:" isAddress value={email} onChange={setEmail} />
        )}
        <Field name="Password:" secret value={password} onChange={cut(setPassword)} />
        <Field name="Re-type Password:" secret value={password1} onChange={cut(setPassword1)} onSubmit={submit} />
        {wasCut && (
          <Label size="label" weight={800} align="center" color={look.red}>
            {`A password has at most ${LONGEST} characters. The rest was left out.`}
          </Label>
        )}
        <Button
          kind="green"
          size="big"
          text={updates ? 'Update Password' : 'Create Account'}
          loading={loading}
          onPress={submit}
          style={styles.main}
        />
        {registeredEmail !== '' && (
          <Others
            {...given}
            registeredEmail={registeredEmail}
            oldPassword={oldPassword}
            setLoading={setLoading}
            onOther={() => setRegisteredEmail('')}
          />
        )}
      </AccountCard>
    </KeyboardAvoidingView>
  )
}

export default withGame(fromGame, CreateAccount, game => ({ game }))

type FieldProps = {
  name: string
  value: string
  onChange: (text: string) => void
  onSubmit?: () => void
  secret?: boolean
  isAddress?: boolean
}

function Field({ name, value, onChange, onSubmit, secret, isAddress }: FieldProps) {
  const { u } = useLayout()
  return (
    <TextField
      label={name}
      placeholder={name}
      sign={isAddress ? 'letter' : 'lock'}
      value={value}
      onChangeText={onChange}
      onSubmitEditing={onSubmit}
      secureTextEntry={secret}
      keyboardType={isAddress ? 'email-address' : 'default'}
      autoCorrect={false}
      autoCapitalize="none"
      autoComplete="off"
      style={{ minHeight: 10 * u }}
    />
  )
}

type OthersProps = Given & {
  registeredEmail: string
  oldPassword: string
  setLoading: (loading: boolean) => void
  /** The player wants another address. */
  onOther: () => void
}

/** What can be done with an account that has a password. */
function Others({ server, username, deleteUser, registeredEmail, oldPassword, setLoading, onOther }: OthersProps) {
  const { u } = useLayout()
  /** What can't be undone is done for whoever knows the old password. */
  const afterProof = (work: () => unknown) => async () => {
    if (!oldPassword) return alert('First write your old password into the field above.')
    setLoading(true)
    try {
      await signInAgain(server, oldPassword)
    } catch (error) {
      setLoading(false)
      return alert(refusalOf(error, 'Password is not correct.'))
    }
    await work()
    setLoading(false)
  }
  const other = () =>
    alert('Are you sure?', 'Are you sure you want to change your email and password? This cannot be undone.', [
      { text: 'OK', kind: 'blue', onPress: afterProof(onOther) },
      { text: 'Cancel' },
    ])
  const remove = afterProof(() => deletePlayer(server, username, deleteUser))
  const askToRemove = () =>
    alert('Are you sure?', 'Are you sure you want to delete your account forever? This cannot be undone.', [
      { text: 'DELETE', kind: 'red', onPress: remove },
      { text: 'Cancel' },
    ])
  return (
    <View style={[styles.row, styles.others, { gap: 2 * u }]}>
      {Platform.OS === 'ios' && <Button kind="red" text="Delete Account" onPress={askToRemove} />}
      <Button
        kind="deepBlue"
        text="Reset Password (Email)"
        onPress={() => void sendPasswordResetEmail(server, registeredEmail).catch(() => {})}
      />
      <Button kind="deepBlue" text="Set Email & Password" onPress={other} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  others: { justifyContent: 'center' },
  main: { alignSelf: 'center', minWidth: '60%' },
})
