import { useRef, useState } from 'react'
import { FlatList, View } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Button, Label, look, TextField, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { BeastBubble } from '../../kit/frames/BeastBubble'
import { Empty } from '../../kit/frames/Empty'
import { TableGround } from '../../kit/tables/PaperTable'
import { now, SECOND } from '../../rules/clock'
import type { RaceMessage } from '../../rules/contests/raceRecords'

const BETWEEN = 2.5 * SECOND
const LONGEST = 252

type Props = {
  /** The newest last. */
  chatArray: readonly RaceMessage[]
  /** Says whether the message was accepted. */
  postMessage?: (message: string) => Promise<boolean>
  chatLoading?: boolean
  /** Without a field to write in. */
  isViewOnly?: boolean
  username?: string
  showModal: GameView['showModal']
}

/** What is said in a race room, or was said there. */
export function RaceChat({ chatArray, postMessage, chatLoading, isViewOnly, username, showModal }: Props) {
  const { u } = useLayout()
  const list = useRef<FlatList<RaceMessage>>(null)
  const [message, setMessage] = useState('')
  const lastPost = useRef(0)

  const send = async () => {
    if (!message) return alert('You must enter a message.')
    const time = now()
    const left = Math.ceil((lastPost.current + BETWEEN - time) / SECOND)
    if (left > 0) return alert(`You must wait ${left} second${left === 1 ? '' : 's'} to send.`)
    if (!(await postMessage?.(message))) return
    setMessage('')
    lastPost.current = time
  }

  return (
    <View style={{ flex: 1, gap: 1.4 * u }}>
      <TableGround style={{ flex: 1, minHeight: 0 }}>
        <FlatList
          ref={list}
          data={chatArray}
          keyExtractor={(_, place) => String(place)}
          onContentSizeChange={() => list.current?.scrollToEnd()}
          bounces={false}
          contentContainerStyle={{ flexGrow: 1, padding: 1.4 * u, gap: 1.2 * u }}
          ListEmptyComponent={<Empty text="Nobody has written in this room." />}
          renderItem={({ item }) => (
            <BeastBubble
              beast={item.icon}
              author={item.username}
              isOwn={item.username === username}
              onPress={() => showModal('userProfile', { username: item.username, img: item.icon })}
            >
              <Label verbatim size={2.9} weight={900} color={look.frame}>
                {item.username}
              </Label>
              <Label verbatim color={look.ink}>
                {item.message}
              </Label>
            </BeastBubble>
          )}
        />
      </TableGround>
      {!isViewOnly && (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.4 * u }}>
          <TextField
            label="Your message"
            placeholder="Your message"
            value={message}
            onChangeText={setMessage}
            onSubmitEditing={() => void send()}
            maxLength={LONGEST}
            autoCorrect={false}
            style={{ flex: 1 }}
          />
          <Button text="Send" onPress={() => void send()} loading={chatLoading} style={{ width: 19 * u }} />
        </View>
      )}
    </View>
  )
}
