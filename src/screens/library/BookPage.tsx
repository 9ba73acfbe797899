import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { look, useLayout } from '../../kit'
import { gradient } from '../../kit/tones'

type Props = {
  /** Of its cover. */
  color: string
  /** Where it begins, in points. */
  top: number
  /** Something has gone beyond its upper edge. */
  isScrolled?: boolean
  children: ReactNode
}

/** A book that lies open up to the lower edge of the screen. What scrolls on its page dissolves at the top. */
export function BookPage({ color, top, isScrolled = true, children }: Props) {
  const { u, responsiveWidth } = useLayout()
  const cover: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(2.4),
    right: responsiveWidth(2.4),
    top,
    bottom: 0,
    paddingHorizontal: 1.4 * u,
    paddingTop: 1.2 * u,
    borderWidth: 0.55 * u,
    borderBottomWidth: 0,
    borderColor: look.ink,
    borderTopLeftRadius: 2.6 * u,
    borderTopRightRadius: 2.6 * u,
    backgroundColor: color,
    boxShadow: `inset 0 ${0.5 * u}px 0 rgba(255,255,255,.35)`,
  }
  const page: ViewStyle = {
    flex: 1,
    borderTopLeftRadius: 1.4 * u,
    borderTopRightRadius: 1.4 * u,
    backgroundColor: look.paper,
    boxShadow: pageEdges.map((edge, place) => bothSides(0.5 * u * (place + 1), edge)).join(', '),
    overflow: 'hidden',
  }
  const fade: ViewStyle = {
    position: 'absolute',
    left: 2.4 * u,
    right: 2.4 * u,
    top: 0,
    height: 5 * u,
    pointerEvents: 'none',
    ...dissolving,
  }
  return (
    <View style={cover}>
      <View style={page}>
        {children}
        {isScrolled && <View style={fade} />}
      </View>
    </View>
  )
}

const pageEdges = ['#f6efdc', '#d8cba8', '#f6efdc', '#d8cba8']
const bothSides = (width: number, color: string) => `inset ${-width}px 0 0 ${color}, inset ${width}px 0 0 ${color}`

const dissolving = gradient(`linear-gradient(${look.paper} 15%, rgba(255,253,244,0))`)
