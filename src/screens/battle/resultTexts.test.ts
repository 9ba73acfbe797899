import type { GradeValue } from '../../rules/values'
import { getResultText } from './resultTexts'

describe('the results say', () => {
  const enemy = { name: 'Ben', level: 50, img: 'griffin', eCurLife: 500, life: 1000 }
  type Say = { key: string; results?: object; state?: object; grade?: GradeValue }
  const say = ({ key, results, state, grade = 1 }: Say) => {
    const { title, message, hint } = getResultText({
      key,
      launch: {},
      results: { winLose: 'win', rewards: '', lostBecausePercent: '', ...results } as never,
      state: { hCurLife: 750, hero: { life: 1000 }, enemy, percent: 70, ...state } as never,
      game: { grade, hiddenGrade: 3, language: 'Spanish', tutorialStage: 0, answers: 10 },
    })
    return `${title} | ${message.map(piece => (typeof piece === 'string' ? piece : piece.text)).join('')}${hint ? ` | ${hint}` : ''}`
  }
  it.each<Say & { text: string }>([
    {
      key: 'lettersFight',
      results: { winLose: 'lose' },
      state: { hCurLife: 0 },
      text: 'You lost. | The level 50 Ben left you injured! | Go study vocab and try again.',
    },
    {
      key: 'verbsFight',
      results: { rewards: 'beastTrapped' },
      text: 'You caught a new beast! | You trapped a level 50 Griffin. It lost levels from taming.',
    },
    { key: 'gradeOneOne', results: { winLose: 'lose', lostBecausePercent: 'So close.' }, text: 'You lost with 70%. | So close.' },
    {
      key: 'theLeagueBattle',
      results: { winLose: 'lose', percentageForTheLeague: '34.5' },
      state: { hCurLife: 0 },
      text: 'You lost. | Your beast was knocked out. The boss has lost 34.5% of its life.',
    },
    { key: 'arenaBattleAttack', text: 'You attacked! | You attacked Ben! They have 24 hours to defend or they will forfeit.' },
    { key: 'arenaBattleDefend', text: 'You won! | You defeated Ben! 75% to 50%. The arena crowd errupts in cheers!' },
    {
      key: 'verbsFight',
      results: { didRunAway: true, winLose: 'lose' },
      text: 'The beast ran away | The level 50 Ben got scared and ran!',
    },
    {
      key: 'verbsFight',
      state: { enemy: { ...enemy, name: 'Newborn Whitetiger' } },
      text: 'You won! | The level 50 Newborn White Tiger was defeated.',
    },
    {
      key: 'verbsFight',
      state: { enemy: { ...enemy, name: 'Black Bear' } },
      text: 'You won! | The level 50 Black Bear was defeated.',
    },
    { key: 'placementTest', text: 'You Placed in Grade 3! | You will now have all vocab up to Grade 3 unlocked.' },
  ])('$key: $text', ({ text, ...told }) => expect(say(told)).toBe(text))

  it('that a road win brings a trap at every tenth stage', () => {
    expect(say({ key: 'legendaryBeasts', grade: 'L20' })).toContain('a potion and a trap!')
    expect(say({ key: 'legendaryBeasts', grade: 'L21' })).toContain('a potion!')
  })
})
