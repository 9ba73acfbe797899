import { type Props, props, withGame } from '../../game/withGame'
import { openerOf } from '../../rules/modalProps'
import { RaceRecord } from './RaceRecord'

const fromGame = props('modalProps')

/** A single race in a window of its own. */
function RaceRecordModal({ modalProps }: Props<typeof fromGame>) {
  const { item } = openerOf<'matchRecordModal'>(modalProps)
  return <RaceRecord record={item} />
}

export default withGame(fromGame, RaceRecordModal)
