import { useCallback, useContext, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, Badge, Beast, Button, Picture, Sign, TextField, useLayout } from '../../kit'
import { SocialWindow, WindowFoot } from '../../kit/frames/SocialWindow'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { everyWhileSeen } from '../../platform/whileSeen'
import { postMessage } from '../../requests/chat'
import { now, SECOND } from '../../rules/clock'
import { type ModalProps, openerOf } from '../../rules/modalProps'
import { type Room, rooms } from '../../rules/social/chatRooms'
import { isClass } from '../../rules/social/classNames'
import type { State } from '../../state/state'
import { ChatMessages } from './ChatMessages'
import { News } from './News'
import { PostNews } from './PostNews'

const NEXT_LOOK = 15 * SECOND
const LONGEST = 252
const PAUSE = 15
const PAUSE_IN_CLAN = 3

type Door = { room: Room; text: string; badge?: 'animateChat' | 'animateClanChat' | 'animateNewsChat' | 'animatePracticeChat' }
const doors: readonly Door[] = [
  { room: 'global', text: 'Global' },
  { room: 'practice', text: 'Practice', badge: 'animatePracticeChat' },
  { room: 'class', text: 'Class', badge: 'animateChat' },
  { room: 'clan', text: 'Clan', badge: 'animateClanChat' },
  { room: 'news', text: 'News', badge: 'animateNewsChat' },
]

/** Whoever comes from a clan or a class finds its room alone. */
function doorsFor({ clan, class: ofClass }: ModalProps['chat'], own: Pick<State, 'class' | 'clan'>): readonly Door[] {
  if (clan) return [{ room: 'clan', text: 'Clan Chat' }]
  if (ofClass) return [{ room: 'class', text: 'Class Chat' }]
  return doors.filter(({ room }) => (room === 'class' ? isClass(own.class) : room !== 'clan' || !!own.clan))
}

const fromGame = props(
  'modalProps',
  'class',
  'clan',
  'curBeast',
  'hideModal',
  'setRoomSeen',
  'setMessages',
  'globalMessages',
  'animateChat',
  'animateClanChat',
  'animateNewsChat',
  'animatePracticeChat',
)

/** Where players talk: everybody, those who practise, the class and the clan; and what is new in the game. */
function Chat(view: Props<typeof fromGame>) {
  const { modalProps, curBeast, hideModal, setRoomSeen, setMessages } = view
  const { u } = useLayout()
  const game = useContext(GameContext)
  const owner = useOwner()
  const [opener] = useState(openerOf<'chat'>(modalProps))
  const shown = doorsFor(opener, view)
  const [tab, setTab] = useState(opener.tabSelected || rooms.indexOf(shown[0]!.room))
  const [text, setText] = useState('')
  const [isSending, setSending] = useState(false)
  const [isLoading, setLoading] = useState(true)
  const [isPosting, setPosting] = useState(false)
  const room = rooms[tab] ?? 'global'

  const refresh = useCallback(async () => {
    setLoading(true)
    await owner.reply(setMessages(1, null, true)).catch(() => {})
    setLoading(false)
  }, [owner, setMessages])
  // The first room is entered once.
  useAtOpening(() => {
    setRoomSeen(tab)
    void refresh()
    return everyWhileSeen(owner, NEXT_LOOK, refresh)
  })
  const tryAgain = isLoading ? undefined : refresh
  const enter = (index: number) => {
    const next = rooms.indexOf(shown[index]!.room)
    setRoomSeen(next)
    setTab(next)
    if (next === 0 && view.globalMessages && view.globalMessages.length === 0) void refresh()
  }

  const write = (next: string) => {
    if (next.length <= LONGEST) setText(next)
    else alert('You cannot write anymore.')
  }
  const send = async () => {
    if (isSending) return
    if (!text) return alert('Message is not long enough.')
    const { state } = game
    const pause = room === 'clan' ? PAUSE_IN_CLAN : PAUSE
    const last = state.lastMessageTimestamp
    const passed = last === undefined ? pause : Math.floor((now() - last) / SECOND)
    if (passed < pause) return alert(`You can send a message every ${pause} seconds. You must wait ${pause - passed} seconds.`)
    setSending(true)
    try {
      const posted = await postMessage(text, tab, state, opener.clan || state.clan)
      // The window may be closed by now, and the message stands in the room all the same.
      await setMessages(tab, posted)
      setText('')
    } catch {
      alert('Error sending message')
    }
    setSending(false)
  }

  const foot =
    room === 'news' ? (
      <View style={{ flex: 1, alignItems: 'center' }}>
        <Button text="Submit News" iconFront={<Sign name="plus" size={4.4} />} onPress={() => setPosting(true)} style={{ width: 46 * u }} />
      </View>
    ) : (
      <>
        <Writer beast={curBeast.img} />
        <TextField
          label="Message"
          sign="pencil"
          value={text}
          onChangeText={write}
          onSubmitEditing={send}
          submitBehavior="submit"
          autoComplete="off"
          autoCorrect={false}
          autoCapitalize="none"
          style={{ flex: 1, height: 9.4 * u }}
        />
        <Button
          kind="green"
          text={isSending ? 'Loading' : ' Send'}
          iconFront={<Picture name="icons/chat" size={5.4 * u} />}
          textStyle={{ fontSize: 4.6 * u }}
          onPress={send}
          style={{ width: 26 * u, minHeight: 9.8 * u }}
        />
      </>
    )
  return (
    <SocialWindow
      tabs={shown.map(({ text, badge }) => ({
        text,
        badge: badge && view[badge] ? <Badge size={4} style={{ right: 0.6 * u }} /> : undefined,
      }))}
      selected={shown.findIndex(door => door.room === room)}
      onSelect={enter}
      onClose={hideModal}
    >
      <View style={{ flex: 1, minHeight: 0 }}>
        {room === 'news' ? <News tryAgain={tryAgain} /> : <ChatMessages tab={tab} opener={opener} tryAgain={tryAgain} />}
      </View>
      <WindowFoot>{foot}</WindowFoot>
      {isPosting && <PostNews close={() => setPosting(false)} />}
    </SocialWindow>
  )
}

export default withGame(fromGame, Chat)

/** The player's beast looks over the edge of the bar. */
function Writer({ beast }: { beast?: string }) {
  const { u } = useLayout()
  const place: ViewStyle = { width: 12 * u, height: 9 * u, marginLeft: -1.4 * u, pointerEvents: 'none' }
  return (
    <View style={place}>
      <Beast beast={beast} type="faceProfile" size={13 * u} style={{ position: 'absolute', left: 0, bottom: -1.4 * u }} />
    </View>
  )
}
