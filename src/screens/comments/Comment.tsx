import { useContext, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert, Button, type ButtonKind, battleSounds, Label, look, Sign, TextField, useLayout } from '../../kit'
import { BeastBubble } from '../../kit/frames/BeastBubble'
import { makeLinks } from '../../kit/texts/makeLinks'
import { useRemote } from '../../platform/remote'
import { whyFailed } from '../../requests/ask'
import { createCommentResponse, editComment, likeComment } from '../../requests/comments'
import { now } from '../../rules/clock'
import type { CommentRecord } from '../../rules/social/messageRecords'
import { fromNow } from '../../rules/texts/timeTexts'
import { includesUsername } from './commentOrder'

export type CommentEvents = {
  change: (id: CommentRecord['id'], change: Partial<CommentRecord>) => void
  addReply: (reply: CommentRecord) => void
  openProfile: (comment: CommentRecord) => void
  /** The player begins to write below this comment. */
  startWriting: (comment: CommentRecord) => void
}

type Props = {
  comment: CommentRecord
  /** The key of the item that it is about. */
  vocabId: string
  events: CommentEvents
  /** Shows its place among the best. */
  isRanked?: boolean
}

export const SHORTEST = 5
/** A field that has just opened has its place by then. */
export const UNTIL_DRAWN = 200

/** A comment or an answer to one, to be liked, answered, and by its writer edited. */
export function Comment({ comment, vocabId, events, isRanked }: Props) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const { globalVolume } = useRemote()
  const [writing, setWriting] = useState<'reply' | 'edit'>()
  const [text, setText] = useState('')
  const [isBusy, setBusy] = useState(false)
  const { id, parent_id, author, title, likes, users_liked } = comment
  const { username } = game.state
  const isOwn = author.toLowerCase() === username.toLowerCase()
  const isLiked = includesUsername(users_liked, username)

  const write = (mode?: 'reply' | 'edit') => {
    setWriting(mode)
    setText(mode === 'edit' ? comment.comment : '')
    if (mode) events.startWriting(comment)
  }
  const like = async () => {
    if (isBusy || isLiked) return
    setBusy(true)
    const liked = `${users_liked}${username.toLowerCase()},`
    events.change(id, { likes: likes + 1, users_liked: liked })
    battleSounds.playDing(undefined, globalVolume)
    try {
      if (!(await likeComment(game.state, comment))) {
        events.change(id, { likes })
        alert('You already liked this comment.')
      }
    } catch (error) {
      events.change(id, { likes, users_liked })
      alert(whyFailed(error, 'Unable to like comment. Check internet and try again.'))
    }
    setBusy(false)
  }
  const submit = async () => {
    if (text.length < SHORTEST) return alert('Response must be at least 5 characters long.')
    setBusy(true)
    try {
      if (writing === 'edit') {
        await editComment(game.state, id, vocabId, text)
        events.change(id, { comment: text })
      } else {
        events.addReply(await createCommentResponse(game.state, id, vocabId, text))
        alert('Response successfully added.')
      }
      write()
    } catch (error) {
      alert(whyFailed(error, 'Unable to reply, please check your internet and try again.'))
    }
    setBusy(false)
  }

  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.3 * u }
  return (
    <BeastBubble beast={comment.beast} author={author} isOwn={isOwn} isReply={!!parent_id} onPress={() => events.openProfile(comment)}>
      <View style={line}>
        <View style={{ flex: 1, minWidth: 0 }}>
          <View style={{ ...line, flexWrap: 'wrap', rowGap: 0 }}>
            {!parent_id && (
              <Label verbatim size={4} weight={900} color={look.ink}>
                {isRanked ? `${comment.rank}. ${title}` : title}
              </Label>
            )}
            <Label verbatim size={3.2} weight={900} color="#01698a" onPress={() => events.openProfile(comment)}>
              {author}
            </Label>
            <Label size="label" color="#6a6685">
              {fromNow(Math.min(-1, Number(comment.timestamp) - now()))}
            </Label>
          </View>
          {writing !== 'edit' && (
            <Label verbatim size={3.8} color={look.ink}>
              {makeLinks(comment.comment, comment.class_name === 'Admin', 3.8, look.ink)}
            </Label>
          )}
        </View>
        <Tool
          label={`Like: ${likes}`}
          text={String(likes)}
          sign="thumb"
          signColor={isLiked ? '#34c647' : look.white}
          selected={isLiked}
          onPress={like}
        />
        {isOwn && (
          <Tool
            text={writing === 'edit' ? 'Cancel' : 'Edit'}
            sign="pencil"
            disabled={isBusy}
            onPress={() => write(writing === 'edit' ? undefined : 'edit')}
          />
        )}
        {!parent_id && !writing && <Tool text="Reply" sign="reply" disabled={isBusy} onPress={() => write('reply')} />}
      </View>
      {writing && (
        <View style={{ ...line, alignItems: 'flex-end', marginTop: 0.8 * u }}>
          <TextField
            label={writing === 'edit' ? 'Edit' : 'Reply'}
            multiline
            autoFocus
            autoCorrect={false}
            value={text}
            onChangeText={setText}
            style={{ flex: 1, height: 13.6 * u }}
          />
          <Tool
            kind="green"
            text={writing === 'edit' ? 'Submit' : 'Reply'}
            sign={writing === 'edit' ? 'pencil' : 'reply'}
            isBusy={isBusy}
            onPress={submit}
          />
        </View>
      )}
    </BeastBubble>
  )
}

type ToolProps = {
  text: string
  sign: 'thumb' | 'pencil' | 'reply'
  signColor?: string
  kind?: ButtonKind
  label?: string
  selected?: boolean
  disabled?: boolean
  isBusy?: boolean
  onPress: () => void
}

function Tool({ text, sign, signColor, kind = 'pale', label, selected, disabled, isBusy, onPress }: ToolProps) {
  const { u } = useLayout()
  const isPale = kind === 'pale'
  return (
    <Button
      kind={kind}
      text={text}
      label={label}
      iconFront={<Sign name={sign} size={3.8} color={signColor ?? (isPale ? look.ink : look.white)} outline={!!signColor || !isPale} />}
      selected={selected}
      disabled={disabled}
      loading={isBusy}
      onPress={onPress}
      textStyle={{ fontSize: 3.2 * u }}
      style={{ minHeight: 8 * u, minWidth: (isPale ? 13 : 28) * u }}
    />
  )
}
