/*
 * Gathers the beasts of all kinds in one record and turns a beast into a finished figure, either
 * whole or as a head alone. Kinds spread later win if two share a key. Whole figures are kept and
 * shared between callers, while heads are built anew on each call.
 */
import { Figure } from '../drawing'
import { drawHead } from './head'
import type { Beast } from './kind'
import { bears } from './kinds/bears'
import { birds } from './kinds/birds'
import { cats } from './kinds/cats'
import { cattle } from './kinds/cattle'
import { dragons } from './kinds/dragons'
import { elephants } from './kinds/elephants'
import { fairies } from './kinds/fairies'
import { giants } from './kinds/giants'
import { horses } from './kinds/horses'
import { reptiles } from './kinds/reptiles'
import { wolves } from './kinds/wolves'

/** All beasts by their kind key. */
export const drawings: Record<string, Beast> = {
  ...wolves,
  ...cats,
  ...bears,
  ...cattle,
  ...elephants,
  ...horses,
  ...reptiles,
  ...dragons,
  ...giants,
  ...birds,
  ...fairies,
}

/** Drawn once for each beast: all its pictures and animations show the same figure. */
const figures = new Map<Beast, Figure>()

/**
 * The map compares beasts by identity, so a copy of a beast gets a figure of its own. Whoever
 * changes the returned figure changes it for all who use it.
 */
export function fullBody(beast: Beast): Figure {
  const known = figures.get(beast)
  if (known) return known
  const { body, head, headAt, overHead, palette } = beast
  const figure = new Figure()
  figures.set(beast, figure)
  body(figure, palette)
  // The head follows the body and always looks to the side here; overHead comes last, to lie in
  // front of it.
  drawHead(figure, head, palette, 1, headAt)
  overHead?.(figure)
  return figure
}

export function headOnly({ head, palette }: Beast, turn: 0 | 1): Figure {
  const figure = new Figure()
  // Placed at the origin in its own size, as there is no body to fit it to.
  drawHead(figure, head, palette, turn, [0, 0, 1])
  return figure
}
