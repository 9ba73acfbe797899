import { racePlaces } from '../src/rules/contests/raceRecords'
import { offers } from '../src/rules/rewards/specialOffers'
import type { ModalKey } from '../src/rules/screenKeys'

const names = ['Marisol88', 'Nightowl42', 'Sanne.v', 'Kiwi_Jo', 'Paulinha', 'Ilse94', 'Noor_A', 'Maple_Mia', 'Dario_F', 'Teodor_N']
const kinds = ['tiger', 'griffin', 'bear', 'wolf', 'lion', 'unicorn', 'gorilla', 'yeti', 'bull', 'cougar']
const fighter = (img: string, level: number) => JSON.stringify({ id: level, img, name: img, level, won: 4 * level })
/** The ten best, with `score` in the fields that the windows of results read. */
const best = JSON.stringify(
  names.map((username, place) => {
    const score = 1_620 - place * 23
    return {
      rank: place + 1,
      username,
      beast: fighter(kinds[place]!, 60 - place),
      rating: score,
      m_challenges_won: score,
      weekly_wins: score,
      correct: score,
    }
  }),
)
const day = 86_400_000
const season = { season: 24, top_ten: best, date_beginning: Date.now() - 30 * day, date_ending: Date.now() }
const prizes = JSON.stringify([
  { key: '1st', reward: 'points', amount: 20 },
  { key: '2nd', reward: 'points', amount: 15 },
  { key: '3rd', reward: 'points', amount: 10 },
  { key: '4th-5th', reward: 'coins', amount: 500 },
  { key: '6th-10th', reward: 'coins', amount: 200 },
])
const attack = { a_username: 'Nightowl42', a_img: 'griffin', a_level: 61, a_rating: 1_597, d_username: 'Marisol88', d_img: 'tiger' }

const cheers = names.slice(0, 4).map((username, place) => ({ username, icon: kinds[place], message: 'Good race!' }))
const race = {
  name: 'Sunday Sprint',
  type: 'verbathlonF',
  vocab: 'verbs',
  grade: 4,
  questions: 20,
  winner: names[0],
  ...Object.fromEntries(
    racePlaces.flatMap((place, index) => [
      [place, names[index]],
      [`${place}_time`, 31 + 2.4 * index],
    ]),
  ),
}

/** What was answered wrong in the battle of the moment. */
export const missed = [
  ['the key', 'la llave', 'la clave'],
  ['to forget', 'olvidar', 'olvidir'],
  ['the neighbour', 'el vecino', 'el vacío'],
  ['slowly', 'despacio', 'espacio'],
  ['the spoon', 'la cuchara', 'el cuchillo'],
].map(([correctEnglish = '', correctSpanish = '', incorrectSpanish = '']) => ({ correctEnglish, correctSpanish, incorrectSpanish }))

/** What an opener must hand over for the modal to show anything. */
export const handed: { [Key in ModalKey]?: Record<string, unknown> } = {
  allBeasts: { small: true },
  allVocabPopup: { small: true, hiddenGrade: 6, vocab: 3_593 },
  arenaDefenseModal: { defense: { ...attack, d_level: 58, d_rating: 1_620, timestamp: Date.now() / 1_000, expiration: null } },
  arenaResults: { ...season, rewards: { '1st': 2_000, '2nd': 1_500, '3rd': 1_000, '4th-5th': 500, '6th-10th': 200 } },
  weeklyEventsResults: { ...season, type: 'totalCorrect', rewards: prizes },
  monthlyEventsResults: { ...season, type: 'challengesWon', rewards: prizes },
  onlineRewards: { arenaRank: { rank: 4, reward: 60 }, theLeagueRank: { rank: 12, reward: 30 } },
  clanModal: { data: { name: 'The Quiet Quills' } },
  warHistory: { clan: 'The Quiet Quills' },
  classPlacement: { classObj: { name: '4', class_initial: 'W', class_color: '#2f7fc4', class_mascot: 'wolf' } },
  setBeastSlot: { beast: { id: 3, img: 'gorilla', name: 'Kong', level: 46 } },
  checkRewards: {
    small: true,
    title: 'Daily Rewards',
    rewards: ['1st', '2nd', '3rd', '4th-10th'].map((name, place) => ({ name, rewards: { type: 'coins', amount: 400 - 100 * place } })),
  },
  chooseLanguageLevel: { small: true },
  home: { small: true },
  rewardPopUp: { small: true },
  trainingPopUp: { small: true },
  trapBeast: { small: true },
  upgradeTrap: { small: true },
  classCompetition: { class: '1' },
  matchRecordModal: { item: { ...race, chat_array: cheers } },
  tournamentResultList: {
    data: ['letters', 'verbs', 'numbers'].map((vocab, id) => ({ ...race, id, vocab, chat_array: JSON.stringify(cheers) })),
    isCustom: true,
  },
  clanWarMemberSettings: {
    item: { username: 'Marisol88', beast: fighter('tiger', 62), cw_wins: 35, cw_losses: 16, wins: 207, losses: 73, rating: 1_285 },
  },
  viewBossesClan: { clan: 'The Quiet Quills', rank: 2, total: 96.4 },
  showOffer: { small: true, offer: offers[0] },
  vocabInfo: { id: 'cw-llave', spanish: 'la llave', english: 'the key' },
  fixMistake: { id: 'cw-llave', spanish: 'la llave', english: 'the key', type: 'words', grade: 3 },
  fixBookTranslation: { paragraph: [], title: 'A book', translationSpanish: 'la llave', translationEnglish: 'the key' },
  userProfile: { username: 'Marisol88' },
  exploreModal: { mapName: 'start' },
  chooseTile: { selectedPositions: [] },
  shareProfile: {
    userData: {
      username: 'Marisol88',
      grade: 'L257',
      clan: 'The Quiet Quills',
      beast: fighter('tiger', 62),
      slot_1: fighter('griffin', 58),
      slot_2: fighter('wolf', 54),
      questions_answered_correctly: 50_305,
      words_mastered: 3_593,
      longest_streak: 214,
      beast_dex: 52,
      likes: 170,
      date_created: Date.now() - 700 * day,
      rating: 1_285,
      wins: 207,
      losses: 73,
      cw_wins: 35,
      cw_losses: 16,
      global_rank: 1,
      arena_rank: 5,
      class_rank: 1,
      login_streak: 57,
      weekly_event_wins: 4,
      exam_wins: 4,
      league_wins: 7,
    },
  },
  nftSpirit: {
    small: true,
    details: { name: 'Ashpaw', language: 'Spanish', rarity: 1, beast: 'wolf', attack: '5%', life: '5%', timestamp_seconds: 1 },
  },
  playAndLearnConfirmation: {
    small: true,
    attackInfo: { category: 'numbersFight', index: 0, currentGradeIndex: 0, beast: 'wolf', stars: 0 },
  },
}
