import { View, type ViewStyle } from 'react-native'
import { Label, look, Panel, Picture, SpringWrapper, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { RefillingBar } from '../../kit/progress/RefillingBar'
import { now, SECOND } from '../../rules/clock'
import type { PassLevel, SeasonRecord } from '../../rules/rewards/rewardRecords'
import { secondsToDh } from '../../rules/texts/timeTexts'

type Props = { season: SeasonRecord; level: PassLevel } & Pick<TabsProps, 'tab' | 'setTab'>

/** Which season it is, how long it lasts, and how far the next reward is. Back, counters and help lie over it. */
export function SeasonHeader({ season, level, tab, setTab }: Props) {
  const { u, responsiveWidth } = useLayout()
  const secondsLeft = Math.max(0, Math.floor((Number(season.end_date) - now()) / SECOND))
  const title: ViewStyle = {
    ...buttonFace(buttonKinds.purple, u),
    width: responsiveWidth(30),
    height: 14 * u,
    marginTop: -u,
    borderBottomLeftRadius: 2.6 * u,
    borderBottomRightRadius: 2.6 * u,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1.4 * u,
    paddingHorizontal: 1.6 * u,
  }
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'flex-end', marginLeft: responsiveWidth(8.1) }
  return (
    <View style={{ height: 25 * u }}>
      <View style={[row, { alignItems: 'flex-start', gap: 2.6 * u }]}>
        <View style={title}>
          <Picture name="ui/home_page/scroll-icon" size={9 * u} />
          <Label size={6.6} outline lines={1}>
            BRIGHTWAY
          </Label>
        </View>
        <View style={{ alignItems: 'flex-start', paddingTop: 1.4 * u }}>
          <Label size={4.6} outline lines={1}>
            {`Season ${season.id}`}
          </Label>
          <Panel kind="pill" style={{ paddingHorizontal: 1.8 * u, height: 5.4 * u, gap: 0.8 * u }}>
            <Label size={3.2} color={look.mist} lines={1}>
              {'Ends In '}
            </Label>
            <Label size={3.2} weight={800} color={look.gold} lines={1}>
              {secondsToDh(secondsLeft)}
            </Label>
          </Panel>
        </View>
      </View>
      <View style={[row, { flex: 1, gap: responsiveWidth(1), marginRight: responsiveWidth(1.4) }]}>
        <Panel
          kind="navy"
          style={{ flex: 1, height: 8 * u, marginBottom: 1.8 * u, flexDirection: 'row', alignItems: 'center', gap: 1.4 * u }}
        >
          <Label size={4} weight={800} lines={1} style={{ marginLeft: 1.6 * u }}>
            Next Reward
          </Label>
          <Picture name="icons/bw-point" size={5.6 * u} />
          <RefillingBar
            current={level.current}
            total={level.total}
            backgroundColor="#ffc83d"
            textStyle={{ fontSize: 3.6 * u }}
            style={{ flex: 1, width: undefined, height: 5.2 * u, marginRight: 1.6 * u }}
          />
        </Panel>
        <PageTabs texts={['Rewards', 'Quests']} tab={tab} setTab={setTab} width={responsiveWidth(15)} />
      </View>
    </View>
  )
}

type TabsProps = { texts: readonly [string, string]; tab: 0 | 1; setTab: (tab: 0 | 1) => void /** Of one tab, in points. */; width: number }

/** Two tabs that stand on the band below them. */
function PageTabs({ texts, tab, setTab, width }: TabsProps) {
  const { u } = useLayout()
  return (
    <View role="tablist" style={{ flexDirection: 'row', alignItems: 'flex-end' }}>
      {texts.map((text, index) => {
        const isSelected = tab === index
        const color = isSelected ? '#f0a62e' : '#4a37a8'
        const face: ViewStyle = {
          width,
          height: (isSelected ? 9.4 : 8.2) * u,
          borderTopLeftRadius: 2.6 * u,
          borderTopRightRadius: 2.6 * u,
          borderWidth: 0.45 * u,
          borderBottomWidth: 0,
          borderColor: look.ink,
          backgroundColor: color,
          boxShadow: `inset 0 ${0.5 * u}px 0 ${isSelected ? '#ffd98a' : '#8272dc'}`,
          alignItems: 'center',
          justifyContent: 'center',
        }
        return (
          <SpringWrapper key={text} role="tab" selected={isSelected} toValue={0.95} onPress={() => setTab(index as 0 | 1)} myStyle={face}>
            <Label size={3.6} weight={800} outline={isSelected} color={isSelected ? look.white : '#c9c4ea'} lines={1}>
              {text}
            </Label>
          </SpringWrapper>
        )
      })}
    </View>
  )
}
