/*
 * Holds the state of two windows, one for the figures of an item and one for its sentences. A row
 * calls an opener, which stores the content and raises the flag; the caller must render `windows`
 * for either to appear.
 */
import { type ReactNode, useState } from 'react'
import { ItemMastery } from './ItemMastery'
import type { RowEvents, WordSentences } from './rowPresses'
import type { WordFigures } from './rowTexts'
import { SentencesModal } from './SentencesModal'

/** The windows of an item, and what opens them. */
export function useItemWindows(): Pick<RowEvents, 'showFigures' | 'showSentences'> & { windows: ReactNode } {
  const [figures, setFigures] = useState<WordFigures>()
  const [showModal, setShowModal] = useState(false)
  const [sentences, setSentences] = useState<WordSentences>()
  const [showSentences, setShowSentences] = useState(false)
  return {
    showFigures: next => {
      // Content and visibility are kept apart: closing only lowers the flag, and the content stays
      // until the next item replaces it.
      setFigures(next)
      setShowModal(true)
    },
    showSentences: next => {
      setSentences(next)
      setShowSentences(true)
    },
    windows: (
      <>
        <ItemMastery modalData={figures} showModal={showModal} setShowModal={setShowModal} />
        <SentencesModal modalData={sentences} showSentences={showSentences} setShowSentences={setShowSentences} />
      </>
    ),
  }
}
