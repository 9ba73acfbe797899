/*
 * Draws people from the colours and the outfit in a Person, either as a bust with a head or as a
 * small whole figure that can walk. Both work from back to front: hair behind, then the body, then
 * the head, and within the body whatever is drawn later covers what came before. In the whole
 * figure one step value drives the limbs, while a second lifts trunk, arms and head together. The
 * head is built around 0, 0 at full size, so a bust uses it as it is and a whole figure shrinks it
 * and moves it into place.
 */
import { curve, ellipse, type Figure, type Layer, limb, type Mark, mix, polygon, rectangle, shaded, stroke } from '../drawing'
import { drawHairBehind, drawHead } from './head'
import type { Person, View } from './person'

const metal = '#b9c4d9'

/** Shoulders and chest below a head that stands at 0, 0. */
function drawBust(on: Layer, { skin, cloth, trim, outfit }: Person): void {
  // For a dress the skin ends at 126, just above the collar whose upper edge dips to 130. The
  // other outfits open down to 142.
  const neck = polygon([-26, 40], [26, 40], [36, 104], [0, outfit === 'dress' ? 126 : 142], [-36, 104])
  const throat = curve([
    [-26, 84],
    [26, 84],
    [30, 100],
    [0, 112],
    [-30, 98],
  ])
  const skinMarks: Mark[] = [
    [neck, skin],
    [throat, mix(skin, '#7a2f55', 0.35)],
  ]
  const vest: Mark[] = outfit === 'vest' ? [[polygon([-34, 96], [34, 96], [22, 240], [-22, 240]), trim]] : []
  // The form includes the neck up to 60, and the skin is laid on it as marks, so neck and clothes
  // share one contour. The vest precedes the skin in the marks to stay beneath the neck.
  const shoulders = curve([
    [-24, 60],
    [-30, 96],
    [-96, 116],
    [-126, 176],
    [-130, 236, 1],
    [130, 236, 1],
    [126, 176],
    [98, 116],
    [32, 96],
    [26, 60],
  ])
  on.part(shoulders, cloth, { shadow: [13, 13], marks: [...vest, ...skinMarks] })

  if (outfit === 'shirt' || outfit === 'vest' || outfit === 'suit') {
    // The factor -1 or 1 mirrors each point. The inner tips at 2 and -2 leave a gap of 4 between
    // the halves of the collar.
    for (const side of [-1, 1])
      on.part(
        curve([
          [side * 30, 92, 1],
          [side * 62, 102],
          [side * 48, 146, 1],
          [side * 2, 140, 1],
        ]),
        outfit === 'shirt' ? trim : '#fffdf4',
        { shadow: [4, 5], outline: 4 },
      )
  }
  if (outfit === 'shirt') on.part(ellipse(0, 152, 11, 12), '#ffcf5a', { outline: 4, shadow: [3, 4] })
  if (outfit === 'suit') {
    for (const side of [-1, 1])
      on.part(
        curve([
          [0, 152, 1],
          [side * 20, 138],
          [side * 34, 142],
          [side * 34, 164],
          [side * 20, 166],
        ]),
        trim,
        { outline: 4, shadow: [3, 4] },
      )
    // Both wings of the bow start at 0, 152, so the knot comes last to cover the spot where they
    // meet.
    on.part(ellipse(0, 152, 9, 10), trim, { outline: 4, shadow: null })
  }
  if (outfit === 'vest') for (const side of [-1, 1]) on.line(stroke([side * 34, 136], [side * 24, 234]), 4.5)
  if (outfit === 'tunic') {
    // The same stroke is drawn twice: 14 wide, and then 7 wide in the trim, which leaves a border
    // of 3.5 on either side.
    on.line(stroke([-36, 104, 1], [0, 144, 1], [36, 104, 1]), 14).line(stroke([-36, 104, 1], [0, 144, 1], [36, 104, 1]), 7, trim)
    for (const y of [158, 178]) on.line(stroke([-12, y - 8], [12, y + 6]), 5, trim).line(stroke([12, y - 8], [-12, y + 6]), 5, trim)
  }
  if (outfit === 'robe') {
    // The two bands cross on the chest, and the second lies over the first; swapping them changes
    // which side is on top.
    on.part(limb([46, 98, 13], [10, 150, 14], [-40, 232, 15]), trim, { outline: 4, shadow: [4, 4] })
    on.part(limb([-46, 98, 13], [-10, 146, 14], [36, 232, 15]), trim, { outline: 4, shadow: [4, 4] })
  }
  if (outfit === 'dress') {
    on.part(
      curve([
        [-44, 100, 1],
        [-22, 122],
        [0, 130],
        [22, 122],
        [44, 100, 1],
        [52, 116],
        [26, 142],
        [0, 148],
        [-26, 142],
        [-52, 116],
      ]),
      trim,
      { outline: 4, shadow: [3, 4] },
    )
  }
  if (outfit === 'armour') {
    on.part(
      curve([
        [-62, 118, 1],
        [0, 146],
        [62, 118, 1],
        [78, 170],
        [70, 240, 1],
        [-70, 240, 1],
        [-78, 170],
      ]),
      metal,
      { shadow: [10, 9] },
    )
    on.line(stroke([0, 148], [0, 236]), 4.5, shaded(metal, 0.4))
    // The shoulder plates follow the breastplate because they overlap its upper corners. They
    // reach out to 140, past the shoulders at 130.
    for (const side of [-1, 1])
      on.part(
        curve([
          [side * 62, 108],
          [side * 110, 112],
          [side * 140, 152],
          [side * 136, 192],
          [side * 96, 178],
          [side * 66, 146],
        ]),
        metal,
        { shadow: [7, 9] },
      )
    on.part(ellipse(0, 168, 15, 16), trim, { outline: 4, shadow: [4, 4] })
  }
  if (outfit === 'cloak') {
    for (const side of [-1, 1])
      on.part(
        curve([
          [side * 16, 128, 1],
          [side * 46, 94],
          [side * 100, 112],
          [side * 134, 176],
          [side * 138, 240, 1],
          [side * 62, 240, 1],
          [side * 52, 180],
        ]),
        trim,
        { shadow: [10, 9] },
      )
    // The halves of the cloak begin 16 to either side of the middle; this clasp bridges the gap
    // between them.
    on.part(ellipse(0, 134, 15, 16), '#ffcf5a', { outline: 4, shadow: [4, 4] })
  }
}

