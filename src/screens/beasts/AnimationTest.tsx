import type { Game } from '../../game/game'
import { props, withGame } from '../../game/withGame'
import { Animations } from './Animations'

export default withGame(props('curBeast', 'attackSpeed'), Animations, ({ layout }: Game) => ({
  rWidth: layout.responsiveWidth,
  rHeight: layout.responsiveHeight,
}))
