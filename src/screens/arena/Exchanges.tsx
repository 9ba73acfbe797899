import { ScrollView, View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import type { ArenaResultRow } from '../../rules/battles/battleRecords'
import { ArenaPaper, Cells, type Column, rowLook } from './ArenaPaper'
import { type AnswerText, answerTexts } from './answerTexts'

const columns: readonly Column[] = [
  { title: '#', flex: 0.5 },
  { title: 'Speed', flex: 1.35 },
  { title: 'Attack', flex: 1 },
  { title: 'Question', flex: 2.4 },
  { title: 'Attack', flex: 1 },
  { title: 'Speed', flex: 1.35 },
]

const GREEN = { text: '#1d7a2a', back: '#c2efb8' }

/** Each question of a battle, between what the attacker and the defender made of it. `height` of a row in u. */
export function Exchanges({ results, height = 7.2 }: { results: readonly ArenaResultRow[]; height?: number }) {
  const { u } = useLayout()
  return (
    <ArenaPaper columns={columns}>
      <ScrollView bounces={false}>
        {results.map((result, index) => {
          const { attacker, defender } = answerTexts(result)
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: the questions stay.
            <View key={index} style={[rowLook(index, height * u, u), { paddingHorizontal: 0 }]}>
              <Cells columns={columns}>
                <Label key="number" size={3.2} weight={900} color="#6d5c9b">
                  {index + 1}
                </Label>
                <Figure key="a speed" text={attacker.speed} of={attacker} side="left" />
                <Figure key="a attack" text={attacker.attack} of={attacker} side="right" />
                <Label key="question" size={3.7} weight={900} color={look.ink} align="center" lines={1} verbatim>
                  {result.answer}
                </Label>
                <Figure key="d attack" text={defender.attack} of={defender} side="left" />
                <Figure key="d speed" text={defender.speed} of={defender} side="right" />
              </Cells>
            </View>
          )
        })}
      </ScrollView>
    </ArenaPaper>
  )
}

/** The faster side's two figures share a green field. */
function Figure({ text, of, side }: { text: string; of: AnswerText; side: 'left' | 'right' }) {
  const { u } = useLayout()
  const corner = 1.4 * u
  const field: ViewStyle = {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 0.7 * u,
    ...(of.isFaster && { backgroundColor: GREEN.back }),
    ...(side === 'left'
      ? { borderTopLeftRadius: corner, borderBottomLeftRadius: corner }
      : { borderTopRightRadius: corner, borderBottomRightRadius: corner }),
  }
  const color = of.isWrong ? '#c1271f' : of.isFaster ? GREEN.text : look.ink
  return (
    <View style={field}>
      <Label size={3.3} weight={of.isFaster ? 900 : 800} color={color} align="center" lines={1}>
        {text}
      </Label>
    </View>
  )
}
