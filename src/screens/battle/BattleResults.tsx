import { memo, type ReactNode, useCallback, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CloseButton, CornerButton, Frame, Label, look, Picture, PopUp, Ribbon, Sign, soundPlayer, useLayout } from '../../kit'
import { LevelUpAnimation } from '../../kit/motion/LevelUpAnimation'
import { CustomCircle } from '../../kit/pictures/smallPictures'
import { VectorAnimation } from '../../kit/pictures/VectorAnimation'
import { family } from '../../kit/texts/fonts'
import { analytics } from '../../platform/analytics'
import { Captured } from '../../platform/captured'
import { useOwner } from '../../platform/owner'
import { canCollectCoins, isArenaBattle } from '../../rules/battles/battleRules'
import { TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import { beastFields, placeAt } from '../../rules/beasts/lineupPlaces'
import { getAvg } from '../../rules/course/mastery'
import { loc } from '../../rules/texts/loc'
import { makeNumberWord } from '../../rules/texts/numberTexts'
import { offerPicture, takePicture } from '../shared/sharePicture'
import type { Fight, FightState } from './fight'
import { giveUp, leaveResults } from './leaving'
import { MasteredTable } from './MasteredTable'
import { MessageToOpponent } from './MessageToOpponent'
import { BeastColumn, FlyingPoints, RewardsColumn, StatisticsColumn } from './ResultColumns'
import { ReviewHint, ReviewList, type ReviewState, useReview } from './ReviewList'
import type { Results } from './results'
import { getResultText, type Piece } from './resultTexts'

const fromGame = props(
  ...beastFields,
  'incorrectArray',
  'arenaQuestions',
  'grade',
  'hiddenGrade',
  'tutorialStage',
  'language',
  'setAchievements',
)
type Own = { fight: Fight; state: FightState; globalVolume: number }
type ModalProps = Own & Props<typeof fromGame>

/** What happened, what it brought, and the way on. */
function BattleResults(given: ModalProps) {
  const { state } = given
  return (
    <PopUp isVisible={state.isModalVisible} animationOut="slideOutUp">
      {state.results && <Shown {...given} results={state.results} />}
    </PopUp>
  )
}

function Shown({ fight, state, results, globalVolume, ...game }: ModalProps & { results: Results }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { key, launch } = fight
  const { language, incorrectArray } = game
  const [view, setView] = useState<'results' | 'review' | 'mastered'>('results')
  const review = useReview(fight)
  const growth = useGrowth(fight, results, globalVolume)
  const picture = useRef<View>(null)
  const text = getResultText({ key, launch, results, state, game: { ...game, answers: game.arenaQuestions.length } })
  const loading = state.submitButtonLoading
  const owned = game[placeAt(results.place).beast] || game.curBeast

  const press = () => {
    if (view !== 'mastered' && results.mastered.length) return setView('mastered')
    leaveResults(fight, results.mastered.length).catch(error => console.log('modalPressHandler err', error))
  }
  const share = async () => {
    const taken = await takePicture(picture)
    if (!taken) return
    await offerPicture(taken, way => {
      if (way === 'copied') return
      game.setAchievements('timesShared')
      soundPlayer.playPoint(undefined, globalVolume)
      analytics.logEvent('shareBattleModal')
    })
  }

  const [title, message]: [string, Piece[]] =
    view === 'mastered'
      ? [loc('You mastered {string} new vocab!', language, results.mastered.length), [getMasteredMessage(results)]]
      : [text.title, text.message]

  const full = responsiveHeight(80)
  return (
    <View style={{ width: responsiveWidth(82), height: view === 'results' ? Math.min(full, 98 * u) : full, marginTop: 3 * u }}>
      {results.winLose === 'win' && <Confetti />}
      <Captured ref={picture} style={StyleSheet.absoluteFill}>
        {/* First for a screen reader, above the frame for the eye. */}
        <Ribbon height={13} style={{ top: -6 * u }}>
          <Label size={title.length > 24 ? 4.6 : title.length > 16 ? 5.4 : 'result'} outline lines={1} align="center">
            {title}
          </Label>
        </Ribbon>
        <Frame style={{ flex: 1 }} contentStyle={{ padding: 5 * u, paddingTop: 12 * u, gap: 1.4 * u }}>
          <View
            style={{ minHeight: 5.4 * u, marginLeft: view === 'review' ? 42 * u : '20%', marginRight: view === 'review' ? 28 * u : '20%' }}
          >
            {view === 'review' ? <ReviewHint {...review} /> : <Message pieces={message} />}
          </View>
          <View style={{ flex: 1, minHeight: 0 }}>
            {view === 'results' && (
              <View style={{ flex: 1, flexDirection: 'row', gap: '1.4%' }}>
                <BeastColumn
                  img={state.hero.img}
                  results={results}
                  owned={owned}
                  level={growth.level}
                  animateBar={growth.animateBar}
                  isLow={isArenaBattle(key)}
                />
                <StatisticsColumn {...state} average={(getAvg(state.arrayOfAttackTime) / 1000).toFixed(2)} />
                <RewardsColumn gameScreen={key} results={results} enemyImg={state.enemy.img}>
                  {results.points > 0 && <FlyingPoints points={results.points} flies={results.level < TOP_LEVEL} onLanded={growth.land} />}
                </RewardsColumn>
              </View>
            )}
            {view === 'review' && <ReviewList {...review} incorrectArray={incorrectArray} />}
            {view === 'mastered' && <MasteredTable rows={results.mastered} />}
          </View>
          {view === 'results' && (
            <MessageToOpponent
              gameScreen={key}
              message={state.message}
              setMessage={message => fight.update({ message })}
              messageArray={results.messageArray}
            />
          )}
          {view === 'results' && !isArenaBattle(key) && <LowerLine results={results} won={owned.won} hint={text.hint} />}
          <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 13 * u }}>
            <Slot />
            <MainButton view={view} loading={loading} press={press} gameScreen={key} coins={results.mastered.length} />
            <Slot end>
              {view === 'results' && incorrectArray.length > 0 && !isArenaBattle(key) && (
                <Button
                  text="Review"
                  textLineTwo="Incorrect"
                  showBadge={canCollectCoins(incorrectArray, review.collectedObj) && 'red'}
                  disabled={loading}
                  onPress={() => setView('review')}
                  style={{ height: 12 * u, minWidth: 28 * u }}
                />
              )}
              {view === 'review' && <Collect {...review} />}
            </Slot>
          </View>
        </Frame>
        <View style={[styles.corner, { right: 6 * u, top: 6 * u }]}>
          <Picture name="logo" style={{ width: 26 * u, height: 8 * u }} />
        </View>
      </Captured>
      <View style={[styles.corner, { left: 6 * u, top: 6 * u, gap: 1.2 * u }]}>
        {view === 'review' && (
          <CornerButton sign="back" onPress={() => setView('results')} style={{ position: 'relative', left: 0, top: 0, width: 11 * u }} />
        )}
        <Button
          text="Share"
          icon={<Sign name="share" size={4.6} outline />}
          disabled={loading}
          onPress={share}
          style={{ height: 9 * u, minWidth: (view === 'review' ? 22 : 28) * u }}
        />
      </View>
      {state.canGiveUp && !loading && (
        <CloseButton onPress={() => giveUp(fight)} style={{ position: 'absolute', right: -2.4 * u, top: -2.4 * u, zIndex: 6 }} />
      )}
      {growth.levels.map(level => (
        <LevelUpAnimation key={level} text={level} isBattleModal />
      ))}
    </View>
  )
}

