import { useEffect, useState } from 'react'
import { Platform, type TextStyle } from 'react-native'
import { useOwner } from '../../platform/owner'
import { loc } from '../../rules/texts/loc'
import { tellOf } from '../../rules/texts/opponentPhrase'
import { Label, look, useLayout, useTexts } from '..'
import { useTold } from './useTold'

type Props = {
  which: 'begin' | 'beginBoss' | 'beginArena' | 'beginLegendary' | 'story'
  /** With "beginBoss": the battle's key. */
  gameScreen?: string
  language?: string
  enemyLevel?: number
  enemyName?: string
  /** With "begin": the opponent's kind. */
  enemyBeast?: string
  enemy?: { beastName?: string }
  /** With "story". */
  whatToWrite?: string
}

const UNTIL_NARRATION = 2500
/** Milliseconds for each letter. */
const BATTLE_PACE = 25
const STORY_PACE = 5

/** What is said about an opponent before a battle. */
export function getNarration({ which, gameScreen, language, enemyLevel = 1, enemyName, enemyBeast, enemy, whatToWrite }: Props): string {
  if (which === 'story') return whatToWrite ?? ''
  const beast = { img: enemyBeast ?? 'wolf', level: enemyLevel }
  if (which === 'begin') return tellOf(beast, 'A {string} attacked you!', language)
  if (which === 'beginArena')
    return enemyName + loc(' joins you in the arena! \n They send out their level {string} beast.', language, enemyLevel)
  if (which === 'beginLegendary') {
    if (!enemy) return ''
    const kind = enemy.beastName ?? 'Phantom'
    return `As our hero continues South down Brightway Road, \n a level ${enemyLevel} legendary ${kind} appears! \n It is magnificent!`
  }
  if (gameScreen === 'placementTest') {
    return 'Lyss will quickly test your skill level!\nThis will make sure you start from the right place.'
  }
  if (gameScreen === 'explore') {
    const sentence = 'As you explore, a {string} attacks you. \n To unlock this area, you must defeat it.'
    return tellOf({ ...beast, name: enemyName }, sentence, language)
  }
  const isBoss = gameScreen === 'theLeagueBattle' || gameScreen === 'clanBossesBattle'
  const sentence = isBoss
    ? ' wants to battle! \n They send out their level {string} beast.'
    : ' is ready to give you your final exam. \n They send out their level {string} beast.'
  return loc(enemyName, language) + loc(sentence, language, enemyLevel)
}

/** Writes a narrator's text letter by letter; on Android the lines before a battle come whole. */
export function Typewriter(props: Props) {
  const isStory = props.which === 'story'
  const texts = useTexts()
  const text = isStory ? getNarration(props) : texts(getNarration(props))
  const isTyped = isStory || Platform.OS !== 'android'
  const shown = useTyping(text, isStory ? 0 : UNTIL_NARRATION, isTyped ? (isStory ? STORY_PACE : BATTLE_PACE) : 0)
  useTold(isStory ? '' : text)
  const { u, responsiveWidth } = useLayout()
  const style: TextStyle = isStory
    ? { fontSize: responsiveWidth(1.9), color: look.ink, textAlign: 'left' }
    : { fontSize: 4.9 * u, textAlign: 'center' }
  return (
    <Label verbatim weight={isStory ? 700 : 900} outline={!isStory} style={style}>
      {shown}
    </Label>
  )
}

/** The part of a text that has been written so far: a new text begins anew. */
export function useTyping(text: string, delay = 0, pace = STORY_PACE): string {
  const owner = useOwner()
  const [typed, setTyped] = useState({ text, count: 0 })
  const [waits, setWaits] = useState(delay > 0)
  useEffect(() => {
    if (delay > 0) return owner.after(delay, () => setWaits(false))
  }, [owner, delay])
  useEffect(() => {
    if (waits) return
    if (pace === 0) return setTyped({ text, count: text.length })
    let count = 0
    const stop = owner.every(pace, () => {
      count++
      setTyped({ text, count })
      if (count >= text.length) stop()
    })
    return stop
  }, [text, waits, pace, owner])
  return typed.text === text ? text.slice(0, typed.count) : ''
}
