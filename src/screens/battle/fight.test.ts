/*
 * Plays whole battles against a simulated clock and checks the battle's state and the game's state
 * side by side. The helpers from testBattle open a battle, begin it, answer right or wrong and let
 * time pass. Many tests set a life to 1 just before an answer, so that the next blow decides
 * without a long exchange. Others call winOrLose directly when just the consequences of an ending
 * matter. The waits are part of what is tested: they lie shortly before or after the moment when a
 * blow, a change of beasts or the results are due.
 */
import { alert, alerts } from '../../kit/frames/alerts'
import { battleSounds } from '../../kit/sounds/battleSounds'
import type { BattleKey } from '../../rules/screenKeys'
import { beginTraining, openBattle } from './begin'
import { winOrLose } from './ending'
import { Fight } from './fight'
import { leaveResults } from './leaving'
import { pauseResume, unpauseGame, waitForWindows } from './pausing'
import { pressPotion } from './potions'
import { opponentStrikes } from './strikes'
import { testBattle, testBeast } from './testBattle'

const weak = { ...testBeast, life: 100, attack: 7 }

it('leads from "Begin!" to a win, its XP and the way back', async () => {
  const { fight, game, begin, right, wrong, pass } = await testBattle('commonWordsFight')
  expect(fight.state).toMatchObject({ phase: 'ready', hCurLife: 1000, enemy: { level: 14 } })
  begin()
  // Opening the battle set the count to 1, and the first question raises it to 2.
  expect(game.state).toMatchObject({ battling: true, questionCount: 2 })

  await wrong()
  expect(fight.state).toMatchObject({ incorrect: 1, streak: 0 })
  expect(fight.state.hCurLife).toBeLessThan(1000)
  // The limit of 20 answers ends the loop even if the opponent can't be beaten, so the test fails
  // on its expectations instead of hanging.
  for (let answers = 0; fight.state.phase === 'fighting' && answers < 20; answers++) await right()
  await pass(1500)

  // Difficulty 2 pays 5 and half the beast's level, and two more for an opponent of the same level.
  expect(fight.state.results).toMatchObject({ winLose: 'win', xp: fight.state.correct + 14, place: 0 })
  expect(game.state).toMatchObject({ battling: false, curBeast: { won: 1 }, chestMatchesWon: 1 })
  // The game begins with 500 XP. Each right answer adds one, the mistake takes none away, and the
  // win adds 5 + 7 + 2 = 14.
  expect(game.state.xp).toBe(500 + fight.state.correct + 14)

  await leaveResults(fight, 3)
  // Leaving a second time must neither pay the three coins again nor change the way back.
  await leaveResults(fight, 3)
  await pass(550)
  expect(game.state).toMatchObject({ gameScreen: 'commonWords', coins: 3, curXp: 0 })
  expect(fight.ended).toBe(true)
})

it('lets the last blow land and be seen before the results, which then stay as they are', async () => {
  // A fast beast: two beats are over before its blow has landed.
  const curBeast = { ...testBeast, speed: 33 }
  const { fight, game, begin, right, pass } = await testBattle('commonWordsFight', false, { state: { curBeast } })
  begin()
  // With one life left, the next right answer is the last blow, whatever its strength.
  fight.update({ enemy: { ...fight.state.enemy, eCurLife: 1 } })
  await right()
  expect(fight.state).toMatchObject({ enemy: { eCurLife: 0 }, enemyReaction: { name: 'fall', lost: 1 }, isModalVisible: false })
  // The fall is already in the state after the answer, but the results are held back until the
  // blow has been seen.
  await pass(700)
  expect(fight.state.isModalVisible).toBe(true)
  const { results, percent } = fight.state
  // A mistake reported after the decision must not be counted. Otherwise the percentage in the
  // open results would change under the player's eyes.
  game.update({ incorrect: true })
  await pass(3000)
  expect(fight.state).toMatchObject({ results, percent, incorrect: 0 })
})

