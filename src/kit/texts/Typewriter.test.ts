import { getNarration } from './Typewriter'

it('introduces the opponent, in Spanish where the course has it', () => {
  const wolf = { which: 'begin', enemyLevel: 3, enemyBeast: 'wolf' } as const
  expect(getNarration(wolf)).toBe('A level 3 Wolf attacked you!')
  expect(getNarration({ ...wolf, language: 'English-es' })).toBe('¡Un lobo de nivel 3 te atacó!')
  expect(getNarration({ ...wolf, enemyBeast: 'boa', language: 'English-es' })).toBe('¡Una boa de nivel 3 te atacó!')
  expect(getNarration({ which: 'beginBoss', gameScreen: 'placementTest', enemyName: 'Lyss' })).toContain('test your skill level')
  const boss = { which: 'beginBoss', gameScreen: 'clanBossesBattle', enemyName: 'Clan Boss', enemyLevel: 70 } as const
  expect(getNarration(boss)).toBe('Clan Boss wants to battle! \n They send out their level 70 beast.')
  expect(getNarration({ which: 'beginLegendary', enemyLevel: 4, enemy: {} })).toContain('legendary Phantom appears')
})
