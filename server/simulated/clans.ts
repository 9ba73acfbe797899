/*
 * Fills a language's clans with simulated players and works out what they do there: who asks to
 * join, how war battles go and what is taken from bosses. Everything is drawn with luckOf from
 * names, cycles and weeks, so repeated calls agree without stored results; only the division into
 * clans is cached. For a war, simulateBattles lays out the whole course in advance, including what
 * lies in the future, and simulateDuel then reads off the state at a given moment.
 */
import { DAY, HOUR, MINUTE } from '../../src/rules/clock'
import { type BossCategory, bossCategories } from '../../src/rules/contests/clanRecords'
import type { Cycle } from '../clans/cycle'
import { ATTACKS, type Duel } from '../contests/duels'
import { luckOf } from './luck'
import { type SimulatedPlayer, simulatedPlayers } from './players'

/** Clans of every size. The order of the list gives their members: a clan is never taken out of it. */
const clans = [
  { name: 'Los Lectores', slogan: 'Every evening one chapter.', size: 20 },
  { name: 'Star Readers', slogan: 'One page a day, no beast left behind!', size: 12 },
  { name: 'The Bookworms', slogan: 'We eat long words for breakfast.', size: 17 },
  { name: 'Verb Vikings', slogan: 'Irregular and proud of it.', size: 14 },
  { name: 'The Quiet Quills', slogan: 'Slow answers are answers too.', size: 9 },
  { name: 'Sakura School', slogan: 'Beginners are welcome here.', size: 7 },
  { name: 'Team Umlaut', slogan: 'Two dots are better than one.', size: 6 },
  { name: 'Comma Comets', slogan: 'Short breaks, long streaks.', size: 5 },
  { name: 'Moonlight Spellers', slogan: 'We play when the children sleep.', size: 4 },
  { name: 'Paper Lanterns', slogan: 'Old friends from the same class.', size: 3 },
  { name: 'Dictionary Dragons', slogan: 'Look it up, then burn it down.', size: 2 },
  { name: 'First Chapter', slogan: 'It begins with one.', size: 1 },
] as const

export type SimulatedClan = { key: string; name: string; slogan: string; created: number; members: SimulatedPlayer[] }
type Company = { clans: SimulatedClan[] /** Those without a clan, who like to join one. */; free: SimulatedPlayer[] }

const FIRST_DAY = Date.UTC(2025, 0, 1)

/**
 * The cached company is handed out itself, not as a copy, so callers must not change its lists.
 */
const known = new Map<string, Company>()
export function clanCompany(language: string): Company {
  const before = known.get(language)
  if (before) return before
  const mixed = [...simulatedPlayers(language)]
    .map(player => ({ player, luck: luckOf('clan', player.username, language) }))
    .sort((one, other) => one.luck - other.luck)
    .map(({ player }) => player)
  // Each splice takes the next members out of the shuffled list, and what remains at the end is
  // `free`. The sizes add up to 100 of the 120 names, which leaves 20 players free. Changing a
  // size shifts the members of every clan after it.
  const company: Company = {
    clans: clans.map(({ name, slogan, size }) => ({
      key: name.toLowerCase(),
      name,
      slogan,
      created: FIRST_DAY + Math.floor(500 * luckOf('founded', name, language)) * DAY,
      members: mixed.splice(0, size).sort((one, other) => other.skill - one.skill),
    })),
    free: mixed,
  }
  // Beyond 100 languages nothing more is kept; the company is then built anew each time, with the
  // same result.
  if (known.size < 100) known.set(language, company)
  return company
}

/**
 * Expects the key in lower case, as clanCompany builds it.
 */
export const isSimulatedClan = (key: string): boolean => clans.some(({ name }) => name.toLowerCase() === key)

/** The first ones ask a new clan within the hour, the others in the days after. */
export function knockingAt(
  clan: { key: string; created: number },
  language: string,
  now: number,
): { player: SimulatedPlayer; time: number }[] {
  // The waits grow by a factor of 1.9: one minute for the first, about 47 for the seventh, and
  // nearly three days for the fourteenth. Since `created` is part of the seed, a clan founded
  // again under the same key meets another order of players.
  return clanCompany(language)
    .free.map(player => ({ player, luck: luckOf('knocks', player.username, clan.key, clan.created) }))
    .sort((one, other) => one.luck - other.luck)
    .slice(0, 14)
    .map(({ player }, place) => ({ player, time: clan.created + Math.round(MINUTE * 1.9 ** place) }))
    .filter(({ time }) => time <= now)
}

