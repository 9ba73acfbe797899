import { createContext, useContext } from 'react'
import { Dimensions, useWindowDimensions } from 'react-native'
import { useSafeArea } from '../platform/safeArea'

/** Turns shares of the screen into lengths. */
export interface ScreenLayout {
  responsiveWidth(percent: number): number
  responsiveHeight(percent: number): number
  /** The unit of texts, icons, outlines, corners and gaps: 1 % of the height, at most 0.5 % of the width. */
  readonly u: number
  readonly width: number
  readonly height: number
}

type Size = { width: number; height: number }

/** Without a size the layout follows the window. A function gives the size anew for each question. */
export function createLayout(size?: Size | (() => Size)): ScreenLayout {
  const now = (): Size => (typeof size === 'function' ? size() : (size ?? Dimensions.get('window')))
  return {
    responsiveWidth: percent => (now().width * percent) / 100,
    responsiveHeight: percent => (now().height * percent) / 100,
    get u() {
      return Math.min(now().height / 100, now().width / 200)
    },
    get width() {
      return now().width
    },
    get height() {
      return now().height
    },
  }
}

export const LayoutContext = createContext<ScreenLayout>(createLayout())

let last = createLayout({ width: 0, height: 0 })

/**
 * The layout, for a component that is to be redrawn when the window changes its size, or notches and the system's bars take another share
 * of it. It is a new object for each size.
 */
export function useLayout(): ScreenLayout {
  const { width, height } = useContext(LayoutContext)
  useWindowDimensions()
  useSafeArea()
  if (last.width !== width || last.height !== height) last = createLayout({ width, height })
  return last
}
