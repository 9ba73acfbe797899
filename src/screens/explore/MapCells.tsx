import { memo } from 'react'
import { View, type ViewStyle } from 'react-native'
import { PlainPicture } from '../../platform/plainPicture'
import type { MapCell } from './drawnCells'
import { tilePicture } from './tilePictures'
import { useTiles } from './useTiles'

/** Behind every map, and around the rooms. */
export const DARK = '#221d3f'

/** Draws each cell by itself: when one changes, the others stay as they are. */
export function MapCells({ cells, size }: { cells: readonly MapCell[]; size: number }) {
  useTiles(cells.some(({ codes }) => codes.some(code => !tilePicture(code))))
  return cells.map(({ key, x, y, codes, covers }) => (
    <Cell key={key} x={x} y={y} size={size} covers={covers} under={tilePicture(codes[0])} over={tilePicture(codes[1])} />
  ))
}

type Props = { x: number; y: number; size: number; covers?: boolean; under?: number; over?: number }

const Cell = memo(({ x, y, size, covers, under, over }: Props) => {
  const place: ViewStyle = { position: 'absolute', left: x * size, top: y * size, width: size, height: size }
  const picture = { position: 'absolute', width: size, height: size } as const
  return (
    <View style={[place, covers && { backgroundColor: DARK }]}>
      {under !== undefined && <PlainPicture source={under} style={picture} />}
      {over !== undefined && <PlainPicture source={over} style={picture} />}
    </View>
  )
})
