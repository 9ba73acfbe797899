import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, SpringWrapper, useLayout } from '..'
import { RowButton } from '../buttons/RowButton'

export type Column<Row> = {
  name: string
  /** A caption, or anything else that stands there. */
  title?: ReactNode
  /** The share of the width. */
  share: number
  /** The first columns are read from the left. */
  isLeft?: boolean
  /** A text is drawn in the row's colour. */
  cell: (row: Row, index: number, isOwn: boolean) => ReactNode
  onPressTitle?: () => void
  /** What a screen reader says of a title that can be pressed. */
  label?: string
}

/** What every table can do with its rows. */
export type RowProps<Row> = {
  columns: readonly Column<Row>[]
  /** Of a row, in u. */
  height?: number
  isOwn?: (row: Row) => boolean
  /** The colour of a row that says something. */
  colorOf?: (row: Row) => string | undefined
  onPress?: (row: Row, index: number) => void
}

export function Titles<Row>({ columns, style }: { columns: readonly Column<Row>[]; style: ViewStyle }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { paddingHorizontal: 1.4 * u }, style]}>
      {columns.map(column => (
        <Title key={column.name} {...column} />
      ))}
    </View>
  )
}

function Title<Row>({ title, share, isLeft, onPressTitle, label }: Column<Row>) {
  const text =
    typeof title === 'string' ? (
      <Label size={3.1} weight={800} color={look.mist} align={isLeft ? 'left' : 'center'} lines={1}>
        {title}
      </Label>
    ) : (
      title
    )
  const cell: ViewStyle = { flex: share, minWidth: 0, alignItems: isLeft ? 'flex-start' : 'center' }
  if (!onPressTitle) return <View style={cell}>{text}</View>
  return (
    <SpringWrapper onPress={onPressTitle} label={label} exact myStyle={cell}>
      {text}
    </SpringWrapper>
  )
}

type Props<Row> = Omit<RowProps<Row>, 'height'> & {
  item: Row
  index: number
  /** Of its texts. */
  color: string
  style: ViewStyle
}

/** What a row says, each piece under its title. The player's own row is navy and gold. */
export function TableRow<Row>({ columns, item, index, isOwn, colorOf, onPress, color, style }: Props<Row>) {
  const { u } = useLayout()
  const own = isOwn?.(item) ?? false
  const back = colorOf?.(item)
  const box: StyleProp<ViewStyle> = [
    styles.row,
    { paddingHorizontal: 1.4 * u },
    style,
    back !== undefined && { backgroundColor: back },
    own && { backgroundColor: look.pill, borderWidth: 0.45 * u, borderColor: look.yellow, boxShadow: 'none' },
  ]
  const cells = columns.map(({ name, share, isLeft, cell }) => {
    const content = cell(item, index, own)
    // A long name on the left keeps away from the next one.
    const side: ViewStyle = isLeft ? { alignItems: 'flex-start', paddingRight: u } : { alignItems: 'center' }
    return (
      <View key={name} style={[{ flex: share, minWidth: 0, justifyContent: 'center' }, side]}>
        {typeof content === 'string' || typeof content === 'number' ? (
          <Label size={3.5} weight={own ? 900 : 800} color={own ? look.gold : color} lines={1} verbatim>
            {content}
          </Label>
        ) : (
          content
        )}
      </View>
    )
  })
  if (!onPress) return <View style={box}>{cells}</View>
  return (
    <RowButton onPress={() => onPress(item, index)} style={box}>
      {cells}
    </RowButton>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } })
