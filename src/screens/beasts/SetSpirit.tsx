import { useContext, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Panel, Picture, soundPlayer, useLayout } from '../../kit'
import { OwnBeastContext } from '../../kit/beasts/ownBeast'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { useRemote } from '../../platform/remote'
import { getBeastInfo, getRarityIcon } from '../../rules/beasts/beastInfo'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { beastFields } from '../../rules/beasts/lineupPlaces'
import { openerOf } from '../../rules/modalProps'
import { getBeastsWithoutSpirits, giveSpirit } from './lineupChanges'

const fromGame = props('beasts', ...beastFields, 'modalProps', 'setCustom', 'setScreen', 'showModal', 'hideModal')

/** Lets a spirit enter one of the beasts of its kind. */
function SetSpirit(game: Props<typeof fromGame>) {
  const { beasts, modalProps, setCustom, setScreen, showModal, hideModal } = game
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const own = useContext(OwnBeastContext)
  const { img, spirit, updateSpirits } = openerOf<'setSpirit'>(modalProps)
  const [candidates] = useState(() => (img ? getBeastsWithoutSpirits(beasts, img) : []))

  const add = (beast: BeastRecord) => {
    if (spirit) {
      setCustom(giveSpirit(game, beasts, beast.id, spirit), null, 'saveGame')
      updateSpirits?.()
      soundPlayer.playPoint(null, globalVolume)
    }
    hideModal()
  }

  if (!candidates.length) {
    return (
      <View style={[styles.nobody, { gap: 5 * u }]}>
        <StandingBeast beast={own} size={38 * u} reverse />
        <SpeechBubble side="left" style={styles.says}>
          <Words text={"You don't have a beast that this spirt can enter,"} />
          <View style={[styles.ways, { rowGap: u, marginTop: u }]}>
            <Words text="go trap it in " />
            <Button text="Trap and Explore" onPress={() => setScreen('trapBeast')} />
            <Words text=" or buy it in the " />
            <View style={styles.ways}>
              <Button text="Store" onPress={() => showModal('store')} />
              <Words text="." />
            </View>
          </View>
        </SpeechBubble>
      </View>
    )
  }
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 2 * u }
  return (
    <>
      <View style={row}>
        {['Beast', 'LvL', 'Loyalty', 'Wins', '+'].map((heading, column) => (
          <Cell key={heading} wide={column === 0} text={heading} outline />
        ))}
      </View>
      <FadingScroll contentStyle={{ gap: u, paddingTop: u }}>
        {candidates.map(beast => (
          <Panel key={beast.id} style={[row, { paddingVertical: u }]}>
            <View style={[styles.name, { gap: 1.6 * u }]}>
              <Beast beast={beast.img} type="faceProfile" size={10 * u} />
              <Label size="word" weight={800} lines={1}>
                {getBeastInfo('name', beast.img)}
              </Label>
              <Picture name={getRarityIcon(getBeastInfo('advantage', beast.img))} size={5 * u} />
            </View>
            <Cell text={beast.level} />
            <Cell text={beast.loyalty} />
            <Cell text={beast.won ?? 0} />
            <View style={styles.cell}>
              <Button kind="green" text="ADD" onPress={() => add(beast)} style={{ width: 22 * u, height: 9 * u }} />
            </View>
          </Panel>
        ))}
      </FadingScroll>
    </>
  )
}

export default withGame(fromGame, SetSpirit)

const Cell = ({ text, wide, outline }: { text: string | number; wide?: boolean; outline?: boolean }) => (
  <View style={wide ? styles.name : styles.cell}>
    <Label size={3.8} outline={outline}>
      {text}
    </Label>
  </View>
)

/** Part of what the beast says: its two ways out are buttons within the sentence. */
const Words = ({ text }: { text: string }) => (
  <Label size={4.4} weight={800} color={look.ink}>
    {text}
  </Label>
)

const styles = StyleSheet.create({
  nobody: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  says: { flexShrink: 1 },
  name: { flex: 2, flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1, alignItems: 'center' },
  ways: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
})
