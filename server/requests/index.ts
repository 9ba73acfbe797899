import { removeChallenge, submitAttack, submitDefense, submitStartAttack, submitStartDefense } from './arenaBattles'
import {
  getArenaDefenses,
  getArenaHallOfFame,
  getArenaRankings,
  getAttacks,
  getMatchList,
  getTournamentAttacksDefenses,
  getUnseenAttacks,
  getWarAttacksDefenses,
  joinArena,
} from './arenaTables'
import { getBrightwaySeason, getMonthlyEvent, getWeeklyEvent } from './calendar'
import { getMessagesWithClan, likeChatMessage, postMessage, postNews } from './chat'
import { getBossesClans, getBossesMembers, getBossesPhaseAndMembers, updateBossResult } from './clanBosses'
import {
  acceptRequestToJoin,
  createClan,
  demoteMember,
  getClanData,
  getClanRankings,
  getMemberRankings,
  getOnlyClanData,
  kickMember,
  leaveCurrentClan,
  promoteMember,
  rejectRequestToJoin,
  requestToJoin,
  updateReadyForClanwar,
} from './clans'
import {
  getAllClanWars,
  getClanWarSeasons,
  getCurrentClanWar,
  getCurrentWars,
  getLastClanWar,
  getSpecificClanWar,
  setWarRewardCollected,
  submitLineup,
} from './clanWars'
import {
  createClass,
  deleteClass,
  getAdminUsername,
  getClassCompetitionTotals,
  getUserClass,
  joinClass,
  placeInClass,
  postClassMilestone,
} from './classes'
import { createComment, createCommentResponse, editComment, getComments, getRecentComments, likeComment } from './comments'
import { getLanguageVocab, submitBookFix, submitVocabFix } from './course'
import {
  changeTournamentPositions,
  createCustomTournament,
  getCustomTournaments,
  joinCustomTournament,
  setTournamentMatchWinner,
  setTournamentNickname,
  startCustomTournament,
} from './customTournaments'
import { getMonthlyEventLeaderboard, getWeeklyEventRankings, submitTotalCorrect, updateMonthlyLeaderboard } from './events'
import { getExamData, getSpecificExamUsers, joinExam, updateExam } from './exams'
import { translateHelp } from './help'
import { getLeagueData, getSpecificLeagueUsers, joinLeague, updateLeagueAttack } from './league'
import { logErrorEvent, logNewUserEvent } from './logs'
import { loadMap, saveMap } from './maps'
import { collectMessageReward, getPrivateMessages, getSentMessages, postPrivateMessage, setDeletedForUser } from './messages'
import { deleteUser, doesUserExist, getLanguages, getUserProfile, getUserRankingData } from './players'
import { getTournamentResultList } from './raceResults'
import type { RequestRow } from './request'
import { getLastArenaSeason, getLastMonthsResults, getLastWeeksResults, getRanks } from './results'
import { getRemoteRewards, sendRewards } from './rewards'
import { getUserData, getUserWithLogin, newUser, updateUser } from './savedGames'
import { getNftRewards, openSuperChest } from './superChests'
import { addUserToTournament, getAllTournaments, getTournamentsData, getTournamentUsers } from './tournaments'
import { fetchVerbathlonMatch, getCycleEventsAndPlayers, getMedalRankings, insertQualifierPlayer } from './verbathlon'

