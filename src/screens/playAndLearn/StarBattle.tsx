import { memo } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Beast, look, SpringWrapper, Star, useLayout } from '../../kit'
import { asOne } from '../../platform/asOne'
import type { GradeBattleCategory } from '../../rules/school/schoolRecords'
import { UnknownFace } from '../shared/UnknownFace'
import { NewStar } from './NewStar'

type Props = Pick<GameView, 'setCustom' | 'showModal'> & {
  category: GradeBattleCategory
  /** What a screen reader calls it. */
  name: string
  index: number
  stars: number
  beast: string
  isHidden: boolean
  isHighlighted: boolean
  isBW: boolean
  /** The stars just won, and those before; 0 where nothing was won. */
  starsToAnimate: number
  starsBefore: number
  currentIndex: number
}

/** A face may reach a little over the edges of its row. */
const LARGER = 1.2

/** A battle of Play and Learn: the beast that waits there, and the stars won against it. */
export const StarBattle = memo(function StarBattle(props: Props) {
  const { category, name, index, stars, beast, isHidden, isHighlighted, isBW, starsToAnimate, starsBefore, currentIndex } = props
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  // On a tablet the columns are narrow for their height.
  const picture = Math.min(responsiveHeight(isBW ? 7.6 : 8.4), responsiveWidth(4.4))
  const star = Math.min(responsiveHeight(isBW ? 6.4 : 5.2), responsiveWidth(isBW ? 3.6 : 2.7))
  const press = () => {
    if (isBW) props.setCustom('showAlert', "Press 'Play' to play to go down Brightway Road.")
    else if (isHidden) props.setCustom('showAlert', 'You must defeat the previous beast to battle this one.')
    else
      props.showModal('playAndLearnConfirmation', {
        small: true,
        attackInfo: { category, index, currentGradeIndex: currentIndex, beast, stars },
      })
  }
  const box: ViewStyle = {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: responsiveWidth(isBW ? 0.6 : 0.3) + 0.8 * u,
    borderRadius: 1.8 * u,
    backgroundColor: isHidden ? 'rgba(20,30,90,.25)' : 'rgba(35,42,110,.78)',
  }
  const next: ViewStyle = { backgroundColor: '#1d5a45', boxShadow: `0 0 0 ${0.7 * u}px ${look.next}` }
  const most = isBW ? 1 : 3
  return (
    <SpringWrapper
      onPress={press}
      toValue={0.94}
      exact
      locked={isHidden}
      selected={isHighlighted}
      label={`${name} ${index + 1}: ${Math.min(stars, most)}/${most}`}
      myStyle={[box, isHighlighted && next, starsToAnimate > 0 && { zIndex: 2 }]}
    >
      {beast && !isHidden ? (
        <Beast beast={beast} type="faceProfile" size={picture * LARGER} style={{ margin: (-picture * (LARGER - 1)) / 2 }} />
      ) : (
        <UnknownFace size={picture} letter={star} />
      )}
      <View {...asOne} style={{ flexDirection: 'row', gap: 0.3 * u, opacity: isHidden ? 0.55 : 1 }}>
        {[1, 2, 3]
          .slice(0, most)
          .map(place =>
            place > starsBefore && place <= Math.min(stars, starsToAnimate) ? (
              <NewStar key={place} height={star} place={place - starsBefore - 1} />
            ) : (
              <Star key={place} height={star} won={place <= stars} />
            ),
          )}
      </View>
    </SpringWrapper>
  )
})
