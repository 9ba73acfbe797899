import { Platform } from 'react-native'
import { battleValues } from '../../game/battleValues'
import type { Game } from '../../game/game'
import { battleSounds } from '../../kit/sounds/battleSounds'
import { afterPicture } from '../../platform/afterPicture'
import type { Act } from '../../platform/animation'
import { imageCache } from '../../platform/imageCache'
import { Owner } from '../../platform/owner'
import { type BattleLaunch, launchOf } from '../../rules/battles/battleLaunch'
import type { AttackOpening } from '../../rules/battles/battleRecords'
import { areTrainingRewardsAvailable } from '../../rules/battles/battleRules'
import type { Where } from '../../rules/battles/hits'
import { now } from '../../rules/clock'
import type { BattleKey } from '../../rules/screenKeys'
import { getPotionsUsed } from './potions'
import type { Growth, Results } from './results'
import { type Sides, setUpSides } from './setUp'
import { takeSignals } from './signals'

/** How a beast takes a blow, or the other's mishap. Each new one is played once. */
export type Reaction = Act & {
  name: 'hurt' | 'daze' | 'cheer' | 'fall'
  /** The life it has lost. */
  lost?: number
  /** A quick answer hits harder. */
  isQuick?: boolean
}

/** A trap that has been set: so many right answers are needed before its time is up. */
export type Trap = { time: number; amount: number; stars: number; answered: number }

export type FightState = Sides & {
  /**
   * Both sides drop in, then the battle waits for "Begin!". It is "ending" once the last blow has fallen, and "ended"
   * when no answer counts any more.
   */
  phase: 'entrance' | 'ready' | 'fighting' | 'training' | 'ending' | 'ended'
  /** The beasts may drop in: a defence waits for the server. */
  entered: boolean
  /** Training in which everything is heard and spoken. */
  isHandsFree: boolean

  hCurLife: number
  /** The figure follows a hit when it lands. */
  hCurLifeToShow: number
  hLifePercent: number
  heroIsHit: boolean
  heroReaction?: Reaction
  onBeastIndex: number
  /** Odd while the fallen beast leaves. */
  playAnimation: number
  heroChanging: boolean
  whichAnimation: 'attackWait' | 'attack'

  eLifePercent: number
  enemyIsHit: boolean
  enemyReaction?: Reaction
  onEnemyBeastIndex: number
  playEnemyAnimation: number
  enemyChanging: boolean
  whichAnimationEnemy: 'attackWait' | 'attack'

  correct: number
  incorrect: number
  streak: number
  /** Right answers of all, in whole percent. */
  percent: number
  /** Milliseconds of each right answer, without the moment that doesn't count. */
  arrayOfAttackTime: number[]
  showPlayerAttackTime: 'correct' | 'incorrect' | false
  /** Counts the answers shown, so that each is shown anew. */
  answersShown: number
  /** The recorded time of the question that the defender has just answered. */
  opponentAttackTime: number

  potionsUsed: number
  isPaused: boolean
  /** It is paused for something that lies over it. */
  isCovered: boolean

  trap?: Trap
  disableTrapping: boolean
  timesTrapFailed: number
  /** A crate falls over the trapped beast, which slides away in it; the frightened one runs. */
  enemyLeaves?: 'caught' | 'trapped' | 'ran'

  /** Questions of a defence won by either side. */
  a_won: number
  d_won: number

  results?: Results
  isModalVisible: boolean
  /** The results have been left: nothing moves any more. */
  isAnimationNull: boolean
  /** The quick message for the opponent in the arena. */
  message: string
  submitButtonLoading: boolean
  /** The arena's server couldn't be reached, so the player may leave without it. */
  canGiveUp: boolean
  trainingRewardsAvailable: boolean
}

/** Timers that another event stops. A new one of a name replaces the old. */
type TimerName = 'strikes' | 'landing' | 'strongAttack' | 'enemyBar' | 'heroHit' | 'heroBar' | 'end' | 'indicator' | 'trap' | 'route'

/** The hero's hit on its way. */
type FlyingHit = { life: number; since: number; misses: boolean; isQuick: boolean }

/** One battle, from its launch until another screen is shown. The functions beside it say what happens; this holds what is. */
export class Fight extends Owner {
  state: FightState
  readonly key: BattleKey
  readonly launch: BattleLaunch
  flying?: FlyingHit
  /** When the opponent's present interval began. */
  intervalStart = 0
  /** When the trap's time is up. */
  trapEnds = 0
  paused?: { since: number; intervalPassed: number }
  /** When a beast last went down, and whether a mistake has been shown that isn't counted yet. */
  fellAt = 0
  owesMistake = false
  /** That mistake was made with a trap set: it springs it. */
  springsTrap = false
  /** The outcome is known, though it may not show yet. */
  decided = false
  /** The player is on the way to another screen. */
  hasLeft = false
  /** Whatever is mastered by now, until the coins for what is new have been paid. */
  mastered?: Record<string, number>
  growth?: Growth
  /** Steps of the arena's tutorial that this battle has shown. */
  readonly explained = new Set<string>()
  heartBeats = false
  /** The arena's id of this attack, while the server is asked for it. */
  attackId?: Promise<string | undefined>
  isAnnounced = false
  /** What announces the attack together with its answers, if nothing else did. */
  opening?: AttackOpening
  readonly begun = now()
  submission?: Promise<void>
  private readonly number: number
  private timers = new Map<TimerName, () => void>()
  private watchers = new Set<() => void>()
  private owed = new Set<() => void>()
  private reacting = false

