/*
 * Holds the texts of the help pages as plain data: each key is a page, and each page is a list of
 * paragraphs in reading order. Nearly all of it is fixed text. The exception is the weekly event
 * schedule, whose UTC times are turned into the device's local weekday and hour and spread into
 * the Verbathlon page as ordinary paragraphs. That happens once, while the module loads, so the
 * clock functions and the tables above the pages have to be ready before the pages are built.
 */
import { DAY, HOUR, MINUTE, now } from '../clock'
import type { ModalKey } from '../screenKeys'

/** One paragraph: `bold` leads in, and stands alone as a heading. `modalKey` adds a link after the text. */
export type HelpParagraph = {
  /**
   * In the pages below it ends with a blank when a text follows, because the two are separate
   * strings and would otherwise run together. Blanks at the start mark a point that belongs under
   * the one before it, as in "  Qualifiers: " below "Verbathlon: ".
   */
  bold?: string
  /**
   * Left out in a paragraph that is only a heading, such as "Class Competitions", so code that
   * reads it must expect undefined.
   */
  text?: string
  /**
   * The type admits just this one value. A paragraph without it keeps the default alignment.
   */
  textAlign?: 'center'
  /**
   * Typed by the list of screen keys, so a misspelt key fails when the types are checked and not
   * when a player presses the link.
   */
  modalKey?: ModalKey
  /**
   * The values are unknown to the type checker, which therefore can't tell whether they suit the
   * chosen `modalKey`. Whoever sets them has to check that by hand.
   */
  modalProps?: Record<string, unknown>
  linkText?: string
  text2?: string
}

/**
 * The position is the number that `getDay` and `getUTCDay` give, 0 for Sunday to 6 for Saturday,
 * and the schedule counts in the same way. Starting the list with Monday would shift every printed
 * day by one. The names are English whatever the language of the device.
 */
const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']

/** A time of every week, given in UTC, as the device's clock shows it: "Monday at 10:00 PM". */
function formatDate(weekday: number, time: string): string {
  // "22:00" becomes 22 and 0. The defaults stand in for a piece that is missing, so "18" would
  // count as 18:00. They don't catch a piece that isn't a number: that gives NaN, and with it an
  // invalid date whose weekday can't be looked up.
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  // Whole days since 1970, counted in UTC. Rounding down drops the time of day, so that `today *
  // DAY` is the last midnight in UTC and the hours of the event can be added to it.
  const today = Math.floor(now() / DAY)
  // Moves from today to the wanted weekday of the same UTC week, Sunday to Saturday, then adds the
  // time. If today is day 20000, a Friday (5), Monday (1) is 20000 + 1 - 5 = 19996. The result may
  // lie in the past, which does no harm because only weekday and time are printed. The weekday of
  // today must come from `getUTCDay`: at midnight UTC a device five hours behind still has
  // Thursday (4), and `getDay` would turn the Monday into a Tuesday.
  const date = new Date((today + weekday - new Date(today * DAY).getUTCDay()) * DAY + hour * HOUR + minute * MINUTE)
  // Read from the local clock and not taken from `minute`, because some time zones are off by half
  // an hour: 22:00 UTC is 3:30 at UTC+5:30. The padding turns 0 into "00".
  const minutes = String(date.getMinutes()).padStart(2, '0')
  // Day and hour both come from the shifted date, since the time zone can move an event into
  // another day: Monday 22:00 UTC is "Tuesday at 12:00 AM" at UTC+2 and "Monday at 5:00 PM" at
  // UTC-5. The remainder turns 13 into 1, but also 0 and 12 into 0, which `|| 12` shows as 12.
  // Hours below 12 are AM, so midnight is 12 AM and noon 12 PM.
  return `${weekdays[date.getDay()]} at ${date.getHours() % 12 || 12}:${minutes} ${date.getHours() < 12 ? 'AM' : 'PM'}`
}

/**
 * Weekdays and times are in UTC, and the rows appear on the page in this order. The final has
 * weekday 0, so its computed date comes before that of Day 1 in the same week. This doesn't show,
 * as no date is printed. The Verbathlon page also says in words that there are six days of
 * qualifiers and then a final, so a change here needs a change there. East of Greenwich the late
 * rows can fall on the next day: from UTC+2 on for 22:00, from UTC+6 on for 18:00.
 */
const schedule: readonly [label: string, weekday: number, time: string][] = [
  ['Day 1', 1, '22:00'],
  ['Day 2', 2, '22:00'],
  ['Day 3', 3, '22:00'],
  ['Day 4', 4, '22:00'],
  ['Day 5', 5, '22:00'],
  ['Day 6', 6, '18:00'],
  ['Final', 0, '18:00'],
]

