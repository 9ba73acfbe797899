import { type ReactNode, useRef, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, Panel, Picture, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { soft } from '../../platform/poses'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { RewardCounter } from '../../rules/rewards/rewardRecords'
import { numberWithCommas } from '../../rules/texts/numberTexts'

export type Point = { x: number; y: number }

/** Tells from where on the window something is collected: as soon as it is touched, since it goes with the press. */
export function Source({ tell, children }: { tell: (place: Point) => void; children: ReactNode }) {
  const { u } = useLayout()
  const place = useRef<View>(null)
  const measure = () => {
    place.current?.measureInWindow((x, y, _width, height) => tell({ x: x - 7 * u, y: y + height / 2 }))
    // The touch itself stays with the button.
    return false
  }
  return (
    <View ref={place} collapsable={false} onStartShouldSetResponderCapture={measure}>
      {children}
    </View>
  )
}

export type Gained = { id: number; type: RewardCounter; amount: number; before: number }

const PIECES = 6
const FLIGHT = 750
const APART = 70
const COUNTS_AT = 500
const STAYS = 2_600

/** What was collected flies to its sum, which shows for a moment and counts up. */
export function Gain({ type, amount, before, source, onEnd }: Gained & { source?: Point; onEnd: () => void }) {
  const { u } = useLayout()
  const sumPlace = useRef<View>(null)
  const [target, setTarget] = useState<Point>()
  const owner = useOwner()
  const still = useReducedMotion()
  const [sum, setSum] = useState(before)
  useAtOpening(() => {
    const steps = Math.min(amount, 10)
    for (let step = 1; step <= steps; step++)
      owner.after(COUNTS_AT + (step * PIECES * APART) / steps, () => setSum(before + Math.round((amount * step) / steps)))
    owner.after(STAYS, onEnd)
  })
  const icon = getImageSource(type)
  const place: ViewStyle = { position: 'absolute', left: 7 * u, top: 5.6 * u, pointerEvents: 'none', zIndex: 9 }
  const measure = () => sumPlace.current?.measureInWindow((x, y) => setTarget({ x, y }))
  const size = 7 * u
  const from = source && target && { x: source.x - target.x - size / 2, y: source.y - target.y - size / 2 }
  return (
    <View ref={sumPlace} collapsable={false} onLayout={measure} style={place}>
      <Moving motion={still ? undefined : swells}>
        <Panel
          kind="pill"
          style={{ flexDirection: 'row', alignItems: 'center', gap: 1.2 * u, minWidth: 33 * u, height: 10 * u, paddingHorizontal: 2 * u }}
        >
          <Picture name={icon} isCounted size={7.4 * u} />
          <Label size={5} weight={900}>
            {numberWithCommas(sum)}
          </Label>
        </Panel>
      </Moving>
      {!still &&
        from &&
        Array.from({ length: PIECES }, (_, piece) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike.
          <Piece key={piece} piece={piece} from={from} size={size}>
            <Picture name={icon} size={size} />
          </Piece>
        ))}
    </View>
  )
}

type PieceProps = { piece: number; from: Point; size: number; children: ReactNode }

function Piece({ piece, from, size, children }: PieceProps) {
  const [flight] = useState(() => {
    const aside = (piece % 2 ? 1 : -1) * size * (0.6 + piece * 0.2)
    const way = soft([
      { at: 0, x: from.x, y: from.y, scaleX: 0.5, scaleY: 0.5 },
      { at: 0.3, x: from.x + aside, y: from.y - size, scaleX: 1.2, scaleY: 1.2 },
      { at: 1, x: 0, y: 0, scaleX: 0.8, scaleY: 0.8 },
    ])
    const fades = [1, 1, 0].map((opacity, place) => ({ at: [0, 0.92, 1][place]!, opacity }))
    return { poses: [...way, ...fades], duration: FLIGHT, delay: piece * APART, stays: true }
  })
  return (
    <Moving motion={flight} style={{ position: 'absolute', left: 1.4 * (size / 7), top: size / 7 }}>
      {children}
    </Moving>
  )
}

const swells = {
  poses: [
    ...soft([
      { at: 0, scaleX: 0.6, scaleY: 0.6 },
      { at: 0.1, scaleX: 1, scaleY: 1 },
      { at: 0.3, scaleX: 1, scaleY: 1 },
      { at: 0.36, scaleX: 1.2, scaleY: 1.2 },
      { at: 0.46, scaleX: 1, scaleY: 1 },
      { at: 1, scaleX: 1, scaleY: 1 },
    ]),
    { at: 0, opacity: 0 },
    { at: 0.08, opacity: 1 },
    { at: 0.92, opacity: 1 },
    { at: 1, opacity: 0 },
  ],
  duration: STAYS,
  stays: true,
}
