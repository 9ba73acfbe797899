import { objects } from './objects'
import { rewards } from './rewards'
import { signs } from './signs'
import { study } from './study'
import type { Drawings } from './tools'
import { travel } from './travel'

/** The small objects, by the names of their pictures. */
export const allObjects: Drawings = { ...rewards, ...objects, ...study, ...travel, ...signs }
