import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { look, useLayout } from '../../kit'
import { darker, lighter } from '../../kit/tones'

/** A book that lies open, with two pages. */
export function OpenBook({ cover, left, right }: { cover: string; left: ReactNode; right: ReactNode }) {
  const { u } = useLayout()
  const binding: ViewStyle = {
    flex: 1,
    flexDirection: 'row',
    paddingHorizontal: 1.9 * u,
    paddingTop: 1.3 * u,
    paddingBottom: 2.8 * u,
    borderWidth: 0.6 * u,
    borderColor: look.ink,
    borderRadius: 3 * u,
    backgroundColor: cover,
    boxShadow: `inset 0 ${0.6 * u}px 0 ${lighter(cover, 0.4)}, inset 0 ${-1.1 * u}px 0 ${darker(cover, 0.36)}, 0 ${1.4 * u}px ${3 * u}px rgba(42,26,58,.35)`,
  }
  return (
    <View style={binding}>
      <Page side={-1}>{left}</Page>
      <Page side={1}>{right}</Page>
    </View>
  )
}

/** It falls into the fold on one side, and shows the leaves below it. */
function Page({ side, children }: { side: -1 | 1; children: ReactNode }) {
  const { u } = useLayout()
  const [outer, fold] = [2.4 * u, 0.6 * u]
  const isLeft = side < 0
  const page: ViewStyle = {
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    borderTopLeftRadius: isLeft ? outer : fold,
    borderTopRightRadius: isLeft ? fold : outer,
    borderBottomLeftRadius: outer,
    borderBottomRightRadius: outer,
    boxShadow: [
      `inset ${side * 3 * u}px 0 ${4 * u}px rgba(116,82,120,.22)`,
      `inset 0 ${-0.8 * u}px 0 #e2d8cf`,
      `inset 0 ${-1.3 * u}px 0 #b9aac0`,
      `inset 0 ${-2 * u}px 0 #efe6da`,
    ].join(', '),
  }
  return <View style={[styles.page, page, { padding: 2.8 * u, paddingBottom: 4 * u }]}>{children}</View>
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'space-evenly' } })
