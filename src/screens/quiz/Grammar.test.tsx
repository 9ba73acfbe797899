import { screen } from '@testing-library/react-native'
import { look } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { Grammar } from './Grammar'
import { ask, colorBehind, grammar, press, wait } from './testQuestions'

describe('grammar', () => {
  it('judges one form for the gap', () => {
    const battle = ask(Grammar, { gameScreen: 'grammarFight' })
    screen.getByText('El ___ es gris.')
    wait(1000)
    press('gato')
    expect(colorBehind('gato')).toBe(look.right)
    expect(battle.heard('attack')).toEqual([[1.3, 1000]])
    expect(battle.heard('setWordData')).toEqual([['El ___ es gris.', true, 1000, 'grammar', grammar]])
  })

  it('tells what was chosen and what was right', () => {
    const battle = ask(Grammar, { gameScreen: 'grammarFight' })
    press('gata')
    expect(colorBehind('gato')).toBe(buttonKinds.red)
    expect(battle.heard('confuseHero')).toEqual([[true, 'gata', 'El ___ es gris.', 'gato', 'grammar', undefined, undefined, 0]])
    expect(battle.heard('setCurXp')).toEqual([[-1]])
  })

  it('reports to an exam', () => {
    const exam = ask(Grammar, { question: [grammar], gameScreen: undefined })
    press('gato')
    expect(exam.heard('setAs')).toEqual([['correct', 'El ___ es gris.', 'gato', 'gato']])
  })
})
