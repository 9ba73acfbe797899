import { useContext, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import { useOwner } from '../../platform/owner'
import { whyFailed } from '../../requests/ask'
import { changeTournamentPositions, startCustomTournament } from '../../requests/customTournaments'
import type { TournamentRecord, TournamentUser } from '../../rules/contests/tournamentRecords'
import type { Admin } from './TournamentSignUp'

const SWAPS = 300
const REOPENS = 200

type Props = {
  record: TournamentRecord
  users?: TournamentUser[]
  setUsers: (users: TournamentUser[]) => void
  /** Shows another record, or without one the list. */
  open?: (record?: TournamentRecord) => void
}

/** Whoever made the tournament puts its players in order, and starts it. */
export function useTournamentAdmin({ record, users, setUsers, open }: Props): Admin {
  const game = useContext(GameContext)
  const { state } = game
  const owner = useOwner()
  const [isStarting, setStarting] = useState(false)
  const [isMoving, setMoving] = useState(false)
  const [isSubmitting, setSubmitting] = useState(false)
  const [picked, setPicked] = useState<number>()

  const begin = (random_order: boolean) => () => {
    setStarting(true)
    owner.reply(startCustomTournament(state, { ...record, users, random_order })).then(
      started => {
        open?.()
        // The page begins anew with what has changed.
        game.after(REOPENS, () => open?.(started))
      },
      error => {
        setStarting(false)
        alert((error as Error).message)
      },
    )
  }
  const pick = (user: TournamentUser, index: number) => {
    const first = picked === undefined ? undefined : users?.[picked]
    if (!first) return setPicked(index)
    if (!users || first === user) return setPicked(undefined)
    const position = new Map([
      [first.id, user.position],
      [user.id, first.position],
    ])
    const moved = users.map(other => (position.has(other.id) ? { ...other, position: position.get(other.id) } : other))
    owner.after(SWAPS, () => {
      setUsers(moved.sort((one, other) => (one.position ?? 0) - (other.position ?? 0)))
      setPicked(undefined)
    })
  }
  const submit = () => {
    setSubmitting(true)
    owner.reply(changeTournamentPositions(state, users ?? [])).then(
      () => {
        setSubmitting(false)
        setMoving(false)
      },
      error => {
        setSubmitting(false)
        alert(whyFailed(error, 'Unable to submit changes, check your internet and try again.'))
      },
    )
  }
  return {
    isStarting,
    isMoving,
    picked,
    pick,
    submit,
    isSubmitting,
    toggleMoving: () => {
      setMoving(!isMoving)
      setPicked(undefined)
    },
    start: () =>
      alert('Randomize Positions?', 'Would you like the computer to randomize user positions?', [
        { text: 'Cancel', cancels: true },
        { text: 'Yes', onPress: begin(true) },
        { text: 'No', onPress: begin(false) },
      ]),
  }
}
