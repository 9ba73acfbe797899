import { type Lineup, lineupOf } from '../players/lineup'

export class Refused extends Error {
  constructor(readonly status: number) {
    super(`refused with ${status}`)
  }
}
export type Outcome<Answer> = { answer: Answer } | { refused: number }

/** The game of many years has a million values; a request beside it has some thousands. */
const MOST_VALUES = { game: 3_000_000, body: 100_000 }

/** Counts what would be made of a text, which is a hundred times quicker than to make it. */
function demandFew(text: string | Uint8Array, most: number): void {
  const bytes = typeof text === 'string' ? Buffer.from(text) : text
  let count = 0
  let isInside = false
  for (let place = 0; place < bytes.length; place++) {
    const byte = bytes[place]
    if (byte === 0x22) isInside = !isInside
    else if (isInside && byte === 0x5c) place++
    else if (!isInside && (byte === 0x2c || byte === 0x5b || byte === 0x7b)) count++
  }
  if (count > most) throw new Refused(413)
}

/** What others see of a game, and when the device sent it. */
export type GameSummary = { lineup: Lineup; sentAt: number }

/** What is done in a thread of its own. */
export const tasks = {
  body(bytes: Uint8Array): unknown {
    demandFew(bytes, MOST_VALUES.body)
    const text = Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length).toString()
    if (/"(?:_|\\u005f){2}proto(?:_|\\u005f){2}"\s*:/i.test(text)) throw new Refused(400)
    return JSON.parse(text)
  },
  /** A copy that can't be read would cost the player the one that is held. */
  game(copy: string): GameSummary {
    demandFew(copy, MOST_VALUES.game)
    const game = JSON.parse(copy)
    if (typeof game !== 'object' || game === null || Array.isArray(game)) throw new Refused(400)
    return { lineup: lineupOf(game), sentAt: Number(game.currentDate ?? -1) }
  },
  /**
   * Completes what is new in a game: of the maps in `answered` it has only some items, and the copy that is held has the others. A map that
   * doesn't get as many as the game has went on from another one.
   */
  completed({ copy, news }: { copy: string; news: string }): string {
    demandFew(news, MOST_VALUES.game)
    const held = JSON.parse(copy)
    const { game, answered } = JSON.parse(news) as { game: object; answered: Record<string, { items: object; count: number }> }
    const maps = Object.entries(answered).map(([name, { items, count }]) => {
      const all = { ...held[name], ...items }
      if (Object.keys(all).length !== count) throw new Refused(409)
      return [name, all]
    })
    return JSON.stringify({ ...game, ...Object.fromEntries(maps) })
  },
}
export type Tasks = typeof tasks
