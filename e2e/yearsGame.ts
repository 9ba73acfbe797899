import type { Page } from 'playwright-core'
import { reload } from './game'

/**
 * Gives the running game what somebody has after a year: thousands of answers, beasts, collars, titles and stars, in grade 8. The game
 * is saved, and the page opened anew.
 */
export async function playForAYear(page: Page): Promise<void> {
  await page.evaluate(async () => {
    const { game } = window
    const { state } = game
    const day = 86_400_000
    const today = Date.now()
    const kinds = [
      'griffin',
      'wolf',
      'bear',
      'gorilla',
      'lion',
      'tiger',
      'cheetah',
      'unicorn',
      'bull',
      'anaconda',
      'crocodile',
      'elephant',
      'troll',
    ]
    const names = ['Storm', 'Luna', 'Bruno', 'Kong', 'Nala', 'Rajah', 'Flash', 'Star', 'Tank', 'Coil', 'Snap', 'Trunks', 'Moss']
    const beasts = kinds.map((img, place) => {
      const level = 58 - place * 4
      const attributesUsed = { attack: level - 1, speed: 0, life: level - 1 }
      const grown = { attack: 8 + level * 3, speed: 0, life: 40 + level * 11, attributesUsed, pointsOfFive: 5, loyalty: 90 - place * 5 }
      return {
        id: 10_000 + place,
        name: names[place] ?? img,
        img,
        level,
        ...grown,
        timesPet: 40,
        won: 300 - place * 20,
        height: 100,
        width: 100,
      }
    })
    const collar = (id: number, name: string, rarity: number) =>
      ({ id, name, rarity, attack: `${3 * rarity}%`, life: `${5 * rarity}%`, info: '' }) as const
    const collars = [collar(1, 'Leather Collar', 1), collar(2, 'Iron Plate Collar', 2), collar(3, 'Dragonplate Collar', 3)]
    const beaten = { bossOne: false, bossTwo: false, bossThree: false, finishedEntrance: true }
    const stats = (place: number) => {
      const times = Array.from({ length: Math.min(10, 1 + (place % 12)) }, (_, turn) => 900 + ((place * 37 + turn * 211) % 2_400))
      const counted = { correct: times.length + (place % 9), incorrect: (place * 7) % 5, timesArray: times }
      return { ...counted, vCorrect: place % 3, vIncorrect: 0, vTimesArray: [], lastSeen: today - (place % 300) * day }
    }
    const answered = (lists: (typeof state.sentences | null)[], share: number) => {
      const words = lists.flatMap(list => list ?? []).flatMap(({ words }) => words)
      return Object.fromEntries(words.slice(0, words.length * share).map(({ spanish }, place) => [spanish, stats(place)]))
    }
    const stars = (section: (typeof state.gradeBattlesArray)[number]) =>
      Object.fromEntries(
        Object.entries(section).map(([name, value]) => [
          name,
          Array.isArray(value) && typeof value[0] === 'number' ? value.map((_, place) => (place < 6 ? 3 : place % 3)) : value,
        ]),
      )
    game.update({
      startDate: today - 365 * day,
      character: 'girl',
      email: 'walker@example.org',
      grade: 8,
      hiddenGrade: 8,
      xp: 412_860,
      previousPoint: 412_500,
      nextPoint: 413_400,
      coins: 48_230,
      traps: 41,
      potions: 12,
      food: 23,
      superChests: 0,
      points: 0,
      entrance0: beaten,
      gradeOne: beaten,
      gradeTwo: beaten,
      gradeThree: beaten,
      gradeFour: beaten,
      gradeFive: beaten,
      gradeSix: beaten,
      gradeSeven: beaten,
      gradeBossDisable: state.gradeBossDisable.map(() => false),
      gradeTrap: state.gradeTrap.map(() => false),
      storyFinished: state.storyFinished.map(() => false),
      lyssConversations: state.lyssConversations.map(() => true),
      liamConversations: state.liamConversations.map(() => true),
      speechInstitution: Object.fromEntries(Object.keys(state.speechInstitution).map((key, place) => [key, place < 6 ? 100 : 0])),
      gradeBattlesArray: state.gradeBattlesArray.map((section, place) => (place < 9 ? { ...section, ...stars(section) } : section)),
      curBeast: beasts[0],
      slot1: beasts[1],
      slot2: beasts[2],
      beasts,
      collars,
      collarSelected: collars[2],
      questionsAnsweredCorrectly: 61_204,
      questionsAnsweredIncorrectly: 9_811,
      longestStreak: 214,
      actions: 71_015,
      dailyBrightwayPointsReward: today + day,
      dailyLoginStreak: 87,
      wordData: answered([state.vocabCommonWords, state.vocabNumbers, state.vocabVerbs], 0.8),
      sentenceData: answered([state.sentences], 0.7),
      grammarData: answered([state.vocabGrammar], 0.7),
      mapExplored: state.mapExplored.map((_, place) => place < 30),
      tutorial: state.tutorial.map(() => false),
      tutorialStage: 99,
      tutorialFirst: 999,
      tutorialArena: 999,
      trapBeastsTutorial: 99,
      showHelp: {},
      clickedPercentage: true,
      pressedPressAndHoldAnimation: true,
      currentShop: { name: 'Bakery', level: 3, perHour: 7, maxHours: 8, price: 0, timeStarted: today - day / 4 },
      showWalkthrough: false,
      completedFirstInviteFriend: true,
    })
    await game.findClass()
    await game.saveGame()
  })
  await reload(page)
}
