import { type ReactNode, useContext } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { CourseContext, Label, look, Panel, Point, type ScreenLayout, Sign, SpringWrapper, useLayout } from '../../kit'
import { Coin, CustomCircle } from '../../kit/pictures/smallPictures'
import { loc } from '../../rules/texts/loc'
import { changeToThousands } from '../../rules/texts/numberTexts'

type Props = {
  layout: Pick<ScreenLayout, 'responsiveWidth' | 'responsiveHeight'>
  /** Points and coins alone. */
  half?: boolean
  dimPoints?: boolean
  points: number
  coins: number
  classRank?: number | string | null
  dailyLoginStreak?: number
  setScreen: (key: 'home') => void
  showModal: (key: 'store', props: { coins: 1 }) => void
  style?: StyleProp<ViewStyle>
}

const RANK_BLUE = '#0078d4'
const isRank = (label: string) => label.includes('\n')

/** The player's counters in the top bar. */
export function CountersBar({ layout, half, dimPoints, points, coins, classRank, dailyLoginStreak, setScreen, showModal, style }: Props) {
  const { u } = useLayout()
  const course = useContext(CourseContext)
  const size = 6.6 * u
  // There is no room for both a sign and a name that can be read: points and coins keep their sign, the others their name.
  const isNarrow = layout.responsiveWidth(10) < 78
  const pill = (icon: ReactNode, label: string, value: ReactNode, extra?: ReactNode) => {
    // Nobody has a rank in a class before its first contest.
    const hasValue = value !== undefined && value !== null
    return (
      <Panel
        kind="pill"
        style={{
          width: layout.responsiveWidth(10),
          height: Math.max(layout.responsiveHeight(6), 6.8 * u),
          paddingLeft: isNarrow && isRank(label) ? 2 * u : 0,
          paddingRight: 1.2 * u,
          gap: 0.6 * u,
        }}
      >
        {!(isNarrow && isRank(label)) && <View style={{ marginLeft: -0.6 * u, opacity: hasValue ? 1 : 0.6 }}>{icon}</View>}
        {!isRank(label) && (isNarrow || `${value}`.length > (label.length > 3 ? 2 : 4)) ? (
          <View style={{ flex: 1 }} />
        ) : (
          <Label
            size="top"
            color={hasValue ? look.mist : '#98a5d6'}
            lines={isRank(label) ? 2 : 1}
            align={hasValue ? 'left' : 'center'}
            style={{ flex: 1, lineHeight: Math.max(10, 2.65 * u) }}
          >
            {label}
          </Label>
        )}
        {hasValue && (
          <Label size={3.3} weight={900} style={extra ? { paddingRight: 0.5 * u } : undefined}>
            {value}
          </Label>
        )}
        {extra}
      </Panel>
    )
  }
  const plus: ViewStyle = {
    position: 'absolute',
    right: -2.9 * u,
    width: 4 * u,
    height: 4 * u,
    borderRadius: 4 * u,
    borderWidth: 0.35 * u,
    borderColor: look.ink,
    backgroundColor: '#2f9a3a',
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[{ flexDirection: 'row', justifyContent: 'flex-end', gap: layout.responsiveWidth(0.7) }, style]}>
      {!half && (
        <>
          {pill(<CustomCircle height={size} text="CR" color={RANK_BLUE} />, 'Class\nRank', classRank)}
          {pill(<CustomCircle height={size} text="LS" color={RANK_BLUE} />, 'Login\nStreak', dailyLoginStreak)}
        </>
      )}
      <SpringWrapper onPress={() => setScreen('home')} myStyle={{ opacity: dimPoints ? 0.3 : 1 }}>
        {pill(<Point height={6 * u} />, 'Pts', points)}
      </SpringWrapper>
      <SpringWrapper onPress={() => showModal('store', { coins: 1 })} myStyle={{ marginRight: 2.9 * u }}>
        {pill(
          <Coin height={size} />,
          loc('coinsShort', course),
          changeToThousands(coins),
          <View style={plus}>
            <Sign name="plus" size={2.8} outline={false} />
          </View>,
        )}
      </SpringWrapper>
    </View>
  )
}
