import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Panel, useLayout, useTexts } from '../../kit'
import { Ceremony } from '../../kit/motion/Reveal'
import { Podium } from '../../kit/tables/Podium'
import type { SeasonWinner } from '../../requests/arenaTables'
import { kindIn } from '../../rules/beasts/beastTexts'
import { splitTopTen } from '../../rules/contests/hallOfFame'
import { openerOf } from '../../rules/modalProps'
import { monthAndDay } from '../../rules/texts/timeTexts'
import type { ServerTime } from '../../rules/values'
import { LowerPlaces, PlacePrizes } from '../shared/PodiumSides'

const fromGame = props('modalProps')
const brackets = ['1st', '2nd', '3rd', '4th-5th', '6th-10th'] as const

/** The end of a season: the rewards first, then the ten best, the champion last. */
function ArenaResults({ modalProps }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const texts = useTexts()
  const { season, date_beginning, date_ending, top_ten, rewards } = openerOf<'arenaResults'>(modalProps)
  const { first, second, third, bottomSeven } = splitTopTen<SeasonWinner>(top_ten)
  const amounts = (rewards ?? {}) as Partial<Record<string, number>>
  const winners = [first, second, third].map(
    row => row && { username: row.username, score: row.rating ?? '', beast: kindIn(row.beast) ?? 'wolf' },
  )
  const day = (time?: ServerTime) => monthAndDay(Number(time), texts)
  return (
    <Ceremony style={[styles.row, { gap: 1.6 * u }]}>
      <LowerPlaces rows={bottomSeven.map(({ rank, username, rating }) => ({ place: rank, name: username, score: rating }))} />
      <View style={[styles.fill, { gap: 1.2 * u }]}>
        <Podium winners={winners} />
        <Panel kind="navy" style={[styles.season, { height: 11 * u }]}>
          <Label size={4.3} weight={900} color={look.gold}>{`Season ${season ?? ''}`}</Label>
          <Label size={3.1}>{`${day(date_beginning)} - ${day(date_ending)}`}</Label>
        </Panel>
      </View>
      <PlacePrizes title="Rewards" prizes={brackets.map(key => ({ key, reward: 'coins', amount: amounts[key] }))} />
    </Ceremony>
  )
}

export default withGame(fromGame, ArenaResults)

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 0, overflow: 'hidden' },
  fill: { flex: 1, minWidth: 0 },
  season: { alignItems: 'center', justifyContent: 'center' },
})
