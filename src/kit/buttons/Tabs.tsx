import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { colors, look } from '../colors'
import { useLayout } from '../layout'
import { Sign } from '../pictures/Sign'
import { Label } from '../texts/Label'
import { RowOfTexts } from '../texts/RowOfTexts'
import { useTexts } from '../texts/useTexts'
import { buttonKinds } from './buttonLook'
import { SpringWrapper } from './SpringWrapper'

type Tab = {
  text: string
  /** Pale with a lock, and still pressable. */
  locked?: boolean
  /** The colour of its foot: whether it takes part in the battle. */
  foot?: 'green' | 'red'
  badge?: ReactNode
  /** After the text. */
  icon?: ReactNode
}

type Props = {
  tabs: readonly Tab[]
  selected: number
  onSelect: (index: number) => void
  /** Width of one tab; without it they share the row. Put many tabs into a horizontal ScrollView. */
  tabWidth?: number
  /** They share the row, but none is narrower. */
  tabMinWidth?: number
  /** In u. */
  height?: number
  style?: StyleProp<ViewStyle>
}

/** Tabs that stand on the panel below them: the selected one is paper with a blue rim. */
export function Tabs({ tabs, selected, onSelect, tabWidth, tabMinWidth, height = 8.4, style }: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  return (
    <View role="tablist" style={[{ flexDirection: 'row', alignItems: 'flex-end' }, style]}>
      <RowOfTexts>
        {tabs.map(({ text, locked, foot, badge, icon }, index) => {
          const on = index === selected
          const ink = on ? look.ink : locked ? look.quiet : look.mist
          const tab: ViewStyle = {
            ...(tabWidth === undefined ? { flex: 1, minWidth: tabMinWidth } : { width: tabWidth }),
            height: (height + (on ? 1 : 0)) * u,
            marginRight: index < tabs.length - 1 ? -0.45 * u : 0,
            // A badge lies over the next tab.
            zIndex: badge ? 1 : 0,
            borderTopLeftRadius: 2.6 * u,
            borderTopRightRadius: 2.6 * u,
            borderWidth: 0.45 * u,
            borderBottomWidth: foot ? 0.45 * u : 0,
            borderColor: look.ink,
            backgroundColor: on ? look.paper : locked ? buttonKinds.grey : look.tab,
            boxShadow: on
              ? `inset ${0.8 * u}px ${0.8 * u}px 0 ${colors.buttonColor}, inset ${-0.8 * u}px 0 0 ${colors.buttonColor}`
              : `inset 0 ${0.4 * u}px 0 ${locked ? look.white : look.tabEdge}`,
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'center',
            gap: u,
            paddingHorizontal: 1.4 * u,
            paddingBottom: foot ? 1.6 * u : 0,
          }
          const footStyle: ViewStyle = {
            position: 'absolute',
            left: 0,
            right: 0,
            bottom: 0,
            height: 1.8 * u,
            borderTopWidth: 0.4 * u,
            borderColor: look.ink,
            backgroundColor: foot === 'green' ? '#43ad3b' : '#c9403a',
          }
          return (
            <SpringWrapper key={text} role="tab" selected={on} toValue={0.95} onPress={() => onSelect(index)} myStyle={tab}>
              {locked && (
                <View role="img" aria-label={texts('locked')}>
                  <Sign name="lock" size={3} color={ink} outline={false} />
                </View>
              )}
              <Label size={3.4} weight={800} color={ink} lines={1} align="center">
                {text}
              </Label>
              {icon}
              {foot && <View style={footStyle} />}
              {badge}
            </SpringWrapper>
          )
        })}
      </RowOfTexts>
    </View>
  )
}
