/*
 * Does slow work right after a start: it loads the courses through a worker thread, then goes
 * through the languages that have been played and brings contests, seasons and boss wins up to
 * date in each. The steps run one after another, and an error in one ends the rest.
 */
import { join } from 'node:path'
import { Worker } from 'node:worker_threads'
import { type CourseData, keepCourse } from '../content'
import { openSeason, seasonOf } from './arena/ratings'
import { finishedSeasons } from './arena/seasons'
import { taughtIn } from './arena/taught'
import { startReading } from './bodies/aside'
import { monthOf } from './calendar/periods'
import { bossWins } from './clans/bosses'
import { pastSeasons, seasonAt, seasonTable } from './clans/seasons'
import { turnContests } from './contests/turning'
import type { Context } from './context'

/** Prepares what only the first player after a start would wait for. Whatever isn't ready when it is asked for is made then. */
export async function warmUp({ store, settings, clock }: Context): Promise<void> {
  await buildCourses()
  await startReading()
  // The most played languages come first, so most players benefit early. A language without games
  // is left out.
  const played = await store.query<{ language: string }>('select language from games group by language order by count(*) desc')
  for (const { language } of played) {
    // Read once per language, so that all its steps agree on the month and the season.
    const now = clock.now()
    taughtIn(language)
    await turnContests({ store, settings }, language, now)
    for (const arena of ['global', 'even'] as const) await openSeason(store, language, arena, seasonOf(arena, now), now)
    await finishedSeasons(store, language, monthOf(now))
    await bossWins(store, language, now)
    await pastSeasons({ store, settings }, language, now)
    await seasonTable({ store, settings }, language, seasonAt(now, settings), now)
  }
}

export function buildCourses(): Promise<void> {
  const worker = new Worker(join(__dirname, 'courses.js'))
  worker.on('message', ({ id, text }: { id: string; text: string }) => keepCourse(id, JSON.parse(text) as CourseData))
  // Resolves when the worker exits. After an error the promise is already rejected, and the exit
  // that follows changes nothing.
  return new Promise((resolve, reject) => worker.once('exit', () => resolve()).once('error', reject))
}
