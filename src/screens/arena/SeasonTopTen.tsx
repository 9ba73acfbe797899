import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Beast, CornerButton, Label, look, Panel, useLayout, useTexts } from '../../kit'
import { inOrder } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowName } from '../../kit/tables/RowName'
import { Score } from '../../kit/tables/Score'
import type { SeasonWinner } from '../../requests/arenaTables'
import { kindIn } from '../../rules/beasts/beastTexts'
import { isSamePlayer } from '../../rules/social/userNames'
import { wholeDate } from '../../rules/texts/timeTexts'
import type { ServerTime } from '../../rules/values'
import type { PastSeason } from './ArenaHallOfFame'

const fromGame = props('username', 'showModal')
type Own = { season: PastSeason; setCurrentView: () => void }

/** The ten best of one season. */
export const SeasonTopTen = withGame(fromGame, ({ season, setCurrentView, username: own, showModal }: Own & Props<typeof fromGame>) => {
  const { u } = useLayout()
  const texts = useTexts()
  const day = (time: ServerTime) => wholeDate(Number(time), texts)
  const ask = ({ username, beast }: SeasonWinner) =>
    alert(`Go to ${username}'s profile?`, `Would you like to go to ${username}'s profile page?`, [
      { text: 'CANCEL', cancels: true },
      { text: 'GO', onPress: () => showModal('userProfile', { username, item: { current_beast: beast } }) },
    ])
  const columns: Column<SeasonWinner>[] = [
    {
      name: 'name',
      title: 'Username',
      share: 3,
      isLeft: true,
      cell: ({ username }, index, isOwn) => <RowName place={index + 1} name={username} isOwn={isOwn} />,
    },
    { name: 'beast', title: 'Beast', share: 1, cell: ({ beast }) => <Beast beast={kindIn(beast)} type="face" size={7 * u} /> },
    { name: 'rating', title: 'Rating', share: 1.2, cell: ({ rating }) => rating },
    { name: 'record', title: 'Record', share: 1.2, cell: ({ wins, losses }) => <Score wins={wins} losses={losses} /> },
  ]
  return (
    <View style={[styles.column, { gap: 1.2 * u }]}>
      <CornerButton sign="back" onPress={setCurrentView} style={{ top: -7.6 * u, left: 0 }} />
      <Panel kind="navy" style={[styles.head, { height: 7.6 * u, paddingHorizontal: 2.4 * u, marginTop: 2.8 * u }]}>
        <Label size={4.2} weight={900} color={look.gold} style={styles.fill}>{`Season ${season.season}`}</Label>
        <Label size={3.6} weight={900}>{`${day(season.date_beginning)} - ${day(season.date_ending)}`}</Label>
        <Label size={3.6} weight={800} align="right" style={styles.fill}>{`Users: ${season.total_users}`}</Label>
      </Panel>
      <PaperTable
        rows={season.top_ten}
        placeOf={inOrder}
        isOwn={({ username }) => isSamePlayer(username, own)}
        columns={columns}
        height={8.5}
        onPress={ask}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  column: { flex: 1, minHeight: 0 },
  head: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
})
