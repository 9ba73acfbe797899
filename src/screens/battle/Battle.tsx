import { memo, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { BattleValues } from '../../game/battleValues'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, Picture, Scenery, useLayout } from '../../kit'
import { RefillingBar } from '../../kit/progress/RefillingBar'
import { useRemote } from '../../platform/remote'
import { edge } from '../../platform/safeArea'
import { getBackground, isStudyBattle, isWildBeast } from '../../rules/battles/battleKinds'
import { getPlacementPercent, getTrainingTitle, isArenaBattle, showUsername, showVoiceSwitch } from '../../rules/battles/battleRules'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { SpiritRecord } from '../../rules/beasts/beastRecords'
import { loc, translate } from '../../rules/texts/loc'
import { spellRight } from '../../rules/texts/spelling'
import { AttackTimeAnimation } from './AttackTimeAnimation'
import BattleResults from './BattleResults'
import { BeginPanel, TrainingButtons } from './BeginPanel'
import { beginFight, beginTraining } from './begin'
import { Fighters, pickFighters } from './Fighters'
import type { Fight, FightState } from './fight'
import { Header, Side } from './Header'
import { Introduction } from './Introduction'
import { OpponentsMessage } from './OpponentsMessage'
import { getPlacementGrade } from './outcome'
import { PausePopUp } from './PausePopUp'
import { pauseResume, unpauseGame } from './pausing'
import { MOST_POTIONS, pressPotion } from './potions'
import { SpeedBonusAnimation } from './SpeedBonusAnimation'
import { MasteredSwitch, SkipQuestion, TrainingColumn, TrainingRecord, VoicePanel } from './TrainingControls'
import { TrainingRewardsBox } from './TrainingRewardsBox'
import { TrapControls, TrapOverlay } from './TrapControls'
import { canTrap, setTrap, upgradeTrapAction } from './trap'
import { useFight } from './useFight'

const fromGame = props(
  'gameScreen',
  'language',
  'username',
  'xp',
  'traps',
  'potions',
  'achievements',
  'difficulty',
  'studyDifficulty',
  'currentStreak',
  'questionCount',
  'battling',
  'isTraining',
  'voiceSwitch',
  'hideBattleSpiritAnimations',
  'attackTime',
  'attackNowNumber',
  'arenaQuestions',
  'showTrainingBadge',
  'trainingRewards',
  'trainingWeeklyCorrect',
  'weeklyEventsReset',
  'showModal',
  'setCustom',
)
type Game = Props<typeof fromGame>
type Parts = { fight: Fight; state: FightState; game: Game }

/** Every fight of the game. What happens stands in `fight.ts` and the files beside it; this draws it. */
function Battle({ invoker, attackSpeed, ...game }: Game & BattleValues) {
  const { fight, state } = useFight(invoker)
  const { globalVolume } = useRemote()
  const { key, launch } = fight
  const { isTraining, language, voiceSwitch, xp } = game
  const isReady = state.phase === 'ready'
  const background = getBackground(key, launch, game)
  const voicePanel = showVoiceSwitch(key, isTraining) && xp > 200 && !state.isHandsFree && <VoicePanel />
  const all = { fight, state, game }
  const answer = getAnswer(all, attackSpeed)
  return (
    <View style={styles.screen}>
      {background && <Scenery name={background} />}
      <BothSides {...all} />
      <Fighters fight={fight} attackSpeed={attackSpeed} isTraining={isTraining} {...pickFighters(state)} />
      {isTraining && <Training {...all}>{voicePanel}</Training>}
      {(state.phase === 'entrance' || isReady) && <Introduction {...all} />}
      {isReady && (
        <BeginPanel voiceSwitch={voiceSwitch} language={language} onPress={() => beginFight(fight)}>
          {voicePanel}
        </BeginPanel>
      )}
      <TrapOverlay
        trap={state.trap}
        besidePotion={state.potionsUsed < MOST_POTIONS}
        isPaused={state.isPaused}
        isDecided={Boolean(state.results)}
      />
      {key === 'placementTest' && state.phase !== 'entrance' && !isReady && <Placement {...all} />}
      <OpponentsMessage gameScreen={key} gameScreenProps={launch} />
      {answer && <Indicators key={state.answersShown} {...answer} />}
      <Controls {...all} />
      <BattleResults fight={fight} state={state} globalVolume={globalVolume} />
      <PausePopUp
        isPaperModalVisible={state.isPaused && !state.isCovered}
        unpauseGame={() => unpauseGame(fight)}
        currentStreak={game.currentStreak}
        {...state}
        language={language}
      />
    </View>
  )
}

