import { type ReactNode, useEffect, useId, useRef, useState } from 'react'
import {
  Animated,
  Easing,
  Modal,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type View,
  type ViewStyle,
} from 'react-native'
import { asOne } from '../../platform/asOne'
import { keepIn } from '../../platform/focus'
import { InWindow } from '../../platform/resting'
import { useNativeDriver, useReducedMotion } from '../motion/easing'
import { useNames } from '../texts/useTexts'
import { TitleId } from './titleId'
import { FieldContext, useLift } from './useLift'

const slides = 320
const fades = 250
type Name = 'zoomIn' | 'zoomOut' | 'fadeIn' | 'fadeOut' | 'slideInUp' | 'slideInDown' | 'slideOutUp' | 'slideOutDown'

export type WindowProps = {
  isVisible: boolean
  children?: ReactNode
  /** Its name for a screen reader, if nothing in it has the `TitleId`. */
  label?: string
  /** Called by a tap beside the content, by Escape and by the back button. */
  onBackdropPress?: () => void
  /** Neither Escape nor the back button closes it. */
  ignoresBack?: boolean
  animationIn?: Name
  animationOut?: Name
  /** Places the content; by default it stands in the middle. */
  style?: StyleProp<ViewStyle>
  backdropColor?: string
  /** Android always dims by half. */
  backdropOpacity?: number
  /** Called when it has gone. */
  onModalHide?: () => void
  supportedOrientations?: ('landscape' | 'portrait')[]
}

/** A window over the screen, which dims behind it. It stays until its way out has ended. */
export function Window(props: WindowProps) {
  const { isVisible, children, onBackdropPress, animationIn = 'slideInUp', animationOut = 'slideOutUp', style } = props
  const still = useReducedMotion()
  const { height } = useWindowDimensions()
  const [shown, setShown] = useState(isVisible)
  const [open] = useState(() => new Animated.Value(0))
  const last = useRef(children)
  if (isVisible && !shown) setShown(true)
  if (isVisible) last.current = children

  const hidden = useRef(props.onModalHide)
  hidden.current = props.onModalHide
  useEffect(() => {
    if (!shown) return
    const name = still ? 'fade' : isVisible ? animationIn : animationOut
    const duration = name.startsWith('slide') ? slides : fades
    const lands = name.startsWith('slide') ? Easing.back(1.1) : Easing.cubic
    const easing = isVisible ? Easing.out(lands) : Easing.in(Easing.cubic)
    const moving = Animated.timing(open, { toValue: isVisible ? 1 : 0, duration, easing, useNativeDriver })
    moving.start(({ finished }) => {
      if (!finished || isVisible) return
      setShown(false)
      hidden.current?.()
    })
    return () => moving.stop()
  }, [isVisible, shown, still, animationIn, animationOut, open])

  const content = useRef<View>(null)
  useEffect(() => (shown ? keepIn(content.current) : undefined), [shown])

  const [lifted, tellField] = useLift()
  const title = useId()
  const names = useNames()
  // There the focus goes to the window itself, and on to what stands in it. Phones have no such thing.
  const spoken = Platform.OS === 'web' && { tabIndex: -1 as const, 'aria-labelledby': title, 'aria-label': names(props.label || 'Message') }
  if (!shown) return null
  const name = still ? 'fadeIn' : isVisible ? animationIn : animationOut
  const dim = Platform.OS === 'android' ? 0.5 : (props.backdropOpacity ?? 0.7)
  const backdrop = { backgroundColor: props.backdropColor ?? 'rgb(32,22,88)', opacity: Animated.multiply(open, dim), ...ownLayer }
  return (
    <Modal
      transparent
      visible
      statusBarTranslucent
      {...spoken}
      navigationBarTranslucent
      supportedOrientations={props.supportedOrientations ?? ['landscape']}
      onRequestClose={() => !props.ignoresBack && onBackdropPress?.()}
    >
      <Animated.View style={[StyleSheet.absoluteFill, backdrop]} />
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={onBackdropPress}
        disabled={!isVisible || !onBackdropPress}
        accessible={false}
        importantForAccessibility="no"
        tabIndex={-1}
      />
      <Animated.View
        ref={content}
        {...asOne}
        style={[styles.content, style, way(name, open, height), !isVisible && styles.leaving, lifted]}
      >
        <InWindow isOpen={isVisible}>
          <TitleId value={title}>
            <FieldContext value={tellField}>{last.current}</FieldContext>
          </TitleId>
        </InWindow>
      </Animated.View>
    </Modal>
  )
}

/** Otherwise browsers now and then paint the darkness twice behind a window that was made smaller. */
const ownLayer = Platform.OS === 'web' && ({ willChange: 'opacity' } as object)

/** Where the content stands while it opens or closes: 0 is away, 1 in place. */
function way(name: Name, open: Animated.Value, height: number): Animated.WithAnimatedObject<ViewStyle> {
  if (name.startsWith('fade')) return { opacity: open }
  if (name.startsWith('zoom')) return { opacity: open, transform: [{ scale: open }] }
  const from = name === 'slideOutUp' || name === 'slideInDown' ? -height : height
  return { transform: [{ translateY: open.interpolate({ inputRange: [0, 1], outputRange: [from, 0] }) }] }
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  // A second press on the button that closed it does nothing.
  leaving: { pointerEvents: 'none' },
})
