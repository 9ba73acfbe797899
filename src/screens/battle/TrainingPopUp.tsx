import { View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, look, Panel, Picture, useLayout } from '../../kit'
import { PictureTile } from '../../kit/pictures/PictureTile'
import { spellRight } from '../../rules/texts/spelling'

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

/** The picture takes the place of the dash. */
const withoutDash = (text: string) => spellRight(text.replace(/^ - /, '').trim())

/** What the Training and Hands Free modes of a battle offer. */
function TrainingPopUp({ hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <Frame ground="arena" style={{ width: Math.min(responsiveWidth(86), 176 * u) }} contentStyle={{ gap: 2 * u, paddingTop: 7.4 * u }}>
      <Panel kind="paper" style={{ flexDirection: 'row', gap: 1.4 * u, paddingTop: 1.4 * u, paddingBottom: 2 * u, paddingHorizontal: u }}>
        {offers.map(([picture, text], place) => (
          <View key={text} style={{ flex: 1, alignItems: 'center', gap: 0.9 * u }}>
            <PictureTile name={picture} place={place} />
            <View style={{ flexGrow: 1, justifyContent: 'center' }}>
              <Label verbatim size={3.1} weight={700} color={look.soft} align="center">
                {withoutDash(text)}
              </Label>
            </View>
          </View>
        ))}
      </Panel>
      {/* One band: two cards would look like buttons. */}
      <Panel kind="night" style={{ flexDirection: 'row' }}>
        {modes.map(([picture, title, text]) => (
          <View
            key={title}
            style={{
              flex: 1,
              flexDirection: 'row',
              alignItems: 'center',
              gap: 1.6 * u,
              paddingVertical: 1.2 * u,
              paddingLeft: 1.4 * u,
              paddingRight: 2 * u,
            }}
          >
            <Picture name={picture} size={20 * u} />
            <View style={{ flex: 1, gap: 0.4 * u }}>
              <Label verbatim size={5} weight={900} color={look.gold} lines={1}>
                {title}
              </Label>
              <Label verbatim size={3.4} weight={700}>
                {withoutDash(text)}
              </Label>
            </View>
          </View>
        ))}
      </Panel>
      <Button
        kind="green"
        text="Close"
        onPress={hideModal}
        textStyle={{ fontSize: 5 * u }}
        style={{ alignSelf: 'center', width: 40 * u, height: responsiveHeight(12) }}
      />
    </Frame>
  )
}

export default withGame(fromGame, TrainingPopUp)
