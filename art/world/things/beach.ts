/*
 * Draws the things of the beach as SVG text and lists them with the mask of cells they cover. A
 * cell is 64 units, so a drawing has to keep to the size of its mask: the lighthouse, three cells
 * by seven, fills 192 by 448. Pieces are painted in the order of the calls, later ones over
 * earlier ones, which is why ground shadows come first and small details last. The functions share
 * no state and run when a picture is asked for.
 */
import { ellipse, intersect, polygon, rectangle, turned } from '../../drawing'
import { corners, inked, numbers, outline, picture, plain, soft, trace } from '../paint'
import { type Things, thing } from './thing'
import { circusTent, DEEP, deepShadow, litWindow, PALE, rock } from './tools'

// The beach.

const BEACH = ['#3fa7f5', '#fff6e0', '#ffc83d'] as const

const lighthouse = () =>
  `<ellipse cx="96" cy="424" rx="92" ry="22" fill="#d4f0ff"/>` +
  picture(on => {
    for (const [x, y, s] of numbers('40 436 1.4, 150 438 1.5, 96 442 1.8')) rock(on, x, y, s, '#a9a2b6')
    const tower = outline('58 412!, 70 130!, 122 130!, 134 412!, 96 420')
    soft(on, tower, '#fff6e6', plain)
    // The bands are 46 high and begin 92 apart, so red and pale stripes are equally tall. They are
    // wider than the tower, and the intersection cuts them to its slanting sides.
    for (const y of [166, 258, 350]) on.fill(intersect(rectangle(40, y, 120, 46), tower), '#e5583f')
    // The same cut makes a faint dark strip down the right side, laid over the bands so that it
    // shades them too.
    on.fill(intersect(rectangle(112, 120, 40, 310), tower), '#7c1538', 0.16)
    soft(on, rectangle(54, 118, 84, 15, 5), '#5b63b5', { shadow: [0, 5] })
    inked(on, rectangle(70, 72, 52, 48, 6), '#ffe79a', { outline: 2.4, shadow: [8, 0] })
    on.fill(rectangle(93, 74, 5, 44), '#8f86a2')
    on.fill(ellipse(96, 98, 11, 13), '#fffdf0')
    inked(on, outline('60 74!, 76 44, 96 26!, 116 44, 132 74!'), '#e5583f', { outline: 2.4, shadow: [8, 5] })
    inked(on, ellipse(96, 22, 6), '#ffcf5a', { outline: 2, shadow: null })
    litWindow(on, 96, 226, 18, 24, '#8f6a54')
    litWindow(on, 96, 318, 18, 24, '#8f6a54')
  })

const rowBoat = () =>
  deepShadow(96, 104, 88, 16, '#8a6a3a', 0.35) +
  picture(on => {
    inked(on, outline('8 44!, 40 60, 96 66, 152 60, 186 40!, 172 88, 144 108, 52 108, 24 92'), '#e5583f', { shadow: [8, 10] })
    on.fill(outline('20 54, 60 68, 96 71, 140 67, 176 52, 150 62, 96 64, 46 62'), '#7a4530')
    on.line(trace('20 78, 60 90, 96 93, 136 90, 174 74'), 5, '#fff1d6')
    inked(on, rectangle(74, 54, 46, 10, 4), PALE, { outline: 2, shadow: null })
    const oar = turned(rectangle(104, 10, 9, 84, 4), 58, 108, 50)
    inked(on, oar, PALE, { outline: 2, shadow: null })
    // The blade is a separate shape, turned by the same 58 degrees as the oar but about its own
    // centre. The turn brings the upper end of the oar to about 142 29, where the blade at 146 24
    // meets it. Change the angle and this centre has to move along.
    const blade = turned(ellipse(146, 24, 9, 16), 58, 146, 24)
    inked(on, blade, PALE, { outline: 2, shadow: null })
  })

