import { type ReactNode, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Sign, SpringWrapper, Star, useLayout } from '../../kit'
import { NoticeBadge } from '../../kit/buttons/NoticeBadge'
import { Pointer } from '../../kit/buttons/Pointer'
import { getVocabEstimation } from '../../rules/school/starCounts'
import { loc } from '../../rules/texts/loc'
import type { State } from '../../state/state'
import type { Visit } from './visit'

type Props = Pick<GameView, 'language' | 'setCustom' | 'showModal' | 'starRewards'> & {
  visit: Visit
  section: number
  isBW: boolean
  /** The next section isn't open yet. */
  isLocked: boolean
  totalVocab: State['totalVocabFromGrades']
  goToNextGrade: () => void
  goToPreviousGrade: () => void
}

/** Above the battles: the vocabulary of the section, the ways to its neighbours, and the rewards for the stars. */
export function SectionControls({ section, isBW, isLocked, totalVocab, language, ...props }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const next = totalVocab[section + 1]
  return (
    <>
      <Panel
        kind="night"
        style={{
          position: 'absolute',
          left: responsiveWidth(8),
          top: responsiveHeight(2),
          height: 9 * u,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 0.8 * u,
          paddingLeft: 0.8 * u,
          paddingRight: 1.6 * u,
        }}
      >
        <Picture name={isBW ? 'ui/home_page/brightway_road' : 'ui/home_page/institution-icon'} size={7.6 * u} />
        <View>
          <Label weight={800} size={3.3}>{`${loc('Vocab', language)}:`}</Label>
          <Label weight={900} size={3.5} color={look.gold}>{`${getVocabEstimation(totalVocab[section])}+`}</Label>
        </View>
      </Panel>
      <Neighbour side="left" sign="up" label="Previous section" isDimmed={section === 0} onPress={props.goToPreviousGrade} />
      <Neighbour
        side="right"
        sign="down"
        label="Next section"
        isDimmed={isLocked}
        onPress={props.goToNextGrade}
        finger={section === 0 && !isLocked && <Pointer right={-7} bottom={3.4} />}
      >
        {isLocked && !!next && <NextVocab count={next} isBW={isBW} language={language} setCustom={props.setCustom} />}
      </Neighbour>
      <Rewards {...props} isBW={isBW} language={language} />
    </>
  )
}

type NeighbourProps = {
  side: 'left' | 'right'
  sign: 'up' | 'down'
  label: string
  isDimmed: boolean
  onPress: () => void
  finger?: ReactNode
  children?: ReactNode
}

function Neighbour({ side, sign, label, isDimmed, onPress, finger, children }: NeighbourProps) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const place: ViewStyle = {
    position: 'absolute',
    [side]: responsiveWidth(22),
    width: responsiveWidth(12),
    top: responsiveHeight(4.4),
    alignItems: 'center',
    gap: 1.2 * u,
    pointerEvents: 'box-none',
  }
  return (
    <View style={place}>
      <Button
        onPress={onPress}
        label={label}
        customText={<Sign name={sign} size={6.4} />}
        finger={finger}
        style={{ width: 11 * u, height: 11 * u, paddingHorizontal: 0, opacity: isDimmed ? 0.5 : 1 }}
      />
      {children}
    </View>
  )
}

type NextProps = Pick<GameView, 'language' | 'setCustom'> & { count: number; isBW: boolean }

/** What the locked section will bring. */
function NextVocab({ count, isBW, language, setCustom }: NextProps) {
  const estimate = getVocabEstimation(count)
  const explain = () => setCustom('showAlert', loc('You will unlock {string}+ vocab in the next grade.', language, estimate))
  return (
    <SpringWrapper onPress={explain}>
      <Label size="label" outline lines={1} align="center">
        {isBW ? `${estimate}+` : `${estimate}+ Vocab`}
      </Label>
    </SpringWrapper>
  )
}

type RewardsProps = Pick<Props, 'visit' | 'isBW' | 'language' | 'showModal' | 'starRewards'>

/** A longer word leaves its picture less room. */
export const ROOMY = 9

function Rewards({ visit, isBW, language, showModal, starRewards }: RewardsProps) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const [isPressed, setPressed] = useState(false)
  const { canCollectTimeReward, isDailyQuestsPending, unclaimedRewards, stars } = visit
  const isWaiting = canCollectTimeReward || isDailyQuestsPending || unclaimedRewards > 0
  const rewardsPressHandler = () => {
    setPressed(true)
    showModal('playAndLearnRewards', {
      small: false,
      stars: stars.total,
      starRewards,
      canCollectTimeReward,
      isDailyQuestsPending,
      isBW,
    })
  }
  const place: ViewStyle = {
    position: 'absolute',
    right: responsiveWidth(8),
    top: responsiveHeight(1.4),
    width: responsiveWidth(15),
    alignItems: 'center',
    gap: 1.6 * u,
    pointerEvents: 'box-none',
  }
  const text = loc('Rewards', language)
  return (
    <View style={place}>
      <Button
        kind="orange"
        text={text}
        onPress={rewardsPressHandler}
        iconFront={<Picture name="icons/chest" size={(text.length > ROOMY ? 5.4 : 8) * u} />}
        badge={isWaiting && !isPressed && <NoticeBadge />}
        style={{ width: '100%', height: 11.4 * u, paddingHorizontal: u }}
      />
      {!isBW && (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.5 * u }}>
          <Label size={3.6} outline>
            {stars.total}
          </Label>
          <Star height={4.4 * u} />
        </View>
      )}
    </View>
  )
}
