import { closeSync, fsync, fsyncSync } from 'node:fs'

const bring = (file: number) => new Promise<void>((done, fail) => fsync(file, error => (error ? fail(error) : done())))

export type Journal = ReturnType<typeof keepJournal>

/**
 * Brings the embedded database's journal onto the disk, in a thread of its own: the database works on, and what it asks for in the
 * meantime goes there together. Files are named by their numbers.
 */
export function keepJournal(giveUp: () => never) {
  const asked = new Set<number>()
  const underWay = new Set<number>()
  /** Those that the thread may still use. */
  let busy: number[] = []
  /** Those that the database has closed before they were on the disk. */
  const left = new Set<number>()
  let round: Promise<void> | undefined
  let next: Promise<void> | undefined

  const isNeeded = (file: number) => asked.has(file) || busy.includes(file)
  const closeLeft = () => {
    for (const file of left) {
      if (isNeeded(file)) continue
      left.delete(file)
      closeSync(file)
    }
  }
  const begin = async () => {
    next = undefined
    busy = [...asked]
    for (const file of asked) underWay.add(file)
    asked.clear()
    await Promise.all(busy.map(bring)).catch(giveUp)
    busy = []
    underWay.clear()
    round = undefined
    closeLeft()
  }

  return {
    giveUp,
    ask: (file: number): void => void asked.add(file),
    /** When everything that was asked for by now is on the disk. */
    saved: (): Promise<void> | undefined => {
      if (asked.size === 0) return round
      next ??= (round ?? Promise.resolve()).then(() => {
        round = begin()
        return round
      })
      return next
    },
    /** Brings it there at once. Nothing else that the database keeps may change before: a start could make nothing of it. */
    demand: (): void => {
      if (asked.size + underWay.size === 0) return
      try {
        for (const file of new Set([...underWay, ...asked])) fsyncSync(file)
      } catch {
        giveUp()
      }
      asked.clear()
      underWay.clear()
      closeLeft()
    },
    /** What isn't on the disk yet is closed later. */
    close: (file: number): void => {
      left.add(file)
      closeLeft()
    },
  }
}
