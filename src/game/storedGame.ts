import { storage } from '../platform/storage'

let last: Promise<unknown> = Promise.resolve()

/** Whatever touches the saved game waits its turn, so that nothing older lands on something newer. */
export function inLine<Result>(work: () => Promise<Result>): Promise<Result> {
  const next = last.then(work)
  last = next.catch(() => {})
  return next
}

const read = () => inLine(() => storage.get('GAME'))
let ahead: ReturnType<typeof read> | undefined

/** The store needs a while, in which the program can make everything else ready: it is asked first. */
export function askForStoredGame(): void {
  ahead = read()
  ahead.catch(() => {})
}

export function takeStoredGame(): ReturnType<typeof read> {
  const reading = ahead ?? read()
  ahead = undefined
  return reading
}
