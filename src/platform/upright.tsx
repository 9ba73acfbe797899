import type { ReactNode } from 'react'

/** Whether the device is held upright. Phones keep the game in landscape all the same: in a browser see `upright.web.tsx`. */
export const upright = {
  isNow: (): boolean => false,
  watch:
    (_look: () => void): (() => void) =>
    () => {},
}

/** Covers everything while the device is held upright. */
export const WhileUpright = (_: { children: ReactNode }): ReactNode => null
