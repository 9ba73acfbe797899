import { lookUp } from '../lookUp'
import * as interiorMaps from './interiorMaps'
import { openMap, type StoredMap } from './layers'
import type { MapRecord } from './mapRecords'
import * as outdoorMaps from './outdoorMaps'

const mapTable: Readonly<Record<string, StoredMap>> = { ...outdoorMaps, ...interiorMaps }

/** A map by its name, or an empty field where none bears it. Every call gives a new copy, which the caller may change. */
export const getMap = (name: string): MapRecord => openMap(lookUp(mapTable, name) ?? outdoorMaps.base)

/** @internal Tests look at every map. */
export const mapNames: readonly string[] = Object.keys(mapTable)
