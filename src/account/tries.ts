import { now } from '../rules/clock'

const ALLOWED = 3
const SECOND = 1000

/** Log-ins by user name: three in a row, then a pause. It outlives the form, so that nobody gets new tries by opening it again. */
export class Tries {
  private begun = 0
  private count = 0

  /** `seconds` from the first try on. */
  constructor(private readonly seconds: number) {}

  /** Counts a try. Gives the seconds to wait when there were too many already. */
  add(): number | undefined {
    const passed = Math.floor((now() - this.begun) / SECOND)
    if (this.count === 0 || passed > this.seconds || passed < 0) {
      this.begun = now()
      this.count = 1
      return undefined
    }
    this.count++
    return this.count > ALLOWED ? this.seconds - passed : undefined
  }

  /** Milliseconds until new tries are allowed. */
  get pause(): number {
    return Math.max(0, this.begun + (this.seconds + 1) * SECOND - now())
  }
}
