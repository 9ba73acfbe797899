import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { SwitchComponent, useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { translateHelp } from '../../requests/help'
import { languages, speakersOf } from '../../rules/course/languages'
import { lookUp } from '../../rules/lookUp'
import { type HelpParagraph, helpPages } from '../../rules/texts/helpPages'
import { HelpEntries, Sentence } from './HelpEntries'
import type { HelpPicture } from './HelpSign'
import { helpPictures } from './helpPictures'

const fromGame = props('whichModal', 'showModal', 'server', 'language', 'version')
type Game = Props<typeof fromGame>

const pages: Readonly<Record<string, readonly HelpParagraph[]>> = helpPages
const pictures: Readonly<Record<string, readonly HelpPicture[]>> = helpPictures

/** A page of help: in English, and by the switch in the corner in the player's other language. */
function HelpPage({ whichModal, showModal, server, language, version }: Game) {
  const { u } = useLayout()
  const owner = useOwner()
  // The next modal's key may come while this page still slides out.
  const [whichPage] = useState(whichModal)
  const english = lookUp(pages, whichPage) ?? []
  const [translated, setTranslated] = useState<readonly HelpParagraph[]>([])
  const [isTranslated, setIsTranslated] = useState(false)
  const [isLoading, setIsLoading] = useState(false)

  const pressHandler = async () => {
    if (isLoading) return
    if (translated.length) {
      setIsTranslated(!isTranslated)
      return
    }
    setIsLoading(true)
    try {
      setTranslated(await owner.reply(translateHelp([...english], language, whichModal, version, server)))
      setIsTranslated(true)
    } catch (error) {
      console.log('helpView press err', error)
    }
    setIsLoading(false)
  }

  useAtOpening(() => {
    if (speakersOf(language)) void pressHandler()
  })

  const page = (isTranslated ? translated : english).map((entry, place) => ({ ...entry, picture: pictures[whichPage]?.[place] }))
  const [first, ...rest] = page
  const begins = first && !first.picture ? first : undefined
  return (
    <View style={{ flexShrink: 1, gap: 1.8 * u }}>
      <View style={[styles.row, { gap: 3 * u, marginTop: begins ? 0 : -3.5 * u }]}>
        {begins && <Sentence entry={begins} />}
        <SwitchComponent
          label="Translate"
          value={isTranslated}
          isBusy={isLoading}
          onValueChange={pressHandler}
          leftTitle="English"
          rightTitle={nameOfTranslation(language)}
          style={begins?.textAlign === 'center' && styles.aside}
        />
      </View>
      <FadingScroll isText contentStyle={{ gap: 1.8 * u }}>
        <HelpEntries entries={begins ? rest : page} showModal={showModal} />
      </FadingScroll>
    </View>
  )
}

function nameOfTranslation(language: string): string {
  const speakers = speakersOf(language)
  return speakers ? languages[speakers].ownName : language
}

export default withGame(fromGame, HelpPage)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  // A heading in the middle stands over those that follow.
  aside: { position: 'absolute', right: 0 },
})
