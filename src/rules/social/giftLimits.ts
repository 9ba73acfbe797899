const MOST = 50_000
const XP_FOR_MOST = 10_000
const MOST_FOR_BEGINNERS = 3_000

/** So many coins may a player give away in a day. */
export const giftLimit = (xp: number): number => (xp < XP_FOR_MOST ? MOST_FOR_BEGINNERS : MOST)
