import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Button, Label, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { Waiting } from '../../kit/frames/NoAnswer'
import type { SignName } from '../../kit/pictures/signs'
import { type Column, PaperRow, PaperTitles } from '../../kit/tables/columns'
import { RowName } from '../../kit/tables/RowName'
import { useOwner } from '../../platform/owner'
import { getLastClanWar, submitLineup } from '../../requests/clanWars'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { ClanMemberRow, ClanWarRecord } from '../../rules/contests/clanRecords'
import { getLineup, inOrderOf, moveUser, organizeMembers, sizeText } from '../../rules/contests/clanWars'
import { parseList } from '../../rules/json'
import { LastWar } from './LastWar'
import { PhaseEnd, type WarPageProps } from './PhaseEnd'

/** Who will fight the next war, in which order, and who sits on the bench. */
export function Lineup({ visit, username, showModal, setCustom }: WarPageProps) {
  const { u } = useLayout()
  const owner = useOwner()
  const { data, clan = '', admins, where } = visit
  const members = visit.members.rows
  const [lastWar, setLastWar] = useState<ClanWarRecord>()
  const [rows, setRows] = useState<ClanMemberRow[]>()
  const hasMoved = useRef(false)
  const [isSending, setSending] = useState(false)
  const decides = admins.includes(username)
  const submitted = data?.lineup
  const phase = data?.phase
  const size = phase?.war_size ?? 0

  useEffect(() => {
    owner.reply(getLastClanWar(where, clan)).then(setLastWar, () => {})
  }, [owner, where, clan])
  useEffect(() => {
    const fresh = submitted
      ? organizeMembers(parseList<ClanMemberRow>(submitted), decides ? members : undefined)
      : members && organizeMembers(members)
    // The order that somebody is working on outlives news of a member.
    setRows(rows => (rows && fresh && hasMoved.current ? inOrderOf(rows, fresh) : fresh))
  }, [members, submitted, decides])

  const submit = async () => {
    if (!rows) return
    const lineup = getLineup(rows, size)
    const missing = size - lineup.length || lineup.filter(({ ready_for_clanwar }) => !ready_for_clanwar).length
    if (missing > 0) {
      setCustom('showAlert', `You need ${missing} more member${missing > 1 ? 's' : ''} to set a lineup.`)
      return
    }
    setSending(true)
    try {
      await owner.reply(submitLineup(where, clan, lineup))
      alert('Succesfully submitted lineup.')
      void visit.load()
    } catch {
      alert('Unable to set lineup.')
    } finally {
      setSending(false)
    }
  }

  const openProfile = (row: ClanMemberRow) =>
    showModal('userProfile', {
      username: row.username,
      img: kindIn(row.beast) ?? 'wolf',
      tabSelected: 2,
      item: { ...row, current_beast: row.beast },
    })
  const columns = columnsFor(
    {
      size,
      last: (rows?.length ?? 0) - 1,
      decides,
      move: (place, direction) => {
        hasMoved.current = true
        setRows(rows => rows && moveUser(rows, place, direction, size))
      },
      explain: row => setCustom('showAlert', `${row.username} has turned off clan war participation`),
    },
    u,
  )
  const heading = submitted ? 'Clan War Lineup:' : decides ? 'Submit your lineup!' : 'Waiting for an admin to set lineup:'
  const bar: ViewStyle = {
    flex: 1,
    minHeight: 9 * u,
    justifyContent: 'center',
    paddingHorizontal: 1.6 * u,
    borderRadius: 2 * u,
    backgroundColor: submitted ? look.navy : '#c9302a',
  }
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.page} stickyHeaderIndices={[1]} showsVerticalScrollIndicator={false}>
      <View>{lastWar && <LastWar lastWar={lastWar} clan={clan} username={username} showModal={showModal} />}</View>
      <View style={{ backgroundColor: look.ground, paddingBottom: 0.6 * u }}>
        <View style={[styles.row, { gap: 1.2 * u }]}>
          <View style={bar}>
            <Label size={4.2} weight={900} lines={1}>
              {`${heading} ${phase ? sizeText(phase) : ''}`}
            </Label>
          </View>
          <PhaseEnd visit={visit} />
          {decides && (
            <Button
              text={submitted ? 'Submit Edit' : 'Submit Lineup'}
              kind={submitted ? 'blue' : 'green'}
              loading={isSending}
              onPress={() => void submit()}
              style={{ minHeight: 9.4 * u, minWidth: 30 * u, paddingHorizontal: 2.6 * u }}
            />
          )}
        </View>
        <PaperTitles columns={columns} />
      </View>
      {rows ? (
        rows.map((row, place) => (
          <PaperRow
            key={row.username}
            item={row}
            index={place}
            columns={columns}
            height={place < size ? 8.4 : 7.2}
            isOwn={({ username: name }) => name === username}
            colorOf={() => (place < size ? undefined : '#d3cfe4')}
            onPress={openProfile}
          />
        ))
      ) : (
        <Waiting tryAgain={visit.members.tryAgain} size={12} />
      )}
    </ScrollView>
  )
}

type Columns = {
  /** Places of the line-up; whoever stands below sits on the bench. */
  size: number
  last: number
  decides: boolean
  move: (place: number, direction: 'up' | 'down' | 'last') => void
  explain: (row: ClanMemberRow) => void
}

function columnsFor({ size, last, decides, move, explain }: Columns, u: number): Column<ClanMemberRow>[] {
  const tool = (name: SignName, label: string, onPress: () => void, color = look.frame) => (
    <SpringWrapper onPress={onPress} label={label} exact myStyle={{ width: 7 * u, alignItems: 'center', padding: u }}>
      <Sign name={name} size={4.6} color={color} outline={false} />
    </SpringWrapper>
  )
  return [
    {
      name: 'username',
      title: 'Username',
      share: 3,
      isLeft: true,
      cell: (row, place, isOwn) => (
        <RowName
          face={place < size && <Beast beast={kindIn(row.beast)} type="face" size={7 * u} />}
          name={place < size ? `${place + 1}.${row.username}` : row.username}
          isOwn={isOwn}
        />
      ),
    },
    { name: 'wars', title: 'CW W-L', share: 1.2, cell: row => `${row.cw_wins ?? 0}-${row.cw_losses ?? 0}` },
    { name: 'rating', title: 'Arena Rating', share: 1.2, cell: row => row.rating ?? 0 },
    { name: 'arena', title: 'Arena W-L', share: 1.2, cell: row => `${row.wins ?? 0}-${row.losses ?? 0}` },
    {
      name: 'tools',
      isButton: true,
      share: 1.8,
      cell: (row, place, isOwn) => {
        const color = isOwn ? look.gold : look.frame
        return (
          <View style={styles.row}>
            {decides && place < size && (
              <>
                {place > 0 ? tool('up', 'Up', () => move(place, 'up'), color) : <View style={{ width: 7 * u }} />}
                {place < last ? tool('down', 'Down', () => move(place, 'down'), color) : <View style={{ width: 7 * u }} />}
              </>
            )}
            {place >= size && !!row.ready_for_clanwar && tool('plus', 'Into the lineup', () => move(place, 'last'), color)}
            {!row.ready_for_clanwar && tool('cross', 'Takes no part', () => explain(row), '#d23a30')}
          </View>
        )
      },
    },
  ]
}

const styles = StyleSheet.create({
  scroll: { flex: 1, minHeight: 0 },
  page: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
})
