import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, useLayout } from '../../kit'
import { ServicePanel } from './ServicePanel'

const fromGame = props('language', 'setScreen', 'setCustom', 'setLanguages')

/** The device has no voice for the study language yet. */
function InstallLanguage({ language, setScreen, setCustom, setLanguages }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const playWithoutAudio = () => {
    setScreen('mainMenu')
    setCustom('noAudio', true)
  }
  const activate = `ACTIVATE ${language.toUpperCase()} AUDIO`
  const height = 13 * u
  return (
    <ServicePanel beast="skyphoenix">
      <Label size="word" color={look.soft} align="center" style={{ maxWidth: 100 * u }}>
        {'For audio, download the '}
        <Label size="word" weight={900} color={look.ink}>
          {language}
        </Label>
        {' language pack, then press:'}
      </Label>
      <Label size="word" weight={900} color={look.ink} align="center">{`'${activate}'`}</Label>
      <View style={[styles.row, { gap: 2.6 * u }]}>
        <Button kind="pale" text="PLAY WITHOUT AUDIO" onPress={playWithoutAudio} style={{ width: 48 * u, height }} />
        <Button kind="green" text={activate} onPress={() => setLanguages()} style={{ width: 66 * u, height }} />
      </View>
      <Label color={look.soft} align="center" lines={1}>
        {"If it doesn't immediately work after download, "}
        <Label weight={900} color={look.ink}>
          {'try restarting the app'}
        </Label>
        {'.'}
      </Label>
    </ServicePanel>
  )
}

export default withGame(fromGame, InstallLanguage)

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
