import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, Picture, useLayout } from '../../kit'
import { Vector } from '../../platform/vector'

type Props = {
  percent: number
  /** In points. */
  radius: number
  /** Of the part that is reached. */
  color: string
  /** Above the chest: the time or the wins. */
  text?: string
  /** Tells what fills it. */
  sign: PictureName
}

const [MIDDLE, RING] = [50, 41]

/** A part of the ring, clockwise from the top. */
function arc(percent: number): string {
  const angle = (Math.min(99.99, Math.max(0, percent)) / 100) * 2 * Math.PI
  const [x, y] = [MIDDLE + RING * Math.sin(angle), MIDDLE - RING * Math.cos(angle)]
  return `M${MIDDLE} ${MIDDLE - RING}A${RING} ${RING} 0 ${percent > 50 ? 1 : 0} 1 ${x.toFixed(2)} ${y.toFixed(2)}`
}

const circle = (radius: number) =>
  `M${MIDDLE - radius} ${MIDDLE}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0z`

/** A chest in a ring that fills. */
export function ChestRing({ percent, radius, color, text, sign }: Props) {
  const { u } = useLayout()
  const size = 2 * radius
  const ring = [
    { d: circle(47), fill: look.pill },
    ...(percent > 0 ? [{ d: arc(percent), stroke: color, strokeWidth: 12 }] : []),
    { d: circle(48), stroke: look.ink, strokeWidth: 3.6 },
    { d: circle(35), fill: look.paper, stroke: look.ink, strokeWidth: 2.4 },
  ]
  const disc: ViewStyle = {
    position: 'absolute',
    right: -3.6 * u,
    bottom: -0.8 * u,
    width: 8.6 * u,
    height: 8.6 * u,
    borderRadius: 9 * u,
    borderWidth: 0.7 * u,
    borderColor: look.white,
    backgroundColor: look.navy,
    boxShadow: `0 0 0 ${0.5 * u}px ${look.ink}`,
  }
  return (
    <View style={[styles.middle, { width: size, height: size }]}>
      <Vector box={[0, 0, 100, 100]} width={size} height={size} shapes={ring} style={StyleSheet.absoluteFill} />
      {text !== undefined && (
        <Label
          weight={900}
          color={look.ink}
          lines={1}
          style={{ fontSize: size * (text.length > 4 ? 0.138 : 0.18), marginTop: -size * 0.05 }}
        >
          {text}
        </Label>
      )}
      <Picture name="icons/chest" size={size * (text === undefined ? 0.5 : 0.37)} />
      <View style={[styles.middle, disc]}>
        <Picture name={sign} size={5.8 * u} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } })
