import { Linking, Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { BlueButton, Button, colors, Label, look, Panel, Picture, useLayout } from '../../kit'
import { privacyPage, termsPage } from '../../platform/addresses'
import { remoteConfig } from '../../platform/remoteConfig'
import { interfaceCode } from '../../rules/texts/languageCodes'

/** Nothing is said where a device has no program for it. */
const open = (address: string) => void Linking.openURL(address).catch(() => {})

const fromGame = props('username', 'language')

function ContactUs({ username, language }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const address = remoteConfig.getText('support_email')
  const openEmail = () => {
    const subject = `Feedback from ${username}, on ${Platform.OS} (${language})`
    open(`mailto:${address}?subject=${encodeURIComponent(subject)}`)
  }
  const openPage = (page: string) => open(interfaceCode(language) === 'es' ? `${page}#es` : page)
  const paper: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 4 * u, padding: 3 * u }
  return (
    <View style={[styles.middle, { gap: 4 * u }]}>
      <View style={styles.pages}>
        <BlueButton size="small" buttonText="Terms & Conditions" onPress={() => openPage(termsPage)} myStyle={{ width: 54 * u }} />
        <BlueButton size="small" buttonText="Privacy Policy" onPress={() => openPage(privacyPage)} myStyle={{ width: 54 * u }} />
      </View>
      <Panel kind="paper" style={paper}>
        <Picture name="icons/envelope" size={24 * u} />
        <View style={[styles.text, { gap: 1.4 * u }]}>
          <Label size={3.9} weight={800} color={look.ink}>
            {
              'I want to continue to improve Quillmere, so if you have any suggestions, find any bugs/crashes or just have anything to say, email me at:'
            }
          </Label>
          <Label verbatim size={3.9} weight={900} color={colors.darkBlue} onPress={openEmail}>
            {`${address}.`}
          </Label>
          <Label color="#5b6180">
            {
              'If you find a bug please include in the email: where exactly the bug happened(what screen exactly), what caused the bug to happen (ie a click or an attack in battle), and what device you are using (ie. Iphone 7s).'
            }
          </Label>
        </View>
      </Panel>
      <Button kind="green" size="big" text="Email Us Now" onPress={openEmail} style={{ minWidth: 64 * u }} />
    </View>
  )
}

export default withGame(fromGame, ContactUs)

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
  pages: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  text: { flex: 1 },
})
