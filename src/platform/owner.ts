import { useEffect, useState } from 'react'

/** Owns whatever waits: timers, listeners, replies. When the owner ends, they end with it. */
export class Owner {
  ended = false
  private stops = new Set<() => void>()

  /** Takes over a way to stop something. Returns it, so that it can be stopped earlier. */
  own(end: () => void): () => void {
    const stop = () => void (this.stops.delete(stop) && end())
    this.stops.add(stop)
    if (this.ended) stop()
    return stop
  }

  after(ms: number, run: () => void): () => void {
    if (this.ended) return () => {}
    const timer = setTimeout(() => {
      stop()
      run()
    }, ms)
    const stop = this.own(() => clearTimeout(timer))
    return stop
  }

  every(ms: number, run: () => void): () => void {
    if (this.ended) return () => {}
    const timer = setInterval(run, ms)
    return this.own(() => clearInterval(timer))
  }

  /** The same answer, unless the owner ends or drops it first: whoever awaits it then never goes on. */
  reply<Answer>(answer: Promise<Answer>): Promise<Answer> {
    let isAwaited = true
    const stop = this.own(() => {
      isAwaited = false
    })
    return answer.finally(() => (isAwaited ? stop() : new Promise(() => {})))
  }

  /** Stops whatever waits; the owner itself goes on. */
  drop() {
    for (const stop of this.stops) stop()
  }

  end() {
    this.ended = true
    this.drop()
  }
}

/** An owner that lives as long as the component on the screen. */
export function useOwner(): Owner {
  const [owner] = useState(() => new Owner())
  useEffect(() => {
    // In development React mounts twice: the second mount takes the same owner up again.
    owner.ended = false
    return () => owner.end()
  }, [owner])
  return owner
}
