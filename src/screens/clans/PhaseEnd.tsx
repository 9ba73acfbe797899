import type { Props as GameProps, props } from '../../game/withGame'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useOwner } from '../../platform/owner'
import { SECOND } from '../../rules/clock'
import type { Clan } from './useClan'

/** What both pages of a war are given. */
export type WarPageProps = GameProps<ReturnType<typeof props<'username' | 'warDefenses' | 'showModal' | 'setCustom'>>> & { visit: Clan }

/** The server may be a moment behind when a phase ends. */
const SPARE = 5 * SECOND

/** Until the phase ends; then the clan is read anew. */
export function PhaseEnd({ visit }: { visit: Clan }) {
  const owner = useOwner()
  const end = Number(visit.data?.phase?.next_run)
  if (!end) return null
  return <TimeLeft key={end} until={end + SPARE} size={3.6} onEnd={() => owner.after(SPARE, () => void visit.load())} />
}
