import type { View } from 'react-native'

/** Whoever points with a finger or a mouse needs no focus, and would press by accident what has it. */
let usesKeys = false
addEventListener('keydown', () => (usesKeys = true), true)
addEventListener('pointerdown', () => (usesKeys = false), true)

const focusable = 'button:not([disabled]), [tabindex="0"]'

function focus(view: View | null): void {
  const element = view as unknown as HTMLElement | null
  const target = element?.matches('[tabindex]') ? element : element?.querySelector<HTMLElement>(focusable)
  target?.focus({ preventScroll: true })
}

const isNowhere = () => (document.activeElement ?? document.body) === document.body

const UNTIL_NEXT_LOOK = 100

/** What had the focus is gone or can't be pressed any more: it goes on here. Some things go a moment after what takes their place. */
export function goOnIn(view: View | null): void {
  const look = () => usesKeys && isNowhere() && focus(view)
  look()
  setTimeout(look, UNTIL_NEXT_LOOK)
}

/** By then whatever leads the focus on by itself has done so. */
const UNTIL_LOST = 200

/** A window exchanges what had the focus: it goes on at the window itself, with its name. Ends with what it returns. */
export function keepIn(view: View | null): () => void {
  const window = (view as unknown as HTMLElement | null)?.closest<HTMLElement>('[aria-modal=true]')
  if (!window) return () => {}
  let timer: ReturnType<typeof setTimeout> | undefined
  const look = () => {
    timer = undefined
    // One below another window has no role.
    if (isNowhere() && window.role) window.focus({ preventScroll: true })
  }
  const changes = new MutationObserver(() => {
    if (usesKeys && isNowhere()) timer ??= setTimeout(look, UNTIL_LOST)
  })
  changes.observe(window, { childList: true, subtree: true, attributeFilter: ['disabled'] })
  return () => {
    changes.disconnect()
    clearTimeout(timer)
  }
}

/** A window that is still on its way out would take the focus back. */
export function leadTo(view: View | null): void {
  const isBelow = () => ![...document.querySelectorAll('[aria-modal=true]')].every(open => open.contains(view as unknown as Node))
  const wait = () => (isBelow() ? setTimeout(wait, UNTIL_NEXT_LOOK) : goOnIn(view))
  if (isBelow()) wait()
  else if (usesKeys && !document.activeElement?.matches('input, textarea')) focus(view)
}
