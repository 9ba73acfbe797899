import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import type { ArenaResultRow } from '../../rules/battles/battleRecords'
import { type AnswerText, answerTexts } from './answerTexts'

const GREEN = { text: '#1d7a2a', back: '#c2efb8' }

/** Each question of a battle, between what the attacker and the defender made of it. `height` of a row in u. */
export function MatchAnswers({ results, height = 7.2 }: { results: readonly ArenaResultRow[]; height?: number }) {
  const figure = (side: 'attacker' | 'defender', name: 'speed' | 'attack'): Column<ArenaResultRow> => ({
    name: `${side} ${name}`,
    title: name === 'speed' ? 'Speed' : 'Attack',
    share: name === 'speed' ? 1.35 : 1,
    cell: result => {
      const answer = answerTexts(result)[side]
      return <Figure text={answer[name]} of={answer} height={height} isLeft={(side === 'attacker') === (name === 'speed')} />
    },
  })
  const columns: Column<ArenaResultRow>[] = [
    {
      name: 'number',
      title: '#',
      share: 0.5,
      cell: (_, index) => (
        <Label size={3.2} weight={900} color="#6d5c9b">
          {index + 1}
        </Label>
      ),
    },
    figure('attacker', 'speed'),
    figure('attacker', 'attack'),
    {
      name: 'question',
      title: 'Question',
      share: 2.4,
      cell: ({ answer }) => (
        <Label size={3.7} weight={900} color={look.ink} align="center" lines={1} verbatim>
          {answer}
        </Label>
      ),
    },
    figure('defender', 'attack'),
    figure('defender', 'speed'),
  ]
  return <PaperTable rows={results} columns={columns} height={height} />
}

/** The faster side's two figures share a green field. */
function Figure({ text, of, height, isLeft }: { text: string; of: AnswerText; height: number; isLeft: boolean }) {
  const { u } = useLayout()
  const corner = 1.4 * u
  const field: ViewStyle = {
    height: (height - 1.4) * u,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    ...(of.isFaster && { backgroundColor: GREEN.back }),
    ...(isLeft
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
