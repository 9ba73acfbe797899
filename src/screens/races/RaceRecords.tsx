import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Label, look, Sign, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { Flag } from '../../kit/pictures/CourseFlag'
import { PictureTile } from '../../kit/pictures/PictureTile'
import { rowColors } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { getTournamentResultList } from '../../requests/raceResults'
import { checkUsername, getTournamentTypeName } from '../../rules/contests/brackets'
import { type RaceResultRecord, type Racer, type ReadRecord, UNFINISHED } from '../../rules/contests/raceRecords'
import { LAST_SECTION } from '../../rules/course/grades'
import { parseList } from '../../rules/json'
import { openerOf } from '../../rules/modalProps'
import { isSamePlayer } from '../../rules/social/userNames'
import { categoryPicture } from '../shared/categoryPictures'
import { RaceRecord, readChat } from './RaceRecord'

/** Above the rows, with the table's edge, in u. */
const TITLES = 8.4
/** While there are no rows. */
const EMPTY = 50

const fromGame = props('modalProps', 'whichModal', 'username', 'showModal')

/** Finished races, each with its record. */
function RaceRecords({ modalProps, whichModal, username, showModal }: Props<typeof fromGame>) {
  const handed = openerOf<'tournamentResultList'>(modalProps)
  const { state } = useContext(GameContext)
  const { u } = useLayout()
  const { ask, tryAgain } = useAsking()
  const [rows, setRows] = useState(handed.data)
  const [shown, setShown] = useState<ReadRecord>()
  const { matchUsers = [], back } = handed
  useAtOpening(() => {
    if (handed.data) return
    const explain = (error: unknown) => {
      alert('Unable to connect to server.')
      throw error
    }
    const { tournamentId = null, tournamentName = null } = handed
    ask(() => getTournamentResultList(state, tournamentId, tournamentName, username).catch(explain), setRows)
  })
  if (!rows) return <Waiting tryAgain={tryAgain} size={18} style={{ height: 50 * u }} />
  const racers = Object.fromEntries(matchUsers.filter(racer => racer.username).map(racer => [racer.username.toLowerCase(), racer]))
  if (shown) {
    return (
      <View style={[styles.shrinks, { height: 80 * u }]}>
        <RaceRecord record={shown} racers={racers} onBack={() => setShown(undefined)} />
      </View>
    )
  }
  const rowHeight = handed.isCustom ? 10 : 9
  // The window is as high as its rows.
  const table = { flexGrow: 0, flexBasis: (rows.length ? TITLES + rows.length * rowHeight : EMPTY) * u }
  return (
    <View style={styles.shrinks}>
      <PaperTable
        rows={rows}
        columns={handed.isCustom ? roomColumns(username) : matchColumns(racers, matchUsers)}
        height={rowHeight}
        colorOf={({ winner }) => (winner === username ? rowColors.won : undefined)}
        empty={<Empty large text="No races yet." />}
        style={table}
        onPress={record => record.chat_array && setShown(readChat(record))}
      />
      {back && back !== whichModal && (
        <CornerButton sign="back" onPress={() => showModal(back, { ...handed.modalProps, ...handed })} style={{ left: 0, top: -9 }} />
      )}
    </View>
  )
}

export default withGame(fromGame, RaceRecords)

const timeText = (time?: number): string => (time === UNFINISHED ? 'Unfinished' : time ? `${Number(time).toFixed(1)}s` : '')

type RacerProps = { name?: string; time: string; flag?: string | false; place?: number; isOwn?: boolean }

/** A racer with the time below. */
function RacerCell({ name, time, flag, place, isOwn }: RacerProps) {
  const { u } = useLayout()
  if (!name && !time) return null
  return (
    <View style={[styles.row, { gap: 0.8 * u }]}>
      {place !== undefined && <PlaceMedal place={place} size={5} />}
      <View style={styles.shrink}>
        <View style={[styles.row, { gap: 0.8 * u }]}>
          <Label size={3.2} weight={800} color={isOwn ? look.frame : look.ink} lines={1} verbatim>
            {name}
          </Label>
          {!!flag && <Flag icon={flag} height={2.6} />}
        </View>
        {!!time && (
          <Label size={place === 1 ? 3 : 2.7} weight={place === 1 ? 900 : 700} color={place === 1 ? look.ink : '#5b6180'}>
            {time}
          </Label>
        )}
      </View>
    </View>
  )
}

const roomColumns = (username: string): Column<RaceResultRecord>[] => [
  {
    name: 'which',
    title: 'Which',
    share: 2.1,
    isLeft: true,
    cell: ({ name, vocab }, index) => (
      <View style={[styles.row, { maxWidth: '100%' }]}>
        <Subject vocab={vocab} place={index} />
        <Text>{name ?? ''}</Text>
      </View>
    ),
  },
  ...(['first', 'second', 'third'] as const).map((place, index) => ({
    name: place,
    title: ['1st', '2nd', '3rd'][index],
    share: 1.5,
    isLeft: true,
    cell: (record: RaceResultRecord) => (
      <RacerCell
        name={record[place]}
        time={timeText(record[`${place}_time`])}
        flag={record.show_flags && record[`${place}_flag`]}
        place={record[place] ? index + 1 : undefined}
        isOwn={isSamePlayer(record[place], username)}
      />
    ),
  })),
  { name: 'vocab', title: 'Vocab', share: 1, cell: ({ vocab }) => <Text>{getTournamentTypeName(vocab)}</Text> },
]

/** Races of one name differ in what was asked. */
function Subject({ vocab, place }: { vocab?: string; place: number }) {
  const { u } = useLayout()
  return (
    <View style={{ marginRight: 1.2 * u }}>
      <PictureTile name={categoryPicture(vocab ?? '')} place={place} size={7.4} />
    </View>
  )
}

const Text = ({ children }: { children: string | number }) => (
  <Label size={3.2} weight={800} color={look.ink} lines={1}>
    {children}
  </Label>
)
const nameOf = ({ username, nickname }: Partial<Racer> = {}): string | undefined => nickname || username

function matchColumns(racers: Record<string, Racer>, [one, other]: readonly Racer[]): Column<RaceResultRecord>[] {
  return [
    {
      name: 'winner',
      title: 'Winner',
      share: 2,
      isLeft: true,
      cell: ({ first, first_time, first_flag, show_flags }) => (
        <RacerCell name={nameOf(checkUsername(first, racers))} time={timeText(first_time)} flag={show_flags && first_flag} />
      ),
    },
    { name: 'arrow', title: '', share: 0.3, cell: () => <Sign name="right" size={3} color={look.frame} outline={false} /> },
    {
      name: 'loser',
      title: 'Loser',
      share: 2,
      isLeft: true,
      cell: ({ first, second_time, second_flag, show_flags }) => (
        <RacerCell
          name={nameOf(isSamePlayer(one?.username, first) ? other : one)}
          time={timeText(second_time || UNFINISHED)}
          flag={show_flags && second_flag}
        />
      ),
    },
    { name: 'vocab', title: 'Vocab', share: 1.5, cell: ({ vocab }) => <Text>{getTournamentTypeName(vocab)}</Text> },
    { name: 'grade', title: 'Grade', share: 1, cell: ({ grade }) => <Text>{grade === LAST_SECTION ? 'All' : grade}</Text> },
    { name: 'chat', title: 'Chat', share: 0.8, cell: ({ chat_array }) => parseList(chat_array).length },
  ]
}

const styles = StyleSheet.create({
  shrinks: { flexShrink: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  shrink: { flexShrink: 1, minWidth: 0 },
})
