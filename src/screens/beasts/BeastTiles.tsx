import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { type PictureName, pictures } from '../../assets/pictures'
import { Beast, Label, look, Picture, Sign, useLayout } from '../../kit'
import { SpiritBadge } from '../../kit/beasts/badges'
import { findKind } from '../../kit/beasts/findKind'
import { RowButton } from '../../kit/buttons/RowButton'
import { PlainPicture } from '../../platform/plainPicture'
import { getBeastInfo, getRarityIcon } from '../../rules/beasts/beastInfo'
import type { BeastRecord, SpiritRecord } from '../../rules/beasts/beastRecords'

/** `at` is its place in the list. */
type TileProps = { side: number; at: number; isSelected: boolean; choose: (at: number) => void }

/** Records from the game's first days have small numbers in place of an id. */
const FIRST_REAL_ID = 10_000

/** How high a tile is for its width. */
export const TILE_SHAPE = 0.92

type BeastTileProps = TileProps & { beast: BeastRecord; isMain: boolean; isInLineup: boolean }

export const BeastTile = memo(({ beast, isMain, isInLineup, ...tile }: BeastTileProps) => {
  const { u } = useLayout()
  const { side, isSelected } = tile
  const name = getBeastInfo('name', beast.img)
  const box = isSelected ? 'selected' : isInLineup ? 'main-beast' : 'unselected'
  const color = isSelected || isInLineup ? look.ink : look.white
  return (
    <Tile {...tile} box={`ui/cabin/${box}-box`} label={`${name}, level ${beast.level}`}>
      <PlainPicture
        source={pictures[findKind(beast.img).sourceThumb]()}
        style={{ position: 'relative', width: side * 0.62, height: side * 0.62, marginBottom: 3 * u }}
      />
      <View style={[styles.corner, styles.line, { left: 2.8 * u, bottom: 2 * u, gap: 0.6 * u }]}>
        <Label size={2.7} weight={900} color={color}>
          {'LVL'}
        </Label>
        <Label size={4.2} weight={900} color={color}>
          {beast.level}
        </Label>
      </View>
      <PlainPicture
        source={pictures[getRarityIcon(getBeastInfo('advantage', beast.img))]()}
        style={{ position: 'absolute', width: 5 * u, height: 5 * u, right: 2.4 * u, bottom: 2.2 * u }}
      />
      {isMain && <Picture name="ui/cabin/main-icon" size={6 * u} style={[styles.corner, { left: 1.2 * u, top: 1.2 * u }]} />}
      {Number(beast.id) < FIRST_REAL_ID && (
        <View style={[styles.corner, { right: 1.4 * u, top: 1.4 * u }]}>
          <Sign name="cross" size={2.6} color={look.red} outline={false} />
        </View>
      )}
    </Tile>
  )
})

export const SpiritTile = memo(({ spirit, isPlaced, ...tile }: TileProps & { spirit: SpiritRecord; isPlaced: boolean }) => {
  const { u } = useLayout()
  return (
    <Tile {...tile} box={`ui/cabin/${tile.isSelected ? 'selected' : 'unselected'}-box`} label={spirit.name}>
      <Beast beast={spirit.beast} type={isPlaced ? 'fullImage' : 'silhouette'} size={tile.side * 0.62} style={{ marginBottom: 3 * u }} />
      <View style={[styles.corner, styles.name, { bottom: 2.2 * u }]}>
        <Label size={2.7} weight={900} lines={1} verbatim color={tile.isSelected ? look.ink : look.white}>
          {spirit.name}
        </Label>
      </View>
      <SpiritBadge rarity={spirit.rarity} size={5 * u} style={[styles.corner, { right: 1.2 * u, top: 1.2 * u }]} />
    </Tile>
  )
})

type FrameProps = TileProps & { box: PictureName; label: string; children: ReactNode }

const Tile = ({ side, at, choose, box, label, isSelected, children }: FrameProps) => (
  <RowButton
    onPress={() => choose(at)}
    label={label}
    selected={isSelected}
    style={[styles.tile, { width: side, height: side * TILE_SHAPE }]}
  >
    <PlainPicture source={pictures[box]()} style={styles.box} />
    {children}
  </RowButton>
)

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  box: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' },
  corner: { position: 'absolute' },
  line: { flexDirection: 'row', alignItems: 'baseline' },
  name: { left: '8%', right: '8%', alignItems: 'center' },
})
