import { type ReactNode, useEffect, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { tell } from '../../platform/tell'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Sign, type SignName } from '../pictures/Sign'
import { Label } from '../texts/Label'
import { buttonFace, buttonKinds } from './buttonLook'
import { SpringWrapper } from './SpringWrapper'

type Props = {
  /** Between the two buttons: a text or a number, or an element. */
  children: ReactNode
  onLess: () => void
  onMore: () => void
  /** A long press: the least and the most. */
  onLeast?: () => void
  onMost?: () => void
  lessDisabled?: boolean
  moreDisabled?: boolean
  /** What it sets, for a screen reader. */
  label: string
  /** What stands between the buttons, where that is a picture. */
  value?: string
  /** Signs of the two buttons. */
  signs?: [less: SignName, more: SignName]
  /** "More" stands on the left. */
  reversed?: boolean
  /** In u. */
  height?: number
  style?: StyleProp<ViewStyle>
}

/** A value with a button on either side. */
export function Stepper(props: Props) {
  const {
    children,
    onLess,
    onMore,
    onLeast,
    onMost,
    lessDisabled,
    moreDisabled,
    label,
    signs = ['minus', 'plus'],
    reversed = false,
    height = 9,
    style,
  } = props
  const { u } = useLayout()
  const value = props.value ?? (typeof children === 'object' ? undefined : String(children))
  const last = useRef(value)
  useEffect(() => {
    if (value && last.current !== value) tell(value)
    last.current = value
  }, [value])
  const button = (more: boolean, onPress: () => void, onLongPress?: () => void, disabled?: boolean) => {
    const isRight = more !== reversed
    const face: ViewStyle = {
      ...buttonFace(disabled ? buttonKinds.grey : buttonKinds.deepBlue, u, { flat: true }),
      [isRight ? 'borderTopRightRadius' : 'borderTopLeftRadius']: 2.6 * u,
      [isRight ? 'borderBottomRightRadius' : 'borderBottomLeftRadius']: 2.6 * u,
      width: Math.max(44, height * u),
      height: height * u,
      alignItems: 'center',
      justifyContent: 'center',
      paddingBottom: 0.6 * u,
    }
    return (
      <SpringWrapper
        onPress={onPress}
        onLongPress={onLongPress}
        disabled={disabled}
        toValue={0.92}
        label={`${label}: ${more ? 'more' : 'less'}`}
        myStyle={face}
      >
        <Sign name={signs[more ? 1 : 0]} size={height * 0.5} color={disabled ? look.quiet : look.white} outline={!disabled} />
      </SpringWrapper>
    )
  }
  const middle: ViewStyle = {
    minWidth: height * u,
    height: height * u,
    paddingHorizontal: 1.4 * u,
    marginHorizontal: -0.55 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
  }
  return (
    <View style={[{ flexDirection: reversed ? 'row-reverse' : 'row' }, style]}>
      {button(false, onLess, onLeast, lessDisabled)}
      <View style={middle}>
        {typeof children === 'object' ? (
          children
        ) : (
          <Label size={height * 0.42} weight={900} lines={1}>
            {children}
          </Label>
        )}
      </View>
      {button(true, onMore, onMost, moreDisabled)}
    </View>
  )
}
