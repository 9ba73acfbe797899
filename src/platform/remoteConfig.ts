/*
 * Fetches named settings from the game's server and lays them over the program's defaults. Both
 * sets are kept apart in module variables and merged only when read, so a failed fetch leaves the
 * values as they were.
 */
import { defaultServer } from './addresses'
import { inTime } from './timeLimit'

type ConfigValues = Record<string, string | boolean>

const TIME_LIMIT = 10_000
let defaults: ConfigValues = {}
let fetched: Record<string, string> = {}

/** Texts and switches that the operators can change from afar; without an answer the program's own hold. */
export const remoteConfig = {
  setDefaults(values: ConfigValues): void {
    defaults = values
  },
  async fetchAndActivate(): Promise<void> {
    const values = await inTime(TIME_LIMIT, async signal => {
      const response = await fetch(`${defaultServer}configuration`, { signal })
      if (!response.ok) throw new Error('No configuration')
      return (await response.json()) as Record<string, unknown>
    })
    // Replaces the whole earlier answer: a name the server no longer sends falls back to its
    // default.
    fetched = Object.fromEntries(Object.entries(values).map(([name, value]) => [name, String(value)]))
  },
  getAll: (): Record<string, string> =>
    Object.fromEntries(Object.entries({ ...defaults, ...fetched }).map(([name, value]) => [name, String(value)])),
  getText: (name: string): string => String(fetched[name] ?? defaults[name] ?? ''),
}
