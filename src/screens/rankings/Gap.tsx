import { View } from 'react-native'
import { Label, Sign } from '../../kit'
import { withCommas } from '../../rules/texts/numberTexts'

type GapProps = { amount: number; isAhead: boolean; size?: number; color?: string }

/** How far away somebody is: ahead, or behind. */
export function Gap({ amount, isAhead, size = 3, color = isAhead ? '#1a8029' : '#c9302a' }: GapProps) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <Sign name={isAhead ? 'up' : 'down'} size={size * 0.8} color={color} outline={false} />
      <Label size={size} weight={900} color={color}>
        {withCommas(amount) || 0}
      </Label>
    </View>
  )
}
