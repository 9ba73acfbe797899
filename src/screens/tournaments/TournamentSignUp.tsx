import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Badge, Button, CornerButton, Label, look, Picture, Pulse, Sign, TextField, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { FadingList } from '../../kit/frames/FadingList'
import { Waiting } from '../../kit/frames/NoAnswer'
import { TableGround } from '../../kit/tables/PaperTable'
import { filledSize, goalOf } from '../../rules/contests/brackets'
import type { TournamentRecord, TournamentUser } from '../../rules/contests/tournamentRecords'
import { isSamePlayer } from '../../rules/social/userNames'
import { TournamentPageUser } from './TournamentPageUser'

type Props = {
  record: TournamentRecord
  username?: string
  /** Absent while they are on their way. */
  users?: readonly TournamentUser[]
  /** There once they didn't come. */
  tryAgain?: () => void
  canJoin: boolean
  isJoining: boolean
  join: (password: string) => void
  onBack?: () => void
  onPressUser: (user: TournamentUser) => void
  /** What only the player who made the tournament can do. */
  admin?: Admin
}
export type Admin = {
  start: () => void
  isStarting: boolean
  /** Players change places: the one who was pressed first. */
  isMoving: boolean
  toggleMoving: () => void
  picked?: number
  pick: (user: TournamentUser, index: number) => void
  submit: () => void
  isSubmitting: boolean
}

/** Before the start: who is there, how many are missing, and the way in. */
export function TournamentSignUp({ record, username, users, tryAgain, canJoin, isJoining, join, onBack, onPressUser, admin }: Props) {
  const { u } = useLayout()
  const [password, setPassword] = useState('')
  const joined = users?.length ?? 0
  const goal = goalOf(joined)
  const isIn = users?.some(user => isSamePlayer(user.username, username))
  return (
    <View style={[styles.row, styles.fill, { gap: 2 * u }]}>
      <View style={[styles.centre, { gap: 1.4 * u }]}>
        <Picture name="icons/trophy" size={10 * u} />
        <Label size={5.6} outline lines={2} align="center" verbatim>
          {record.tournament}
        </Label>
        <View style={[styles.row, { gap: 3 * u }]}>
          <Label size={3.8} weight={900}>{`Joined: ${joined}`}</Label>
          <Label size={3.8} weight={900} color={look.gold}>{`Goal: ${goal}`}</Label>
        </View>
        <Paws joined={joined} goal={goal} />
        {isIn && (
          <View style={[styles.row, { alignItems: 'center', gap: u }]}>
            <Sign name="check" size={4.6} color={look.right} />
            <Label size={3.8}>You're in!</Label>
          </View>
        )}
        {canJoin && (
          <View style={[styles.wide, { gap: u, paddingLeft: 2 * u }]}>
            {!!record.private_password && (
              <TextField
                label="Tourny Password"
                placeholder="Tourny Password"
                value={password}
                onChangeText={setPassword}
                autoCorrect={false}
                autoCapitalize="none"
                secureTextEntry
              />
            )}
            <Pulse>
              <Button text="Join Tournament" kind="green" size="big" loading={isJoining} badge={<Badge />} onPress={() => join(password)} />
            </Pulse>
          </View>
        )}
        {admin && (
          <View style={[styles.row, styles.wide, { gap: u }]}>
            <Button
              text="Change Positions"
              kind={admin.isMoving ? 'orange' : 'blue'}
              loading={admin.isStarting}
              onPress={admin.toggleMoving}
              style={styles.half}
            />
            <Button text="Start Tournament" loading={admin.isStarting} onPress={admin.start} style={styles.half} />
          </View>
        )}
        {onBack && <CornerButton sign="back" onPress={onBack} style={{ left: 0, top: 0, width: 8 * u, height: 7.4 * u }} />}
      </View>
      <Joined record={record} username={username} users={users} tryAgain={tryAgain} onPressUser={onPressUser} admin={admin} />
    </View>
  )
}

/** One for each place, dark while it is free. */
function Paws({ joined, goal }: { joined: number; goal: number }) {
  const { u } = useLayout()
  const size = (goal > 16 ? 2.5 : 3.8) * u
  const row: ViewStyle = { flexDirection: 'row', flexWrap: 'wrap', width: (goal > 16 ? 16 : 8) * (size + 0.5 * u), gap: 0.5 * u }
  return (
    <View style={row} aria-hidden>
      {Array.from({ length: goal }, (_, place) => (
        <Picture key={String(place)} name="icons/paw" size={size} style={{ opacity: place < joined ? 1 : 0.22 }} />
      ))}
    </View>
  )
}

type JoinedProps = Pick<Props, 'record' | 'username' | 'users' | 'tryAgain' | 'onPressUser' | 'admin'>

function Joined({ record, username, users, tryAgain, onPressUser, admin }: JoinedProps) {
  const { u } = useLayout()
  const rowHeight = 8 * u
  const filled = filledSize(users?.length ?? 0)
  return (
    <TableGround style={styles.list}>
      <View style={{ paddingHorizontal: 1.6 * u, paddingVertical: u }}>
        <Label size={3.1} weight={800}>
          {'Users Joined'}
        </Label>
      </View>
      {users?.length === 0 ? (
        <Empty text="Nobody has joined yet." />
      ) : users ? (
        <FadingList
          data={users}
          bounces={false}
          keyExtractor={({ id }) => String(id)}
          getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          initialNumToRender={12}
          extraData={admin?.picked}
          renderItem={({ item, index }) => (
            <TournamentPageUser
              user={item}
              index={index}
              height={rowHeight}
              isIn={index < filled}
              showFlags={record.show_flags}
              isPicked={admin?.picked === index}
              isOwn={isSamePlayer(item.username, username)}
              onPress={() => (admin?.isMoving ? admin.pick(item, index) : onPressUser(item))}
            />
          )}
        />
      ) : (
        <Waiting tryAgain={tryAgain} />
      )}
      {admin?.isMoving && (
        <View style={{ backgroundColor: look.deepBlue, padding: u, gap: 0.6 * u }}>
          <Button text="Submit Changes" kind="green" loading={admin.isSubmitting} onPress={admin.submit} />
          <Label size={2.8} align="center" lines={1}>
            {'Tap two players to swap then submit.'}
          </Label>
        </View>
      )}
    </TableGround>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row' },
  wide: { alignSelf: 'stretch' },
  half: { flex: 1 },
  centre: { flex: 1.1, minWidth: 0, alignItems: 'center', justifyContent: 'center' },
  list: { flex: 1, minWidth: 0, overflow: 'hidden' },
})
