import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLayout } from '../../kit'
import { RowOfTexts } from '../../kit/texts/RowOfTexts'
import type { WordRecord } from '../../rules/course/courseRecords'
import { Appear } from './Appear'

/** Buttons don't grow with a tablet. */
const HIGHEST = 46

type Props = {
  /** The answers in the order shown, and as they were built: there each keeps its place. */
  options: readonly WordRecord[]
  given: readonly WordRecord[]
  children: (option: WordRecord, place: number) => ReactNode
}

/** Answers of the same size side by side. They come one after another. */
export function OptionRow({ options, given, children }: Props) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { maxHeight: HIGHEST * u }]}>
      <RowOfTexts>
        {options.map((option, place) => (
          <Appear key={given.indexOf(option)} delay={100 * place} style={styles.option}>
            {children(option, place)}
          </Appear>
        ))}
      </RowOfTexts>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: '1.2%' },
  option: { flex: 1 },
})
