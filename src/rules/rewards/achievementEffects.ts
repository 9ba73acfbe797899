import type { Counter, MonthlyDeed } from './counters'

/** What a counted deed advances besides its own counter. `byAmount`: by as much as was counted, otherwise by one. */
type AchievementEffect = {
  /** The place of a quest of the season's track. */
  passQuest?: number
  dailyQuest?: number
  byAmount?: true
  /** The action that the monthly event may count. */
  monthly?: MonthlyDeed
}

export const achievementEffects: { readonly [Name in Counter]?: AchievementEffect } = {
  dailyQuestsFinished: { passQuest: 0 },
  allBattlesWon: { passQuest: 1, monthly: 'allBattlesWon' },
  studyAndBattleWon: { dailyQuest: 1 },
  arenaAttacks: { passQuest: 2, dailyQuest: 2 },
  feedBeast: { passQuest: 3, dailyQuest: 3, monthly: 'feedBeast' },
  examsCompleted: { dailyQuest: 4 },
  theLeagueAttacksCompleted: { dailyQuest: 5 },
  secondsRead: { dailyQuest: 6, byAmount: true },
  pointsUsed: { dailyQuest: 7, byAmount: true },
  coinsCollectedTimes: { dailyQuest: 8 },
  beastsTrapped: { dailyQuest: 9 },
  placesExplored: { dailyQuest: 10 },
  collarsSold: { dailyQuest: 11 },
  teachersDefeated: { dailyQuest: 12 },
  legendaryBeastsDefeated: { dailyQuest: 12 },
  questionsAnsweredCorrectly: { dailyQuest: 13, byAmount: true, monthly: 'questionsAnsweredCorrectly' },
  worstVocabBattlesWon: { dailyQuest: 14, monthly: 'worstVocabBattlesWon' },
  suggestedVocabBattlesWon: { dailyQuest: 15, monthly: 'suggestedVocabBattlesWon' },
  slowestVocabBattlesWon: { dailyQuest: 16, monthly: 'slowestVocabBattlesWon' },
  voiceQuestionsAnsweredCorrectly: { monthly: 'speechCorrect' },
  clanBossesAttacksCompleted: { dailyQuest: 18 },
}
