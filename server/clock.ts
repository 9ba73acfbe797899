/** The one clock that days, weeks, seasons and events follow. */
export class Clock {
  constructor(private shift = 0) {}

  now = (): number => Date.now() + this.shift

  /** Moves on, so that tests and walks can see the next day. */
  advance(ms: number): void {
    this.shift += ms
  }
}
