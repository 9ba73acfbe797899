/*
 * Replaces a fallen beast with the next one of its side, in three updates over 900 ms: the fall,
 * the slide out after 300 ms, and the newcomer 600 ms later. The checks for a next beast share
 * their lookup with the swaps, and a swap that finds none changes nothing. The line-up is taken
 * from the state at the fall, but the animation counts are read afresh at each step.
 */
import { EVEN_CLAN_BOSS_HERO, type Hero, SPEECH_TEACHER_HERO } from '../../rules/battles/evenBeasts'
import type { Fight, FightState } from './fight'

/** The fallen beast leaves after this, and the next one comes this much later. */
const UNTIL_LEAVING = 300
const UNTIL_COMING = 600

/**
 * Places without a beast are skipped: after a fall at 0 with nobody at 1, the beast at 2 comes.
 */
const getNextHero = ({ orderedBeasts, onBeastIndex }: FightState) => orderedBeasts?.slice(onBeastIndex + 1).find(({ beast }) => beast)
const getNextEnemy = ({ enemyOrderedBeasts, onEnemyBeastIndex }: FightState) => enemyOrderedBeasts?.[onEnemyBeastIndex + 1]

export const hasNextHero = (state: FightState): boolean => getNextHero(state) !== undefined
export const hasNextEnemy = (state: FightState): boolean => getNextEnemy(state) !== undefined

/** Lets the player's next beast take the place of the one that fell and lost its last life. */
export function sendNextHero(fight: Fight, lost: number): void {
  const { state, key, launch } = fight
  const row = getNextHero(state)
  if (!row?.beast) return
  // Fixed values replace the beast's own here. Otherwise the row's values go before those of its
  // beast, even when they are 0.
  const equal = key === 'speechInstitution' ? SPEECH_TEACHER_HERO : key === 'clanBossesBattle' && launch.even_beasts && EVEN_CLAN_BOSS_HERO
  const { attack, life } = equal || { attack: row.attack ?? row.beast.attack, life: row.life ?? row.beast.life }
  const hero: Hero = { ...row.beast, attack, life }
  // Places stay the same, so an index found in the old array also fits this one.
  const orderedBeasts = state.orderedBeasts!.map((other, place) => (place === state.onBeastIndex ? { ...other, defeated: true } : other))
  fight.stopHeartBeat()
  fight.play('playDrop')
  const heroReaction = { name: 'fall', stays: true, lost } as const
  // The life that counts is already the newcomer's, while the figure and bar stay at 0 until it
  // arrives.
  fight.update({ heroChanging: true, heroIsHit: true, heroReaction, hLifePercent: 0, hCurLife: life, hCurLifeToShow: 0 })
  fight.after(UNTIL_LEAVING, () => {
    // Two steps per swap keep the count even at rest: 0 becomes 1 to leave, then 2 to come.
    fight.update({ heroIsHit: false, playAnimation: fight.state.playAnimation + 1 })
    fight.after(UNTIL_COMING, () =>
      fight.update({
        hero,
        orderedBeasts,
        onBeastIndex: state.orderedBeasts!.indexOf(row),
        playAnimation: fight.state.playAnimation + 1,
        heroReaction: undefined,
        hLifePercent: 100,
        hCurLifeToShow: life,
        heroChanging: false,
      }),
    )
  })
}

/** The same for the opponent. Meanwhile nobody stands there to be hit. */
export function sendNextEnemy(fight: Fight): void {
  const { state } = fight
  const enemy = getNextEnemy(state)
  if (!enemy) return
  fight.play('playDrop')
  fight.update({ enemyChanging: true, enemyIsHit: true })
  fight.after(UNTIL_LEAVING, () => {
    fight.update({ enemyIsHit: false, playEnemyAnimation: fight.state.playEnemyAnimation + 1 })
    fight.after(UNTIL_COMING, () => {
      fight.game.setQuestionsSize('normal')
      fight.update({
        enemy: { ...enemy, eCurLife: enemy.life },
        onEnemyBeastIndex: state.onEnemyBeastIndex + 1,
        playEnemyAnimation: fight.state.playEnemyAnimation + 1,
        enemyReaction: undefined,
        eLifePercent: 100,
        enemyChanging: false,
      })
    })
  })
}
