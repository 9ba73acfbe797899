import { parseJson } from '../src/rules/json'

/** Everything that an operator can set. Each value comes from an environment variable; none is needed to play. */
export type Settings = {
  port: number
  host: string
  /** Where players reach the server, ending in "/". The links of its mails lead there. */
  address?: string
  /** How many proxies stand before the server: each adds the address that it was asked from. */
  proxies: number
  /** The folder of the embedded database. */
  data: string
  /** The folder of the built game. */
  page: string
  /** A PostgreSQL server to use in its place. */
  databaseUrl?: string
  /** Signs the identity tokens. Without it the database keeps one of its own. */
  tokenSecret?: string
  /** Milliseconds by which the server's clock is shifted, for trying out tomorrow. */
  clockShift: number
  /** How long an exam can be taken, and then how long its results stand. */
  examMinutes: number
  /** How long a round of the League lasts. After five sixths of it the results stand. */
  leagueMinutes: number
  /** How long each of the three phases of a clan war takes. */
  clanWarMinutes: number
  /** How long each of the fourteen cycles of the league tournaments takes. */
  tournamentMinutes: number
  /** How long each day of the Verbathlon takes. */
  verbathlonMinutes: number
  /** User names of the administrators, in lower case. They have to exist when the server starts. */
  admins: string[]
  /** User names of the developers, in lower case: they keep maps here. The game is built with the same setting. */
  developers: string[]
  /** The simulated player whose attack every newcomer to the arena meets. */
  tutorialArenaOpponent: string
  /** Who signs the game for phones: the SHA-256 fingerprint of its Android certificate, and the Apple team. */
  androidCertificate?: string
  appleTeam?: string
  /** Texts and switches that replace those built into the game. */
  configuration: Record<string, string>
}

const list = (text = '') =>
  text
    .split(',')
    .map(name => name.trim().toLowerCase())
    .filter(Boolean)

export function readSettings(from: Record<string, string | undefined> = process.env): Settings {
  const number = (name: string, otherwise: number) => {
    const value = Number(from[name] || otherwise)
    if (Number.isNaN(value)) throw new Error(`${name} has to be a number.`)
    return value
  }
  const leagueMinutes = number('LEAGUE_MINUTES', 24 * 60)
  if ((24 * 60) % leagueMinutes !== 0 || leagueMinutes < 1) throw new Error('LEAGUE_MINUTES has to divide the day.')
  const configuration = parseJson(from.CONFIGURATION || '{}')
  if (typeof configuration !== 'object') throw new Error('CONFIGURATION has to be a JSON object.')
  return {
    port: number('PORT', 4000),
    host: from.HOST || '0.0.0.0',
    address: from.PUBLIC_ADDRESS || undefined,
    proxies: number('PROXIES', 0),
    data: from.DATA || 'data',
    page: from.PAGE || 'dist',
    databaseUrl: from.DATABASE_URL || undefined,
    tokenSecret: from.TOKEN_SECRET || undefined,
    clockShift: number('CLOCK_SHIFT', 0),
    examMinutes: Math.max(1, number('EXAM_MINUTES', 24 * 60)),
    leagueMinutes,
    clanWarMinutes: Math.max(1, number('CLAN_WAR_MINUTES', 24 * 60)),
    tournamentMinutes: Math.max(1, number('TOURNAMENT_MINUTES', 12 * 60)),
    verbathlonMinutes: Math.max(1, number('VERBATHLON_MINUTES', 24 * 60)),
    admins: list(from.ADMINS),
    developers: list(from.EXPO_PUBLIC_TESTERS),
    tutorialArenaOpponent: from.TUTORIAL_ARENA_OPPONENT || 'Tollan7',
    androidCertificate: from.ANDROID_CERTIFICATE,
    appleTeam: from.APPLE_TEAM,
    configuration: configuration as Record<string, string>,
  }
}
