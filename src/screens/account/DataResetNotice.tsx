import { View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, Panel, useLayout } from '../../kit'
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

/** For players of a version whose games could not be carried over. */
export default function DataResetNotice() {
  const { u } = useLayout()
  return (
    <View style={{ flexShrink: 1, flexDirection: 'row', gap: 1.6 * u }}>
      <View style={{ width: 44 * u, height: 62 * u, alignSelf: 'flex-end', marginBottom: -3 * u, marginLeft: -3 * u, marginRight: -4 * u }}>
        <Character which="Director" style={{ flex: 1 }} />
      </View>
      <View style={{ flex: 1, gap: 1.3 * u }}>
        <SpeechBubble side="left">
          <Label size={3.5} weight={900} color={look.ink}>
            {begins}
          </Label>
        </SpeechBubble>
        <FadingScroll contentStyle={{ gap: 1.3 * u }}>
          {reasons.map(([picture, text], place) => (
            <Panel
              key={text}
              kind="paper"
              style={{
                flexDirection: 'row',
                alignItems: 'center',
                gap: 1.8 * u,
                padding: 1.1 * u,
                paddingBottom: 1.7 * u,
                paddingRight: 2 * u,
              }}
            >
              <PictureTile name={picture} place={place} size={9.4} />
              <Label size={3.1} weight={700} color={look.ink} style={{ flex: 1 }}>
                {text}
              </Label>
            </Panel>
          ))}
          <Panel kind="night" style={{ paddingVertical: u, paddingHorizontal: 2 * u }}>
            <Label size={3.3} weight={900}>
              {ends}
            </Label>
          </Panel>
        </FadingScroll>
      </View>
    </View>
  )
}
