import { FlatList, StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Beast, CornerButton, Label, look, Panel, useLayout, useTexts } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import type { SeasonWinner } from '../../requests/arenaTables'
import { wholeDate } from '../../rules/texts/timeTexts'
import type { ServerTime } from '../../rules/values'
import type { PastSeason } from './ArenaHallOfFame'
import { ArenaPaper, Cells, type Column, rowLook } from './ArenaPaper'
import { imgOf } from './ArenaTable'
import { PlaceSign } from './PlaceSign'
import { Score } from './Score'

const fromGame = props('showModal')
type Own = { season: PastSeason; setCurrentView: () => void }

const columns: readonly Column[] = [
  { title: 'Username', flex: 3, left: true },
  { title: 'Beast', flex: 1 },
  { title: 'Rating', flex: 1.2 },
  { title: 'Record', flex: 1.2 },
]

/** The ten best of one season. */
export const ArenaSeasons = withGame(fromGame, ({ season, setCurrentView, showModal }: Own & Props<typeof fromGame>) => {
  const { u } = useLayout()
  const texts = useTexts()
  const day = (time: ServerTime) => wholeDate(Number(time), texts)
  const ask = ({ username, beast }: SeasonWinner) =>
    alert(`Go to ${username}'s profile?`, `Would you like to go to ${username}'s profile page?`, [
      { text: 'CANCEL', cancels: true },
      { text: 'GO', onPress: () => showModal('userProfile', { username, item: { current_beast: beast } }) },
    ])
  return (
    <View style={[styles.column, { gap: 1.2 * u }]}>
      <CornerButton sign="back" onPress={setCurrentView} style={{ top: -7.6 * u, left: 0 }} />
      <Panel kind="navy" style={[styles.head, { height: 7.6 * u, paddingHorizontal: 2.4 * u, marginTop: 2.8 * u }]}>
        <Label size={4.2} weight={900} color={look.gold} style={styles.fill}>{`Season ${season.season}`}</Label>
        <Label size={3.6} weight={900}>{`${day(season.date_beginning)} - ${day(season.date_ending)}`}</Label>
        <Label size={3.6} weight={800} align="right" style={styles.fill}>{`Users: ${season.total_users}`}</Label>
      </Panel>
      <ArenaPaper columns={columns}>
        <FlatList
          data={season.top_ten}
          bounces={false}
          keyExtractor={({ username }) => username}
          renderItem={({ item, index }) => (
            <RowButton onPress={() => ask(item)} style={rowLook(index, 8.5 * u, u)}>
              <Cells columns={columns}>
                <View key="name" style={[styles.line, { gap: u }]}>
                  <PlaceSign place={index + 1} />
                  <Label size={3.6} weight={900} color={look.ink} lines={1} verbatim>
                    {item.username}
                  </Label>
                </View>
                <Beast key="beast" beast={imgOf(item) ?? 'wolf'} type="face" size={7 * u} />
                <Label key="rating" size={3.6} weight={900} color={look.ink}>
                  {item.rating}
                </Label>
                <Score key="record" wins={item.wins} losses={item.losses} />
              </Cells>
            </RowButton>
          )}
        />
      </ArenaPaper>
    </View>
  )
})

const styles = StyleSheet.create({
  column: { flex: 1, minHeight: 0 },
  head: { flexDirection: 'row', alignItems: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', minWidth: 0, flexShrink: 1 },
  fill: { flex: 1 },
})
