import { presence } from './presence'
import { wheelSideways } from './wheelSideways'
import { whenIdle } from './whenIdle'

/** Gold within ink, so that it is seen on any ground, and inside the button, so that no list cuts it off. */
const ring = `content: ''; position: absolute; inset: 0; border: 3px solid #2a1a3a; border-radius: 6px;
  outline: 3px solid #ffcf5a; outline-offset: -6px; pointer-events: none; z-index: 9`

/** A page that behaves like a program: nothing zooms, slides away or is marked while the player taps and holds. */
const rules = `
  html, body { overscroll-behavior: none }
  body { -webkit-user-select: none; user-select: none; -webkit-touch-callout: none; -webkit-tap-highlight-color: transparent; touch-action: manipulation }
  input, textarea { -webkit-user-select: text; user-select: text }
  * { scrollbar-width: thin; scrollbar-color: #a9c3ff transparent }
  :focus:not(:focus-visible) { outline: none }
  :focus-visible { outline: none }
  :focus-visible:not([tabindex='-1'])::after { ${ring} }
`

/** The same as the toolkit's for a button, which it presses by Space: not so for what one chooses with. */
const chosen = ['tab', 'switch', 'checkbox', 'radio', 'link'].map(role => `[role=${role}]`).join()
function pressBySpace(event: KeyboardEvent): void {
  if (event.key !== ' ' || !(event.target instanceof HTMLElement) || !event.target.matches(chosen)) return
  event.preventDefault()
  if (!event.repeat) event.target.click()
}

/** A browser makes ready each piece of the program when it first runs. */
export const isReadyWhenBuilt = false

/**
 * WebKit lets a page that is being reloaded draw once more, on the window of the next one: the toolkit notes there that it hears touches,
 * and the new page would never ask for them.
 */
function hearTouches(): void {
  Object.assign(window, { __reactResponderSystemActive: undefined })
}

export function preparePage(): void {
  hearTouches()
  const style = document.createElement('style')
  style.textContent = rules
  document.head.append(style)
  addEventListener('keydown', pressBySpace)
  addEventListener('wheel', wheelSideways, { passive: true })
  for (const sign of ['pointerdown', 'keydown', 'wheel']) addEventListener(sign, presence.note, { capture: true, passive: true })
}

/** After an update the server has other files than this page asks for: it is loaded anew, if there is a connection. */
export function renewPage(): void {
  fetch(location.href, { cache: 'no-store' }).then(
    ({ ok }) => ok && location.reload(),
    () => {},
  )
}

/** One after the other while nothing else is to be done, so that the player never has to wait. What can't be fetched is asked for again when it is needed. */
export async function fetchAhead(files: readonly (() => Promise<unknown>)[]): Promise<void> {
  for (const fetchFile of files) {
    await new Promise<void>(whenIdle)
    await fetchFile().catch(() => {})
  }
}
