/*
 * Ranks the students of a course and of a class, and describes them for the tables. Uploads leave
 * a grade and a number of right answers in `students`; the rankings compare these with the
 * simulated players, whose scores are worked out for the time of asking. The table of the best and
 * a player's global rank use the same ladder and company, so they follow one order. The lists then
 * go through `describe`, which adds progress, beast, awards and finishes without changing their
 * order.
 */
import type { BeastRecord } from '../../src/rules/beasts/beastRecords'
import type { RankingRow } from '../../src/rules/contests/rankingRecords'
import { bestFinishes } from '../arena/seasons'
import { monthOf } from '../calendar/periods'
import { classNameOf } from '../classes/members'
import { isKnownPlayer } from '../known'
import { type Company, findPlace, type Ladder, readLadder } from '../ladder'
import { beastOf, careerOf, findSimulated, simulatedPlayers } from '../simulated/players'
import { keepAWhile } from '../store/cache'
import type { Store } from '../store/store'
import { awardsOf } from './awards'
import { readBeast } from './beasts'
import { isShown } from './players'
import { progressIn, progressOf, type Summary } from './progress'

/**
 * The grade is the plain number that goes on past 8, not the "L3" that is shown: 11 can be
 * compared, "L3" can't.
 */
type Score = { grade: number; correct: number }

/** Road stages count on from grade 8. Nobody is among the best of a course on his first day, whatever his game says. */
const ladderOf = (language: string): Ladder<Score> => ({
  language,
  rows: `students where language = $1 and correct > 0 and ${isKnownPlayer('students.player')}`,
  values: [language],
  columns: 'grade, correct',
  order: { '(-grade)': ({ grade }) => -grade, '(-correct)': ({ correct }) => -correct },
})
/**
 * Simulated players are in no table, so they are handed over with their scores to be merged with
 * the rows of the store.
 */
const companyIn = (language: string, now: number): Company<Score> => ({
  players: simulatedPlayers(language).map(player => {
    const { gradeNumber: grade, correct } = careerOf(player, now)
    return { key: player.key, username: player.username, class: player.className, grade, correct }
  }),
  // Has to agree with `order` in the ladder: grade first, then right answers. Equal scores are not
  // ahead of each other.
  isAhead: (one, other) => one.grade > other.grade || (one.grade === other.grade && one.correct > other.correct),
})

/** Notes where a game belongs in the table of its course. */
export async function keepStudent(store: Store, player: string, language: string, uploaded: Record<string, unknown>): Promise<void> {
  // Texts and NaN count as not sent, so they can't overwrite a good value.
  const number = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null)
  const [grade, correct] = [number(uploaded.grade_number), number(uploaded.questionsAnsweredCorrectly)]
  // Without this, a game that tells neither would get a row of zeros.
  if (grade === null && correct === null) return
  // Only what was sent is replaced: with grade 5 stored and just 40 right answers sent, the row
  // becomes 5 and 40. A new row takes 0 for what is missing. The values follow the order of the
  // columns in the table, as no names are given.
  await store.query(
    `insert into students values ($1, $2, coalesce($3, 0), coalesce($4, 0))
     on conflict (language, player) do update set grade = coalesce($3, students.grade), correct = coalesce($4, students.correct)`,
    [player, language, grade, correct],
  )
}

const TOP = 100

/** The best students of a course, the first place first. */
export const topStudents = (store: Store, language: string, now: number): Promise<RankingRow[]> =>
  keepAWhile(store, `students ${language}`, now, async () => {
    // Kept under the name of the course, so courses don't get each other's table. `now` isn't part
    // of that name: a kept table may be a little older than the ranks in profiles, which are found
    // anew.
    const best = await readLadder(store, ladderOf(language), companyIn(language, now), { top: TOP })
    return describe(store, language, best.slice(0, TOP), now)
  })

/** A player's place among the best, if it is one of theirs. */
export async function globalRank(store: Store, language: string, player: string, now: number): Promise<number | undefined> {
  // Rank 100 is told, 101 is not, just as the table ends there.
  const found = await findPlace(store, ladderOf(language), companyIn(language, now), player)
  return found && found.rank <= TOP ? found.rank : undefined
}

