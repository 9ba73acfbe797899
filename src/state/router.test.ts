import { route } from './router'
import { initialState, type State } from './state'

const placeOf = (state: Partial<State>) => {
  const place = route({ ...initialState(), ...state })
  return place === 'empty' ? place : 'screen' in place ? place.screen : `battle ${place.mode ?? 'alone'}`
}

/** The keys that aren't any, as an old save or an outside text may hold them. */
const key = (text: string) => text as State['gameScreen']

it.each<[key: State['gameScreen'], state: Partial<State>, modes: [question: number | 'unmount', place: string][]]>([
  [
    'numbersFight',
    {},
    [
      [4, 'battle Questions'],
      [5, 'battle Matching'],
      [6, 'battle Matching'],
      ['unmount', 'battle alone'],
    ],
  ],
  ['numbersFight', { voiceSwitch: true }, [[5, 'battle Questions']]],
  [
    'verbsFight',
    {},
    [
      [4, 'battle Questions'],
      [5, 'battle Matching'],
      [6, 'empty'],
    ],
  ],
  ['lettersFight', {}, [[5, 'battle Questions']]],
  ['sentencesFight', { voiceSwitch: true }, [[1, 'battle Sentences']]],
  ['grammarFight', {}, [[1, 'battle Grammar']]],
  ['clanBossesBattle', { gameScreenProps: { attackName: 'numbers' } }, [[7, 'battle Matching']]],
  ['clanBossesBattle', { gameScreenProps: { attackName: 'sentences' } }, [[7, 'battle Sentences']]],
  [
    'clanBossesBattle',
    { gameScreenProps: { attackName: 'speech' } },
    [
      [7, 'battle Questions'],
      [16, 'battle Sentences'],
    ],
  ],
  [
    'arenaBattleAttack',
    {},
    [
      [11, 'battle Questions'],
      [12, 'battle Matching'],
      [15, 'battle Matching'],
      [16, 'battle Sentences'],
      [20, 'battle Sentences'],
      [21, 'empty'],
    ],
  ],
  [
    'gradeFiveTwo',
    {},
    [
      [10, 'battle Questions'],
      [11, 'battle Matching'],
      [14, 'battle Matching'],
      [15, 'battle Sentences'],
      [17, 'battle Sentences'],
      [18, 'battle Grammar'],
      [20, 'battle Grammar'],
      [21, 'empty'],
    ],
  ],
  ['gradeFiveTwo', { language: 'Thai' }, [[18, 'battle Questions']]],
])('%s %j asks by the number drawn', (gameScreen, state, modes) => {
  for (const [battleQuestions, place] of modes) {
    expect([battleQuestions, placeOf({ ...state, gameScreen, battling: true, battleQuestions })]).toEqual([battleQuestions, place])
    const before = { ...state, gameScreen, battling: false, battleQuestions }
    expect(placeOf(before)).toBe('battle alone')
  }
})

it('asks the items of a list of its own by their kind', () => {
  const battleVocab = [{ type: 'questions' }, { type: 'sentences' }, { type: 'grammar' }] as State['battleVocab']
  const fight = { gameScreen: 'brightwayFight', battling: true, battleVocab } as const
  const modes = [0, 1, 2, 3].map(battleQuestions => placeOf({ ...fight, battleQuestions }))
  expect(modes).toEqual(['battle Questions', 'battle Sentences', 'battle Grammar', 'empty'])
  expect(placeOf({ ...fight, battleVocab: undefined, battleQuestions: 0 })).toBe('empty')
  expect(placeOf({ ...fight, battleQuestions: 3, lastBrightwayType: { name: 'Matching' } })).toBe('battle Matching')
})

it.each<[Partial<State>, string]>([
  [{ gameScreen: 'arenaBattleDefend', battling: false }, 'battle ArenaQuestions'],
  [{ gameScreen: 'arenaBattleDefend', battleQuestions: 'unmount' }, 'battle ArenaQuestions'],
  [{ gameScreen: 'sentences', battling: true }, 'sentences'],
  [{ gameScreen: 'grammar', battling: true }, 'empty'],
  [{ gameScreen: 'grammar' }, 'grammar'],
  [{ gameScreen: 'battleOnline' }, 'battleOnline'],
  [{ gameScreen: key('beasts') }, 'mainMenu'],
  [{ gameScreen: key('constructor') }, 'mainMenu'],
])('%j shows %s', (state, place) => expect(placeOf(state)).toBe(place))
