import { Linking, Platform, StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, colors, Label, look, useLayout } from '../../kit'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { Character } from '../../kit/pictures/Character'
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
  const small = { fontSize: 2.9 * u }
  const page = { minWidth: 40 * u, minHeight: 7.4 * u }
  return (
    <View style={[styles.middle, { gap: 2.4 * u }]}>
      <View style={styles.pages}>
        <Button kind="pale" text="Terms & Conditions" onPress={() => openPage(termsPage)} textStyle={small} style={page} />
        <Button kind="pale" text="Privacy Policy" onPress={() => openPage(privacyPage)} textStyle={small} style={page} />
      </View>
      <View style={[styles.speech, { gap: 3.4 * u }]}>
        <Character which="Liam" style={{ width: 46 * u, height: 72 * u, marginLeft: -4 * u, marginTop: -14 * u, marginBottom: -17 * u }} />
        <SpeechBubble side="left" style={styles.text}>
          <Label size={3.6} weight={800} color={look.ink}>
            {
              'I want to continue to improve Quillmere, so if you have any suggestions, find any bugs/crashes or just have anything to say, email me at:'
            }
          </Label>
          <Label verbatim size={4.8} weight={900} color={colors.darkBlue} onPress={openEmail} style={{ marginVertical: 0.6 * u }}>
            {address}
            <Label verbatim size={3.6} weight={800} color={look.ink}>
              .
            </Label>
          </Label>
          <Label size="label" color={look.soft}>
            {
              'If you find a bug please include in the email: where exactly the bug happened(what screen exactly), what caused the bug to happen (ie a click or an attack in battle), and what device you are using (ie. Iphone 7s).'
            }
          </Label>
        </SpeechBubble>
      </View>
      <Button kind="green" size="big" text="Email Us Now" onPress={openEmail} style={{ minWidth: 64 * u }} />
    </View>
  )
}

export default withGame(fromGame, ContactUs)

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
  pages: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  speech: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'flex-end' },
  text: { flex: 1, minWidth: 0 },
})
