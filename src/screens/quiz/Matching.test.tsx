import { look } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { Matching } from './Matching'
import { ask, colorBehind, press, wait, words } from './testQuestions'

describe('matching', () => {
  const matchAll = () => {
    for (const { english, spanish } of words) {
      press(String(english))
      press(String(spanish))
    }
  }

  it('counts a whole board as one strong answer', () => {
    const battle = ask(Matching)
    wait(6000)
    matchAll()
    expect(colorBehind('sol')).toBe(look.right)
    expect(battle.heard('attack')).toEqual([[3, 6000]])
    expect(battle.heard('setCurXp')).toEqual([[3]])
    expect(battle.heard('setWordData')).toHaveLength(5)
    wait(1800)
    expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([[5]])
    battle.close()
    expect(battle.heard('addToArrayOfLoaded')).toEqual([[[null, null, null, null, null]]])
  })

  it('ends with the first wrong pair, which is one wrong answer', () => {
    const battle = ask(Matching)
    press('sun')
    press('sun')
    press('luna')
    expect(colorBehind('sol')).toBe(buttonKinds.red)
    press('moon')
    wait(2700)
    const marked = battle.heard('playIncorrect').filter(([, , isMarked]) => isMarked)
    const signals = battle.heard('setBattleQuestions').filter(([, verdict]) => verdict === 'incorrect')
    expect(marked.length + signals.length).toBe(1)
    expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([[false]])
    expect(battle.heard('setCurXp')).toEqual([[-1]])
    expect(battle.heard('confuseHero')).toEqual([[true, 'sol', 'sun', 'luna', 'matching', 'sol', undefined, 0]])
  })

  it('brings the whole board back in training', () => {
    const battle = ask(Matching, { isTraining: true, goUntilCorrect: true })
    press('sun')
    press('sol')
    press('moon')
    press('sun')
    press('pan')
    wait(2700)
    matchAll()
    expect(battle.heard('attack')).toHaveLength(1)
    expect(battle.heard('setCurXp')).toEqual([[3]])
  })

  it('completes with fewer pairs than usual', () => {
    const race = ask(Matching, { question: words.slice(0, 2), isDash: true, gameScreen: undefined })
    for (const text of ['sol', 'sun', 'moon', 'luna']) press(text)
    expect(race.heard('setAs')).toEqual([['correct', 'moon', 'luna', 'luna']])
    expect(race.told).toEqual([])
  })
})
