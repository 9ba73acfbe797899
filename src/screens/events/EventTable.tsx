import { memo, useCallback, useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Picture, Spinner, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { Empty } from '../../kit/frames/Empty'
import { OwnRowList } from '../../kit/tables/OwnRowList'
import { type Column, columnsOf, type EventRow } from '../../rules/contests/eventColumns'
import { isSameGroup } from '../../rules/contests/profiles'
import { ClassAd } from '../shared/ClassAd'

const ROW = 8.4
const medals = ['icons/medal-gold', 'icons/medal-silver', 'icons/medal-bronze'] as const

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
  const height = ROW * u
  const columns = useMemo(() => columnsOf(type, isMonthly), [type, isMonthly])
  const shown = useMemo(
    () => rows?.filter(row => (ofClass ? isSameGroup(row.class, className) : row.rank !== undefined)),
    [rows, ofClass, className],
  )
  const open = useCallback((name: string) => showModal('userProfile', { username: name }), [showModal])
  const head: ViewStyle = { height: 6 * u, backgroundColor: look.deepBlue, paddingHorizontal: 1.6 * u }
  return (
    <View style={[styles.table, { borderWidth: 0.55 * u, borderColor: look.ink, borderRadius: 2 * u }]}>
      <View style={[styles.row, head]}>
        <Label size={3} weight={800} color={look.mist} lines={1} style={styles.name}>
          {'Username'}
        </Label>
        {columns.map(({ title }) => (
          <Label key={title} size={3} weight={800} color={look.mist} align="center" lines={1} style={styles.value}>
            {title}
          </Label>
        ))}
      </View>
      {ofClass && shown && <ClassAd class={className} showModal={showModal} />}
      {shown?.length === 0 ? (
        <Empty text="Nobody has scored yet." color={look.ink} />
      ) : shown ? (
        <OwnRowList
          rows={shown}
          rowHeight={height}
          own={shown.findLastIndex(row => row.username === username)}
          renderRow={(row, index) => (
            <Row
              row={row}
              columns={columns}
              place={ofClass ? index + 1 : row.rank!}
              isOdd={index % 2 === 1}
              isOwn={row.username === username}
              onPress={open}
            />
          )}
        />
      ) : (
        <View style={styles.waiting}>
          <Spinner size={12} color={look.ink} />
        </View>
      )}
    </View>
  )
})

type RowProps = { row: EventRow; columns: Column[]; place: number; isOdd: boolean; isOwn: boolean; onPress: (name: string) => void }

const Row = memo(function Row({ row, columns, place, isOdd, isOwn, onPress }: RowProps) {
  const { u } = useLayout()
  const color = isOwn ? look.gold : look.ink
  const back: ViewStyle = {
    height: ROW * u,
    paddingHorizontal: 1.6 * u,
    backgroundColor: isOwn ? look.pill : isOdd ? '#ece9fa' : look.paper,
    ...(isOwn && { borderWidth: 0.5 * u, borderColor: look.yellow, paddingHorizontal: 1.1 * u }),
  }
  const medal = medals[place - 1]
  return (
    <RowButton onPress={() => onPress(row.username)} style={[styles.row, back]}>
      <View style={[styles.row, styles.name, { gap: 0.8 * u }]}>
        <View style={{ minWidth: 6.4 * u, alignItems: 'center' }}>
          {medal ? (
            <Picture name={medal} size={6.6 * u} label={`${place}`} />
          ) : (
            <Label verbatim size={3.5} weight={900} color={isOwn ? look.gold : look.pill} lines={1}>
              {place}
            </Label>
          )}
        </View>
        <Label verbatim size={3.7} weight={900} color={color} lines={1}>
          {row.username}
        </Label>
      </View>
      {columns.map(({ title, read }) => (
        <Label key={title} verbatim size={3.7} weight={900} color={color} align="center" lines={1} style={styles.value}>
          {read(row)}
        </Label>
      ))}
    </RowButton>
  )
})

const styles = StyleSheet.create({
  table: { flex: 1, minHeight: 0, overflow: 'hidden', backgroundColor: look.paper },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 2.2, minWidth: 0 },
  value: { flex: 1.1 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
