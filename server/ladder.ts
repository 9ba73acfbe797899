import { keepLarge, keepRenewed } from './store/cache'
import type { Store } from './store/store'

/**
 * The rows in which everybody of a course is compared. `order` tells by which expressions an index sorts them, the first place first,
 * and what they are for a row; ties go by the player's key, the last column of the index.
 */
export type Ladder<Scored> = {
  language: string
  rows: string
  values: readonly unknown[]
  columns: string
  order: Readonly<Record<string, (row: Scored) => number>>
}
type Named = { key: string; username: string; class?: string }
/** Simulated players have no rows: they come with their scores. */
export type Company<Scored> = { players: readonly (Named & Scored)[]; isAhead: (one: Scored, other: Scored) => boolean }
/** Who looks: the neighbours and the class are shown as well. `top` is for those who want the first places only. */
export type Viewer = { player?: string; classKey?: string; top?: number }
/** Classmates far from the best and from the viewer come without a place: among themselves they need none. */
export type Standing<Scored> = Named & Scored & { rank?: number }

const TOP = 300
const AROUND = 50
/** The classes that the server makes by itself have no end. */
const CLASSMATES = 100

/** A table as it is shown: the best, the viewer's neighbours and classmates. Thousands more would only be sent and scrolled past. */
export async function readLadder<Scored extends object>(
  store: Store,
  ladder: Ladder<Scored>,
  { players, isAhead }: Company<Scored>,
  { player, classKey, top = TOP }: Viewer = {},
): Promise<Standing<Scored>[]> {
  const best = await readShared(store, ladder, { limit: top })
  const standings = new Map<string, Standing<Scored>>(best.map((row, place) => [row.key, { ...row, rank: place + 1 }]))
  if (best.length === top) {
    for (const row of classKey ? await readShared(store, ladder, { classKey, limit: CLASSMATES }) : [])
      if (!standings.has(row.key)) standings.set(row.key, row)
    if (player) for (const row of await readNeighbours(store, ladder, player)) standings.set(row.key, row)
  }
  const ranked = inOrder({ players, isAhead })
  const real = [...standings.values()].map(row => ({
    ...row,
    rank: row.rank && row.rank + countFirst(ranked, other => isAhead(other, row)),
  }))
  const company = ranked.flatMap((other, before): Standing<Scored>[] => {
    const better = countFirst(best, row => !isAhead(other, row))
    return better === top ? [] : [{ ...other, rank: 1 + before + better }]
  })
  return [...real, ...company].sort((one, other) => (one.rank ?? Infinity) - (other.rank ?? Infinity))
}

/** How many rows of a list fulfil the test, where all that do come first. */
function countFirst<Row>(rows: readonly Row[], test: (row: Row) => boolean): number {
  let [from, to] = [0, rows.length]
  while (from < to) {
    const middle = (from + to) >> 1
    if (test(rows[middle]!)) from = middle + 1
    else to = middle
  }
  return from
}

/** Of equals whoever is listed first has the better place: nobody shares one. */
const inOrder = <Scored>({ players, isAhead }: Company<Scored>): Company<Scored>['players'] =>
  [...players].sort((one, other) => Number(isAhead(other, one)) - Number(isAhead(one, other)))

/** One player's place with what it is for, or nothing. */
export async function findPlace<Scored extends object>(
  store: Store,
  ladder: Ladder<Scored>,
  { players, isAhead }: Company<Scored>,
  player: string,
): Promise<(Scored & { rank: number }) | undefined> {
  const own = await readOwn(store, ladder, player)
  const simulated = own ? undefined : players.find(({ key }) => key === player)
  const row = own ?? simulated
  if (!row) return undefined
  // Of equals real players stand before simulated ones.
  const ahead = await countRows(store, ladder, own ? isBefore(ladder, own) : isBefore(ladder, { ...row, key: undefined }))
  const company = simulated ? inOrder({ players, isAhead }).indexOf(simulated) : players.filter(other => isAhead(other, row)).length
  return { ...row, rank: 1 + ahead + company }
}

/** How many take part. */
export const countPlayers = async <Scored>(
  store: Store,
  ladder: Ladder<Scored>,
  { players }: Pick<Company<Scored>, 'players'>,
): Promise<number> => players.length + (await countRows(store, ladder))

/** How many real players are better, where equals share a place. */
export const countBetter = <Scored extends object>(store: Store, ladder: Ladder<Scored>, row: Scored): Promise<number> =>
  countRows(store, ladder, isBefore(ladder, { ...row, key: undefined }, '<'))

/** Those above and below somebody in the table. */
async function readNeighbours<Scored extends object>(store: Store, ladder: Ladder<Scored>, player: string): Promise<Standing<Scored>[]> {
  const own = await readOwn(store, ladder, player)
  if (!own) return []
  const place = 1 + (await countRows(store, ladder, isBefore(ladder, own)))
  const [above, below] = await readRows(store, ladder, [
    { condition: isBefore(ladder, own), limit: AROUND, isUpwards: true },
    { condition: isBefore(ladder, own, '>='), limit: AROUND + 1 },
  ])
  return [
    ...above!.map((row, distance) => ({ ...row, rank: place - 1 - distance })),
    ...below!.map((row, distance) => ({ ...row, rank: place + distance })),
  ]
}

// ---------------------------------------------------------------- what the index is asked

type Condition = { sql: (first: number) => string; values: readonly unknown[] }

