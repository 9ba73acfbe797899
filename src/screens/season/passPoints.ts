import type { PictureName } from '../../assets/pictures'
import type { RankAnswer, Ranks } from '../../rules/contests/seasonResults'
import { getDailyLoginRewards } from '../../rules/rewards/dailyLogin'
import { makeNumberWord } from '../../rules/texts/numberTexts'

export type PassPointsRow = { icon: PictureName; label: string; place: string; amount: number }

/** How good an amount is. */
export function getColor(amount: number): string {
  if (amount === 0) return 'red'
  return amount < 50 ? 'rgb(255, 230, 0)' : 'rgb(18, 203, 2)'
}

const ranked = (icon: PictureName, label: string, answer?: RankAnswer): PassPointsRow => ({
  icon,
  label,
  place: answer?.rank ? String(makeNumberWord(answer.rank)) : 'n/a',
  amount: Number(answer?.reward) || 0,
})

/** What the player's places of today and the streak of logins bring for the season. */
export function getPassPoints(ranks: Ranks, streak: number): { rows: PassPointsRow[]; total: number } {
  const rows: PassPointsRow[] = [
    ranked('ui/home_page/battle-online-icon', 'Arena Rank:', ranks.arenaRank),
    ranks.isExams
      ? ranked('ui/home_page/exam', 'Exams Rank:', ranks.examsRank)
      : ranked('ui/home_page/league', 'The League Rank:', ranks.theLeagueRank),
    ranked('ui/home_page/weekly-events', 'Weekly Event Rank:', ranks.weeklyEventRank),
    ranked('ui/home_page/clan-wars', 'Clan Rank:', ranks.clanRank),
    {
      icon: 'icons/calendar',
      label: 'Login Streak:',
      place: `${streak} Day${streak === 1 ? '' : 's'}`,
      amount: getDailyLoginRewards(streak),
    },
  ]
  return { rows, total: rows.reduce((sum, { amount }) => sum + amount, 0) }
}
