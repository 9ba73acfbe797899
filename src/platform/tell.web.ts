let lines: HTMLElement | undefined

const unseen = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)'
/** Every reader has noticed a line by then. */
const UNTIL_READ = 5_000

function open(): HTMLElement {
  const region = document.createElement('div')
  region.ariaLive = 'polite'
  region.style.cssText = unseen
  document.body.append(region)
  return region
}

/** The toolkit has nothing for it: what is added to such a region is read aloud. */
export function tell(text: string, spoken?: object): void {
  lines ??= open()
  const line = Object.assign(document.createElement('div'), { textContent: text }, spoken)
  lines.append(line)
  setTimeout(() => line.remove(), UNTIL_READ)
}
