import { useContext, useRef, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { Refusal, whyFailed } from '../../requests/ask'
import { examResult, getExamData, getSpecificExamUsers, hasGrades, type LoadedExam, sendJoin } from '../../requests/exams'
import { SECOND } from '../../rules/clock'
import { type ExamHeader, type ExamUserRow, orderUsers, organizeClassUsers } from '../../rules/contests/exams'
import { GRADUATE } from '../../rules/course/grades'
import { CLASS, GRADUATES, OWN, type Tab, useContestTables } from '../shared/useContestTables'

export type Table = readonly (ExamUserRow | ExamHeader)[]

const TIME_LIMIT = 20 * SECOND

/** The running exam, its tables, and the way through it. */
export function useExam() {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [exam, setExam] = useState<LoadedExam | 'failed'>()
  const { tab, list, show, forget } = useContestTables<Table[number]>()
  const isJoining = useRef(false)

  const getExamsData = () => {
    setExam(undefined)
    forget()
    const { grade, username } = game.state
    owner.reply(getExamData(game.state, { grade, username })).then(
      loaded => {
        // The last exam's reward can be collected until the next one begins.
        if (loaded.taking && game.state.examsRewardCollected) game.setRewards(false, false, 'exams')
        setExam(loaded)
        const next = game.state.classroomMode ? CLASS : tab === GRADUATES && !hasGrades(loaded) ? OWN : tab
        show(next, fetchTable(loaded))
      },
      () => setExam('failed'),
    )
  }

  const fetchTable =
    ({ isWeekly }: LoadedExam) =>
    async (name: Tab): Promise<Table> => {
      const { state } = game
      if (name === CLASS) return organizeClassUsers(await getSpecificExamUsers(state, 'all', state.class), isWeekly)
      return orderUsers(await getSpecificExamUsers(state, GRADUATE))
    }
  const tabPressHandler = (next: Tab) => exam && exam !== 'failed' && show(next, fetchTable(exam))

  /** A second press waits for the first one's answer. */
  const joinExam = async () => {
    if (isJoining.current) return
    isJoining.current = true
    const { username, class: className, grade } = game.state
    game.setCustom('animateExams', false)
    try {
      await owner.reply(sendJoin(game.state, { username, className, grade }))
      game.setExamStarted(true)
    } catch (error) {
      if (error instanceof Refusal && error.status === 401) {
        alert('Already attacked or disconneected during attack.')
        game.setExamStarted(true)
      } else alert(whyFailed(error, 'Connect to internet to begin playing. You will only need internet to choose your username.'))
    } finally {
      isJoining.current = false
    }
  }

  const leaveExam = () => {
    game.setExamStarted(false)
    getExamsData()
  }

  /** Fails when there is no answer in time. A later one ends the exam all the same. */
  const updateExam = async (percent: number, seconds: number): Promise<void> => {
    if (!exam || exam === 'failed') return
    const stored = game.handIn(examResult(exam, percent, seconds, game.state.username)).then(isFirst => {
      if (isFirst && !owner.ended) leaveExam()
    })
    await Promise.race([stored, new Promise((_, fail) => owner.after(TIME_LIMIT, () => fail(new Error('Request timed out'))))])
  }

  useAtOpening(() => {
    getExamsData()
    return () => game.setExamStarted(false)
  })

  const table = exam && exam !== 'failed' && tab === OWN ? exam.users : list
  return { exam, tab, table, getExamsData, tabPressHandler, joinExam, leaveExam, updateExam }
}
