import { StyleSheet } from 'react-native'
import { Label, Ribbon, useLayout } from '../../kit'
import { Confetti } from '../../kit/motion/Confetti'
import { PopIn } from '../../kit/motion/PopIn'

/** What was achieved, on a ribbon under a shower of paper. */
export function Congratulation({ text }: { text: string }) {
  const { u, responsiveHeight } = useLayout()
  return (
    <>
      <Confetti />
      <PopIn origin="center" style={{ ...StyleSheet.absoluteFill, pointerEvents: 'none' }}>
        <Ribbon height={14} style={{ top: responsiveHeight(70) }}>
          <Label size="title" outline align="center" lines={2} style={{ paddingHorizontal: 2 * u }}>
            {text}
          </Label>
        </Ribbon>
      </PopIn>
    </>
  )
}
