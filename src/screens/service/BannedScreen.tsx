import { StyleSheet, View } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { remoteConfig } from '../../platform/remoteConfig'

export default function BannedScreen() {
  const { responsiveHeight, responsiveWidth } = useLayout()
  const text = { fontSize: responsiveHeight(8) }
  return (
    <View style={[styles.screen, { paddingHorizontal: responsiveWidth(6) }]}>
      <Label color={look.ink} weight={900} align="center" style={text}>
        {'This account has been banned.'}
      </Label>
      <Label color={look.ink} align="center" style={text}>
        {`If you feel there was some mistake, email ${remoteConfig.getText('support_email')}`}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: look.paper },
})
