import { useMemo } from 'react'
import { type Props, props, withGame } from '../../game/withGame'
import { Empty } from '../../kit/frames/Empty'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowName } from '../../kit/tables/RowName'
import type { EventRow } from '../../rules/contests/rankingRecords'
import { isSameGroup } from '../../rules/social/userNames'
import { ClassAd } from '../shared/ClassAd'
import { columnsOf } from './eventColumns'

const fromGame = props('username', 'class', 'showModal')
type Own = {
  /** Absent while the table is on its way. */
  rows?: readonly EventRow[]
  /** There once it didn't come. */
  tryAgain?: () => void
  type: string
  isMonthly: boolean
  /** Classmates are numbered among themselves. */
  ofClass: boolean
}

/** Who stands where in an event. */
export const EventTable = withGame(fromGame, ({ rows, tryAgain, type, isMonthly, ofClass, ...game }: Own & Props<typeof fromGame>) => {
  const { username, class: className, showModal } = game
  const shown = useMemo(
    () => rows?.filter(row => (ofClass ? isSameGroup(row.class, className) : row.rank !== undefined)),
    [rows, ofClass, className],
  )
  const placeOf = (row: EventRow, index: number) => (ofClass ? index + 1 : (row.rank ?? 0))
  const columns: Column<EventRow>[] = [
    {
      name: 'username',
      title: 'Username',
      share: 2.2,
      isLeft: true,
      cell: (row, index, isOwn) => <RowName place={placeOf(row, index)} name={row.username} isOwn={isOwn} />,
    },
    ...columnsOf(type, isMonthly).map(({ title, read }) => ({ name: title, title, share: 1.1, cell: read })),
  ]
  return (
    <PaperTable
      rows={shown}
      tryAgain={tryAgain}
      columns={columns}
      height={8.4}
      placeOf={placeOf}
      isBare
      isOwn={row => row.username === username}
      onPress={row => showModal('userProfile', { username: row.username })}
      notice={ofClass && <ClassAd class={className} showModal={showModal} />}
      empty={<Empty text="Nobody has scored yet." />}
    />
  )
})
