/*
 * Gathers the map texts into one list and turns a single map into its compiled form. The list only
 * collects what the map modules export; it does not compile anything, so faults in a plan show up
 * when compile gets that map. compile chooses a compiler by the land of the map and then looks at
 * the faults it reported, so a caller gets either a result without reported faults or an error. A
 * new map needs both an import and a place in the list.
 */
import type { Compiled, MapText } from '../compile/grid'
import { compileOutdoors } from '../compile/outdoors'
import { compileRoom } from '../compile/rooms'
import { base } from './base'
import { baseHouse } from './baseHouse'
import { beach } from './beach'
import { cabinRight } from './cabinRight'
import { emberCaves } from './emberCaves'
import { entrance } from './entrance'
import { entranceInner } from './entranceInner'
import { floatingIsles } from './floatingIsles'
import { gradeEightInner } from './gradeEightInner'
import { gradeFiveInner } from './gradeFiveInner'
import { gradeFourInner } from './gradeFourInner'
import { gradeOne } from './gradeOne'
import { gradeOneInner } from './gradeOneInner'
import { gradeSixInner } from './gradeSixInner'
import { gradeTwoInner } from './gradeTwoInner'
import { house1 } from './house1'
import { kingsPathLeft } from './kingsPathLeft'
import { kingsPathRight } from './kingsPathRight'
import { lake } from './lake'
import { lakeHouse } from './lakeHouse'
import { skyTrees } from './skyTrees'
import { start } from './start'
import { strawHouse } from './strawHouse'
import { tent1 } from './tent1'
import { tent2 } from './tent2'
import { tent3 } from './tent3'
import { third } from './third'
import { town } from './town'
import { townHouse1Inner } from './townHouse1Inner'
import { townHouse2Inner } from './townHouse2Inner'
import { townHouse3Inner } from './townHouse3Inner'
import { townHouseBigInner } from './townHouseBigInner'
import { traderTop } from './traderTop'
import { whisperInstitute } from './whisperInstitute'
import { yetisRavine } from './yetisRavine'

/** All maps, first those under the open sky in the order of the journey, then the rooms. */
export const maps: readonly MapText[] = [
  base,
  start,
  third,
  entrance,
  traderTop,
  gradeOne,
  whisperInstitute,
  beach,
  cabinRight,
  yetisRavine,
  skyTrees,
  emberCaves,
  kingsPathLeft,
  kingsPathRight,
  lake,
  town,
  floatingIsles,
  baseHouse,
  entranceInner,
  gradeEightInner,
  gradeFiveInner,
  gradeFourInner,
  gradeOneInner,
  gradeSixInner,
  gradeTwoInner,
  house1,
  lakeHouse,
  strawHouse,
  tent1,
  tent2,
  tent3,
  townHouse1Inner,
  townHouse2Inner,
  townHouse3Inner,
  townHouseBigInner,
]

/** Throws if the text of a map has faults, and says where. */
export function compile(map: MapText): Compiled {
  // Only 'room' goes to the room compiler. Every other land, such as 'valley', 'crowns', 'city' or
  // 'wood', is compiled as outdoors.
  const compiled = map.land === 'room' ? compileRoom(map) : compileOutdoors(map)
  // All faults go into one message under the map's name, each on its own indented line, so one run
  // shows everything to mend.
  if (compiled.faults.length) throw new Error(`${map.name}:\n  ${compiled.faults.join('\n  ')}`)
  return compiled
}