const getMasteredMessage = ({ masteredTotal }: Results) =>
  `You were rewarded 1 coins for each and now have mastered ${masteredTotal} vocab!`

/** Hands the points over when they have landed, and then the level that they complete. */
function useGrowth(fight: Fight, results: Results, globalVolume: number) {
  const owner = useOwner()
  const [level, setLevel] = useState(results.level)
  const [levels, setLevels] = useState<number[]>([])
  const [animateBar, setAnimateBar] = useState(0)
  const land = useCallback(() => {
    setAnimateBar(1)
    soundPlayer.playPoint(undefined, globalVolume)
    // The bar takes the beast as it was before.
    owner.after(50, () => fight.growth?.givePoints())
    if (!results.levelsUp) return
    owner.after(750, () => {
      fight.growth?.raiseLevel()
      setLevel(results.level + 1)
      setLevels([results.level + 1])
      soundPlayer.playLevelUp(undefined, globalVolume)
    })
  }, [fight, owner, results, globalVolume])
  return { level, levels, animateBar, land }
}

const tones = { good: '#8bf07c', bad: '#ff9d93', name: look.gold }

const Message = ({ pieces }: { pieces: Piece[] }) => (
  <Label size={3.5} align="center" lines={2}>
    {pieces.map(piece =>
      typeof piece === 'string' ? (
        piece
      ) : (
        <Text key={piece.text + piece.tone} style={{ fontFamily: family(900), color: tones[piece.tone] }}>
          {piece.text}
        </Text>
      ),
    )}
  </Label>
)

