import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Vector } from '../../platform/vector'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Label } from '../texts/Label'
import { Picture } from './Picture'
import { signs } from './signs'

/** `isCounted` as on a `Picture`. */
type SmallProps = { height: number; isCounted?: boolean; style?: StyleProp<ViewStyle> }

/** The player's points. `height` in points. */
export const Point = ({ height, isCounted, style }: SmallProps) => (
  <Picture name="icons/point" isCounted={isCounted} style={[{ height: height * 1.1, width: height * 1.2 }, style]} />
)

export const Coin = ({ height, isCounted, style }: SmallProps) => (
  <Picture name="icons/coins" isCounted={isCounted} style={[{ width: height, height }, style]} />
)

/** A white disc with a black cross: a picture only. @public */
export const Close = ({ height }: { height: number }) => (
  <Vector
    box={[0, 0, 24, 24]}
    width={height}
    height={height}
    shapes={[
      { d: 'M12 1.2a10.8 10.8 0 1 1 0 21.6 10.8 10.8 0 1 1 0-21.6z', fill: look.white, stroke: look.ink, strokeWidth: 2.2 },
      { d: signs.cross, fill: look.ink },
    ]}
  />
)

const full = [
  { d: signs.star, fill: look.ink, stroke: look.ink, strokeWidth: 2.6 },
  { d: signs.star, fill: '#ffcf3f' },
]
const empty = [{ d: signs.star, stroke: '#9fb0ea', strokeWidth: 1.7 }]

/** Won in Play and Learn, or still to win. `height` in points. */
export const Star = ({ height, won = true }: { height: number; won?: boolean }) => (
  <Vector box={[0, 0, 24, 24]} width={height} height={height} shapes={won ? full : empty} style={{ flexShrink: 0 }} />
)

type DiscProps = { height: number; text: string; color: string; style?: StyleProp<ViewStyle> }

/** A coloured disc with a short text. `height` in points. */
export function CustomCircle({ height, text, color, style }: DiscProps) {
  const { u } = useLayout()
  const disc: ViewStyle = {
    width: height,
    height,
    borderRadius: height,
    borderWidth: Math.max(1, 0.4 * u),
    borderColor: look.ink,
    backgroundColor: color,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[disc, style]}>
      <Label outline align="center" style={{ fontSize: height * (text.length > 1 ? 0.42 : 0.5) }}>
        {text}
      </Label>
    </View>
  )
}

export const Xp = ({ height }: { height: number }) => <CustomCircle height={height} text="XP" color={look.red} />
