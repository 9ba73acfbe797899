import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Panel, TextField, useLayout } from '../../kit'
import { useKeyboard } from '../../platform/keyboard'
import { useOwner } from '../../platform/owner'
import { submitBookFix } from '../../requests/course'
import { languagesOf } from '../../rules/course/studyLanguages'
import { makeSentences } from '../../rules/course/wordFixes'
import { openerOf } from '../../rules/modalProps'
import { SubmitFixes } from './FixForm'
import { FixSummary } from './FixSummary'

const fromGame = props('modalProps', 'username', 'server', 'language', 'dateUpdatedBooks', 'hideModal')

/** Proposes another text or translation for a word of a book. */
function FixBookTranslation({ modalProps, username, server, language, dateUpdatedBooks, hideModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const isTyping = useKeyboard()
  const owner = useOwner()
  const { paragraph, i, ...word } = openerOf<'fixBookTranslation'>(modalProps)
  const [spanishFixed, setSpanish] = useState(word.translationSpanish)
  const [englishFixed, setEnglish] = useState(word.translationEnglish)
  const [comment, setComment] = useState('')
  const [loading, setLoading] = useState(false)

  const pressHandler = async () => {
    if (spanishFixed === word.translationSpanish && englishFixed === word.translationEnglish) {
      return alert('You must make a change to submit a fix.')
    }
    const sentenceContext = makeSentences(paragraph, word.wordIndex, spanishFixed, englishFixed)
    if (!sentenceContext) return alert('Error submitting fix.')
    const changes = { spanishFixed, englishFixed, sentenceContext, comment }
    setLoading(true)
    try {
      await submitBookFix(username, { ...word, ...changes, language, overallIndex: i, dateUpdated: dateUpdatedBooks }, server)
    } catch {
      // The player was told why, and can change what was written.
      return setLoading(false)
    }
    // Whoever has closed the form may look at something else by now.
    if (!owner.ended) hideModal()
    alert('Successfully submitted fix!')
  }

  const names = languagesOf(language)
  const plain = { autoCapitalize: 'none', autoCorrect: false } as const
  const box: ViewStyle = { padding: 2.4 * u, paddingBottom: 3.2 * u, gap: 2 * u }
  return (
    <View style={{ gap: 2.6 * u }}>
      {!isTyping && (
        <FixSummary facts={{ [names.study]: word.translationSpanish, [names.own]: word.translationEnglish, Title: word.title }} />
      )}
      <Panel kind="paper" style={box}>
        <View style={[styles.row, { gap: 2 * u }]}>
          <TextField
            {...plain}
            label={language}
            placeholder={language}
            value={spanishFixed}
            onChangeText={setSpanish}
            style={styles.field}
          />
          <TextField {...plain} label={names.own} value={englishFixed} onChangeText={setEnglish} style={styles.field} />
        </View>
        <TextField {...plain} label="Comment" placeholder="Comment" value={comment} onChangeText={setComment} />
      </Panel>
      <SubmitFixes isSending={loading} onPress={pressHandler} />
    </View>
  )
}

export default withGame(fromGame, FixBookTranslation)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, minWidth: 0 },
})
