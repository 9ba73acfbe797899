import { type ReactNode, useContext, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { Game } from '../../game/game'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Badge, Label, look, Picture, Pulse, Sign, SpringWrapper, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { Pointer } from '../../kit/buttons/Pointer'
import { Flash } from '../../kit/motion/Flash'
import { isOnRoad } from '../../rules/course/grades'
import { organizeVocab } from '../../rules/course/vocabLists'
import { INSTITUTION_LVL } from '../../rules/levelGates'
import { checkWhichInstitute } from '../../rules/school/institution'
import { extractNumber, makeNumberWord } from '../../rules/texts/numberTexts'

const fromGame = props('grade', 'curBeast', 'animateLegendaryBeasts')
type OwnProps = { isSelected: boolean; onPress: () => void }

/** The way to the next grade, or along the road after the last one, and what is missing for it. */
function NextGradeButton({ grade, curBeast, animateLegendaryBeasts, isSelected, onPress }: Props<typeof fromGame> & OwnProps) {
  const { u } = useLayout()
  const [isHeld, setHeld] = useState(false)
  const level = curBeast.level || 1
  const onRoad = isOnRoad(grade)
  const flags = checkWhichInstitute(grade, level)
  const isOpen = flags.unlockInstitution
  const hasNews = isOpen && level >= INSTITUTION_LVL && (onRoad ? animateLegendaryBeasts : flags.institution)
  const badge = hasNews && <Badge kind={onRoad ? 'gold' : 'red'} size={4.4} style={{ position: 'relative', right: 0, top: 0 }} />
  const picture = onRoad ? 'ui/home_page/brightway_road' : isOpen ? 'ui/home_page/institution-icon' : 'ui/home_page/institution-icon-locked'
  const face: ViewStyle = {
    ...buttonFace(buttonKinds[!isOpen ? 'grey' : isSelected ? 'green' : 'blue'], u),
    minHeight: 15.4 * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.4 * u,
    paddingHorizontal: 1.8 * u,
    paddingBottom: u,
    borderRadius: 2.6 * u,
  }
  return (
    <Pulse times={1} growsTo={1.03} style={{ gap: u }}>
      <SpringWrapper toValue={0.96} onPress={onPress} onPressIn={() => setHeld(true)} onPressOut={() => setHeld(false)} myStyle={face}>
        <Picture name={picture} size={12 * u} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
            {badge}
            <Label size={4.4} outline lines={1}>
              {onRoad ? 'BRIGHTWAY ROAD' : 'INSTITUTION'}
            </Label>
            {badge}
          </View>
          <Label size={2.95} weight={800} outline lines={1}>
            {onRoad ? 'The Road to The Director' : 'Unlock Vocab & Advance Grades'}
          </Label>
        </View>
        <Flash style={{ alignItems: 'center' }}>
          <Label size={2.95} weight={800} outline>
            {onRoad ? 'Level: ' : 'Grade: '}
          </Label>
          <Label size={5} outline>
            {onRoad ? extractNumber(grade) : grade === 0 ? 'n/a' : makeNumberWord(grade)}
          </Label>
        </Flash>
        {grade === 0 && level >= 10 && !isSelected && <Pointer />}
      </SpringWrapper>
      {!isOpen && !onRoad && (
        <View style={{ flexDirection: 'row', gap: u, opacity: isHeld ? 0 : 1 }}>
          <Tag color="#2f7fd0">
            <Offer grade={grade} />
          </Tag>
          <Tag color={look.red}>
            <Sign name="lock" size={3} />
            <Label size={2.9} outline lines={1}>{`Need Level ${flags.unlockLevel} Beast`}</Label>
            <Sign name="lock" size={3} />
          </Tag>
        </View>
      )}
    </Pulse>
  )
}

export default withGame(fromGame, NextGradeButton)

/** What waits behind the closed door. */
function Offer({ grade }: { grade: number }) {
  const game = useContext(GameContext)
  const [newVocab] = useState(() => countNewVocab(game, grade + 1))
  const [before, strong, after] = newVocab
    ? ['Unlock ', String(newVocab), ' new vocabulary!']
    : grade === 0
      ? ['Get into the', ' Institution!']
      : grade === 8
        ? ['Graduate from the', ' Institution!']
        : ['Advance to ', `Grade ${grade + 1}`]
  return (
    <Label size={2.9} weight={700} outline lines={1} align="center">
      {before}
      <Label size={2.9} weight={900} outline>
        {strong}
      </Label>
      {after}
    </Label>
  )
}

/** All that the section of a grade holds, unless the player has it already. */
function countNewVocab(game: Game, grade: number): number {
  const [words, numbers, verbs, grammar, sentences] = ['commonWords', 'numbers', 'verbs', 'grammar', 'sentences'].map(game.getVocab)
  const found = organizeVocab(grade, game.getVocabGrade(), words, numbers, verbs, grammar, sentences, [])
  return found.noNewVocab
    ? 0
    : Number(found.commonWords) + Number(found.numbers) + Number(found.verbs) + Number(found.grammar) + Number(found.sentences)
}

function Tag({ color, children }: { color: string; children: ReactNode }) {
  const { u } = useLayout()
  const tag: ViewStyle = {
    flex: 1,
    minHeight: 6.4 * u,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.6 * u,
    paddingHorizontal: u,
    borderRadius: 2 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: color,
  }
  return <View style={tag}>{children}</View>
}
