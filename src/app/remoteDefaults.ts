/*
 * Builds the default values for the remote store: texts and switches under flat keys. The steps of
 * the walkthrough are kept as a plain list and turned into numbered keys when the module loads,
 * then merged with the entries written out by hand. The support address comes from the environment
 * if it is set there, and is also exported by itself.
 */
import type { RemoteStore } from './remote'

/**
 * The position in this list makes the key, counted from 1: 'You were attacked online!' has index 6
 * and becomes walkthrough_7. A text put in the middle or taken out therefore shifts the key of
 * each one after it.
 */
const walkthrough = [
  'This is where you study and practice. Go to Play & Learn to begin!',
  'Study the list. You will meet these words in battle.\n\nPress "Ready?" when you are done.',
  'Points make your beast stronger. Spend them here to level it up!',
  'Your beast got stronger!\n\nFeed it to win its loyalty. A loyal beast has more life and hits harder.',
  'Choose a book here. Every grade brings new ones.\n\nAnswer the questions about a book to win rewards.',
  'Now get accepted into the Institution. Your beast has to reach level 5 first.\n\nPlay & Learn is the best place to earn points.',
  'You were attacked online! Press here to defend yourself.',
  'Now it is your turn to attack. Your opponent has 24 hours to defend.',
  'Your attacks are being collected.\n\nThe life of your enemy drops once we know how fast they answer the same questions.',
  'This is an online battle, and your attacker has already answered. Answer correctly, and faster!',
  'You were faster! That is why your beast attacked.',
  'Your opponent was faster, so their beast attacked.',
  'That was not right, so your beast did not attack.',
  'With a trap you can catch a wild beast.\n\nFirst pick an area to explore.',
  'You explored a new area! Go there and catch a beast.',
  'Your new beast joined your line-up!\n\nKeep studying and upgrading until you graduate.',
]

/** Where players write when something is wrong. */
export const supportEmail = process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@quillmere.example'

/**
 * Every value is a string, the switches too. The text 'false' is truthy, so a switch has to be
 * compared with 'true' or 'false' and not tested directly. overview_left_text ends in an open 'in
 * ' with its space, so that a word can follow it.
 */
export const remoteDefaults: RemoteStore = {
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
