import { screen } from '@testing-library/react-native'
import { look } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'
import { Questions } from './Questions'
import { ask, colorBehind, opacityOf, press, wait, words } from './testQuestions'

/** The asked word and one that is wrong. */
function askedWord() {
  const { english, spanish } = words.find(word => screen.queryByText(String(word.english)))!
  const other = words.find(word => word.english !== english)!
  return { english: String(english), right: String(spanish), wrong: String(other.spanish) }
}

describe('multiple choice', () => {
  it('turns a right answer into a hit, and the next question follows', () => {
    const battle = ask(Questions)
    const { english, right } = askedWord()
    wait(3000)
    press(right)
    expect(colorBehind(right)).toBe(look.right)
    press(words.find(({ spanish }) => spanish !== right)!.spanish as string)
    expect(battle.heard('attack')).toEqual([[1, 3000]])
    expect(battle.heard('setCurXp')).toEqual([[1]])
    expect(battle.heard('playCorrect')).toEqual([[english]])
    expect(battle.heard('setWordData')).toEqual([[right, true, 3000, 'word', expect.objectContaining({ spanish: right })]])
    expect(battle.heard('setBattleQuestions')).toEqual([])
    wait(1800)
    expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([[1]])
    expect(battle.heard('setBattleQuestions')).toEqual([['unmount'], []])
    expect(battle.heard('addToArrayOfLoaded')).toHaveLength(1)
  })

  it('shows the right answer after a wrong one', () => {
    const battle = ask(Questions, { gameScreen: 'arenaBattleAttack', currentBattleVocab: [{ words }] })
    const { right, wrong } = askedWord()
    press(wrong)
    expect(colorBehind(right)).toBe(buttonKinds.red)
    const shown = words.map(({ spanish }) => String(spanish)).filter(text => screen.queryByText(text))
    expect(shown.filter(text => opacityOf(text) === 1 && text !== wrong)).toEqual([right])
    expect(shown.length).toBeGreaterThan(2)
    expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([[false]])
    expect(battle.heard('setCurXp')).toEqual([[-1]])
    expect(battle.heard('setWordData')).toEqual([[right, false, false, 'word', expect.anything()]])
    expect(battle.heard('addQuestionToArena')).toEqual([[expect.objectContaining({ which: 'questions' }), WRONG_ANSWER_TIME]])
    expect(words.find(({ spanish }) => spanish === right)).toMatchObject({ lastIncorrect: wrong, lastType: 'normal' })
    wait(2699)
    expect(battle.heard('setBattleQuestions')).toEqual([])
    wait(1)
    expect(battle.heard('setBattleQuestions')).toEqual([['unmount', 'incorrect'], []])
  })

  it('asks again in training, at no cost', () => {
    const battle = ask(Questions, { isTraining: true, goUntilCorrect: true })
    const { right, wrong } = askedWord()
    press(wrong)
    wait(2700)
    expect(battle.heard('setCurXp')).toEqual([])
    expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([])
    expect(battle.heard('setBattleQuestions')).toEqual([])
    press(right)
    expect(battle.heard('attack')).toHaveLength(1)
  })

  it('reports to an exam once, and tells no battle anything', () => {
    const exam = ask(Questions, { question: words, gameScreen: undefined })
    press('perro')
    press('gato')
    expect(exam.heard('setAs')).toEqual([['incorrect', 'sun', 'sol', 'perro']])
    wait(10_000)
    expect(exam.heard('addToArrayOfLoaded')).toHaveLength(1)
    expect(exam.told).toEqual([])
  })

  it('counts an answer for the letter that was asked, not for another one that reads the same', () => {
    const letters = ['ว', 'ฟ', 'ฝ'].map(spanish => ({
      ...words[0]!,
      spanish,
      english: spanish === 'ว' ? 'w' : 'f',
      which: 'letters' as const,
    }))
    const battle = ask(Questions, { gameScreen: 'brightwayFight', brightwayQuestions: letters, battleQuestions: 2, language: 'Thai' })
    press('w')
    expect(battle.heard('setWordData')).toEqual([['ฝ', false, false, 'letter', expect.objectContaining({ spanish: 'ฝ' })]])
    battle.close()
    const other = ask(Questions, { gameScreen: 'brightwayFight', brightwayQuestions: letters, battleQuestions: 1, language: 'Thai' })
    press('f')
    expect(other.heard('setWordData')).toEqual([['ฟ', true, 0, 'letter', expect.objectContaining({ spanish: 'ฟ' })]])
  })

  it('takes all pauses off the answer time', () => {
    const battle = ask(Questions)
    const { right } = askedWord()
    for (const pauseTime of [2000, 2000]) {
      battle.update({ pause: true, pauseTime: 0 })
      wait(2000)
      battle.update({ pause: false, pauseTime })
    }
    wait(1000)
    press(right)
    expect(battle.heard('attack')).toEqual([[1, 1100]])
  })

  it('counts no pause from before the question', () => {
    const battle = ask(Questions, { pause: true })
    wait(2000)
    battle.update({ pause: false, pauseTime: 60_000 })
    const { right } = askedWord()
    wait(1000)
    press(right)
    expect(battle.heard('attack')).toEqual([[1, 1100]])
  })

  it('repeats an attack in a defence, where a right answer hides the question at once', () => {
    const attack = ask(Questions, { gameScreen: 'arenaBattleAttack', currentBattleVocab: [{ words }] })
    press(askedWord().right)
    const arenaQuestion = (attack.heard('addQuestionToArena')[0] as never)[0]
    attack.close()
    const defence = ask(Questions, { gameScreen: 'arenaBattleDefend', arenaQuestion, vocabCommonWords: undefined })
    wait(500)
    press(askedWord().right)
    expect(defence.heard('setBattleQuestions')).toEqual([['unmount']])
    expect(defence.heard('addQuestionToArena')).toEqual([[expect.objectContaining({ startTime: expect.any(Number) }), 500, 'defense']])
    expect(defence.heard('playCorrect')).toEqual([[undefined, 1]])
  })
})
