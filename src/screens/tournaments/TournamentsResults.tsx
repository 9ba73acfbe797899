import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Label, look, Tabs, useLayout, useTexts } from '../../kit'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowAction } from '../../kit/tables/RowAction'
import { type Asking, useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { getAllTournaments } from '../../requests/tournaments'
import { getTournamentWinnerData, type WinnerTally } from '../../rules/contests/brackets'
import type { BracketResults, League, PastTournament } from '../../rules/contests/tournamentRecords'
import { type ModalProps, openerOf } from '../../rules/modalProps'
import { isSamePlayer } from '../../rules/social/userNames'
import { monthAndYear } from '../../rules/texts/timeTexts'
import { Champions } from '../shared/Champions'
import { Winner } from '../shared/Winner'
import { trophyOf } from './TournamentOverview'
import { TournamentPage } from './TournamentPage'

const tabs: readonly (League | undefined)[] = [undefined, 'Gold', 'Silver', 'Bronze']
const OVER = 13

const fromGame = props('modalProps', 'username')

/** The league tournaments that are over, and who has won the most of them. */
function TournamentsResults({ modalProps, username }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { all, tryAgain, opened, setOpened } = usePast(openerOf<'tournamentsResults'>(modalProps))
  const [tab, setTab] = useState(0)
  const league = tabs[tab]
  const winners = all?.winners[tab]
  const shown = all?.records.filter(record => !league || record.league === league)
  if (opened) {
    return (
      <TournamentPage
        record={opened}
        cycle={OVER}
        wayBack={{ back: 'tournamentsResults', allTournaments: all?.records, currentView: opened }}
        onBack={() => setOpened(undefined)}
      />
    )
  }
  return (
    <View style={[styles.fill, { flexDirection: 'row', gap: 1.6 * u }]}>
      <View style={styles.winners}>
        <Champions
          rows={tryAgain ? [] : winners?.map(({ username, wins }) => ({ name: username, wins }))}
          trophy={trophyOf(league ?? 'Gold')}
          isOwn={({ name }) => isSamePlayer(name, username)}
        />
      </View>
      <View style={styles.fill}>
        <Tabs
          tabs={tabs.map(name => ({ text: name ?? 'All', icon: name && <LeagueBadge league={name} size={4.8 * u} /> }))}
          selected={tab}
          onSelect={setTab}
          height={6.8}
        />
        <List rows={shown} tryAgain={tryAgain} username={username} open={setOpened} />
      </View>
    </View>
  )
}

export default withGame(fromGame, TournamentsResults)

/** Whoever comes back from a profile or a match finds the list as it was. */
function usePast({ allTournaments, currentView }: ModalProps['tournamentsResults']) {
  const { state } = useContext(GameContext)
  const { ask, tryAgain } = useAsking()
  const [all, setAll] = useState<{ records: PastTournament[]; winners: WinnerTally[][] }>()
  const [opened, setOpened] = useState<PastTournament | undefined>(allTournaments && currentView)
  useAtOpening(() => {
    const show = (found: PastTournament[]) => {
      const winners = tabs.map(league => getTournamentWinnerData(found.filter(record => !league || record.league === league)).winnersArray)
      const records = found.map(record => ({
        ...record,
        places: record.results ? (JSON.parse(record.results) as BracketResults) : undefined,
      }))
      setAll({ records, winners })
    }
    if (allTournaments) show(allTournaments)
    else ask(() => getAllTournaments(state), show)
  })
  return { all, tryAgain, opened, setOpened }
}

type ListProps = Pick<Asking, 'tryAgain'> & { rows?: PastTournament[]; username: string; open: (record: PastTournament) => void }

function List({ rows, tryAgain, username, open }: ListProps) {
  const { u } = useLayout()
  const texts = useTexts()
  const name = (text = '', isQuiet = false) => (
    <Label
      size={isQuiet ? 3 : 3.3}
      weight={isQuiet ? 700 : 800}
      color={isSamePlayer(text, username) ? look.frame : isQuiet ? look.soft : look.ink}
      lines={1}
      verbatim
    >
      {text}
    </Label>
  )
  const columns: Column<PastTournament>[] = [
    {
      name: 'league',
      title: 'League',
      share: 1.7,
      isLeft: true,
      cell: ({ league, user_count }) => (
        <View style={[styles.row, { gap: 0.6 * u }]}>
          <Label size={3.2} weight={900} color={look.ink}>
            {league}
          </Label>
          <LeagueBadge league={league} size={4.4 * u} />
          <Label size={2.7} color="#5b6180">{`(${user_count})`}</Label>
        </View>
      ),
    },
    {
      name: 'first',
      title: 'First',
      icon: 'icons/medal-gold',
      share: 1.65,
      isLeft: true,
      cell: ({ places }) => <Winner>{name(places?.first)}</Winner>,
    },
    { name: 'second', title: 'Second', icon: 'icons/medal-silver', share: 1.45, isLeft: true, cell: ({ places }) => name(places?.second) },
    {
      name: 'third',
      title: 'Third',
      icon: 'icons/medal-bronze',
      share: 1.35,
      isLeft: true,
      cell: ({ places }) => (
        <>
          {name(places?.thirdOne, true)}
          {name(places?.thirdTwo, true)}
        </>
      ),
    },
    { name: 'date', title: 'Date', share: 1.05, cell: ({ timestamp }) => name(monthAndYear(Number(timestamp), texts), true) },
    {
      name: 'view',
      title: '',
      share: 1,
      cell: record => <RowAction text="View" onPress={() => open(record)} />,
    },
  ]
  return (
    <PaperTable
      rows={rows?.filter(({ places }) => places)}
      tryAgain={tryAgain}
      columns={columns}
      height={10.4}
      onPress={open}
      style={{ borderTopLeftRadius: 0, borderTopRightRadius: 0 }}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minHeight: 0, minWidth: 0 },
  winners: { width: '24%', minHeight: 0 },
})
