/*
 * Makes a picture for each entry of items, with the key as its name and an icon from the interface
 * as its drawing. The icon is looked up only when the picture is drawn.
 */
import { type Picture, svg } from '../drawing'
import { allObjects } from '../ui/allObjects'
import { drawn } from '../ui/tools'

/**
 * The drawing is laid out in 64 units, while the picture is declared as 96 wide and high.
 */
const CELL = 64
const TILE = 96

/** What one can pick up: the icon of the reward, floating over its shadow. */
const items = {
  trap: 'icons/trap',
  chest: 'icons/chest',
  food: 'icons/food',
  point: 'icons/point',
  potion: 'icons/potion',
  super_chest: 'icons/super_chest',
  coins: 'icons/coins',
}

const shadow = '<ellipse cx="32" cy="57" rx="19" ry="5" fill="#2c5a34" fill-opacity=".35"/>'

export const itemPictures: Picture[] = Object.entries(items).map(([name, icon]) => ({
  name: `explore/objects/${name}`,
  width: TILE,
  height: TILE,
  draw: () => {
    const drawing = allObjects[icon]
    // A wrong icon path stops the drawing here with its name, not when the module loads.
    if (!drawing) throw new Error(`there is no ${icon}`)
    // The shadow comes first so that the icon lies over it. Scaling happens before the shift: the
    // icon's point 50, 50 lands on 27, 23.
    return svg(CELL, CELL, `${shadow}<g transform="translate(9 5) scale(.36)">${drawn(drawing).elements()}</g>`)
  },
}))