/** Head and shoulders, slightly turned. */
export function portrait(figure: Figure, person: Person, view: View = -0.35): void {
  // The head stays at 0, 0 here, so the layers that come back are not needed.
  drawHairBehind(figure, person, view)
  drawBust(figure.layer('bust'), person)
  drawHead(figure, person, view)
}

/**
 * The swing lies between -1 and 1, the bob between -5 and 0, where a negative value lifts the body
 * because y grows downwards.
 */
type Step = { swing: number; bob: number }

/** Where legs and arms are in a step; `phase` runs from 0 to 1. Without one the person stands. */
const stepAt = (phase?: number): Step =>
  phase === undefined ? { swing: 0, bob: 0 } : { swing: Math.sin(phase * Math.PI * 2), bob: -5 * Math.abs(Math.cos(phase * Math.PI * 2)) }

export type Facing = 'down' | 'up' | 'right'

/**
 * The head reaches from about -80 to 76. Scaled by 0.68 and moved to 90 it ends near 142, so it
 * overlaps the trunk, which starts at 132, and no gap opens at the neck.
 */
const HEAD = { x: 100, y: 90, scale: 0.68 }

/** A whole small person whose feet stand at 100, 252. */
export function wholePerson(figure: Figure, person: Person, facing: Facing, phase?: number): void {
  // At phase 0 the legs are together and the body is at its highest, with swing 0 and bob -5. At
  // 0.25 the swing is 1 and the bob 0. Standing still gives 0 for both, so it differs from phase
  // 0.
  const { swing, bob } = stepAt(phase)
  const view = ({ down: 0, up: 'away', right: 1.5 } as const)[facing]
  // The bob is added to the head as well, or it would come loose from the trunk while walking. The
  // layer is optional, since there may be no hair behind the head.
  const place = (layer?: Layer) => layer?.place(HEAD.x, HEAD.y + bob, HEAD.scale, 0.7)
  place(drawHairBehind(figure, person, view))
  if (facing === 'right') drawBodySideways(figure, person, swing, bob)
  else drawBodyUpright(figure, person, facing, swing, bob)
  for (const layer of drawHead(figure, person, view)) place(layer)
}

