import { DAY, now, SECOND } from '../rules/clock'
import type { MatchRecord } from '../rules/records'

/** "2 hours, 1 minute, ": parts of 0 are left out, and the text keeps the comma of its last part. */
export function secondsToHms(seconds: number | undefined): string {
  if (!seconds || seconds < 0) return ''
  const part = (amount: number, name: string, end: string) => (amount > 0 ? `${amount} ${name}${amount === 1 ? '' : 's'}${end}` : '')
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor((seconds % 3600) / 60)
  return part(hours, 'hour', ', ') + part(minutes, 'minute', ', ') + part(Math.floor(seconds % 60), 'second', '')
}

/** A defence has a day from the attack, unless it names its own end. */
export const defenseDeadline = ({ expiration, timestamp }: Pick<MatchRecord, 'expiration' | 'timestamp'>): number =>
  expiration ? Number(expiration) : timestamp * SECOND + DAY

/** The defences that can still be fought. */
export const removeExpiredDefenses = <Defense extends MatchRecord>(defenses: readonly Defense[]): Defense[] =>
  defenses.filter(defense => defense && now() < defenseDeadline(defense) && (defense.expiration || now() > defense.timestamp * SECOND))
