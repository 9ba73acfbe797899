import type { LeagueBossRow } from '../../src/rules/contests/league'
import { drawBosses } from '../calendar/bosses'
import { rewardsText } from '../calendar/placeRewards'
import { isRoundOpen, type Round } from '../contests/rounds'

const rewards = rewardsText([
  'Crocodile Tooth Collar',
  [900, 'coins'],
  [600, 'coins'],
  [8, 'points'],
  [200, 'coins'],
  [3, 'potions'],
  [1, 'points'],
])

/** The first boss. Against the players of a grade the bosses are as strong as beasts of their level; in the League's week all meet the same. */
const first = {
  attack: 110,
  life: 3500,
  attack_2: 7,
  life_2: 450,
  attack_5: 20,
  life_5: 1100,
  attack_8: 110,
  life_8: 2700,
  attack_9: 450,
  life_9: 6000,
}

/** Each boss is stronger than the last one. */
const strengthOf = (place: number) =>
  Object.fromEntries(
    Object.entries(first).map(([field, value]) => [field, Math.round(value * (1 + (field.startsWith('life') ? 0.25 : 0.15) * place))]),
  ) as typeof first

/** The bosses of a round. The first one also tells how long it is fought, and for what. */
export function bossesOf(round: Round, now: number): LeagueBossRow[] {
  const bosses = drawBosses(round.contest, round.start).map((name, place): LeagueBossRow => ({ name, ...strengthOf(place) }))
  const fighting = isRoundOpen(round, now)
  const period = { fighting, nextTime: fighting ? round.closes : round.end, rewards, current_event: round.isWeekly ? round.contest : '' }
  return [{ ...bosses[0]!, ...period }, ...bosses.slice(1)]
}
