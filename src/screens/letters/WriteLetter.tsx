import { useContext, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { buyOfServer } from '../../game/purchases'
import { GameContext } from '../../game/withGame'
import { alert, Button, Label, look, Picture, Sign, SpringWrapper, TextField, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { CheckBox } from '../../kit/buttons/CheckBox'
import { WindowFoot } from '../../kit/frames/SocialWindow'
import { useKeyboard } from '../../platform/keyboard'
import type { Refusal } from '../../requests/ask'
import { postPrivateMessage, type Target, withdrawMessage } from '../../requests/messages'
import { giftLimit } from '../../rules/social/giftLimits'
import type { MessageReward, PrivateMessage } from '../../rules/social/messageRecords'
import { type Draft, findFault, giftOf } from './letterRules'

/** The letter that is being answered. */
export type Answered = Pick<PrivateMessage, 'id' | 'reply_id'> & { toUser: string; clan?: string | null; quoted: string }
type Props = {
  opener: { messageUser?: string; alreadyInClan?: string | null }
  answered?: Answered
  setAnswered: (answered?: Answered) => void
}
type Form = Draft & { isInvitation: boolean /** Somebody who is known to have a clan. */; member: string }

const blank: Form = { message: '', recipient: '', coins: '0', isInvitation: false, member: '' }

function formFor({ opener, answered }: Props): Form {
  const { messageUser, alreadyInClan } = opener
  if (answered) {
    const { toUser, clan, quoted } = answered
    return { ...blank, target: 'user', recipient: toUser, message: quoted, member: clan ? toUser : '' }
  }
  return messageUser ? { ...blank, target: 'user', recipient: messageUser, member: alreadyInClan ? messageUser : '' } : blank
}

/** Before the coins of a gift reach the server. */
const AT_ONCE = 200

/** Writes a letter, to one player with coins and an invitation if need be. What was typed stays until it has gone off. */
export function WriteLetter(props: Props) {
  const { answered, setAnswered } = props
  const { u } = useLayout()
  const game = useContext(GameContext)
  const isTyping = useKeyboard()
  const [form, setForm] = useState(() => formFor(props))
  const [isBusy, setBusy] = useState(false)
  const change = (part: Partial<Form>) => setForm(before => ({ ...before, ...part }))
  const { message, recipient, target, coins, isInvitation } = form
  const { curBeast } = game.state

  const clear = () => {
    change({ message: '', recipient: '', target: undefined, isInvitation: false })
    setAnswered()
  }
  const send = async () => {
    const { state } = game
    const draft = { ...form, quoted: answered?.quoted }
    const fault = findFault(draft, state)
    if (fault || !target) return alert(fault ?? '')
    const amount = giftOf(draft)
    const gift: MessageReward | undefined = amount > 0 ? { which: 'add', amount, type: 'coins' } : undefined
    setBusy(true)
    // Who may give more than a beginner the server knows by the last upload.
    const isLarge = amount > 0 && amount + state.dailyCoinsSent > giftLimit(0)
    if (isLarge && (await game.updateAllData(AT_ONCE).catch(() => undefined)) === 1) return setBusy(false)
    try {
      const letter = { message, target, username: recipient, isInvitation, answered, gift }
      const id = await postPrivateMessage(state, letter, (time, ask) =>
        gift ? buyOfServer(game, { kind: 'gift', time, price: amount }, ask) : ask(),
      )
      if (gift && !(await pay(id, amount))) return setBusy(false)
      clear()
      change({ coins: '0' })
      alert('Message sent!')
    } catch (error) {
      alert((error as Error).message)
    }
    setBusy(false)
  }
  // If the upload fails, the next one takes the lowered coins along.
  const tellOfPrice = () => game.updateAllData(AT_ONCE).catch(() => undefined)
  /** False when another device of the player has gone on: its game is here now, without the gift, which is taken back. */
  const pay = async (id: PrivateMessage['id'], amount: number): Promise<boolean> => {
    if ((await tellOfPrice()) !== 1) return true
    try {
      await withdrawMessage(game.state, id)
      alert('Error sending reward.')
    } catch (error) {
      if ((error as Partial<Refusal>).status !== 409) alert('Server error.')
      else {
        // It has been taken already.
        const { coins, dailyCoinsSent } = game.state
        game.setCustom({ coins: Math.max(0, coins - amount), dailyCoinsSent: dailyCoinsSent + amount }, null, 'saveGame')
        return tellOfPrice().then(() => true)
      }
    }
    return false
  }

  return (
    <>
      <View style={{ flex: 1, minHeight: 0, padding: 1.8 * u, gap: 1.6 * u }}>
        <Addressee form={form} change={change} answered={answered} setAnswered={setAnswered} />
        <View style={{ flex: 1, minHeight: 0, flexDirection: 'row', gap: 1.6 * u }}>
          <TextField
            label="Message"
            placeholder="Write your letter here."
            multiline
            submitBehavior="blurAndSubmit"
            value={message}
            onChangeText={text => change({ message: text })}
            textStyle={{ textAlignVertical: 'top' }}
            style={{ flex: 1, backgroundColor: look.paper }}
          />
          {!isTyping && <Carrier beast={curBeast.img} gift={Number(coins) > 0 && target === 'user' ? coins : undefined} />}
        </View>
      </View>
      <WindowFoot>
        <Button
          kind="pale"
          label="Clear"
          icon={<Sign name="bin" size={5} color={look.ink} outline={false} />}
          onPress={clear}
          style={{ width: 12 * u }}
        />
        <View style={{ flex: 1 }} />
        <Button
          kind="green"
          text={isBusy ? 'Loading' : 'Send Message'}
          iconFront={<Picture name="icons/envelope" size={5.4 * u} />}
          textStyle={{ fontSize: 4.4 * u }}
          onPress={send}
          style={{ width: 52 * u, minHeight: 9.8 * u }}
        />
      </WindowFoot>
    </>
  )
}

type AddresseeProps = { form: Form; change: (part: Partial<Form>) => void } & Pick<Props, 'answered' | 'setAnswered'>

/** To whom the letter goes. A choice that is made leaves no other beside it. */
function Addressee({ form, change, answered, setAnswered }: AddresseeProps) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const { recipient, target, coins, isInvitation, member } = form
  const { clan, class: ownClass } = game.state
  const groups: readonly { group: Exclude<Target, 'user'>; text: string }[] = [
    { group: 'clan', text: 'CLAN' },
    { group: 'class', text: 'CLASS' },
    ...(String(ownClass).toLowerCase() === 'admin' ? [{ group: 'all', text: 'ALL' } as const] : []),
  ]
  const chooseGroup = (group: Target) => {
    change({ target: target === group ? undefined : group, isInvitation: false })
    setAnswered()
  }
  const write = (text: string) => {
    if (answered) alert('First clear message to send to another user by pressing the garbage icon.')
    else change({ recipient: text, target: 'user' })
  }
  const invite = () => {
    if (recipient === member) alert('User is already in clan')
    else change({ target: 'user', isInvitation: !isInvitation })
  }
  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.4 * u }
  const button: ViewStyle = { minHeight: 8.6 * u, width: 20 * u }
  return (
    <View style={line}>
      <Label size={4} outline>
        {'To: '}
      </Label>
      {(!target || target === 'user') && (
        <View style={{ flexDirection: 'row', alignItems: 'center' }}>
          <Button
            text="USER"
            selected={target === 'user'}
            onPress={() => change(target === 'user' ? { target: undefined, isInvitation: false } : { target: 'user' })}
            style={{ ...button, width: 19 * u, borderTopRightRadius: 0, borderBottomRightRadius: 0 }}
          />
          <TextField
            label="User"
            placeholder="Username"
            autoCorrect={false}
            autoCapitalize="none"
            value={recipient}
            onChangeText={write}
            style={{
              width: 44 * u,
              height: 8.6 * u,
              marginLeft: -0.4 * u,
              borderTopLeftRadius: 0,
              borderBottomLeftRadius: 0,
              borderRadius: 2.6 * u,
            }}
          />
        </View>
      )}
      {groups.map(
        ({ group, text }) =>
          (!target || target === group) && (
            <Button key={group} text={text} selected={target === group} onPress={() => chooseGroup(group)} style={button} />
          ),
      )}
      {target === 'user' && (
        <>
          <Label size={3.4} outline>
            {'Send'}
          </Label>
          <TextField
            label="Coins"
            keyboardType="number-pad"
            value={coins}
            onChangeText={text => change({ coins: text })}
            textStyle={{ textAlign: 'center' }}
            style={{ width: 20 * u, height: 8.6 * u }}
          />
          <Picture name="icons/coins" size={6.4 * u} />
        </>
      )}
      {target === 'user' && !!clan && (
        <SpringWrapper
          role="checkbox"
          label="Invite to clan?"
          checked={isInvitation}
          onPress={invite}
          toValue={0.95}
          myStyle={{ ...line, opacity: recipient === member ? 0.5 : 1 }}
        >
          <Label size={3.4} outline>
            {'Invite to clan?'}
          </Label>
          <CheckBox checked={isInvitation} size={6}>
            <Sign name="check" size={4.6} />
          </CheckBox>
        </SpringWrapper>
      )}
    </View>
  )
}

/** The player's beast takes the letter, and the purse with it. */
function Carrier({ beast = 'wolf', gift }: { beast?: string; gift?: string }) {
  const { u } = useLayout()
  const size = 42 * u
  const purse: ViewStyle = {
    position: 'absolute',
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.6 * u,
    height: 6.4 * u,
    paddingLeft: 2 * u,
    paddingRight: 0.6 * u,
    borderRadius: 4 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  return (
    <View style={{ width: size, justifyContent: 'flex-end', pointerEvents: 'none' }}>
      <StandingBeast beast={beast} size={size} />
      <Picture
        name="icons/envelope"
        size={13 * u}
        style={{ position: 'absolute', left: -u, bottom: size * 0.26, transform: [{ rotate: '-10deg' }] }}
      />
      {gift && (
        <View style={purse}>
          <Label verbatim size={4} weight={900} color={look.gold}>
            {gift}
          </Label>
          <Picture name="icons/coins" size={5.4 * u} />
        </View>
      )}
    </View>
  )
}
