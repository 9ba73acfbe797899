import { type Props, props, withGame } from '../app/withGame'
import { type ReadRecord, TournamentResultItem } from './TournamentResultItem'

const fromGame = props('modalProps')

/** A single race in a window of its own. */
export function MatchRecord({ modalProps }: Props<typeof fromGame>) {
  const { item }: { item?: ReadRecord } = modalProps || {}
  return <TournamentResultItem record={item} />
}

export default withGame(fromGame, MatchRecord)
