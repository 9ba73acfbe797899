import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import type { EventRow } from '../../rules/contests/rankingRecords'
import { isSameGroup } from '../../rules/social/userNames'
import { ClassAd } from '../shared/ClassAd'
import { columnsOf } from './eventColumns'

const fromGame = props('username', 'class', 'showModal')
type Own = {
  /** Absent while the table is on its way. */
  rows?: readonly EventRow[]
  type: string
  isMonthly: boolean
  /** Classmates are numbered among themselves. */
  ofClass: boolean
}

/** Who stands where in an event. */
export const EventTable = withGame(fromGame, ({ rows, type, isMonthly, ofClass, ...game }: Own & Props<typeof fromGame>) => {
  const { username, class: className, showModal } = game
  const { u } = useLayout()
  const shown = useMemo(
    () => rows?.filter(row => (ofClass ? isSameGroup(row.class, className) : row.rank !== undefined)),
    [rows, ofClass, className],
  )
  const columns: Column<EventRow>[] = [
    {
      name: 'username',
      title: 'Username',
      share: 2.2,
      isLeft: true,
      cell: (row, index, isOwn) => (
        <View style={[styles.name, { gap: 0.8 * u }]}>
          <PlaceMedal place={ofClass ? index + 1 : row.rank!} color={isOwn ? look.gold : look.pill} />
          <Label verbatim size={3.6} weight={900} color={isOwn ? look.gold : look.ink} lines={1}>
            {row.username}
          </Label>
        </View>
      ),
    },
    ...columnsOf(type, isMonthly).map(({ title, read }) => ({ name: title, title, share: 1.1, cell: read })),
  ]
  return (
    <PaperTable
      rows={shown}
      columns={columns}
      height={8.4}
      isOwn={row => row.username === username}
      holdsOwn
      onPress={row => showModal('userProfile', { username: row.username })}
      notice={ofClass && <ClassAd class={className} showModal={showModal} />}
      empty={<Empty text="Nobody has scored yet." color={look.ink} />}
    />
  )
})

const styles = StyleSheet.create({ name: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' } })
