import './ground/cliffs'
import { lay, pieces } from './ground/pieces'
import places from './places.json'
import { beach } from './things/beach'
import { caves } from './things/caves'
import { city } from './things/city'
import { cityHouses } from './things/cityHouses'
import { farm } from './things/farm'
import { farmhouses } from './things/farmhouses'
import { furniture } from './things/furniture'
import { growth } from './things/growth'
import { houses } from './things/houses'
import { kitchen } from './things/kitchen'
import { market } from './things/market'
import { ornaments } from './things/ornaments'
import { sky } from './things/sky'
import { snow } from './things/snow'
import { stone } from './things/stone'
import type { Thing } from './things/thing'
import { treehouses } from './things/treehouses'
import { trees } from './things/trees'
import { wood } from './things/wood'

/** Things by theme, as the overview shows them. */
const themes = {
  trees,
  growth,
  wood,
  stone,
  houses,
  farmhouses,
  treehouses,
  farm,
  market,
  beach,
  snow,
  sky,
  caves,
  cityHouses,
  city,
  furniture,
  ornaments,
  kitchen,
}

export const things: Readonly<Record<string, Thing>> = Object.assign({}, ...Object.values(themes))

/** `places.json` says which codes an object covers, row by row. */
export const codesOf = (name: string): (string | null)[][] | undefined =>
  (places as Record<string, string>)[name]?.split(' | ').map(row => row.split(' ').map(code => (code === '-' ? null : code)))

for (const [name, { draw }] of Object.entries(things)) {
  if (!draw) continue
  // One picture for all cells of an object, drawn when the first of them is needed
  let picture: string | undefined
  const drawn = () => {
    picture ??= draw()
    return picture
  }
  codesOf(name)?.forEach((row, y) => {
    row.forEach((code, x) => {
      if (code) lay(code, drawn, x, y)
    })
  })
}

/** Codes that look like others. */
for (const [code, other] of Object.entries({ ptmS: 'pbmS', cftlS: 'ctlS', cftrS: 'ctrS', cfblS: 'cblS', cfbrS: 'cbrS' })) {
  const piece = pieces.get(other)
  if (piece) pieces.set(code, piece)
}