// ---------------------------------------------------------------- header

function BothSides({ fight, state, game }: Parts) {
  const { key } = fight
  const { hero, enemy } = state
  const { language, isTraining, username, showModal, setCustom } = game
  const kindOf = (img: string) => spellRight(loc(getBeastInfo('name', img), language))
  const { img: heroImg, spirit: heroSpirit } = hero
  const { img: enemyImg, name: enemyName, spirit: enemySpirit } = enemy
  // A side is drawn anew only when something on it changes.
  const press = useMemo(() => {
    const showSpirit = (spirit?: SpiritRecord | null) =>
      spirit ? showModal('nftSpirit', { small: true, details: spirit }) : setCustom('showAlert', 'This beast has no spirit.')
    return {
      heroFace: () => showSpirit(heroSpirit),
      heroBlock: () => showModal('userProfile', { username, img: heroImg }),
      enemyFace: () => showSpirit(enemySpirit),
      enemyBlock: () => showModal('userProfile', { username: enemyName, img: enemyImg }),
    }
  }, [heroImg, heroSpirit, enemyImg, enemyName, enemySpirit, username, showModal, setCustom])
  const opponent = getOpponentsLife({ fight, state, game })
  return (
    <Header
      streak={isTraining ? state.streak : game.currentStreak}
      language={language}
      hero={
        <Side
          // The bar of the next beast starts from its own life.
          key={`hero ${state.onBeastIndex}`}
          img={hero.img}
          won={hero.won}
          spirit={hero.spirit}
          hidesSpirit={game.hideBattleSpiritAnimations}
          name={showUsername(username, key) ? username : kindOf(hero.img)}
          level={`Lv${hero.level}`}
          percent={state.hLifePercent}
          life={`${state.hCurLifeToShow}/${hero.life}`}
          isHit={state.heroIsHit}
          isNarrow={isTraining}
          onFace={press.heroFace}
          onBlock={press.heroBlock}
        />
      }
      enemy={
        <Side
          key={`enemy ${state.onEnemyBeastIndex}`}
          isEnemy
          img={enemy.img}
          won={enemy.won}
          spirit={enemy.spirit}
          name={isTraining ? translate(getTrainingTitle(key, fight.launch), language) : isArenaBattle(key) ? enemy.name : kindOf(enemy.img)}
          level={isTraining ? `${state.percent}%` : `Lv${enemy.level}`}
          percent={opponent.percent}
          life={`${opponent.shown}/${opponent.total}`}
          isHit={state.enemyIsHit}
          onFace={press.enemyFace}
          onBlock={showUsername(username, key) ? press.enemyBlock : undefined}
        />
      }
    >
      {isTraining && <MasteredSwitch />}
    </Header>
  )
}

/** In a test the opponent's life counts the questions left, in training the right answers. */
function getOpponentsLife({ fight, state, game }: Parts): { percent: number; shown: number; total: number } {
  const { questionCount, isTraining } = game
  const { correct, incorrect, percent, eLifePercent, enemy } = state
  if (fight.key === 'placementTest') {
    const asked = Math.max(2, questionCount)
    return { percent: getPlacementPercent(asked), shown: 42 - asked, total: 40 }
  }
  if (isTraining) return { percent, shown: correct, total: correct + incorrect }
  return { percent: eLifePercent, shown: enemy.eCurLife, total: enemy.life }
}

// ---------------------------------------------------------------- what can be pressed

function Controls({ fight, state, game }: Parts) {
  const { key, launch } = fight
  const { phase, potionsUsed } = state
  const { isTraining, traps, achievements, showModal } = game
  const isArena = isArenaBattle(key)
  const isPossible = canTrap(fight)
  const isReadyToTrap = isPossible && !state.trap && phase === 'fighting'
  const badge = game.showTrainingBadge ? 'red' : state.trainingRewardsAvailable ? '#13db21' : null
  const offersTraining = phase === 'ready' && isStudyBattle(key) && game.xp > 10 && launch.type !== 'exploreBattle'
  return (
    <>
      {!isArena && !isTraining && potionsUsed < MOST_POTIONS && phase !== 'ended' && (
        <Potion fight={fight} left={MOST_POTIONS - potionsUsed} isBesideTrap={Boolean(state.trap)} />
      )}
      {!isArena && phase === 'fighting' && <PauseButton fight={fight} />}
      {!isArena && isTraining && <TrainingRecord />}
      {isWildBeast(launch) && (
        <TrapControls
          isPossible={isPossible}
          traps={traps}
          isReady={isReadyToTrap}
          isForbidden={state.disableTrapping}
          isFirst={!achievements.beastsTrapped}
          onTrap={() => setTrap(fight)}
          onUpgrade={() =>
            showModal('upgradeTrap', {
              small: true,
              upgradeTrapAction: (choice: 'rare' | 'legendary') => upgradeTrapAction(fight, choice),
            })
          }
        />
      )}
      {offersTraining && (
        <TrainingButtons
          badge={badge}
          onTraining={handsFree => beginTraining(fight, handsFree)}
          onHelp={() => showModal('trainingPopUp', { small: true })}
        />
      )}
    </>
  )
}

