import type { ReactNode } from 'react'
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { Button, type ScreenLayout } from '..'
import { buttonKinds } from './buttonLook'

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

/** Two large tabs that choose a table. */
export function TableTabs(props: Props) {
  const { selected, tabPressHandler, style, textStyle, layout } = props
  const tab = (index: 0 | 1, text: string, onPress?: () => void, badge?: ReactNode, icon?: ReactNode) => (
    <View style={{ width: '50%' }}>
      <Button
        text={text}
        onPress={onPress ?? (() => tabPressHandler(index))}
        role="tab"
        selected={selected === index}
        color={selected === index ? buttonKinds.blue : '#274a9b'}
        showBadge={badge === true && 'red'}
        badge={badge === true ? undefined : badge}
        icon={icon}
        touchableOpacity
        style={style}
        textStyle={[{ fontSize: layout.responsiveWidth(1.8) }, selected !== index && { color: 'rgb(187, 187, 187)' }, textStyle]}
      />
    </View>
  )
  return (
    <View role="tablist" style={{ flexDirection: 'row', width: '100%' }}>
      {tab(0, props.leftText || 'Global Competition', props.leftOnPress, props.badgeLeft, props.leftIcon)}
      {tab(1, props.rightText || 'Class Competition', props.rightOnPress, props.badgeRight, props.rightIcon)}
    </View>
  )
}
