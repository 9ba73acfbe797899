/*
 * Draws the tiles that stand for one beast or one spirit. Both kinds pick a box picture and a
 * spoken label, then hand the remaining tile props to a shared pressable frame that stretches the
 * box behind their content. The face scales with the given side, while badges and texts are laid
 * over the corners by absolute position. Nothing is remembered here: selection, lineup and
 * placement all come in from the parent.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../assets/pictures'
import { Beast, Label, look, Picture, Sign, SpringWrapper, useLayout } from '../kit'
import { getBeastInfo, getRarityIcon } from '../rules/beastInfo'
import type { BeastRecord, SpiritRecord } from '../rules/records'
import { SpiritBadge } from './badges'

type TileProps = { side: number; isSelected: boolean; onPress: () => void }

/** Records from the game's first days have small numbers in place of an id. */
const FIRST_REAL_ID = 10_000

type BeastTileProps = TileProps & { beast: BeastRecord; isMain: boolean; isInLineup: boolean }

/**
 * The red cross appears for ids below FIRST_REAL_ID: "9999" gets one, "10000" does not. An id that
 * is no number becomes NaN, fails the comparison and gets none.
 */
export function BeastTile({ beast, isMain, isInLineup, ...tile }: BeastTileProps) {
  const { u } = useLayout()
  const { side, isSelected } = tile
  const name = getBeastInfo('name', beast.img)
  // Being selected outranks standing in the lineup, so a beast that is both gets the selected box.
  // The word must complete an existing picture name, such as ui/cabin/main-beast-box.
  const box = isSelected ? 'selected' : isInLineup ? 'main-beast' : 'unselected'
  return (
    <Tile {...tile} box={`ui/cabin/${box}-box`} label={`${name}, level ${beast.level}`}>
      <Beast beast={beast.img} type="face" size={side * 0.62} style={{ marginBottom: 3 * u }} />
      <View style={[styles.corner, { left: 2.8 * u, bottom: 2 * u, flexDirection: 'row', alignItems: 'baseline', gap: 0.6 * u }]}>
        <Label size={2.9} outline>
          {'LVL'}
        </Label>
        <Label size={4.4} outline>
          {beast.level}
        </Label>
      </View>
      <Picture
        name={getRarityIcon(getBeastInfo('advantage', beast.img))}
        size={5 * u}
        style={[styles.corner, { right: 2.4 * u, bottom: 2.2 * u }]}
      />
      {isMain && <Picture name="ui/cabin/main-icon" size={6 * u} style={[styles.corner, { left: 1.2 * u, top: 1.2 * u }]} />}
      {Number(beast.id) < FIRST_REAL_ID && (
        <View style={[styles.corner, { right: 1.4 * u, top: 1.4 * u }]}>
          <Sign name="cross" size={2.6} color={look.red} outline={false} />
        </View>
      )}
    </Tile>
  )
}

/**
 * A spirit that is not placed shows only as a silhouette, though its name and rarity stay
 * readable.
 */
export function SpiritTile({ spirit, isPlaced, ...tile }: TileProps & { spirit: SpiritRecord; isPlaced: boolean }) {
  const { u } = useLayout()
  return (
    <Tile {...tile} box={`ui/cabin/${tile.isSelected ? 'selected' : 'unselected'}-box`} label={spirit.name}>
      <Beast beast={spirit.beast} type={isPlaced ? 'fullImage' : 'silhouette'} size={tile.side * 0.62} style={{ marginBottom: 3 * u }} />
      <View style={[styles.corner, { left: 2.4 * u, right: 2.4 * u, bottom: 2.2 * u, alignItems: 'center' }]}>
        <Label size={2.9} outline lines={1}>
          {spirit.name}
        </Label>
      </View>
      <SpiritBadge rarity={spirit.rarity} size={5 * u} style={[styles.corner, { right: 1.2 * u, top: 1.2 * u }]} />
    </Tile>
  )
}

function Tile({ side, onPress, box, label, isSelected, children }: TileProps & { box: PictureName; label: string; children: ReactNode }) {
  // Slightly lower than wide: a side of 100 gives 100 by 92. The box picture is stretched to this
  // shape.
  const place: ViewStyle = { width: side, height: side * 0.92, alignItems: 'center', justifyContent: 'center' }
  return (
    <SpringWrapper onPress={onPress} toValue={0.92} label={label} selected={isSelected} myStyle={place}>
      <Picture name={box} fit="fill" style={StyleSheet.absoluteFill} />
      {children}
    </SpringWrapper>
  )
}

/**
 * Sets no offsets, so each use has to add its own.
 */
const styles = StyleSheet.create({ corner: { position: 'absolute' } })
