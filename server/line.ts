import { refuse } from './context'

/** Who waits: somebody behind an address. */
export type Sender = { origin: string; name: string }
type Waiting = Sender & { start: () => void }

/** When there is no room left, it is worth another try after so many seconds. */
const LATER = 5

/**
 * Work that takes a core for a while. Some is done at once, the rest waits, and next comes whoever has had no turn for longest: first the
 * address, then who asks there. Nobody gets ahead by asking often.
 */
export class Line {
  private running = 0
  private waiting: Waiting[] = []
  private turn = 0
  private readonly turns = new Map<string, number>()

  constructor(private readonly limits: { atOnce: number; waitingOfOne: number }) {}

  async take<Result>(sender: Sender, work: () => Promise<Result>): Promise<Result> {
    if (this.running < this.limits.atOnce) this.running++
    else await this.wait(sender)
    this.turn++
    for (const place of placesOf(sender)) this.turns.set(place, this.turn)
    try {
      return await work()
    } finally {
      this.goOn()
    }
  }

  private wait(sender: Sender): Promise<void> {
    const own = this.waiting.filter(({ origin, name }) => origin === sender.origin && name === sender.name)
    if (own.length >= this.limits.waitingOfOne) refuse(429, LATER)
    return new Promise(start => this.waiting.push({ ...sender, start }))
  }

  private goOn(): void {
    const last = (sender: Sender) => placesOf(sender).map(place => this.turns.get(place) ?? 0)
    const next = this.waiting.reduce<Waiting | undefined>(
      (best, other) => (best && !isBefore(last(other), last(best)) ? best : other),
      undefined,
    )
    this.waiting = this.waiting.filter(other => other !== next)
    if (next) next.start()
    else this.running--
    if (this.running === 0) this.turns.clear()
  }
}

const placesOf = ({ origin, name }: Sender) => [origin, `${origin} ${name}`]
const isBefore = ([address = 0, sender = 0]: number[], [otherAddress = 0, otherSender = 0]: number[]) =>
  address < otherAddress || (address === otherAddress && sender < otherSender)
