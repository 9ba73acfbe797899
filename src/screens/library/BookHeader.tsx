import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { SetCustom } from '../../game/game'
import { Label, look, Picture, SwitchComponent, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { useTitle } from '../../kit/frames/titleId'
import { useStudied } from '../../kit/texts/useTexts'
import type { BookRecord } from '../../rules/course/courseRecords'
import { coverOf } from './BookCover'
import { getOldImage } from './bookTexts'

type SwitchProps = { libraryTranslationBox: boolean; setCustom: SetCustom }

/** What stands above the text: the title, the first picture and how words are translated. */
export function BookHeader({ book, isSeen, ...modes }: { book: BookRecord; isSeen: boolean } & SwitchProps) {
  const { u, responsiveHeight } = useLayout()
  const title = useTitle()
  const studied = useStudied()
  const box: ViewStyle = {
    flexShrink: 1,
    minWidth: 0,
    paddingHorizontal: 2.4 * u,
    paddingVertical: u,
    borderRadius: 2 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: coverOf(book),
  }
  const picture: ViewStyle = {
    height: Math.min(34 * u, responsiveHeight(34)),
    borderRadius: 3 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    overflow: 'hidden',
  }
  return (
    <View style={{ gap: 2 * u, marginBottom: 2 * u }}>
      <View style={[styles.row, { gap: 3 * u }]}>
        <View {...title} style={box}>
          <Label verbatim spokenIn={studied} size={6} outline lines={1}>
            {book.name}
          </Label>
        </View>
        <TranslationSwitch {...modes} />
      </View>
      {!!book.image && (
        <View style={picture}>
          <Picture name="mainmenu" style={styles.hills} />
          {isSeen && <StandingBeast beast={getOldImage(book.image)} size={28 * u} style={styles.beast} />}
        </View>
      )}
      {book.badTranslations && (
        <View style={[styles.warning, { gap: u }]}>
          <Picture name="icons/warning" size={5 * u} />
          <Label size={3.6} color="rgb(162, 27, 27)" style={styles.text}>
            {'Translated programatically, translations may not be 100% correct'}
          </Label>
        </View>
      )}
    </View>
  )
}

/** Whether a translation stands above the page or in place of the word. */
function TranslationSwitch({ libraryTranslationBox, setCustom }: SwitchProps) {
  const { u } = useLayout()
  return (
    <View style={{ alignItems: 'center', gap: 0.4 * u }}>
      <Label size={2.9} weight={800} color={look.ink}>
        {'Tap to translate'}
      </Label>
      <SwitchComponent
        value={libraryTranslationBox}
        onValueChange={() => setCustom('libraryTranslationBox', !libraryTranslationBox)}
        leftTitle="Inline"
        rightTitle="Hover"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  hills: { position: 'absolute', left: 0, right: 0, top: '-40%', aspectRatio: 2 },
  beast: { position: 'absolute', alignSelf: 'center', bottom: '4%' },
  warning: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
})