const sandcastle = () =>
  deepShadow(64, 112, 60, 12, '#8a6a3a', 0.4) +
  picture(on => {
    const sand = '#f0c987'
    soft(on, outline('4 116!, 14 96, 64 90, 114 96, 124 116!'), '#e2b56f', plain)
    // Each group is x, y, width and height of a tower. The three merlons are spaced by w / 2.6 and
    // are w / 4 wide: for the tower at 14 they start at 13, 24.5 and 36 and end just short of 44.
    // They reach 3 units down into the wall, so no gap shows.
    for (const [x, y, w, h] of numbers('14 56 30 50, 84 56 30 50, 44 36 40 72')) {
      soft(on, rectangle(x, y, w, h, 3), sand, { shadow: [7, 0] })
      for (let i = 0; i < 3; i++) soft(on, rectangle(x + i * (w / 2.6) - 1, y - 8, w / 4, 11, 2), sand, plain)
    }
    on.fill(outline('54 108!, 54 88, 64 78, 74 88, 74 108!'), '#a5753f')
    for (const [x, y] of numbers('29 76, 99 76, 64 56')) on.fill(rectangle(x - 4, y, 8, 11, 4), '#a5753f')
    on.line(trace('64 30, 64 8'), 3, DEEP)
    inked(on, corners('65 8, 84 14, 65 21'), '#e5583f', { outline: 2, shadow: null })
    for (const [x, y] of numbers('24 112, 104 110')) inked(on, ellipse(x, y, 7, 5.5), '#ffc9b0', { outline: 1.8, shadow: null })
  })

const pool = () =>
  picture(on => {
    // The rocks at the back go under the basin and the water; those of the second loop come last
    // and overlap the near rim.
    for (const [x, y, s] of numbers('24 50 0.9, 64 34 1, 104 52 0.9')) rock(on, x, y, s, '#b9a9a4')
    on.fill(ellipse(64, 74, 50, 31), '#8f7f86')
    on.fill(ellipse(64, 76, 45, 26), '#5fc4ea')
    on.fill(ellipse(60, 72, 32, 14), '#a6e4fa')
    inked(on, ellipse(82, 84, 8, 5), '#ff8f5a', { outline: 1.8, shadow: null })
    on.fill(ellipse(44, 86, 5, 4), '#3f9a7c')
    // The remainder picks the tint from the position, so it is the same each time: of these five,
    // the rock at 104 alone divides by 4 and gets the darker one.
    for (const [x, y, s] of numbers('14 84 0.75, 34 108 0.85, 70 114 0.9, 104 104 0.85, 118 80 0.7'))
      rock(on, x, y, s, x % 4 ? '#c4b5ad' : '#b9a9a4')
  })

const parasol = () =>
  deepShadow(70, 168, 54, 13, '#8a6a3a', 0.35) +
  picture(on => {
    soft(on, outline('70 148!, 122 150!, 116 180!, 62 178!'), '#5fc4ea', plain)
    on.fill(corners('78 149, 88 149, 82 179, 71 179'), '#fffdf4')
    on.fill(corners('100 150, 109 150, 103 180, 94 180'), '#fffdf4')
    inked(on, rectangle(54, 40, 7, 128, 3), PALE, { outline: 2, shadow: null })
    const top = outline('2 84!, 14 44, 58 18, 102 44, 116 84!, 98 76, 78 86!, 58 76, 38 86!, 20 76')
    inked(on, top, '#fff1d6', { outline: 2.4, shadow: [8, 6] })
    // Wedges run from the tip at 58 14 down to y 92, below the lowest points of the canopy at 86,
    // so the intersection leaves stripes that end exactly at its scalloped hem.
    for (const [x0, x1] of numbers('2 36, 58 80, 98 118')) on.fill(intersect(polygon([58, 14], [x0, 92], [x1, 92]), top), '#ff7a6a')
    inked(on, ellipse(58, 18, 5), '#ffcf5a', { outline: 2, shadow: null })
  })

/**
 * In the tent's bottom row the o marks the middle cell, the one that does not ask for a code
 * ending in S.
 */
export const beach: Things = {
  beachTent: thing('SSSSS|SSSSS|SSSSS|SSSSS|SSoSS', () => circusTent(BEACH)),
  lighthouse: thing('SSS|SSS|SSS|SSS|SSS|SSS|SSS', lighthouse),
  boat: thing('SSS|SSS', rowBoat),
  sandcastle: thing('SS|SS', sandcastle),
  rockPool: thing('SS|SS', pool),
  parasol: thing('SS|SS|SS', parasol),
}