/** The rows with a better place than a given one. Without a key equals count as well. */
function isBefore<Scored>(
  { order }: Ladder<Scored>,
  row: Scored & { key?: string },
  compare = row.key === undefined ? '<=' : '<',
): Condition {
  const ties = row.key === undefined ? [] : [row.key]
  const values = [...Object.values(order).map(read => read(row)), ...ties]
  const columns = [...Object.keys(order), ...ties.map(() => 'player')]
  return { sql: first => `(${columns}) ${compare} (${values.map((_, place) => `$${first + place}`)})`, values }
}

/** Every two hundredth row, with its place: from the nearest one it isn't far to any other. */
type Mark = { place: number; position: (number | string)[] }
const BETWEEN_MARKS = 200
const MARKS_STAND = 60

const lastRead = new WeakMap<Store, Promise<unknown>>()

/** One after the other: whoever asks for something else has a turn between the marks of two long tables. */
function inTurn<Result>(store: Store, read: () => Promise<Result>): Promise<Result> {
  const turn = (lastRead.get(store) ?? Promise.resolve()).then(read)
  lastRead.set(
    store,
    turn.catch(() => {}),
  )
  return turn
}

function readMarks<Scored>(store: Store, { rows, values, order }: Ladder<Scored>): Promise<Mark[]> {
  const columns = [...Object.keys(order), 'player']
  const find = () =>
    store.query<Mark>(
      `select place, json_build_array(${columns.map((_, column) => `c${column}`)}) as position from (
         select ${columns.map((column, place) => `${column} as c${place}`)}, row_number() over (order by ${columns}) as place from ${rows}
       ) ranked where place % ${BETWEEN_MARKS} = 0 order by place`,
      [...values],
    )
  return keepRenewed(store, JSON.stringify(['marks', rows, values]), Date.now(), () => inTurn(store, find), MARKS_STAND)
}

/** By its numbers, then by its key. */
function stands(position: Mark['position'], before: readonly unknown[]): boolean {
  const column = position.findIndex((value, place) => value !== before[place])
  return column >= 0 && column < before.length && position[column]! < (before[column] as number | string)
}

/** Counts on from the last mark: nobody's place takes a look at all who are ahead. */
async function countRows<Scored>(store: Store, ladder: Ladder<Scored>, condition?: Condition): Promise<number> {
  const { rows, values, order } = ladder
  const marks = await readMarks(store, ladder)
  const mark = condition ? marks.findLast(({ position }) => stands(position, condition.values)) : marks.at(-1)
  const after: Condition | undefined = mark && {
    sql: first => `(${[...Object.keys(order), 'player']}) > (${mark.position.map((_, place) => `$${first + place}`)})`,
    values: mark.position,
  }
  const all = [...values]
  const also = (more?: Condition) => {
    if (!more) return ''
    const sql = more.sql(all.length + 1)
    all.push(...more.values)
    return ` and ${sql}`
  }
  const [found] = await store.query<{ count: number }>(`select count(*) as count from ${rows}${also(condition)}${also(after)}`, all)
  return (mark?.place ?? 0) + found!.count
}

type Part = { condition?: Condition; classKey?: string; limit: number; isUpwards?: boolean }

/** What many viewers see alike. Their own rows and neighbours are added fresh. Classmates are only asked for in a long table. */
const readShared = <Scored extends object>(store: Store, ladder: Ladder<Scored>, part: Part): Promise<(Named & Scored)[]> =>
  keepLarge(
    store,
    JSON.stringify([ladder.rows, ladder.values, part]),
    Date.now(),
    rows => part.classKey !== undefined || rows.length === part.limit,
    async () => (await readRows(store, ladder, [part]))[0]!,
  )

/** The rows of each part, by one question: it takes the database longer to be asked than to answer. */
async function readRows<Scored extends object>(
  store: Store,
  { language, rows, values, columns, order }: Ladder<Scored>,
  parts: readonly Part[],
): Promise<(Named & Scored)[][]> {
  const all = [...values, language]
  const ofLanguage = all.length
  const selects = parts.map(({ condition, classKey, limit, isUpwards }, part) => {
    const sorted = [...Object.keys(order), 'player'].map(column => `${column} ${isUpwards ? 'desc' : 'asc'}`)
    const also = condition ? ` and ${condition.sql(all.length + 1)}` : ''
    all.push(...(condition?.values ?? []))
    const ofClass =
      classKey === undefined
        ? ''
        : ` and player in (select player from class_members where language = $${ofLanguage} and class = $${all.push(classKey)})`
    return `(select ${part} as part, player as key, ${columns}, row_number() over (order by ${sorted}) as place from ${rows}${also}${ofClass} limit ${limit})`
  })
  const found = await store.query<Scored & { key: string; username: string; class: string | null; place: number; part: number }>(
    `select shown.*, players.username, coalesce(classes.name, member.class) as class from (${selects.join(' union all ')}) shown
     join players on players.key = shown.key
     left join class_members member on member.player = shown.key and member.language = $${ofLanguage}
     left join classes on classes.key = member.class order by part, place`,
    all,
  )
  const lists: (Named & Scored)[][] = parts.map(() => [])
  for (const { place: _, part, ...row } of found)
    lists[part]!.push({ ...(row as unknown as Named & Scored), class: row.class ?? undefined })
  return lists
}

async function readOwn<Scored extends object>(
  store: Store,
  { rows, values, columns }: Ladder<Scored>,
  player: string,
): Promise<(Scored & { key: string }) | undefined> {
  const [own] = await store.query<Scored & { key: string }>(
    `select player as key, ${columns} from ${rows} and player = $${values.length + 1}`,
    [...values, player],
  )
  return own
}
