import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Panel, useLayout, useTexts } from '../../kit'
import { Blink, Ceremony, Reveal } from '../../kit/motion/Reveal'
import { Coin } from '../../kit/pictures/smallPictures'
import { PlaceLine } from '../../kit/tables/PlaceLine'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { Podium } from '../../kit/tables/Podium'
import type { SeasonWinner } from '../../requests/arenaTables'
import { kindIn } from '../../rules/beasts/beastTexts'
import { splitTopTen } from '../../rules/contests/hallOfFame'
import { openerOf } from '../../rules/modalProps'
import { isSamePlayer } from '../../rules/social/userNames'
import { withCommas } from '../../rules/texts/numberTexts'
import { monthAndDay } from '../../rules/texts/timeTexts'
import type { ServerTime } from '../../rules/values'

const fromGame = props('modalProps', 'username')
const brackets = ['1st', '2nd', '3rd', '4th-5th', '6th-10th'] as const

/** The end of a season: the rewards first, then the ten best, the champion last. */
function ArenaResults({ modalProps, username }: Props<typeof fromGame>) {
  const { u, width } = useLayout()
  const texts = useTexts()
  const { season, date_beginning, date_ending, top_ten, rewards } = openerOf<'arenaResults'>(modalProps)
  const { first, second, third, bottomSeven } = splitTopTen<SeasonWinner>(top_ten)
  const amounts = (rewards ?? {}) as Partial<Record<string, number>>
  const winners = [first, second, third].map(
    row => row && { username: row.username, score: row.rating ?? '', beast: kindIn(row.beast) ?? 'wolf' },
  )
  const day = (time?: ServerTime) => monthAndDay(Number(time), texts)
  const side = { width: width * 0.19 }
  return (
    <Ceremony style={[styles.row, { gap: 1.6 * u }]}>
      <Panel style={[side, styles.cut, { padding: 1.2 * u }]}>
        {/* Their places wait for them from the start. */}
        <View style={[styles.fill, { gap: 0.8 * u }]}>
          {bottomSeven.map(row => (
            <View key={row.username} style={[styles.bed, { borderRadius: 1.6 * u, paddingRight: u }]}>
              <Reveal at={2500} from="left">
                <Blink at={3500}>
                  <PlaceLine place={row.rank} name={row.username} score={row.rating} isOwn={isSamePlayer(row.username, username)} />
                </Blink>
              </Reveal>
            </View>
          ))}
        </View>
      </Panel>
      <View style={[styles.fill, { gap: 1.2 * u }]}>
        <Podium winners={winners} />
        <Panel kind="navy" style={[styles.season, { height: 11 * u }]}>
          <Label size={4.3} weight={900} color={look.gold}>{`Season ${season ?? ''}`}</Label>
          <Label size={3.1}>{`${day(date_beginning)} - ${day(date_ending)}`}</Label>
        </Panel>
      </View>
      <Panel style={[side, styles.cut, { padding: 1.8 * u }]}>
        <Reveal at={500} from="right" style={styles.fill}>
          <Blink at={1500} style={styles.column}>
            <Label size={4.2} weight={900} color={look.gold} align="center">
              {'Rewards'}
            </Label>
            {brackets.map((bracket, place) => (
              <View key={bracket} style={[styles.line, { gap: u }]}>
                {place < 3 && <PlaceMedal place={place + 1} size={5.6} />}
                <Label size={3.6} weight={900} color={look.mist} lines={1} style={styles.fill}>{`${bracket}:`}</Label>
                <Label size={3.6} weight={900}>
                  {withCommas(amounts[bracket])}
                </Label>
                <Coin height={6.2 * u} />
              </View>
            ))}
          </Blink>
        </Reveal>
      </Panel>
    </Ceremony>
  )
}

export default withGame(fromGame, ArenaResults)

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 0, overflow: 'hidden' },
  column: { flex: 1, justifyContent: 'space-evenly' },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  bed: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: look.pill },
  cut: { overflow: 'hidden' },
  season: { alignItems: 'center', justifyContent: 'center' },
})
