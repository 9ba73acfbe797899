/*
 * Turns compact rows of text and bonuses into the title records that the game reads, grouped by
 * how a title is won. A row passes through a small builder that names its columns and adds the
 * type shared by its group. Titles with one step keep plain values, while tiered ones hold
 * parallel lists in which one place stands for one tier. The lists are built once, as the module
 * loads, so the builders and rows, being constants, have to stand above the lists that use them.
 * No builder sets the `index` that `sortTitles` reads to pick a tier.
 */
import type { BonusValue } from '../values'
import type { TitleRecord } from './questRecords'

/**
 * All titles. Every value is meant as it stands, also where a text and its threshold differ or a first tier gives more
 * than a later one. The form of a bonus decides how it counts: see `getTitlesObj`.
 */

type Row = [id: string, title: string, requirements: string, attack: BonusValue, life: BonusValue]

/**
 * Takes the type first and the row second, so that `single('leader')` can go straight into `map`;
 * the inner function reads the row alone and ignores the place that `map` passes along. Without a
 * type, the spread adds nothing and the record has no `type` key at all, rather than one holding
 * undefined. The bonuses are copied in the form they have in the row, number or text, because
 * `sortTitles` weighs those forms differently.
 */
const single =
  (type?: TitleRecord['type']) =>
  ([id, title, requirements, attack, life]: Row): TitleRecord => ({ title, requirements, attack, life, ...(type && { type }), id })

/**
 * These go through `single()` and so carry no type. The form of a bonus matters as much as its
 * size: by the rules of `sortTitles`, 16 and 1000 are worth 16/8 + 1000/360, rounded to 2 + 3 = 5,
 * while the texts '30' and '2000' are worth 30/6 + 2000/260, rounded to 5 + 8 = 13. Putting quotes
 * around a number, or taking them off, therefore changes both the worth and the rank of the title.
 * A percentage counts as it is, so '2%' and '3%' make 5.
 */
const feats: Row[] = [
  ['first_week_correct', 'Heart of a Hero', 'Get 10,000 correct in the first week', '2%', '2%'],
  ['first_day_correct', 'Off to the Races', 'Get 2,500 correct on the first day', '2%', '2%'],
  ['first_week_correct_hard', 'Spirit of a Champion', 'Get 100,000 correct in the first week', '3%', '4%'],
  ['graduate_institution_first_week', 'Institution Wizard', 'Graduate from the Institution in the first week', '2%', '2%'],
  ['graduate_institution_first_day', 'Language Genius', 'Graduate from the Institution in the first day', '4%', '4%'],
  ['get_high_arena_rating_fast', 'Unlimited Potential', 'Get a 1600 rating in the Arena with 45 days from starting', '2%', '3%'],
  [
    'defeat_user_in_arena_higher',
    'Big Game Hunter',
    'Perfectly defeat somebody 30 levels above you in the arena (Cannot be attacker)',
    16,
    1000,
  ],
  [
    'defeat_user_in_arena_much_higher',
    'Colossal Game Hunter',
    'Perfectly defeat somebody 60 levels above you in the arena (Cannot be attacker)',
    32,
    2000,
  ],
  ['money_bags_title', 'Money Bag$', 'Buy the most expensive title in the game', '30', '2000'],
  ['all_star_title', 'All Star ⭐', 'Get 3 stars on every beast in every Institution grade.', '15b', '900b'],
]

/**
 * Full rows, since each title has its own wording and bonus, unlike the weekly and monthly events
 * below, which share a pattern. All three groups are joined in `oneTimeTitles` before the type
 * 'competition_winner' is added, so a row placed here gets that type without naming it. The three
 * clan season titles are separate records with separate ids, worth 3, 4 and 8 by the sum of their
 * percentages.
 */