/** How long a simulated leader takes to let somebody in. */
export const answerTime = (player: string, clan: string): number => Math.round(MINUTE + HOUR * luckOf('lets in', player, clan) ** 3)

// ---------------------------------------------------------------- wars

export type SimulatedBattle = { attacker: 'a' | 'b'; made: number; ends: number; winner: 'a' | 'b' }

/** When a simulated player makes an attack of a war. */
export const attackTime = ({ attack, defend }: Cycle, ...words: (string | number)[]): number =>
  Math.floor(attack + (defend - attack) * (0.04 + 0.9 * luckOf('war attack', ...words)))

/** All battles that two simulated players fight in a war, in the order in which they end. */
export function simulateBattles(cycle: Cycle, war: string, place: number, a: SimulatedPlayer, b: SimulatedPlayer): SimulatedBattle[] {
  const battles: SimulatedBattle[] = []
  const wins = { a: 0, b: 0 }
  // Both sides' attacks are planned first, because who wins the duel depends on the order in which
  // they end, not on who started them.
  const planned = (['a', 'b'] as const).flatMap(attacker =>
    Array.from({ length: ATTACKS }, (_, count) => {
      const words = [war, place, attacker, count]
      const made = attackTime(cycle, ...words)
      // A battle ends somewhere in the first 60 percent of the time between its attack and the end
      // of the cycle.
      return { attacker, made, words, ends: Math.floor(made + (cycle.end - made) * 0.6 * luckOf('war defence', ...words)) }
    }),
  )
  for (const { words, ...battle } of planned.sort((one, other) => one.ends - other.ends)) {
    // Once a side has as many wins as ATTACKS the duel is decided, and the planned battles that
    // would end later are left out.
    if (Math.max(wins.a, wins.b) === ATTACKS) break
    // The chance belongs to side a, whoever attacks: skills of 0.9 and 0.5 give 0.5 + 0.35 * 0.4 =
    // 0.64.
    const winner = luckOf('war win', ...words) < 0.5 + 0.35 * (a.skill - b.skill) ? 'a' : 'b'
    wins[winner]++
    battles.push({ ...battle, winner })
  }
  return battles
}

/** How that pairing stands. */
export function simulateDuel(battles: SimulatedBattle[], { defend }: Cycle, now: number): Duel {
  // The list also holds battles of the future, so a win counts only from the moment its battle
  // ends.
  const winsOf = (side: 'a' | 'b') => battles.filter(({ winner, ends }) => winner === side && ends <= now).length
  const [a_wins, b_wins] = [winsOf('a'), winsOf('b')]
  const isOver = now >= defend || Math.max(a_wins, b_wins) === ATTACKS
  // An attack is used up when it is made, even while its battle is still open. A decided or
  // finished duel leaves none to either side.
  const left = (side: 'a' | 'b') => (isOver ? 0 : ATTACKS - battles.filter(({ attacker, made }) => attacker === side && made <= now).length)
  return { a_wins, b_wins, a_attacks: left('a'), b_attacks: left('b') }
}

// ---------------------------------------------------------------- bosses

/** What the player takes from a boss, in percent of its life; 0 before the attack, or without one. */
export function bossResult(
  { username, language, skill }: SimulatedPlayer,
  week: { id: number; start: number },
  category: BossCategory,
  now: number,
): number {
  // Each category has its own day, counted from the start of the week in the order of
  // bossCategories.
  const day = week.start + bossCategories.indexOf(category) * DAY
  const words = [username, language, week.id, category]
  // Some weeks are busy ones.
  const form = luckOf('boss week', username, language, week.id)
  // The player must have reached a drawn moment of that day and also be willing to fight. With
  // skill and form at 0.5 the second chance is 0.3 + 0.125 + 0.225 = 0.65.
  if (now < day + DAY * luckOf('meets the boss', ...words) || luckOf('boss day', ...words) > 0.3 + 0.25 * skill + 0.45 * form) return 0
  // Rounded to a tenth and capped at 100. With skill, form and luck at 0.5 it is 10 + 22.5 + 22.5
  // + 15 = 70. The fixed 10 keeps a real attack from ever giving 0.
  return Math.min(100, Math.round(10 * (10 + 45 * skill + 45 * form + 30 * luckOf('boss', ...words))) / 10)
}
