import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, look, Picture, Star, useLayout } from '../../kit'
import { OnGround } from '../../kit/beasts/StandingBeast'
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
      <View style={styles.middle}>
        <Picture name="ui/light/glow" size={42 * u} style={{ position: 'absolute', top: -5 * u }} />
        <OnGround size={28 * u} wide={0.9}>
          <Picture name="icons/trap" size={28 * u} />
        </OnGround>
      </View>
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
              textStyle={{ fontSize: 3.9 * u }}
              style={{ width: 56 * u, height: 13 * u }}
            />
            <Label size={3.8} outline>
              {'Cost: '}
              <Label size={4.6} outline color={traps < trapPrices[stars] ? '#ff9d94' : look.gold}>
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
