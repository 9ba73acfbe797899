import { useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Beast, Label, look, Picture, Sign, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Flag } from '../../kit/pictures/CourseFlag'
import { inOrder, PaperBand } from '../../kit/tables/columns'
import { type Column, PaperRows, PaperTable } from '../../kit/tables/PaperTable'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { RowAction } from '../../kit/tables/RowAction'
import { RowName } from '../../kit/tables/RowName'
import { getHeatNumber } from '../../rules/contests/races'
import type { EventMatch, EventTrack, FinalResult, QualifierPlayer } from '../../rules/contests/verbathlonRecords'
import { isSamePlayer } from '../../rules/social/userNames'
import { loc } from '../../rules/texts/loc'
import { fullTime, readChat } from './RaceRecord'

const FINALISTS = 10

/** What there is to win or who has won it, who is on the way to the final, and all races so far. */
export function VerbathlonStandings({ track }: { track: EventTrack }) {
  const { state, showModal } = useContext(GameContext)
  const { results, rewards, players, matches = [], finalsMatches = [] } = track
  const isOwn = ({ username }: { username: string }) => isSamePlayer(username, state.username)
  const openProfile = ({ username }: { username: string }) => showModal('userProfile', { username })
  const openMatch = (match: EventMatch) => showModal('matchRecordModal', { item: readChat(match) })
  const columns: Column<QualifierPlayer>[] = [
    {
      name: 'username',
      title: 'Qualifier Rankings',
      share: 3,
      isLeft: true,
      cell: ({ username, icon, flag }, index, own) => <Racer username={username} flag={flag} index={index} own={own} icon={icon} />,
    },
    { name: 'wins', title: 'Wins', share: 1, cell: ({ wins }) => wins },
    { name: 'points', title: 'Points', share: 1, cell: ({ points }) => points },
  ]
  return (
    <PaperTable
      rows={players}
      columns={columns}
      placeOf={inOrder}
      isOwn={isOwn}
      onPress={openProfile}
      bandAt={{ index: FINALISTS, band: <PaperBand text={loc('reserve racers', state.language)} /> }}
      above={
        results ? (
          <>
            <PaperBand text="Results" />
            <PaperRows rows={results} placeOf={inOrder} columns={resultColumns} isOwn={isOwn} onPress={openProfile} hasNoTitles />
            {finalsMatches.length > 0 && <Matches title="Final Match" rows={finalsMatches} open={openMatch} />}
          </>
        ) : (
          <>
            <PaperBand text="Rewards" />
            <Rewards rewards={rewards} />
          </>
        )
      }
      below={
        matches.length > 0 ? (
          <Matches title="Qualifier Matches" rows={matches} open={openMatch} />
        ) : (
          players.length === 0 && <Empty text="Nobody has joined yet." />
        )
      }
      style={styles.list}
    />
  )
}

type RacerProps = { username: string; flag?: string; index: number; own: boolean; icon?: string }

function Racer({ username, flag, index, own, icon }: RacerProps) {
  const { u } = useLayout()
  return (
    <RowName place={index + 1} face={icon && <Beast beast={icon} type="faceProfile" size={6 * u} />} name={username} isOwn={own}>
      {!!flag && <Flag icon={flag} height={3} />}
    </RowName>
  )
}

const resultColumns: Column<FinalResult>[] = [
  {
    name: 'username',
    share: 3,
    isLeft: true,
    cell: ({ username, flag }, index, own) => <Racer username={username} flag={flag} index={index} own={own} />,
  },
  { name: 'time', share: 1, cell: ({ time }) => fullTime(time) },
  { name: 'reward', share: 1, cell: ({ reward }, _, own) => <Chests amount={reward} color={own ? look.gold : look.ink} /> },
]

function Chests({ amount, color = look.ink }: { amount: number; color?: string }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { gap: 0.6 * u }]}>
      <Label size={3.6} weight={900} color={color}>
        {amount}
      </Label>
      <Picture name="icons/super_chest" isCounted size={5.6 * u} />
    </View>
  )
}

/** By place, the first one with the title that it brings. */
function Rewards({ rewards }: { rewards: Record<string, number> }) {
  const { u } = useLayout()
  const chip: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.6 * u,
    flexGrow: 1,
    minHeight: 8.4 * u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 1.6 * u,
    backgroundColor: '#ffefb8',
  }
  const medals = ['icons/medal-gold', 'icons/medal-silver', 'icons/medal-bronze'] as const
  return (
    <View style={[styles.row, { padding: u, gap: u }]}>
      {Object.entries(rewards).map(([place, amount], index) => (
        <View key={place} style={chip}>
          {medals[index] && <Picture name={medals[index]} size={5.6 * u} />}
          <Label size={3.1} weight={800} color={look.ink}>
            {`${place}:`}
          </Label>
          <Chests amount={amount} />
          {place === '1st' && (
            <>
              <Label size={3.4} weight={900} color={look.ink}>
                {'+'}
              </Label>
              <Picture name="ui/titles/red2" style={{ width: 13 * u, height: 5 * u }} label="Title" />
            </>
          )}
        </View>
      ))}
    </View>
  )
}

function Matches({ title, rows, open }: { title: string; rows: readonly EventMatch[]; open: (match: EventMatch) => void }) {
  const columns: Column<EventMatch>[] = [
    {
      name: 'heat',
      title,
      share: 1.3,
      isLeft: true,
      cell: ({ phase, name }) => {
        const heat = getHeatNumber(name)
        return (
          <Label size={3.1} weight={800} color={look.ink} lines={2}>
            {`Day ${phase + 1}\n${heat === 'Final' ? heat : `Heat ${heat}`}`}
          </Label>
        )
      },
    },
    ...(['first', 'second', 'third'] as const).map((place, index) => ({
      name: place,
      title: ['1st', '2nd', '3rd'][index],
      share: 1.6,
      isLeft: true,
      cell: (match: EventMatch) => <Finisher match={match} place={place} number={index + 1} />,
    })),
    {
      name: 'open',
      title: <Sign name="eye" size={3.4} color={look.mist} outline={false} />,
      share: 0.9,
      cell: match => <RowAction text="GO" onPress={() => open(match)} />,
    },
  ]
  return <PaperRows rows={rows} columns={columns} height={9} onPress={open} />
}

function Finisher({ match, place, number }: { match: EventMatch; place: 'first' | 'second' | 'third'; number: number }) {
  const { u } = useLayout()
  const { [place]: username, [`${place}_flag` as const]: flag, [`${place}_time` as const]: time } = match
  if (!username) return null
  return (
    <View style={[styles.row, { gap: 0.6 * u }]}>
      <PlaceMedal place={number} size={5} />
      <View style={styles.shrink}>
        <View style={[styles.row, { gap: 0.6 * u }]}>
          <Label size={3} weight={800} color={look.ink} lines={1} verbatim>
            {username}
          </Label>
          {!!flag && <Flag icon={flag} height={2.4} />}
        </View>
        {!!time && (
          <Label size={2.6} color="#5b6180" verbatim>
            {fullTime(time)}
          </Label>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flex: 2 },
  row: { flexDirection: 'row', alignItems: 'center' },
  shrink: { flexShrink: 1, minWidth: 0 },
})
