import { type Ref, useContext, useRef, useState } from 'react'
import { Platform, type StyleProp, TextInput, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native'
import { textScale } from '../../platform/text'
import { colors, look } from '../colors'
import { FieldContext } from '../frames/useLift'
import { useLayout } from '../layout'
import { Sign, type SignName } from '../pictures/Sign'
import { family } from '../texts/fonts'
import { useTexts } from '../texts/useTexts'

type Props = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInput>
  /** What is to be written here, for a screen reader. */
  label: string
  /** A sign before the text, such as "search". */
  sign?: SignName
  /** Marks what was written as wrong. */
  wrong?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A line, or with `multiline` a box, to write in. It takes what the toolkit's text input takes. */
export function TextField({ label, sign, wrong, style, textStyle, onFocus, onBlur, ...input }: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  const [focused, setFocused] = useState(false)
  const tellField = useContext(FieldContext)
  const whole = useRef<View>(null)
  const box: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: u,
    minHeight: Math.max(36, 8 * u),
    paddingHorizontal: 2.2 * u,
    borderRadius: (input.multiline ? 2 : 9) * u,
    borderWidth: (focused || wrong ? 0.7 : 0.5) * u,
    borderColor: wrong ? look.red : focused ? colors.buttonColor : look.ink,
    backgroundColor: input.editable === false ? '#e4e6f2' : look.white,
    boxShadow: `inset 0 ${0.8 * u}px 0 #dfe3f2`,
  }
  const text: TextStyle = {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingVertical: input.multiline ? 1.4 * u : 0,
    fontFamily: family(700),
    // Below 16 points a phone's browser zooms into the field, and the screen stays shifted.
    fontSize: Platform.OS === 'web' ? Math.max(16, 3.6 * u) : 3.6 * u * textScale(),
    color: look.ink,
    ...(Platform.OS === 'web' && ({ outlineStyle: 'none' } as object)),
  }
  return (
    <View ref={whole} style={[box, style]}>
      {sign && <Sign name={sign} size={4} color="#5b6180" outline={false} />}
      <TextInput
        placeholderTextColor="#5b6180"
        allowFontScaling={false}
        disableFullscreenUI
        {...input}
        placeholder={input.placeholder && texts(input.placeholder)}
        aria-label={texts(label)}
        onFocus={event => {
          setFocused(true)
          tellField(whole.current ?? undefined)
          onFocus?.(event)
        }}
        onBlur={event => {
          setFocused(false)
          tellField(last => (last === whole.current ? undefined : last))
          onBlur?.(event)
        }}
        style={[text, textStyle]}
      />
    </View>
  )
}
