import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Point, Sign, SpringWrapper } from '../../kit'
import { PointerFromAbove } from '../../kit/buttons/Pointer'
import type { CollarRecord } from '../../rules/beasts/beastRecords'
import { getCollarImage } from '../../rules/beasts/collars'
import { loc } from '../../rules/texts/loc'
import { changeToThousands } from '../../rules/texts/numberTexts'
import { useCabinRoom } from './useCabinRoom'

type Own = { collarSelected: Partial<CollarRecord>; indexSelected: number; openList: () => void }
const fromGame = props('language', 'points', 'coins', 'potions', 'food', 'collars', 'showModal')

/** The right side of the cabin: the way to all beasts, what the player has in store, and the beast's collar. */
export const CabinStock = withGame(fromGame, ({ collarSelected, indexSelected, openList, ...game }: Own & Props<typeof fromGame>) => {
  const { language, points, coins, potions, food, collars, showModal } = game
  const { u, top, right, slots } = useCabinRoom()
  const cell = (name: string, picture: ReactNode, amount: number) => (
    <View style={[styles.row, { gap: u, height: 6 * u }]}>
      <View style={{ width: 6 * u, alignItems: 'center' }}>{picture}</View>
      <Label size={3.3} color={look.mist} lines={1} style={styles.grow}>
        {`${loc(name, language)}: `}
      </Label>
      <Label size={3.8} weight={900}>
        {changeToThousands(amount)}
      </Label>
    </View>
  )
  const wearsNone = !collarSelected.name
  return (
    <View style={[styles.column, right, { top, bottom: slots.bottom, gap: 2 * u }]}>
      <Button
        text={loc('BEASTS & SPIRITS', language)}
        onPress={openList}
        icon={<Sign name="forward" size={4} />}
        style={{ height: 11 * u }}
      />
      <SpringWrapper onPress={() => showModal('helpCabinRight')} toValue={0.96}>
        <Panel kind="night" style={{ paddingHorizontal: 2.4 * u, paddingVertical: 1.6 * u }}>
          <Label size={4} weight={900} align="center" style={{ marginBottom: 0.6 * u }}>
            {loc('Inventory', language)}
          </Label>
          {cell('Points', <Point height={5 * u} />, points)}
          {cell('Coins', <Picture name="icons/coins" size={5.6 * u} />, coins)}
          {cell('Potions', <Picture name="icons/potion" size={5.6 * u} />, potions)}
          {cell('Food', <Picture name="icons/food" size={5.6 * u} />, food)}
        </Panel>
      </SpringWrapper>
      <Button
        kind="orange"
        text={collarSelected.name || loc('Add a Collar', language)}
        onPress={() => showModal('collars', { slot: indexSelected })}
        iconFront={<Picture name={getCollarImage(collarSelected.name)} size={6.6 * u} />}
        finger={wearsNone && collars.length > 0 && <PointerFromAbove left={-4} top={-8} />}
        style={{ height: 11 * u }}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  column: { position: 'absolute', justifyContent: 'center', pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1, minWidth: 0 },
})
