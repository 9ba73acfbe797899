import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Beast, Button, Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { parseJson } from '../../rules/json'
import { sinceThen } from '../../rules/social/chatMessages'
import type { ChallengeResult, ChatMessage } from '../../rules/social/messageRecords'
import { fromNow } from '../../rules/texts/timeTexts'
import type { OpenProfile } from './ChatLine'

type Props = { challenges: readonly ChatMessage[]; openProfile: OpenProfile }

/** How the challenges of a room ended, one at a time. */
export function ChatChallengeBar({ challenges, openProfile }: Props) {
  const { u } = useLayout()
  const [place, setPlace] = useState(0)
  const message = challenges[place]
  const result = parseJson(message?.challenge_obj) as ChallengeResult | null | undefined
  if (!message || !result) return null

  const open = (username: string, beast?: { img: string }) => () => openProfile(username, { img: beast?.img ?? null, item: message })
  const step = (sign: 'left' | 'right', to: number) => (
    <Button
      kind="blue"
      disabled={!challenges[to]}
      label={sign === 'left' ? 'Previous' : 'Next'}
      icon={<Sign name={sign} size={4} />}
      onPress={() => setPlace(to)}
      style={{ width: 7 * u, minHeight: 7 * u, borderRadius: 4 * u, paddingHorizontal: 0 }}
    />
  )
  const band: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 1.4 * u,
    minHeight: 12 * u,
    paddingHorizontal: 1.8 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.4 * u,
    borderColor: '#e2b04a',
    backgroundColor: look.pill,
  }
  const scroll = <Picture name="ui/home_page/scroll-icon" size={3.8 * u} />
  return (
    <View style={band}>
      <View>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
          {scroll}
          <Label size={3.4} weight={900} color={look.gold}>
            {'Recent'}
          </Label>
          {scroll}
        </View>
        <Label size="label" align="center">
          {'BW Challenges'}
        </Label>
      </View>
      {step('left', place - 1)}
      <View style={{ flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2.4 * u }}>
        <Side
          name={result.winner}
          beast={result.winnerBeast}
          percent={result.winnerPercent}
          wins={result.winnerWins}
          color="#7ee06a"
          onPress={open(result.winner, result.winnerBeast)}
        />
        <Label size={6} weight={900}>
          {'>'}
        </Label>
        <Side
          name={result.loser}
          beast={result.loserBeast}
          percent={result.loserPercent}
          wins={result.loserWins}
          color="#ff9d94"
          onPress={open(result.loser, result.loserBeast)}
        />
      </View>
      <View style={{ alignItems: 'center' }}>
        <Label size={3.2} weight={900}>
          {result.isEven ? 'Even Beasts' : 'Normal Beasts'}
        </Label>
        <Label size="label" color={look.mist}>
          {fromNow(sinceThen(message.timestamp))}
        </Label>
      </View>
      {step('right', place + 1)}
    </View>
  )
}

type SideProps = { name: string; beast?: { img: string }; percent: number; wins: number; color: string; onPress: () => void }

function Side({ name, beast, percent, wins, color, onPress }: SideProps) {
  const { u } = useLayout()
  return (
    <SpringWrapper
      onPress={onPress}
      toValue={0.95}
      myStyle={{ flexShrink: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 1.2 * u }}
    >
      {beast && <Beast beast={beast.img} type="faceProfile" size={8.6 * u} />}
      <View style={{ flexShrink: 1, minWidth: 0 }}>
        <Label verbatim size={3.8} weight={900} color={color} lines={1}>
          {name}
        </Label>
        <Label verbatim size={3.2} weight={900} color={color}>
          {`${percent}%`}
          <Label verbatim size={3.2} weight={900}>{` (${wins})`}</Label>
        </Label>
      </View>
    </SpringWrapper>
  )
}
