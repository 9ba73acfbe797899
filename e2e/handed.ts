import { offers } from '../src/rules/rewards/specialOffers'
import type { ModalKey } from '../src/rules/screenKeys'

/** What an opener must hand over for the modal to show anything. */
export const handed: { [Key in ModalKey]?: Record<string, unknown> } = {
  allBeasts: { small: true },
  allVocabPopup: { small: true },
  checkRewards: { small: true },
  chooseLanguageLevel: { small: true },
  home: { small: true },
  rewardPopUp: { small: true },
  trainingPopUp: { small: true },
  trapBeast: { small: true },
  upgradeTrap: { small: true },
  classCompetition: { class: '1' },
  clanWarMemberSettings: { item: { username: 'Walker' } },
  viewBossesClan: { clan: 'Walkers' },
  showOffer: { small: true, offer: offers[0] },
  vocabInfo: { id: 'cw-llave', spanish: 'la llave', english: 'the key' },
  fixMistake: { id: 'cw-llave', spanish: 'la llave', english: 'the key' },
  fixBookTranslation: { paragraph: [], title: 'A book', translationSpanish: 'la llave', translationEnglish: 'the key' },
  userProfile: { username: 'Marisol88' },
  exploreModal: { mapName: 'start' },
  chooseTile: { selectedPositions: [] },
  shareProfile: { userData: { username: 'Marisol88' } },
  nftSpirit: { small: true, details: { name: 'Ashpaw', rarity: 1, beast: 'wolf', attack: '5%', life: '5%', timestamp_seconds: 1 } },
  playAndLearnConfirmation: {
    small: true,
    attackInfo: { category: 'numbersFight', index: 0, currentGradeIndex: 0, beast: 'wolf', stars: 0 },
  },
}