const championships: Row[] = [
  ['gold_tournament_winner', 'World Champion', 'Win a Gold League Tournament', '4%', '5%'],
  ['silver_tournament_winner', 'Regional Champion', 'Win a Silver League Tournament', '2%', '2%'],
  ['clan_season_winner', 'Clan War Champion', 'Win a Clan War season championship', '1%', '2%'],
  ['clan_season_winner_admin', 'Top General', 'Help lead your clan to a Clan War season championship as an admin', '2%', '2%'],
  ['clan_season_winner_leader', 'Ultimate Leader', 'Lead your clan to a Clan War season championship', '4%', '4%'],
  ['clan_bosses_winner', 'Clan Bosses Boss', 'Win a Clan Bosses Event', '2%', '1%'],
]

/**
 * The bonus columns are missing because each of these gets '1%' for both when `oneTimeTitles` is
 * built, which makes a worth of 2. An event that should give something else needs a full row in
 * `championships`. The ending `_weekly` keeps the ids apart from those of the monthly events:
 * `theLeague_weekly` and `theLeague` are two titles.
 */
const weeklyEvents: [id: string, title: string, requirements: string][] = [
  ['evenArena_weekly', 'Even Arena Victor', 'Finish an Even Arena weekly event ranked number 1'],
  ['exams_weekly', 'Exam Battle Victor', 'Finish an Exam weekly event ranked number 1'],
  ['theLeague_weekly', 'Boss Royale Victor', 'Finish a League weekly event ranked number 1'],
  ['totalCorrect_weekly', 'Correct Cup Victor', 'Finish a Correct Cup weekly event ranked number 1'],
]

/**
 * Both texts are made from the event's name, so it has to read well in either sentence. The row
 * for 'likes' becomes 'Like Festival Winner' with the requirement 'Win the Like Festival monthly
 * event'. The bonus is '1%' for attack and life, as with the weekly events. The ids follow no
 * common ending, and 'likes' is also the id of a title in `leaderTitles`, so an id is only unique
 * together with its list.
 */
const monthlyEvents: [id: string, event: string][] = [
  ['brightwayBattles', 'BW Battle Showdown'],
  ['challengesWon', 'BW Challenge Cup'],
  ['clanWarBattlesWon', 'War Legend'],
  ['timesFeedingBeast', 'Beast Feast'],
  ['correctCup', 'Correct Cup'],
  ['exams', 'Exam Battle'],
  ['trainingModeCorrect', 'Training Nerdathon'],
  ['battlesWon', 'Battle Royale'],
  ['theLeague', 'League Royale'],
  ['likes', 'Like Festival'],
  ['arenaWins', 'Arena Madness'],
  ['speechCorrect', 'Speech-A-Thon'],
  ['goalCorrect', 'Goal Championship'],
]

/** Gold medals of the Verbathlon. */
const races: [id: string, event: string, attack: BonusValue, life: BonusValue][] = [
  ['bw-all10', 'BW All 10', '1%', '1%'],
  ['cw20', 'Common Words 20', '0%', '1%'],
  ['bw-all20', 'BW All 20', '1%', '1%'],
  ['n20', 'Numbers 20', '1%', '0%'],
  ['bw-cw10', 'BW Common Words 10', '1%', '1%'],
  ['a200', 'All 200', '0%', '1%'],
  ['bw-n10', 'BW Numbers 10', '1%', '1%'],
  ['a50', 'All 50', '1%', '0%'],
  ['bw-s10', 'BW Sentences 10', '1%', '1%'],
  ['a10', 'All 10', '0%', '1%'],
  ['bw-m10', 'BW Matching 10', '1%', '1%'],
  ['g20', 'Grammar 20', '1%', '0%'],
  ['bw-a100', 'BW All 100', '1%', '1%'],
  ['v20', 'Verbs 20', '1%', '0%'],
  ['bw-g10', 'BW Grammar 10', '1%', '1%'],
  ['a20', 'All 20', '0%', '1%'],
  ['bw-v10', 'BW Verbs 10', '1%', '1%'],
  ['a100', 'All 100', '1%', '0%'],
  ['bw-m20', 'BW Matching 20', '1%', '1%'],
  ['s20', 'Sentences 20', '0%', '1%'],
  ['cw30', 'Common Words 30', '0%', '1%'],
  ['bw-a40', 'BW All 40', '1%', '1%'],
]

