import { StyleSheet } from 'react-native'
import { Label, Light, Ribbon, useLayout } from '../../kit'
import { Confetti } from '../../kit/motion/Confetti'
import { PopIn } from '../../kit/motion/PopIn'

/** What was achieved, on a ribbon under a shower of paper. */
export function Congratulation({ text }: { text: string }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <>
      <Light size={responsiveWidth(130)} opacity={0.24} glow={0} style={{ bottom: responsiveHeight(10) }} />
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
