import { View } from 'react-native'
import { look, useLayout } from '../../kit'
import type { GoalTemplate } from '../../rules/rewards/questRecords'

const colors = ['rgb(153, 252, 66)', 'rgb(50, 199, 71)', 'yellow', 'red']

/** How hard a goal is, from light green to red. */
export function SkillDot({ skill }: Pick<GoalTemplate, 'skill'>) {
  const { u } = useLayout()
  const size = 3 * u
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size,
        borderWidth: 0.35 * u,
        borderColor: look.ink,
        backgroundColor: colors[skill],
      }}
    />
  )
}
