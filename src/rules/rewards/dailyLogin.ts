/** Season points for each day of a streak of logins: fewer the longer it lasts. */
const pointsOfDay = (day: number): number => (day <= 5 ? 4 : day <= 15 ? 3 : day <= 30 ? 2 : 1)

export function getDailyLoginRewards(streak: number): number {
  let points = 0
  for (let day = 1; day <= streak; day++) points += pointsOfDay(day)
  return points
}
