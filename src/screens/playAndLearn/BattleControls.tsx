import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import type { GameView } from '../../game/withGame'
import { Beast, Button, Finger, Label, Picture, SpringWrapper, Star, Stepper, useLayout } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { NoticeBadge } from '../../kit/buttons/NoticeBadge'
import { UpgradeAnimation } from '../../kit/motion/UpgradeAnimation'
import { darker, lighter } from '../../kit/tones'
import { getDifficultyScreen } from '../../rules/course/studyAreas'
import { type BattleSpot, categoryTitles, type NoBattleSpot } from '../../rules/school/starCounts'
import { loc } from '../../rules/texts/loc'
import { difficulties } from './difficulties'
import { ROOMY } from './SectionControls'
import { StarRow } from './StarRow'

type Props = Pick<GameView, 'grade' | 'minimumStarsToTry' | 'language' | 'animateStudy' | 'studyDifficulty' | 'setCustom' | 'setScreen'> & {
  spot: BattleSpot | NoBattleSpot
  isBW: boolean
  /** The tutorial's hand points at Play. */
  isPointed: boolean
  playHandler: () => void
}

/** In u. */
const PLAY_HEIGHT = 12.6

/** Below the battles: the next one, how hard it is to be, and the ways to train elsewhere. */
export function BattleControls({ isBW, isPointed, language, playHandler, setScreen, setCustom, ...props }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const trainingHandler = () => {
    setCustom('animateStudy', false)
    setScreen(getDifficultyScreen(props.studyDifficulty))
  }
  const bar: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(2),
    right: responsiveWidth(2),
    bottom: 0,
    height: responsiveHeight(21.2),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  }
  const middle: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(35.5),
    // The difficulty beside it keeps buttons large enough for a finger: a small screen has less room for Play.
    width: responsiveWidth(responsiveWidth(100) < 760 ? 23 : 25),
    alignItems: 'center',
    gap: 1.2 * u,
  }
  return (
    <View style={bar}>
      <View style={{ flexDirection: 'row', gap: 1.2 * u }}>
        <Way text={loc('Trap &\nExplore', language)} icon="icons/trap" onPress={() => setScreen('adventure')} width={isBW ? 16 : 19} />
        {isBW && (
          <Way text={loc('Speech\nInstitute', language)} icon="icons/microphone" onPress={() => setScreen('speechRoad')} width={16} />
        )}
      </View>
      <View style={middle}>
        <View style={{ width: '100%' }}>
          <Button
            kind="green"
            size="big"
            text={loc('Play', language)}
            onPress={playHandler}
            finger={isPointed && <PointerFromLeft />}
            textStyle={{ fontSize: 7 * u }}
            style={{ height: PLAY_HEIGHT * u }}
          />
          {!isBW && <Difficulty {...props} language={language} setCustom={setCustom} />}
        </View>
        <NextBattle {...props} isBW={isBW} language={language} />
      </View>
      <Way text={loc('Training', language)} icon="icons/open-book" onPress={trainingHandler} width={16} hasNews={props.animateStudy} />
    </View>
  )
}

/** Below the button stands whom it leads to, and beside it the difficulty: the hand comes from the left. */
function PointerFromLeft() {
  const { u } = useLayout()
  return (
    <View style={{ position: 'absolute', left: -9 * u, top: 2.4 * u, width: 13 * u, height: 0, zIndex: 6, pointerEvents: 'none' }}>
      <Finger type="bottomLeft" />
    </View>
  )
}

type WayProps = { text: string; icon: PictureName; onPress: () => void; width: number; hasNews?: boolean }