it.each([
  { who: 'leaves before it was shown', waits: false, unseenLevel: { img: 'tiger', level: 15 } },
  { who: 'has seen it', waits: true, unseenLevel: undefined },
])('keeps a new level for the next screen if the player $who', async ({ waits, unseenLevel }) => {
  // One point more, and it reaches the next level.
  const curBeast = { ...testBeast, pointsOfFive: 5 }
  // The level itself rises in both cases, from 14 to 15. What differs is whether a note of it is
  // left for the next screen.
  const { fight, game, begin, right, pass } = await testBattle('commonWordsFight', false, { state: { curBeast, xp: 0 } })
  begin()
  fight.update({ enemy: { ...fight.state.enemy, eCurLife: 1 } })
  await right()
  await pass(700)
  // Stands for the player having watched the level rise. Without this call, leaving has to store
  // the beast's picture and new level in unseenLevel.
  if (waits) fight.growth?.raiseLevel()
  await leaveResults(fight, 0)
  await pass(550)
  expect(game.state).toMatchObject({ gameScreen: 'commonWords', curBeast: { level: 15 } })
  expect(game.state.unseenLevel).toEqual(unseenLevel)
})

it('is lost when the last beast falls, and costs what was earned', async () => {
  const { fight, game, begin, right, wrong } = await testBattle('verbsFight', false, { state: { curBeast: weak } })
  begin()
  await right()
  // Two life points are little enough for the blow after a wrong answer to fell the beast, and no
  // other slot is filled to replace it.
  fight.update({ hCurLife: 2 })
  await wrong()
  expect(fight.state).toMatchObject({ hCurLife: 0, incorrect: 1, results: { winLose: 'lose', xp: 0 } })
  // The right answer had earned one XP. The defeat takes it back, so the total is 500 again, not
  // 501.
  expect(game.state).toMatchObject({ xp: 500, battling: false, curBeast: { lost: 1 } })
})

// The exams need 80 % right answers, and the rows lie on both sides of that limit. An ordinary
// fight has no such limit and is won even with 10 %.
it.each<{ key: BattleKey; launch: object; percent: number; winLose: string }>([
  { key: 'gradeOneOne', launch: {}, percent: 80, winLose: 'win' },
  { key: 'gradeOneOne', launch: {}, percent: 79, winLose: 'lose' },
  { key: 'legendaryBeasts', launch: {}, percent: 79, winLose: 'lose' },
  { key: 'commonWordsFight', launch: {}, percent: 10, winLose: 'win' },
])('$key beaten with $percent % right is a $winLose', async ({ key, launch, percent, winLose }) => {
  const { fight, game, begin, right, pass } = await testBattle(key, launch, { state: { grade: key === 'legendaryBeasts' ? 'L4' : 1 } })
  begin()
  // This makes 99 answers, and the right one below is the hundredth. For 79 %: 78 right and 21
  // wrong, then 79 of 100.
  fight.update({ correct: percent - 1, incorrect: 100 - percent, enemy: { ...fight.state.enemy, eCurLife: 1 } })
  await right()
  await pass(1)
  expect(fight.state.results).toMatchObject({ winLose })
  // The game begins with two potions, and a passed exam adds one. A failed exam and an ordinary
  // win add none.
  expect(game.state.potions).toBe(winLose === 'win' && key !== 'commonWordsFight' ? 3 : 2)
  if (winLose === 'lose') expect(fight.state.results?.lostBecausePercent).toContain('you only had 79%')
  // A failed exam must leave the grade as it was.
  if (key === 'legendaryBeasts') expect(game.state.grade).toBe('L4')
})

it('keeps the stars of a win though the player never leaves the results', async () => {
  const item = { currentGradeIndex: 0, category: 'commonWords', index: 0, starsToGoFor: 2, stars: 0 }
  const { game, fight } = await testBattle('commonWordsFight', { type: 'playAndLearn', item })
  // The battle is decided without being played, and leaveResults isn't called. The stars must
  // therefore be stored by the decision itself.
  winOrLose(fight, 'win')
  expect(game.state.gradeBattlesArray[0]?.commonWords?.[0]).toBe(2)
})

