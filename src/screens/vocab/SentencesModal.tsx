import { FlatList } from 'react-native'
import { Frame, Label, look, Panel, PopUp, useLayout } from '../../kit'
import { written } from '../../questions/written'
import { joinParts } from '../../rules/course/wordKeys'
import type { WordSentences } from './rowPresses'
import { SentencesModalItem } from './SentencesModalItem'

type Props = { modalData?: WordSentences; showSentences: boolean; setShowSentences: (shown: boolean) => void }

/** Sentences in which a word stands. */
export function SentencesModal({ modalData, showSentences, setShowSentences }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const close = () => setShowSentences(false)
  return (
    <PopUp isVisible={showSentences} onBackdropPress={close} animationIn="zoomIn" animationOut="zoomOut">
      {modalData && (
        <Frame
          title="Sentences"
          ground="library"
          onClose={close}
          style={{ width: responsiveWidth(85), height: responsiveHeight(84), marginTop: responsiveHeight(5) }}
          contentStyle={{ gap: 1.6 * u }}
        >
          <Panel kind="navy" style={{ paddingVertical: u, paddingHorizontal: 2 * u }}>
            <Label verbatim size={4.6} lines={1} align="center">
              <Label pieces={written(joinParts(modalData.spanish))} size={4.6} weight={900} />
              {` - ${joinParts(modalData.english)}`}
            </Label>
          </Panel>
          <FlatList
            data={modalData.sentenceMatches ?? []}
            keyExtractor={(_, index) => String(index)}
            style={{ flex: 1, backgroundColor: look.white, borderRadius: 2 * u, borderWidth: 0.4 * u, borderColor: look.ink }}
            renderItem={({ item }) => <SentencesModalItem item={item} modalData={modalData} />}
          />
        </Frame>
      )}
    </PopUp>
  )
}
