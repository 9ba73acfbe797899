import { View } from 'react-native'
import { Beast, Label, look, Sign, useLayout } from '../../kit'
import { setCommas } from '../../rules/texts/numberTexts'

type GapProps = { amount: number; isAhead: boolean; size?: number; color?: string }

/** How far away somebody is: ahead, or behind. */
export function Gap({ amount, isAhead, size = 3, color = isAhead ? '#1a8029' : '#c9302a' }: GapProps) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <Sign name={isAhead ? 'up' : 'down'} size={size * 0.8} color={color} outline={false} />
      <Label size={size} weight={900} color={color}>
        {setCommas(amount) || 0}
      </Label>
    </View>
  )
}

type RivalProps = { name: string; beast?: string; amount: number; isAhead: boolean }

/** A neighbour in the table, with the way to them. */
export function Rival({ name, beast, amount, isAhead }: RivalProps) {
  const { u } = useLayout()
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: u,
        height: 5.4 * u,
        paddingHorizontal: 1.4 * u,
        borderRadius: 9 * u,
        borderWidth: 0.45 * u,
        borderColor: look.ink,
        backgroundColor: isAhead ? '#3a9a33' : '#c9302a',
      }}
    >
      {!!beast && <Beast beast={beast} type="face" size={5 * u} />}
      <Label size={3} weight={900} verbatim>
        {name}
      </Label>
      <Gap amount={amount} isAhead={isAhead} color={look.white} />
    </View>
  )
}