it.each([
  { who: 'closes the page over the results', leaves: false },
  { who: 'comes back and leaves them', leaves: true },
])('pays a newly mastered word once to a player who $who', async ({ leaves }) => {
  // Fifty right answers without a mistake, with ten answer times of 900, are enough for the word
  // to appear as mastered in the results.
  const timesArray = Array.from({ length: 10 }, () => 900)
  const known = { correct: 50, incorrect: 0, timesArray, vCorrect: 0, vIncorrect: 0, vTimesArray: [], lastSeen: 0 }
  const { game, fight } = await testBattle('commonWordsFight', false, { state: { wordData: { gato: known } } })
  winOrLose(fight, 'win')
  expect(fight.state.results?.mastered).toHaveLength(1)
  // Whatever is saved now holds neither the coin nor the note.
  expect([game.state.coins, game.state.alreadyMastered]).toEqual([0, {}])
  // Settling pays what is still owed. Leaving and closing come afterwards and find nothing more to
  // pay, so the total stays at one coin on both paths.
  fight.settle()
  if (leaves) await leaveResults(fight, 1)
  fight.close()
  expect(game.state).toMatchObject({ coins: 1, alreadyMastered: { gato: 1 } })
})

it('gives the beast its points once, also when the game goes to the background before they have flown there', async () => {
  const { fight } = await testBattle('commonWordsFight', { type: 'playAndLearn', item: {} })
  const give = jest.fn()
  const land = fight.owe(give)
  fight.settle()
  // The points land after they have already been settled. Whichever of the three calls comes first
  // gives them, and the others must do nothing.
  land()
  fight.close()
  expect(give).toHaveBeenCalledTimes(1)
})

it('closes with the last teacher of a grade, and keeps what the beast has earned', async () => {
  const beaten = { bossOne: false, bossTwo: false, bossThree: true, finishedEntrance: false }
  const state = { grade: 1, gradeOne: beaten, xp: 10 }
  const { fight, game, begin, right, pass } = await testBattle('gradeOneThree', false, { state })
  begin()
  fight.update({ enemy: { ...fight.state.enemy, eCurLife: 1 } })
  await right()
  // Passing this exam changes the screen while the rewards are still being granted, and that
  // closes the battle. The beast's points are recorded as owed before the rewards, or they would
  // be lost here.
  await pass(1)
  expect(game.state).toMatchObject({ grade: 2, gameScreen: 'preStory', battling: false, attackNow: false })
  expect(fight.ended).toBe(true)
  expect(game.state.differencePoints).toBeGreaterThan(0)
  expect(game.state.curBeast.pointsOfFive).toBe(testBeast.pointsOfFive + game.state.differencePoints)
})

it('strikes at its interval, rests while paused and goes on with what was left', async () => {
  const { fight, game, begin, pass } = await testBattle('theLeagueBattle', {
    attackName: 'attack3',
    boss: { name: 'Wolf', attack: 100, life: 5000 },
  })
  expect(fight.state.enemy).toMatchObject({ level: 15, attackSpeed: 414 })
  // The interval is 4 × 414 + 2000 = 3656 ms, so the pause begins with 656 ms left.
  begin()
  // 414 ms, four times at difficulty 3, and two seconds.
  await pass(3000)
  pauseResume(fight)
  await pass(60_000)
  expect(fight.state).toMatchObject({ isPaused: true, hCurLife: 1000 })
  unpauseGame(fight)
  // After 650 of the remaining 656 ms nothing has happened yet. The 10 ms that follow bring the
  // strike, which shows that the pause neither shortened nor restarted the interval.
  await pass(650)
  expect(fight.state.hCurLife).toBe(1000)
  await pass(10)
  // Half of 100 again, less 2, and a tenth warded off.
  expect(fight.state.hCurLife).toBe(867)
  // One full interval later the same blow falls again: 150 - 2 = 148, less a tenth is 133, and 867
  // - 133 = 734.
  await pass(3656)
  expect(fight.state.hCurLife).toBe(734)
  // A beast that falls just as the player pauses ends the pause, and the next battle doesn't begin with it.
  fight.update({ hCurLife: 0 })
  pauseResume(fight)
  await pass(500)
  expect(fight.state).toMatchObject({ isPaused: false, results: { winLose: 'lose' } })
  game.setScreen('mainMenu')
  expect(game.state.pause).toBe(false)
})

