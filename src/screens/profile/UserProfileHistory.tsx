import { Label, look, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { Score } from '../../kit/tables/Score'
import type { SeasonFinish } from '../../rules/contests/seasons'
import { InsideProfile } from './InsideProfile'

type Props = { arenaHistory: readonly SeasonFinish[]; setArenaHistory: () => void; username: string }

const columns: Column<SeasonFinish>[] = [
  { name: 'season', title: 'Season', share: 1, cell: ({ season }) => season },
  { name: 'rank', title: 'Rank', share: 1, cell: ({ rank }) => <PlaceMedal place={Number(rank)} color={look.ink} /> },
  { name: 'rating', title: 'Rating', share: 1, cell: ({ rating }) => rating },
  { name: 'record', title: 'Record', share: 1, cell: ({ wins, losses }) => <Score wins={wins} losses={losses} /> },
]

/** The player's finished seasons in the arena, the last one first. */
export function UserProfileHistory({ arenaHistory, setArenaHistory, username }: Props) {
  const { u } = useLayout()
  return (
    <InsideProfile goBack={setArenaHistory}>
      <Label size="word" weight={900} outline align="center" lines={1} style={{ marginBottom: 1.2 * u }}>
        {`${username}'s Arena History`}
      </Label>
      <PaperTable
        columns={columns}
        rows={arenaHistory}
        empty={<Empty large text="No seasons yet." more="Each finished season of the arena will appear here." />}
      />
    </InsideProfile>
  )
}
