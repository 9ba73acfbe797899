import { View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, look, Panel, Picture, useLayout } from '../../kit'
import { PictureTile } from '../../kit/pictures/PictureTile'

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
const withoutDash = (text: string) => text.replace(/^ - /, '').trim()

/** What the Training and Hands Free modes of a battle offer. */
function TrainingPopUp({ hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <Frame ground="arena" style={{ width: Math.min(responsiveWidth(86), 176 * u) }} contentStyle={{ gap: 2 * u, paddingTop: 7.4 * u }}>
      <View style={{ flexDirection: 'row', gap: 1.4 * u }}>
        {offers.map(([picture, text], place) => (
          <Panel
            key={text}
            kind="paper"
            style={{ flex: 1, alignItems: 'center', gap: 0.9 * u, paddingTop: 1.4 * u, paddingBottom: 2 * u, paddingHorizontal: 0.8 * u }}
          >
            <PictureTile name={picture} place={place} />
            <View style={{ flex: 1, justifyContent: 'center' }}>
              <Label verbatim size={3.1} weight={800} color={look.ink} align="center">
                {withoutDash(text)}
              </Label>
            </View>
          </Panel>
        ))}
      </View>
      <View style={{ flexDirection: 'row', gap: 1.4 * u }}>
        {modes.map(([picture, title, text]) => (
          <Panel
            key={title}
            kind="night"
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
            <Picture name={picture} size={17 * u} />
            <View style={{ flex: 1, gap: 0.4 * u }}>
              <Label verbatim size={5} weight={900} color={look.gold} lines={1}>
                {title}
              </Label>
              <Label verbatim size={3.4} weight={700}>
                {withoutDash(text)}
              </Label>
            </View>
          </Panel>
        ))}
      </View>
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