/** Awarded once, and kept for good. */
export const oneTimeTitles: readonly TitleRecord[] = [
  ...feats.map(single()),
  ...[
    ...championships,
    ...weeklyEvents.map(([id, title, requirements]): Row => [id, title, requirements, '1%', '1%']),
    ...monthlyEvents.map(([id, event]): Row => [id, `${event} Winner`, `Win the ${event} monthly event`, '1%', '1%']),
  ].map(single('competition_winner')),
  ...races
    .map(([id, event, attack, life]): Row => {
      // Only the requirement uses this name, while the title keeps the event's own. For 'bw-cw10'
      // the title reads 'Gold Medalist in BW Common Words 10' and the requirement 'Win a Gold
      // Medal in the BW Common Words Event'. The choice hangs on the id, so changing that id would
      // also change the requirement text.
      const named = id === 'bw-cw10' ? 'BW Common Words' : event
      return [id, `Gold Medalist in ${event}`, `Win a Gold Medal in the ${named} Event`, attack, life]
    })
    .map(single('medal_winner')),
]

/**
 * One tier of a title. Unlike `Row` it starts with the threshold and has no id, because the id
 * belongs to the whole title. Title and requirement are both texts, and attack and life share one
 * type, so the compiler won't notice if two such neighbours are swapped. Within each title the
 * rows stand by rising amount, and their order becomes the order of the tiers.
 */
type Tier = [amount: number, title: string, requirement: string, attack: BonusValue, life: BonusValue]
/**
 * Narrows `amount` to a list, so code that gets a tiered title can go through its thresholds
 * without first checking the form. A collection, by contrast, has the plain number 3 there and is
 * typed as an ordinary `TitleRecord`.
 */
type TieredTitle = TitleRecord & { amount: readonly number[] }

/**
 * Turns rows into columns: five lists of equal length, where the same place in each belongs to the
 * same tier. For 'likes_achievement', place 1 holds 'Popular', 2500, '2%' and '2%'. Since all five
 * come from the same rows, they can't get out of step, which they could if they were written by
 * hand. A title with a single row still gets lists, each with one element, and not plain values.
 */
const tiers = (rows: Tier[]) => ({
  title: rows.map(([, title]) => title),
  requirements: rows.map(([, , requirement]) => requirement),
  amount: rows.map(([amount]) => amount),
  attack: rows.map(([, , , attack]) => attack),
  life: rows.map(([, , , , life]) => life),
})

/**
 * `id` names the title and `key_id` the statistic that its amounts are measured in, and several
 * titles may share one statistic. 'student', 'graduate', 'game_beater' and 'brightwayRoad' all go
 * by 'grade', with amounts from 1 to 309. There the amounts of the road include the 9 for
 * graduation: 100 levels on the road make 109. In the same way 'speech_grade' has 45 for
 * graduation and 95 for 50 levels. 'top_class' spreads the result and then puts plain texts over
 * the lists for attack and life, so the spread has to come first.
 */
const tiered = (id: string, key_id: string, rows: Tier[], type?: TitleRecord['type']): TieredTitle & { key_id: string } => ({
  ...tiers(rows),
  ...(type !== undefined && { type }),
  id,
  key_id,
})

