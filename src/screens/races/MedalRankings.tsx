import { useContext, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { GameContext } from '../../game/withGame'
import { CornerButton, Label, look, Picture, Sign, Tabs, useLayout, useTexts } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { Flag } from '../../kit/pictures/CourseFlag'
import { inOrder } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowAction } from '../../kit/tables/RowAction'
import { RowName } from '../../kit/tables/RowName'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { ownCountry } from '../../platform/ownCountry'
import { useOwner } from '../../platform/owner'
import { getMedalRankings } from '../../requests/verbathlon'
import { countMedals, type MedalRow } from '../../rules/contests/races'
import type { FinalRecord, WorldRecord } from '../../rules/contests/verbathlonRecords'
import { isSamePlayer } from '../../rules/social/userNames'
import { wholeDate } from '../../rules/texts/timeTexts'
import { FlagPodium } from './FlagPodium'
import { fullTime, RaceRecord, readChat } from './RaceRecord'

type Loaded = { finals: FinalRecord[]; records: WorldRecord[]; countries: MedalRow[]; players: MedalRow[] }
type Tab = 'countries' | 'players' | 'records' | 'history'
const tabs: readonly { id: Tab; text: string; icon: PictureName }[] = [
  { id: 'countries', text: 'Medal Count', icon: 'icons/medal' },
  { id: 'players', text: 'Player Ranking', icon: 'icons/trophy' },
  { id: 'records', text: 'World Records', icon: 'icons/clock' },
  { id: 'history', text: 'History', icon: 'icons/scroll' },
]
type SortKey = 'points' | 'gold' | 'silver' | 'bronze'
/** Whose players, or whose finals, are shown alone. */
type Filter = { flag?: string; name: string; of: 'country' | 'player' }
const SORTS = 50

const hasWon = (final: FinalRecord, username: string) =>
  [final.gold_username, final.silver_username, final.bronze_username].some(name => isSamePlayer(name, username))

/** Everything that was ever won in the finals of the Verbathlon. */
export default function MedalRankings() {
  const { state } = useContext(GameContext)
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const { u } = useLayout()
  const [loaded, setLoaded] = useState<Loaded>()
  const [tab, setTab] = useState<Tab>('countries')
  const [filter, setFilter] = useState<Filter>()
  const [sorted, setSorted] = useState<SortKey | 'sorting'>('points')
  const [race, setRace] = useState<{ nid: number | string; record?: WorldRecord }>()
  const sorting = useRef<() => void>(undefined)
  useAtOpening(() =>
    ask(
      () => getMedalRankings(state),
      ({ finals, all = [] }) => {
        const { flagArray, userArray } = countMedals(finals)
        setLoaded({ finals, records: all, countries: flagArray, players: userArray })
      },
    ),
  )

  if (race) {
    const record = race.record && readChat(race.record)
    return <RaceRecord record={record} nid={race.nid} back="medalRankings" onBack={() => setRace(undefined)} />
  }
  const show = (next: Tab, of?: Filter) => {
    sorting.current?.()
    setSorted('points')
    setFilter(of)
    setTab(next)
  }
  const sortBy = (key: SortKey) => {
    sorting.current?.()
    setSorted('sorting')
    sorting.current = owner.after(SORTS, () => setSorted(key))
  }
  const all: Loaded = loaded ?? { finals: [], records: [], countries: [], players: [] }
  const medalRows =
    filter?.of === 'country' ? all.players.filter(({ flag }) => flag === filter.flag) : tab === 'countries' ? all.countries : all.players
  const table = () => {
    if (!loaded || sorted === 'sorting') return <Waiting tryAgain={tryAgain} size={14} />
    if (filter?.of === 'player')
      return <Finals rows={all.finals.filter(final => hasWon(final, filter.name))} open={nid => setRace({ nid })} />
    if (tab === 'records') return <Records rows={all.records} open={record => setRace({ nid: record.group, record })} />
    if (tab === 'history') return <Finals rows={all.finals} open={nid => setRace({ nid })} />
    const isOfCountries = tab === 'countries' && !filter
    return (
      <View style={[styles.row, styles.fill]}>
        <FlagPodium rows={order(medalRows, sorted).slice(0, 3)} by={sorted} />
        <Medals
          rows={order(medalRows, sorted)}
          sorted={sorted}
          sortBy={sortBy}
          isOfCountries={isOfCountries}
          isOwn={row => (isOfCountries ? row.flag === ownCountry(state.country).flag : isSamePlayer(row.username, state.username))}
          open={({ flag, country_name, username }) =>
            isOfCountries
              ? show('countries', { of: 'country', flag, name: country_name ?? '' })
              : show('players', { of: 'player', flag, name: username ?? '' })
          }
        />
      </View>
    )
  }
  return (
    <View style={styles.fill}>
      {filter ? (
        <View style={[styles.row, styles.centre, { height: 9 * u, gap: 1.4 * u, backgroundColor: look.navy, borderRadius: 2 * u }]}>
          <CornerButton
            sign="back"
            onPress={() => show(filter.of === 'country' ? 'countries' : 'players')}
            style={{ left: u, top: 0.6 * u, width: 8.4 * u, height: 7.6 * u }}
          />
          {!!filter.flag && <Flag icon={filter.flag} height={4} />}
          <Label size={4.2} weight={900} verbatim={filter.of === 'player'}>
            {filter.name}
          </Label>
        </View>
      ) : (
        <Tabs
          tabs={tabs.map(({ text, icon }) => ({ text, icon: <Picture name={icon} size={5 * u} /> }))}
          selected={tabs.findIndex(({ id }) => id === tab)}
          onSelect={index => loaded && show(tabs[index]!.id)}
          height={7.4}
        />
      )}
      {table()}
    </View>
  )
}

