/*
 * Plays the question modes through their buttons and checks what each tells its host, in battles,
 * arenas, training, exams and races. A test opens a mode with `ask`, moves the fake clock with
 * `wait`, presses texts and reads the recorded calls with `heard`. Reading takes the calls out of
 * the record, so a later look shows what came since, and an empty `told` at the end means that
 * nothing else was reported. The waits after an answer follow from an attack speed of 900: 1800
 * after a right one, 2700 after a wrong one.
 */
import { screen } from '@testing-library/react-native'
import { look } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'
import { Grammar } from './Grammar'
import { Matching } from './Matching'
import { Questions } from './Questions'
import { ask, colorBehind, grammar, press, sentence, wait, words } from './questionHost'
import { Sentences } from './Sentences'

/** The asked word and one that is wrong. */
function askedWord() {
  // The question is drawn by chance, so the asked word is recognised by its English text on the
  // screen. This works where the answers are shown in Spanish; with several English texts in view
  // it would take the first word of the list.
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
    // A second press after the verdict must change nothing, which is why the expectations below
    // still hold a single attack.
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
    expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([[false]])
    expect(battle.heard('setCurXp')).toEqual([[-1]])
    // The first false is the verdict, the second stands in place of a time, since a wrong answer
    // has none that counts.
    expect(battle.heard('setWordData')).toEqual([[right, false, false, 'word', expect.anything()]])
    expect(battle.heard('addQuestionToArena')).toEqual([[expect.objectContaining({ which: 'questions' }), WRONG_ANSWER_TIME]])
    // The miss is written onto the word object itself, so the shared `words` keep these fields for
    // the tests that follow.
    expect(words.find(({ spanish }) => spanish === right)).toMatchObject({ lastIncorrect: wrong, lastType: 'normal' })
    // The wait is 3 * 900 = 2700, tested on both sides: nothing at 2699, then the two calls of
    // `moveOn` one millisecond later.
    wait(2699)
    expect(battle.heard('setBattleQuestions')).toEqual([])
    wait(1)
    expect(battle.heard('setBattleQuestions')).toEqual([['unmount', 'incorrect'], []])
  })

  it('asks again in training, at no cost', () => {
    // Both flags are needed for asking again. `goOnAfterWrong` then returns before it takes the
    // experience point or moves on, and training alone keeps the streak from being reset.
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
    // The exam has its verdict from the first press, so this one must not add a second `setAs`.
    press('gato')
    expect(exam.heard('setAs')).toEqual([['incorrect', 'sun', 'sol', 'perro']])
    wait(10_000)
    expect(exam.heard('addToArrayOfLoaded')).toHaveLength(1)
    // The two kinds of call read above have left the record, so anything a battle would be told,
    // such as sounds or experience, would still show here.
    expect(exam.told).toEqual([])
  })

  it('counts an answer for the letter that was asked, not for another one that reads the same', () => {
    // Two of the three letters read "f", so the text on a button can't tell which was asked.
    // `battleQuestions` picks the letter: 2 asks for the last one and 1 for the middle one, and
    // the statistics must go to exactly that letter.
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
    // Two pauses of equal length show that they are added up: 5000 pass in all and 4000 of them
    // are paused. Taking off just the latest pause would leave 2000 too many.
    for (const pauseTime of [2000, 2000]) {
      battle.update({ pause: true, pauseTime: 0 })
      wait(2000)
      battle.update({ pause: false, pauseTime })
    }
    wait(1000)
    press(right)
    // The expected time is 100 above the 1000 played. The test below, with a single pause, expects
    // the same, so the extra doesn't grow with the number of pauses.
    expect(battle.heard('attack')).toEqual([[1, 1100]])
  })

  it('counts no pause from before the question', () => {
    // The mode opens paused, and the reported pause is far longer than the time the question has
    // been open. Subtracting it would make the answer time negative.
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
    // The first index takes the arguments of the first call, the second the record among them.
    // That record is all the defence gets to ask from, as its word list is taken away below.
    const arenaQuestion = (attack.heard('addQuestionToArena')[0] as never)[0]
    attack.close()
    const defence = ask(Questions, { gameScreen: 'arenaBattleDefend', arenaQuestion, vocabCommonWords: undefined })
    wait(500)
    press(askedWord().right)
    // No time has passed since the press: in a defence `reportRight` sends this itself, and
    // `moveOn` later leaves it out so that it isn't sent twice.
    expect(defence.heard('setBattleQuestions')).toEqual([['unmount']])
    expect(defence.heard('addQuestionToArena')).toEqual([[expect.objectContaining({ startTime: expect.any(Number) }), 500, 'defense']])
    expect(defence.heard('playCorrect')).toEqual([[undefined, 1]])
  })
})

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
    // The board is one hit for the battle, but each of its five words gets its own entry in the
    // statistics.
    expect(battle.heard('setWordData')).toHaveLength(5)
    wait(1800)
    expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([[5]])
    battle.close()
    expect(battle.heard('addToArrayOfLoaded')).toEqual([[[null, null, null, null, null]]])
  })

  it('ends with the first wrong pair, which is one wrong answer', () => {
    const battle = ask(Matching)
    press('sun')
    // Pressing the same word again must keep it chosen. If it were dropped, "luna" would become
    // the first half of a new pair and "moon" would complete it correctly.
    press('sun')
    press('luna')
    expect(colorBehind('sol')).toBe(buttonKinds.red)
    press('moon')
    wait(2700)
    // The battle can learn of a miss in two ways: by the third argument of `playIncorrect` or by
    // the verdict passed to `setBattleQuestions`. Either will do, but both together would count
    // the miss twice, so the sum must be one.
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
    // "pan" belongs to neither "moon" nor "sun", so the board fails whichever of them is chosen.
    // One pair was already matched by then, and `matchAll` still starts over with it.
    press('pan')
    wait(2700)
    matchAll()
    expect(battle.heard('attack')).toHaveLength(1)
    expect(battle.heard('setCurXp')).toEqual([[3]])
  })

  it('completes with fewer pairs than usual', () => {
    const race = ask(Matching, { question: words.slice(0, 2), isDash: true, gameScreen: undefined })
    // The first pair begins with the Spanish word and the second with the English one, so both
    // orders must match. The race hears once, about the pair that completed the board.
    for (const text of ['sol', 'sun', 'moon', 'luna']) press(text)
    expect(race.heard('setAs')).toEqual([['correct', 'moon', 'luna', 'luna']])
    expect(race.told).toEqual([])
  })
})

