import { isOnRoad } from '../../rules/course/grades'
import { CLAN_WARS_LVL } from '../../rules/levelGates'
import { lookUp } from '../../rules/lookUp'
import type { AchievementRecord } from '../../rules/rewards/questRecords'
import { checkWhichInstitute } from '../../rules/school/institution'
import { isModeOpen, onlineModes } from '../../state/onlineModes'
import type { State } from '../../state/state'

/** Why the place that an achievement leads to is still shut, as the player reads it; nothing if it is open. */
export function whyShut(state: State, { go }: Pick<AchievementRecord, 'go'>): string | undefined {
  const { grade, curBeast } = state
  if (go === 'brightwayRoad' && !isOnRoad(grade)) return 'You need to graduate before you are allowed into the Speech Institute.'
  const gate = go === 'clanWarBosses' ? CLAN_WARS_LVL : lookUp(onlineModes, go)?.gate
  const level = go === 'advanceAGrade' ? checkWhichInstitute(grade, curBeast.level).unlockLevel : !isModeOpen(state, gate) && gate
  return level ? `Need Level ${level} Beast` : undefined
}
