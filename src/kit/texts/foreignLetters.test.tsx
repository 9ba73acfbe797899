import { render, screen } from '@testing-library/react-native'
import { Label } from './Label'

it('writes letters that the game’s type lacks as heavy as the others', () => {
  render(<Label weight={900}>{'hello สวัสดี ครับ!'}</Label>)
  expect(screen.getByText('สวัสดี ครับ')).toHaveStyle({ fontWeight: '900' })
  expect(screen.getByText('hello สวัสดี ครับ!')).toHaveStyle({ fontFamily: 'Montserrat900' })
})
