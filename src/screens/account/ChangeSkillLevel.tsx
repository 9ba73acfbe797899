import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, useLayout } from '../../kit'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { Character } from '../../kit/pictures/Character'

const fromGame = props('setCustom', 'hideModal', 'showModal')

/** Asks once whether the player has begun with too difficult words. */
function ChangeSkillLevel({ setCustom, hideModal, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  useEffect(() => setCustom('showedChangeSkillLevel', true), [setCustom])
  const button = { size: 'big', style: { flex: 1 } } as const
  return (
    <View style={[styles.middle, { gap: 8 * u }]}>
      <Character which="Lyss" style={{ width: 58 * u, height: 70 * u, marginHorizontal: -8 * u, marginVertical: -8 * u }} />
      <View style={{ width: 100 * u, gap: 3 * u }}>
        <SpeechBubble side="left">
          <Label size={5} weight={900} color={look.ink}>
            {'Is the vocabulary too difficult?'}
          </Label>
          <Label size={3.9} color={look.ink} style={{ marginTop: u }}>
            {
              'You selected a higher starting difficulty, if you are having trouble with the vocabulary, you can change it to a lower level now.'
            }
          </Label>
        </SpeechBubble>
        <View style={[styles.row, { gap: 3 * u }]}>
          <Button {...button} kind="blue" text="NO" onPress={hideModal} />
          <Button {...button} kind="green" text="YES" onPress={() => showModal('fullGameOptions')} />
        </View>
      </View>
    </View>
  )
}

export default withGame(fromGame, ChangeSkillLevel)

const styles = StyleSheet.create({
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row' },
})
