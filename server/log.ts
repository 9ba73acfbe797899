import { MINUTE } from '../src/rules/clock'

type Told = { times: number; until: number }

/**
 * Each line of the server says when. What goes wrong again and again, as while the database is away, is said once a minute, and how often it
 * was: the disk isn't filled with it.
 */
export function datedLines(write: (line: string) => void, now = Date.now): (text: unknown) => void {
  const told = new Map<string, Told>()
  return text => {
    const said = String(text)
    // The same fault may name other players.
    const fault = said.slice(0, 200).replace(/\d+/g, '0')
    const before = told.get(fault)
    if (before && now() < before.until) {
      before.times++
      return
    }
    for (const [other, { until }] of told) if (now() >= until && other !== fault) told.delete(other)
    told.set(fault, { times: 0, until: now() + MINUTE })
    write(`${new Date(now()).toISOString()} ${said}${before?.times ? `\n  (and ${before.times} times before that)` : ''}`)
  }
}
