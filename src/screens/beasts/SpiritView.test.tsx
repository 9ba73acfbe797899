import { act, fireEvent, screen } from '@testing-library/react-native'
import { openModal, press } from '../../app/testModal'

it('leads from a spirit’s card to the list, and from there to where the list was opened', async () => {
  const art = JSON.stringify({ url: 'moon.png', size: 1, beast_size: 1, from_bottom: 0 })
  const spirit = { name: 'Moon', beast: 'wolf', rarity: 1, attack: 1, life: 1, timestamp_seconds: 1, background: art, beast_image: art }
  const game = await openModal('allBeasts', { back: 'exploreModal', small: true }, { spirits: [spirit] as never })
  await act(async () => fireEvent.press(screen.getAllByText('SPIRITS').at(-1)!))
  await press('Show the card of Moon')
  expect(game.state.whichModal).toBe('nftSpirit')
  await press('Back')
  expect(game.state).toMatchObject({ whichModal: 'allBeasts', modalProps: { back: 'exploreModal' } })
})
