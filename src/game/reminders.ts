/*
 * Turns a kind of reminder and its data into a notification that the device shows at a given time.
 * One table holds for each kind a fixed id and a function that writes the English title and body.
 * Scheduling looks up the entry, writes both texts, translates them for the course and hands them
 * to `notify`. Cancelling takes the id from the same table, so nothing has to be remembered
 * between the two. Times are milliseconds on the clock of `now`.
 */
import { notify } from '../platform/notify'
import { getBeastInfo } from '../rules/beasts/beastInfo'
import { shownName } from '../rules/beasts/beastNames'
import type { BeastRecord } from '../rules/beasts/beastRecords'
import { DAY, now, SECOND } from '../rules/clock'
import type { CountdownPrize } from '../rules/rewards/rewardRecords'
import { translate } from '../rules/texts/loc'
import { spellRight } from '../rules/texts/spelling'

/** A player who stays away. */
type Absence = { username: string; curBeast: Pick<BeastRecord, 'img'>; language: string; xp: number }

/** The kinds of reminders, with what their texts need. */
type ReminderData = {
  /** The days of the login streak. */
  dailyLogin: number
  /** The name of the main beast. */
  feed: string
  /**
   * `undefined` marks a kind without data: callers of `ScheduleNotification` then pass nothing
   * after the course.
   */
  weeklyEvents: undefined
  countdownReward: CountdownPrize
  /** `timeLeft` and `amountNeeded` as the player reads them: "12 hours", "1,000". */
  goal: { timeLeft: string; amountNeeded: string; language: string }
  /**
   * The five kinds for absence share one record, though a text may use little of it: the third
   * reads the username alone.
   */
  firstInactive: Absence
  secondInactive: Absence
  thirdInactive: Absence
  forthInactive: Absence
  fifthInactive: Absence
  verbathlon: undefined
  verbathlon2: undefined
}
export type ReminderKind = keyof ReminderData

type Texts = { title: string; body: string }
/**
 * Ties each kind to a function that takes exactly its data. A kind added to `ReminderData` does
 * not compile until it has an entry in the table.
 */
type Reminders = { [Kind in ReminderKind]: { id: number; texts: (data: ReminderData[Kind]) => Texts } }

/**
 * In XP. The comparison is strict, so a player with exactly 2000 is still below it.
 */
const HARD_TO_LOSE = 2000
/**
 * The name is looked up by the picture, not read from the record: 'whitetiger' gives "White
 * Tiger".
 */
const kindName = ({ curBeast }: Absence): string => getBeastInfo('name', curBeast.img)

