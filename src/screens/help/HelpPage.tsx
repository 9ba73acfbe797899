import { useEffect, useState } from 'react'
import { ScrollView, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Panel, Spinner, Switch, useLayout } from '../../kit'
import { useOwner } from '../../platform/owner'
import { translateHelp } from '../../requests/help'
import { englishLanguages } from '../../rules/course/studyLanguages'
import { lookUp } from '../../rules/lookUp'
import { type HelpParagraph, helpPages } from '../../rules/texts/helpPages'

const fromGame = props('whichModal', 'showModal', 'server', 'language', 'version')
type Game = Props<typeof fromGame>

const pages: Readonly<Record<string, readonly HelpParagraph[]>> = helpPages

/** A page of help: in English, and by the switch in its corner in the player's other language. */
function HelpPage({ whichModal, showModal, server, language, version }: Game) {
  const { u } = useLayout()
  const owner = useOwner()
  // The next modal's key may come while this page still slides out.
  const [english] = useState(() => lookUp(pages, whichModal) ?? [])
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the page opens
  useEffect(() => {
    if (lookUp(englishLanguages, language)) pressHandler()
  }, [])

  const corner: ViewStyle = { position: 'absolute', top: 2 * u, right: 2 * u, width: 18 * u, alignItems: 'center', gap: 0.8 * u }
  return (
    <Panel kind="paper" style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ gap: 2.4 * u, padding: 3 * u, paddingRight: 22 * u }}>
        {_renderPage(isTranslated ? translated : english, showModal)}
      </ScrollView>
      <Switch value={isTranslated} onValueChange={pressHandler} label="Translate" style={corner}>
        {isLoading ? (
          <Spinner size={4} />
        ) : (
          <Label size="label" weight={800} color={look.ink} lines={1} align="center">
            {isTranslated ? nameOfTranslation(language) : 'English'}
          </Label>
        )}
      </Switch>
    </Panel>
  )
}

const nameOfTranslation = (language: string) =>
  language.includes('English') ? (lookUp(englishLanguages, language) ?? 'Translate') : language

function _renderPage(page: readonly HelpParagraph[], showModal: Game['showModal']) {
  return page.map(({ bold, text, textAlign, modalKey, modalProps, linkText, text2 }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: paragraphs keep their places
    <Label key={place} verbatim size={4} color={look.ink} align={modalKey ? undefined : textAlign}>
      {!!bold && (
        <Label verbatim size={4} weight={900} color={look.ink}>
          {bold}
        </Label>
      )}
      {text}
      {modalKey && (
        <Label verbatim size={4} weight={900} color="rgb(55, 87, 180)" onPress={() => showModal(modalKey, modalProps)}>
          {linkText}
        </Label>
      )}
      {modalKey && text2}
    </Label>
  ))
}

export default withGame(fromGame, HelpPage)
