/*
 * Checks how a battle's state changes from question to question, and the switches and dialogues
 * around it. Most tests call an operation and compare the state; where a dialogue opens, `answer`
 * presses a button and the test goes on with what the press has caused. Dialogues live in the
 * shared `alerts`, outside the game, so each one opened has to be answered within its test.
 */
import { Platform } from 'react-native'
import { testGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import { recognition } from '../../platform/speechRecognition'
import type { State } from '../../state/state'
import type { Game } from '../game'

function play(state?: Partial<State>) {
  // With both replaced on the game, XP and payments change the state without saving or counting
  // achievements, and `saveGame` can be checked for calls.
  const watched = { saveGame: jest.fn(async () => true), setAchievements: jest.fn() }
  return Object.assign(testGame(state), watched)
}

/** Reads the dialogue that is open and presses one of its buttons. */
function answer(text: string) {
  const question = alerts.first()!
  // Closed before the button is pressed, since the press may open another dialogue, which the next
  // `answer` has to find first.
  alerts.close(question.id)
  // A missing button throws here, so the exact text, price included, is checked as well.
  question.buttons.find(button => button.text === text)!.onPress?.()
  return question
}

it('moves a battle from question to question', () => {
  const game = play({ gameScreen: 'verbsFight', pauseTime: 300 })
  game.setBattling('yes')
  // Taking the question away counts too: `questionCount` is 1 after this call and 2 after the
  // next, which also clears the pause.
  game.setBattleQuestions('unmount', 'incorrect')
  expect(game.state).toMatchObject({ battling: true, startedBattle: 'yes', battleQuestions: 'unmount', incorrect: true, questionCount: 1 })
  game.setBattleQuestions()
  expect(game.state).toMatchObject({ battleQuestions: 3, questionCount: 2, pauseTime: 0 })
  game.setBattling(false)
  expect(game.state).toMatchObject({ battling: false, startedBattle: false })
})

// 1 - 3 stops at 0, and 4 + 2.5 is rounded up to 7. With `onlyTotal` the battle holds 14 while the
// total gains just the 10 of the call. The last row empties the battle's XP without adding it to
// the total.
it.each<{ curXp: number; call: Parameters<Game['setCurXp']>; left: number; total: number }>([
  { curXp: 1, call: [-3], left: 0, total: 0 },
  { curXp: 4, call: [2.5, true], left: 7, total: 7 },
  { curXp: 4, call: [10, true, false, 'onlyTotal'], left: 14, total: 10 },
  { curXp: 4, call: [0, false, true], left: 0, total: 0 },
])('changes battle XP of $curXp by $call', ({ curXp, call, left, total }) => {
  const game = play({ curXp })
  game.setCurXp(...call)
  expect(game.state).toMatchObject({ curXp: left, xp: total })
})

it('signals one attack at a time', () => {
  const game = play()
  game.attackEnemy(2.4, 1_200)
  expect(game.state).toMatchObject({ attackNow: true, attackNowNumber: 2.4, attackTime: 1_200 })
  // A call without a number takes the signal back but leaves the last number standing.
  game.attackEnemy()
  expect(game.state).toMatchObject({ attackNow: false, attackNowNumber: 2.4 })
})

// Speed pays less as it grows: the first 10 points take 553 off the pace, the next 23 only 133.4.
it.each([
  { speed: 0, pace: 1_000 },
  { speed: 10, pace: 447 },
  { speed: 33, pace: 313.6 },
])('paces a hero of speed $speed', ({ speed, pace }) => {
  const game = play()
  game.update({ curBeast: { ...game.state.curBeast, speed } })
  game.setAttackSpeed()
  expect(game.state.attackSpeed).toBeCloseTo(pace)
})

it('offers no ad after a battle', () => {
  const game = play()
  // Both calls carry the same reward, so the kind of ad alone decides whether it is shown.
  game.showAd('win', { type: 'coins', amount: 5 }, 'dailyStoreRewardCollected')
  expect(game.state.isAdShown).toBe(false)
  game.showAd('rewards', { type: 'coins', amount: 5 }, 'dailyStoreRewardCollected')
  expect(game.state).toMatchObject({ isAdShown: true, showAdType: 'rewards', showAdWhichCollected: 'dailyStoreRewardCollected' })
})

// Without a line-up the price is 1 food, with one it is 5 coins, so 7 coins leave 2.
it.each([
  { lineup: undefined, stock: { food: 1, coins: 0 }, price: '1 food', left: { food: 0, coins: 0 } },
  { lineup: [{}], stock: { food: 0, coins: 7 }, price: '5 coins', left: { food: 0, coins: 2 } },
])('leaves an encounter for $price', ({ lineup, stock, price, left }) => {
  const game = play(stock)
  const leave = jest.fn()
  game.runAwayModal('exploreBattle', leave, 'adventure', false, false, lineup)
  // Nothing happens until the player agrees; the callback then gets the caller's own arguments and
  // `overRide`.
  expect(leave).not.toHaveBeenCalled()
  expect(answer(`Yes (${price})`).message).toContain(`You will have to leave ${price} to get away.`)
  expect(leave).toHaveBeenCalledWith('adventure', false, 'overRide')
  expect(game.state).toMatchObject(left)
  expect(game.saveGame).toHaveBeenCalled()
})

// 4 coins are one short. The price is offered all the same, and only the press leads to the
// refusal, with nothing taken.
it('holds whoever cannot pay for running away', () => {
  const game = play({ coins: 4 })
  const leave = jest.fn()
  game.runAwayModal('exploreBattle', leave, 'adventure', false, false, [{}])
  answer('Yes (5 coins)')
  expect(answer('OK').title).toBe("You don't have enough coins to run away.")
  expect(leave).not.toHaveBeenCalled()
  expect(game.state.coins).toBe(4)
})

// A missing recogniser keeps the switch off on Android and the web, each with its own advice, but
// not on iOS.
it.each([
  { os: 'android' as const, isAvailable: true, voiceSwitch: true },
  { os: 'android' as const, isAvailable: false, voiceSwitch: false, advice: 'download a speech recognition engine' },
  { os: 'web' as const, isAvailable: false, voiceSwitch: false, advice: 'This browser' },
  { os: 'ios' as const, isAvailable: false, voiceSwitch: true },
])('listens on $os: $voiceSwitch', async ({ os, isAvailable, voiceSwitch, advice }) => {
  jest.replaceProperty(Platform, 'OS', os)
  jest.spyOn(recognition, 'isAvailable').mockResolvedValue(isAvailable)
  const game = play()
  await game.toggleVoiceSwitch()
  expect(game.state.voiceSwitch).toBe(voiceSwitch)
  if (!voiceSwitch) expect(answer('OK').title).toContain(advice)
  // Where the switch was on, this turns it off. Where it was refused, this is a second try that is
  // refused again and opens another dialogue, closed below so that it doesn't meet the next test.
  await game.toggleVoiceSwitch()
  expect(game.state.voiceSwitch).toBe(false)
  if (!voiceSwitch) answer('OK')
  // Puts back the platform and `isAvailable`, which later tests would otherwise inherit.
  jest.restoreAllMocks()
})

it('deals a new question when the mastered items are hidden', () => {
  const game = play({ battling: true })
  game.toggleShowMastered()
  expect(game.state).toMatchObject({ masteredVocabOnly: true, battleQuestions: 'unmount' })
  // The old question is removed at once and the new one follows within half a second, so the state
  // is checked on both sides of the wait.
  jest.advanceTimersByTime(500)
  expect(game.state.battleQuestions).not.toBe('unmount')
})
