/** Whether somebody is there: a screen can stay open for days on a table. */
let lastTouch = Date.now()
const waiting = new Set<() => void>()

export const presence = {
  /** The player has touched something, pressed a key or spoken. */
  note(): void {
    lastTouch = Date.now()
    for (const run of [...waiting]) run()
  },
  /** How long ago that was. */
  idleFor: (): number => Date.now() - lastTouch,
  /** Calls at the next touches, until it is stopped. */
  watch(run: () => void): () => void {
    waiting.add(run)
    return () => void waiting.delete(run)
  },
}
