import type { ReactNode } from 'react'
import { Linking } from 'react-native'
import { getUsername } from '../../rules/social/chatMessages'
import { colors, Label } from '..'

const MENTION = '#1f4fc4'
const link = /[\w@:%.+~#=-]{1,256}\.[a-z\d()]{1,6}\b[\w()@:%+.~#?&/=-]*/gi

/** What looks like an address in a word, or null. */
export const validURL = (word: string): RegExpMatchArray | null => word.match(link)

/** The address to open, if it is one of the web. Without a scheme it gets the safe one. */
export function webAddress(word: string): string | undefined {
  const address = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(word) ? word : `https://${word}`
  return /^https?:\/\/[^\s/]/i.test(address) ? address : undefined
}

type OpenProfile = (username: string | undefined) => void

/** A text with its mentions in bold, and for trusted authors with its addresses to press. With `openProfile` the mentions lead there. */
export function makeLinks(text: string, areLinksAllowed: boolean, size: number, color: string, openProfile?: OpenProfile): ReactNode {
  if (!text.includes('@') && !areLinksAllowed) return text
  return text.split(' ').map((word, place) => {
    const address = areLinksAllowed && validURL(word) ? webAddress(word) : undefined
    if (!address && !word.startsWith('@')) return `${word} `
    return (
      <Label
        // biome-ignore lint/suspicious/noArrayIndexKey: a word is known by its place alone.
        key={place}
        verbatim
        size={size}
        weight={900}
        color={address ? colors.buttonColor : openProfile ? MENTION : color}
        onPress={address ? () => Linking.openURL(address).catch(() => {}) : openProfile && (() => openProfile(getUsername(word)))}
      >
        {`${word} `}
      </Label>
    )
  })
}
