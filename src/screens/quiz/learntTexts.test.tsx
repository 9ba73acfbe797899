import { render, screen } from '@testing-library/react-native'
import { CourseContext, Label } from '../../kit'
import { written } from '../../questions/written'
import { AnswerButton } from './AnswerButton'
import { AnswerRow } from './AnswerRow'
import { Prompt } from './Prompt'

it('leaves what is to be learnt as it is, also where the interface has a text of its own for it', () => {
  const asked = 'Monday'
  render(
    <CourseContext value="English-es">
      <Label>Grade</Label>
      <Prompt>{asked}</Prompt>
      <AnswerButton text="Verbs" size={4} onPress={() => {}} />
      <AnswerButton text="león" pieces={written('(el) león')} size={4} onPress={() => {}} />
      <AnswerRow words={['Sentences ']} boxes={1} revealedFrom={1} isRight from={() => undefined} />
    </CourseContext>,
  )
  // The article is heard too.
  expect(screen.getByRole('button', { name: 'el león' })).toBeTruthy()
  for (const text of ['Grado', asked, 'Verbs', /Sentences/]) expect(screen.getAllByText(text).length).toBeGreaterThan(0)
})
