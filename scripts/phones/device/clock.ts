/**
 * The time on this phone. It leaps from one timer to the next, so that nobody waits for an animation, and stands still while the network is
 * about to answer.
 */
type Timer = { at: number; every?: number; run: () => void }

const timers = new Map<number, Timer>()
let lastId = 0
let time = 0

/** A slow phone draws so many milliseconds after another picture. */
const FRAME = 50

export const now = () => time

const add = (run: () => void, delay = 0, every?: number): number => {
  lastId++
  timers.set(lastId, { at: time + Math.max(0, Number(delay) || 0), every, run })
  return lastId
}

/** Something native that ends after a while. */
export const later = (delay: number, run: () => void): (() => void) => {
  const id = add(run, delay)
  return () => void timers.delete(id)
}

/** What is due next, if the time may go on until then. */
export function next(standsStill: boolean): (() => void) | undefined {
  let first: [number, Timer] | undefined
  for (const row of timers) if (!first || row[1].at < first[1].at) first = row
  if (!first) return undefined
  const [id, timer] = first
  if (standsStill && timer.at > time) return undefined
  time = Math.max(time, timer.at)
  if (timer.every === undefined) timers.delete(id)
  else timer.at = time + Math.max(1, timer.every)
  return timer.run
}

export function installClock(begin: number): void {
  time = begin
  const EngineDate = Date
  function PhoneDate(this: unknown, ...fields: unknown[]) {
    const date = fields.length ? Reflect.construct(EngineDate, fields) : new EngineDate(time)
    return new.target ? date : String(date)
  }
  PhoneDate.prototype = EngineDate.prototype
  Object.assign(PhoneDate, { now: () => Math.floor(time), parse: EngineDate.parse, UTC: EngineDate.UTC })
  EngineDate.prototype.constructor = PhoneDate as never

  const forget = (id: number) => void timers.delete(id)
  Object.assign(globalThis, {
    Date: PhoneDate,
    nativePerformanceNow: () => time - begin,
    setTimeout: (run: (...rest: unknown[]) => void, delay?: number, ...rest: unknown[]) => add(() => run(...rest), delay),
    setInterval: (run: (...rest: unknown[]) => void, delay = 0, ...rest: unknown[]) => add(() => run(...rest), delay, delay),
    requestAnimationFrame: (run: (time: number) => void) => add(() => run(time - begin), FRAME),
    clearTimeout: forget,
    clearInterval: forget,
    cancelAnimationFrame: forget,
  })
}