/** Fewer right answers don't show in the table of a class. */
const CLASS_MINIMUM = 30

/** A player's place in the class; none for somebody who doesn't show there. */
export async function classRank(
  store: Store,
  language: string,
  classKey: string,
  player: string,
  now: number,
): Promise<number | undefined> {
  // Membership is looked up for this course, and the banned are left out here, so they neither
  // have a place nor push others down.
  const members = await store.query<Score & { key: string }>(
    `select player as key, grade, correct from students where language = $1 and correct >= $3 and ${isShown('player')}
       and player in (select player from class_members where language = $1 and class = $2)`,
    [language, classKey, CLASS_MINIMUM],
  )
  const { players, isAhead } = companyIn(language, now)
  // The minimum is part of the query alone; simulated classmates join without it.
  const students = [...members, ...players.filter(other => other.class === classKey)]
  const own = students.find(({ key }) => key === player)
  // One more than the number of those ahead, so equals share a place: grades 4, 3 and 3 with the
  // same right answers give 1, 2 and 2. Somebody not in the list gets undefined.
  return own && 1 + students.filter(other => isAhead(other, own)).length
}

/** Everybody in a class. */
export async function classStudents(store: Store, language: string, classKey: string, now: number): Promise<RankingRow[]> {
  // Starts from the members, not from `students`: who has few right answers or hasn't uploaded yet
  // is listed as well.
  const members = await store.query<{ key: string; username: string }>(
    `select p.key, p.username from class_members m join players p on p.key = m.player
     where m.language = $1 and m.class = $2 and not p.banned`,
    [language, classKey],
  )
  const company = simulatedPlayers(language).filter(({ className }) => className === classKey)
  const name = await classNameOf(store, classKey)
  // All get the name of the class as it is written, in place of the key it was found by.
  const students = [...members, ...company].map(({ key, username }) => ({ key, username, class: name }))
  return describe(store, language, students, now)
}

/** The game reads the kind after the first blank. */
const beastName = ({ name = '', img }: Partial<BeastRecord>) =>
  img && `${name.split(' ')[0] || 'Infant'} ${img.charAt(0).toUpperCase()}${img.slice(1)}`

/** Of what a game has uploaded. Its titles alone may be as long as all the rest. */
const shown = [
  'grade',
  'xp',
  'beasts',
  'questionsAnsweredCorrectly',
  'questionsAnsweredIncorrectly',
  'longestStreak',
  'dailyLoginStreak',
  'wordsMastered',
  'beastDex',
  'speechLevel',
  'curBeast',
]

async function describe(
  store: Store,
  language: string,
  students: readonly { key: string; username: string; class?: string }[],
  now: number,
): Promise<RankingRow[]> {
  const keys = students.map(({ key }) => key)
  // The summary is cut down inside the database, so long titles aren't carried over for a whole
  // table. With none of the fields present the aggregate is null, which becomes an empty summary
  // below.
  const games = await store.query<{ player: string; summary: Summary | null }>(
    `select player, (select jsonb_object_agg(key, value) from jsonb_each(summary) where key = any($3)) as summary
     from games where language = $1 and player = any($2)`,
    [language, keys, shown],
  )
  const summaries = new Map(games.map(({ player, summary }) => [player, summary ?? {}]))
  const awards = await awardsOf(store, language, keys, now)
  const finishes = await bestFinishes(store, language, monthOf(now))
  // Goes through the students, not the games: their order stays, and one without a game gets a row
  // with zeros.
  return students.map(({ key, username, class: className }) => {
    const simulated = findSimulated(key, language)
    const summary = summaries.get(key) ?? {}
    // A beast that can't be read becomes an empty one, which leaves its name and level undefined.
    const beast = simulated ? beastOf(simulated, now) : (readBeast(summary.curBeast) ?? {})
    return {
      username,
      class: className,
      season_finishes: finishes.get(username) ?? '',
      ...(simulated ? progressOf(simulated, now) : progressIn(summary)),
      current_beast: beastName(beast),
      current_beast_level: beast.level,
      ...awards(key),
    }
  })
}
