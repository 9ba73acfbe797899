import { beasts } from '../../src/rules/beasts/beastKinds'
import type { BeastKind } from '../../src/rules/beasts/beastRecords'
import { type Animation, contactSheet, fitted, fitting, type Picture, type Sheet, silhouetteColour } from '../drawing'
import { drawings, fullBody, headOnly } from './figures'
import { idle } from './idle'
import { questionMark } from './questionMark'
import { strike } from './strikes'

const square = (name: string, size: number, draw: (size: number) => string): Picture => ({
  name,
  width: size,
  height: size,
  draw: () => draw(size),
})

/** Most kinds have no main picture of their own: they share the evil troll's. */
const ownsMainPicture = ({ img, source }: BeastKind) => img === 'eviltroll' || source !== beasts.eviltroll?.source

const kinds = Object.values(beasts).map(kind => {
  const beast = drawings[kind.img]
  if (!beast) throw new Error(`Nobody has drawn the ${kind.name} yet (${kind.img})`)
  return { kind, beast }
})

export const pictures: Picture[] = kinds.flatMap(({ kind, beast }) => [
  square(kind.fullImage, 512, size => fitted(fullBody(beast), size)),
  square(kind.smallImage, 128, size => fitted(fullBody(beast), size)),
  ...(ownsMainPicture(kind) ? [square(kind.source, 512, size => fitted(fullBody(beast), size))] : []),
  square(kind.silhouette, 400, size => fitted(fullBody(beast), size, size, { flat: silhouetteColour })),
  square(kind.face, 256, size => fitted(headOnly(beast, 0), size, size, { stand: 'middle' })),
  square(kind.sourceThumb, 256, size => fitted(headOnly(beast, 1), size, size, { stand: 'middle' })),
])

/** By kind: how much of its square's height a beast, or its head, fills. A flat one leaves room above it. */
const heightsOf = (draw: (beast: (typeof kinds)[number]['beast']) => ReturnType<typeof fullBody>) =>
  Object.fromEntries(
    kinds.map(({ kind, beast }) => {
      const figure = draw(beast)
      return [kind.img, figure.bounds().height * fitting(figure, 1, 1).scale]
    }),
  )
export const measures = { beastHeights: heightsOf(fullBody), headHeights: heightsOf(beast => headOnly(beast, 1)) }

/** The battle lets the blow land `attackTiming` intervals after the start of a strike that lasts three of them. */
const blow = ({ attackTiming, speed = 1 }: BeastKind) => Math.min(0.8, attackTiming / (3 * speed))

export const animations: Animation[] = [
  ...kinds.flatMap(({ kind, beast }) => [
    { name: kind.idleAnimationAsset, draw: () => idle(fullBody(beast), beast.hovers) },
    {
      name: kind.attackAnimationAsset,
      draw: () => strike(fullBody(beast), kind.idleAnimationAsset, beast.strike, blow(kind), beast.palette),
    },
  ]),
  { name: 'question-mark', draw: questionMark },
]

const overview = kinds.map(({ kind, beast }) => square(kind.img, 140, size => fitted(fullBody(beast), size)))
const faces = kinds.map(({ kind, beast }) => square(kind.img, 64, size => fitted(headOnly(beast, 0), size, size, { stand: 'middle' })))
const silhouettes = kinds.map(({ kind, beast }) =>
  square(kind.img, 140, size => fitted(fullBody(beast), size, size, { flat: silhouetteColour })),
)

export const sheets: Sheet[] = [
  contactSheet({ name: 'beasts', pictures: overview, columns: 11, cell: 144, labels: true }),
  contactSheet({ name: 'beast-faces-64', pictures: faces, columns: 11, cell: 68 }),
  contactSheet({ name: 'beast-faces-32', pictures: faces, columns: 11, cell: 36 }),
  contactSheet({ name: 'beast-silhouettes', pictures: silhouettes, columns: 11, cell: 144 }),
]
