import { screen } from '@testing-library/react-native'
import { Sentences } from './Sentences'
import { ask, press, sentence, wait } from './testQuestions'

describe('sentences', () => {
  const tap = (...tiles: string[]) => {
    for (const tile of tiles) press(tile)
  }

  it('are built word by word', () => {
    const battle = ask(Sentences)
    tap('yo', 'tengo')
    expect(battle.told).toEqual([])
    wait(4000)
    tap('un', 'perro')
    expect(battle.heard('attack')).toEqual([[2.4, 4000]])
    expect(battle.heard('setCurXp')).toEqual([[2]])
    expect(battle.heard('setWordData')).toEqual([['Yo tengo un perro.', true, 4000, 'sentence', sentence]])
    wait(1800)
    expect(battle.heard('setBattleQuestions')).toEqual([['unmount'], []])
  })

  it('end with the first wrong word and then show themselves', () => {
    const battle = ask(Sentences)
    tap('yo', 'gato')
    expect(battle.heard('confuseHero')).toEqual([
      [true, 'yo tengo un perro', 'I have a dog.', 'yo gato', 'sentences', undefined, undefined, 0],
    ])
    expect(screen.getAllByText('perro')).toHaveLength(2)
    wait(2700)
    expect(battle.heard('setBattleQuestions')).toEqual([['unmount', 'incorrect'], []])
  })

  it('accept their main order again after another one has failed', () => {
    const battle = ask(Sentences, { isTraining: true, goUntilCorrect: true })
    tap('un', 'perro', 'gato')
    wait(2700)
    tap('yo', 'tengo', 'un', 'perro')
    expect(battle.heard('attack')).toHaveLength(1)
  })

  it('write a French question with its hyphen when the verb was put first', () => {
    const words = { english: ['Do you ', 'see?'], spanish: ['Tu ', 'vois ?'], alt: [['Vois ', 'tu ?']], options: ['et'] }
    ask(Sentences, { language: 'French', sentences: [{ words: [{ ...sentence, ...words }] }] })
    tap('vois', 'tu')
    expect(screen.getByText('vois-')).toBeTruthy()
  })

  it('weigh two steps in a race', () => {
    const race = ask(Sentences, { question: [sentence], isDash: true, gameScreen: undefined })
    tap('tengo')
    expect(race.heard('setAs')).toEqual([['incorrect', 'I have a dog.', 'Yo tengo un perro.', 'tengo', null, 2]])
  })
})
