import { alert } from '../kit/frames/alerts'
import { androidPage, downloadPage, iosPage } from '../platform/addresses'
import { shareText, shareToFacebook } from '../platform/shareText'
import { translate } from '../rules/texts/loc'
import { referralLinkOf } from './referralLink'
import type { GameView } from './withGame'

type Inviter = Pick<GameView, 'username' | 'language' | 'referralLink' | 'setCustom'>

/** Sends an invitation with the player's own link. Tells whether it was sent. */
export async function inviteFriends({ username, language, referralLink, setCustom }: Inviter): Promise<boolean> {
  const link = referralLink || referralLinkOf(username)
  if (!referralLink) setCustom('referralLink', link, 'saveGame')
  const message = `Come learn ${language} with you friend ${username} and get unlimited 1v1 battles with them! \nFor iOS & Android: ${link} (install)\n`
  try {
    const way = await shareText(translate(message, language), link)
    if (way === 'copied') alert('Copied', 'Your invitation is in your clipboard. Send it to a friend!')
    if (way === 'dismissed') alert('Share was not completed.')
    return way !== 'dismissed'
  } catch (error) {
    alert(error instanceof Error ? error.message : String(error))
    return false
  }
}

/** Tells whether the game was shared. */
export async function shareOnFacebook({ username, language }: Pick<Inviter, 'username' | 'language'>): Promise<boolean> {
  const text = `Come learn ${language} and get unlimited 1v1 battles against your friend ${username}! \n Android: ${androidPage} \n IOS: ${iosPage}`
  try {
    return await shareToFacebook(translate(text, language), downloadPage)
  } catch {
    alert('Unable to connect, share manually.')
    return false
  }
}
