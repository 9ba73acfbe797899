/*
 * Gathers the built-in values of the remote settings: the walkthrough, the texts of the course
 * overview and a few switches. The walkthrough is written as a plain list and gets its numbered
 * keys when the record is built. The support address and the tutorial opponent are constants of
 * their own that also go into the record, so code that imports them and code that reads the
 * defaults get the same value. The address comes from the environment if one is set there.
 */
import type { RemoteStore } from '../platform/remote'

/** Where players write when something is wrong. */
export const supportEmail = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@quillmere.example'

/** The player whose recorded attack teaches newcomers to defend themselves in the arena. */
export const tutorialArenaOpponent = 'Tollan7'

/**
 * The position makes the key: the first text becomes `walkthrough_1`, the sixteenth
 * `walkthrough_16`. A text put in or taken out in the middle shifts the keys of all that follow,
 * so that a screen asking for a number would get its neighbour's text.
 */
const walkthrough = [
  'Here is where you study and practice what you learned.\n\nGo to Play & Learn to begin.',
  "Make sure you study the list, these are what you will be battling with.\n\nWhen you finish studying, click 'Ready?' to begin.",
  'You use points to level up your beast.',
  'Congratulations! Your beast got stronger.\n\nYour beast is probably hungry, try feeding it. This will build loyalty, life and attack.',
  'This is where you select a book to read. You get new books every time you advance a grade.\n\nThen, you can answer questions about the books for rewards.',
  'Now go get accepted into the institution!\n\nYou need a level 5 beast to enter, so make sure to level up your beast with points. The best way to get points is in Play & Learn.',
  'You have been attacked in online PvP!\n\nClick here to defend the attack.',
  'Now try attacking somebody.\n\nThey will have 24 hours to defend your attack.',
  "You are compiling your attacks to send.\n\nThe enemy's health will not go down until we know their times on the same vocabulary.",
  `You are now in an online battle!\n\nYou have been attacked by ${tutorialArenaOpponent}.\n\nTo attack, you must answer correctly before ${tutorialArenaOpponent} does.`,
  `You answered faster than ${tutorialArenaOpponent}!\n\nYour beast attacked for this round.`,
  'He attacked faster than you!\n\nHis beast attacked for this round.',
  'You answered incorrect!\n\nYour beast could not attack.',
  'Now that you have a trap, you can trap a new beast!\n\nBut first, pick an area of the map to explore.',
  'Great job! You and your beast explored a new part of the map.\n\nGo there and catch one of the beasts.',
  'Your new beast joined your lineup!\n\nKeep studying and upgrading until you graduate.',
]

/**
 * Switches are kept as text, and 'false' is a truthy string: compare it with 'true' instead of
 * testing it directly. Spaces at the end, as in `overview_left_text`, belong to the value. A key
 * written below the walkthrough would win over one of the same name from the list.
 */
export const remoteDefaults: RemoteStore = {
  tutorial_arena_opponent: tutorialArenaOpponent,
  create_user_subtext: 'Get Addicted to Learning',
  support_email: supportEmail,
  ...Object.fromEntries(walkthrough.map((text, step) => [`walkthrough_${step + 1}`, text])),
  overview_title: 'Course Overview',
  overview_left_header: 'You Will Learn',
  overview_left_text: 'Reading, listening, speaking and writing in ',
  overview_box1_title: '8000+',
  overview_box1_text: 'Vocabulary, grammar & sentences.',
  overview_box2_title: '25+',
  overview_box2_text: 'Books with click to translate.',
  overview_right_box1_title: 'Learn Faster: ',
  overview_right_box1_text: 'With the motivation from online play against friends.',
  overview_right_box2_title: 'Learn Better: ',
  overview_right_box2_text: 'Comprehend vocabulary in a fraction of a second.',
  overview_right_box3_title: 'Get Fluent: ',
  overview_right_box3_text: 'By simply having fun & getting addicted to the game.',
  overview_right_last_line: 'Ages: 5 - 75',
  dynamic_xp_levels: 'true',
  alternate_main_screen_2: 'false',
  alternate_goal: 'true',
  difficultyTests: 'all',
  show_alternate_starting_character: 'false',
}