/**
 * `satisfies` checks each paragraph but keeps the exact page names in the type, so asking for a
 * page that doesn't exist is a type error. An annotation with `Record<string, ...>` would lose
 * that. The schedule times are worked out when this object is created and stay as they are until
 * the module loads again, even if the device changes its time zone meanwhile. Numbers in the
 * texts, such as the 5 minutes for a missing finalist, are plain words here and don't follow the
 * rules of the game by themselves.
 */
export const helpPages = {
  help: [
    {
      text: 'This is the main menu. Every road starts here, and signs tell you when something needs you: an attack to defend or a prize to collect.',
    },
    { text: 'Some areas stay closed until your beast has reached a certain level.' },
    { text: 'Each area has a help page of its own. Press the question mark there.' },
    { bold: 'Play & Learn: ', text: 'The heart of the game. Study, practice in battles, unlock new vocabulary and move up.' },
    { bold: 'Battle Online: ', text: 'Everything that you play against other students.' },
    { bold: 'Library: ', text: 'Read books, and tap any word to see what it means.' },
  ],
  helpBattleOnline: [
    { text: 'Here you compete against other students.' },
    {
      text: 'There are several ways to compete. With the classroom switch a mode is only for your class; without it, it is open to everybody.',
    },
    { text: 'A sign shows when you have an attack to defend or when a new challenge has begun.' },
    { text: 'In the rankings you see where you stand.' },
  ],
  helpTown: [
    { text: 'Run your errands in town, and earn points on the way.' },
    { bold: 'Trader: ', text: 'Pays coins for potions, traps, food, points and collars that you can spare.' },
    { bold: 'Chests: ', text: 'There are two. One opens every hour, the other after every 5 battles won.' },
    { bold: 'Business: ', text: 'Your shop makes coins. Collect them every 8 to 12 hours, and buy upgrades to earn more.' },
    { bold: 'Lyss and Liam: ', text: 'Answer the questions of these two for a reward.' },
  ],
  helpExams: [
    { bold: '1) Prizes: ', text: 'Every other day an exam is sent to everybody. The best result wins.' },
    {
      bold: '2) Questions: ',
      text: 'They come from the whole game. The more vocabulary you have unlocked, the better your chances.',
    },
  ],
  helpVerbathlon: [
    { bold: 'Verbathlon: ', text: 'A competition that runs every week, with qualifiers, finals and medals for your country.' },
    {
      bold: '  Qualifiers: ',
      text: 'They are held once a day, six days a week. Your place brings points, and after six days the 10 best are in the final. You need a beast of level 70, the highest there is.',
    },
    {
      bold: '  Finals: ',
      text: 'The 10 players with the most points race for three medals. A finalist who is still missing after 5 minutes is replaced by an observer, the best of the qualifiers first.',
    },
    {
      bold: '    Alternates: ',
      text: 'So if you came close, watch the final. When a finalist leaves or does not come within 5 minutes, you may race.',
    },
    { bold: '  Event schedule: ', text: 'These times are in your own time zone.' },
    ...schedule.map(([label, weekday, time]) => ({ bold: `    ${label}: `, text: formatDate(weekday, time) })),
    { bold: '  Medal rankings: ', text: 'Your medals count for your country. You can change it in the options.' },
    {
      bold: '  World records: ',
      text: 'The best time ever run in a qualifier or a final. Custom matches and tournaments do not count.',
    },
    { bold: 'Create room: ', text: 'Open a room for up to 10 racers. Others may watch. Every player can do this.' },
    { bold: 'Join room: ', text: 'Enter the name of a room that somebody has opened.' },
    { bold: 'Observer mode: ', text: 'Press the name of a racer during a match to see, live, which questions that racer answers.' },
  ],
  helpPlayAndLearn: [
    { bold: 'Play: ', text: 'Press the play button, and the game chooses what comes next.' },
    {
      bold: '   Unlock vocabulary: ',
      text: 'With enough stars the teachers will fight you. Beat them all to reach the next grade and its new words.',
    },
    { bold: '   Change the difficulty: ', text: 'Raise or lower the stars beside the play button.' },
    { bold: '   Choose a section: ', text: 'Tap any section to work on just that one.' },
    {
      bold: 'Trap & Explore: ',
      text: 'Look for wild beasts and trap them. The trap appears in battle once the life of a wild beast is below 20 %.',
    },
    { bold: 'Training: ', text: 'Practice what you find hard, at your own speed.' },
    { bold: 'Rewards: ', text: 'You collect them throughout the game and with your stars.' },
    { bold: 'Brightway Pack: ', text: 'Harder words and sentences, for graduates of the Institution.' },
    { bold: 'Speech Road: ', text: 'Practice speaking and win prizes, once you have graduated.' },
  ],
  helpTheLeague: [
    { text: 'Everybody faces the same seven beasts. The stronger your own beasts are, the easier it gets.' },
    {
      text: 'The questions come from the whole game, so you may meet words that you have not unlocked yet. Move up in the Institution to know more of them.',
    },
  ],
  helpLibrary: [
    { text: 'Learn words where they live, and test how well you understand them.' },
    { text: 'Every new grade brings new books and new questions.' },
    {
      bold: 'Tap to translate: ',
      text: 'Tap a word to see what it means. Each book comes with three or four questions. The answers are in it, and they bring rewards.',
    },
    { bold: 'Read daily: ', text: 'Reading earns points and counts for your daily challenges.' },
  ],
  helpInstitution: [
    { bold: 'Advance: ', text: 'Beat all three teachers of a grade, and the story goes on.' },
    { bold: 'New vocabulary: ', text: 'Every grade teaches you new words.' },
    { bold: 'New books: ', text: 'Every grade puts new books on the shelves of the library.' },
    { bold: 'The Director: ', text: 'Talks only to graduates. But without the Director there is no way home.' },
  ],
  createMapsHelp: [
    { bold: 'Select a tile: ', text: 'Press it two or three times, and the tile chooser opens. You can select several tiles first.' },
    { bold: 'Select many tiles: ', text: 'Press, hold and drag to the bottom right. This selects a whole square, or lets go of it.' },
    {
      bold: 'Place several tiles at once: ',
      text: 'Turn on "Multi" in the tile chooser. Pick the tiles in order, first down, then from left to right, and hold the last one.',
    },
    { bold: 'Three levels: ', text: 'A map has a bottom, a first and a second level. Each is drawn below the next.' },
    { bold: 'Bottom level: ', text: 'The ground. Floor tiles go there by themselves. You find them under the tab "Tiles".' },
    { bold: 'First level: ', text: 'Above the ground and below the hero. Set the switch at the top right to 1.' },
    { bold: 'Second level: ', text: 'Above everything, even the hero. Set the switch to 2.' },
    {
      bold: 'Create a map: ',
      text: 'Open the menu and press "New Map". Give it a name, and choose "Normal" for outdoors or "House" for indoors.',
    },
    { bold: 'Save: ', text: 'Open the menu, press "Save Map" and then "Save". The map is kept on the server under its name.' },
    { bold: 'Load: ', text: 'Type the name of a saved map and press Load.' },
    { bold: 'Leave the editor: ', text: '"Leave Editor Map" takes you back to where you were. Save first!' },
    {
      bold: 'Test and send: ',
      text: 'Walk through your map, then send its name to our support address by email. If it joins the game, you win a prize.',
    },
    {
      bold: 'Back to the normal map: ',
      text: 'Press and hold "Go" beside "go to beginning" for 2 seconds. This takes you back to the very beginning.',
    },
  ],
  helpStudyAndPractice: [
    { text: 'Earn points here to level up your beast.' },
    {
      text: 'Choose a training level: harder beasts bring more experience. Then choose a category. You can look through its words before the battle.',
    },
    {
      text: 'A right answer is an attack. Answer fast to attack sooner and to earn extra points. You may drink up to 2 health potions in a battle.',
    },
    {
      bold: 'Favorites: ',
      text: 'Tick the categories that you like, and one of them is chosen at random when you enter. Without favorites the game suggests one.',
    },
    { bold: 'Tip: ', text: 'Press a category twice to play it at once.' },
  ],
  rankings: [
    { bold: 'Class Competitions', textAlign: 'center' },
    { bold: 'Daily & Weekly: ', text: 'Classmates compete for prizes. Every correct answer counts.' },
    {
      bold: 'Class Cup: ',
      text: 'At the end of the week the class with the most correct answers wins, and all its members are rewarded. The numbers are renewed every 30 minutes.',
    },
    { bold: 'Ranking', textAlign: 'center' },
    { bold: 'Top 100: ', text: 'The 100 players with the most correct answers of all time are listed here.' },
  ],
  helpHome: [
    { text: 'Spend the points that you have collected to level up your beast.' },
    { text: 'Give it a collar to make it stronger.' },
    { text: 'Any beast that you have found can become your main beast.' },
    { text: 'Your XP, grade, coins, traps and potions are here at a glance.' },
    { bold: 'Titles: ', text: 'Each title that you hold makes your main beast stronger.' },
  ],
  helpCabinLeft: [
    { bold: 'Attack: ', text: 'How hard your beast hits. Points, a better collar and loyalty raise it.' },
    { bold: 'Speed: ', text: 'How soon your beast attacks. Points, a better collar and loyalty raise it.' },
    { bold: 'Life: ', text: 'How much your beast can take. Points, a better collar and loyalty raise it.' },
    { bold: 'Loyalty: ', text: 'Feed your beast once an hour, and it will be loyal.' },
    { bold: 'Battle wins: ', text: 'Won battles raise the rank of your beast, and each rank adds life and attack.' },
    { bold: 'Spirit: ', text: 'Adds a part of the attack and life that your beast has by itself.' },
    { bold: 'Titles: ', text: 'Each title that you hold makes your beast stronger.' },
  ],
  helpCabinRight: [
    { bold: 'Points: ', text: 'Level up your beast with them.' },
    { bold: 'Coins: ', text: 'You pay with them almost everywhere. Your shop and a long login streak bring the most.' },
    { bold: 'Potions: ', text: 'They restore life in battle, twice in each.' },
    { bold: 'Food: ', text: 'A beast that is fed becomes loyal.' },
  ],
  helpVocab: [
    { bold: 'See the answer: ', text: 'Hold an item down.' },
    { bold: 'Battle vocabulary: ', text: 'The green or red bar below a section adds its words to your battles or takes them out.' },
    {
      bold: 'Unlock vocabulary: ',
      text: 'Beat the three teachers of a grade. After graduation, beat 25 levels. The Brightway packs are larger.',
    },
    { bold: 'Statistics: ', text: 'Press the % box on the left of an item.' },
    { bold: 'Information and comments: ', text: 'Press the I on the right of an item.' },
    { bold: 'In a sentence: ', text: 'Press the S on the right of an item.' },
    { bold: 'Corrections: ', text: 'Have you found a mistake? Press the I, then the wrench.' },
  ],
  helpTrapBeasts: [
    { bold: 'The map: ', text: 'It shows where you can trap each beast. The icon beside a name tells how rare it is.' },
    { bold: 'More areas to explore: ', text: 'Beat teachers of the Institution and the legendary beasts of Brightway Road.' },
    { bold: 'More traps: ', text: 'You get them in the store, in competitions and from chests. One super chest in 3 holds a trap.' },
  ],
  helpClanWars: [
    { bold: 'Join a clan: ', text: 'Find a clan that you like and ask to join.' },
    { bold: 'Get accepted: ', text: 'An admin of the clan has to let you in.' },
    { bold: 'Enter the lineup: ', text: 'Only members in the lineup fight.' },
    { bold: 'War: ', text: 'Your clan fights against other clans.' },
    { bold: 'Results: ', text: 'The clan that wins the most matches wins the war. If it is a tie, the number of battles won decides.' },
    { bold: 'Phases: ', text: 'First the clans set their lineups.' },
    { text: 'Then comes the defense phase: you have a day to defend yourself against your opponent in the arena.' },
    {
      bold: 'Promote: ',
      text: 'A promoted member becomes an admin. Admins and leaders can remove members and set lineups, but only admins can promote.',
    },
    { text: '--------------------' },
    { bold: 'Boss battles: ', text: 'Every week 7 bosses wait for you, and each tests another skill. You have one attack a day.' },
    {
      bold: 'Rewards: ',
      text: 'You are rewarded for finishing all 7 attacks of the week, and again if your clan is among the best 3 in the world: 300, 200 and 100.',
    },
  ],
  helpBrightway: [
    { bold: 'Season: ', text: 'The track has two rows of rewards. Both are open to every player.' },
    { bold: 'Quests: ', text: 'Finish the quests of the season and play well online to get more rewards.' },
  ],
  helpTournaments: [
    {
      bold: 'Phases: ',
      text: 'You can join during the first 24 hours. Then 6 days follow, with one round a day: 12 hours to attack and 12 hours to defend.',
    },
    {
      bold: 'Next league: ',
      text: 'The best 4 of a tournament with 64 players move up, the best 2 of one with 32, and only the winner of one with 16.',
    },
    { bold: 'Rewards: ', text: 'The best 4 find their rewards in a message.' },
  ],
  helpSuperChests: [
    { bold: 'What is inside? ', text: 'Perhaps a spirit, or something else that is rare and strong.' },
    { bold: 'Where do I get one? ', text: 'From your daily quests, and by moving up in the game.' },
    { bold: 'The biggest prizes: ', text: 'Legendary spirits, The Ultimate Collar, Unicorn Horn Spiked Collar, Dragon, Golden Pegasus.' },
  ],
} satisfies Record<string, readonly HelpParagraph[]>