it('waits while a message lies over it, and goes on by itself unless the player has paused', async () => {
  const { fight, game, begin, pass } = await testBattle('commonWordsFight')
  // The watch over windows is started explicitly here, so that the message below can pause the
  // battle.
  waitForWindows(fight)
  begin()
  const closeAll = () => alerts.close(alerts.first()!.id)
  alert('Error getting microphone.')
  await pass(60_000)
  expect(fight.state).toMatchObject({ isPaused: true, isCovered: true, hCurLife: 1000 })
  closeAll()
  expect(fight.state).toMatchObject({ isPaused: false, isCovered: false })
  // Now the pause is the player's own. A window that opens and closes during it must not end it,
  // so isPaused stays true while isCovered returns to false.
  pauseResume(fight)
  game.setCustom('showAlert', 'Quillmere')
  game.setCustom('showAlert', '')
  expect(fight.state).toMatchObject({ isPaused: true, isCovered: false })
  unpauseGame(fight)
  await pass(60_000)
  expect(fight.state.hCurLife).toBeLessThan(1000)
})

it('heals with two potions, and with none at full life', async () => {
  const { fight, game, begin } = await testBattle('numbersFight', false, { state: { potions: 5 } })
  begin()
  // At full life the press is ignored and takes no potion. It doesn't count towards the limit of
  // two either, as both presses below still work.
  pressPotion(fight)
  expect(game.state.potions).toBe(5)
  // The percentage is set along with the life, as a tenth of it, because full life is 1000. From
  // 950, healing stops at that maximum.
  for (const left of [100, 950]) {
    fight.update({ hCurLife: left, hLifePercent: left / 10 })
    pressPotion(fight)
  }
  expect(fight.state).toMatchObject({ hCurLife: 1000, hLifePercent: 100 })
  expect(game.state.potions).toBe(3)
  fight.update({ hCurLife: 10 })
  // The third press is refused with a message though three potions are left: the limit is per
  // battle, not by supply.
  pressPotion(fight)
  expect(game.state).toMatchObject({ potions: 3, showAlert: 'You can only use two potions per battle.' })
})

it('lets a potion save the beast until its last hit shows', async () => {
  const { fight, game, begin, pass } = await testBattle('numbersFight', false, { state: { potions: 2 } })
  begin()
  fight.update({ hCurLife: 1 })
  // Steps of 100 ms stop soon after the life reaches 0, while the phase is still 'fighting'. That
  // gap is when a potion can still help.
  while (fight.state.hCurLife > 0) await pass(100)
  pressPotion(fight)
  await pass(1000)
  expect(fight.state).toMatchObject({ phase: 'fighting', hCurLife: 200, hCurLifeToShow: 200 })
  fight.update({ hCurLife: 1 })
  // This time the loop runs until the battle is decided. The potion then comes too late and isn't
  // used up, so one of the two remains.
  while (fight.state.phase === 'fighting') await pass(100)
  pressPotion(fight)
  expect(game.state.potions).toBe(1)
})

// At level 69 the fighting beast grows by the points. At 75 it doesn't, and they go to the game's
// own points instead. The third row shows that the level of the beast that fought decides this,
// not that of the main beast.
it.each([
  { fights: 69, main: 75, points: 0 },
  { fights: 75, main: 75, points: 'earned' },
  { fights: 75, main: 14, points: 'earned' },
])('gives the points once: a beast of level $fights behind one of $main', async ({ fights, main, points }) => {
  const state = { curBeast: { ...testBeast, level: main }, slot1: { ...testBeast, id: 'b', level: fights }, xp: 10, points: 0 }
  const { fight, game, begin, right, pass } = await testBattle('commonWordsFight', false, { state })
  begin()
  // The line-up is replaced so that slot1 counts as the beast in the fight, while curBeast remains
  // the main one.
  const orderedBeasts = [{ key: 'slot1', beast: state.slot1 }] as unknown as typeof fight.state.orderedBeasts
  fight.update({ orderedBeasts, enemy: { ...fight.state.enemy, eCurLife: 1 } })
  await right()
  await pass(1500)
  const earned = fight.state.results!.points
  expect(earned).toBeGreaterThan(0)
  game.setScreen('mainMenu')
  expect(game.state.points).toBe(points === 'earned' ? earned : points)
  const grown = game.state.slot1 && game.state.slot1.pointsOfFive > testBeast.pointsOfFive
  // Together with the check of the game's points, this makes sure that the points arrive in
  // exactly one of the two places.
  expect(grown).toBe(points !== 'earned')
})