/** Reached when the statistic `key_id` crosses a threshold. */
export const tieredTitles: readonly (TieredTitle & { key_id: string })[] = [
  tiered('questions_answered_correctly', 'questions_answered_correctly', [
    [500000, 'Unshakeable', 'Answer 500,000 questions correct in battle', '4%', '4%'],
    [1000000, 'Relentless', 'Answer 1,000,000 questions correct in battle', '5%', '5%'],
    [2500000, 'Obsessed', 'Answer 2,500,000 questions correct in battle', '7%', '7%'],
  ]),
  tiered('login_streak', 'dailyLoginStreak', [
    [365, 'Dependable Student', 'Current Login Streak at more than 1 year', '2%', '2%'],
    [730, 'Loyal Student', 'Current Login Streak at more than 2 years', '3%', '3%'],
    [1095, 'Unwavering Student', 'Current Login Streak at more than 3 years', '5%', '5%'],
    [1460, 'Devoted Student', 'Current Login Streak at more than 4 years', '6%', '6%'],
    [1825, 'Eternal Student', 'Current Login Streak at more than 5 years', '8%', '8%'],
  ]),
  tiered('trainingModeCorrectTotal', 'trainingModeCorrect', [
    [10000, 'Blue Belt', 'Answer 10,000 Correct in Training', 15, 900],
    [50000, 'Brown Belt', 'Answer 50,000 Correct in Training', 20, 1200],
    [100000, 'Black Belt', 'Answer 100,000 Correct in Training', 25, 1500],
  ]),
  tiered('distanceWalked', 'distanceWalked', [
    [100000, 'Trailblazer', 'Walk 100,000 steps in Trap & Explore', '1%', '1%'],
    [500000, 'Enduring Voyager', 'Walk 500,000 steps in Language Journey', '2%', '2%'],
    [1000000, 'Epic Explorer', 'Walk 1,000,000 steps in Language Journey', '3%', '3%'],
    [5000000, 'Legendary Wanderer', 'Walk 5,000,000 steps in Language Journey', '4%', '4%'],
  ]),
  tiered('training_session_master', 'mostCorrectTraining', [[10000, 'Study Monk', 'Get 10,000 correct in one training session', 0, 1500]]),
  tiered('dailyQuestsFinished', 'dailyQuestsFinished', [
    [365, 'Quest Conquerer', 'Finish 365 Daily Quests', 14, 600],
    [1000, 'Quest God', 'Finish 1000 Daily Quests', 28, 1500],
  ]),
  tiered('incorrectWordsStudied', 'incorrectWordsStudied', [
    [5000, 'Studious', 'Study 5000 Incorrect vocabulary after battle', '1%', '1%'],
    [10000, 'Bookworm', 'Study 10000 Incorrect vocabulary after battle', '2%', '2%'],
    [50000, 'Study Prodigy', 'Study 50000 Incorrect vocabulary after battle', '4%', '4%'],
  ]),
  tiered('brightwayRoad', 'grade', [
    [109, 'Gamer', 'Beat 100 levels on Brightway Road', '2%', '2%'],
    [209, 'Pro Gamer', 'Beat 200 levels on Brightway Road', '3%', '3%'],
    [309, 'Gamer Legend', 'Beat 300 levels on Brightway Road', '5%', '5%'],
  ]),
  tiered('speechBrightwayRoadProgress', 'speech_grade', [
    [95, 'Charisma-In-A-Box', 'Beat 50 levels on Speech Brightway Road', '1%', '2%'],
    [145, 'Smooth-Talker', 'Beat 100 levels on Speech Brightway Road', '2%', '3%'],
    [245, 'Silver-Tongued', 'Beat 200 levels on Speech Brightway Road', '3%', '4%'],
  ]),
  tiered('longestStreak', 'longestStreak', [
    [1000, 'Language Machine', 'Get 1000 questions correct in a row', '1%', '1%'],
    [2500, 'Language Computer', 'Get 2500 questions correct in a row', '2%', '2%'],
    [5000, 'Language Super Computer', 'Get 5000 questions correct in a row', '3%', '3%'],
  ]),
  tiered(
    'top_arena_rank',
    'arenaTopRank',
    [[1, 'Arena Champion', 'Become an Arena Champion by finishing a season ranked number 1', 35, 1500]],
    'competition_winner',
  ),
  tiered('student', 'grade', [[1, 'Institution Student', 'Get accepted into the Institution', 3, 20]]),
  tiered('graduate', 'grade', [[9, 'Institution Graduate', 'Graduate from the Institution', 21, 300]]),
  tiered('game_beater', 'grade', [[109, 'Victor of Quillmere', 'Find and defeat the Director', 21, 900]]),
  tiered('speech_graduate', 'speech_grade', [[45, 'Speech Master', 'Graduate from Speech the Institution', 28, 1200]]),
  tiered(
    'verbathlon_top_tens',
    'verbathlon_top_tens',
    [
      [10, 'Elite Verbathlete', 'Finish top ten in the Verbathlon 10 times', '7B', '300B'],
      [25, 'Distinguished Verbathlete', 'Finish top ten in the Verbathlon 25 times', '7B', '600B'],
      [50, 'Supreme Verbathlete', 'Finish top ten in the Verbathlon 50 times', '14B', '600B'],
      [100, 'Unstoppable Verbathlete', 'Finish top ten in the Verbathlon 100 times', '21B', '900B'],
      [500, 'Legendary Verbathlete', 'Finish top ten in the Verbathlon 500 times', '28B', '1200B'],
      [1000, 'Transcendent Verbathlete', 'Finish top ten in the Verbathlon 1000 times', '35B', '1500B'],
    ],
    'medal_winner',
  ),
  tiered('bosses_total_not_ranking', 'bosses_total', [
    [10000, 'Boss Slayer', 'Get 10,000 points in clan boss battles', '7B', '300B'],
    [25000, 'Boss Master', 'Get 25,000 points in clan boss battles', '7B', '600B'],
    [50000, 'Boss Master 3000', 'Get 50,000 points in clan boss battles', '14B', '600B'],
    [100000, 'Boss Boogeyman', 'Get 100,000 points in clan boss battles', '21B', '900B'],
    [500000, 'Boss God', 'Get 500,000 points in clan boss battles', '28B', '1200B'],
  ]),
  tiered('likes_achievement', 'likes', [
    [1000, 'Likable', 'Get 1,000 Likes', '1%', '1%'],
    [2500, 'Popular', 'Get 2,500 Likes', '2%', '2%'],
    [5000, 'Internet Famous', 'Get 5,000 Likes', '3%', '3%'],
    [10000, 'Famous', 'Get 10,000 Likes', '4%', '4%'],
  ]),
  tiered('cw_wins', 'cw_wins', [
    [100, 'Great Teammate', 'Win 100 Clan Wars', '1%', '1%'],
    [500, 'Best Teammate', 'Win 250 Clan Wars', '2%', '2%'],
    [1000, 'Ultimate Teammate', 'Win 500 Clan Wars', '3%', '3%'],
  ]),
  tiered('exam_wins', 'examEventsWon', [
    [100, 'Study Nerd', 'Win 100 Exams as a graduate', '4%', '2%'],
    [250, 'Study Genius', 'Win 250 Exams as a graduate', '6%', '4%'],
    [500, 'Study Super Genius', 'Win 500 Exams as a graduate', '8%', '6%'],
  ]),
  tiered('weekly_event_wins', 'leagueEventsWon', [
    [100, 'League Slayer', 'Win 100 Leagues as a graduate', '2%', '4%'],
    [250, 'League Chamption', 'Win 250 Leagues as a graduate', '4%', '6%'],
    [500, 'League God', 'Win 500 Leagues as a graduate', '6%', '8%'],
  ]),
  {
    ...tiered('top_class', 'classRank', [[1, 'Valedictorian', 'Hold the top ranking in your class', '2%', '5%']], 'leader'),
    attack: '2%',
    life: '5%',
  },
  tiered(
    '100k_questions',
    '100k_questions',
    [
      [2, 'Expert of Tongues', 'Get 100,000 Correct in 2 languages', '15B', '1200B'],
      [3, 'Master of Tongues', 'Get 100,000 Correct in 3 languages', '21B', '1500B'],
      [4, 'Legend of Tongues', 'Get 100,000 Correct in 4 languages', '28B', '1800B'],
      [5, 'God of Tongues', 'Get 100,000 Correct in 5 languages', '30B', '2100B'],
    ],
    '',
  ),
  tiered(
    '500k_questions',
    '500k_questions',
    [
      [2, 'Polyglot', 'Get 500,000 Correct in 2 languages', '25B', '20000B'],
      [3, 'Polyglot Powerhouse', 'Get 500,000 Correct in 3 languages', '31B', '2500B'],
      [4, 'Polyglot Savant', 'Get 500,000 Correct in 4 languages', '38B', '2800B'],
      [5, 'Polyglot Prodigy', 'Get 500,000 Correct in 5 languages', '40B', '3100B'],
    ],
    '',
  ),
]

