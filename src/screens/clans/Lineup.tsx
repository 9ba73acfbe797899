import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Button, Label, look, Sign, Spinner, SpringWrapper, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { alert } from '../../kit/frames/alerts'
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
  const { data, clan = '', members, admins, where } = visit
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
    <ScrollView style={styles.scroll} stickyHeaderIndices={[1]} showsVerticalScrollIndicator={false}>
      <View>{lastWar && <LastWar lastWar={lastWar} clan={clan} username={username} showModal={showModal} />}</View>
      <View style={{ backgroundColor: look.frame, paddingBottom: 0.6 * u }}>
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
              style={{ minHeight: 9.4 * u, minWidth: 30 * u }}
            />
          )}
        </View>
        <Titles />
      </View>
      {rows ? (
        rows.map((row, place) => (
          <Member
            key={row.username}
            row={row}
            place={place}
            size={size}
            isOwn={row.username === username}
            isLast={place === rows.length - 1}
            decides={decides}
            move={direction => {
              hasMoved.current = true
              setRows(moveUser(rows, place, direction, size))
            }}
            openProfile={() => openProfile(row)}
            explain={() => setCustom('showAlert', `${row.username} has turned off clan war participation`)}
          />
        ))
      ) : (
        <Spinner size={12} />
      )}
    </ScrollView>
  )
}

function Titles() {
  const { u } = useLayout()
  const title = (text: string) => (
    <Label size={3} weight={800} color={look.mist} align="center" lines={1} style={styles.number}>
      {text}
    </Label>
  )
  return (
    <View style={[styles.row, { height: 5.4 * u, paddingHorizontal: 1.4 * u }]}>
      <View style={styles.name} />
      {title('CW W-L')}
      {title('Arena Rating')}
      {title('Arena W-L')}
      <View style={styles.tools} />
    </View>
  )
}

type MemberProps = {
  row: ClanMemberRow
  place: number
  /** Places of the line-up; whoever stands below sits on the bench. */
  size: number
  isOwn: boolean
  isLast: boolean
  decides: boolean
  move: (direction: 'up' | 'down' | 'last') => void
  openProfile: () => void
  explain: () => void
}

function Member({ row, place, size, isOwn, isLast, decides, move, openProfile, explain }: MemberProps) {
  const { u } = useLayout()
  const isBench = place >= size
  const color = isOwn ? look.gold : look.white
  const box: ViewStyle = {
    height: (isBench ? 7.4 : 8.4) * u,
    marginBottom: u,
    paddingHorizontal: 1.4 * u,
    borderRadius: 2 * u,
    backgroundColor: isOwn ? look.pill : look.deepBlue,
    opacity: isBench ? 0.75 : 1,
    ...(isOwn && { borderWidth: 0.45 * u, borderColor: look.yellow }),
  }
  const number = (text: string | number) => (
    <Label size={3.4} weight={800} color={color} align="center" lines={1} style={styles.number}>
      {text}
    </Label>
  )
  const arrow = (direction: 'up' | 'down', isThere: boolean) => (
    <View style={{ width: 7 * u, alignItems: 'center' }}>
      {isThere && (
        <SpringWrapper onPress={() => move(direction)} label={direction === 'up' ? 'Up' : 'Down'} exact myStyle={{ padding: u }}>
          <Sign name={direction} size={4.8} />
        </SpringWrapper>
      )}
    </View>
  )
  return (
    <View style={[styles.row, box]}>
      <RowButton onPress={openProfile} style={[styles.row, styles.name, { gap: 1.2 * u, height: '100%' }]}>
        {!isBench && <Beast beast={kindIn(row.beast)} type="face" size={7 * u} />}
        <Label size={3.6} weight={900} color={color} lines={1} verbatim style={{ flexShrink: 1 }}>
          {isBench ? row.username : `${place + 1}.${row.username}`}
        </Label>
      </RowButton>
      {number(`${row.cw_wins ?? 0}-${row.cw_losses ?? 0}`)}
      {number(row.rating ?? 0)}
      {number(`${row.wins ?? 0}-${row.losses ?? 0}`)}
      <View style={[styles.row, styles.tools]}>
        {!isBench && decides && arrow('up', place > 0)}
        {!isBench && decides && arrow('down', !isLast)}
        {isBench && !!row.ready_for_clanwar && (
          <SpringWrapper onPress={() => move('last')} label="Into the lineup" exact myStyle={{ padding: u }}>
            <Sign name="plus" size={4.4} />
          </SpringWrapper>
        )}
        {!row.ready_for_clanwar && (
          <SpringWrapper onPress={explain} label="Takes no part" exact myStyle={{ padding: u }}>
            <Sign name="cross" size={4} color="#ff6a5e" />
          </SpringWrapper>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  scroll: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 3, minWidth: 0 },
  number: { flex: 1.2 },
  tools: { flex: 1.6, justifyContent: 'center' },
})
