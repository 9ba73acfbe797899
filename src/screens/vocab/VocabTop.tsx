import { useContext } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Beast, Button, Finger, Label, look, Panel, Picture, Pulse, Slider, SwitchComponent, useLayout } from '../../kit'
import { OwnBeastContext } from '../../kit/beasts/ownBeast'
import { useTitle } from '../../kit/frames/titleId'
import { useDrawn } from '../../kit/motion/useDrawn'
import { SMALLEST_TEXT } from '../../kit/texts/fit'
import { categoryNames } from '../../rules/course/categoryNames'
import { speakersOf } from '../../rules/course/languages'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import type { ScreenKey } from '../../rules/screenKeys'
import { loc } from '../../rules/texts/loc'
import { categoryPicture } from '../shared/categoryPictures'
import { LitPlace } from '../shared/Spotlight'

const titles: { [Key in ScreenKey]?: string } = {
  ...categoryNames,
  letters: 'Alphabet',
  speech: 'Speech',
  handsFree: 'Hands Free',
}

const FEWEST = 5

type Props = {
  gameScreen: ScreenKey
  language: string
  category?: StudyCategory
  /** What the battle will be fought with. */
  selection: string
  start: () => void
  /** There is nothing to fight with. */
  isEmpty: boolean
  value: number
  maxValue: number
  setItems: (count: number) => void
  switchBool: boolean
  toggleSwitch: () => void
  tutorialFirst: number
  hiddenGrade: number
  hints: { showFinger?: boolean; showFingerForBeginners?: boolean; pulse?: boolean }
}

/** The line below "Ready?" can't become smaller than this on the smallest phones. */
const LONGEST = 17.8 * SMALLEST_TEXT

/** Over the tabs: the title, the way into the fight, how many items there are, and the language of the rows. */
export function VocabTop(view: Props) {
  const { gameScreen, language, category, selection, start, value, maxValue, setItems, switchBool, toggleSwitch } = view
  const { tutorialFirst, hiddenGrade, hints } = view
  const { u, responsiveWidth } = useLayout()
  const letters = view.isEmpty ? { color: look.quiet } : { outline: true }
  const heading = useTitle()
  const title = loc(titles[gameScreen] ?? category?.name, language)
  const isMeasured = gameScreen === 'brightwayVocab' && maxValue > FEWEST
  const isOwnLanguage = speakersOf(language) !== undefined
  const isPointed = tutorialFirst === 2 && ((hints.showFinger && hiddenGrade > 0) || hints.showFingerForBeginners)
  const bar: ViewStyle = {
    height: 13.8 * u,
    paddingTop: 1.2 * u,
    paddingHorizontal: responsiveWidth(7.5),
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: responsiveWidth(1.5),
    zIndex: 3,
  }
  const side: ViewStyle = { height: 9.6 * u, justifyContent: 'center', flexShrink: 1 }
  return (
    <View style={bar}>
      <View {...heading} style={[side, !isMeasured && { width: responsiveWidth(24) }]}>
        <Panel kind="pill" style={{ alignSelf: 'flex-start', height: 8.4 * u, paddingLeft: u, paddingRight: 2.2 * u, gap: 1.2 * u }}>
          <Picture name={categoryPicture(category?.id ?? gameScreen)} size={6.4 * u} />
          <Label size={title.length > 10 ? 4 : 4.6} weight={900} lines={1}>
            {title}
          </Label>
        </Panel>
      </View>
      <LitPlace
        name="ready"
        style={{ width: isMeasured ? responsiveWidth(23) : Math.max(responsiveWidth(28), LONGEST), opacity: tutorialFirst === 4 ? 0.5 : 1 }}
      >
        <Button
          kind={view.isEmpty ? 'grey' : 'green'}
          size="big"
          onPress={start}
          customText={
            <View style={{ flexShrink: 1, minWidth: 0, alignItems: 'center' }}>
              <Pulse active={hints.pulse === true}>
                <Label size={5.4} {...letters} lines={1}>
                  {loc('Ready?', language)}
                </Label>
              </Pulse>
              <Label size={2.6} {...letters} lines={1} align="center">
                {`Play with ${selection}`}
              </Label>
            </View>
          }
          finger={isPointed && <Finger type="bottomRight" marginTop={5} left={21} />}
          style={{ height: 12 * u, minHeight: 12 * u, paddingHorizontal: u }}
        />
      </LitPlace>
      {isMeasured && (
        <View style={{ width: responsiveWidth(17), alignItems: 'stretch' }}>
          <Label size={3.3} weight={900} outline align="center">
            {`${value} ${loc('Items', language)}`}
          </Label>
          <Slider label="Items" value={value} min={FEWEST} max={maxValue} onChange={setItems} style={{ minHeight: 34 }} />
        </View>
      )}
      <View style={[side, { alignItems: 'flex-end' }, !isMeasured && { width: responsiveWidth(24) }]}>
        {/* Where a slider or a hand leaves it room. */}
        {!isMeasured && !isPointed && maxValue > 0 && <Companion below={gameScreen === 'letters' ? 3 : 3.9} />}
        <SwitchComponent
          value={switchBool}
          onValueChange={toggleSwitch}
          leftTitle={isOwnLanguage ? loc('English', language) : language}
          rightTitle={isOwnLanguage ? loc(language, language) : 'English'}
        />
      </View>
    </View>
  )
}

/** The player's beast stands on what is below the bar, so far in u. It comes when the words are there. */
function Companion({ below }: { below: number }) {
  const { u, responsiveWidth } = useLayout()
  const ownBeast = useContext(OwnBeastContext)
  if (!useDrawn()) return null
  return (
    <View style={{ position: 'absolute', left: responsiveWidth(-3.6), bottom: -below * u, pointerEvents: 'none' }}>
      <Beast beast={ownBeast} type="fullImage" size={12.4 * u} />
    </View>
  )
}
