import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Button, type ButtonKind, Label, look, Picture, SpringWrapper, useLayout } from '../../kit'

type Props = {
  lines: string[]
  button: string
  icon?: ReactNode
  /** Stands over the lines. */
  picture?: PictureName
  kind?: ButtonKind
  chosen: boolean
  /** The button plays the point sound besides. */
  sound?: 'point'
  /** Larger than the lines around it. */
  largeLine?: number
  onPress: () => void
}

/** One of the answers that stand side by side: some lines over a button. Tile and button do the same. */
export function ChoiceTile({ lines, button, icon, picture, kind = 'blue', chosen, sound, largeLine, onPress }: Props) {
  const { u, height } = useLayout()
  // Tablets have more room below than beside: their tiles are higher, and so is what stands on them.
  const tall = height / (100 * u)
  const growing = Math.min(1.25, tall)
  const tile: ViewStyle = {
    flex: 1,
    gap: 1.8 * u,
    padding: 1.8 * u,
    borderRadius: 3.4 * u,
    borderWidth: (chosen ? 1.1 : 0.55) * u,
    borderColor: chosen ? '#1668d8' : look.ink,
    backgroundColor: chosen ? '#d9f5d2' : look.white,
    boxShadow: `inset 0 ${-0.9 * u}px 0 ${chosen ? '#a9d99c' : '#d5d0e2'}`,
  }
  const box: ViewStyle = {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: (largeLine === undefined ? 1.6 : 1) * tall ** 2 * u,
    padding: 1.6 * u,
    borderRadius: 2.6 * u,
    backgroundColor: chosen ? '#bfe9b2' : '#d6e6ff',
  }
  return (
    <SpringWrapper onPress={onPress} toValue={0.96} role="radio" checked={chosen} myStyle={tile}>
      <View style={box}>
        {/* Long texts take their room from the picture. */}
        {picture && (
          <Picture name={picture} size={Math.min(40, (largeLine === undefined ? 26 : 12) * tall ** 2) * u} style={{ flexShrink: 1 }} />
        )}
        {lines.map((line, place) => (
          <Label
            key={line}
            size={(place === largeLine ? 7 : 4) * growing}
            weight={place === (largeLine ?? 0) ? 900 : 700}
            color={place === (largeLine ?? 0) ? look.ink : look.soft}
            align="center"
            lines={place === largeLine ? 1 : 3}
            style={{ flexShrink: 0 }}
          >
            {line}
          </Label>
        ))}
      </View>
      <Button kind={kind} text={button} icon={icon} sound={sound} onPress={onPress} echoes style={{ minHeight: 11 * u }} />
    </SpringWrapper>
  )
}
