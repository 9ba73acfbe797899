import { placesOf } from '../players/places'
import { course, optional, request } from '../request'

/** As many as stand side by side while the game changes its course. */
const MOST_LINES = 4

/** What the player is best at in a course, the best place first. */
export const getUserRankingData = request<{ language: string }>(
  'player',
  { language: course, amount: optional({ type: 'integer' }) },
  async ({ body: { language }, player, store, now }) => {
    const places = await placesOf(store, player.key, language, now)
    return places
      .sort((one, other) => one.rank / one.total - other.rank / other.total)
      .slice(0, MOST_LINES)
      .map(({ key, value, rank, total }) => ({
        username: player.username,
        ...{ key, [key]: value, rank, percentile: Math.ceil((100 * rank) / total) },
      }))
  },
)