/** Every request that the game makes, by its name in the address. */
export const requests: Record<string, RequestRow> = {
  'new-user': newUser,
  'update-user': updateUser,
  'does-user-exist': doesUserExist,
  'get-user-with-login': getUserWithLogin,
  'get-user-data': getUserData,
  'get-languages': getLanguages,
  'delete-user': deleteUser,
  'get-language-vocab': getLanguageVocab,
  'get-remote-rewards': getRemoteRewards,
  'send-rewards': sendRewards,
  'get-user-profile': getUserProfile,
  'get-user-ranking-data': getUserRankingData,
  'submit-vocab-fix': submitVocabFix,
  'submit-book-fix': submitBookFix,
  'translate-help': translateHelp,
  'save-map': saveMap,
  'load-map': loadMap,
  'log-new-user-event': logNewUserEvent,
  'log-error-event': logErrorEvent,

  'get-weekly-event': getWeeklyEvent,
  'get-monthly-event': getMonthlyEvent,
  'get-brightway-season': getBrightwaySeason,
  'submit-total-correct': submitTotalCorrect,
  'update-monthly-leaderboard': updateMonthlyLeaderboard,
  'get-weekly-event-rankings': getWeeklyEventRankings,
  'get-monthly-event-leaderboard': getMonthlyEventLeaderboard,
  'get-last-weeks-results': getLastWeeksResults,
  'get-last-months-results': getLastMonthsResults,
  'get-last-arena-season': getLastArenaSeason,
  'get-ranks': getRanks,
  'get-nft-rewards': getNftRewards,
  'open-super-chest': openSuperChest,
  'get-exam-data': getExamData,
  'join-exam': joinExam,
  'update-exam': updateExam,
  'get-specific-exam-users': getSpecificExamUsers,
  'get-league-data': getLeagueData,
  'join-league': joinLeague,
  'update-league-attack': updateLeagueAttack,
  'get-specific-league-users': getSpecificLeagueUsers,

  'get-tournament-result-list': getTournamentResultList,

  'create-class': createClass,
  'join-class': joinClass,
  'delete-class': deleteClass,
  'get-admin-username': getAdminUsername,
  'get-user-class': getUserClass,
  'place-in-class': placeInClass,
  'get-class-competition-totals': getClassCompetitionTotals,
  'post-class-milestone': postClassMilestone,

  'get-arena-defenses': getArenaDefenses,
  'get-arena-rankings': getArenaRankings,
  'join-arena': joinArena,
  'get-attacks': getAttacks,
  'get-match-list': getMatchList,
  'get-unseen-attacks': getUnseenAttacks,
  'get-war-attacks-defenses': getWarAttacksDefenses,
  'get-tournament-attacks-defenses': getTournamentAttacksDefenses,
  'get-arena-hall-of-fame': getArenaHallOfFame,
  'submit-start-attack': submitStartAttack,
  'submit-attack': submitAttack,
  'submit-start-defense': submitStartDefense,
  'submit-defense': submitDefense,
  'remove-challenge': removeChallenge,

  'create-clan': createClan,
  'get-clan-data': getClanData,
  'get-clan-rankings': getClanRankings,
  'get-only-clan-data': getOnlyClanData,
  'get-member-rankings': getMemberRankings,
  'leave-current-clan': leaveCurrentClan,
  'request-to-join': requestToJoin,
  'accept-request-to-join': acceptRequestToJoin,
  'reject-request-to-join': rejectRequestToJoin,
  'promote-member': promoteMember,
  'demote-member': demoteMember,
  'kick-member': kickMember,
  'update-ready-for-clanwar': updateReadyForClanwar,
  'submit-lineup': submitLineup,
  'get-current-clan-war': getCurrentClanWar,
  'get-last-clan-war': getLastClanWar,
  'get-all-clan-wars': getAllClanWars,
  'get-specific-clan-war': getSpecificClanWar,
  'get-current-wars': getCurrentWars,
  'set-war-reward-collected': setWarRewardCollected,
  'get-clan-war-seasons': getClanWarSeasons,
  'get-bosses-phase-and-members': getBossesPhaseAndMembers,
  'get-bosses-clans': getBossesClans,
  'get-bosses-members': getBossesMembers,
  'update-boss-result': updateBossResult,

  'get-tournaments-data': getTournamentsData,
  'add-user-to-tournament': addUserToTournament,
  'get-tournament-users': getTournamentUsers,
  'get-all-tournaments': getAllTournaments,
  'get-cycle-events-and-players': getCycleEventsAndPlayers,
  'insert-qualifier-player': insertQualifierPlayer,
  'get-medal-rankings': getMedalRankings,
  'fetch-verbathlon-match': fetchVerbathlonMatch,
  'get-custom-tournaments': getCustomTournaments,
  'create-custom-tournament': createCustomTournament,
  'join-custom-tournament': joinCustomTournament,
  'start-custom-tournament': startCustomTournament,
  'change-tournament-positions': changeTournamentPositions,
  'set-tournament-nickname': setTournamentNickname,
  'set-tournament-match-winner': setTournamentMatchWinner,

  'get-messages-with-clan': getMessagesWithClan,
  'post-message': postMessage,
  'like-chat-message': likeChatMessage,
  'post-news': postNews,
  'post-private-message': postPrivateMessage,
  'get-private-messages': getPrivateMessages,
  'get-sent-messages': getSentMessages,
  'set-deleted-for-user': setDeletedForUser,
  'collect-message-reward': collectMessageReward,

  'create-comment': createComment,
  'get-comments': getComments,
  'create-comment-response': createCommentResponse,
  'edit-comment': editComment,
  'like-comment': likeComment,
  'get-recent-comments': getRecentComments,
}
