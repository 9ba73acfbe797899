declare module 'react-dom' {
  import type { ReactNode } from 'react'

  /** Draws what these changes bring before it returns. */
  export function flushSync(change: () => void): void
  /** Draws something into another place of the page, or into none. */
  export function createPortal(children: ReactNode, place: Element): ReactNode
}
