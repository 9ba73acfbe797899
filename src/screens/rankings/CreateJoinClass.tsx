import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Panel, Picture, Rays, Sign, useLayout, useTexts } from '../../kit'
import { PictureTile } from '../../kit/pictures/PictureTile'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { deleteClass, getAdminUsername, joinClass } from '../../requests/classes'
import { NO_CLASS } from '../../rules/social/classNames'
import { isAllNumbers } from '../../rules/texts/numberTexts'
import { Tries } from '../shared/tries'
import { ClassField, toClassName, toPassword } from './ClassField'
import { CreateClass } from './CreateClass'

const fromGame = props('class', 'username', 'language', 'server', 'setClass', 'setScreen')
type Given = Props<typeof fromGame>

/** Seconds from the first try to join until there are new ones. */
const WINDOW = 30
const LONGEST_NAME = 19

/** Joins a class or makes one. Whoever runs one can only close it here. */
function CreateJoinClass(game: Given) {
  const { class: className, username, language, server } = game
  const owner = useOwner()
  const [view, setView] = useState<'join' | 'create' | 'own'>('join')
  useAtOpening(() => {
    if (!className || isAllNumbers(className)) return
    owner.reply(getAdminUsername(username, language, className, server)).then(
      () => setView('own'),
      () => {},
    )
  })
  if (view === 'create') return <CreateClass {...game} />
  if (view === 'own') return <OwnClass {...game} onDeleted={() => setView('join')} />
  return <JoinClass {...game} create={() => setView('create')} />
}

export default withGame(fromGame, CreateJoinClass)

const benefits = [
  ' - In class competions in PvP Arena among students',
  ' - Rankings (Daily, Weekly & Class Cup)',
  ' - Weekly Events, Exams, The League',
  ' - Communicate in their own dedicated chatroom',
]

function JoinClass({ class: className, username, language, server, setClass, setScreen, create }: Given & { create: () => void }) {
  const owner = useOwner()
  const { u } = useLayout()
  const [name, setName] = useState('')
  const [password, setPassword] = useState('')
  const [loading, setLoading] = useState(false)
  const [tries] = useState(() => new Tries(WINDOW))
  const texts = useTexts()

  const join = () => {
    if (name === className) return alert('You are already in this class')
    setLoading(true)
    if (!tries.allow(owner, () => setLoading(false))) return
    void joinClass(language, server, username, name, password, className ?? undefined, {
      setClass,
      // The player may have gone on before the answer came.
      setScreen: key => owner.ended || setScreen(key),
      setLoading,
    })
  }
  const who = (picture: PictureName, place: number, question: string, answer: string) => (
    <View style={[styles.row, { gap: 2 * u }]}>
      <PictureTile name={picture} place={place} size={13} />
      <View style={styles.fill}>
        <Label size={4.4} weight={900} color={look.ink} lines={1}>
          {question}
        </Label>
        <Label size={3} color={look.soft}>
          {answer.trim()}
        </Label>
      </View>
    </View>
  )
  return (
    <View style={[styles.fill, styles.columns, { gap: 1.8 * u }]}>
      <Panel kind="paper" style={{ flex: 1.1, minWidth: 0, padding: 1.8 * u, paddingBottom: 2.4 * u, justifyContent: 'space-between' }}>
        {who(
          'icons/graduation-cap',
          4,
          'Are you a teacher?',
          ' Have your students compete against each other & team up against other classes.',
        )}
        {who('icons/people', 1, 'Are you a student?', ' Improve with friends or classmates.')}
        <View style={{ gap: 0.2 * u, borderRadius: 2 * u, backgroundColor: '#f0ebdd', paddingVertical: u, paddingHorizontal: 1.6 * u }}>
          <Label size={2.9} weight={900} color={look.soft}>
            Students will be able to:
          </Label>
          {benefits.map(benefit => (
            <View key={benefit} style={[styles.row, { gap: 1.1 * u }]}>
              <Sign name="check" size={2.4} color="#3f9a34" outline={false} />
              <Label size={2.7} weight={700} color={look.soft} lines={1} verbatim style={styles.fill}>
                {texts(benefit).replace(/^\s*-\s*/, '')}
              </Label>
            </View>
          ))}
        </View>
        <Button text="Create Class" loading={loading} onPress={create} style={{ alignSelf: 'center', width: 46 * u }} />
      </Panel>
      <Panel kind="navy" style={[styles.fill, styles.join, { padding: 2 * u, borderWidth: 0.55 * u }]}>
        <View style={[styles.row, styles.center, styles.current, { gap: 2 * u, margin: -2 * u, marginBottom: 0, padding: 1.2 * u }]}>
          <Rays size={110 * u} opacity={0.2} style={{ position: 'absolute' }} />
          <Picture name="ui/home_page/institution-icon" size={13 * u} />
          <View style={styles.shrinks}>
            <Label size={3.2} color={look.mist}>
              {'Current Class: '}
            </Label>
            <Label size={5} weight={900} color={look.gold} lines={1} verbatim>
              {className ?? ''}
            </Label>
          </View>
        </View>
        <ClassField title="Class Name" value={name} onChange={text => setName(toClassName(text, LONGEST_NAME))} />
        <ClassField title="Class Password" hidden value={password} onChange={text => setPassword(toPassword(text))} onSubmit={join} />
        <Button kind="green" size="big" text="Join Class" loading={loading} onPress={join} />
      </Panel>
    </View>
  )
}

function OwnClass({ class: className, username, language, server, setClass, onDeleted }: Given & { onDeleted: () => void }) {
  const game = useContext(GameContext)
  const { u } = useLayout()
  const [loading, setLoading] = useState(false)
  const remove = async () => {
    setLoading(true)
    try {
      await game.reply(deleteClass(className ?? '', username, language, server))
      setClass(NO_CLASS)
      onDeleted()
    } catch {
      alert('Was not able to delete class.')
      setLoading(false)
    }
  }
  const deleteClassAlert = () =>
    alert('Are you sure?', 'Are you sure you want to delete your class? You will lose all class data.', [
      { text: 'Cancel', kind: 'blue' },
      { text: 'OK', onPress: remove, kind: 'red' },
    ])
  const fact = (name: string, value: string, color?: string) => (
    <View style={[styles.row, { gap: 1.6 * u }]}>
      <Label size={4.6} color={look.mist}>
        {name}
      </Label>
      <Label size={5.4} weight={900} color={color} verbatim={!color}>
        {value}
      </Label>
    </View>
  )
  return (
    <View style={[styles.fill, styles.middle]}>
      <Panel
        kind="navy"
        style={[styles.middle, { gap: 2.4 * u, padding: 4 * u, minWidth: 90 * u, borderWidth: 0.55 * u, borderColor: look.ink }]}
      >
        <PictureTile name="icons/people" place={1} size={17} />
        {fact('Your Class: ', className ?? '')}
        {fact('Status: ', 'Active', look.right)}
        <Button kind="red" text="Delete Class" loading={loading} onPress={deleteClassAlert} style={{ width: 42 * u }} />
      </Panel>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  columns: { flexDirection: 'row' },
  row: { flexDirection: 'row', alignItems: 'center' },
  center: { justifyContent: 'center' },
  shrinks: { flexShrink: 1 },
  current: { overflow: 'hidden', backgroundColor: look.deepBlue },
  join: { justifyContent: 'space-between', borderColor: look.ink, overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center' },
})
