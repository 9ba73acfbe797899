/*
 * Shows a word with its translation above a scrolling list of sentences, in a window over the
 * screen. Whether it is shown and what it holds come in separately: showSentences opens and closes
 * it, while modalData fills it. Closing it by the backdrop or by the button only reports false to
 * the owner.
 */
import { FlatList, View, type ViewStyle } from 'react-native'
import { CloseButton, Label, look, MyModal, Panel, useLayout } from '../kit'
import { joinParts } from '../rules/wordKeys'
import type { WordSentences } from './rowPresses'
import { SentencesModalItem } from './SentencesModalItem'

/**
 * Without modalData the modal has no content, even when showSentences is true.
 */
type Props = { modalData?: WordSentences; showSentences: boolean; setShowSentences: (shown: boolean) => void }

/** Sentences in which a word stands. */
export function SentencesModal({ modalData, showSentences, setShowSentences }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  // Leaves modalData alone, so the window can keep its content while it zooms out.
  const close = () => setShowSentences(false)
  // The height is fixed because the list inside takes what the heading leaves (flex: 1) and
  // scrolls within it.
  const window: ViewStyle = {
    width: responsiveWidth(85),
    height: responsiveHeight(78),
    padding: 3 * u,
    gap: 2 * u,
    borderRadius: 3.4 * u,
    borderWidth: 0.9 * u,
    borderColor: look.ink,
    backgroundColor: look.frame,
  }
  // Sentences are keyed by their place, so two equal ones don't clash. A word without matches gets
  // an empty list.
  return (
    <MyModal isVisible={showSentences} onBackdropPress={close} animationIn="zoomIn" animationOut="zoomOut">
      {modalData && (
        <View style={window}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 2.4 * u, paddingRight: 6 * u }}>
            <Panel kind="pill" style={{ paddingHorizontal: 2.4 * u, paddingVertical: 1.2 * u }}>
              <Label size={4} weight={900}>
                {'Sentences'}
              </Label>
            </Panel>
            <Label size={4.6} lines={1}>
              <Label size={4.6} weight={900}>
                {joinParts(modalData.spanish)}
              </Label>
              {` - ${joinParts(modalData.english)}`}
            </Label>
          </View>
          <FlatList
            data={modalData.sentenceMatches ?? []}
            keyExtractor={(_, index) => String(index)}
            style={{ flex: 1, backgroundColor: look.white, borderRadius: 2 * u, borderWidth: 0.4 * u, borderColor: look.ink }}
            renderItem={({ item }) => <SentencesModalItem item={item} modalData={modalData} />}
          />
          <CloseButton onPress={close} style={{ position: 'absolute', right: -2.4 * u, top: -2.4 * u }} />
        </View>
      )}
    </MyModal>
  )
}
