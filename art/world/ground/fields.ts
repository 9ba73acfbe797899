/*
 * Draws wheat and ploughed soil, each with borders where turf from the meadow is painted over the
 * crop last, hiding whatever reaches beyond the edge.
 */
import { bar, cover, dot, numbers, placed, streak } from '../paint'
import { borders, inside, type Kind, turfOver } from './borders'

// What the farmers grow.

const ear = (x: number, y: number) =>
  placed(
    streak('M0 0C-1 -9 -1 -14 0 -22', '#c48a2c', 2.6) +
      dot(0, -24, 4.2, 8, '#ffe08a') +
      streak('M-4 -22L0 -18L4 -22M-4 -27L0 -23L4 -27', '#d99a34', 1.6),
    x,
    y,
    0.8,
  )

/**
 * Four stripes, 16 apart, fill the 64 units exactly, so both the spacing and the change of colour
 * carry on in the next cell.
 */
const rows = cover('#efbf4f') + [10, 26, 42, 58].map((x, i) => bar(x - 3, -1, 6, 66, i % 2 ? '#e7b243' : '#f5cb63')).join('')

/** The ears stand a little differently in each variant. */
const grain = (variant: number) =>
  rows +
  numbers('12 30, 34 26, 54 34, 22 58, 44 60')
    .map(([x, y], i) => ear(x, y + ((i + variant) % 2) * 3))
    .join('')

const furrows =
  cover('#b07a50') + [0, 16, 32, 48].map(y => bar(-1, y + 2, 66, 8, '#c28a5c', 3) + bar(-1, y + 11, 66, 4, '#94633f')).join('')

/**
 * The two variants lower different ears by 3 units. Borders have three waves but only two grains:
 * waves 0 and 2 share the first.
 */
export const wheat: Kind = {
  full: inside('in166 in167', [
    [grain(0), 1],
    [grain(1), 0.2],
  ]),
  edge: borders(
    'in171 in196 in197 in209 in2008 in2009 in2016 in2017 in2020 in2021 sn220 sn221',
    (corners, wave) => grain(wave % 2) + turfOver(corners, wave, '#b97f28', 0.55),
  ),
}

export const soil: Kind = {
  full: inside('in004', [[furrows, 1]]),
  edge: borders(
    'in006 in007 in008 in013 in015 in030 in044 in045 in047 in090 in122 in124',
    (corners, wave) => furrows + turfOver(corners, wave, '#6b4128', 0.4),
  ),
}
