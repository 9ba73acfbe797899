import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Panel, useLayout, useTexts } from '../../kit'
import type { ShowModal } from '../../rules/modalProps'
import type { HelpParagraph } from '../../rules/texts/helpPages'
import { type HelpPicture, HelpSign } from './HelpSign'

export type HelpEntry = HelpParagraph & { picture?: HelpPicture }
type Props = {
  entries: readonly HelpEntry[]
  /** For entries that lead to another modal. */
  showModal?: ShowModal
  /** The texts are interface texts, which have a translation of their own. */
  isInterface?: boolean
}

const isCard = ({ picture, bold, text }: HelpEntry) => !!picture || !!(bold && text)
/** Short ones without a picture, as the days of a schedule, stand closer. */
const columnsOf = ({ picture }: HelpEntry) => (picture ? 2 : 4)

/** Entries of one kind share their lines. */
function linesOf(entries: readonly HelpEntry[]): HelpEntry[][] {
  const lines: HelpEntry[][] = []
  for (const entry of entries) {
    const last = lines.at(-1)
    const first = last?.[0]
    const fits = first && isCard(first) && isCard(entry) && !first.picture === !entry.picture
    if (last && fits && last.length < columnsOf(entry)) last.push(entry)
    else lines.push([entry])
  }
  return lines
}

/** What a help page explains: cards with the picture of a button or a thing, between headings and plain sentences. */
export function HelpEntries({ entries, showModal, isInterface }: Props) {
  const { u } = useLayout()
  return linesOf(entries).map((line, place) => (
    <View
      // biome-ignore lint/suspicious/noArrayIndexKey: entries keep their places
      key={place}
      style={[styles.row, { gap: 1.6 * u }]}
    >
      {line.map((entry, column) =>
        isCard(entry) ? (
          <Card
            // biome-ignore lint/suspicious/noArrayIndexKey: entries keep their places
            key={column}
            place={2 * place + column}
            entry={entry}
            showModal={showModal}
            isInterface={isInterface}
          />
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries keep their places
          <Sentence key={column} entry={entry} isInterface={isInterface} />
        ),
      )}
    </View>
  ))
}

type CardProps = Omit<Props, 'entries'> & { entry: HelpEntry; place: number }

function Card({ entry, place, showModal, isInterface }: CardProps) {
  const { u } = useLayout()
  const { picture, bold, text, modalKey, modalProps, linkText, text2 } = entry
  const card: ViewStyle = {
    gap: 2 * u,
    paddingVertical: 1.2 * u,
    paddingLeft: 1.4 * u,
    paddingRight: 2 * u,
    minHeight: picture ? 13 * u : undefined,
  }
  return (
    <Panel kind="paper" style={[styles.row, styles.card, card]}>
      {!!picture && <HelpSign name={picture} place={place} />}
      <View style={[styles.words, { gap: 0.3 * u }]}>
        {!!bold && (
          <Label verbatim size={4.2} weight={900} color={look.ink}>
            {bold.trim().replace(/\s*[:：]$/, '')}
          </Label>
        )}
        <Label verbatim={!isInterface} size={bold ? 3.3 : 3.5} color={look.soft}>
          {bold ? text : <Begun text={text} isInterface={isInterface} />}
          {modalKey && (
            <Label verbatim size={3.5} weight={900} color="#2b59ba" onPress={() => showModal?.(modalKey, modalProps)}>
              {linkText}
            </Label>
          )}
          {modalKey && text2}
        </Label>
      </View>
    </Panel>
  )
}

/** Without a title the first sentence leads the eye. */
function Begun({ text = '', isInterface }: { text?: string; isInterface?: boolean }) {
  const whole = useTexts()(isInterface ? text : '') || text
  const end = whole.search(/[.!?。！？](\s|$)/) + 1 || whole.length
  return (
    <>
      <Label verbatim size={3.5} weight={900} color={look.ink}>
        {whole.slice(0, end)}
      </Label>
      {whole.slice(end)}
    </>
  )
}

/** A heading, an introduction, or a line of dashes between two subjects. */
export function Sentence({ entry: { bold, text, textAlign }, isInterface }: { entry: HelpEntry; isInterface?: boolean }) {
  const { u } = useLayout()
  if (text && /^-+$/.test(text))
    return <View style={[styles.words, styles.line, { height: 0.6 * u, marginVertical: u, borderRadius: u }]} />
  return (
    <View style={[styles.words, textAlign === 'center' && styles.middle]}>
      <Panel kind="night" style={{ paddingHorizontal: 2 * u, paddingVertical: 0.9 * u }}>
        <Label verbatim={!isInterface} size={bold ? 4.4 : 3.6} weight={bold ? 900 : 700} align={textAlign}>
          {bold}
          {text}
        </Label>
      </Panel>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  card: { flex: 1, alignItems: 'center' },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  middle: { alignItems: 'center' },
  line: { backgroundColor: look.ink, opacity: 0.3 },
})
