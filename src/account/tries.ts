import type { Owner } from '../app/owner'
import { alert } from '../kit/alerts'
import { now, SECOND } from '../rules/clock'

const ALLOWED = 3

/** Log-ins by user name: three in a row, then a pause. It outlives the form, so that nobody gets new tries by opening it again. */
export class Tries {
  private begun = 0
  private count = 0

  /** `seconds` from the first try on. */
  constructor(private readonly seconds: number) {}

  /** Counts a try. After too many it tells the player to wait, and lets `reopen` follow when the pause is over. */
  allow(owner: Owner, reopen: () => void): boolean {
    const passed = Math.floor((now() - this.begun) / SECOND)
    if (this.count === 0 || passed > this.seconds || passed < 0) {
      this.begun = now()
      this.count = 1
      return true
    }
    this.count++
    if (this.count <= ALLOWED) return true
    alert(`Too many login attempts, try again in ${this.seconds - passed} seconds`)
    owner.after(this.begun + (this.seconds + 1) * SECOND - now(), reopen)
    return false
  }
}
