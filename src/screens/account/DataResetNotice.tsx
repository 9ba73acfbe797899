import { View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { Character } from '../../kit/pictures/Character'
import { PictureTile } from '../../kit/pictures/PictureTile'

const begins = 'To help improve the game, your previous game data has been deleted. There are a couple reasons for this:'
const reasons: readonly (readonly [PictureName, string])[] = [
  [
    'icons/swords',
    '1) With the new 1v1 online battle system, the balance needed to be fixed to be fair for everybody. As a more competetive game, balance is more important than ever.',
  ],
  ['icons/shield', '2) Storage has been moved to a more reliable form so that when you save that you will not lose progress on the game.'],
  [
    'icons/books',
    '3) There is now twice as much vocabulary and sentences. To unlock all the new grades with all the new vocabulary, you would have had to start over anyways.',
  ],
]
const ends = 'We apologise, but this was the only way to add in all these new features.'

/** For players of a version whose games could not be carried over. The Director says it all in one breath. */
export default function DataResetNotice() {
  const { u } = useLayout()
  return (
    <FadingScroll contentStyle={{ flexDirection: 'row', alignItems: 'flex-end', gap: 1.6 * u }}>
      <View style={{ width: 60 * u, height: 66 * u, marginLeft: -11 * u, marginRight: -9 * u, marginBottom: -3 * u }}>
        <Character which="Director" style={{ flex: 1 }} />
      </View>
      <SpeechBubble side="left" style={{ flex: 1 }}>
        <View style={{ gap: 1.8 * u }}>
          <Label size={3.8} weight={900} color={look.ink}>
            {begins}
          </Label>
          {reasons.map(([picture, text], place) => (
            <View key={text} style={{ flexDirection: 'row', alignItems: 'center', gap: 1.8 * u }}>
              <PictureTile name={picture} place={place} size={10} />
              <Label size={3.1} weight={700} color={look.soft} style={{ flex: 1 }}>
                {text}
              </Label>
            </View>
          ))}
          <Label size={3.4} weight={900} color={look.ink}>
            {ends}
          </Label>
        </View>
      </SpeechBubble>
    </FadingScroll>
  )
}
