import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { BeastKind } from '../../rules/beasts/beastRecords'
import { trapAreas } from '../../rules/beasts/trapAreas'
import { type Chance, chance, drawOne, getRandomNumber } from '../../rules/chance'
import type { CellEntry, MapCells } from '../../rules/island/mapRecords'
import { lookUp } from '../../rules/lookUp'
import { cellKey, type LayerCode } from './grid'
import { getRandomBeast } from './wildBeasts'

/** What the hero meets on a cell: a door, what the map says of the cell, a wild beast, or the legendary one of the road. */
export type CellItem = Omit<CellEntry, 'chance'> & { key?: string; chance?: string | number; isBrightwayRoad?: unknown }

/** Paths and paving: no wild beast comes here by chance. */
const noEncounterCodes: ReadonlySet<string> = new Set(
  `gtlE gtrE gblE gbrE gt-E gtpE gtsE gl-E glpE glsE gb-E gbpE gbsE gr-E grpE grsE gp-E p--E ptlE ptrE pblE pbrE pc-E
  tn111 tn127 tn143 tn159 tn175 tn191 tn169 tn153 tn152 tn168 tn184 tn185 tn186 tn170 tn154 tn155 tn171 tn187 tn188 tn172
  tn156 tn157 tn173 tn189 tn190 tn174 tn158 tn109 tn110 tn126 tn125 tn141 tn142
  tn2218 tn2234 tn2250 tn2251 tn2235 tn2219 tn2188 tn2189 tn2205 tn2204 tn2220 tn2221 tn2236 tn2237 tn2252 tn2253
  sn000 sn016 sn032 sn048 sn018 sn001 sn002 sn003 sn004 sn020 sn036 sn052 sn051 sn050 sn049 sn064 sn065 sn066 sn067 sn068
  sn021 sn022 sn006 sn005`.split(/\s+/),
)

/** The area that each segment of Brightway Road leads through. */
export const brightwayRoadIndexes: readonly number[] = [19, 18, 17, 16, 20, 21, 22, 23, 27, 26, 25, 24, 28, 29, 30, 31, 35, 34, 33, 32]

const everywhere: readonly BeastKind[] = trapAreas.flatMap(({ beasts }) => beasts)

function nativesOf(area: MapCells['squaresIndex'], version: number | undefined): readonly BeastKind[] {
  const index = area === 'auto' ? brightwayRoadIndexes[version ?? -1] : area
  return trapAreas[index ?? -1]?.beasts ?? everywhere
}

const WILD_CHANCE = 8

type Place = { data?: MapCells; x: number; y: number; ground?: LayerCode; asset?: LayerCode; version?: number }

/** What a cell holds: the map's own entry first, or a wild beast on open ground. Every call gives a record of its own. */
export function getWhichItem({ data, x, y, ground, asset, version }: Place, luck: Chance = chance): CellItem | undefined {
  if (!data) return undefined
  const key = cellKey(x, y)
  const { entrance, exit, squaresIndex } = data
  const own = [entrance, exit].find(point => point?.x === x && point.y === y) ?? lookUp<CellEntry>(data as Record<string, CellEntry>, key)
  if (own) return { ...own, key }
  if (squaresIndex === undefined || !ground || noEncounterCodes.has(ground) || (asset || ground).endsWith('S')) return undefined
  const kind = getRandomBeast(nativesOf(squaresIndex, version), luck)
  return kind && { beast: kind.img, chance: WILD_CHANCE }
}

/** One of the kinds that a cell names. The one that the player still seeks takes the place of any wild beast, and of nothing else. */
export function chooseKind(item: CellItem, sought: string | undefined, luck: Chance = chance): CellItem {
  if (!item.beast) return item
  if (sought) return { ...item, beast: sought }
  return item.beast.includes(',') ? { ...item, beast: drawOne(item.beast.split(','), luck) } : item
}

const RARE = 4

/** Whether what a cell holds is there this time. Rare kinds keep away from who plays on an easier level. */
export function getProbability(item: CellItem, difficulty: number, luck: Chance = chance): boolean {
  if ((item.trigger && !item.probability) || item.to || item.lineup) return true
  const isRare = !!item.beast && getBeastInfo('advantage', item.beast) >= RARE
  const asked = Number(item.chance)
  const percent = isRare && difficulty !== 3 ? Math.round(asked / (difficulty === 2 ? 2 : 5)) : asked
  return percent * 10 >= getRandomNumber(0, 1000, luck)
}
