import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Pulse, useLayout, useTexts } from '../../kit'
import { DropIn } from '../../kit/motion/DropIn'
import { Ceremony, Reveal } from '../../kit/motion/Reveal'
import { PlayerTitle } from '../../kit/pictures/PlayerTitle'
import { Podium } from '../../kit/tables/Podium'
import { useAtOpening } from '../../platform/opening'
import { now } from '../../rules/clock'
import { getEventKey, getTypeTitle, getWhichPointsKey } from '../../rules/contests/events'
import { splitTopTen } from '../../rules/contests/hallOfFame'
import { getPosition } from '../../rules/contests/places'
import type { EventRewardEntry, EventRow } from '../../rules/contests/rankingRecords'
import type { SeasonResults } from '../../rules/contests/seasonResults'
import { parseList } from '../../rules/json'
import { openerOf } from '../../rules/modalProps'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { addSuffix, numberWithCommas } from '../../rules/texts/numberTexts'
import { monthAndDay } from '../../rules/texts/timeTexts'
import { LowerPlaces, PlacePrizes } from '../shared/PodiumSides'
import { isPaid, placeOf } from './eventColumns'

const fromGame = props(
  'modalProps',
  'username',
  'titles',
  'previousWeeklyEventRewardCollected',
  'previousMonthlyEventRewardCollected',
  'weeklyEventsReset',
  'monthlyEventsReset',
  'setCustom',
  'setRewards',
  'setOneTimeTitle',
  'showArrival',
  'layout',
)

/** The podium of the week or the month, and what the player's own place has brought. */
function EventResults({ monthly = false, ...game }: Props<typeof fromGame> & { monthly?: boolean }) {
  const { username, setCustom, layout } = game
  const { u } = useLayout()
  const texts = useTexts()
  const [results] = useState(openerOf<'weeklyEventsResults'>(game.modalProps))
  const { type = '', fromWeeklyEvents, next_season_end } = results
  const flag = monthly ? 'previousMonthlyEventRewardCollected' : 'previousWeeklyEventRewardCollected'
  const running = monthly ? game.monthlyEventsReset : game.weeklyEventsReset
  const [runningAtOpening] = useState(running)
  const place = placeOf(parseList<EventRow>(results.top_ten), username)
  const position = getPosition(place)
  const entries = parseList<EventRewardEntry>(results.rewards)
  const [offered, setOffered] = useState(() => (!game[flag] && isPaid(place) ? entries.find(({ key }) => key === position) : undefined))
  const [wonTitle, setWonTitle] = useState<string>()
  const title = game.titles.find(({ id }) => id === wonTitle)

  // The next results are announced once.
  useAtOpening(() => {
    if (fromWeeklyEvents || !next_season_end) return
    setCustom(monthly ? 'nextMonthlyEventEnd' : 'nextWeeklyEventEnd', Number(next_season_end), 'saveGame')
  })

  const collect = () => {
    if (!offered) return
    setOffered(undefined)
    // Once another event has ended the flag is that of its reward.
    game.setRewards(rewardOf(offered), true, running === runningAtOpening ? flag : undefined)
    if (offered.reward === 'beast') game.showArrival()
    const id = monthly ? type : `${type}_weekly`
    if (place === 1 && type && game.setOneTimeTitle(id)) setWonTitle(id)
  }

  const scoreField = monthly ? getEventKey(type) : getWhichPointsKey(type)
  const scoreOf = (row: EventRow) => String(scoreField ? (row[scoreField] ?? 0) : 0)
  const { first, second, third, bottomSeven } = splitTopTen<EventRow>(results.top_ten)
  const winners = [first, second, third].map(row => row && { username: row.username, score: scoreOf(row) })
  return (
    <Ceremony style={{ flex: 1, flexDirection: 'row', gap: 1.6 * u, marginHorizontal: -u, marginBottom: -u }}>
      <LowerPlaces
        rows={bottomSeven.map(row => ({
          place: row.addedRank,
          name: row.username,
          score: scoreOf(row),
          isOwn: row.username === username,
        }))}
      />
      <View style={{ flex: 1, gap: 1.2 * u }}>
        <Podium winners={winners} />
        <Event {...results} title={results.title || getTypeTitle(type)} />
        {(place > 0 || title) && (
          <View style={{ minHeight: 18 * u, alignItems: 'center', justifyContent: 'center', gap: u }}>
            {offered && (
              <Reveal at={100} duration={150} style={{ alignSelf: 'stretch' }}>
                <Pulse growsTo={1.02}>
                  <Button
                    kind="green"
                    text="COLLECT REWARDS"
                    showBadge="red"
                    sound="point"
                    onPress={collect}
                    textStyle={{ fontSize: 4.8 * u }}
                    style={{ minHeight: 10.4 * u }}
                  />
                </Pulse>
              </Reveal>
            )}
            {title && (
              <DropIn>
                <PlayerTitle title={title} layout={layout} style={{ width: 60 * u }} />
              </DropIn>
            )}
            {place > 0 && (
              <Label verbatim size={4} weight={900}>
                {[addSuffix(place), ...(offered ? [offered.title ?? `${numberWithCommas(offered.amount)} ${offered.reward}`] : [])]
                  .map(texts)
                  .join(' - ')}
              </Label>
            )}
          </View>
        )}
      </View>
      <PlacePrizes prizes={entries} own={position} />
    </Ceremony>
  )
}

export default withGame(fromGame, EventResults)

function rewardOf({ reward, amount, details }: EventRewardEntry): RewardItem {
  const own = details && { ...details, id: now() }
  return { type: reward, amount, details: own, ...(reward === 'collar' && { collar: own }) } as RewardItem
}

/** Which event it was, and when. */
function Event({ title, date_beginning, date_ending }: SeasonResults) {
  const { u } = useLayout()
  const texts = useTexts()
  const band: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 2 * u,
    minHeight: 7 * u,
    paddingHorizontal: 1.6 * u,
    borderRadius: 2 * u,
  }
  return (
    <Panel kind="navy" style={band}>
      <Label size={4} weight={900} color={look.gold} lines={1}>
        {title}
      </Label>
      {!!date_beginning && (
        <Label verbatim size={3.2}>
          {[date_beginning, date_ending].map(date => monthAndDay(Number(date), texts)).join(' - ')}
        </Label>
      )}
    </Panel>
  )
}
