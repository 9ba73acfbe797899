import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, Picture, Sign, Star, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { PictureTile } from '../../kit/pictures/PictureTile'
import { PercentBadge } from '../../kit/progress/PercentBadge'

/** Buttons that a page speaks of: they are shown as they look where one presses them. */
const helpButtons = ['percent', 'comments', 'sentences', 'fix', 'bars', 'switch', 'play', 'stars'] as const
type HelpButton = (typeof helpButtons)[number]
export type HelpPicture = PictureName | HelpButton | ''

const isButton = (name: HelpPicture): name is HelpButton => helpButtons.some(button => button === name)

/** Its width, in u. */
const SIZE = 11

/** What a card of help begins with: the button itself, or the picture of a thing on its tile. */
export function HelpSign({ name, place }: { name: Exclude<HelpPicture, ''>; place: number }) {
  const { u } = useLayout()
  if (!isButton(name)) return <PictureTile name={name} place={place} size={SIZE} />
  return <View style={{ width: SIZE * u, minHeight: SIZE * u, alignItems: 'center', justifyContent: 'center' }}>{draw(name, u)}</View>
}

function draw(name: HelpButton, u: number): ReactNode {
  const face = (color: string, more: ViewStyle): ViewStyle => ({
    ...buttonFace(color, u),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    ...more,
  })
  switch (name) {
    case 'percent':
      return <PercentBadge percent={90} size={3.6} isButton />
    case 'comments':
      return <Tool picture="icons/note" letter="I" />
    case 'sentences':
      return <Tool picture="icons/phrases" letter="S" />
    case 'fix':
      return (
        <View style={face(buttonKinds.orange, { width: 10 * u, height: 10 * u, borderRadius: 10 * u })}>
          <Picture name="icons/wrench" size={6 * u} />
        </View>
      )
    case 'bars':
      return (
        <View style={{ gap: u }}>
          {['#43ad3b', '#84405c'].map(color => (
            <View
              key={color}
              style={{ width: 10 * u, height: 3 * u, borderWidth: 0.45 * u, borderColor: look.ink, backgroundColor: color }}
            />
          ))}
        </View>
      )
    case 'switch':
      return (
        <View
          style={{
            width: 10 * u,
            height: 5.4 * u,
            borderRadius: 9 * u,
            borderWidth: 0.45 * u,
            borderColor: look.ink,
            backgroundColor: '#5fd052',
            alignItems: 'flex-end',
          }}
        >
          <View style={{ width: 4.5 * u, height: 4.5 * u, borderRadius: 9 * u, backgroundColor: look.white }} />
        </View>
      )
    case 'play':
      return (
        <View style={face(buttonKinds.green, { width: SIZE * u, height: 8 * u, borderRadius: 2.4 * u })}>
          <Sign name="play" size={4.4} />
        </View>
      )
    case 'stars':
      return (
        <View style={face(buttonKinds.deepBlue, { width: SIZE * u, height: 8 * u, borderRadius: 2.4 * u, gap: 0.3 * u })}>
          <Star height={3.6 * u} />
          <Sign name="right" size={3} />
        </View>
      )
  }
}

/** A tool at the end of a row of vocabulary. */
function Tool({ picture, letter }: { picture: PictureName; letter: string }) {
  const { u } = useLayout()
  return (
    <View style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Picture name={picture} size={10.4 * u} />
      <Label size={4.4} weight={900} color={look.ink} verbatim style={{ position: 'absolute', top: 2 * u }}>
        {letter}
      </Label>
    </View>
  )
}
