import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { useRemote } from '../../platform/remote'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Spinner } from '../motion/Spinner'
import { Picture } from '../pictures/Picture'
import { Sign } from '../pictures/Sign'
import { soundPlayer } from '../sounds/soundPlayer'
import { Label } from '../texts/Label'
import { useTexts } from '../texts/useTexts'
import { type ButtonKind, buttonFace, buttonKinds, inkOf } from './buttonLook'
import { SpringWrapper } from './SpringWrapper'

type ButtonProps = {
  onPress: () => void
  /** "Loading" shows a spinner and takes no presses. */
  text?: string
  textLineTwo?: string
  /** Stands in place of the text. */
  customText?: ReactNode
  textStyle?: StyleProp<TextStyle>
  kind?: ButtonKind
  /** Big: the main action of a screen. */
  size?: 'big' | 'small'
  /** A background colour of its own instead of a kind. */
  color?: string
  /** A picture stretched over the whole button instead of a drawn face. */
  source?: PictureName
  flip?: boolean
  style?: StyleProp<ViewStyle>
  /** Before the text. */
  iconFront?: ReactNode
  /** After the text. */
  icon?: ReactNode
  finger?: ReactNode
  /** A `Badge`, or anything else that lies over the button. */
  badge?: ReactNode
  /** The colour of a plain dot at the top right corner. */
  showBadge?: string | null | false
  showBadgeStyle?: StyleProp<ViewStyle>
  /** A second sound on a press: "point", or any other value for the click. */
  sound?: string
  disabled?: boolean
  /** Spins, but keeps its colour and takes no presses. */
  loading?: boolean
  /** Pale with a lock, and still pressable: it explains itself. */
  locked?: boolean
  onLongPress?: () => void
  disableAnimation?: boolean
  touchableOpacity?: boolean
  /** What a screen reader says where the text alone doesn't tell. */
  label?: string
  role?: 'button' | 'tab'
  selected?: boolean
  /** See `SpringWrapper`. */
  echoes?: boolean
}

export function Button(props: ButtonProps) {
  const { text, textLineTwo, kind = 'blue', size = 'small', source, disabled, locked, style, sound, label, onPress } = props
  const { u } = useLayout()
  const texts = useTexts()
  const { globalVolume } = useRemote()
  const [pressed, setPressed] = useState(false)
  const loading = props.loading || text === 'Loading'
  // Another language may share the words out otherwise.
  const [lineOne, lineTwo] = textLineTwo === undefined ? [text] : texts(`${text}\n${textLineTwo}`).split('\n')
  const spins = loading || props.customText === 'Loading'
  const big = size === 'big'
  const color = (disabled && !loading) || locked ? buttonKinds.grey : (props.color ?? buttonKinds[kind])
  const ink = inkOf(color)
  const box: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: u,
    minHeight: (big ? 13 : 9) * u,
    paddingHorizontal: 1.6 * u,
    paddingTop: 0.2 * u,
    // Grey buttons have no lip.
    paddingBottom: (color === buttonKinds.grey ? 0.2 : 1.1) * u,
  }
  const drawn: ViewStyle = source ? {} : { ...buttonFace(color, u, { pressed }), borderRadius: (big ? 3.4 : 2.6) * u }
  const press = () => {
    onPress()
    if (sound) (sound === 'point' ? soundPlayer.playPoint : soundPlayer.playClick)(null, globalVolume)
  }
  const written = (words: ReactNode) =>
    typeof words !== 'string' && typeof words !== 'number' ? (
      words
    ) : (
      <Label size={big ? 6 : 3.4} color={ink ?? look.white} outline={!ink} weight={900} align="center" lines={1} style={props.textStyle}>
        {words}
      </Label>
    )

  return (
    <SpringWrapper
      onPress={press}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      onLongPress={props.onLongPress}
      toValue={0.92}
      disabled={disabled || loading}
      busy={spins}
      role={props.role}
      selected={props.selected}
      echoes={props.echoes}
      disableAnimation={props.disableAnimation}
      touchableOpacity={props.touchableOpacity}
      locked={locked}
      label={label ?? (spins ? 'Loading' : locked ? text : undefined)}
      myStyle={[box, drawn, style, loading && styles.loading]}
    >
      {source && <Picture name={source} fit="fill" flip={props.flip} style={StyleSheet.absoluteFill} />}
      {!source && !pressed && !loading && color !== buttonKinds.grey && <Highlight corner={cornerOf(StyleSheet.flatten([drawn, style]))} />}
      {spins ? (
        <Spinner size={big ? 7 : 4.6} color={ink ?? look.white} />
      ) : (
        <>
          {locked && <Sign name="lock" size={big ? 5 : 3.6} color={ink} outline={false} />}
          {props.iconFront}
          {props.customText !== undefined
            ? written(props.customText)
            : text !== undefined && (
                <View style={styles.lines}>
                  {written(lineOne)}
                  {lineTwo !== undefined && written(lineTwo)}
                </View>
              )}
          {props.icon}
        </>
      )}
      {props.finger}
      {props.badge}
      {props.showBadge ? <Dot color={props.showBadge} style={props.showBadgeStyle} /> : null}
    </SpringWrapper>
  )
}

/** The radius of a button's corners: a round one asks for more than there is room for. */
const cornerOf = ({ borderRadius, width, height }: ViewStyle): number =>
  Math.min(...[Number(borderRadius), Number(width) / 2, Number(height) / 2].filter(Number.isFinite))

/** The small light on a button's upper left corner. It follows the bend, whose radius it is told in points. */
export function Highlight({ corner }: { corner?: number }) {
  const { u } = useLayout()
  const beside = 0.29 * (corner ?? 2.6 * u)
  const light: ViewStyle = {
    position: 'absolute',
    left: beside,
    top: beside - 0.15 * u,
    width: 1.5 * u,
    height: 0.7 * u,
    borderRadius: u,
    backgroundColor: look.white,
    opacity: 0.9,
    transform: [{ rotate: '-32deg' }],
    pointerEvents: 'none',
  }
  return <View style={light} />
}

export function Dot({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const size = 3.4 * u
  const dot: ViewStyle = {
    position: 'absolute',
    right: -0.3 * size,
    top: -0.3 * size,
    width: size,
    height: size,
    borderRadius: size,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: color === 'red' ? look.red : color === 'gold' ? look.yellow : color,
    zIndex: 5,
    pointerEvents: 'none',
  }
  return <View style={[dot, style]} />
}

const styles = StyleSheet.create({
  lines: { flexShrink: 1, minWidth: 0, alignItems: 'center' },
  loading: { opacity: 0.75 },
})