function order(rows: readonly MedalRow[], key: SortKey): MedalRow[] {
  const next = key === 'points' ? 'gold' : 'points'
  return [...rows].sort((one, other) => other[key] - one[key] || other[next] - one[next])
}

const nothing = <Empty text="Nothing has been submitted." />

// ---------------------------------------------------------------- medals

type MedalsProps = {
  rows: readonly MedalRow[]
  sorted: SortKey
  sortBy: (key: SortKey) => void
  isOfCountries: boolean
  isOwn: (row: MedalRow) => boolean
  open: (row: MedalRow) => void
}

const headings: readonly { key: SortKey; text: string; icon?: PictureName }[] = [
  { key: 'points', text: 'Points' },
  { key: 'gold', text: 'Gold', icon: 'icons/medal-gold' },
  { key: 'silver', text: 'Silver', icon: 'icons/medal-silver' },
  { key: 'bronze', text: 'Bronze', icon: 'icons/medal-bronze' },
]

function Medals({ rows, sorted, sortBy, isOfCountries, isOwn, open }: MedalsProps) {
  const texts = useTexts()
  const columns: Column<MedalRow>[] = [
    {
      name: 'name',
      title: isOfCountries ? 'Country' : 'Username',
      share: 2.3,
      isLeft: true,
      cell: ({ flag, country_name, username }, index, own) => (
        <RowName
          place={index + 1}
          face={!!flag && <Flag icon={flag} height={3.6} />}
          name={isOfCountries ? texts(country_name ?? '') : username}
          isOwn={own}
        />
      ),
    },
    ...headings.map(({ key, text, icon }) => ({
      name: key,
      share: 1,
      onPressTitle: () => sortBy(key),
      cell: (row: MedalRow) => row[key],
      title: text,
      icon,
      isSorted: sorted === key,
    })),
  ]
  return (
    <PaperTable
      rows={rows}
      columns={columns}
      placeOf={inOrder}
      isOwn={isOwn}
      onPress={open}
      empty={nothing}
      isUnderTabs
      style={[styles.medals, besidePodium]}
    />
  )
}

/** Not in the style sheet: the corners of the table would win there. */
const besidePodium = { borderBottomLeftRadius: 0 }

// ---------------------------------------------------------------- races

const eye = <Sign name="eye" size={3.6} color={look.mist} outline={false} />

function Winner({ name, flag, time }: { name?: string; flag?: string; time?: string }) {
  const { u } = useLayout()
  if (!name) return null
  return (
    <View style={styles.shrink}>
      <View style={[styles.row, { gap: 0.8 * u }]}>
        <Label size={3.1} weight={800} color={look.ink} lines={1} verbatim>
          {name}
        </Label>
        {!!flag && <Flag icon={flag} height={2.6} />}
      </View>
      {!!time && (
        <Label size={2.7} color="#5b6180" verbatim>
          {time}
        </Label>
      )}
    </View>
  )
}

function Finals({ rows, open }: { rows: readonly FinalRecord[]; open: (nid: FinalRecord['nid']) => void }) {
  const texts = useTexts()
  const columns: Column<FinalRecord>[] = [
    { name: 'event', title: 'Event', share: 1.7, isLeft: true, cell: ({ title, user_count }) => `${title} (${user_count})` },
    ...headings.slice(1).map(({ key, text, icon }) => ({
      name: key,
      share: 1.5,
      isLeft: true,
      title: text,
      icon,
      cell: (final: FinalRecord) => {
        const medal = key as 'gold'
        return (
          <Winner
            name={final[`${medal}_username`]}
            flag={final[`${medal}_flag`]}
            time={`${Number(final[`${medal}_time`] ?? 0).toFixed(1)}s`}
          />
        )
      },
    })),
    { name: 'date', title: 'Date', share: 1.1, cell: ({ end_timestamp }) => wholeDate(Number(end_timestamp), texts) },
    { name: 'open', title: eye, share: 0.9, cell: ({ nid }) => <RowAction text="GO" onPress={() => open(nid)} /> },
  ]
  return <PaperTable rows={rows} columns={columns} height={9} onPress={({ nid }) => open(nid)} empty={nothing} style={styles.below} />
}

function Records({ rows, open }: { rows: readonly WorldRecord[]; open: (record: WorldRecord) => void }) {
  const texts = useTexts()
  const columns: Column<WorldRecord>[] = [
    { name: 'event', title: 'Event', share: 2, isLeft: true, cell: ({ event_name }) => event_name },
    {
      name: 'holder',
      title: 'Record Holder',
      share: 2,
      isLeft: true,
      cell: ({ first, first_flag }) => <Winner name={first} flag={first_flag} />,
    },
    { name: 'time', title: 'Time', share: 1.2, cell: ({ first_time }) => fullTime(first_time, 3) },
    { name: 'date', title: 'Date', share: 1.2, cell: ({ timestamp }) => wholeDate(Number(timestamp), texts) },
    { name: 'open', title: eye, share: 0.9, cell: record => <RowAction text="GO" onPress={() => open(record)} /> },
  ]
  return <PaperTable rows={rows} columns={columns} height={8.6} onPress={open} empty={nothing} style={styles.below} />
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  centre: { justifyContent: 'center' },
  medals: { flex: 2.4 },
  below: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  shrink: { flexShrink: 1, minWidth: 0 },
})
