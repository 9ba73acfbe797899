/*
 * Checks where Back leads by asking the pure lookup alone: no game is built, and the `after` of a
 * way is neither run nor compared. wayFrom completes a neutral view, calls findWayBack and folds
 * the answer into one value that can be compared. The big table takes one screen at a time, while
 * the tests below it cover what findWayBack settles before it reads its rows: a running exam, a
 * previous screen in the props, and screens without a way.
 */
import type { ScreenKey } from '../../rules/screenKeys'
import { findWayBack } from './backTable'

type View = Parameters<typeof findWayBack>[0]

/** Where Back leads: the screen and what it is handed; "menu" for the menu, "-" for nowhere. */
function wayFrom(gameScreen: ScreenKey, view: Partial<View> = {}) {
  // The spread comes last, so a case overrides just what it names. Without an override, nobody
  // opened the screen and the study area is the first.
  const { whichPressHandler: way } = findWayBack({
    gameScreen,
    gameScreenProps: false,
    examStarted: false,
    studyDifficulty: 1,
    accountCreated: false,
    ...view,
  })
  if (!way) return '-'
  return way === 'toggleMenu' ? 'menu' : [way.to, way.props]
}

/**
 * toList hands these props on whole, so the item must come back with the type.
 */
const playAndLearn = { type: 'playAndLearn', item: 7 }
const list = { bw: false, fromBack: true, wasVocab: true }

// The difficulty counts from 1: 2 reads studyAreas[1], the forest, while 9 finds no area and gives
// "-".
it.each<[ScreenKey, Partial<View>, string | [to: string, props: object | undefined]]>([
  ['startScreen', {}, '-'],
  ['adventure', {}, '-'],
  ['mainMenu', {}, 'menu'],
  ['overview', {}, ['onboardingLanguages', { previousScreen: 'overview' }]],
  ['overview', { accountCreated: true }, ['overview', undefined]],
  ['numbersFight', {}, ['numbers', {}]],
  ['grammarFight', { gameScreenProps: playAndLearn }, ['grammar', playAndLearn]],
  ['numbersFight', { gameScreenProps: { type: 'exploreBattle' } }, ['numbers', {}]],
  ['speechFight', { gameScreenProps: playAndLearn }, ['speech', undefined]],
  ['brightwayFight', {}, ['brightwayVocab', undefined]],
  ['allCategories', {}, ['difficulties', { fromBack: true }]],
  ['verbs', { studyDifficulty: 1 }, ['meadow', list]],
  ['letters', { studyDifficulty: 2 }, ['forest', list]],
  ['brightwayVocab', { studyDifficulty: 3 }, ['caves', { ...list, bw: true }]],
  ['verbs', { studyDifficulty: 9 }, '-'],
  ['verbs', { gameScreenProps: playAndLearn }, ['playAndLearn', undefined]],
  ['speechRoad', { studyDifficulty: 2 }, ['playAndLearn', undefined]],
  ['forest', {}, ['playAndLearn', { fromBack: true }]],
  ['libraryBook', {}, ['library', undefined]],
  ['library', {}, ['mainMenu', undefined]],
  ['theLeagueBattle', {}, ['theLeague', undefined]],
  ['clanBossesBattle', {}, ['clanWarBosses', undefined]],
  ['legendaryBeasts', {}, ['brightwayRoad', undefined]],
  ['speechInstitution', {}, ['speechRoad', undefined]],
  ['setVocabDifficulty', {}, ['selectDifficulty', undefined]],
  ['exams', {}, ['battleOnline', undefined]],
  ['verbathlon', {}, ['battleOnline', undefined]],
  ['gradeEightThree', {}, ['advanceAGrade', undefined]],
  ['entranceOne', { gameScreenProps: { type: 'exploreBattle' } }, ['adventure', undefined]],
  ['gradeOneTwo', { gameScreenProps: playAndLearn }, ['playAndLearn', undefined]],
  ['placementTest', {}, ['selectDifficulty', undefined]],
  ['placementTest', { gameScreenProps: { redo: true } }, ['mainMenu', undefined]],
  ['gradeThree', {}, ['mainMenu', undefined]],
  ['battleOnline', {}, ['mainMenu', undefined]],
])('Back from %s with %j', (screen, view, way) => {
  expect(wayFrom(screen, view)).toEqual(way)
})

// The flag counts on the exams screen only: the town has no row of its own and still leads to the
// main menu.
it('leaves no running exam, whoever opened it', () => {
  expect(wayFrom('exams', { examStarted: true })).toBe('-')
  expect(wayFrom('exams', { examStarted: true, gameScreenProps: { previousScreen: 'battleOnline' } })).toBe('-')
  expect(wayFrom('town', { examStarted: true })).toEqual(['mainMenu', undefined])
})

// superChest has no way by itself, but previousScreen is looked at first. Props travel back only
// with toBattle, which is then switched off.
it('returns to the screen that opened this one, whatever the table says', () => {
  const from = { previousScreen: 'home', toBattle: true, id: 3 }
  expect(wayFrom('allBeasts', { gameScreenProps: { previousScreen: 'home' } })).toEqual(['home', undefined])
  expect(wayFrom('superChest', { gameScreenProps: from })).toEqual(['home', { ...from, toBattle: false }])
})

it('leaves neither the first run nor a scene of the story, whatever was open before', () => {
  expect(wayFrom('onboardingLanguages')).toBe('-')
  for (const screen of ['preStory', 'story'] as const) {
    expect(wayFrom(screen)).toBe('-')
    expect(wayFrom(screen, { gameScreenProps: { previousScreen: 'home' } })).toBe('-')
  }
})
