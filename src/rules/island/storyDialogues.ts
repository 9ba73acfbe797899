/*
 * Keeps the conversations as plain scripts and hands one out by name with portraits added. Three
 * small helpers build the lines, each fixing the speaker and the side, so a script is just texts
 * in the order they are spoken. The portraits are missing from the scripts because the hero's
 * depends on the player's choice; `withSpeakers` fills them in when `getDialogue` is called.
 */
import { lookUp } from '../lookUp'
import { withSpeakers } from '../school/opponents'
import type { DialogueLine } from '../school/schoolRecords'

/**
 * The hero alone has `isLeft` false; whoever he talks to has it true.
 */
const me = (text: string): DialogueLine => ({ id: 'me', which: 'Me', text, isLeft: false })
const lyss = (text: string): DialogueLine => ({ id: 'lyss', which: 'Lyss', text, isLeft: true })
const aria = (text: string): DialogueLine => ({ id: 'young-girl', which: 'Aria', text, isLeft: true })

/** Conversations on the maps. The cell of a person names one. */
const scripts: Readonly<Record<string, readonly DialogueLine[]>> = {
  lyss1: [
    me('Help! There are wild beasts everywhere, and I have no idea where I am!'),
    lyss('What a funny accent! You come from below, right?'),
    me('From below? Below what? And how did I get here?'),
    lyss('Nobody knows how Quillmere does it. It calls a wanderer now and then. This time it called you!'),
    me("I didn't know that a place like this existed. But what do I do about all these beasts?"),
    lyss("Don't be afraid! You have the baby beast that I gave you. It looks after you."),
    me('This little one? Are you sure?'),
    lyss('Very sure! You chose a strong and faithful heart. It grows when you grow, and one day nobody will stop you two.'),
    me('All right. And what do we do now?'),
    lyss('Find the Director! He can bring you home. Just follow this path down. Your adventure starts there!'),
  ],
  littleGirl: [
    aria("When I'm big, I'll walk down Brightway Road. All the way to the end!"),
    me("Isn't that dangerous?"),
    aria("Not for me! I'll be sooo strong. But first you have to graduate from the Institution … Oh no, my homework!"),
  ],
}

/** What is said, with everybody's portrait; false if there is no such conversation. `hero` is the character that the player chose. */
export function getDialogue(name: string, hero: string): DialogueLine[] | false {
  // The name must match a key exactly: `lyss1` finds ten lines, `lyss` finds none and ends in
  // false, so callers have to check before they read lines.
  const lines = lookUp(scripts, name)
  return lines ? withSpeakers(lines, null, null, hero) : false
}
