import { type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { type LayoutChangeEvent, Platform, Pressable, type StyleProp, View, type ViewStyle } from 'react-native'
import { usePressDelay } from '../../platform/pressDelay'
import { useRemote } from '../../platform/remote'
import { Springing } from '../../platform/springing'
import { now } from '../../rules/clock'
import { useReducedMotion } from '../motion/easing'
import { soundPlayer } from '../sounds/soundPlayer'
import { splitStyle } from '../splitStyle'
import { useNames } from '../texts/useTexts'
import { Inside } from './inside'

type SpringWrapperProps = {
  children?: ReactNode
  onPress?: () => void
  /** Called when the finger comes down again within 400 ms. */
  onDoublePress?: () => void
  onPressIn?: () => void
  onPressOut?: () => void
  onLongPress?: () => void
  /** How far it shrinks under the finger. */
  toValue?: number
  /** The sound of a press: one of four effects, "none", or the click. */
  sound?: string
  disabled?: boolean
  disableAnimation?: boolean
  /** Others lie close around it: it can be pressed only where it is seen, or close to that if it is tiny. */
  exact?: boolean
  /** Dims under the finger instead of shrinking. */
  touchableOpacity?: boolean
  myStyle?: StyleProp<ViewStyle>
  whichKey?: string
  /** What a screen reader calls it. Needed where no text stands inside. */
  label?: string
  /** The label is a player's name or something to learn: it isn't looked up among the interface texts. */
  verbatim?: boolean
  /** Its language, from `useStudied`, if it is something to learn. */
  spokenIn?: object
  /** A group holds others that can be pressed. */
  role?: 'button' | 'tab' | 'switch' | 'checkbox' | 'radio' | 'link' | 'group'
  /** A button beside or around it does the same: a screen reader needs only that one. */
  echoes?: boolean
  selected?: boolean
  checked?: boolean
  busy?: boolean
  /** Can be pressed, and then explains what opens it. */
  locked?: boolean
}

const DOUBLE_PRESS = 400
const SMALLEST = 44
const SMALLEST_EXACT = 24
const effects = ['playPoint', 'playGradeup', 'playLevelUp', 'playCorrect'] as const

/** Whatever can be pressed: it shrinks under the finger, springs back and sounds. */
export function SpringWrapper(props: SpringWrapperProps) {
  const { children, disabled, touchableOpacity, myStyle, whichKey = 'n/a', label, role = 'button', selected, checked, busy, echoes } = props
  const inside = useContext(Inside)
  const isHidden = inside && !echoes
  const { globalVolume } = useRemote()
  const names = useNames()
  const name = label && !props.verbatim ? names(label) : label
  const still = useReducedMotion()
  const [held, setHeld] = useState(false)
  const [missing, setMissing] = useState({ x: 0, y: 0 })
  const touch = useRef({ phase: 'idle' as 'idle' | 'down' | 'up', lastPressIn: 0 }).current

  const dims = touchableOpacity || (still && !props.disableAnimation)
  const shrinks = !dims && !props.disableAnimation
  const { outer, inner } = splitStyle<ViewStyle>(myStyle)

  const pressIn = () => {
    touch.phase = 'down'
    if (props.onDoublePress) {
      const time = now()
      if (time - touch.lastPressIn < DOUBLE_PRESS) props.onDoublePress()
      touch.lastPressIn = time
    }
    setHeld(true)
    props.onPressIn?.()
  }
  const release = () => {
    setHeld(false)
    props.onPressOut?.()
  }
  // Not on every release: a finger that scrolls a list touches its rows as well.
  const sound = () => {
    if (props.sound !== 'none') soundPlayer[effects.find(name => name === props.sound) ?? 'playClick'](null, globalVolume)
  }
  const longPress = () => {
    sound()
    props.onLongPress?.()
  }
  // The toolkit may report a quick release after the press, or not at all when the press closes the screen.
  const pressOut = () => {
    if (touch.phase === 'down') release()
    touch.phase = touch.phase === 'down' ? 'up' : 'idle'
  }
  const press = () => {
    if (touch.phase !== 'up') release()
    touch.phase = 'idle'
    sound()
    props.onPress?.()
  }
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const least = props.exact ? SMALLEST_EXACT : SMALLEST
    const x = Math.max(0, (least - layout.width) / 2)
    const y = Math.max(0, (least - layout.height) / 2)
    if (x !== missing.x || y !== missing.y) setMissing({ x, y })
  }
  const { x, y } = missing
  useEffect(() => {
    if (__DEV__ && isHidden)
      console.error(`"${label ?? 'A button'}" lies in another button: no screen reader reaches it. See "group" and "echoes".`)
  }, [isHidden, label])
  const spoken = echoes
    ? { accessible: false, tabIndex: -1 as const }
    : {
        accessible: role !== 'group',
        ...props.spokenIn,
        role: isHidden && role === 'button' ? ('link' as const) : role,
        'aria-label': name && props.locked ? `${name}, ${names('locked')}` : name,
        ...(Platform.OS === 'web' && role === 'button' ? { 'aria-pressed': selected } : { 'aria-selected': selected }),
        'aria-checked': checked,
        'aria-busy': busy,
      }

  return (
    <Pressable
      key={whichKey}
      {...spoken}
      disabled={disabled}
      unstable_pressDelay={usePressDelay()}
      onPressIn={pressIn}
      onPressOut={pressOut}
      onPress={press}
      onLongPress={props.onLongPress && longPress}
      onLayout={measure}
      hitSlop={{ left: x, right: x, top: y, bottom: y }}
      style={outer}
    >
      {Platform.OS === 'web' && (x > 0 || y > 0) && <View style={{ position: 'absolute', left: -x, right: -x, top: -y, bottom: -y }} />}
      <Springing size={held && shrinks ? props.toValue || 0.85 : 1} style={[filling, inner, held && dims && { opacity: 0.6 }]}>
        <Inside value={!echoes && role !== 'group'}>{children}</Inside>
      </Springing>
    </Pressable>
  )
}

const filling: ViewStyle = { flexGrow: 1, flexShrink: 1 }
