import { memo, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Finger } from '../../kit'
import { Moving } from '../../platform/moving'
import { PlainPicture } from '../../platform/plainPicture'
import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'
import type { MapAnimation, MapCells as MapData, TriggerCounts } from '../../rules/island/mapRecords'
import { getMap } from '../../rules/island/maps'
import type { GradeValue } from '../../rules/values'
import { Animals } from './Animals'
import { Clouds } from './Clouds'
import { cameraAt, type View as MapView } from './camera'
import { cellsToDraw, type MapCell } from './drawnCells'
import { EditorMap, type EditorProps } from './editor/EditorMap'
import { Figures } from './Figures'
import { type Cell, type Layers, rowsOf } from './grid'
import { Hero } from './Hero'
import { MapCells } from './MapCells'
import { mapPictures } from './mapPictures'
import { Pin, TapHere } from './Pin'
import { Sighting } from './Sighting'
import { TouchLayer } from './TouchLayer'
import type { Scene } from './useStage'
import { WavesAndFlames } from './WavesAndFlames'

/** So many cells beside the newcomer lies the path. */
const FIRST_WALK = 4.5
/** Cells that somebody's body takes. */
const FIGURE = 2
/** Higher maps lie under the open sky. */
const ROWS_OF_ROOMS = 16

type Props = Layers & {
  name: string
  data: MapData
  figures: readonly MapAnimation[]
  counts: TriggerCounts
  grade: GradeValue
  version: number
  view: MapView
  scene: Scene
  hero: Cell
  character: string
  pin?: Cell
  onTap: (point: Cell) => void
  /** A wild beast that comes out of the grass just now. */
  sighted?: string
  /** Has never walked: a hand shows how. */
  isNewcomer?: boolean
  /** Scrolls the map by hand and hears more than taps. */
  editor?: EditorProps
}

/** The map with the hero on it, and the camera over both. */
export function Land(props: Props) {
  const { name, tiles, assets, assetsAbove, data, figures, counts, grade, version, view, scene, hero, character, pin, onTap, editor } =
    props
  const { cell, height } = view
  const rows = rowsOf({ tiles })
  const original = useMemo(() => getMap(name), [name])
  const cells = useMemo(
    () => cellsToDraw({ tiles, assets, assetsAbove }, data, original, counts),
    [tiles, assets, assetsAbove, data, original, counts],
  )
  const size = { width: GRID_SIZE_HORIZONTAL * cell, height: rows * cell }
  // Rooms are lower than some screens: they stand in the middle.
  const top = Math.max(0, (height - view.rows * cell) / 2)
  const people = { figures, grade, version, size: cell }
  const { below, above } = mapPictures(name)
  const offset = cameraAt(hero.y, view)
  const land = (
    <>
      <Layer picture={cells.hasBelow ? below : undefined} cells={cells.below} size={cell} rows={rows} />
      <WavesAndFlames tiles={tiles} assets={assets} assetsAbove={assetsAbove} size={cell} />
      <Animals codes={assets} size={cell} />
      <Figures level={1} {...people} />
      <Hero
        at={hero}
        motion={scene.hero}
        character={character}
        facing={scene.facing}
        isWalking={scene.isWalking}
        isBelowSomebody={figures.some(({ x, y, which }) => which !== 'waterfall' && x === hero.x && y + FIGURE === hero.y)}
        size={cell}
      />
      <Figures level={2} {...people} />
      <Layer picture={cells.hasAbove ? above : undefined} cells={cells.above} size={cell} rows={rows} />
      <Animals codes={assetsAbove} size={cell} />
    </>
  )
  if (editor) {
    return (
      <EditorMap {...editor} data={data} size={cell} rows={rows} from={offset} style={{ marginTop: top }}>
        {land}
      </EditorMap>
    )
  }
  return (
    <Moving motion={scene.zoom} style={StyleSheet.absoluteFill}>
      <Moving motion={scene.camera} style={[styles.map, size, { top, transform: [{ translateY: -offset }] }]}>
        {land}
        {rows > ROWS_OF_ROOMS && <Clouds size={cell} rows={rows} />}
        {name === 'start' && (
          <View style={{ position: 'absolute', right: 6.5 * cell, top: 32 * cell }}>
            <Finger type="topLeft" />
          </View>
        )}
        {props.sighted && <Sighting beast={props.sighted} at={hero} size={cell} />}
        {props.isNewcomer && !pin && <TapHere at={{ x: (hero.x + FIRST_WALK + 0.5) * cell, y: (hero.y + 0.5) * cell }} />}
        <TouchLayer onTap={onTap} />
        {pin && <Pin at={pin} />}
      </Moving>
    </Moving>
  )
}

type LayerProps = { picture?: number; cells: readonly MapCell[]; size: number; rows: number }

const Layer = memo(({ picture, cells, size, rows }: LayerProps) => (
  <View style={styles.layer}>
    {picture !== undefined && <PlainPicture source={picture} style={{ width: GRID_SIZE_HORIZONTAL * size, height: rows * size }} />}
    <MapCells cells={cells} size={size} />
  </View>
))

const styles = StyleSheet.create({
  map: { position: 'absolute', left: 0 },
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
})
