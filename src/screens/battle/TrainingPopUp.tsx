import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, look, Panel, Picture, useLayout } from '../../kit'

const fromGame = props('hideModal')

const offers: readonly (readonly [PictureName, string])[] = [
  ['icons/clock', ' - No timer (Practice with no opponent)'],
  ['icons/shield', ' - No changes in mastery statistics'],
  ['icons/gift', ' - Weekly goals with great rewards '],
  ['icons/target', ' - Option to practice only unmastered words '],
  ['icons/speaker', ' - Practice pronuncation in audio mode '],
]
const modes: readonly (readonly [PictureName, string, string])[] = [
  ['icons/icon-practice', 'Training Mode', ' - Learn by battling exactly the way you want '],
  ['icons/microphone', 'Hands Free', ' - Put the phone down and learn by listening and speaking '],
]

/** What the Training and Hands Free modes of a battle offer. */
function TrainingPopUp({ hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.4 * u }
  return (
    <Frame style={{ width: responsiveWidth(78) }} contentStyle={{ gap: 2.2 * u }}>
      <Panel kind="paper" style={{ paddingVertical: 1.4 * u, paddingHorizontal: 2.4 * u, gap: 0.8 * u }}>
        {offers.map(([picture, text]) => (
          <View key={text} style={row}>
            <Picture name={picture} size={6 * u} />
            <Label verbatim size="text" weight={800} color={look.ink} lines={1} style={{ flex: 1 }}>
              {text}
            </Label>
          </View>
        ))}
      </Panel>
      <View style={{ flexDirection: 'row', gap: 2 * u }}>
        {modes.map(([picture, title, text]) => (
          <Panel key={title} style={{ flex: 1, padding: 1.8 * u, gap: 0.8 * u }}>
            <View style={[row, { justifyContent: 'center' }]}>
              <Picture name={picture} size={7 * u} />
              <Label verbatim size="word" weight={900} align="center">
                {title}
              </Label>
            </View>
            <Label verbatim size="text" weight={700}>
              {text}
            </Label>
          </Panel>
        ))}
      </View>
      <Button kind="green" text="Close" onPress={hideModal} style={{ alignSelf: 'center', width: 34 * u, height: responsiveHeight(12) }} />
    </Frame>
  )
}

export default withGame(fromGame, TrainingPopUp)
