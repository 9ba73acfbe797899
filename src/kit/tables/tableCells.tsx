import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, SpringWrapper, useLayout } from '..'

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

export const Titles = <Row,>({ columns }: { columns: readonly Column<Row>[] }) =>
  columns.map(column => <Title key={column.name} {...column} />)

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

type CellsProps<Row> = { columns: readonly Column<Row>[]; item: Row; index: number; isOwn: boolean; color: string }

/** What a row says, each piece under its title. The player's own row is gold. */
export function Cells<Row>({ columns, item, index, isOwn, color }: CellsProps<Row>) {
  const { u } = useLayout()
  return columns.map(({ name, share, isLeft, cell }) => {
    const content = cell(item, index, isOwn)
    // A long name on the left keeps away from the next one.
    const side: ViewStyle = isLeft ? { alignItems: 'flex-start', paddingRight: u } : { alignItems: 'center' }
    return (
      <View key={name} style={[{ flex: share, minWidth: 0, justifyContent: 'center' }, side]}>
        {typeof content === 'string' || typeof content === 'number' ? (
          <Label size={3.5} weight={isOwn ? 900 : 800} color={isOwn ? look.gold : color} lines={1} verbatim>
            {content}
          </Label>
        ) : (
          content
        )}
      </View>
    )
  })
}