/** By its id the device finds a pending reminder again: an id once given stays. */
const reminders: Reminders = {
  dailyLogin: {
    id: 1,
    // The 8 hours in the body are fixed words. The caller has to choose a time that makes them
    // true.
    texts: streak => ({
      title: `You must login to continue your streak of ${streak} days!`,
      body: 'Log into Quillmere within the next 8 hours to keep your streak alive.',
    }),
  },
  feed: {
    id: 2,
    // Takes the name as the game keeps it; `shownName` turns it into the one that players read.
    texts: name => ({
      title: `Your ${shownName(name)} is hungry!🥺`,
      body: 'Your beast has gone an entire day without eating and is hungry.',
    }),
  },
  weeklyEvents: {
    id: 3,
    texts: () => ({
      title: 'A new weekly event has arrived! 🎉',
      body: 'Go check out what the new competion and great prizes are for the week.',
    }),
  },
  countdownReward: {
    id: 4,
    // `name` is the span that was learned, such as "1 Week", while `reward.name` is the thing that
    // was won. Whatever is not of type 'beast' is called a collar.
    texts: ({ type, name, reward }) => ({
      title: `You were given a rare ${reward.name}! 🎉`,
      body:
        type === 'beast'
          ? `This powerful beast will help you destroy the competition. Congratulations on ${name} of learning!`
          : `This powerful collar will help you dominate online play. Congratulations on ${name} of learning!`,
    }),
  },
  goal: {
    id: 5,
    // The values go into the sentence as they come, so "1,000" must have its comma before it gets
    // here.
    texts: ({ timeLeft, amountNeeded, language }) => ({
      title: `❗You only have ${timeLeft} left to achieve your goal of ${amountNeeded} correct!❗`,
      body: `Go and practice now so you can keep your ${language} learning goal.`,
    }),
  },
  firstInactive: {
    id: 6,
    texts: player => ({
      title: `Your ${kindName(player)} misses you!😍`,
      body: `Practice a little ${player.language} every day with him and together you will become fluent.`,
    }),
  },
  secondInactive: {
    id: 7,
    texts: ({ username, language }) => ({
      title: 'Your classmates need your help to win the 🏆Class Cup🏆!',
      body: `${username}, go play a couple of battles to help out your class and improve your ${language}.`,
    }),
  },
  thirdInactive: {
    id: 8,
    texts: ({ username }) => ({
      title: `🏆${username}🏆 could be a Quillmere legend!`,
      body: 'The road to becoming an Arena Champion requires playing a little every day.',
    }),
  },
  forthInactive: {
    id: 9,
    // 2001 XP gives the first pair of texts, 2000 the second. Only the second names the beast.
    texts: player =>
      player.xp > HARD_TO_LOSE
        ? {
            title: 'You were on the road to becoming great💯!',
            body: `Don't let all the ${player.language} you have learned slip away: come back and play a couple of battles.`,
          }
        : {
            title: `You were off to a great start in learning ${player.language}!`,
            body: `Don't give up, study a little bit with your ${kindName(player)} every day and you will become fluent💯.`,
          },
  },
  fifthInactive: {
    id: 10,
    texts: player => ({
      title: `📚Your ${kindName(player)} wants to study ${player.language}!📚`,
      body: `Do something productive with your time, come back and learn ${player.language} in the most fun way possible!`,
    }),
  },
  verbathlon: {
    id: 11,
    texts: () => ({
      title: '🥇 The Verbathlon are starting now! 🥇',
      body: 'Get here now and see if you can win a gold medal!',
    }),
  },
  verbathlon2: {
    id: 12,
    texts: () => ({
      title: '🥇 The second run of the Verbathlon is starting now! 🥇',
      body: 'Compete now and try to become immortal as a world record holder!',
    }),
  },
}

/**
 * Leaves a reminder with the device, in the language of the course's players. Whoever replaces one cancels it first;
 * whether the player wants it, the caller knows.
 */
export function ScheduleNotification<Kind extends ReminderKind>(
  time: number,
  kind: Kind,
  course: string,
  ...data: ReminderData[Kind] extends undefined ? [] : [ReminderData[Kind]]
): void {
  const { id, texts } = reminders[kind]
  // For a kind without data `data[0]` is undefined, which its function ignores. The cast is needed
  // because the compiler can't follow the conditional type of the rest parameter.
  const { title, body } = texts(data[0] as ReminderData[Kind])
  // Goals go out on a channel of their own, and every other kind shares 'learning'.
  const channel = kind === 'goal' ? 'scheduled' : 'learning'
  // Translates the finished sentence, with names and numbers already in it. A change to an English
  // text above therefore concerns its translation too.
  const drawn = (text: string) => spellRight(translate(text, course))
  notify.schedule({ id, time, channel, title: drawn(title), body: drawn(body) })
}

/**
 * The kind is enough, since each has a single id. It also means that two reminders of one kind
 * can't be told apart here.
 */
export function CancelNotification(kind: ReminderKind): void {
  notify.cancel(reminders[kind].id)
}

/** Reminds of nothing that was planned so far. */
export function cancelReminders(): void {
  // Walks through the whole table, so a new kind is cancelled here without further work.
  for (const { id } of Object.values(reminders)) notify.cancel(id)
}

/** The time that lies so many seconds ahead. */
export const notificationTime = (delay: number | 'day'): number => now() + (delay === 'day' ? DAY : delay * SECOND)
