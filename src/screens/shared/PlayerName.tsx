import type { ReactNode } from 'react'
import type { GameView } from '../../game/withGame'
import { Picture, SpringWrapper, useLayout } from '../../kit'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { RowName } from '../../kit/tables/RowName'
import { getTopSeasonFinish } from '../../rules/contests/seasons'

type Props = Pick<GameView, 'setCustom'> & {
  row: { username: string; season_finishes?: string | null; tourny_league?: string | null }
  place: number
  /** The first places of the lower leagues are worth none. */
  hasMedal?: boolean
  isOwn: boolean
  face?: ReactNode
  /** After the name. */
  children?: ReactNode
}

/** A player in a table, with the cup of an arena champion and the star of a tournament league. */
export function PlayerName({ row, face, setCustom, children, ...name }: Props) {
  const { u } = useLayout()
  const { username, season_finishes, tourny_league: league } = row
  const isChampion = getTopSeasonFinish(season_finishes) === 1
  return (
    <RowName
      {...name}
      name={username}
      face={
        <>
          {face}
          {isChampion && (
            <SpringWrapper onPress={() => setCustom('showAlert', `${username} is an arena champion!`)} echoes exact>
              <Picture name="icons/trophy" size={5 * u} label="Arena champion" />
            </SpringWrapper>
          )}
        </>
      }
    >
      {!!league && league !== 'Bronze' && <LeagueBadge league={league} size={4.2 * u} />}
      {children}
    </RowName>
  )
}