/**
 * Like `tiered`, but with the type fixed and no `key_id`, so the `id` is the only key on the
 * record. The type has an effect on order: `sortTitles` puts 'beasts' behind all other titles
 * before it looks at their worth. Even a beast title worth 100 comes after one worth 5.
 */
const ofBeasts = (id: string, rows: Tier[]): TieredTitle => ({ ...tiers(rows), type: 'beasts', id })

/**
 * The rest parameter lets a call pass the five columns as plain arguments. Type and bonuses are
 * single values here, not lists, because a collection has one step. The id must also be a key of
 * `collectionKinds`, and the 3 matches the number of kinds listed there. That table is typed with
 * any string as its key, so the compiler won't report a collection that has no entry in it.
 */
const collection = (...row: Row): TitleRecord => ({ ...single('beasts')(row), amount: 3, beastType: 'collections' })

/** Reached by one beast, by the number of spirits, or by owning all three kinds of a collection. */
export const beastTitles: readonly TitleRecord[] = [
  ofBeasts('timesPet', [
    [5000, 'Cuddle Buddy', 'Pet a beast 5,000 times', '7B', '600B'],
    [10000, 'Soulmates', 'Pet a beast 10,000 times', '21B', '1500B'],
  ]),
  ofBeasts('won', [
    [5000, 'Ultimate Team', 'Win 5,000 battles with one beast', '21B', '1200B'],
    [10000, 'Supreme Team', 'Win 10,000 battles with one beast', '28B', '1500B'],
    [20000, 'Divine Team', 'Win 20,000 battles with one beast', '35B', '1800B'],
  ]),
  ofBeasts('loyalty', [
    [2500, 'Lifelong Connection', 'Get 2,500 loyalty with one beast', '21B', '900B'],
    [5000, 'Eternal Connection', 'Get 5,000 loyalty with one beast', '28B', '1500B'],
    [10000, 'Divine Connection', 'Get 10,000 loyalty with one beast', '35B', '1800B'],
  ]),
  ofBeasts('legendary', [
    [1, 'Legendary Spiritholder', 'Get 1 Legendary Spirit', '7B', '300B'],
    [2, 'Legendary Spirit Tracker', 'Get 2 Legendary Spirits', '14B', '600B'],
    [5, 'Legendary Spirit Hunter', 'Get 5 Legendary Spirits', '21B', '1200B'],
    [10, 'Legendary Spirit Master', 'Get 10 Legendary Spirits', '28B', '1500B'],
  ]),
  ofBeasts('rare', [
    [25, 'Rare Spirit Holder', 'Get 20 Rare Spirits', '4B', '150B'],
    [50, 'Rare Spirit Tracker', 'Get 40 Rare Spirits', '7B', '300B'],
    [100, 'Rare Spirit Hunter', 'Get 100 Rare Spirits', '13B', '600B'],
    [500, 'Rare Spirit Master', 'Get 500 Rare Spirits', '21B', '1200B'],
  ]),
  collection('pegasusCollection', 'Pegasus Power Trio', 'Own All 3 Types of Pegasus', '20B', '1000B'),
  collection('phoenixCollection', 'Phoenix Hat-Trick', 'Own All 3 Types of Phoenix', '15B', '800B'),
  collection('dragonCollection', 'The Dragon Triad', 'Own All 3 Types of Dragons', '13B', '600B'),
  collection('fairyCollection', 'Triple Pixie Power', 'Own All 3 Types of Fairies', '12B', '500B'),
  collection('unicornCollection', 'Unicorn Triple Crown', 'Own All 3 Types of Unicorns', '10B', '400B'),
]

