import { type ComponentType, createElement } from 'react'
import type { PictureName } from '../assets/pictures'
import type { GroundLook } from '../kit/frames/Ground'
import type { ModalProperty } from '../rules/modalProps'
import { loc } from '../rules/texts/loc'
import type { State } from '../state/state'
import type { Load } from './screens'

/** What a title may depend on. */
type TitleView = Pick<State, 'modalProps' | 'language' | 'accountCreated' | 'weeklyEvent'>
type Title = (view: TitleView) => string

/** A line of the table of modals. */
export type ModalRow = {
  load: Load
  title?: string | Title
  subtitle?: string
  /** Stands before the title. */
  icon?: PictureName
  /**
   * Where it isn't the gold frame: a whole screen made smaller, or what brings a frame of its own, as a window with
   * a field to write in or as a plain card.
   */
  frame?: 'screen' | 'window' | 'card'
  /** The frame is as high as what it holds. Nothing in that may ask for the rest of the height (`flex: 1`): phones give it none. */
  fits?: true
  /** So wide at most, in u: short contents don't lie in a frame as wide as the screen. */
  wide?: number
  /** So high at most, in u: on tablets a window isn't drawn out. */
  tall?: number
  /** The place in which it opens, instead of the plain blue. */
  ground?: GroundLook
  /** A cross for the small frame, which has none. */
  cross?: true
  /** The modal exists only while its opener hands this over. */
  needs?: ModalProperty
}

/** One component under several keys: `own` are the properties that tell it which of them it is. */
export const told =
  <Own extends object>(load: () => Promise<{ default: ComponentType<Own> }>, own: Own): Load =>
  async () => {
    const { default: Shown } = await load()
    return { default: () => createElement(Shown, own) }
  }

export const titleOf = (row: ModalRow | undefined, view: TitleView): string =>
  (typeof row?.title === 'function' ? row.title(view) : row?.title) ?? ''

/** An interface text, in the player's language. */
export const text =
  (key: string): Title =>
  ({ language }) =>
    loc(key, language)

/** A text that the opener hands over. With a second name: a text inside a record that it hands over. */
export const given =
  (name: ModalProperty, inner?: string, otherwise = ''): Title =>
  ({ modalProps }) => {
    const handed: Record<string, unknown> = modalProps || {}
    const value = handed[name]
    const found = inner && value && typeof value === 'object' ? Reflect.get(value, inner) : inner ? undefined : value
    return String(found || otherwise)
  }
