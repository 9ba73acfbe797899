import { getCurrentBeast } from '../../src/rules/beasts/beastGrowth'
import { beasts } from '../../src/rules/beasts/beastKinds'
import type { BeastRecord } from '../../src/rules/beasts/beastRecords'
import { DAY } from '../../src/rules/clock'
import { flagOf } from '../../src/rules/texts/countries'
import { luckOf, pick } from './luck'
import { names } from './names'

/**
 * Players who keep the others company. Nothing about them is stored but their battles with real players: whatever they are and
 * do follows from their name, the course and the time, so every answer of the server agrees with every other one.
 */
export type SimulatedPlayer = {
  username: string
  /** As `keyOf` gives it for a real player. */
  key: string
  language: string
  /** From 0, a beginner, to 1, the best of all. */
  skill: number
  /** The name of the automatic class. */
  className: string
}

/** The classes that the server makes by itself. */
export const automaticClasses = ['1', '2', '3', '4', '5', '6', '7', '8'] as const

export const FIRST_DAY = Date.UTC(2025, 0, 1)
/** In so many days a player comes half the way that is left. */
const HALF_WAY = 60
const TOP_LEVEL = 70

const build = (username: string, place: number, language: string): SimulatedPlayer => ({
  username,
  key: username.toLowerCase(),
  language,
  skill: 1 - (place + 20 * luckOf('skill', username, language)) / (names.length + 20),
  className: pick(automaticClasses, 'class', username, language),
})

const known = new Map<string, SimulatedPlayer[]>()
export function simulatedPlayers(language: string): SimulatedPlayer[] {
  const before = known.get(language)
  if (before) return before
  const players = names.map((username, place) => build(username, place, language))
  // Only courses are kept: the word comes from a request.
  if (known.size < 100) known.set(language, players)
  return players
}

/** The keenest race in the Verbathlon, run after run. */
export const athletes = (language: string): SimulatedPlayer[] => simulatedPlayers(language).slice(0, 40)

const taken = new Map(names.map((username, place) => [username.toLowerCase(), { username, place }]))

/** Somebody whom the settings name keeps company too, though no ranking lists them. */
export function introduce(username: string): void {
  const key = username.toLowerCase()
  if (!taken.has(key)) taken.set(key, { username, place: Math.floor(0.7 * names.length) })
}

/** No real player can take such a name. */
export const isSimulated = (key: string): boolean => taken.has(key)

export function findSimulated(key: string, language: string): SimulatedPlayer | undefined {
  const found = taken.get(key)
  return found && build(found.username, found.place, language)
}

/** Whoever is mentioned in the chat is asked for by the letters and digits of the name alone. */
export function findMentioned(letters: string, language: string): SimulatedPlayer | undefined {
  const key = [...taken.keys()].find(key => key.replace(/[^a-z\d]/g, '') === letters)
  return key === undefined ? undefined : findSimulated(key, language)
}

/** What the player has reached by now. */
export function careerOf({ username, skill, language }: SimulatedPlayer, now: number) {
  const days = Math.max(1, (now - FIRST_DAY) / DAY)
  const correct = Math.round(30 * 2000 ** skill * (1 - 0.5 ** (days / HALF_WAY)))
  const road = Math.ceil((correct - 4200) / 180)
  const today = Math.floor(now / DAY)
  const habit = Math.round(4 + 150 * skill * luckOf('habit', username, language))
  return {
    correct,
    incorrect: Math.round(correct * (0.08 + 0.3 * luckOf('mistakes', username, language))),
    xp: correct * 5,
    gradeNumber: road > 0 ? 8 + Math.min(road, 400) : Math.min(8, Math.floor(Math.sqrt(correct / 60))),
    level: Math.min(TOP_LEVEL, Math.floor(2 + 9 * Math.log1p(correct / 60))),
    longestStreak: Math.round(6 + Math.sqrt(correct) * (1 + luckOf('streak', username, language))),
    loginStreak: 1 + ((today + Math.floor(1000 * luckOf('login', username, language))) % habit),
    wordsMastered: Math.round(correct / 14),
    beastDex: Math.min(Object.keys(beasts).length - 3, 1 + Math.floor(Math.sqrt(correct) / 4)),
    speechLevel: Math.floor(Math.sqrt(correct) / 5),
  }
}

const homes = ['ES', 'FR', 'DE', 'IT', 'BR', 'JP', 'US', 'MX', 'PL', 'NG']

/** The flag of the player's country. */
export const homeOf = ({ username }: Pick<SimulatedPlayer, 'username'>): string => flagOf(pick(homes, 'home', username))

/** The beast that the player fights with. */
export function beastOf(player: SimulatedPlayer, now: number): BeastRecord {
  const { level, correct } = careerOf(player, now)
  const kinds = Object.values(beasts).filter(({ advantage }) => advantage <= 1 + 8 * player.skill)
  const { img } = pick(kinds, 'beast', player.username, player.language)
  const won = Math.floor(correct / 15)
  return getCurrentBeast({
    name: '',
    img,
    level,
    pointsOfFive: level * 5,
    attack: 0,
    speed: 0,
    life: 0,
    id: player.key,
    loyalty: Math.min(600, Math.floor(won / 4)),
    won,
    timesPet: Math.floor(won / 10),
    height: 100,
    width: 100,
    attributesUsed: { attack: 0, speed: 0, life: 0 },
  })
}
