import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, useLayout } from '../../kit'
import { AccountCard } from './AccountCard'

const fromGame = props('showModal')

/** Without a password the whole game can be lost. */
function NoPasswordYet({ showModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const size = responsiveHeight(15.5)
  const disc: ViewStyle = { width: size, height: size, borderRadius: size, borderWidth: 0.9 * u, borderColor: look.ink }
  return (
    <AccountCard>
      <View style={[styles.row, { gap: 3 * u }]}>
        <View style={[disc, styles.disc]}>
          <Label size={10} outline>
            {'!'}
          </Label>
        </View>
        <Label size={5.6} weight={900} color={look.ink} style={styles.warning}>
          {'You Are In Danger of Losing All Game Progress'}
        </Label>
      </View>
      <Button
        kind="green"
        size="big"
        text="Set Password"
        onPress={() => showModal('createAccount')}
        style={[styles.main, { width: Math.max(responsiveWidth(28), 54 * u), height: responsiveHeight(18) }]}
      />
    </AccountCard>
  )
}

export default withGame(fromGame, NoPasswordYet)

const styles = StyleSheet.create({
  main: { alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: look.red },
  warning: { flexShrink: 1 },
})
