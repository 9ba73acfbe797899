import { presence } from './presence'
import { whenIdle } from './whenIdle'

/** A page that behaves like a program: nothing zooms, slides away or is marked while the player taps and holds. */
const rules = `
  html, body { overscroll-behavior: none }
  body { -webkit-user-select: none; user-select: none; -webkit-touch-callout: none; -webkit-tap-highlight-color: transparent; touch-action: manipulation }
  input, textarea { -webkit-user-select: text; user-select: text }
  * { scrollbar-width: thin; scrollbar-color: #a9c3ff transparent }
  :focus:not(:focus-visible) { outline: none }
  :focus-visible { outline: 3px solid #ffcf5a; outline-offset: 1px }
  [tabindex='-1']:focus-visible { outline: none }
`

/** A browser makes ready each piece of the program when it first runs. */
export const isReadyWhenBuilt = false

export function preparePage(): void {
  const style = document.createElement('style')
  style.textContent = rules
  document.head.append(style)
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
