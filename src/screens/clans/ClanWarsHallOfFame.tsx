import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Label, look, Panel, useLayout, useTexts } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { CellText, inOrder } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowAction } from '../../kit/tables/RowAction'
import { RowName } from '../../kit/tables/RowName'
import { Score } from '../../kit/tables/Score'
import { useAsking } from '../../platform/asking'
import { getClanWarsHallOfFame } from '../../requests/clanWars'
import type { ClanRecord } from '../../rules/contests/clanRecords'
import { ago } from '../../rules/contests/clanWars'
import { getCWWinnerData } from '../../rules/contests/hallOfFame'
import { monthAndYear, wholeDate } from '../../rules/texts/timeTexts'
import { Champions } from '../shared/Champions'
import { Winner } from '../shared/Winner'
import { Banner } from './Banner'

const fromGame = props('language', 'server', 'clan', 'showModal')
type Seasons = ReturnType<typeof getCWWinnerData<Awaited<ReturnType<typeof getClanWarsHallOfFame>>[number]>>
type Season = Seasons['array'][number]

/** Every season of the clan wars that is over, and the clans that have won most of them. */
function ClanWarsHallOfFame({ language, server, clan, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const texts = useTexts()
  const { ask, tryAgain } = useAsking()
  const [seasons, setSeasons] = useState<Seasons>()
  const [current, setCurrent] = useState<Season>()
  useEffect(
    () =>
      ask(
        () => getClanWarsHallOfFame({ language, server }),
        seasons => setSeasons(getCWWinnerData(seasons)),
      ),
    [ask, language, server],
  )
  if (current) return <SeasonView season={current} leave={() => setCurrent(undefined)} clan={clan} showModal={showModal} />

  const place = (season: Season, number: number) => {
    const name = season.results?.[number]?.name
    return (
      name && (
        <View style={[styles.row, { gap: 0.7 * u }]}>
          {number === 0 && <Banner name={name} size={5 * u} />}
          <Label size={number ? 3 : 3.2} weight={number ? 700 : 900} color={look.ink} lines={1} verbatim style={styles.shrinks}>
            {name}
          </Label>
        </View>
      )
    )
  }
  const columns: Column<Season>[] = [
    { name: 'season', title: '#', share: 1.2, cell: ({ season, total }) => `${season} (${total})` },
    {
      name: 'first',
      title: 'First',
      icon: 'icons/medal-gold',
      share: 3.2,
      isLeft: true,
      cell: season => <Winner>{place(season, 0)}</Winner>,
    },
    { name: 'second', title: 'Second', icon: 'icons/medal-silver', share: 2.6, isLeft: true, cell: season => place(season, 1) },
    { name: 'third', title: 'Third', icon: 'icons/medal-bronze', share: 2.6, isLeft: true, cell: season => place(season, 2) },
    {
      name: 'date',
      title: 'Date',
      share: 1.45,
      cell: ({ timestamp }) => (
        <Label size={2.9} color={look.soft} lines={1} verbatim>
          {monthAndYear(Number(timestamp), texts)}
        </Label>
      ),
    },
    {
      name: 'view',
      share: 1.45,
      cell: season => <RowAction text="View" onPress={() => setCurrent(season)} />,
    },
  ]
  return (
    <View style={[styles.all, { flexDirection: 'row', gap: 1.6 * u }]}>
      <View style={styles.winners}>
        <Champions rows={tryAgain ? [] : seasons?.winnersArray} />
      </View>
      <PaperTable
        columns={columns}
        rows={seasons?.array.filter(({ results }) => results)}
        tryAgain={tryAgain}
        onPress={setCurrent}
        height={9}
      />
    </View>
  )
}

export default withGame(fromGame, ClanWarsHallOfFame)

type SeasonProps = Pick<Props<typeof fromGame>, 'clan' | 'showModal'> & { season: Season; leave: () => void }
type Standing = ClanRecord & { name: string; created?: unknown }

function SeasonView({ season, leave, clan, showModal }: SeasonProps) {
  const { u } = useLayout()
  const texts = useTexts()
  const ask = ({ name, leader, created, slogan }: Standing) =>
    alert(`Go to ${name}'s page?`, `Would you like to go to ${name}'s clan page?`, [
      { text: 'GO', onPress: () => showModal('clanModal', { data: { name, leader, created, slogan } }) },
      { text: 'CANCEL', cancels: true, kind: 'blue' },
    ])
  const columns: Column<Standing>[] = [
    {
      name: 'name',
      title: 'Clan Name',
      share: 3.4,
      isLeft: true,
      cell: ({ name }, index, isOwn) => <RowName place={index + 1} face={<Banner name={name} size={7 * u} />} name={name} isOwn={isOwn} />,
    },
    { name: 'rating', title: 'Rating', share: 1, cell: ({ rating }) => rating },
    {
      name: 'record',
      title: 'Record',
      share: 1.2,
      cell: ({ wins, losses, ties = 0 }) => <Score wins={wins} losses={losses} ties={ties} />,
    },
    { name: 'leader', title: 'Leader', share: 1.6, cell: ({ leader }) => leader },
    {
      name: 'created',
      title: 'Created',
      share: 1.6,
      cell: ({ date_created }) => <CellText isText>{ago(date_created)}</CellText>,
    },
    { name: 'members', title: 'Members', share: 1, cell: ({ count }) => count },
  ]
  return (
    <View style={[styles.all, { gap: 1.2 * u }]}>
      <Panel kind="navy" style={[styles.row, { height: 7.6 * u, paddingHorizontal: 2.4 * u, marginTop: 2.8 * u }]}>
        <Label size={4.2} weight={900} color={look.gold} style={styles.grows}>{`Season ${season.season}`}</Label>
        <Label size={3.6} weight={900}>
          {wholeDate(Number(season.timestamp), texts)}
        </Label>
        <Label size={3.6} weight={800} align="right" style={styles.grows}>{`Clans: ${season.total}`}</Label>
      </Panel>
      <PaperTable
        columns={columns}
        rows={season.results as Standing[]}
        placeOf={inOrder}
        isOwn={({ name }) => name === clan}
        onPress={ask}
      />
      <CornerButton sign="back" onPress={leave} style={{ left: 0, top: -7.6 * u }} />
    </View>
  )
}

const styles = StyleSheet.create({
  all: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  shrinks: { flexShrink: 1, minWidth: 0 },
  grows: { flex: 1, minWidth: 0 },
  winners: { width: '26%', minHeight: 0 },
})
