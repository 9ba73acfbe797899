export type Direction = 'up' | 'down' | 'left' | 'right'

export type DoorTarget = { map: string; which: string; isAuto?: true }

export type ArrivalPoint = { x: number; y: number; looking: Direction; to?: DoorTarget | null; key?: string }

/** Here `x` is the row and `y` the column. */
export type CellPosition = { x: number; y: number }

/** What a cell holds. Numbers are texts of digits. */
export type CellEntry = Partial<ArrivalPoint> & {
  trigger?: string
  times?: string
  selectedPositions?: CellPosition[]
  /** A reward code: "coins20". */
  which?: string
  dialogue?: string
  lineup?: string
  probability?: unknown
  beast?: string
  chance?: string
  battleType?: string
}

export type MapProperties = {
  areaName?: string
  squaresIndex?: number | 'auto'
  institutionLevel?: number
  institutionBlock?: { which: number; selectedPositions: CellPosition[]; trigger?: string; key?: string }
  brightwayRoadBeastLocations?: unknown
  entrance?: ArrivalPoint
  exit?: ArrivalPoint
}

/** The properties of a map and, under keys such as "4,23" (row, column), its cells. */
export type MapCells = MapProperties & { [cell: `${number},${number}`]: CellEntry }

export type MapAnimation = { x: number; y: number; which: string; position?: Direction; level: number; index?: number }

/** Three layers of tile codes, row after row, 30 columns wide. */
export type MapRecord = {
  tiles: (string | null)[]
  assets: (string | null)[]
  assetsAbove: (string | null)[]
  data: MapCells & { entrance: ArrivalPoint }
  animations: MapAnimation[]
}

/** How often each cell of a map may still do something, or how the fight there ended. */
export type TriggerCounts = Readonly<Record<string, number | 'win' | 'lose'>>

/** Where the hero stands; a new player's has `map` in place of `mapName`. */
export type MapLocation = {
  map?: string
  mapName?: string
  x: number
  y: number
  scrollY: number
  version?: number
  /** An encounter to open again on the next visit. */
  beastShowing?: { beast: string; chance?: number | string; battleType?: string } | false
  originalDifficulty?: number
  normalPosition?: { mapName: string; x: number; y: number; version?: number }
}