function LowerLine({ results, won = 0, hint }: { results: Results; won?: number; hint?: string }) {
  const { u } = useLayout()
  if (!results.addedLoyalty && !hint) return null
  const wins = Math.round(won / 10) * 10
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 0.8 * u }}>
      {results.addedLoyalty && <CustomCircle height={5 * u} text="L" color="#278022" />}
      <Label size={3.2}>
        {results.addedLoyalty ? `Your beast won its ${wins === 0 ? 'first' : makeNumberWord(wins)} battle! It gained loyalty.` : hint}
      </Label>
    </View>
  )
}

type MainProps = { view: string; loading: boolean; press: () => void; gameScreen: string; coins: number }

function MainButton({ view, loading, press, gameScreen, coins }: MainProps) {
  const { u } = useLayout()
  const collects = view === 'mastered'
  return (
    <Button
      kind="green"
      size="big"
      text={loading ? 'Loading' : collects ? `Collect ${coins}  ` : gameScreen === 'arenaBattleAttack' ? 'Submit Attack' : 'OK'}
      icon={collects && !loading ? <Picture name="icons/coins" size={7 * u} /> : undefined}
      disabled={loading}
      onPress={press}
      style={{ minWidth: 48 * u, height: 13 * u, paddingHorizontal: 4 * u }}
    />
  )
}

function Collect({ coins, collect }: ReviewState) {
  const { u } = useLayout()
  return (
    <Button
      kind="orange"
      text={`Collect ${coins}`}
      icon={<Picture name="icons/coins" size={5.6 * u} />}
      disabled={coins === 0}
      onPress={collect}
      textStyle={{ fontSize: 3.9 * u }}
      style={{ height: 11 * u, minWidth: 30 * u }}
    />
  )
}

const Slot = ({ children, end }: { children?: ReactNode; end?: boolean }) => (
  <View style={{ flex: 1, alignItems: end ? 'flex-end' : 'flex-start' }}>{children}</View>
)

/** From both sides, behind the frame. */
function Confetti() {
  const { width, height } = useLayout()
  const side = width * 1.15
  const box: ViewStyle = {
    position: 'absolute',
    width: side,
    height: side,
    left: -width * 0.165,
    bottom: -height * 0.1,
    pointerEvents: 'none',
  }
  return (
    <View style={box}>
      <VectorAnimation name="confetti-cannons" />
    </View>
  )
}

/** Until it opens the whole battle passes, of which it need not draw anything. */
const isClosed = (before: ModalProps, now: ModalProps) => !before.state.isModalVisible && !now.state.isModalVisible

export default withGame(fromGame, memo(BattleResults, isClosed))

const styles = StyleSheet.create({ corner: { position: 'absolute', flexDirection: 'row', alignItems: 'center', zIndex: 4 } })