// Much happens in a battle: what stays as it is isn't drawn anew.

const PauseButton = memo(({ fight }: { fight: Fight }) => <CornerButton sign="pause" side="right" onPress={() => pauseResume(fight)} />)

const Potion = memo(({ fight, left, isBesideTrap }: { fight: Fight; left: number; isBesideTrap: boolean }) => {
  const { u } = useLayout()
  const size = 12.5 * u
  return (
    <Button
      kind="green"
      label={`Use a potion: x${left}`}
      customText={<Picture name="icons/potion" size={8 * u} />}
      badge={<PotionsLeft count={left} />}
      onPress={() => pressPotion(fight)}
      style={[
        styles.potion,
        { width: size, height: size, borderRadius: size, paddingHorizontal: 0 },
        isBesideTrap && { marginLeft: 17 * u },
      ]}
    />
  )
})

function PotionsLeft({ count }: { count: number }) {
  const { u } = useLayout()
  return (
    <View
      style={[
        styles.count,
        { right: -2.4 * u, bottom: -u, height: 4.8 * u, borderRadius: 5 * u, borderWidth: 0.5 * u, paddingHorizontal: u },
      ]}
    >
      <Label size={2.9} weight={900} color="#2a1a3a">{`x${count}`}</Label>
    </View>
  )
}

function Training({ fight, game, children }: Parts & { children: React.ReactNode }) {
  const { trainingRewards, trainingWeeklyCorrect, weeklyEventsReset } = game
  return (
    <>
      <TrainingColumn>{children}</TrainingColumn>
      <TrainingRewardsBox trainingRewards={trainingRewards} weeklyEventsReset={weeklyEventsReset} correct={trainingWeeklyCorrect} />
      <SkipQuestion after={(ms, run) => void fight.after(ms, run)} />
    </>
  )
}

// ---------------------------------------------------------------- what an answer was worth

function getAnswer({ fight, state, game }: Parts, attackSpeed: number) {
  const { showPlayerAttackTime, opponentAttackTime, hero } = state
  if (!showPlayerAttackTime || state.isModalVisible) return undefined
  const { attackTime, attackNowNumber, arenaQuestions, isTraining, voiceSwitch } = game
  const answer = { showPlayerAttackTime, attackTime, attackNowNumber, arenaQuestions, isTraining, voiceSwitch }
  // While a trap is set no answer hurts, and its bars stand where a bonus would.
  return { ...answer, opponentAttackTime, gameScreen: fight.key, attack: hero.attack, hasTrap: Boolean(state.trap), attackSpeed }
}

const Indicators = memo(({ hasTrap, attackSpeed, ...answer }: NonNullable<ReturnType<typeof getAnswer>>) => (
  <View style={styles.over}>
    <AttackTimeAnimation side="left" {...answer} />
    <AttackTimeAnimation side="right" {...answer} />
    {!hasTrap && <SpeedBonusAnimation {...answer} distance={answer.gameScreen === 'placementTest' ? 1 : 5} time={1.5 * attackSpeed} />}
  </View>
))

function Placement({ game }: Parts) {
  const { u, responsiveWidth } = useLayout()
  const grade = getPlacementGrade(game.questionCount, 1, false)
  return (
    <View style={[styles.placement, { gap: 1.4 * u }]}>
      <RefillingBar current={grade} total={8} style={{ width: responsiveWidth(18) }} />
      <Label size="text" outline>{`${loc('Grade', game.language)}: ${grade}`}</Label>
    </View>
  )
}

export default withGame(fromGame, Battle)

const styles = StyleSheet.create({
  screen: { flex: 1, ...edge, backgroundColor: '#232a63' },
  over: { position: 'absolute', inset: 0, pointerEvents: 'none', zIndex: 6 },
  potion: { position: 'absolute', alignSelf: 'center', top: '22.5%', zIndex: 1 },
  count: { position: 'absolute', backgroundColor: '#ffc83d', borderColor: '#2a1a3a', justifyContent: 'center' },
  placement: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: '49%',
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
})
