import { type ReactNode, useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Button, Label, look, TextField, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { useOwner } from '../../platform/owner'
import { setTournamentMatchWinner, setTournamentNickname } from '../../requests/customTournaments'
import type { RoundField, TournamentRecord, TournamentUser } from '../../rules/contests/tournamentRecords'

const LONGEST_NICKNAME = 15

type NicknameProps = {
  user: { username: string; id: TournamentUser['id'] }
  close: () => void
  onChange: (nickname: string, id: TournamentUser['id']) => void
}

/** Names a player as the bracket is to show them. */
export function TournamentSetNickname({ user: { username, id }, close, onChange }: NicknameProps) {
  const { u } = useLayout()
  const { state } = useContext(GameContext)
  const owner = useOwner()
  const [nickname, setNickname] = useState('')
  const [isSending, setSending] = useState(false)
  const send = () => {
    if (!nickname) return alert('You need to set a nickname first.')
    setSending(true)
    owner.reply(setTournamentNickname(state, nickname, id)).then(
      () => {
        onChange(nickname, id)
        close()
      },
      error => {
        console.log(error)
        alert('Unable to set nickname.')
        setSending(false)
      },
    )
  }
  return (
    <Form title={`What would you like to change ${username}'s nickname to?`}>
      <TextField
        label="Nickname"
        placeholder="Nickname"
        autoFocus
        value={nickname}
        onChangeText={text => setNickname(text.slice(0, LONGEST_NICKNAME))}
        onSubmitEditing={send}
        style={{ width: 60 * u }}
      />
      <Button text="Set Nickname" kind="green" loading={isSending} onPress={send} style={{ width: 40 * u }} />
    </Form>
  )
}

/** A win to give or to take away. */
export type WinChange = {
  username: string
  nickname?: string
  id: TournamentUser['id']
  round: number
  currentWins: number
  removeWin: boolean
}
type WinnerProps = {
  win: WinChange
  record: TournamentRecord
  adminUsername: string
  close: () => void
  onChange: (wins: number, id: TournamentUser['id'], field: RoundField) => void
}

export function TournamentSetWinner({ win, record, adminUsername, close, onChange }: WinnerProps) {
  const { u } = useLayout()
  const { state } = useContext(GameContext)
  const owner = useOwner()
  const [isSending, setSending] = useState(false)
  const { username, nickname, id, round: tournament_round, currentWins, removeWin } = win
  const send = () => {
    setSending(true)
    const of = { tournamentName: record.tournament, tournamentTimestamp: record.timestamp }
    owner.reply(setTournamentMatchWinner(state, { id: Number(id), tournament_round, adminUsername, ...of, currentWins, removeWin })).then(
      field => {
        close()
        onChange(currentWins + (removeWin ? -1 : 1), id, field)
      },
      error => {
        console.log(error)
        alert('Unable to set winner.')
        setSending(false)
      },
    )
  }
  return (
    <Form title={`Are you sure want to set ${nickname || username} as the winner?`}>
      <View style={[styles.row, { gap: 2 * u }]}>
        <Button text="CANCEL" disabled={isSending} onPress={close} style={{ width: 30 * u }} />
        <Button text="YES" kind="green" loading={isSending} onPress={send} style={{ width: 30 * u }} />
      </View>
    </Form>
  )
}

/** Covers the page until it is answered. */
function Form({ title, children }: { title: string; children: ReactNode }) {
  const { u } = useLayout()
  return (
    <View style={[StyleSheet.absoluteFill, styles.form, { gap: 3 * u, padding: 3 * u, borderRadius: 2 * u }]}>
      <Label size={4.4} weight={900} align="center" lines={2}>
        {title}
      </Label>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  form: { backgroundColor: look.frame, alignItems: 'center', justifyContent: 'center', zIndex: 20 },
  row: { flexDirection: 'row' },
})
