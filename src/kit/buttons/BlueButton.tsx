import type { ReactNode } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { colors, look } from '../colors'
import { useLayout } from '../layout'
import { Spinner } from '../motion/Spinner'
import { Picture } from '../pictures/Picture'
import { Label } from '../texts/Label'
import { Dot } from './Button'
import { buttonFace, buttonKinds } from './buttonLook'
import { SpringWrapper } from './SpringWrapper'

type BlueButtonProps = {
  /** "Loading" shows a spinner; the button can still be pressed. */
  buttonText: string
  onPress?: () => void
  myStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  size?: 'small'
  sound?: string
  /** Shows a chest before the text. */
  image?: boolean
  badge?: boolean
  badgeColor?: string
  finger?: ReactNode
}

/** The plain blue button of lists and dialogues, half as wide as its parent. */
export function BlueButton({ buttonText, onPress, myStyle, textStyle, size, sound, image, badge, badgeColor, finger }: BlueButtonProps) {
  const { u } = useLayout()
  const small = size === 'small'
  const box: ViewStyle = {
    ...buttonFace(buttonKinds.blue, u),
    width: '50%',
    minHeight: (small ? 7 : 9) * u,
    paddingTop: 0.2 * u,
    paddingBottom: 1.1 * u,
    paddingHorizontal: (small ? 0.8 : 1.6) * u,
    borderRadius: 2.6 * u,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: u,
  }
  return (
    <SpringWrapper onPress={onPress} sound={sound} toValue={0.92} myStyle={[box, myStyle]}>
      {buttonText === 'Loading' ? (
        <Spinner size={4} />
      ) : (
        <>
          {image && <Picture name="icons/chest" size={5 * u} />}
          <View style={{ maxWidth: small ? '100%' : '70%', flexShrink: 1 }}>
            <Label size={small ? 2.9 : 3.4} outline align="center" lines={1} style={textStyle}>
              {buttonText}
            </Label>
          </View>
        </>
      )}
      {badge && <Dot color={badgeColor ?? colors.orangeRed} />}
      {finger}
    </SpringWrapper>
  )
}

type CustomButtonProps = {
  buttonText: string
  textStyle?: StyleProp<TextStyle>
  /** Sizes the button. */
  myStyle?: StyleProp<ViewStyle>
  onPress?: () => void
  sound?: string
}

/** A button with gold letters. @public */
export function CustomButton({ buttonText, textStyle, myStyle, onPress, sound }: CustomButtonProps) {
  const { u } = useLayout()
  const box: ViewStyle = {
    ...buttonFace(buttonKinds.deepBlue, u),
    borderRadius: 2.6 * u,
    paddingHorizontal: 1.6 * u,
    paddingBottom: 0.9 * u,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <SpringWrapper onPress={onPress} sound={sound} myStyle={[box, myStyle]}>
      <Label color={look.gold} outline align="center" lines={1} style={textStyle}>
        {buttonText}
      </Label>
    </SpringWrapper>
  )
}
