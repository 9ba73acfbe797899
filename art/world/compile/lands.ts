import type { Kind } from '../ground/borders'
import { caveFloor, fireRiver, solidRock, warmPath } from '../ground/caves'
import { cloudSea, openSky, treeTops } from '../ground/crowns'
import { hangingBridgeEast, hangingBridgeNorth, walkway } from '../ground/decks'
import { soil, wheat } from '../ground/fields'
import { canal, clearLake, grassIsles, stoneIsles } from '../ground/isles'
import { dunes, grassland, lake, sand, sea, tallGrass } from '../ground/meadow'
import { avenue, cityStreet, goldenGrass, schoolSquare } from '../ground/paving'
import { clouds, spill, tableRock } from '../ground/plateau'
import { iceField, ravine, snowField, trail } from '../ground/snow'
import { litGrass, woodShade } from '../ground/woods'
import { crag, ledge, type Rule, wallSouth, yard } from './ledges'

/** A kind of ground that lies over those before it. It joins the cells of all its `letters` and paints those in `only`. */
type Part = Kind & {
  letters: string
  only: string
  /** Lies on the ground instead of taking its place: boards over the sky. */
  isDeck?: true
  /** Another inside for some letters. */
  inside?: Readonly<Record<string, string>>
}

export type Land = {
  /** Fills every cell. */
  base: Kind['full']
  parts: readonly Part[]
  /** Letters with rules of their own. */
  rules?: Readonly<Record<string, Rule>>
  /** Bridges and stairs, row by row: the first piece, the one that repeats, the last. */
  spans?: Readonly<Record<string, readonly string[]>>
}

const part = (letters: string, kind: Kind, more: Partial<Part> = {}): Part => ({ letters, only: letters, ...kind, ...more })

const bridge = ['btlE btmE btrE', 'bblE bbmE bbrE']
const spans = {
  '#': bridge,
  '%': bridge,
  I: ['bv-1 bv-2', 'bv-3 bv-4', 'bv-5 bv-6'],
  H: ['stlS stmE strS', 'sblS sbmE sbrS'],
}

const path = part('=#HI:', sand, { only: '=H' })
const country: Land = {
  base: grassland.full,
  parts: [part('~#%WI', lake), path, part(',', tallGrass)],
  rules: { '^': ledge(), J: ledge(), '!': wallSouth, _: ledge() },
  spans,
}

/** The school's cliffs are built of fewer pieces. */
const schoolTops = ['catmS', 'catmpS']
const schoolFeet = [1, 3]

/** What the letters of the ground stand for, by the land of a map. */
export const lands: Readonly<Record<string, Land>> = {
  valley: { ...country, rules: { '^': ledge({ tops: ['catmS', 'catmS', 'catmpS'] }) } },
  trail: country,
  square: {
    ...country,
    parts: [...country.parts, part(':=', schoolSquare, { only: ':' })],
    rules: { '^': ledge({ slopes: false, tops: schoolTops, feet: schoolFeet }), V: yard(schoolTops, schoolFeet) },
  },
  village: country,
  farm: { ...country, parts: [...country.parts, part('y', wheat), part('s', soil)] },
  plateau: {
    base: tableRock.full,
    parts: [part('*I', clouds), part(':', { full: schoolSquare.full }), part(':*I', spill, { only: ':', isDeck: true })],
    spans,
  },
  wood: { base: litGrass.full, parts: [part('~', lake), part('=#', sand, { only: '=' }), part(',', woodShade)], spans },
  // Here # is the sand at the end of a pier.
  beach: { base: sand.full, parts: [part('~=', sea), part(',', dunes), part('=#', walkway, { only: '=', isDeck: true })] },
  snow: {
    base: snowField.full,
    parts: [part('~I', ravine), part(',', iceField), part('=IH', trail, { only: '=H' })],
    rules: { '^': crag },
    spans: { ...spans, I: hangingBridgeNorth },
  },
  crowns: {
    base: openSky.full,
    parts: [
      part('~', cloudSea),
      part(',=o', treeTops, { inside: { '=': 'sn036' } }),
      // An o opens the rope in front of a door.
      part('=#-o', walkway, { only: '=-', isDeck: true }),
    ],
    spans: { '#': hangingBridgeEast },
  },
  caves: {
    base: caveFloor.full,
    parts: [part('~#', fireRiver), part('=#', warmPath, { only: '=' }), part('^', solidRock)],
    spans: { '#': hangingBridgeEast },
  },
  city: {
    base: grassland.full,
    parts: [part('~W', canal), part('*#IW', stoneIsles), part(':*#IW~', cityStreet, { only: ':' })],
    spans,
  },
  isles: { base: grassland.full, parts: [part('~W', lake), part('*#IW', grassIsles), path], spans },
  avenue: { base: goldenGrass.full, parts: [part('~', canal), part(':~', avenue, { only: ':' })], spans },
  lake: { base: grassland.full, parts: [part('~#', clearLake), path], spans },
}
