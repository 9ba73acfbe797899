import { useCallback } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Button, Label, look, Spinner, Tabs, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { Empty } from '../../kit/frames/Empty'
import { PercentBadge } from '../../kit/progress/PercentBadge'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { RowList } from '../../kit/tables/RowList'
import { hasGrades, type LoadedExam } from '../../requests/exams'
import { type ExamHeader, type ExamUserRow, secondsToMinutes } from '../../rules/contests/exams'
import { GRADUATE } from '../../rules/course/grades'
import { ClassAd } from '../shared/ClassAd'
import { ContestTabs } from '../shared/ContestTabs'
import { CLASS, type Tab } from '../shared/useContestTables'
import type { Table } from './useExam'

type Props = { exam: LoadedExam; tab: Tab; table?: Table | 'failed'; tabPressHandler: (tab: Tab) => void } & Pick<
  GameView,
  'username' | 'class' | 'showModal'
>

const none: readonly number[] = []

/** Who has taken the exam: all, the graduates or a class. */
export function ExamTable({ exam, tab, table, tabPressHandler, username, class: className, showModal }: Props) {
  const { u, responsiveHeight } = useLayout()
  const own = exam.isWeekly ? 'Weekly Event' : exam.grade === GRADUATE ? 'Graduate Competition' : `Grade ${exam.grade}`
  const rowHeight = 8.6 * u
  const openProfile = useCallback((name: string) => showModal('userProfile', { username: name }), [showModal])
  const paper: ViewStyle = {
    flex: 1,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    borderRadius: 2.4 * u,
    borderTopLeftRadius: 0,
    overflow: 'hidden',
    backgroundColor: look.paper,
  }
  return (
    <View style={{ flex: 1, minWidth: 0 }}>
      {hasGrades(exam) ? (
        <ContestTabs selected={tab} tabPressHandler={tabPressHandler} leftText={own} middleText="Graduates" rightText="Class" />
      ) : (
        <Tabs tabs={[{ text: own }, { text: 'Class Competition' }]} selected={tab} onSelect={place => tabPressHandler(place as Tab)} />
      )}
      <View style={paper}>
        <View style={[rowStyle(u), { height: 5.8 * u, backgroundColor: look.deepBlue }]}>
          {(['Username', 'Score', 'Time'] as const).map((text, column) => (
            <Label key={text} size={3} color={look.mist} lines={1} align={column ? 'center' : 'left'} style={{ flex: shares[column] }}>
              {text}
            </Label>
          ))}
        </View>
        {tab === CLASS && <ClassAd class={className} showModal={showModal} />}
        {table === 'failed' ? (
          <View style={middle}>
            <Button text="Try again" onPress={() => tabPressHandler(tab)} style={{ minWidth: 36 * u }} />
          </View>
        ) : table?.length === 0 ? (
          <Empty text="Nobody has taken this exam yet." color={look.ink} />
        ) : table ? (
          <RowList
            rows={table}
            captionHeights={none}
            rowHeight={rowHeight}
            begin={tab}
            height={responsiveHeight(70)}
            renderRow={(row, index, top) => {
              const place: ViewStyle = { position: 'absolute', left: 0, right: 0, top, height: rowHeight }
              if ('header' in row) return <Header row={row} style={place} />
              return <UserRow row={row} index={index} isOwn={row.username === username} onPress={openProfile} style={place} />
            }}
          />
        ) : (
          <View style={middle}>
            <Spinner size={10} color={look.ink} />
          </View>
        )}
      </View>
    </View>
  )
}

const shares = [2.6, 1, 0.9]
const rowStyle = (u: number): ViewStyle => ({ flexDirection: 'row', alignItems: 'center', paddingHorizontal: 1.6 * u })
const middle: ViewStyle = { flex: 1, alignItems: 'center', justifyContent: 'center' }

function Header({ row, style }: { row: ExamHeader; style: ViewStyle }) {
  return (
    <View style={[style, { backgroundColor: look.navy, alignItems: 'center', justifyContent: 'center' }]}>
      <Label size={3.6} weight={800}>
        {row.username}
      </Label>
    </View>
  )
}

type RowProps = { row: ExamUserRow; index: number; isOwn: boolean; onPress: (name: string) => void; style: ViewStyle }

function UserRow({ row, index, isOwn, onPress, style }: RowProps) {
  const { u } = useLayout()
  const { username, percentage, time, rank = index + 1 } = row
  const color = isOwn ? look.gold : look.ink
  const ground: ViewStyle = isOwn
    ? { backgroundColor: look.pill, borderWidth: 0.4 * u, borderColor: '#ffcf5a' }
    : { backgroundColor: index % 2 ? '#ece8f8' : look.paper }
  const isFinished = percentage !== '0.0'
  return (
    <RowButton onPress={() => onPress(username)} label={username} style={[style, rowStyle(u), ground]}>
      <View style={{ flex: shares[0], flexDirection: 'row', alignItems: 'center', gap: 1.4 * u, minWidth: 0 }}>
        <PlaceMedal place={rank} size={7} color={color} hasMedal={isFinished} />
        <Label verbatim size={3.9} weight={900} color={color} lines={1} style={{ flexShrink: 1 }}>
          {username}
        </Label>
      </View>
      {isFinished ? (
        <>
          <View style={{ flex: shares[1], alignItems: 'center' }}>
            <PercentBadge percent={percentage} />
          </View>
          <Label size={3.9} weight={900} color={color} lines={1} align="center" style={{ flex: shares[2] }}>
            {secondsToMinutes(time)}
          </Label>
        </>
      ) : (
        <Label size={3.2} color={isOwn ? look.mist : '#6b6480'} lines={1} align="center" style={{ flex: shares[1]! + shares[2]! }}>
          Did not finish exam
        </Label>
      )}
    </RowButton>
  )
}