/** The kinds that each collection asks for. */
export const collectionKinds: Readonly<Record<string, readonly string[]>> = {
  pegasusCollection: ['goldenpegasus', 'blackpegasus', 'pegasus'],
  phoenixCollection: ['dreamphoenix', 'skyphoenix', 'firephoenix'],
  dragonCollection: ['icedragon', 'nightdragon', 'dragon'],
  fairyCollection: ['aquafairy', 'firefairy', 'forestfairy'],
  unicornCollection: ['blackunicorn', 'snowunicorn', 'unicorn'],
}

/**
 * All bonuses here are percentages, so the worth of a title is simply their sum, from 4 for
 * 'beast_dex' to 11 for 'most_arena_wins'. Some ids, such as 'login_streak' and 'cw_wins', also
 * occur in `tieredTitles`, where they stand for other titles with other bonuses. The type 'leader'
 * tells those two apart, as the tiered ones have no type.
 */
const leaders: Row[] = [
  ['grade_number', 'The Legend of Quillmere', 'Hold the highest spot for Grade', '4%', '5%'],
  ['questions_answered_correctly', 'The Lord of Languages', 'Hold the top spot for Questions Answered Correctly', '5%', '5%'],
  ['beast_dex', 'The Beast Whisperer', 'Hold the top spot for most beasts in Beast Dex', '2%', '2%'],
  ['words_mastered', 'The Language Prodigy', 'Hold the top spot for Words Mastered', '3%', '4%'],
  ['login_streak', 'The Soul of Quillmere', 'Hold the top spot for current Login Streak', '5%', '3%'],
  ['longest_streak', 'The Human Encyclopedia', 'Hold the top spot for the Longest Streak Correct', '5%', '1%'],
  ['likes', 'The Star of Quillmere', 'Hold the top spot for Likes', '3%', '3%'],
  ['weekly_event_wins', 'The Event Hero', 'Hold the top spot for Weekly Event Wins', '2%', '3%'],
  ['monthly_event_wins', 'The Event Champion', 'Hold the top spot for Monthly Event Wins', '3%', '2%'],
  ['exam_wins', 'The Genius of Geniuses', 'Hold the top spot for Exam Wins', '5%', '1%'],
  ['league_wins', 'The League Legend', 'Hold the top spot for League Wins', '1%', '5%'],
  ['bosses_total', 'The Savior', 'Hold the top spot for Clan Bosses damage done', '3%', '2%'],
  ['cw_wins', 'The MVP', 'Hold the top spot for Clan War Wins', '2%', '3%'],
  ['speech_level', 'Thousand Tongues', 'Hold the top spot for the Speech Brightway Road', '3%', '2%'],
  ['most_arena_wins', 'The GOAT', 'Win the most Arena championships (Greatest Of All Time)', '5%', '6%'],
  ['last_arena_wins', 'The Undisputed Champ', 'Win the last Arena championship', '4%', '4%'],
  ['highest_arena_rating', 'Arena Apex', 'Hold the highest arena rating of all time', '3%', '3%'],
]

/** Held while the player is first in the server's ranking of the same key. */
export const leaderTitles: readonly TitleRecord[] = leaders.map(single('leader'))
