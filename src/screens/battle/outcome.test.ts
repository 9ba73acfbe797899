import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { getEndXp } from './outcome'

it.each<{ key: string; won?: boolean; launch?: BattleLaunch; xp: number }>([
  { key: 'entranceTwo', xp: 22 },
  { key: 'gradeThreeOne', xp: 52 },
  { key: 'gradeEightOne', won: false, xp: -3 },
  { key: 'gradeTwoOne', won: false, xp: -10 },
  { key: 'theLeagueBattle', won: false, xp: 10 },
  { key: 'arenaBattleDefend', won: false, xp: 6 },
  { key: 'verbsFight', xp: 26 },
  { key: 'allCategories', launch: { type: 'exploreBattle', lineup: [] }, xp: 22 },
])('$key ends with $xp XP', ({ key, won = true, launch = {}, xp }) => {
  expect(getEndXp({ key, won, launch, levelBonus: 2, beastLevel: 14, difficulty: 3 })).toBe(xp)
})