describe('a line-up', () => {
  // Two beasts with 150 life each, which fall after two right answers apiece.
  const lineup = ['lion', 'bear'].map(img => ({ name: 'Ragnar', level: 9, img, won: 20, attack: 5, speed: 5, life: 150 }))
  const launch = { type: 'exploreBattle', lineup } as const

  it('sends the next beast, which a blow meant for the last one spares', async () => {
    const { fight, game, begin, right, pass } = await testBattle('allCategories', launch)
    begin()
    await right()
    await right()
    await pass(20)
    expect(fight.state).toMatchObject({ enemyChanging: true, enemy: { img: 'lion', eCurLife: 0 } })
    // This blow is ordered while the lion is being replaced. It is awaited for 900 + 1000 ms,
    // longer than the 1500 passed here, and the bear must still have all its 150 life.
    game.attackEnemy(1, 1500)
    await pass(900)
    expect(fight.state).toMatchObject({ enemyChanging: false, enemy: { img: 'bear', eCurLife: 150 }, eLifePercent: 100 })
    await pass(1000)
    expect(fight.state.enemy.eCurLife).toBe(150)
    await right()
    await right()
    await pass(1000)
    expect(fight.state.results).toMatchObject({ winLose: 'win', rewards: expect.stringContaining('10 Coins and') })
    expect(game.state.coins).toBe(10)
  })

  it.each(['win', 'lose'] as const)('of a trainer notes a %s with what it brings, before the results are left', async winLose => {
    const lastLocation = { mapName: 'start', x: 20, y: 12, scrollY: 0 }
    const { fight, game } = await testBattle('allCategories', { ...launch, coordsKey: '12,19' }, { state: { lastLocation } })
    winOrLose(fight, winLose)
    // The outcome is stored under the map's name and the coordinates, for a defeat too. The ten
    // coins come with a win alone.
    expect(game.state).toMatchObject({ triggers: { start: { '12,19': winLose } }, coins: winLose === 'win' ? 10 : 0 })
  })

  it('lets nobody hit the beast that is still coming in', async () => {
    const { fight, game, begin, pass } = await testBattle('allCategories', launch, {
      state: { slot1: { ...testBeast, id: 'b', life: 700 } },
    })
    begin()
    fight.update({ hCurLife: 1 })
    // The mistake is reported straight to the game, so that the test can look in after 10 ms,
    // while the next beast is still coming in.
    game.confuseHero(true, 'perro', 'dog', 'gato', 'questions')
    await pass(10)
    expect(fight.state).toMatchObject({ heroChanging: true, hLifePercent: 0 })
    // A strike during the change must have no effect, neither on the beast that fell nor on the
    // 700 life of the new one.
    opponentStrikes(fight)
    await pass(1000)
    expect(fight.state).toMatchObject({ heroChanging: false, hCurLife: 700, hCurLifeToShow: 700, hLifePercent: 100 })
  })

  it('of the player goes on with the next slot that is filled, and credits that beast', async () => {
    const slot2 = { ...testBeast, id: 'c', img: 'bear', life: 700 }
    const { fight, game, begin, right, wrong, pass } = await testBattle('allCategories', launch, { state: { slot2 } })
    begin()
    fight.update({ hCurLife: 1 })
    await wrong()
    await pass(900)
    // The index counts the filled slots, so the bear is at 1 although it stands in slot2. The
    // results below give its place as 2, since wins are credited by slot.
    expect(fight.state).toMatchObject({ hero: { img: 'bear', life: 700 }, hCurLife: 700, onBeastIndex: 1, heroChanging: false })
    for (let blow = 0; blow < 4; blow++) {
      await right()
      await pass(1500)
    }
    expect(fight.state.results).toMatchObject({ winLose: 'win', place: 2 })
    expect(game.state).toMatchObject({ curBeast: { won: 0 }, slot2: { won: 1 } })
  })
})

