import { View } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Label, look, SpringWrapper, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { isAllNumbers } from '../../rules/texts/numberTexts'

type Props = Pick<GameView, 'class' | 'showModal'>

/** Above the tables of a class: invites a player without a class made by players to create one. */
export function ClassAd({ class: className, showModal }: Props) {
  const { u } = useLayout()
  if (!isAllNumbers(className)) return null
  const box = { ...buttonFace(buttonKinds.blue, u), borderRadius: 2.6 * u, paddingVertical: 1.2 * u, paddingHorizontal: 2 * u }
  return (
    <View style={{ alignItems: 'center', paddingVertical: 1.2 * u }}>
      <SpringWrapper onPress={() => showModal('createClass')} toValue={0.95} myStyle={{ ...box, width: '60%', alignItems: 'center' }}>
        <Label size={3} lines={2} outline weight={800} align="center">
          Want to compete against your friends here?
        </Label>
        <Label size={3.4} lines={1} outline weight={900} align="center" color={look.gold}>
          CLICK HERE to create a class.
        </Label>
      </SpringWrapper>
    </View>
  )
}
