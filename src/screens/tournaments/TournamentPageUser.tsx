import { View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { Flag } from '../../kit/pictures/CourseFlag'
import { CARD_GAP, cardOf, cardRow, cards } from '../../kit/tables/cards'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import type { TournamentUser } from '../../rules/contests/tournamentRecords'

type Props = {
  user: TournamentUser
  index: number
  /** Of the row, in points. */
  height: number
  /** The bracket has room for so many already. */
  isIn: boolean
  showFlags?: boolean
  /** About to change places. */
  isPicked: boolean
  isOwn: boolean
  onPress: () => void
}

/** Whoever has joined a tournament. */
export function TournamentPageUser({ user, index, height, isIn, showFlags, isPicked, isOwn, onPress }: Props) {
  const { u } = useLayout()
  const row: ViewStyle = {
    ...cardRow(u, isPicked ? cardOf('#bdf0b4') : isOwn ? cards.own : undefined),
    height: height - CARD_GAP * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.2 * u,
  }
  return (
    <RowButton onPress={onPress} style={row}>
      <PlaceMedal place={index + 1} size={5.6} color={isOwn && !isPicked ? look.gold : look.ink} hasMedal={false} />
      <Beast beast={user.beast} type="faceProfile" size={6.2 * u} />
      <Label size={3.4} weight={900} color={isOwn && !isPicked ? look.gold : look.ink} lines={1} verbatim>
        {user.username}
      </Label>
      {isIn && <Picture name="icons/check" size={2.8 * u} label="Takes part" />}
      <View style={{ flex: 1 }} />
      {showFlags && !!user.flag && <Flag icon={user.flag} height={3.2} />}
    </RowButton>
  )
}
