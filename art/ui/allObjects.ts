import { objects } from './objects'
import { rewards } from './rewards'
import { signs } from './signs'
import { study } from './study'
import type { Drawings } from './tools'
import { travel } from './travel'

/** The small objects, by the names of their pictures. */
export const allObjects: Drawings = { ...rewards, ...objects, ...study, ...travel, ...signs }

/** Shown only as a part of other pictures. */
const parts = new Set(['icons/cart', 'icons/gem', 'icons/house'])

export const shownObjects: Drawings = Object.fromEntries(Object.entries(allObjects).filter(([name]) => !parts.has(name)))
