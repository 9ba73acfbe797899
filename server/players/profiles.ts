import type { ProfileRecord } from '../../src/rules/records'
import { standingOf } from '../arena/ratings'
import { bestFinishes } from '../arena/seasons'
import { arenaPlace } from '../arena/standings'
import { monthOf } from '../calendar/periods'
import { classNameOf, classOf } from '../classes/members'
import { beastOf, careerOf, findSimulated, type SimulatedPlayer } from '../simulated/players'
import type { Store } from '../store/store'
import { courseKey } from './games'
import type { Lineup } from './lineup'
import { globalRank } from './places'
import { findPlayer, keyOf, type Player } from './players'

/** The last upload. It was written by a game: nothing in it is sure to be there. */
type Summary = Partial<Record<string, unknown>> & { lineup?: Lineup }
type GameRow = { language: string; summary: Summary; upload_date: number }

/** What anybody may see of a player in a course. Nothing when the player has no game there. */
export async function profileOf(store: Store, name: string, language: string, now: number): Promise<ProfileRecord | undefined> {
  const simulated = findSimulated(keyOf(name), language)
  const profile = simulated ? simulatedProfile(simulated, now) : await uploadedProfile(store, name, language)
  return profile && { ...profile, ...(await placesIn(store, profile, language, now)) }
}

function simulatedProfile(player: SimulatedPlayer, now: number): ProfileRecord {
  const career = careerOf(player, now)
  return {
    username: player.username,
    class: player.className,
    date_created: Date.UTC(2025, 0, 1),
    last_login_all: now,
    grade: career.gradeNumber > 8 ? `L${career.gradeNumber - 8}` : career.gradeNumber,
    xp: career.xp,
    questions_answered_correctly: career.correct,
    longest_streak: career.longestStreak,
    login_streak: career.loginStreak,
    words_mastered: career.wordsMastered,
    beast_dex: career.beastDex,
    speech_level: career.speechLevel,
    beast: JSON.stringify(beastOf(player, now)),
    titles: '[]',
    [courseKey(player.language)]: true,
  }
}

async function uploadedProfile(store: Store, name: string, language: string): Promise<ProfileRecord | undefined> {
  const player = await findPlayer(store, name)
  if (!player) return undefined
  const games = await store.query<GameRow>('select language, summary, upload_date from games where player = $1', [player.key])
  const game = games.find(game => game.language === language)
  if (!game) return undefined
  const classKey = await classOf(store, player.key, language)
  return {
    ...career(player, game.summary),
    ...game.summary.lineup,
    class: classKey && (await classNameOf(store, classKey)),
    last_login_all: Math.max(player.created, ...games.map(({ upload_date }) => upload_date)),
    ...Object.fromEntries(games.map(({ language }) => [courseKey(language), true])),
  }
}

function career({ username, created }: Player, summary: Summary): ProfileRecord {
  const count = (name: string) => Number(summary[name]) || 0
  const { grade, curBeast, titles } = summary
  return {
    username,
    date_created: created,
    grade: typeof grade === 'string' ? grade : count('grade'),
    xp: count('xp'),
    questions_answered_correctly: count('questionsAnsweredCorrectly'),
    longest_streak: count('longestStreak'),
    login_streak: count('dailyLoginStreak'),
    words_mastered: count('wordsMastered'),
    beast_dex: count('beastDex'),
    speech_level: count('speechLevel'),
    beast: curBeast ? JSON.stringify(curBeast) : '',
    titles: typeof titles === 'string' ? titles : '[]',
  }
}

const TOP = 100

async function placesIn(store: Store, { username, xp = 0 }: ProfileRecord, language: string, now: number): Promise<Partial<ProfileRecord>> {
  const season = monthOf(now)
  const arena = await arenaPlace(store, { language, arena: 'global', season, now }, keyOf(username))
  const { mmr } = await standingOf(store, keyOf(username), language, 'global', now)
  const rank = await globalRank(store, language, xp, now)
  return {
    ...(arena && { rating: arena.rating, wins: arena.wins, losses: arena.losses, mmr, arena_rank: arena.rank }),
    global_rank: rank <= TOP ? rank : undefined,
    season_finishes: (await bestFinishes(store, language, season)).get(username) ?? '',
  }
}
