import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { deletePlayer } from '../../requests/players'

const fromGame = props('curBeast', 'username', 'server', 'accountCreated', 'loadingLogOut', 'logOut', 'deleteUser', 'hideModal')

/** Without a password nobody gets back into the game, so then the account can only be deleted. */
function LogOut({ curBeast, username, server, accountCreated, loadingLogOut, logOut, deleteUser, hideModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const [deleting, setDeleting] = useState(false)
  const loading = loadingLogOut || deleting

  const remove = async () => {
    setDeleting(true)
    await deletePlayer(server, username, deleteUser)
    setDeleting(false)
  }
  const leave = () => {
    if (accountCreated) {
      alert(
        'Is your password written down?',
        'Make sure you know your password before logging out or you will lose all progress. If you do not remember your password, set a new password in the menu BEFORE logging out. Are you sure you want to log out?',
        [{ text: 'LOG OUT', kind: 'red', onPress: () => void logOut() }, { text: 'CANCEL' }],
      )
      return
    }
    alert(
      'You will lose all progress!',
      'You have not set a password for your account! If you logout now you will lose everything. Are you sure you want to proceed?',
      [{ text: 'DELETE ACCOUNT', kind: 'red', onPress: remove }, { text: 'CANCEL' }],
    )
  }

  const button = { size: 'big', loading, style: { width: 48 * u } } as const
  return (
    <View style={[styles.middle, { gap: 2.6 * u }]}>
      <StandingBeast beast={curBeast.img} size={38 * u} />
      <Label size="title" outline align="center">
        {'Are you sure you want to log out?'}
      </Label>
      <View style={[styles.row, { gap: 6 * u }]}>
        <Button {...button} kind="blue" text="NO" onPress={hideModal} />
        <Button {...button} kind="red" text="YES" onPress={leave} />
      </View>
    </View>
  )
}

export default withGame(fromGame, LogOut)

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
  row: { flexDirection: 'row' },
})
