import { useContext, useEffect, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Picture, Scenery, Tabs, useLayout } from '../../kit'
import { Dot } from '../../kit/buttons/Button'
import { TableTabs } from '../../kit/buttons/TableTabs'
import { TabPage } from '../../kit/frames/TabPage'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import { getMonthlyEventRankings, getWeeklyEventRankings } from '../../requests/events'
import type { EventRow } from '../../rules/contests/rankingRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { EventChallenges } from './EventChallenges'
import { EventOverview } from './EventOverview'
import { EventTable } from './EventTable'
import { placeOf } from './eventColumns'

const fromGame = props(
  'username',
  'classroomMode',
  'weeklyEvent',
  'previousWeeklyEvent',
  'monthlyEvent',
  'previousMonthlyEvent',
  'animateMonthlyEvents',
  'gameScreenProps',
  'setCustom',
  'showModal',
  'layout',
)

/** The rankings of a running event and of the one before it, as far as they are there. */
type Rankings = { current?: EventRow[]; previous?: EventRow[] }

/** The competitions of the week and the month. */
function WeeklyEvents(view: Props<typeof fromGame>) {
  const { username, weeklyEvent, monthlyEvent, setCustom, layout } = view
  const { u, width } = useLayout()
  const [isMonthly, setMonthly] = useState(false)
  const [ofClass, setOfClass] = useState(view.classroomMode)
  const [showChallenges, setShowChallenges] = useState(false)
  const { week, month, readMonth, tryAgain } = useRankings(view)
  const event = isMonthly ? monthlyEvent : weeklyEvent || undefined
  const { current, previous } = isMonthly ? month : week

  const choose = (monthly: boolean) => {
    if (monthly) {
      if (!readMonth()) return console.log('Error, no monthly events set')
      setCustom('animateMonthlyEvents', false)
    }
    setMonthly(monthly)
    setOfClass(false)
    setShowChallenges(false)
  }
  const area: ViewStyle = {
    position: 'absolute',
    left: width * 0.016,
    right: width * 0.016,
    top: 13.6 * u,
    bottom: 1.8 * u,
  }
  const panel: ViewStyle = {
    flexDirection: 'row',
    gap: 1.4 * u,
    padding: 1.4 * u,
  }
  return (
    <>
      <Scenery name="arena" dim={0.1} />
      <TitleRibbon title={event?.title} picture="ui/home_page/weekly-events" />
      <View style={area}>
        <Tabs
          tabs={[
            { text: 'Weekly Event' },
            {
              text: 'Monthly Event ',
              icon: <Picture name="ui/home_page/scroll-icon" size={5 * u} />,
              badge: view.animateMonthlyEvents && <Dot color="red" style={{ right: 1.4 * u, top: 1.2 * u }} />,
            },
          ]}
          selected={isMonthly ? 1 : 0}
          onSelect={index => choose(index === 1)}
        />
        <TabPage style={panel}>
          <View style={{ flex: 3 }}>
            <EventOverview
              isMonthly={isMonthly}
              place={placeOf(current, username)}
              previous={previous}
              showChallenges={showChallenges}
              toggleChallenges={() => {
                setOfClass(false)
                setShowChallenges(!showChallenges)
              }}
            />
          </View>
          <View style={{ flex: 4, gap: 0.6 * u }}>
            {showChallenges ? (
              <EventChallenges />
            ) : (
              <>
                <TableTabs
                  selected={ofClass ? 1 : 0}
                  tabPressHandler={index => setOfClass(index === 1)}
                  textStyle={{ fontSize: 3.3 * u }}
                  style={{ minHeight: 6.4 * u }}
                  layout={layout}
                />
                <EventTable
                  key={`${isMonthly} ${ofClass}`}
                  rows={current}
                  tryAgain={isMonthly ? tryAgain.month : tryAgain.week}
                  type={event?.type ?? ''}
                  isMonthly={isMonthly}
                  ofClass={ofClass}
                />
              </>
            )}
          </View>
        </TabPage>
      </View>
    </>
  )
}

export default withGame(fromGame, WeeklyEvents)

/** Reads the week at once and the month when it is asked for. What fails leaves the rest alone. */
function useRankings(view: Props<typeof fromGame>) {
  const { weeklyEvent, previousWeeklyEvent, monthlyEvent, previousMonthlyEvent, gameScreenProps, setCustom, showModal } = view
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask: askWeek, tryAgain: askWeekAgain } = useAsking()
  const { ask: askMonth, tryAgain: askMonthAgain } = useAsking()
  const [week, setWeek] = useState<Rankings>({})
  const [month, setMonth] = useState<Rankings>({})
  const type = weeklyEvent ? weeklyEvent.type : undefined
  const previousType = previousWeeklyEvent ? previousWeeklyEvent.type : undefined

  // biome-ignore lint/correctness/useExhaustiveDependencies: read anew only when another event has begun.
  useEffect(() => {
    if (!weeklyEvent) return
    const read = async () => {
      const current = await owner.reply(getWeeklyEventRankings(game.state, type))
      setWeek({ current })
      // When these are over, the main menu shows the results.
      setCustom(
        { nextWeeklyEventEnd: Number(weeklyEvent.date_cron_ends), nextMonthlyEventEnd: Number(monthlyEvent.end_time) },
        null,
        'saveGame',
      )
      if (screenOpenerOf<'weeklyEvents'>(gameScreenProps).showHelp) showModal('helpWeeklyEvents')
      if (!previousType) return
      const previous = await owner.reply(getWeeklyEventRankings(game.state, previousType))
      setWeek({ current, previous })
    }
    askWeek(read, () => {})
  }, [type])

  /** False while the game doesn't know of both months. */
  const readMonth = (): boolean => {
    if (!monthlyEvent.type || !previousMonthlyEvent?.type) return false
    if (!month.current?.length) {
      const [type, previousType] = [monthlyEvent.type, previousMonthlyEvent.type]
      askMonth(
        () => getMonthlyEventRankings(game.state, type, previousType),
        ({ currentMonth, previousMonth }) => setMonth({ current: currentMonth, previous: previousMonth }),
      )
    }
    return true
  }
  return { week, month, readMonth, tryAgain: { week: askWeekAgain, month: askMonthAgain } }
}
