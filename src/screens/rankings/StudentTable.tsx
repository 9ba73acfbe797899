import { useState } from 'react'
import { View } from 'react-native'
import { Beast, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { CellText, inOrder } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowName } from '../../kit/tables/RowName'
import { kindOf } from '../../rules/beasts/beastNames'
import type { RankingRow } from '../../rules/contests/rankingRecords'
import { NO_SEASON_RANK } from '../../rules/contests/seasons'
import type { RankingColumn } from '../../rules/contests/studentRankings'
import { makeNumberWord, withCommas } from '../../rules/texts/numberTexts'
import { Gap } from './Gap'

type Figure = { title: string; key: RankingColumn; value?: (row: RankingRow) => string | number | null | undefined }

/** What a phone has room for; the second half shows on a press. */
const pages: readonly (readonly Figure[])[] = [
  [
    { title: 'Grade', key: 'grade', value: ({ gradeString, grade }) => gradeString ?? grade },
    { title: 'Total Correct', key: 'questions_answered_correctly' },
    { title: 'Top Arena', key: 'top_arena_rank' },
    { title: 'Speech', key: 'speech_level', value: row => row.speech_level_translated },
  ],
  [
    { title: 'Weekly Wins', key: 'weekly_event_wins' },
    { title: 'Exam Wins', key: 'exam_wins' },
    { title: 'League Wins', key: 'league_wins' },
    { title: 'Vocab Mstrd', key: 'words_mastered' },
  ],
  [
    { title: 'Beast Dex', key: 'beast_dex' },
    { title: 'Likes', key: 'likes' },
    { title: 'Login Streak', key: 'login_streak' },
  ],
]

/** The kind of a row's beast. */
export const kindOfRow = ({ current_beast }: RankingRow): string | undefined => kindOf(current_beast)

type Props = {
  rows: readonly RankingRow[]
  username: string
  order: RankingColumn
  orderBy: (column: RankingColumn) => void
  openProfile: (row: RankingRow) => void
  onChampion: (name: string) => void
}

/** Students in the order of one of the columns. */
export function StudentTable({ rows, username, order, orderBy, openProfile, onChampion }: Props) {
  const { u } = useLayout()
  const [page, setPage] = useState(0)
  const sorted = (key: RankingColumn) => ({ isSorted: order === key, onPressTitle: () => orderBy(key) })
  const columns: Column<RankingRow>[] = [
    {
      name: 'username',
      title: 'Username',
      share: 3,
      isLeft: true,
      ...sorted('username'),
      cell: (row, index, isOwn) => (
        <RowName place={index + 1} face={<Beast beast={kindOfRow(row)} type="face" size={6.4 * u} />} name={row.username} isOwn={isOwn}>
          {!!row.tourny_league && row.tourny_league !== 'Bronze' && <LeagueBadge league={row.tourny_league} size={4.2 * u} />}
          {isOwn && <Rivals rows={rows} own={index} />}
        </RowName>
      ),
    },
    ...pages[page]!.map(
      ({ title, key, value }): Column<RankingRow> => ({
        name: key,
        title,
        share: 1,
        ...sorted(key),
        cell: (row, _, isOwn) => {
          if (key === 'top_arena_rank') return <TopArena row={row} isOwn={isOwn} onChampion={onChampion} />
          return value ? value(row) : withCommas(row[key] as number | undefined)
        },
      }),
    ),
    {
      name: 'more',
      title: <Sign name={page < pages.length - 1 ? 'right' : 'left'} size={3.6} color={look.gold} />,
      share: 0.45,
      label: 'More columns',
      onPressTitle: () => setPage((page + 1) % pages.length),
      cell: () => null,
    },
  ]
  return (
    <PaperTable
      key={order}
      rows={rows}
      columns={columns}
      isOwn={row => row.username === username}
      placeOf={inOrder}
      colorOf={(_, index) => (index > 2 && index < 10 ? '#dcebff' : undefined)}
      onPress={openProfile}
      isBare
    />
  )
}

/** Both neighbours of the player, by their right answers. */
function Rivals({ rows, own }: { rows: readonly RankingRow[]; own: number }) {
  const { u } = useLayout()
  const correctOf = (row?: RankingRow) => row?.questions_answered_correctly ?? 0
  const rival = (row: RankingRow | undefined, isAhead: boolean) => {
    const amount = (correctOf(row) - correctOf(rows[own])) * (isAhead ? 1 : -1)
    return (
      row &&
      amount >= 0 && (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.4 * u }}>
          <Beast beast={kindOfRow(row) ?? 'wolf'} type="face" size={3.8 * u} />
          <Gap amount={amount} isAhead={isAhead} size={2.6} color={isAhead ? '#8df07a' : '#ff9a8f'} />
        </View>
      )
    )
  }
  return (
    <View style={{ marginLeft: 0.6 * u }}>
      {rival(rows[own - 1], true)}
      {rival(rows[own + 1], false)}
    </View>
  )
}

function TopArena({ row, isOwn, onChampion }: { row: RankingRow; isOwn: boolean; onChampion: (name: string) => void }) {
  const { u } = useLayout()
  const { top_arena_rank: rank = NO_SEASON_RANK, username } = row
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.5 * u }}>
      <CellText isOwn={isOwn} isText>
        {rank < NO_SEASON_RANK ? makeNumberWord(rank) : '-'}
      </CellText>
      {rank === 1 && (
        <SpringWrapper onPress={() => onChampion(username)} echoes exact>
          <Picture name="ui/trophy" size={4.6 * u} label="Arena champion" />
        </SpringWrapper>
      )}
    </View>
  )
}
