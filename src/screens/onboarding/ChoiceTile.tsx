import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Button, Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { darker, lighter } from '../../kit/tones'

/** Each level has its colour, as when the player chooses how hard the battles are. */
const levels = { green: '#2c7a4b', blue: '#2c55b8', purple: '#5b3fb4', grey: '#4a5580' }

type Props = {
  lines: string[]
  button: string
  icon?: ReactNode
  /** Stands over the lines. */
  picture: PictureName
  /** Of the picture, in u. */
  size: number
  level: keyof typeof levels
  chosen: boolean
  /** The button plays the point sound besides. */
  sound?: 'point'
  /** Larger than the lines around it. */
  largeLine?: number
  onPress: () => void
}

/** One of the answers that stand side by side: a card with some lines over a button. Both do the same. */
export function ChoiceTile({ lines, button, icon, picture, size, level, chosen, sound, largeLine, onPress }: Props) {
  const { u, height } = useLayout()
  // Tablets have more room below than beside: their tiles are higher, and so is what stands on them.
  const tall = height / (100 * u)
  const growing = Math.min(1.25, tall)
  /** For two lines, and on narrow screens for three. */
  const room = (tall > 1.1 ? 3 : 2) * 4.6 * growing * u
  const color = levels[level]
  const tile: ViewStyle = {
    flex: 1,
    gap: 1.8 * u,
    padding: 1.8 * u,
    borderRadius: 3.4 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: color,
    boxShadow: [
      `inset 0 ${0.6 * u}px 0 ${lighter(color, 0.35)}`,
      `inset 0 ${-0.9 * u}px 0 ${darker(color, 0.4)}`,
      ...(chosen ? [`0 0 0 ${1.2 * u}px #ffb52e`] : []),
    ].join(', '),
  }
  const texts: ViewStyle = {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: (largeLine === undefined ? 1.6 : 0.6) * tall ** 2 * u,
  }
  const check: ViewStyle = {
    position: 'absolute',
    right: -1.6 * u,
    top: -2 * u,
    width: 8 * u,
    height: 8 * u,
    borderRadius: 8 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#43b53a',
  }
  return (
    <SpringWrapper onPress={onPress} toValue={0.96} role="radio" checked={chosen} myStyle={tile}>
      <View style={texts}>
        {/* Long texts take their room from the picture. */}
        <View style={{ flexGrow: 1, flexShrink: 1, justifyContent: 'center' }}>
          <Picture name={picture} size={Math.min(40, size * tall) * u} style={{ flexShrink: 1 }} />
        </View>
        {lines.map((line, place) => (
          // All answers begin on one line.
          <View key={line} style={largeLine === undefined && place > 0 && { minHeight: room }}>
            <Label
              size={(place === largeLine ? 7 : 4) * growing}
              weight={place === (largeLine ?? 0) ? 900 : 700}
              color={place === largeLine ? look.gold : place === (largeLine ?? 0) ? look.white : look.mist}
              align="center"
              lines={place === largeLine ? 1 : 3}
            >
              {line}
            </Label>
          </View>
        ))}
      </View>
      <Button kind={level} text={button} icon={icon} sound={sound} onPress={onPress} echoes style={{ minHeight: 11 * u }} />
      {chosen && (
        <View style={check}>
          <Sign name="check" size={5} outline={false} />
        </View>
      )}
    </SpringWrapper>
  )
}
