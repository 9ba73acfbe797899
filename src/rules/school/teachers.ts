/*
 * Gives the opponents of the Institution's battles as plain data, with their fighting values,
 * their picture and what a victory over them brings. Each key joins a grade and a place in it, as
 * in `gradeTwoThree`, and these are the names that `teacherKeys` builds for the battle screens.
 * Nothing here is computed or changed at runtime. From the first entry to the last, level, attack
 * and life rise at each step, while speed and `won` don't: speed goes from 21 to 20 between
 * `gradeThreeTwo` and `gradeThreeThree`, and `won` falls from 1500 to 750 where the sixth grade
 * begins.
 */
import type { Attributes } from '../values'

/**
 * The table below is a `Record<string, Teacher>`, so the compiler checks the fields of each entry
 * but not its key. A misspelt or forgotten key raises no error there, and the keys have to be kept
 * in step with `TeacherKey` by hand. `Readonly` keeps entries from being replaced through this
 * type, but not the fields inside an entry from being written.
 */
export type Teacher = Attributes & { name: string; level: number; img: string; won: number }

/** The teachers of the Institution by the key of their battle: three for the entrance and for each grade. */
export const teachers: Readonly<Record<string, Teacher>> = {
  entranceOne: { name: 'Selon', level: 4, attack: 6, speed: 5, life: 130, img: 'lion', won: 50 },
  entranceTwo: { name: 'Romul', level: 5, attack: 7, speed: 6, life: 160, img: 'silverback', won: 50 },
  entranceThree: { name: 'La Sombra', level: 6, attack: 8, speed: 7, life: 210, img: 'moongriffin', won: 100 },
  gradeOneOne: { name: 'Andrea', level: 9, attack: 12, speed: 11, life: 550, img: 'anaconda', won: 100 },
  gradeOneTwo: { name: 'Asa', level: 10, attack: 14, speed: 12, life: 620, img: 'direwolf', won: 150 },
  gradeOneThree: { name: 'Ganch', level: 12, attack: 16, speed: 12, life: 690, img: 'dragon', won: 200 },
  gradeTwoOne: { name: 'Lestel', level: 13, attack: 18, speed: 16, life: 900, img: 'elephant', won: 250 },
  gradeTwoTwo: { name: 'Malsie', level: 14, attack: 20, speed: 16, life: 1100, img: 'femaletroll', won: 250 },
  gradeTwoThree: { name: 'Devrion', level: 15, attack: 21, speed: 17, life: 1300, img: 'minotaur', won: 500 },
  gradeThreeOne: { name: 'Sam', level: 17, attack: 22, speed: 18, life: 1600, img: 'whitetiger', won: 250 },
  gradeThreeTwo: { name: 'Deslie', level: 18, attack: 23, speed: 21, life: 1800, img: 'bear', won: 250 },
  gradeThreeThree: { name: 'Saul', level: 19, attack: 24, speed: 20, life: 2000, img: 'unicorn', won: 500 },
  gradeFourOne: { name: 'Roggle', level: 22, attack: 28, speed: 21, life: 2500, img: 'blackwolf', won: 500 },
  gradeFourTwo: { name: 'Remen', level: 23, attack: 31, speed: 22, life: 2800, img: 'blackbull', won: 750 },
  gradeFourThree: { name: 'Kal', level: 24, attack: 34, speed: 22, life: 3100, img: 'trex', won: 1000 },
  gradeFiveOne: { name: 'Tau', level: 27, attack: 40, speed: 24, life: 4000, img: 'blackstallion', won: 1000 },
  gradeFiveTwo: { name: 'Kint', level: 28, attack: 45, speed: 25, life: 4500, img: 'yeti', won: 1000 },
  gradeFiveThree: { name: 'Velos', level: 29, attack: 50, speed: 26, life: 5000, img: 'snowunicorn', won: 1500 },
  gradeSixOne: { name: 'Aiden', level: 31, attack: 60, speed: 26, life: 6000, img: 'bigfoot', won: 750 },
  gradeSixTwo: { name: 'Hassan', level: 32, attack: 67, speed: 26, life: 6500, img: 'whitelion', won: 500 },
  gradeSixThree: { name: 'Aaliyah', level: 34, attack: 76, speed: 26, life: 7000, img: 'redtrex', won: 1750 },
  gradeSevenOne: { name: 'Poppy', level: 38, attack: 95, speed: 26, life: 8500, img: 'woollymamoth', won: 1000 },
  gradeSevenTwo: { name: 'Skye', level: 39, attack: 110, speed: 26, life: 10000, img: 'basilisk', won: 1500 },
  gradeSevenThree: { name: 'Tormenta', level: 40, attack: 120, speed: 26, life: 12000, img: 'icedragon', won: 2000 },
  gradeEightOne: { name: 'Theo', level: 46, attack: 145, speed: 30, life: 16000, img: 'wolf', won: 2000 },
  gradeEightTwo: { name: 'Ryder', level: 48, attack: 175, speed: 30, life: 20000, img: 'pegasus', won: 2250 },
  gradeEightThree: { name: 'The Unicorn Beggar', level: 50, attack: 210, speed: 33, life: 25000, img: 'blackunicorn', won: 2500 },
}
