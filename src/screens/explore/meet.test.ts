/*
 * Checks the answer that `meet` gives for one cell and one hero, without a game or a screen around
 * it. Each case passes the counts in and compares the part of the result that matters: a reward, a
 * sign, a door, or lines with the fight that follows them. Counts come back as a new value in the
 * result, so a use shows as 1 turning into 0.
 */
import { starterBeast } from '../../state/player'
import type { CellItem } from './encounters'
import { meet } from './meet'

const hero = (more: object = {}) => ({
  grade: 0,
  version: 0,
  character: 'zBlonde',
  curBeast: { ...starterBeast(), level: 4 },
  // No teacher is beaten unless a case replaces this function.
  checkIfTeacherFinished: () => ({ isCurrentFinished: false, willFinishNow: false, totalFinished: 0 }),
  ...more,
})
const own = [{ x: 2, y: 3 }]
const reward: CellItem = { key: '2,3', trigger: 'reward', which: 'coins20', selectedPositions: own }

it('gives a reward once, and nothing for a code that nobody can read', () => {
  expect(meet(reward, hero({ counts: { '2,3': 1 } }))).toEqual({ reward: { type: 'coins', amount: 20 }, counts: { '2,3': 0 } })
  expect(meet(reward, hero({ counts: { '2,3': 0 } }))).toEqual({})
  expect(meet({ ...reward, selectedPositions: undefined }, hero({ counts: { '2,3': 1 } })).reward).toBeUndefined()
  // Codes with no amount, no type or digits in the wrong place give nothing. 'constructor1' is
  // here because every plain object inherits a `constructor`, which a bare lookup would find.
  for (const which of ['coins', '20', 'coins2x0', 'grade9', 'constructor1', ''])
    expect(meet({ ...reward, which }, hero({ counts: { '2,3': 1 } })).reward).toBeUndefined()
})

it('reads signs, and says when one can’t be read', () => {
  const read = (dialogue: string) =>
    meet({ key: '2,3', trigger: 'sign', dialogue, selectedPositions: own }, hero({ counts: { '2,3': 99 } }))
  expect(read('{"text":"To the school"}')).toEqual({ sign: 'To the school', counts: { '2,3': 98 } })
  // An array is valid JSON and an object to `typeof`, so it passes as a sign whose text is
  // missing, and no alert appears.
  expect(read('["a"]').sign).toBe('')
  // The unreadable sign is used up too, from 99 to 98, since `meet` spends the count before it
  // reads the text.
  expect(read('To the school')).toEqual({ alert: 'Error parsing sign.', counts: { '2,3': 98 } })
})

describe('doors', () => {
  const school: CellItem = { to: { map: 'entranceInner', which: 'entrance' } }
  const road = (which: string): CellItem => ({ to: { map: 'floatingIsles', which, isAuto: true } })
  // L37 means 36 beaten. That opens segment 2, but in segment 3 only 6 of 10 are done, so 4 are
  // left. Grade 3 isn't on the road and is told 11.
  it.each([
    { item: school, hero: {}, says: 'at least level 5 ' },
    { item: school, hero: { curBeast: { ...starterBeast(), level: 5 } }, road: undefined },
    { item: road('entrance'), hero: { grade: 'L37', version: 2 }, road: 'plus' },
    { item: road('entrance'), hero: { grade: 'L37', version: 3 }, says: 'defeat 4 more' },
    { item: road('entrance'), hero: { grade: 3 }, says: 'defeat 11 more' },
    { item: road('exit'), hero: { grade: 3 }, road: 'minus' },
  ])('case %#', ({ item, hero: who, says, road }) => {
    const { alert = '', lines, door } = meet(item, hero(who))
    // The road refuses with an alert and the school with a line, so both are joined before the
    // search.
    if (says) expect(`${alert}${lines?.[0]?.text}`).toContain(says)
    else expect(door).toEqual({ ...item.to, ...(road && { road }) })
  })
})

describe('line-ups', () => {
  const trainer: CellItem = { key: '2,3', trigger: 'villager1', lineup: 'first', selectedPositions: own }
  const teacher: CellItem = { ...trainer, trigger: 'institution', lineup: 'entranceTwo' }
  const beaten = () => ({ isCurrentFinished: true, willFinishNow: false, totalFinished: 2 })
  it.each([
    { item: trainer, hero: { counts: { '2,3': 1 } }, screen: 'allCategories' },
    { item: trainer, hero: { counts: { '2,3': 'win' } } },
    { item: trainer, hero: { counts: { '2,3': 'lose' } } },
    { item: teacher, hero: { counts: { '2,3': 'lose' } }, screen: 'entranceTwo' },
    { item: teacher, hero: { counts: { '2,3': 0 } }, screen: 'entranceTwo' },
    { item: teacher, hero: { counts: { '2,3': 'lose' }, checkIfTeacherFinished: beaten } },
  ])('case %#', ({ item, hero: who, screen }) => {
    const { lines, after } = meet(item, hero(who))
    expect(lines?.length).toBeGreaterThan(0)
    expect(after?.screen).toBe(screen)
    if (screen) expect(after?.launch).toMatchObject({ type: 'exploreBattle', coordsKey: '2,3', dialogue: { beginning: lines } })
  })

  it('shows the face of the figure where a trainer has no portrait', () => {
    // The cell is row 2, column 3. This figure has |3 - 3| + |0 + 1 - 2| = 1, so it counts as
    // standing next to it.
    const figures = [{ x: 3, y: 0, which: 'older-female', level: 1 }]
    const { lines } = meet({ ...trainer, lineup: 'aria' }, hero({ counts: { '2,3': 1 }, figures }))
    expect(lines?.[0]?.source).toBe('explore/chars/female/peasants/older-female-portrait')
  })
})
