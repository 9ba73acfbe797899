import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import type { GameView } from '../../game/withGame'
import { useKeyboard } from '../../platform/keyboard'
import type { RaceGrade, RaceResultRecord } from '../../rules/contests/raceRecords'
import { CreateRoom } from './CreateRoom'
import { JoinRoom } from './JoinRoom'
import type { RaceConnection } from './RaceConnection'
import type { RaceState } from './raceState'

type RoomForm = {
  roomName: string
  password: string
  isPrivate: boolean
  players: number
  selectedType: string
  selectedGrade: RaceGrade
  totalQuestions: number
  showFlags: boolean
  /** As it was typed. */
  coinsRequired: string
}

const fresh: RoomForm = {
  roomName: '',
  password: '',
  isPrivate: false,
  players: 4,
  selectedType: 'all',
  selectedGrade: 'all',
  totalQuestions: 20,
  showFlags: true,
  coinsRequired: '0',
}

/** What is kept of a form until the next room. */
const kept = ['roomName', 'players', 'selectedType', 'selectedGrade', 'totalQuestions', 'showFlags', 'coinsRequired'] as const
const pick = (from: Partial<RoomForm>) =>
  Object.fromEntries(kept.flatMap(name => (from[name] === undefined ? [] : [[name, from[name]]]))) as Partial<RoomForm>

export type FormProps = Pick<GameView, 'showModal' | 'country'> & {
  race: Pick<RaceState, 'rooms' | 'loading'>
  connection?: Pick<RaceConnection, 'createRoom' | 'joinRoom'>
  form: RoomForm
  change: (form: Partial<RoomForm>) => void
  isKeyboardShown: boolean
}

type Props = Omit<FormProps, 'form' | 'change' | 'isKeyboardShown'> &
  Pick<GameView, 'quillmereSettingsObj' | 'setQuillmereSettingsObj'> & {
    /** Joining a room, or opening one. */
    isJoining: boolean
    matchRecords?: readonly RaceResultRecord[]
    tryAgain?: () => void
  }

/** The open rooms, and the form for a new one. What was typed stays while the player looks at both. */
export function Rooms({ isJoining, matchRecords, tryAgain, quillmereSettingsObj, setQuillmereSettingsObj, ...props }: Props) {
  const [form, setForm] = useState<RoomForm>(() => ({ ...fresh, ...pick((quillmereSettingsObj.create ?? {}) as Partial<RoomForm>) }))
  const isKeyboardShown = useKeyboard()
  const given = { ...props, form, isKeyboardShown, change: (next: Partial<RoomForm>) => setForm(before => ({ ...before, ...next })) }
  return (
    <>
      {isJoining ? (
        <JoinRoom {...given} matchRecords={matchRecords} tryAgain={tryAgain} />
      ) : (
        <CreateRoom {...given} onSent={() => setQuillmereSettingsObj('create', pick(form))} />
      )}
      {isKeyboardShown && <View style={StyleSheet.absoluteFill} onTouchStart={Keyboard.dismiss} />}
    </>
  )
}
