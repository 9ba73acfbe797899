import type { EnemyRecord } from '../beasts/beastRecords'
import { arrayOfLegends, extractRoadLevel, getLegendaryBeast } from '../beasts/legendaryBeasts'
import { type Chance, chance, getRandomInt } from '../chance'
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

const professorLife = (boss: number, speechRoadLevel: number | null | undefined): number => {
  if (speechRoadLevel != null) return 100_000 + 300 * speechRoadLevel
  return boss === 1 ? 80_000 : boss === 2 ? 90_000 : 100_000
}

/** The beast of the player's road stage or, with a boss number, that of a speech professor. */
function legendaryBeastsPicker(grade: GradeValue, boss?: number, speechRoadLevel?: number, luck: Chance = chance): EnemyRecord {
  if (boss) {
    const img = getLegendaryBeast(getRandomInt(0, arrayOfLegends.length - 1, luck))
    return buildEnemyObject('Your professor', 70, 2600, 33, professorLife(boss, speechRoadLevel), img)
  }
  const stage = typeof grade === 'number' ? 0 : extractRoadLevel(grade)
  return buildEnemyObject('Brightway Road', stage, 600 + 6.5 * stage, 33, 13_800 + 1000 * stage, getLegendaryBeast(stage))
}
