/*
 * Brings games back by both ways, `mendGame` for the device and `comeIn` for the server, each laid
 * over a fresh state. The first test mends one early game full of nulls, wrong forms and old table
 * rows; the second checks which parental controls win.
 */
import { gradeBattlesArray, starRewards } from '../rules/school/starBattles'
import { initialState, type State } from '../state/state'
import { comeIn, mendGame } from './storedCopy'

const explored = (areas: number) => Array.from({ length: areas }, () => true)
const collected = { level: 2, tokens: 20, isBW: 1, reward: { type: 'coins', amount: 7, collected: true } }
const [entrance, first] = gradeBattlesArray
/** As a game of the first versions was kept, when some things had other values or other forms. */
const early = {
  grade: 2,
  mapExplored: explored(20),
  curBeast: null,
  collars: null,
  booksObj: [],
  coins: null,
  unansweredPlayer: { name: 'Ada' },
  beasts: [null, { id: 2 }],
  slot1: { id: 1 },
  starRewards: [{ ...collected, level: 1, reward: { type: 'coins', amount: 1 } }, collected],
  gradeBattlesArray: [entrance, { ...first, maxBeastAdvantage: 99, verbs: [3, 2], verbsBeasts: ['wolf'] }],
} as unknown as Partial<State>

it.each([
  { from: 'this device', game: () => ({ ...initialState(), ...mendGame(early) }) },
  {
    from: 'the server',
    game: () => ({ ...initialState(), ...comeIn(initialState(), { username: 'Ada', stored_data: JSON.stringify(early) }) }),
  },
])('mends an early game from $from, and lays it over today’s tables', ({ game }) => {
  const { mapExplored, explores, curBeast, unansweredPlayer, beasts, ...state } = game()
  // The 20 areas stay and 16 closed ones follow, which makes 36. The explores are worked out anew
  // from grade 2.
  expect([mapExplored, explores]).toEqual([[...explored(20), ...explored(16).map(() => false)], 8])
  // The null in `curBeast` is left out, so the first beast shows through. The gap in `beasts` is
  // filled from `slot1`.
  expect([curBeast.img, unansweredPlayer, beasts]).toEqual(['wolf', undefined, [{ id: 1 }, { id: 2 }]])
  expect(state).toMatchObject({ collars: [], booksObj: { bookId: 0 }, coins: 0 })
  // The reward of level 1 was not collected and gives way to today's; the collected one stays as
  // it was kept.
  expect(state.starRewards).toEqual([starRewards[0], collected, ...starRewards.slice(2)])
  expect(state.gradeBattlesArray).toHaveLength(gradeBattlesArray.length)
  // The limit of 99 yields to today's value, while the player's own results stay and are filled up
  // to four places.
  expect(state.gradeBattlesArray[1]).toEqual({ ...first, verbs: [3, 2, 0, 0], verbsBeasts: ['wolf', '', '', ''] })
})

it('opens nothing that a parent has shut on this device or for the account', () => {
  const lock = { parentalControlsPassword: 'scrypt16:aa:bb', showPrivateMessages: true, parentalControlsChanged: 5 }
  const row = { username: 'Ada', stored_data: JSON.stringify({ showChat: true, banned: true }) }
  const shut = { ...lock, showChat: false, banned: false }
  // The copy would open the chat. The lock holds against it, first from this device, then from the
  // account's row.
  expect(comeIn({ ...initialState(), ...lock, showChat: false }, row)).toMatchObject(shut)
  expect(comeIn(initialState(), { ...row, parentalControls: { ...lock, showChat: false } })).toMatchObject(shut)
})
