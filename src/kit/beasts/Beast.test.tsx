import { act, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Text as MockText } from 'react-native'
import type * as animationSource from './animationSource'
import { Beast, type BeastProps } from './Beast'

jest.mock('../pictures/Picture', () => ({ Picture: ({ name }: { name: string }) => <MockText>{name}</MockText> }))
const mockAct = jest.fn()
jest.mock('../../platform/animation', () => ({
  __esModule: true,
  default: ({ source, act }: { source: { name: string }; act?: object | null }) => {
    mockAct(act)
    return <MockText testID="moving">{source.name}</MockText>
  },
}))
/** The answers that are on their way, by the animation's name. */
const mockAnswers: Record<string, () => void> = {}
jest.mock('./animationSource', () => ({
  ...jest.requireActual<typeof animationSource>('./animationSource'),
  loadAnimation: (name: string) => new Promise(resolve => (mockAnswers[name] = () => resolve({ name }))),
}))
const answer = (name: string) => act(async () => mockAnswers[name]?.())
const moving = () => screen.queryByTestId('moving')?.props.children

it.each<[ComponentProps<typeof Beast>, string]>([
  [{ beast: 'Tiger', type: 'face' }, 'beasts/beasts-profile/tiger'],
  [{ beast: 'tiger', type: 'silhouette' }, 'beasts/silhouettes/tiger'],
  [{ beast: 'constructor', type: 'faceProfile' }, 'beasts/faces/wolf'],
  [{ beast: 'tiger', type: 'fullImage', size: 200 }, 'beasts/beastiary/tiger'],
  [{ beast: 'tiger', type: 'fullImage', size: 27 }, 'beasts/small/tiger'],
  [{}, 'wolf'],
])('%j shows %s', (props, picture) => {
  render(<Beast {...props} />)
  expect(screen.getByText(picture)).toBeTruthy()
})

it('stands still until it can move, and never shows a former beast', async () => {
  const finishedLoading = jest.fn()
  const view = (beast: string) => <Beast beast={beast} type="idle" index={2} finishedLoading={finishedLoading} />
  render(view('tiger'))
  expect(screen.getByText('beasts/beastiary/tiger')).toBeTruthy()
  screen.rerender(view('lion'))
  await answer('quillmere-lion-idle')
  await answer('quillmere-tiger-idle')
  expect(moving()).toBe('quillmere-lion-idle')
  expect(finishedLoading.mock.calls).toEqual([[2, undefined]])
})

describe('a strike', () => {
  const strike = async (props: BeastProps) => {
    const setAttack = jest.fn()
    render(<Beast beast="tiger" type="attackWait" attackSpeed={500} setAttack={setAttack} {...props} />)
    await answer('quillmere-tiger-attack')
    expect(mockAct).toHaveBeenLastCalledWith(null)
    screen.rerender(<Beast beast="tiger" attackSpeed={500} setAttack={setAttack} {...props} type="attack" />)
    return setAttack.mock.calls
  }

  it('lasts three times the attack speed, and says at its start that the beast waits', async () => {
    expect(await strike({})).toEqual([['attackWait']])
    expect(mockAct).toHaveBeenLastCalledWith({ duration: 1500 })
  })

  it('belongs to the chosen beast of a line-up, and to nobody without a listener', async () => {
    expect(await strike({ orderedBeasts: [], onBeastIndex: 1, index: 1 })).toHaveLength(1)
    expect(await strike({ orderedBeasts: [], onBeastIndex: 1, index: 0 })).toHaveLength(0)
    await strike({ setAttack: undefined })
    expect(mockAct).toHaveBeenLastCalledWith(null)
  })
})

it('stays hidden after "nullAnimation"', async () => {
  render(<Beast beast="tiger" type="idle" />)
  await answer('quillmere-tiger-idle')
  screen.rerender(<Beast beast="tiger" type="nullAnimation" />)
  screen.rerender(<Beast beast="tiger" type="idle" />)
  expect(moving()).toBeUndefined()
})