/**
 * The default applies only where boots is undefined.
 */
const bootOf = ({ boots = '#6b4028' }: Person) => boots
const trousersOf = ({ trousers = '#4b4470' }: Person) => trousers

/** Robes and dresses reach to the shins. */
const hasSkirt = ({ outfit, woman }: Person) => outfit === 'robe' || outfit === 'dress' || (outfit === 'cloak' && woman === true)

function drawBodySideways(figure: Figure, person: Person, swing: number, bob: number): void {
  const { skin, cloth, trim, outfit } = person
  const sleeve = outfit === 'armour' ? metal : cloth
  const leg = (side: 1 | -1, far: boolean) => {
    // With a swing of 1 the leg of side 1 has its foot at 126, raised by 5 to 241, while the other
    // stands at 74 on 246. Only the foot in front is lifted.
    const footX = 100 + side * swing * 26
    const footY = 246 - Math.max(0, side * swing) * 5
    const tone = (colour: string) => (far ? shaded(colour) : colour)
    const layer = figure.layer('leg')
    // The knee is halfway between hip and foot and 3 farther forward, so the leg bends the right
    // way. The lower end is hidden by the boot, which is drawn after it.
    layer.part(limb([100, 186, 15], [(100 + footX) / 2 + 3, 216, 14], [footX, footY - 9, 13]), tone(trousersOf(person)), { shadow: [5, 2] })
    layer.part(
      curve([
        [footX + 24, footY + 4],
        [footX + 20, footY - 11],
        [footX, footY - 18],
        [footX - 14, footY - 12],
        [footX - 15, footY + 4],
      ]),
      tone(bootOf(person)),
      { shadow: [4, 4] },
    )
  }
  const arm = (side: 1 | -1, far: boolean) => {
    // The elbow below is set 3 back instead of forward, the opposite of the knee.
    const handX = 100 + side * swing * 28
    const layer = figure.layer('arm')
    layer.part(limb([100, 152 + bob, 12], [(100 + handX) / 2 - 3, 171 + bob, 11], [handX, 188 + bob, 10]), far ? shaded(sleeve) : sleeve, {
      shadow: [4, 3],
    })
    layer.part(ellipse(handX, 193 + bob, 11), far ? shaded(skin, 0.2) : skin, { shadow: [3, 4] })
  }
  // The order is the depth seen from the side: far leg, far arm, near leg, trunk, near arm. Arm
  // and leg of the same side get opposite signs, so they swing against each other. The far ones
  // are shaded.
  leg(1, true)
  arm(-1, true)
  leg(-1, false)
  const body = figure.layer('body')
  // The belt spans 40 to 160, much wider than the trunk, and relies on marks being cut to the
  // outline of their part.
  const belt: Mark = [rectangle(40, 178 + bob, 120, 10), outfit === 'armour' ? trim : bootOf(person)]
  body.part(
    curve([
      [80, 142 + bob],
      [100, 132 + bob],
      [122, 142 + bob],
      [128, 196 + bob],
      [100, 206 + bob],
      [74, 196 + bob],
    ]),
    outfit === 'armour' ? metal : cloth,
    { shadow: [8, 8], marks: [belt] },
  )
  // The waist rises and falls with the trunk, but the hem stays near 230 and only sways up to 5
  // sideways.
  if (hasSkirt(person))
    body.part(
      curve([
        [76, 182 + bob, 1],
        [126, 182 + bob, 1],
        [134 + swing * 5, 230, 1],
        [100, 236],
        [64 + swing * 5, 230, 1],
      ]),
      cloth,
      { shadow: [9, 7], marks: [[rectangle(40, 220, 120, 30), trim]] },
    )
  // The amount of swing counts here and not its direction, so the cloak trails behind at every
  // step, by up to 8.
  if (outfit === 'cloak')
    body.part(
      curve([
        [88, 132 + bob, 1],
        [106, 140 + bob, 1],
        [96, 190 + bob],
        [80 - Math.abs(swing) * 8, 226, 1],
        [54 - Math.abs(swing) * 8, 220, 1],
        [66, 170 + bob],
      ]),
      trim,
      { shadow: [6, 7] },
    )
  arm(1, false)
}

