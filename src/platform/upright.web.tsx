import { type CSSProperties, useSyncExternalStore } from 'react'
import { createPortal } from 'react-dom'
import type { WhileUpright as PhoneWhileUpright, upright as phoneUpright } from './upright'

/** A high window on a desk stays as it is: nobody can turn it. */
const high = matchMedia('(orientation: portrait) and (pointer: coarse)')

export const upright: typeof phoneUpright = {
  /** Beside another program the window of a device that lies may be high too. */
  isNow: () => high.matches && !window.screen.orientation?.type.startsWith('landscape'),
  watch(look) {
    high.addEventListener('change', look)
    return () => high.removeEventListener('change', look)
  },
}

/** Over the windows of dialogues as well. */
const over: CSSProperties = { position: 'fixed', inset: 0, zIndex: 10_000, display: 'flex' }

export const WhileUpright: typeof PhoneWhileUpright = ({ children }) =>
  useSyncExternalStore(upright.watch, upright.isNow) && createPortal(<div style={over}>{children}</div>, document.body)
