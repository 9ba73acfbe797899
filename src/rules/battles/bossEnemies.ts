import type { EnemyRecord } from '../beasts/beastRecords'
import { legendaryBeastsPicker } from '../beasts/legendaryBeasts'
import type { Chance } from '../chance'
import { lookUp } from '../lookUp'
import { type Teacher, teachers } from '../school/teachers'
import type { GradeValue } from '../values'
import { buildEnemyObject } from './enemies'

/** In Play and Learn a teacher keeps level and beast but fights under another name and at another strength. */
const asInPlayAndLearn = (teacher: Teacher, name: string, boss: number, factor: number): Teacher => ({
  ...teacher,
  name,
  attack: factor < 1 ? 12 : 17,
  speed: 20,
  life: (2000 + (boss - 1) * 200) * factor,
})

const placementBeasts: Readonly<Record<string, string>> = { tiger: 'sabertoothtiger', wolf: 'direwolf' }

/** The opponent of a teacher, road, speech or placement battle; none for other battles. */
export function createBossEnemy(
  battleKey: string,
  grade: GradeValue,
  boss?: number,
  speechRoadLevel?: number,
  curBeastImg?: string,
  isRepeated?: boolean,
  opponentName?: string,
  factor = 1,
  luck?: Chance,
): EnemyRecord | undefined {
  const row = lookUp(teachers, battleKey)
  if (row) {
    const { name, level, attack, speed, life, img, won } = opponentName ? asInPlayAndLearn(row, opponentName, boss || 1, factor) : row
    return buildEnemyObject(name, level, attack, speed, life, img, won)
  }
  if (battleKey === 'legendaryBeasts') return legendaryBeastsPicker(grade)
  if (battleKey === 'speechInstitution') return legendaryBeastsPicker(grade, boss, speechRoadLevel, luck)
  if (battleKey === 'placementTest') {
    const img = lookUp(placementBeasts, curBeastImg) ?? 'minotaur'
    return buildEnemyObject('Lyss', 30, 2, 10, isRepeated ? 500_000 : 500, img, 2500)
  }
  return undefined
}
