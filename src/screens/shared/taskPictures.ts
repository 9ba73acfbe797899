import type { PictureName } from '../../assets/pictures'
import { lookUp } from '../../rules/lookUp'

/** What a task is about, by the place that it leads to. */
const pictures: Record<string, PictureName> = {
  forest: 'icons/graduate',
  arena: 'icons/swords',
  home: 'icons/paw',
  exams: 'ui/home_page/exam',
  theLeague: 'ui/home_page/league',
  library: 'icons/books',
  town: 'ui/home_page/town',
  trapBeast: 'icons/trap',
  advanceAGrade: 'ui/home_page/institution-icon',
  speech: 'icons/microphone',
  suggestedVocab: 'icons/target',
  slowestVocab: 'icons/hourglass',
  worstVocab: 'icons/icon-practice',
  lastSeen: 'icons/calendar',
  wordData: 'icons/check',
  clanWars: 'ui/home_page/clan-wars',
  clanWarBosses: 'icons/shield',
  weeklyEvents: 'ui/home_page/weekly-events',
  verbathlon: 'icons/clock',
  rankings: 'icons/podium',
  brightwayRoad: 'ui/home_page/brightway_road',
  createAccount: 'icons/lock',
  rateApp: 'icons/star',
  userProfilePersonal: 'icons/share',
  shareToFacebook: 'icons/globe',
  shareWithFriend: 'icons/people',
}

export const pictureOfTask = (leadsTo = ''): PictureName => lookUp(pictures, leadsTo) ?? 'ui/home_page/quest'
