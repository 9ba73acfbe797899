const unseen = 'position: absolute; top: 0; left: 0; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)'
/** What is told has been drawn by then: the browser needn't lay out a line first that nobody sees. */
const UNTIL_DRAWN = 100
/** Every reader has noticed a line by then. */
const UNTIL_READ = 5_000

function open(place: Element): Element {
  const region = document.createElement('div')
  region.ariaLive = 'polite'
  region.style.cssText = unseen
  place.append(region)
  return region
}

/** The toolkit has nothing for it: what is added to such a region is read aloud. Some readers hear none from outside the open window. */
export function tell(text: string, spoken?: object): void {
  const place = [...document.querySelectorAll('[aria-modal=true][role]')].at(-1) ?? document.body
  const region = place.querySelector(':scope > [aria-live]') ?? open(place)
  const line = Object.assign(document.createElement('div'), { textContent: text }, spoken)
  setTimeout(() => region.append(line), UNTIL_DRAWN)
  setTimeout(() => line.remove(), UNTIL_DRAWN + UNTIL_READ)
}
