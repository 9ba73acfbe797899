import { useEffect, useState } from 'react'
import type { Game } from '../../game/game'
import { Owner } from '../../platform/owner'

/** So often studying is paid, with so many XP. */
const STUDY_TICK = 100_000
const XP_A_TICK = 4
const FINGER = 8_000
const FINGER_FOR_BEGINNERS = 20_000
const PULSE = 10_000

type Hints = { showFinger?: true; showFingerForBeginners?: true; pulse?: true; clicked?: true; heldTwice?: true }

/** One stay at a study list: the time that is paid, and the hints that come with it. */
class StudyVisit extends Owner {
  private minutes = 0
  private clicks = 0
  private buttonPressed = 0

  constructor(
    private readonly game: Game,
    private readonly hint: (hints: Hints) => void,
  ) {
    super()
  }

  start(): void {
    this.ended = false
    this.every(STUDY_TICK, () => {
      this.minutes++
      this.clicks = 0
    })
    if (this.game.state.tutorialFirst === 2) {
      this.after(FINGER, () => this.hint({ showFinger: true }))
      this.after(FINGER_FOR_BEGINNERS, () => this.hint({ showFingerForBeginners: true }))
    }
    this.after(PULSE, () => this.hint({ pulse: true }))
  }

  /** The player is paid however the list is left. */
  checkXpGained(): void {
    this.end()
    const earned = XP_A_TICK * this.minutes
    this.minutes = 0
    if (!earned) return
    this.game.addXp(earned)
    this.game.setShowAwardsModal(`${earned} XP from studying`, 1_000)
  }

  /** A row was pressed. */
  addClick(): void {
    this.game.passTutorialStage(4)
    if (++this.clicks === 2) this.hint({ clicked: true })
  }

  /** A row was held for long: who does so twice has learnt it. */
  setButtonPressed(): void {
    if (++this.buttonPressed < 2) return
    this.game.setCustom('pressedPressAndHoldAnimation', true)
    this.hint({ heldTwice: true })
  }
}

export function useStudyVisit(game: Game): { visit: StudyVisit; hints: Hints } {
  const [hints, setHints] = useState<Hints>({})
  const [visit] = useState(() => new StudyVisit(game, more => setHints(known => ({ ...known, ...more }))))
  useEffect(() => {
    visit.start()
    return () => visit.checkXpGained()
  }, [visit])
  return { visit, hints }
}
