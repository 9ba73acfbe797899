import { memo, useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { OwnRowList } from '../../kit/tables/OwnRowList'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { kindOf } from '../../rules/beasts/beastNames'
import type { RankingRow } from '../../rules/contests/rankingRecords'
import { NO_SEASON_RANK } from '../../rules/contests/seasons'
import type { RankingColumn } from '../../rules/contests/studentRankings'
import { makeNumberWord, setCommas } from '../../rules/texts/numberTexts'
import { Rival } from './Gap'

type Column = { title: string; width: number; key: RankingColumn; value: (row: RankingRow) => string | number | null | undefined }

const columns: readonly Column[] = [
  { title: 'Grade', width: 0.62, key: 'grade', value: ({ gradeString, grade }) => gradeString ?? grade },
  { title: 'Total Correct', width: 0.9, key: 'questions_answered_correctly', value: row => setCommas(row.questions_answered_correctly) },
  { title: 'Top Arena', width: 0.78, key: 'top_arena_rank', value: () => null },
  { title: 'Speech', width: 0.68, key: 'speech_level', value: row => row.speech_level_translated },
  { title: 'Weekly Wins', width: 0.75, key: 'weekly_event_wins', value: row => row.weekly_event_wins },
  { title: 'Exam Wins', width: 0.86, key: 'exam_wins', value: row => row.exam_wins },
  { title: 'League Wins', width: 0.66, key: 'league_wins', value: row => row.league_wins },
  { title: 'Vocab Mstrd', width: 0.76, key: 'words_mastered', value: row => row.words_mastered },
  { title: 'Beast Dex', width: 0.66, key: 'beast_dex', value: row => row.beast_dex },
  { title: 'Likes', width: 0.6, key: 'likes', value: row => row.likes },
  { title: 'Login Streak', width: 0.7, key: 'login_streak', value: row => row.login_streak },
]
const PLACE = 0.55
const NAME = 2.3

/** The kind of a row's beast. */
export const kindOfRow = ({ current_beast }: RankingRow): string | undefined => kindOf(current_beast)

type Events = { openProfile: (row: RankingRow) => void; onChampion: (name: string) => void }
type Props = Events & { rows: readonly RankingRow[]; username: string; order: RankingColumn; orderBy: (column: RankingColumn) => void }

/** Students in the order of one of the columns. */
export function StudentTable({ rows, username, order, orderBy, ...events }: Props) {
  const { u } = useLayout()
  const own = useMemo(() => rows.findIndex(row => row.username === username), [rows, username])
  const head = (title: string, key: RankingColumn, width: number) => (
    <View key={key} style={{ flex: width }}>
      <SpringWrapper
        onPress={() => orderBy(key)}
        toValue={0.95}
        exact
        selected={order === key}
        myStyle={[styles.head, key === 'username' && { alignItems: 'flex-start', paddingLeft: 7.2 * u }]}
      >
        <Label size={2.7} weight={800} color={order === key ? look.gold : look.white} align="center" style={{ lineHeight: 3 * u }}>
          {title}
        </Label>
        <Sign name="down" size={1.8} color={order === key ? look.gold : '#8fb0f0'} outline={false} />
      </SpringWrapper>
    </View>
  )
  return (
    <View style={styles.fill}>
      <View style={[styles.row, styles.titles, { height: 8.8 * u, borderBottomWidth: 0.45 * u }]}>
        <View style={{ flex: PLACE }}>
          <Label size={3} weight={800} align="center">
            {'#'}
          </Label>
        </View>
        {head('Username', 'username', NAME)}
        {columns.map(({ title, key, width }) => head(title, key, width))}
      </View>
      <OwnRowList
        key={order}
        rows={rows}
        rowHeight={7.7 * u}
        own={own}
        renderRow={(row, index) => <StudentRow row={row} place={index + 1} isOwn={index === own} {...events} />}
        aside={<Rivals rows={rows} own={own} />}
      />
    </View>
  )
}

/** Both neighbours of the player, by their right answers. */
function Rivals({ rows, own }: { rows: readonly RankingRow[]; own: number }) {
  const { u } = useLayout()
  const correctOf = (row?: RankingRow) => row?.questions_answered_correctly ?? 0
  const rival = (row: RankingRow | undefined, isAhead: boolean) => {
    const amount = (correctOf(row) - correctOf(rows[own])) * (isAhead ? 1 : -1)
    return row && amount >= 0 && <Rival name={row.username} beast={kindOfRow(row)} amount={amount} isAhead={isAhead} />
  }
  return (
    <View style={[styles.rivals, { gap: 1.2 * u, marginBottom: -0.6 * u, paddingRight: u }]}>
      {rival(rows[own - 1], true)}
      {rival(rows[own + 1], false)}
    </View>
  )
}

type RowProps = Events & { row: RankingRow; place: number; isOwn: boolean }

const StudentRow = memo(({ row, place, isOwn, openProfile, onChampion }: RowProps) => {
  const { u } = useLayout()
  const color = isOwn ? look.gold : look.ink
  const back = place < 4 ? 'rgba(140, 193, 234, 1)' : place < 11 ? 'rgba(203, 228, 235, 1)' : 'white'
  const box: ViewStyle = {
    height: 7.7 * u,
    backgroundColor: isOwn ? look.pill : back,
    ...(isOwn && { borderWidth: 0.5 * u, borderColor: '#ffcf5a' }),
  }
  return (
    <RowButton onPress={() => openProfile(row)} label={row.username} style={[styles.row, box]}>
      <View style={[styles.middle, { flex: PLACE }]}>
        <PlaceMedal place={place} color={color} />
      </View>
      <View style={[styles.row, { flex: NAME, gap: u, minWidth: 0 }]}>
        <Beast beast={kindOfRow(row)} type="face" size={6.2 * u} />
        <Label size={3.3} weight={900} color={color} lines={1} verbatim>
          {row.username}
        </Label>
        {!!row.tourny_league && row.tourny_league !== 'Bronze' && <LeagueBadge league={row.tourny_league} size={4 * u} />}
      </View>
      {columns.map(({ key, width, value }) => (
        <View key={key} style={[styles.middle, { flex: width }]}>
          {key === 'top_arena_rank' ? (
            <TopArena row={row} color={color} onChampion={onChampion} />
          ) : (
            <Label size={3.2} weight={800} color={color}>
              {value(row) ?? ''}
            </Label>
          )}
        </View>
      ))}
    </RowButton>
  )
})

function TopArena({ row, color, onChampion }: { row: RankingRow; color: string; onChampion: (name: string) => void }) {
  const { u } = useLayout()
  const { top_arena_rank: rank = NO_SEASON_RANK, username } = row
  return (
    <View style={[styles.row, { gap: 0.5 * u }]}>
      <Label size={3.2} weight={800} color={color}>
        {rank < NO_SEASON_RANK ? makeNumberWord(rank) : '-'}
      </Label>
      {rank === 1 && (
        <SpringWrapper onPress={() => onChampion(username)} role="link" label={`${username} is an arena champion!`} exact>
          <Picture name="ui/trophy" size={4.6 * u} />
        </SpringWrapper>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  titles: { backgroundColor: look.deepBlue, borderColor: look.ink },
  head: { alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  rivals: { flexDirection: 'row', justifyContent: 'flex-end', zIndex: 1 },
})