describe('sentences', () => {
  const tap = (...tiles: string[]) => {
    for (const tile of tiles) press(tile)
  }

  it('are built word by word', () => {
    const battle = ask(Sentences)
    tap('yo', 'tengo')
    // A right word in the middle of a sentence is no answer yet, so the battle hears nothing until
    // the last tile.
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
    // "perro" was not tapped, so its second appearance comes from the right sentence now on show
    // beside the tiles.
    expect(screen.getAllByText('perro')).toHaveLength(2)
    wait(2700)
    expect(battle.heard('setBattleQuestions')).toEqual([['unmount', 'incorrect'], []])
  })

  it('accept their main order again after another one has failed', () => {
    const battle = ask(Sentences, { isTraining: true, goUntilCorrect: true })
    // "un perro" follows the alternative order of the sentence until "gato" breaks it. The new
    // attempt must forget that order, or "yo" would be wrong as its first word.
    tap('un', 'perro', 'gato')
    wait(2700)
    tap('yo', 'tengo', 'un', 'perro')
    expect(battle.heard('attack')).toHaveLength(1)
  })

  it('weigh two steps in a race', () => {
    const race = ask(Sentences, { question: [sentence], isDash: true, gameScreen: undefined })
    // Neither accepted order begins with "tengo", so one tap settles the question.
    tap('tengo')
    expect(race.heard('setAs')).toEqual([['incorrect', 'I have a dog.', 'Yo tengo un perro.', 'tengo', null, 2]])
  })
})

describe('grammar', () => {
  it('judges one form for the gap', () => {
    const battle = ask(Grammar, { gameScreen: 'grammarFight' })
    // `getByText` throws when the text is missing, so this line is a check in itself.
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
    // The order differs from the other modes: here the chosen form comes second and the right one
    // fourth, while sentences and matching pass the right answer second and the given one fourth.
    expect(battle.heard('confuseHero')).toEqual([[true, 'gata', 'El ___ es gris.', 'gato', 'grammar', undefined, undefined, 0]])
    expect(battle.heard('setCurXp')).toEqual([[-1]])
  })

  it('reports to an exam', () => {
    const exam = ask(Grammar, { question: [grammar], gameScreen: undefined })
    press('gato')
    expect(exam.heard('setAs')).toEqual([['correct', 'El ___ es gris.', 'gato', 'gato']])
  })
})