function drawBodyUpright(figure: Figure, person: Person, facing: Facing, swing: number, bob: number): void {
  const { skin, cloth, trim, outfit } = person
  const sleeve = outfit === 'armour' ? metal : cloth
  const isFront = facing === 'down'
  for (const side of [-1, 1]) {
    const x = 100 + side * 16
    // Seen from the front a step cannot go sideways, so it shows as a lifted foot: a swing of 1
    // raises the foot of side -1 by 16, to 230. The hand of side 1 rises with it by 12, because
    // its sign is the opposite.
    const footY = 246 - Math.max(0, -side * swing) * 16
    const layer = figure.layer('leg')
    layer.part(limb([x, 186, 15], [x, 216, 14], [x, footY - 9, 13]), trousersOf(person), { shadow: [5, 2] })
    layer.part(
      curve([
        [x - 17, footY + 4],
        [x - 14, footY - 11],
        [x, footY - 18],
        [x + 14, footY - 12],
        [x + 15, footY + 4],
      ]),
      bootOf(person),
      { shadow: [4, 4] },
    )
  }
  for (const side of [-1, 1]) {
    const handY = 188 - Math.max(0, side * swing) * 12 + bob
    const layer = figure.layer('arm')
    layer.part(limb([100 + side * 34, 152 + bob, 12], [100 + side * 40, 171 + bob, 11], [100 + side * 44, handY, 10]), sleeve, {
      shadow: [4, 3],
    })
    layer.part(ellipse(100 + side * 44, handY + 5, 11), skin, { shadow: [3, 4] })
  }
  // The trunk comes after arms and legs, so it covers the tops of both.
  const body = figure.layer('body')
  const belt: Mark = [rectangle(40, 178 + bob, 120, 10), outfit === 'armour' ? trim : bootOf(person)]
  // The panel is listed before the belt, which therefore runs across it. From behind there is no
  // panel.
  const front: Mark[] =
    isFront && (outfit === 'vest' || outfit === 'suit') ? [[rectangle(89, 130 + bob, 22, 80), outfit === 'vest' ? trim : '#fffdf4']] : []
  body.part(
    curve([
      [70, 142 + bob],
      [100, 132 + bob],
      [130, 142 + bob],
      [134, 196 + bob],
      [100, 206 + bob],
      [66, 196 + bob],
    ]),
    outfit === 'armour' ? metal : cloth,
    { shadow: [8, 8], marks: [...front, belt] },
  )
  if (hasSkirt(person))
    body.part(
      curve([
        [70, 182 + bob, 1],
        [130, 182 + bob, 1],
        [142, 230, 1],
        [100, 238],
        [58, 230, 1],
      ]),
      cloth,
      { shadow: [9, 7], marks: [[rectangle(40, 221, 120, 30), trim]] },
    )
  if (isFront && outfit === 'robe')
    body.line(stroke([84, 140 + bob], [112, 176 + bob]), 9, trim).line(stroke([116, 140 + bob], [88, 176 + bob]), 9, trim)
  if (isFront && outfit === 'tunic') body.line(stroke([88, 144 + bob, 1], [100, 162 + bob, 1], [112, 144 + bob, 1]), 6, trim)
  if (isFront && outfit === 'shirt') body.fill(ellipse(100, 163 + bob, 5), '#ffcf5a')
  if (outfit === 'cloak') drawCloak(body, trim, isFront, bob)
}

function drawCloak(body: Layer, colour: string, isFront: boolean, bob: number): void {
  // In front the cloak is two strips that leave the trunk visible between them, from 78 to 122 at
  // the height of 170. From behind a single piece covers it.
  if (isFront) {
    for (const side of [-1, 1])
      body.part(
        curve([
          [100 + side * 6, 140 + bob, 1],
          [100 + side * 34, 136 + bob],
          [100 + side * 46, 170 + bob],
          [100 + side * 52, 224, 1],
          [100 + side * 26, 226, 1],
          [100 + side * 22, 170 + bob],
        ]),
        colour,
        { shadow: [5, 6] },
      )
    body.part(ellipse(100, 146 + bob, 7), '#ffcf5a', { outline: 3.5, shadow: [2, 3] })
    return
  }
  body.part(
    curve([
      [72, 136 + bob, 1],
      [100, 130 + bob],
      [128, 136 + bob, 1],
      [150, 228, 1],
      [100, 236],
      [50, 228, 1],
    ]),
    colour,
    { shadow: [10, 9] },
  )
}
