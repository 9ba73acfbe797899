import type { ReactNode } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { colors, Label, look, type ScreenLayout, SpringWrapper, useLayout } from '..'
import { RowOfTexts } from '../texts/RowOfTexts'
import { Dot } from './Button'

type Props = {
  /** 0 the left tab, 1 the right one. */
  selected: number
  tabPressHandler: (index: 0 | 1) => void
  leftText?: string
  rightText?: string
  /** Take the place of `tabPressHandler`. */
  leftOnPress?: () => void
  rightOnPress?: () => void
  /** A dot, or any other badge. */
  badgeLeft?: ReactNode
  badgeRight?: ReactNode
  leftIcon?: ReactNode
  rightIcon?: ReactNode
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  layout: Pick<ScreenLayout, 'responsiveWidth'>
}

/** Two large tabs that choose a table: the selected one is paper with a blue rim, as all that is chosen. */
export function TableTabs(props: Props) {
  const { selected, tabPressHandler, style, textStyle, layout } = props
  const { u } = useLayout()
  const tab = (index: 0 | 1, text: string, onPress?: () => void, badge?: ReactNode, icon?: ReactNode) => {
    const isOn = selected === index
    const pill: ViewStyle = {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: u,
      minHeight: 7 * u,
      paddingHorizontal: 1.6 * u,
      borderRadius: 2.2 * u,
      ...(isOn && {
        borderWidth: 0.4 * u,
        borderColor: look.ink,
        backgroundColor: look.paper,
        boxShadow: `inset 0 0 0 ${0.6 * u}px ${colors.buttonColor}`,
      }),
    }
    return (
      <SpringWrapper
        role="tab"
        selected={isOn}
        touchableOpacity
        onPress={onPress ?? (() => tabPressHandler(index))}
        myStyle={[pill, style]}
      >
        <Label weight={800} color={isOn ? look.ink : look.mist} lines={1} style={[{ fontSize: layout.responsiveWidth(1.8) }, textStyle]}>
          {text}
        </Label>
        {icon}
        {badge === true ? <Dot color="red" /> : badge}
      </SpringWrapper>
    )
  }
  const trough: ViewStyle = {
    flexDirection: 'row',
    width: '100%',
    padding: 0.5 * u,
    borderRadius: 2.8 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  return (
    <View role="tablist" style={trough}>
      <RowOfTexts>
        <View style={{ width: '50%' }}>
          {tab(0, props.leftText || 'Global Competition', props.leftOnPress, props.badgeLeft, props.leftIcon)}
        </View>
        <View style={{ width: '50%' }}>
          {tab(1, props.rightText || 'Class Competition', props.rightOnPress, props.badgeRight, props.rightIcon)}
        </View>
      </RowOfTexts>
    </View>
  )
}
