/*
 * Checks that words written by other players are drawn or held back by the reader's settings,
 * wherever they can turn up. Each place is a modal with canned server answers, or a single piece
 * drawn inside a game. `reads` opens the place for one reader and searches the screen for the
 * shared text, and four readers are tried on each place.
 */
import { act, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import type { Game } from '../game/game'
import { GameContext } from '../game/withGame'
import type { MatchRecord } from '../rules/battles/battleRecords'
import type { ModalKey } from '../rules/screenKeys'
import { FighterColumn } from '../screens/arena/FighterColumn'
import { MatchCard } from '../screens/arena/MatchCard'
import { OpponentsMessage } from '../screens/battle/OpponentsMessage'
import { ClanOverview } from '../screens/clans/ClanOverview'
import { RacePanel } from '../screens/races/RacePanel'
import { noRace } from '../screens/races/raceState'
import type { State } from '../state/state'
import { openModal } from './testModal'

// Only getToken is replaced, the rest of the module stays real. Jest lifts this call above the
// imports, so the screens get the replaced function too.
jest.mock('../platform/identity', () => ({ ...jest.requireActual('../platform/identity'), getToken: async () => 'token' }))

/**
 * Every record below carries this text, so one search serves all places.
 */
const WORDS = 'Call me'
/**
 * The writer is Troll in each record, as author, sender, leader or attacker, so that blocking one
 * name covers them all.
 */
const said = { id: 1, username: 'Troll', message: WORDS, timestamp: 1, likes: 0, users_liked: false, current_beast: '{"img":"bull"}' }
const commented = { id: 1, author: 'Troll', beast: 'bull', title: 'Tip', comment: WORDS, likes: 0, users_liked: ',', timestamp: 1 }
const sent = { id: 1, from_username: 'Troll', to_username: 'Ada', message: WORDS, timestamp: 1 }
const spoken = [{ username: 'Troll', icon: 'bull', message: WORDS }]
const clan = { clan: 'Hawks', name: 'Hawks', leader: 'Troll', rating: 1500, slogan: WORDS }
/**
 * Troll is the attacker here and a_message is his, which is why the finished battle below is drawn
 * from the attacker's side.
 */
const match = { a_username: 'Troll', d_username: 'Ada', a_message: WORDS, winner: 'Ada', status: 'attacked', updated: 1 } as MatchRecord

/**
 * A place has either a modal or a piece. `by` names the setting that governs it: letters obey
 * showPrivateMessages, everything else showChat.
 */
type Place = { place: string; by?: 'letters'; modal?: [ModalKey, object?, object?]; piece?: ReactNode; state?: Partial<State> }
/**
 * The answer is five lists told apart by position: rooms(1) gives [[], [said], [], [], []]. With
 * the words in one list only, a chat that reads the wrong list shows nothing.
 */
const rooms = (room: number) => ({ 'get-messages-with-clan': [0, 1, 2, 3, 4].map(place => (place === room ? [said] : [])) })
const places: Place[] = [
  { place: 'the chat', modal: ['chat', {}, rooms(2)] },
  { place: 'the class', modal: ['chat', { class: 'owls' }, rooms(0)], state: { class: 'owls' } },
  { place: 'the clan', modal: ['chat', { clan: 'Hawks' }, rooms(1)], state: { clan: 'Hawks' } },
  { place: 'letters', by: 'letters', modal: ['messages'], state: { privateMessages: [sent] as never } },
  { place: 'comments on a word', modal: ['vocabInfo', { id: 'cw-1', spanish: 'uno', english: 'one' }, { 'get-comments': [commented] }] },
  { place: 'the latest comments', modal: ['recentComments', {}, { 'get-recent-comments': [commented] }] },
  { place: 'the slogan of any clan', modal: ['clanModal', { data: clan, memberRankings: [] }] },
  { place: 'a race that is over', modal: ['matchRecordModal', { item: { chat_array: spoken } }] },
  {
    place: 'a race',
    piece: (
      <RacePanel
        race={{ ...noRace, chatArray: spoken }}
        connection={{} as never}
        flow={{ answers: [], didFinish: false } as never}
        tabIndex={0}
        setTabIndex={() => {}}
        isTournament={false}
        watched={null}
      />
    ),
  },
  {
    place: 'the slogan of the own clan',
    piece: (
      <ClanOverview
        {...({ visit: { clan: 'Hawks', data: clan, admins: [], war: {} }, warDefenses: [], curBeast: {} } as never as Parameters<
          typeof ClanOverview
        >[0])}
      />
    ),
  },
  { place: 'a list of battles', piece: <MatchCard match={match} username="Ada" isPair={false} onPress={() => {}} /> },
  { place: 'a battle that is over', piece: <FighterColumn match={match} side="attacker" size={20} /> },
  { place: 'a battle', piece: <OpponentsMessage gameScreen="arenaBattleDefend" gameScreenProps={match as never} /> },
]

async function reads({ modal, piece, state }: Place, reader: Partial<State>): Promise<boolean> {
  // A piece brings no modal of its own. The help page is opened for it just to get a running game.
  const [key = 'helpPage' as ModalKey, props = {}, answers = {}] = modal ?? []
  // The reader is spread last, so the setting under test wins over the state of the place.
  const game: Game = await openModal(key, props as Record<string, unknown>, { showHelp: {}, ...state, ...reader }, answers as never)
  // This second render takes over `screen`, so the search below sees the piece and not the help
  // page.
  if (piece) render(<GameContext value={game}>{piece}</GameContext>)
  // Lets delayed drawing happen before the search; otherwise words that come late would count as
  // hidden.
  await act(() => jest.advanceTimersByTimeAsync(3000))
  // The pattern also finds the words inside a longer text, and queryAll gives an empty list where
  // getAll would throw.
  return screen.queryAllByText(new RegExp(WORDS)).length > 0
}

describe.each(places)('what others write in $place', place => {
  const [own, other] =
    place.by === 'letters' ? (['showPrivateMessages', 'showChat'] as const) : (['showChat', 'showPrivateMessages'] as const)
  // The first and third rows prove that the words do get drawn, so a hidden result is not just an
  // empty place. The third also catches a place that obeys the wrong setting. The blocked name is
  // in lower case while the writer is 'Troll', so the lookup has to bridge the case.
  it.each([
    { when: 'nothing is shut', reader: {}, isShown: true },
    { when: 'a parent has shut it', reader: { [own]: false }, isShown: false },
    { when: 'a parent has shut the rest', reader: { [other]: false }, isShown: true },
    { when: 'the writer is blocked', reader: { blockedUsers: { troll: true } }, isShown: false },
  ])('is shown when $when: $isShown', async ({ reader, isShown }) => {
    expect(await reads(place, reader)).toBe(isShown)
  })
})
