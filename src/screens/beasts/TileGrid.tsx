import { type ReactNode, useMemo, useState } from 'react'
import { View } from 'react-native'
import { useLayout } from '../../kit'
import { RowList } from '../../kit/tables/RowList'
import { TILE_SHAPE } from './BeastTiles'

const COLUMNS = 3
/** The panel below, over the room. */
const GROUND = '#2a2a66'

type Props<Item> = {
  items: readonly Item[]
  heading: ReactNode
  width: number
  /** The grid begins at its top whenever this changes. */
  begin: string
  renderTile: (item: Item, at: number, side: number) => ReactNode
}

/** Hundreds of tiles, three in a row, below a heading that scrolls with them. */
export function TileGrid<Item>({ items, heading, width, begin, renderTile }: Props<Item>) {
  const { u, height } = useLayout()
  const [headingHeight, setHeadingHeight] = useState(22 * u)
  const gap = 1.2 * u
  const side = (width - (COLUMNS - 1) * gap) / COLUMNS
  const rows = useMemo(() => {
    const starts = Array.from({ length: Math.ceil(items.length / COLUMNS) }, (_, row) => row * COLUMNS)
    return [[], ...starts.map(start => items.slice(start, start + COLUMNS))]
  }, [items])
  return (
    <RowList
      rows={rows}
      captionHeights={[headingHeight]}
      rowHeight={side * TILE_SHAPE + gap}
      begin={begin}
      height={height * 0.85}
      spare={2}
      fades={GROUND}
      renderRow={(row, index, top) =>
        index === 0 ? (
          <View onLayout={({ nativeEvent }) => setHeadingHeight(nativeEvent.layout.height)} style={{ paddingBottom: 1.4 * u, zIndex: 2 }}>
            {heading}
          </View>
        ) : (
          <View style={{ position: 'absolute', top, flexDirection: 'row', gap }}>
            {row.map((item, column) => renderTile(item, (index - 1) * COLUMNS + column, side))}
          </View>
        )
      }
    />
  )
}
