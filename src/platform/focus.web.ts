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

/** What had the focus is gone or can't be pressed any more: it goes on here. */
export function goOnIn(view: View | null): void {
  if (usesKeys && (document.activeElement ?? document.body) === document.body) focus(view)
}

const UNTIL_NEXT_LOOK = 100

/** A window that is still on its way out would take the focus back. */
export function leadTo(view: View | null): void {
  const isBelow = () => ![...document.querySelectorAll('[aria-modal=true]')].every(open => open.contains(view as unknown as Node))
  const wait = () => (isBelow() ? setTimeout(wait, UNTIL_NEXT_LOOK) : goOnIn(view))
  if (isBelow()) wait()
  else if (usesKeys && !document.activeElement?.matches('input, textarea')) focus(view)
}
