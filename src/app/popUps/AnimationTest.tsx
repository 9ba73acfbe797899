/*
 * Feeds the kit's AnimationTest with curBeast, attackSpeed and the layout's responsive sizes.
 */
import { AnimationTest } from '../../kit/AnimationTest'
import type { Game } from '../game'
import { props, withGame } from '../withGame'

export default withGame(props('curBeast', 'attackSpeed'), AnimationTest, ({ layout }: Game) => ({
  rWidth: layout.responsiveWidth,
  rHeight: layout.responsiveHeight,
}))
