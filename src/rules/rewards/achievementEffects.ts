import type { Counter, MonthlyDeed } from './counters'

/** What a counted deed advances besides its own counter and the day's quests. */
type AchievementEffect = {
  /** The place of a quest of the season's track. */
  passQuest?: number
  /** The action that the monthly event may count. */
  monthly?: MonthlyDeed
}

export const achievementEffects: { readonly [Name in Counter]?: AchievementEffect } = {
  dailyQuestsFinished: { passQuest: 0 },
  allBattlesWon: { passQuest: 1, monthly: 'allBattlesWon' },
  arenaAttacks: { passQuest: 2 },
  feedBeast: { passQuest: 3, monthly: 'feedBeast' },
  questionsAnsweredCorrectly: { monthly: 'questionsAnsweredCorrectly' },
  worstVocabBattlesWon: { monthly: 'worstVocabBattlesWon' },
  suggestedVocabBattlesWon: { monthly: 'suggestedVocabBattlesWon' },
  slowestVocabBattlesWon: { monthly: 'slowestVocabBattlesWon' },
  voiceQuestionsAnsweredCorrectly: { monthly: 'speechCorrect' },
}
