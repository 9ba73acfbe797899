import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Spinner, useLayout } from '../../kit'

export type Column = { title: string; flex: number; left?: true }

type Props = {
  columns: readonly Column[]
  /** The rows are still on their way. */
  isLoading?: boolean
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A table on paper under its blue head. Its rows are as wide as the head's columns: see `Cells`. */
export function ArenaPaper({ columns, isLoading, children, style }: Props) {
  const { u } = useLayout()
  const box: ViewStyle = { borderWidth: 0.55 * u, borderColor: look.ink, borderRadius: 2 * u }
  return (
    <View style={[styles.table, box, style]}>
      <View style={[styles.row, { height: 6 * u, backgroundColor: look.deepBlue, paddingHorizontal: 1.6 * u }]}>
        {columns.map(({ title, flex, left }, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two columns may have the same title.
          <Label key={column} size={3} weight={800} color={look.mist} align={left ? 'left' : 'center'} lines={1} style={{ flex }}>
            {title}
          </Label>
        ))}
      </View>
      {isLoading ? (
        <View style={styles.waiting}>
          <Spinner size={8} color={look.ink} />
        </View>
      ) : (
        children
      )}
    </View>
  )
}

/** What stands in a row, each piece under the title of its column. */
export const Cells = ({ columns, children }: { columns: readonly Column[]; children: readonly ReactNode[] }) =>
  columns.map(({ flex, left }, column) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the columns stay.
    <View key={column} style={[styles.cell, { flex }, left && styles.left]}>
      {children[column]}
    </View>
  ))

/** The look of a row of that height: every other one is shaded. */
export const rowLook = (index: number, height: number, u: number): ViewStyle => ({
  ...styles.row,
  height,
  paddingHorizontal: 1.6 * u,
  backgroundColor: index % 2 ? '#ece9fa' : look.paper,
})

const styles = StyleSheet.create({
  table: { flex: 1, minHeight: 0, alignSelf: 'stretch', overflow: 'hidden', backgroundColor: look.paper },
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: { flexDirection: 'row', alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', minWidth: 0 },
  left: { justifyContent: 'flex-start' },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
