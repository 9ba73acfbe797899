import type { Language } from '../../../rules/course/languages'
import { arabic } from './arabic'
import { chinese } from './chinese'
import { english } from './english'
import { french } from './french'
import { german } from './german'
import { italian } from './italian'
import { japanese } from './japanese'
import { korean } from './korean'
import { portuguese } from './portuguese'
import { russian } from './russian'
import { spanish } from './spanish'
import type { Talks } from './talkRecords'
import { thai } from './thai'

/** What Lyss and Liam say, by the name of the language. */
export const talks: Readonly<Record<Language, Talks>> = {
  Arabic: arabic,
  Chinese: chinese,
  English: english,
  French: french,
  German: german,
  Italian: italian,
  Japanese: japanese,
  Korean: korean,
  Portuguese: portuguese,
  Russian: russian,
  Spanish: spanish,
  Thai: thai,
}
