/*
 * Plays wild battles against a griffin through testBattle and checks what a trap costs, how it
 * catches and how it fails. The tests set the beast's life directly, set a trap with setTrap or
 * upgradeTrapAction, and then drive it with right and wrong answers or by letting time pass. What
 * they expect is read from two places: the state of the fight for the trap and the results, and
 * the state of the game for the beasts, the traps left and the xp.
 */
import { leaveResults } from './leaving'
import { pauseResume } from './pausing'
import { testBattle, testBeast } from './testBattle'
import { setTrap, upgradeTrapAction } from './trap'

const wild = { type: 'exploreBattle', item: { beast: 'griffin', canTrap: true } } as const

/** A wild beast with this much of its life left, in percent. */
async function meet(eLifePercent: number, state = {}, item: object = wild.item) {
  // The given item replaces the one in `wild`, so a test can turn canTrap off. There are 20 traps
  // unless the state passed in says otherwise.
  const battle = await testBattle('commonWordsFight', { ...wild, item }, { state: { traps: 20, ...state } })
  battle.begin()
  battle.fight.update({ eLifePercent })
  return battle
}

// Each row breaks one condition. 20 % is refused because the life has to be below 20, and the last
// row has life and traps enough, so that only the difficulty can refuse it.
it.each([
  { case: 'a beast at 20 %', life: 20, traps: 5, alert: "You can only use traps when the beast's life is below 20%." },
  { case: 'a player without traps', life: 19, traps: 0, alert: 'You do not have enough traps.' },
  { case: 'an easier difficulty than on the map', life: 19, traps: 5, canTrap: false, alert: 'You selected a lower difficulty' },
])('refuses $case, and costs nothing', async ({ life, traps, canTrap = true, alert }) => {
  const { fight, game } = await meet(life, { traps }, { canTrap })
  setTrap(fight)
  expect(fight.state.trap).toBeUndefined()
  expect(game.state).toMatchObject({ traps, showAlert: expect.stringContaining(alert) })
})

it('catches a beast with enough right answers, tamed and once', async () => {
  const { fight, game, right, pass } = await meet(19, { curBeast: { ...testBeast, level: 60 }, differencePoints: 5, xp: 500 })
  // Three stars cost more than the 20 traps at hand, so upgradeTrapAction returns without setting
  // a trap. The rare one costs 10 of the 20, which leaves the 10 expected below.
  upgradeTrapAction(fight, 'legendary')
  expect(fight.state.trap).toBeUndefined()
  upgradeTrapAction(fight, 'rare')
  // A griffin takes six right answers, and a rare trap one less.
  expect(fight.state.trap).toMatchObject({ amount: 5, time: 16_000 })
  expect(game.state.traps).toBe(10)
  // The fifth answer brings `answered` up to the amount of 5, and the questions end right there,
  // before time is passed.
  for (let answers = 0; answers < 5; answers++) await right()
  expect(fight.state.phase).toBe('ended')
  // Long enough for both timers of a catch: the beast is added after 800 + 1500 = 2300 ms, and the
  // results come after 3500 ms.
  await pass(5000)
  const xp = game.state.xp
  expect(fight.state.results).toMatchObject({ winLose: 'win', rewards: 'beastTrapped', points: 0 })
  // The level is capped at what a tamed beast may have, and loyalty and wins start again at 0.
  expect(game.state.beasts).toEqual([expect.objectContaining({ img: 'griffin', level: 50, loyalty: 0, won: 0 })])
  expect([xp, game.state.curBeast.pointsOfFive]).toEqual([500, testBeast.pointsOfFive])
  // Leaving settles what the fight still owes. The beast has been handed over by now, so the count
  // must stay at one.
  await leaveResults(fight, 0)
  expect(game.state).toMatchObject({ gameScreen: 'adventure', xp, achievements: { beastsTrapped: 1 } })
  expect(game.state.beasts).toHaveLength(1)
})

it('keeps a caught beast for a player who leaves at once', async () => {
  const { fight, game, right } = await meet(19)
  setTrap(fight)
  while (fight.state.trap) await right()
  // The player goes without waiting the 2300 ms after which the timer would add the beast, so it
  // has to come from the debt that successTrap noted with fight.owe.
  game.setScreen('adventure')
  expect(game.state.beasts).toHaveLength(1)
})

it('counts only the answers given since it was set, and two sentences for a whole trap', async () => {
  const { fight, game, begin, right, wrong, pass } = await testBattle('sentencesFight', wild, { state: { traps: 20 } })
  begin()
  fight.update({ eLifePercent: 19 })
  // Not awaited on purpose: this answer is still under way when the trap is set, so it counts as
  // incorrect but must not spring the trap. The 200 ms passed later are the time a sprung trap
  // takes to fail.
  const mistake = wrong()
  await pass(100)
  setTrap(fight)
  await mistake
  await pass(200)
  expect(fight.state).toMatchObject({ incorrect: 1, timesTrapFailed: 0, trap: { amount: 2 } })
  await wrong()
  await pass(200)
  expect(fight.state).toMatchObject({ incorrect: 2, timesTrapFailed: 1 })
  // A rare trap also needs two sentences here, as the fixed number for sentences replaces the one
  // that depends on beast and stars.
  upgradeTrapAction(fight, 'rare')
  for (let answers = 0; answers < 2; answers++) await right()
  await pass(5000)
  expect(game.state.beasts).toHaveLength(1)
})

it('keeps its time while the battle is paused', async () => {
  const { fight, pass } = await meet(19)
  setTrap(fight)
  await pass(10_000)
  // The trap runs for 16 s and 10 s are gone, so 6 s must be left after both pauses: 5900 ms pass
  // without a failure, and 100 more bring it. The second pause shows that the end of the trap is
  // worked out anew on resuming.
  for (let pause = 0; pause < 2; pause++) {
    pauseResume(fight)
    await pass(60_000)
    pauseResume(fight)
  }
  await pass(5900)
  expect(fight.state.timesTrapFailed).toBe(0)
  await pass(100)
  expect(fight.state).toMatchObject({ timesTrapFailed: 1, trap: undefined })
})

it('lets a beast run after three traps have failed, by a mistake or by time', async () => {
  const { fight, game, wrong, pass } = await meet(19)
  for (let trap = 0; trap < 2; trap++) {
    setTrap(fight)
    // The full time of the trap without an answer, which makes it fail by its own timer.
    await pass(16_000)
  }
  expect(fight.state).toMatchObject({ timesTrapFailed: 2, trap: undefined })
  setTrap(fight)
  await wrong()
  await pass(200)
  // The third failure ends the battle at once, but the results follow a little later.
  expect(fight.state.results).toBeUndefined()
  expect(game.state.battling).toBe(false)
  await pass(1000)
  expect(fight.state.results).toMatchObject({ winLose: 'lose', didRunAway: true, xp: 0, points: 0 })
  expect(game.state.xp).toBe(500)
})
