import { useState } from 'react'
import { View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, CornerButton, colors, Label, look, Panel, useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { useKeyboard } from '../../platform/keyboard'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { submitVocabFix } from '../../requests/course'
import { languagesOf } from '../../rules/course/studyLanguages'
import { joinParts } from '../../rules/course/wordKeys'
import { openerOf } from '../../rules/modalProps'
import { FixList, FixRow, FixText, SubmitFixes } from './FixForm'
import { FixSummary } from './FixSummary'
import { type Draft, draftOf, findFault, formKindOf, makeFix } from './vocabFix'

const fromGame = props('modalProps', 'username', 'server', 'language', 'dateUpdatedVocab', 'showModal', 'hideModal')

/** Proposes a correction of an item of the course. Until it has arrived, nothing that was typed is lost. */
function FixMistake({ modalProps, username, server, language, dateUpdatedVocab, showModal, hideModal }: Props<typeof fromGame>) {
  const { u, responsiveHeight } = useLayout()
  const isTyping = useKeyboard()
  const owner = useOwner()
  const item = openerOf<'fixMistake'>(modalProps)
  const kind = formKindOf(item)
  const names = languagesOf(language)
  const [draft, setDraft] = useState(() => draftOf(item))
  const [comment, setComment] = useState('')
  const [isSending, setSending] = useState(false)
  const change = (part: Partial<Draft>) => setDraft(before => ({ ...before, ...part }))

  useAtOpening(() => {
    const { lastIncorrect, lastType, pairs = [], type } = item
    if (lastType !== 'voice' || !lastIncorrect || kind !== 'word' || type === 'letters') return
    alert(
      'Speech Incorrect Found',
      `Your last speech incorrect on this item was ${lastIncorrect}. If your pronounciation on this item was correct, select autofill, otherwise select cancel.`,
      [
        { text: 'Cancel', cancels: true },
        { text: 'Auto fill', onPress: () => change({ pairs: [...pairs, lastIncorrect.toLowerCase().trim()] }) },
      ],
    )
  })

  const submit = async () => {
    const fault = findFault(item, draft, names.study)
    if (fault) return alert(fault)
    setSending(true)
    try {
      await submitVocabFix(username, { ...makeFix(item, draft), language, dateUpdated: dateUpdatedVocab, comment }, server)
    } catch {
      // The player has been told why.
      return setSending(false)
    }
    // Whoever has closed the form may look at something else by now.
    if (!owner.ended) hideModal()
    alert('Successfully submitted fix!')
  }

  const { spanish2, english2, translated, options, type = '', grade = '' } = item
  const form = { draft, change, names }
  return (
    <>
      <CornerButton sign="back" onPress={() => showModal('vocabInfo', { ...item })} style={{ left: 5 * u, top: 4.6 * u }} />
      <FadingScroll isForm style={{ marginTop: 3.8 * u }} contentStyle={{ gap: u }}>
        {!isTyping && (
          <FixSummary
            facts={{
              [names.study]: kind === 'grammar' ? [item.spanish].flat().join(', ') : joinParts(item.spanish),
              [`${names.study}2`]: spanish2,
              [names.own]: joinParts(item.english),
              [`${names.own}2`]: english2,
              Translated: translated,
              Options: options && (typeof options === 'string' ? options : options.join(', ')),
            }}
            notes={[`Type: ${type}`, `Grade: ${grade}`]}
          />
        )}
        <Panel
          kind="paper"
          style={{ padding: 1.6 * u, paddingBottom: 2.4 * u, gap: 1.2 * u, marginTop: isTyping ? -responsiveHeight(9) : 0 }}
        >
          {kind === 'word' && <WordForm {...form} own={item.pairs?.length ?? 0} />}
          {kind === 'sentences' && <SentenceForm {...form} />}
          {kind === 'grammar' && <GrammarForm {...form} />}
          <FixRow help="comment" language={names.study}>
            <FixText label="Comment" value={comment} onChange={setComment} />
          </FixRow>
        </Panel>
        <SubmitFixes isSending={isSending} onPress={submit} />
      </FadingScroll>
    </>
  )
}

export default withGame(fromGame, FixMistake)

type FormProps = { draft: Draft; change: (part: Partial<Draft>) => void; names: { study: string; own: string } }

function WordForm({ draft, change, names, own }: FormProps & { /** So many pairs belong to the item already. */ own: number }) {
  const { spanish2, english2, pairs = [] } = draft
  const removePair = () => {
    if (pairs.length > own) change({ pairs: pairs.slice(0, -1) })
    else alert('You cannot delete pairs that have already been added.')
  }
  return (
    <>
      <FixRow help="SpanishEnglish" language={names.study}>
        <FixText label={names.study} value={joinParts(draft.spanish)} onChange={spanish => change({ spanish })} />
        <FixText label={names.own} value={joinParts(draft.english)} onChange={english => change({ english })} />
      </FixRow>
      {(spanish2 !== undefined || english2 !== undefined) && (
        <FixRow help="Spanish2English2" language={names.study}>
          {spanish2 !== undefined && <FixText label={`${names.study} 2`} value={spanish2} onChange={text => change({ spanish2: text })} />}
          {english2 !== undefined && <FixText label={`${names.own} 2`} value={english2} onChange={text => change({ english2: text })} />}
        </FixRow>
      )}
      <FixRow
        help="pairs"
        language={names.study}
        onAdd={() => change({ pairs: [...pairs, ''] })}
        onRemove={pairs.length > 0 ? removePair : undefined}
        empty={pairs.length === 0 && 'Pairs'}
      >
        <FixList label="Pair" texts={pairs} onChange={texts => change({ pairs: texts })} />
      </FixRow>
    </>
  )
}

function SentenceForm({ draft, change, names }: FormProps) {
  const { options, alt = [] } = draft
  const addAlt = () => change({ alt: [...alt, Array.from(draft.spanish, () => '')] })
  return (
    <>
      <FixRow help="spanishSentences" language={names.study}>
        <FixList label={names.study} texts={draft.spanish} onChange={spanish => change({ spanish })} />
      </FixRow>
      <FixRow help="englishSentences" language={names.study}>
        <FixList label={names.own} texts={draft.english} onChange={english => change({ english })} />
      </FixRow>
      <FixRow help="options" language={names.study} onAdd={() => options && change({ options: [...options, ''] })}>
        <FixList label="Option" texts={options ?? []} onChange={texts => change({ options: texts })} />
      </FixRow>
      {(alt.length > 0 ? alt : [[]]).map((order, place) => (
        <FixRow
          // biome-ignore lint/suspicious/noArrayIndexKey: they are only added at the end.
          key={place}
          help="altOption"
          language={names.study}
          onAdd={place >= alt.length - 1 ? addAlt : undefined}
          empty={alt.length === 0 && 'Alternates'}
        >
          <FixList
            label="Alternate"
            texts={order}
            onChange={texts => change({ alt: alt.map((one, at) => (at === place ? texts : one)) })}
          />
        </FixRow>
      ))}
    </>
  )
}

function GrammarForm({ draft, change, names }: FormProps) {
  const { u } = useLayout()
  return (
    <>
      <View style={{ flexDirection: 'row', paddingLeft: 12 * u }}>
        <Label size={3.6} weight={900} color={colors.darkGreen} style={{ width: '25%' }}>
          {'Answer'}
        </Label>
        <Label size={3.6} weight={900} color={look.ink}>
          {'Options'}
        </Label>
      </View>
      <FixRow help="grammarAnswers" language={names.study}>
        <FixList label="Answer" texts={draft.spanish} onChange={spanish => change({ spanish })} firstColor="rgb(15, 142, 24)" />
      </FixRow>
      <FixRow help="translated" language={names.study}>
        <FixText label="Question" value={joinParts(draft.english)} onChange={english => change({ english })} />
      </FixRow>
      <FixRow help="translated" language={names.study}>
        <FixText label="Translation" value={draft.translated ?? ''} onChange={translated => change({ translated })} />
      </FixRow>
    </>
  )
}
