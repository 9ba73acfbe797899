import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, TextField, useLayout } from '../../kit'
import { useOwner } from '../../platform/owner'
import { doesUserExist } from '../../requests/players'
import { Setting } from './Setting'

const fromGame = props('referral', 'username', 'server', 'setCustom', 'showModal')

/** Who has brought the player here. Once set, it stays. */
function Referrer({ referral, username, server, setCustom, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const owner = useOwner()
  const [referrer, setReferrer] = useState('')
  const [loading, setLoading] = useState(false)

  const submit = async () => {
    const name = referrer.trim()
    if (!name) return alert('Please enter a referrer username.')
    if (name.toLowerCase() === username.toLowerCase()) return alert('You cannot use yourself as a referrer.')
    setLoading(true)
    try {
      if (await owner.reply(doesUserExist({ server }, name))) {
        alert(`Successfully set ${name} to your referrer. Enjoy unlimmited battles with this user!`)
        setCustom('referral', name, 'saveGame')
      } else alert('User does not exist, check username and try again.')
    } catch {
      // The name stays in its field for another try.
    }
    setLoading(false)
  }
  const row = [styles.row, { gap: 1.4 * u }]
  return (
    <Setting sign="icons/people" place={2} title="Referrer">
      {referral ? (
        <View style={row}>
          <Label verbatim size={3.9} weight={800} color={look.ink} lines={1} style={styles.wide}>
            {referral}
          </Label>
          <Button text="Profile" onPress={() => showModal('userProfile', { username: referral, back: 'fullGameOptions' })} />
        </View>
      ) : (
        <View style={row}>
          <TextField label="Referrer" autoCorrect={false} value={referrer} onChangeText={setReferrer} style={styles.wide} />
          <Button kind="deepBlue" text={loading ? 'Loading' : 'Set Referrer'} onPress={submit} />
        </View>
      )}
    </Setting>
  )
}

export default withGame(fromGame, Referrer)

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' }, wide: { flex: 1 } })
