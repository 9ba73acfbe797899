/*
 * Compiles an outdoor plan in a fixed order: check the letters, lay the ground, place the things,
 * slide the decks under them, then look for things that open a way through blocking ground. All
 * steps write to one shared sheet and add to its list of faults, so a bad map comes back with
 * messages instead of throwing.
 */
import { blocks, type Compiled, emptyLayers, type Layers, type MapText, readPlan, WIDTH } from './grid'
import { type Deck, layGround } from './grounds'
import { type Land, lands } from './lands'
import { placeThings } from './placing'

/** Turns the text of an outdoor map into three layers of tile codes. The same text always gives the same map. */
export function compileOutdoors({ land: landName, plan, without }: MapText): Compiled {
  const land = lands[landName]
  const { ground: rows, things } = readPlan(plan)
  const height = rows.length
  if (!land) return { layers: emptyLayers(0).layers, height, faults: [`there is no land "${landName}"`] }
  const sheet = emptyLayers(height)
  const { layers, faults, report } = sheet

  const known = lettersOfGround(land)
  rows.forEach((row, y) => {
    if (row.length !== WIDTH || [...row].some(letter => !known.includes(letter)))
      report(row.length, y, `the ground needs ${WIDTH} known letters`)
  })
  // Stops before any ground is laid, so the tiles are still empty here.
  if (faults.length) return { layers, height, faults }

  const ground = layGround(land, rows, sheet, without)
  const carrying = new Set([...ground.carrying, ...placeThings(landName, things, sheet)])
  // Decks wait until the things stand, because their layer depends on what already fills the cell.
  for (const deck of ground.decks) {
    carrying.add(deck.i)
    slideUnder(layers, deck)
  }
  layers.tiles.forEach((code, i) => {
    const thing = layers.assets[i]
    // A walkable thing on a blocking tile is a fault unless a bridge, deck or carrying thing
    // accounts for that cell.
    if (blocks(code) && thing && !blocks(thing) && !carrying.has(i))
      report(i % WIDTH, Math.floor(i / WIDTH), `${thing} makes a way where there is none`)
  })
  return { layers, height, faults }
}

const lettersOfGround = ({ parts, rules, spans }: Land) =>
  `.W#o${parts.map(({ only }) => only).join('')}${Object.keys({ ...rules, ...spans }).join('')}`

/** Boards lie under what stands on them. */
function slideUnder({ tiles, assets, assetsAbove }: Layers, { i, code, isWhole }: Deck) {
  if (!assets[i]) assets[i] = code
  else if (isWhole) tiles[i] = code
  else if (!assetsAbove[i]) {
    // The thing moves up a layer to free its place for the boards.
    assetsAbove[i] = assets[i] ?? null
    assets[i] = code
  }
}
