import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Label, look, Picture, useLayout, useTexts } from '../../kit'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowAction } from '../../kit/tables/RowAction'
import { Score } from '../../kit/tables/Score'
import { type Asking, useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { type ArenaSeason, getArenaHallOfFame, type SeasonWinner } from '../../requests/arenaTables'
import { kindIn } from '../../rules/beasts/beastTexts'
import { getWinnerData } from '../../rules/contests/hallOfFame'
import { monthAndYear } from '../../rules/texts/timeTexts'
import { Champions } from '../shared/Champions'
import { SeasonTopTen } from './SeasonTopTen'

const fromGame = props('server', 'language')

export type PastSeason = Omit<ArenaSeason, 'top_ten'> & { top_ten: SeasonWinner[] }
type Legends = { seasons: PastSeason[]; winners: ReturnType<typeof getWinnerData>['winnersArray'] }

function sortOut(seasons: ArenaSeason[]): Legends {
  const { array, winnersArray: winners } = getWinnerData(seasons)
  return { seasons: array.filter((season): season is typeof season & PastSeason => !!season.top_ten?.length), winners }
}

/** Who won the arena most often, and every season that is over. */
function ArenaHallOfFame(game: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { ask, tryAgain } = useAsking()
  const [legends, setLegends] = useState<Legends>()
  const [currentView, setCurrentView] = useState<PastSeason>()
  useAtOpening(() =>
    ask(
      () => getArenaHallOfFame(game),
      seasons => setLegends(sortOut(seasons)),
    ),
  )
  if (currentView) return <SeasonTopTen season={currentView} setCurrentView={() => setCurrentView(undefined)} />
  return (
    <View style={[styles.row, { gap: 1.6 * u }]}>
      <View style={styles.winners}>
        <Champions rows={tryAgain ? [] : legends?.winners.map(({ username, wins }) => ({ name: username, wins }))} />
      </View>
      <Seasons seasons={legends?.seasons} tryAgain={tryAgain} open={setCurrentView} />
    </View>
  )
}

export default withGame(fromGame, ArenaHallOfFame)

type SeasonsProps = Pick<Asking, 'tryAgain'> & { seasons?: readonly PastSeason[]; open: (season: PastSeason) => void }

function Seasons({ seasons, tryAgain, open }: SeasonsProps) {
  const { u } = useLayout()
  const texts = useTexts()
  const quiet = (text: string) => (
    <Label size={3.1} color={look.soft} lines={1} verbatim>
      {text}
    </Label>
  )
  const columns: Column<PastSeason>[] = [
    { name: 'season', title: 'Season', share: 1.65, cell: ({ season, total_users }) => quiet(`${season} (${total_users})`) },
    { name: 'date', title: 'Date', share: 1.55, cell: ({ date_beginning }) => quiet(monthAndYear(Number(date_beginning), texts)) },
    {
      name: 'winner',
      title: 'Winner',
      share: 2.5,
      cell: season => (
        <View style={[styles.line, { gap: 0.6 * u }]}>
          <Picture name="icons/trophy" size={5 * u} />
          <Label size={3.5} weight={900} color={look.ink} lines={1} verbatim>
            {winnerOf(season).username}
          </Label>
        </View>
      ),
    },
    {
      name: 'beast',
      title: 'Beast',
      share: 0.9,
      cell: season => <Beast beast={kindIn(winnerOf(season).beast)} type="face" size={8 * u} />,
    },
    { name: 'rating', title: 'Rating', share: 0.9, cell: season => winnerOf(season).rating },
    {
      name: 'record',
      title: 'Record',
      share: 1.3,
      cell: season => <Score wins={winnerOf(season).wins} losses={winnerOf(season).losses} />,
    },
    {
      name: 'view',
      title: 'Top 10',
      share: 1.5,
      cell: season => <RowAction text="View" onPress={() => open(season)} />,
    },
  ]
  return <PaperTable rows={seasons} tryAgain={tryAgain} columns={columns} height={8.5} onPress={open} />
}

const winnerOf = ({ top_ten: [winner] }: PastSeason) => winner!

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 0 },
  winners: { width: '27%', minHeight: 0 },
  line: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
})
