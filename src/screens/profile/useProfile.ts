import { useRef, useState } from 'react'
import type { GameView } from '../../game/withGame'
import { alert } from '../../kit'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { messageOf } from '../../requests/ask'
import { getUserProfile } from '../../requests/players'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { openerOf } from '../../rules/modalProps'
import { isSamePlayer } from '../../rules/social/userNames'
import { mainKindOf, profileOfRow, withOwnProgress } from './readProfile'

type Given = Pick<GameView, 'modalProps' | 'language' | 'server' | 'username' | 'setCustom' | 'setAchievements'>

/** The reason when nobody has the name. */
const NOBODY = 'user_not_found'

/** The profile on the screen, in one of its player's courses, and the way to others. */
export function useProfile({ modalProps, language, server, username, setCustom, setAchievements }: Given) {
  const opener = openerOf<'userProfile'>(modalProps)
  const owner = useOwner()
  const [course, setCourse] = useState(opener.languageSelected ?? language)
  const [profile, setProfile] = useState<Partial<ProfileRecord> | undefined>(
    () => opener.userData ?? (opener.item && profileOfRow(opener.item)),
  )
  const [isSearching, setSearching] = useState(false)
  const [isMissing, setMissing] = useState(false)
  const [hasNoAnswer, setNoAnswer] = useState(false)
  const notFound = `Username not found in this language. (${course})`
  /** The courses of the shown player that were read so far. */
  const known = useRef(new Map<string, ProfileRecord>())
  /** Whom and what the player waits for: an answer about anything else comes too late. */
  const wanted = useRef({ name: opener.username ?? '', course })

  const countOwn = (found: ProfileRecord) => {
    setAchievements('weeklyEventsWon', found.weekly_event_wins ?? 0, true)
    setAchievements('examEventsWon', found.exam_wins ?? 0, true)
    setAchievements('leagueEventsWon', found.league_wins ?? 0, true)
    setAchievements('likes', found.likes ?? 0, true)
    setAchievements('cw_wins', found.cw_wins ?? 0, true)
  }
  const show = (found: ProfileRecord, from: string) => {
    const isOwn = from === language && isSamePlayer(found.username, username)
    const isRowOwn = isOwn && isSamePlayer(opener.username, username)
    const shown = isRowOwn && opener.item ? withOwnProgress(found, opener.item) : found
    known.current.set(from, shown)
    setProfile(shown)
    if (isOwn) countOwn(found)
  }

  const load = async (from: string) => {
    const asked = { name: wanted.current.name, course: from }
    wanted.current = asked
    setMissing(false)
    setNoAnswer(false)
    try {
      const found = await owner.reply(getUserProfile(from, server, asked.name))
      if (wanted.current === asked) show(found, from)
    } catch (error) {
      // What is there stays as it is. But a mention may name nobody: there is nothing to ask for again.
      if (messageOf(error) === NOBODY) setMissing(true)
      else setNoAnswer(true)
    }
  }
  const setLanguage = (next: string) => {
    if (next === course) return
    setCourse(next)
    setSearching(false)
    const read = known.current.get(next)
    setProfile(read)
    if (read) wanted.current = { name: wanted.current.name, course: next }
    else void load(next)
  }

  /** Shows another player. Tells whether there is one. */
  const search = async (name: string): Promise<boolean> => {
    const before = wanted.current
    setSearching(true)
    try {
      const found = await owner.reply(getUserProfile(course, server, name))
      if (wanted.current !== before) return false
      wanted.current = { name, course }
      known.current.clear()
      // Whatever opens from here leads back to this player.
      setCustom('modalProps', {
        ...opener,
        username: name,
        img: mainKindOf(found),
        item: undefined,
        userData: found,
        languageSelected: course,
      })
      show(found, course)
      return true
    } catch (error) {
      // Any other reason has been told.
      if (messageOf(error) === NOBODY) alert(notFound)
      return false
    } finally {
      setSearching(false)
    }
  }

  useAtOpening(() => {
    if (!opener.userData) void load(course)
  })
  const tryAgain = hasNoAnswer ? () => void load(course) : undefined
  return { opener, profile, notFound: isMissing && notFound, tryAgain, course, setLanguage, search, isSearching }
}
