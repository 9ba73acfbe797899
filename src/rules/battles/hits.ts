import { type Chance, chance } from '../chance'
import { getBonus } from './answerSpeed'
import { isArenaBattle } from './battleRules'

/** What decides how hard both sides hit, besides their attack. */
export type Where = { key: string; voiceSwitch: boolean; isIos: boolean }

/** In the placement test both sides only scratch. */
const SCRATCH = 2

/** A professor who listens to spoken answers holds back. */
function soften(hit: number, { key, voiceSwitch, isIos }: Where): number {
  if (key === 'placementTest') return SCRATCH
  if (key !== 'speechInstitution' || !voiceSwitch) return Math.max(0, hit)
  return Math.floor(hit * (isIos ? 0.4 : 0.34))
}

/** The opponent's strike, before the hero's defence. */
export const getOpponentHit = (attack: number, where: Where, luck: Chance = chance): number =>
  soften(Math.floor(luck() * attack + attack - 2), where)

/** After a wrong answer the hero hurts itself with half its strength. */
export const getConfusionHit = (attack: number, where: Where, luck: Chance = chance): number =>
  soften(Math.floor((luck() * attack + attack - 2) / 2), where)

/** The life that a strike leaves: a tenth of it is warded off. */
export const withstand = (life: number, hit: number): number => Math.max(0, Math.round(life - hit * 0.9))

/** The hero's hit. `power` tells the kind of question, and a quick answer adds a bonus. */
export function getHeroHit(attack: number, power: number, milliseconds: number, where: Where, luck: Chance = chance): number {
  const { key, voiceSwitch, isIos } = where
  const { bonus } = getBonus(milliseconds, power, attack, voiceSwitch)
  const weight = power === 3 && isArenaBattle(key) ? 2.5 : power
  const hit = (Math.floor(attack + (luck() * attack) / 3) * weight + bonus) * 0.8
  // Speaking takes longer, so each spoken answer counts for more.
  if (!voiceSwitch || isArenaBattle(key) || key === 'speechInstitution') return hit
  return hit * (isIos ? 1.6 : 2.3)
}

export const percentOf = (life: number, full: number): number => (full > 0 ? Math.max(0, (life / full) * 100) : 0)