function Way({ text, icon, onPress, width, hasNews }: WayProps) {
  const { u, responsiveWidth } = useLayout()
  const lines = text.split('\n')
  const isLong = lines.some(line => line.length > ROOMY)
  return (
    <Button
      onPress={onPress}
      label={lines.join(' ')}
      iconFront={<Picture name={icon} size={(isLong ? 5.4 : 8.6) * u} />}
      customText={
        <View style={{ flexShrink: 1, minWidth: 0 }}>
          {lines.map(line => (
            <Label key={line} size={3.2} outline lines={1}>
              {line}
            </Label>
          ))}
        </View>
      }
      badge={hasNews && <NoticeBadge />}
      style={{ width: responsiveWidth(width), height: 13 * u, paddingHorizontal: u }}
    />
  )
}

/** Whom Play leads to, and for how many stars. */
function NextBattle({ spot, isBW, grade, language }: Pick<Props, 'spot' | 'isBW' | 'grade' | 'language'>) {
  const { u, responsiveWidth } = useLayout()
  const line: ViewStyle = {
    width: responsiveWidth(38),
    height: 5.6 * u,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.6 * u,
  }
  const isThere = spot.category !== 'none'
  if (!isThere && !isBW) return <View style={line} />
  return (
    <View style={line}>
      <Label size={3.1} outline lines={1}>
        {isBW || !isThere ? `${grade} ` : `${loc(categoryTitles[spot.category], language)} `}
      </Label>
      {isThere && <Beast beast={spot.beast} type="faceProfile" size={5.6 * u} />}
      {isBW ? <Star height={5 * u} /> : isThere && <StarRow won={spot.starsToGoFor} of={3} height={3.8 * u} />}
    </View>
  )
}

type DifficultyProps = Pick<Props, 'minimumStarsToTry' | 'language'> & Pick<GameView, 'setCustom'>

/** How many stars the battles begin with. */
function Difficulty({ minimumStarsToTry, language, setCustom }: DifficultyProps) {
  const { u, responsiveWidth } = useLayout()
  const [texts, setTexts] = useState<string[]>([])
  const set = (stars: number) => {
    const level = difficulties[stars - 1]
    if (!level) return
    setCustom('minimumStarsToTry', stars, 'saveGame')
    setTexts(all => [...all, loc(level.change, language)])
  }
  const starHandler = () => {
    const level = difficulties[minimumStarsToTry - 1]
    if (!level) return
    const start = loc('\n\nThe starting level of each battle will start at {string}.', language, loc(level.starText, language))
    setCustom('showAlert', loc('Difficulty: ', language) + loc(level.name, language) + start)
  }
  // As high as the Play button, unless its square buttons would take too much of the width.
  const height = Math.min(PLAY_HEIGHT, responsiveWidth(5.4) / u)
  const place: ViewStyle = {
    position: 'absolute',
    left: '100%',
    top: ((PLAY_HEIGHT - height) / 2) * u,
    marginLeft: responsiveWidth(1),
    minWidth: responsiveWidth(16),
  }
  // In the colour that this way to battle has wherever it can be chosen.
  const color = buttonKinds[difficulties[minimumStarsToTry - 1]?.kind ?? 'green']
  const level: ViewStyle = {
    minWidth: 7.4 * u,
    paddingHorizontal: 0.6 * u,
    paddingVertical: 1.1 * u,
    borderRadius: 4 * u,
    alignItems: 'center',
    backgroundColor: color,
    boxShadow: `inset 0 ${0.4 * u}px 0 ${lighter(color, 0.5)}, inset 0 ${-0.6 * u}px 0 ${darker(color, 0.4)}`,
  }
  return (
    <View style={place}>
      <Stepper
        label="Difficulty"
        value={`${minimumStarsToTry}/3`}
        signs={['down', 'up']}
        reversed
        onLess={() => set(minimumStarsToTry - 1)}
        onMore={() => set(minimumStarsToTry + 1)}
        height={height}
      >
        <SpringWrapper onPress={starHandler} label="About the difficulty" myStyle={level}>
          <StarRow won={minimumStarsToTry} height={3.4 * u} />
        </SpringWrapper>
      </Stepper>
      {texts.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list only grows.
        <UpgradeAnimation key={index} text={text} distance={17} />
      ))}
    </View>
  )
}
