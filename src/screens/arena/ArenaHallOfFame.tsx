import { useEffect, useState } from 'react'
import { FlatList, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Label, look, Panel, Picture, Rays, Spinner, useLayout, useTexts } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { RowButton } from '../../kit/buttons/RowButton'
import { useOwner } from '../../platform/owner'
import { type ArenaSeason, getArenaHallOfFame, type SeasonWinner } from '../../requests/arenaTables'
import { getWinnerData } from '../../rules/contests/hallOfFame'
import { monthAndYear } from '../../rules/texts/timeTexts'
import { ArenaPaper, Cells, type Column, rowLook } from './ArenaPaper'
import { ArenaSeasons } from './ArenaSeasons'
import { imgOf } from './ArenaTable'
import { Score } from './Score'

const fromGame = props('server', 'language')

export type PastSeason = Omit<ArenaSeason, 'top_ten'> & { top_ten: SeasonWinner[] }
type Legends = { seasons: PastSeason[]; winners: ReturnType<typeof getWinnerData>['winnersArray'] }

function sortOut(seasons: ArenaSeason[]): Legends {
  const { array, winnersArray: winners } = getWinnerData(seasons)
  return { seasons: array.filter((season): season is typeof season & PastSeason => !!season.top_ten?.length), winners }
}

/** Who won the arena most often, and every season that is over. */
export function ArenaHallOfFame(game: Props<typeof fromGame>) {
  const { u, width } = useLayout()
  const owner = useOwner()
  const [legends, setLegends] = useState<Legends>()
  const [currentView, setCurrentView] = useState<PastSeason>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening.
  useEffect(() => {
    owner.reply(getArenaHallOfFame(game)).then(
      seasons => seasons.length > 0 && setLegends(sortOut(seasons)),
      () => {},
    )
  }, [])
  if (currentView) return <ArenaSeasons season={currentView} setCurrentView={() => setCurrentView(undefined)} />
  return (
    <View style={[styles.row, { gap: 1.6 * u }]}>
      <Panel style={[styles.winners, { width: width * 0.225, padding: 0.8 * u, gap: 0.8 * u }]}>
        <View style={[styles.cup, { height: 24 * u, borderRadius: 2 * u }]}>
          <Rays size={90 * u} opacity={0.24} style={{ position: 'absolute' }} />
          <Picture name="ui/trophy" size={22 * u} />
        </View>
        {legends ? (
          <ScrollView bounces={false} contentContainerStyle={{ gap: 0.8 * u }}>
            {legends.winners.map(({ username, wins }, place) => (
              <Winner key={username} username={username} wins={wins} place={place + 1} />
            ))}
          </ScrollView>
        ) : (
          <Spinner size={9} style={styles.waiting} />
        )}
      </Panel>
      <ArenaPaper columns={columns} isLoading={!legends}>
        <FlatList
          data={legends?.seasons}
          bounces={false}
          keyExtractor={({ season }) => String(season)}
          renderItem={({ item, index }) => <Season season={item} index={index} onPress={setCurrentView} />}
        />
      </ArenaPaper>
    </View>
  )
}

export default withGame(fromGame, ArenaHallOfFame)

function Winner({ username, wins, place }: { username: string; wins: number; place: number }) {
  const { u } = useLayout()
  const line: ViewStyle = {
    height: 7.4 * u,
    borderRadius: 1.6 * u,
    paddingHorizontal: 1.2 * u,
    gap: 0.6 * u,
    backgroundColor: place === 1 ? '#a8741b' : look.pill,
  }
  return (
    <View style={[styles.line, line]}>
      <Label size={3.4} weight={900} color={look.mist}>{`${place}. `}</Label>
      <Label size={3.5} weight={900} lines={1} verbatim style={styles.fill}>
        {username}
      </Label>
      <Label size={4.2} weight={900}>
        {wins}
      </Label>
      <Picture name="icons/trophy" size={5 * u} />
    </View>
  )
}

const columns: readonly Column[] = [
  { title: 'Season', flex: 1.5 },
  { title: 'Date', flex: 1.5 },
  { title: 'Winner', flex: 2.7 },
  { title: 'Beast', flex: 0.8 },
  { title: 'Rating', flex: 0.9 },
  { title: 'Record', flex: 1.1 },
  { title: 'Top 10', flex: 1.5 },
]

function Season({ season, index, onPress }: { season: PastSeason; index: number; onPress: (season: PastSeason) => void }) {
  const { u } = useLayout()
  const texts = useTexts()
  const [winner] = season.top_ten as [SeasonWinner]
  const view: ViewStyle = { ...buttonFace(buttonKinds.pale, u), ...styles.view, width: 16 * u, height: 7.4 * u, borderRadius: 2.4 * u }
  const text = (value?: string | number) => (
    <Label size={3.3} weight={800} color={look.ink} align="center" lines={1}>
      {value}
    </Label>
  )
  return (
    <RowButton onPress={() => onPress(season)} style={rowLook(index, 8.5 * u, u)}>
      <Cells columns={columns}>
        {text(`${season.season} (${season.total_users})`)}
        {text(monthAndYear(Number(season.date_beginning), texts))}
        <View key="winner" style={[styles.line, { gap: 0.6 * u }]}>
          <Picture name="icons/trophy" size={5 * u} />
          <Label size={3.5} weight={900} color={look.ink} lines={1} verbatim>
            {winner.username}
          </Label>
        </View>
        <Beast key="beast" beast={imgOf(winner) ?? 'wolf'} type="face" size={7 * u} />
        {text(winner.rating)}
        <Score key="record" wins={winner.wins} losses={winner.losses} />
        <View key="view" style={view}>
          <Label size={3.4} weight={900} color={look.ink}>
            {'View'}
          </Label>
        </View>
      </Cells>
    </RowButton>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 0 },
  winners: { minHeight: 0 },
  cup: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  view: { alignItems: 'center', justifyContent: 'center' },
  waiting: { alignSelf: 'center', marginTop: '20%' },
  line: { flexDirection: 'row', alignItems: 'center', minWidth: 0, flexShrink: 1 },
  fill: { flex: 1, minWidth: 0 },
})
