import { profileOf } from '../players/profiles'
import { course, name, request } from '../request'

/** Anybody's profile. Null when there is no such player in the course. */
export const getUserProfile = request<{ language: string; username: string }>(
  'player',
  { language: course, username: name },
  async ({ body: { language, username }, store, now }) => profileOf(store, username, language, now),
)
