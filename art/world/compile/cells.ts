import type {
  ArrivalPoint,
  CellEntry,
  CellPosition,
  Direction,
  DoorTarget,
  MapAnimation,
  MapProperties,
} from '../../../src/rules/island/mapRecords'

// What a cell can hold, as the game reads it. Places are written row first, column second, as in the margins of the plans.

type Place = readonly [row: number, column: number]
type Cells = Record<`${number},${number}`, CellEntry>

/** In these lists x is the row. */
const positions = (places: readonly Place[]): CellPosition[] => places.map(([row, column]) => ({ x: row, y: column }))

/** `counted`: the cells whose counts go down when this one is met; its own, unless others are named. */
export const cell = (row: number, column: number, entry: CellEntry, ...counted: Place[]): Cells => ({
  [`${row},${column}`]: { ...entry, selectedPositions: positions(counted.length ? counted : [[row, column]]) },
})

/** `which`: kind and amount, as "coins20". */
export const reward = (row: number, column: number, which: string): Cells => cell(row, column, { trigger: 'reward', times: '1', which })

export const sign = (row: number, column: number, text: string): Cells =>
  cell(row, column, { trigger: 'sign', times: '99', dialogue: JSON.stringify({ text }) })

export const person = (row: number, column: number, dialogue: string): Cells =>
  cell(row, column, { trigger: 'villager1', times: '50', dialogue })

/** A line that is said each time somebody comes here. */
export const text = (row: number, column: number, dialogue: string): Cells => ({
  [`${row},${column}`]: { trigger: 'text', times: '99', dialogue },
})

/** A line that is said the first time only, or so many times. */
export const remark = (row: number, column: number, dialogue: string, times = 1): Cells =>
  cell(row, column, { trigger: 'text', times: String(times), dialogue })

export const beast = (row: number, column: number, kinds: string, chance: number, battleType?: string): Cells => ({
  [`${row},${column}`]: { beast: kinds, chance: String(chance), ...(battleType && { battleType }) },
})

/** Where one arrives on a map and, with a target, leaves it. */
export const way = (
  row: number,
  column: number,
  looking: Direction,
  map?: string,
  which = 'entrance',
  more?: Pick<DoorTarget, 'isAuto'>,
): ArrivalPoint => ({ x: column, y: row, looking, ...(map && { to: { map, which, ...more } }) })

/** The door of a house. */
export const door = (row: number, column: number, map: string, which = 'entrance'): Cells => ({
  [`${row},${column}`]: way(row, column, 'down', map, which),
})

/** Opens when the three teachers of a grade are beaten. */
export const gate = (grade: number, ...places: [Place, ...Place[]]): MapProperties['institutionBlock'] => ({
  trigger: 'institution',
  key: places[0].join(),
  which: grade,
  selectedPositions: positions(places),
})

/** Somebody who stands on the map: the head on this cell, the feet on the one below. */
export const figure = (row: number, column: number, which: string, position: Direction): MapAnimation => ({
  x: column,
  y: row,
  which,
  position,
  level: 1,
})

type Trainer = readonly [lineup: string, figure: string, row: number, column: number, looking: Exclude<Direction, 'up'>]
const ahead = { left: [0, -1], right: [0, 1], down: [1, 0] } as const

/** Trainers, by the cell of their feet. They fight whoever steps in front of them. */
export const trainers = (...all: readonly Trainer[]) => ({
  cells: Object.assign(
    {},
    ...all.map(([lineup, , row, column, looking]) => {
      const [down, right] = ahead[looking]
      return cell(row + down, column + right, { trigger: 'villager1', lineup, times: '100' })
    }),
  ) as Cells,
  figures: all.map(([, which, row, column, looking]) => figure(row - 1, column, which, looking)),
})

export const waterfall = (row: number, column: number): MapAnimation => ({ x: column, y: row, which: 'waterfall', level: 2 })