  constructor(readonly game: Game) {
    super()
    const { gameScreen, gameScreenProps, screenCount, potions, trainingRewards } = game.state
    this.key = gameScreen as BattleKey
    this.launch = launchOf(gameScreenProps)
    this.number = screenCount
    const sides = setUpSides(this.key, this.launch, game.state)
    this.state = {
      ...freshState(),
      ...sides,
      hCurLife: sides.hero.life,
      hCurLifeToShow: sides.hero.life,
      potionsUsed: getPotionsUsed(this.launch, potions),
      disableTrapping: this.launch.item?.canTrap === false,
      trainingRewardsAvailable: areTrainingRewardsAvailable(trainingRewards),
    }
  }

  /** The pace of the whole battle in milliseconds. */
  get attackSpeed(): number {
    return battleValues(this.game).attackSpeed
  }

  get where(): Where & { isIos: boolean } {
    return { key: this.key, voiceSwitch: this.game.state.voiceSwitch, isIos: Platform.OS === 'ios' }
  }

  update = (change: Partial<FightState>): void => {
    if (this.ended) return
    this.state = { ...this.state, ...change }
    for (const look of this.watchers) look()
  }

  watch = (look: () => void): (() => void) => {
    this.watchers.add(look)
    return () => void this.watchers.delete(look)
  }

  /** Follows the game: the question modes report there, and the battle is over when another screen is shown. */
  follow(): void {
    let spoken = this.game.state.voiceSwitch
    this.own(
      this.game.watch(() => {
        if (!this.isOnScreen()) return this.close()
        const { heroConfused, attackNow, incorrect, voiceSwitch, muted } = this.game.state
        // Nobody could be understood over the music.
        if (voiceSwitch !== spoken && !muted) this.game.stopMusic()
        spoken = voiceSwitch
        if (this.reacting || !(heroConfused || attackNow || incorrect)) return
        this.reacting = true
        // A question mode reports an answer in several steps: all of them come first, and the player sees the verdict.
        void this.reply(Promise.resolve()).then(() => afterPicture(this.react))
      }),
    )
  }

  private react = (): void => {
    this.reacting = false
    if (!this.ended) takeSignals(this)
  }

  isOnScreen = (): boolean => this.game.state.screenCount === this.number && this.game.state.gameScreen === this.key

  start(name: TimerName, ms: number, run: () => void): void {
    this.stop(name)
    this.timers.set(name, this.after(ms, run))
  }

  /** Keeps a way to stop what isn't a plain timer. */
  keep(name: TimerName, stop: () => void): void {
    this.stop(name)
    this.timers.set(name, stop)
  }

  stop(...names: TimerName[]): void {
    for (const name of names) {
      this.timers.get(name)?.()
      this.timers.delete(name)
    }
  }

  /** What the player has earned and the screen hands over later. It is given once: by the call that this returns, or at the close. */
  owe(give: () => void): () => void {
    const settle = () => void (this.owed.delete(settle) && give())
    this.owed.add(settle)
    return settle
  }

  /** Hands over at once: a game in the background may never come back. */
  settle(): void {
    if (this.owed.size === 0) return
    for (const settle of this.owed) settle()
    this.game.saveAtOnce()
  }

  play(name: Exclude<keyof typeof battleSounds, 'stopHeartBeat' | 'loadBattleSound'>): void {
    battleSounds[name](undefined, this.game.remote.value.globalVolume)
  }

  startHeartBeat(): void {
    if (!this.heartBeats) this.play('playHeartBeat')
    this.heartBeats = true
  }

  stopHeartBeat(): void {
    if (this.heartBeats) battleSounds.stopHeartBeat()
    this.heartBeats = false
  }

  /** Ends the battle, however it is left, and leaves nothing behind for the next one. */
  close(): void {
    if (this.ended) return
    for (const settle of this.owed) settle()
    this.stopHeartBeat()
    this.end()
    const { game, key, launch } = this
    game.submitAnswers()
    game.update({
      battling: false,
      isBattleDecided: false,
      attackNow: false,
      heroConfused: false,
      incorrect: false,
      correct: false,
      isTraining: false,
      pause: false,
      arenaQuestions: [],
      arenaDefenseQuestions: [],
      currentBattleVocab: undefined,
      questionCount: 1,
      questionSize: 'normal',
      ...(key === 'clanBossesBattle' && launch.attackName === 'speech' && { voiceSwitch: false }),
    })
    game.saveGame()
    imageCache.clear()
  }
}

const freshState = () =>
  ({
    phase: 'entrance',
    entered: false,
    isHandsFree: false,
    isPaused: false,
    isCovered: false,
    hLifePercent: 100,
    heroIsHit: false,
    onBeastIndex: 0,
    playAnimation: 0,
    heroChanging: false,
    eLifePercent: 100,
    enemyIsHit: false,
    onEnemyBeastIndex: 0,
    playEnemyAnimation: 0,
    enemyChanging: false,
    whichAnimation: 'attackWait',
    whichAnimationEnemy: 'attackWait',
    correct: 0,
    incorrect: 0,
    streak: 0,
    percent: 0,
    arrayOfAttackTime: [],
    showPlayerAttackTime: false,
    answersShown: 0,
    opponentAttackTime: 0,
    timesTrapFailed: 0,
    a_won: 0,
    d_won: 0,
    isModalVisible: false,
    isAnimationNull: false,
    message: '',
    submitButtonLoading: false,
    canGiveUp: false,
  }) satisfies Partial<FightState>
