import { getTrainingRewards } from './trainingRewards'

it('draws each training reward from its own row', () => {
  const rewards = [0, 0.99].map(luck => getTrainingRewards(() => luck)[6])
  expect(rewards.map(row => row?.reward)).toEqual([
    { type: 'points', amount: 10 },
    { type: 'food', amount: 10 },
  ])
})
