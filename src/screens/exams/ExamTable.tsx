import { View } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Button, Label, look, Tabs, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { PercentBadge } from '../../kit/progress/PercentBadge'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowName } from '../../kit/tables/RowName'
import { hasGrades, type LoadedExam } from '../../requests/exams'
import { hasResult, secondsToMinutes } from '../../rules/contests/exams'
import { GRADUATE } from '../../rules/course/grades'
import { ClassAd } from '../shared/ClassAd'
import { ContestTabs } from '../shared/ContestTabs'
import { CLASS, type Tab } from '../shared/useContestTables'
import type { Table } from './useExam'

type Props = { exam: LoadedExam; tab: Tab; table?: Table | 'failed'; tabPressHandler: (tab: Tab) => void } & Pick<
  GameView,
  'username' | 'class' | 'showModal'
>
type Row = Table[number]

/** Who has taken the exam: all, the graduates or a class. */
export function ExamTable({ exam, tab, table, tabPressHandler, username, class: className, showModal }: Props) {
  const { u } = useLayout()
  const own = exam.isWeekly ? 'Weekly Event' : exam.grade === GRADUATE ? 'Graduate Competition' : `Grade ${exam.grade}`
  return (
    <View style={{ flex: 1, minWidth: 0 }}>
      {hasGrades(exam) ? (
        <ContestTabs selected={tab} tabPressHandler={tabPressHandler} leftText={own} middleText="Graduates" rightText="Class" />
      ) : (
        <Tabs tabs={[{ text: own }, { text: 'Class Competition' }]} selected={tab} onSelect={place => tabPressHandler(place as Tab)} />
      )}
      <PaperTable
        key={tab}
        rows={table === 'failed' ? [] : table}
        columns={columns}
        height={8.6}
        placeOf={(row, index) => isFinished(row) && placeOf(row, index)}
        isOwn={row => !('header' in row) && row.username === username}
        bandOf={row => 'header' in row && row.username}
        onPress={row => showModal('userProfile', { username: row.username })}
        notice={tab === CLASS && <ClassAd class={className} showModal={showModal} />}
        empty={
          table === 'failed' ? (
            <Button text="Try again" onPress={() => tabPressHandler(tab)} style={{ minWidth: 36 * u }} />
          ) : (
            <Empty text="Nobody has taken this exam yet." />
          )
        }
        isUnderTabs
      />
    </View>
  )
}

const placeOf = (row: Row, index: number) => !('header' in row) && (row.rank ?? index + 1)
const isFinished = (row: Row) => !('header' in row) && hasResult(row)

const columns: Column<Row>[] = [
  {
    name: 'username',
    title: 'Username',
    share: 2.6,
    isLeft: true,
    cell: (row, index, isOwn) =>
      !('header' in row) && (
        <RowName place={placeOf(row, index) || undefined} hasMedal={isFinished(row)} name={row.username} isOwn={isOwn} />
      ),
  },
  {
    name: 'score',
    title: 'Score',
    share: 1.3,
    cell: (row, _, isOwn) => {
      if ('header' in row) return null
      if (isFinished(row)) return isOwn ? <PercentBadge percent={row.percentage} /> : `${row.percentage}%`
      return (
        <Label size={3} color={isOwn ? look.mist : look.nothing} align="center" lines={1}>
          Did not finish exam
        </Label>
      )
    },
  },
  { name: 'time', title: 'Time', share: 0.9, cell: row => !('header' in row) && isFinished(row) && secondsToMinutes(row.time) },
]