describe('the placement test', () => {
  it('ends at once with the fourth mistake, and counts as passed', async () => {
    const { fight, game, begin, right, wrong } = await testBattle('placementTest', false, { state: { xp: 0, grade: 0 } })
    begin()
    for (let question = 0; question < 8; question++) await right()
    for (let mistake = 0; mistake < 3; mistake++) await wrong()
    // Three mistakes don't end the test, even after eight right answers.
    expect(fight.state.results).toBeUndefined()
    game.confuseHero(true, 'perro', 'dog', 'gato', 'questions')
    // Advancing by 0 ms runs what is due now without moving the clock, so the results must open
    // with no delay.
    await jest.advanceTimersByTimeAsync(0)
    expect(fight.state.results).toMatchObject({ winLose: 'win', xp: 10, points: 1 })
    // Twelve questions were asked, which makes two grades.
    expect(game.state).toMatchObject({ hiddenGrade: 2, xp: 10, potions: 3, battling: false })
  })

  // Together with the twelve questions above, these rows fit one grade for five questions, rounded
  // down: 41 gives 8, 27 gives 5 and 12 gives 2.
  it.each([
    { questionCount: 41, fell: false, grade: 8 },
    { questionCount: 27, fell: true, grade: 5 },
  ])('without a mistake gives grade $grade after $questionCount questions', async ({ questionCount, fell, grade }) => {
    const { fight, game, begin, right, pass } = await testBattle('placementTest')
    begin()
    game.update({ questionCount })
    if (fell) {
      fight.update({ hCurLife: 1 })
      // Long enough for the opponent to strike the beast with one life left. Its fall ends the
      // test, but still counts as a win.
      await pass(18_000)
    } else await right()
    expect(fight.state.results?.winLose).toBe('win')
    expect(game.state.hiddenGrade).toBe(grade)
  })
})

it('trains without an opponent, pays the goals of the week and ends when nobody is there', async () => {
  // The week already has 8 right answers. The first one here makes 9 and pays nothing. The third
  // makes 11, which passes the goal of 10 and pays 7 coins, while the goal of 25 stays open.
  const trainingRewards = [10, 25].map((needed, id) => ({ id, needed, collected: false, reward: { type: 'coins' as const, amount: 7 } }))
  const state = { trainingRewards, trainingWeeklyCorrect: 8 }
  const { fight, game, right, wrong, pass } = await testBattle('numbersFight', false, { state })
  beginTraining(fight)
  await right()
  expect(game.state).toMatchObject({ coins: 0, xp: 501, isTraining: true })
  await right()
  await right()
  await wrong()
  expect(game.state).toMatchObject({ coins: 7, trainingWeeklyCorrect: 11, mostCorrectTraining: 3 })
  expect(game.state.trainingRewards.map(({ collected }) => collected)).toEqual([true, false])
  // Even the wrong answer costs no life, since nobody strikes back. Three right out of four make
  // 75 %.
  expect(fight.state).toMatchObject({ hCurLife: 1000, eLifePercent: 100, percent: 75 })
  await pass(30 * 60_000)
  expect(game.state).toMatchObject({ gameScreen: 'forest', isTraining: false, battling: false })
})

it('leaves nothing behind for the next battle', async () => {
  const heart = jest.spyOn(battleSounds, 'stopHeartBeat')
  const { fight, game, begin, right, pass } = await testBattle('numbersFight')
  begin()
  await right()
  fight.update({ hCurLife: 1 })
  // Sets leftovers by hand, as if the player left in the middle of an answer.
  game.update({ attackNow: true, incorrect: true, curXp: 9, differencePoints: 4 })
  fight.startHeartBeat()
  // Changing to another battle's screen has to close this fight, stop its heartbeat and clear
  // these fields.
  game.setScreen('verbsFight')
  expect(heart).toHaveBeenCalled()
  expect(game.state).toMatchObject({ battling: false, attackNow: false, incorrect: false, questionCount: 1 })

  const next = new Fight(game)
  void openBattle(next)
  await pass(60_000)
  // The new battle isn't begun, so it must wait in 'ready' for the whole minute. A timer surviving
  // from the first fight would show here as lost life or a changed phase.
  expect(next.state).toMatchObject({ phase: 'ready', hCurLife: 1000, correct: 0 })
  expect(game.state).toMatchObject({ battling: false, curXp: 0 })
})
