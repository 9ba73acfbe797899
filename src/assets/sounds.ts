/** Every sound of the game by the name of its file. Music comes first. */
export const sounds = {
  rpg: require('./sounds/rpg.mp3') as number,
  battlesong: require('./sounds/battlesong.mp3') as number,
  bosses: require('./sounds/bosses.mp3') as number,

  click: require('./sounds/click.mp3') as number,
  points: require('./sounds/points.mp3') as number,
  gradeup: require('./sounds/gradeup.mp3') as number,
  correct: require('./sounds/correct.mp3') as number,
  incorrect: require('./sounds/incorrect.mp3') as number,
  level_up: require('./sounds/level_up.mp3') as number,
  giggle: require('./sounds/giggle.mp3') as number,
  coins: require('./sounds/coins.mp3') as number,
  open_chest: require('./sounds/open_chest.mp3') as number,
  spirit_celebration: require('./sounds/spirit_celebration.mp3') as number,
  finished_exam: require('./sounds/finished_exam.mp3') as number,
  caught_beast: require('./sounds/caught_beast.mp3') as number,
  impact: require('./sounds/impact.mp3') as number,
  zoom_plus: require('./sounds/zoom_plus.mp3') as number,
  run_away: require('./sounds/run_away.mp3') as number,
  game_start: require('./sounds/game_start.mp3') as number,

  win: require('./sounds/win.mp3') as number,
  lose2: require('./sounds/lose2.mp3') as number,
  attack2: require('./sounds/attack2.mp3') as number,
  attacked: require('./sounds/attacked.mp3') as number,
  drop2: require('./sounds/drop2.mp3') as number,
  slam: require('./sounds/slam.mp3') as number,
  bell: require('./sounds/bell.mp3') as number,
  potion: require('./sounds/potion.mp3') as number,
  ding3: require('./sounds/ding3.mp3') as number,
  bow_creation: require('./sounds/bow_creation.mp3') as number,
  wood_trap: require('./sounds/wood_trap.mp3') as number,
  heart_beat: require('./sounds/heart_beat.mp3') as number,
}

export type SoundName = keyof typeof sounds
