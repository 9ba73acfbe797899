import { useContext, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert, Button, Label, look, Panel, TextField, useLayout } from '../../kit'
import { whyFailed } from '../../requests/ask'
import { createComment } from '../../requests/comments'
import type { DiscussedItem } from '../../rules/course/courseRecords'
import type { CommentRecord } from '../../rules/social/messageRecords'
import { SHORTEST } from './Comment'
import { isTitleValid } from './commentOrder'

type Props = { item: DiscussedItem; onCreated: (comment: CommentRecord) => void; onFocus: () => void; style?: StyleProp<ViewStyle> }

const HINT = 'Tips to remember the word, questions, sentence examples using the word, explanations, etc.'

/** Writes a comment with a title. What was typed stays until it has arrived. */
export function CreateComment({ item, onCreated, onFocus, style }: Props) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const [title, setTitle] = useState('')
  const [comment, setComment] = useState('')
  const [isBusy, setBusy] = useState(false)

  const submit = async () => {
    if (!isTitleValid(title)) return alert(title ? 'Title too long.' : 'You must enter a title.')
    if (comment.length < SHORTEST) return alert('Comment must be at least 5 characters long.')
    setBusy(true)
    try {
      onCreated(await createComment(game.state, item, title, comment))
      alert('Comment added.')
      setTitle('')
      setComment('')
    } catch (error) {
      alert(whyFailed(error, 'Unable to comment, please check your internet and try again.'))
    }
    setBusy(false)
  }
  return (
    <Panel kind="night" style={[{ padding: 1.6 * u, gap: 1.2 * u }, style]}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 2 * u }}>
        <Label size={3.4} weight={800} color={look.mist}>
          {'Create Comment'}
        </Label>
        <TextField label="Title" placeholder="Title" value={title} onChangeText={setTitle} onFocus={onFocus} style={{ flex: 1 }} />
      </View>
      <View style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 1.6 * u }}>
        <TextField
          label="Comment"
          placeholder={HINT}
          multiline
          autoCorrect={false}
          value={comment}
          onChangeText={setComment}
          onFocus={onFocus}
          style={{ flex: 1, height: 15 * u }}
        />
        <Button kind="green" text="Submit" loading={isBusy} onPress={submit} style={{ width: 32 * u, minHeight: 10.6 * u }} />
      </View>
    </Panel>
  )
}
