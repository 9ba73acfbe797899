import { Frame, Label, Panel, PopUp, useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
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
          style={{ width: responsiveWidth(85), maxHeight: responsiveHeight(84), marginTop: responsiveHeight(5) }}
          contentStyle={{ gap: 1.6 * u }}
        >
          <Panel kind="navy" style={{ paddingVertical: u, paddingHorizontal: 2 * u }}>
            <Label verbatim size={4.6} lines={1} align="center">
              <Label pieces={written(joinParts(modalData.spanish))} size={4.6} weight={900} />
              {` - ${joinParts(modalData.english)}`}
            </Label>
          </Panel>
          <FadingScroll contentStyle={{ gap: 1.2 * u }}>
            {modalData.sentenceMatches?.map((item, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they stand as they are.
              <SentencesModalItem key={place} item={item} modalData={modalData} />
            ))}
          </FadingScroll>
        </Frame>
      )}
    </PopUp>
  )
}
