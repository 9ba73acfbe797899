import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, look, Picture, Star, useLayout } from '../../kit'
import { trapPrices } from '../../rules/beasts/trapping'
import { openerOf } from '../../rules/modalProps'

const fromGame = props('traps', 'modalProps', 'hideModal')

const upgrades = [
  { upgrade: 'rare', name: 'Rare Trap ', stars: 2, kind: 'blue' },
  { upgrade: 'legendary', name: 'Legendary Trap', stars: 3, kind: 'purple' },
] as const

/** In a battle: a better trap, paid for with traps. The battle itself takes them. */
function UpgradeTrap({ traps, modalProps, hideModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { upgradeTrapAction } = openerOf<'upgradeTrap'>(modalProps)
  const choose = (upgrade: 'rare' | 'legendary') => {
    hideModal()
    upgradeTrapAction?.(upgrade)
  }
  return (
    <Frame ground="forest" style={{ width: 138 * u }} contentStyle={[styles.middle, { gap: 3 * u, padding: 8 * u }]}>
      <Picture name="icons/trap" size={28 * u} />
      <Label size={5.1} outline align="center">
        {'Which would you like to upgrade to?'}
      </Label>
      <View style={[styles.row, { gap: 4 * u }]}>
        {upgrades.map(({ upgrade, name, stars, kind }) => (
          <View key={upgrade} style={[styles.middle, { gap: 1.6 * u }]}>
            <Button
              text={name}
              kind={kind}
              disabled={traps < trapPrices[stars]}
              onPress={() => choose(upgrade)}
              icon={Array.from({ length: stars }, (_, star) => `${upgrade} ${star}`).map(star => <Star key={star} height={3.6 * u} />)}
              style={{ width: 56 * u, height: 12 * u }}
            />
            <Label size={3.8} outline>
              {'Cost: '}
              <Label size={3.8} outline color={look.gold}>
                {trapPrices[stars]}
              </Label>
              {' Traps'}
            </Label>
          </View>
        ))}
      </View>
    </Frame>
  )
}

export default withGame(fromGame, UpgradeTrap)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  middle: { alignItems: 'center' },
})
