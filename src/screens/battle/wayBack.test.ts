/*
 * Checks by a table where getWayBack sends the player after a won battle, depending on the key,
 * the launch and the grade.
 */
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import type { GradeValue } from '../../rules/values'
import type { Ending } from './results'
import { getWayBack } from './wayBack'

const silent = { beginning: [], defeatedEnemy: [], lostToEnemy: [] }

// The type of the launch goes before the key: a grade battle started while exploring leads to the
// adventure. The two rows for legendary beasts differ only in the grade, as L26 is a stage with
// news in the menu and L27 is not.
it.each<{ key: string; launch?: BattleLaunch; grade?: GradeValue; to: string; props?: object }>([
  { key: 'lettersFight', to: 'letters' },
  { key: 'handsFreeFight', to: 'handsFree' },
  {
    key: 'verbsFight',
    launch: { type: 'playAndLearn', item: { index: 2 } },
    to: 'playAndLearn',
    props: { item: { index: 2 }, didWin: true },
  },
  {
    key: 'gradeOneOne',
    launch: { type: 'exploreBattle', dialogue: silent, coordsKey: '27,28' },
    to: 'adventure',
    props: { winLose: 'win' },
  },
  { key: 'verbsFight', launch: { type: 'exploreBattle' }, to: 'adventure' },
  { key: 'gradeTwoThree', to: 'mainMenu' },
  { key: 'gradeTwoOne', grade: 2, to: 'gradeTwo' },
  { key: 'gradeTwoOne', grade: 'L3', to: 'home' },
  { key: 'gradeTwoOne', launch: { goBackTo: 'playAndLearn' }, to: 'playAndLearn' },
  { key: 'legendaryBeasts', grade: 'L26', launch: { previousScreen: 'adventure' }, to: 'mainMenu' },
  { key: 'legendaryBeasts', grade: 'L27', launch: { previousScreen: 'adventure' }, to: 'adventure' },
  { key: 'theLeagueBattle', launch: { attackName: 'attack2' }, to: 'theLeague', props: { attackName: 'attack2', percentage: 100 } },
])('$key $launch leads back to $to at $grade', ({ key, launch = {}, grade = 1, to, props }) => {
  const way = getWayBack(key, launch, { winLose: 'win', percentageForTheLeague: 100 } as Ending, grade)
  expect(way.to).toBe(to)
  // Rows without props demand that none are passed on. A missing object and an empty one count as
  // the same.
  if (props) expect(way.props).toMatchObject(props)
  else expect(way.props ?? {}).toEqual({})
})
