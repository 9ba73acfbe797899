import { useContext, useReducer, useRef, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { useOwner } from '../../platform/owner'

/** The tables of a contest: the player's own, the class and the graduates. */
export const OWN = 0
export const CLASS = 1
export const GRADUATES = 2
export type Tab = typeof OWN | typeof CLASS | typeof GRADUATES
type List<Row> = readonly Row[] | 'failed'

/** The chosen table. Those beside the player's own are fetched when they are first looked at, and again after a failure. */
export function useContestTables<Row>() {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [tab, setTab] = useState<Tab>(game.state.classroomMode ? CLASS : OWN)
  /** One record for each round of the contest: what comes too late is put into an old one. */
  const lists = useRef<{ [Name in Tab]?: List<Row> }>({})
  const [, redraw] = useReducer((count: number) => count + 1, 0)

  const forget = () => {
    lists.current = {}
  }
  const show = (next: Tab, fetch: (tab: Tab) => Promise<readonly Row[]>) => {
    setTab(next)
    const known = lists.current
    if (next === OWN || Array.isArray(known[next])) return
    const keep = (list?: List<Row>) => {
      known[next] = list
      redraw()
    }
    keep(undefined)
    owner.reply(fetch(next)).then(keep, () => keep('failed'))
  }
  return { tab, list: lists.current[tab], select: setTab, show, forget }
}
