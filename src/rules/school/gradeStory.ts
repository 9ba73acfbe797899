/*
 * Holds the stories told as the hero moves up, and decides which one, and which road scene,
 * belongs to a grade. A grade is either a number, used directly as a place in `gradeStories`, or a
 * road level such as 'L51', which is looked up in a table. Stories and scenes are chosen
 * separately, so one level can have both: 'L51' has story 10 and scene 2. Nothing is stored here;
 * the caller passes in which scenes are still unseen.
 */
import type { GradeValue } from '../values'

/**
 * The two road keys differ from the levels that tell them: 'gradeL50' is reached from 'L51' and
 * 'gradeL100' from 'L101'.
 */
export type NarrationKey =
  'grade0' | 'grade1' | 'grade2' | 'grade3' | 'grade4' | 'grade5' | 'grade6' | 'grade7' | 'grade8' | 'grade9' | 'gradeL50' | 'gradeL100'

/** A step of the hero's way, told in two lines. The clip `key` speaks the Spanish ones. */
export type LevelStory = {
  /**
   * The lines ending in 1 belong together, as do those ending in 2. For 'grade0' the second pair
   * comes after 5500 of 9000 milliseconds, which leaves it 3500; `half` has to stay below
   * `duration`.
   */
  spanish_1: string
  spanish_2: string
  english_1: string
  english_2: string
  /** Milliseconds of the narration with the pause before it. */
  duration: number
  /** Milliseconds until the second lines show: then the clip begins its second sentence. */
  half: number
  /**
   * A union instead of any text, so a misspelt clip doesn't compile.
   */
  key: NarrationKey
}

/** By grade, then graduation (9) and the two milestones of Brightway Road (10, 11). */
export const gradeStories: readonly LevelStory[] = [
  {
    spanish_1: 'Aquí comienza tu viaje por un nuevo idioma.',
    spanish_2: '¡Bienvenido al mundo de las bestias!',
    english_1: 'Here begins your journey through a new language.',
    english_2: 'Welcome to the world of beasts!',
    duration: 9000,
    half: 5500,
    key: 'grade0',
  },
  {
    spanish_1: 'La Institución aceptó a nuestro héroe.',
    spanish_2: '¡Va camino a hacer grandes cosas!',
    english_1: 'The Institution accepted our hero.',
    english_2: 'Great things lie ahead!',
    duration: 8500,
    half: 5000,
    key: 'grade1',
  },
  {
    spanish_1: 'Un héroe llegó de abajo',
    spanish_2: 'y sorprendió a todos al aprobar el primer grado.',
    english_1: 'A hero came from below',
    english_2: 'and surprised everyone by passing the first grade.',
    duration: 8500,
    half: 3500,
    key: 'grade2',
  },
  {
    spanish_1: 'La gente empieza a conocer su nombre',
    spanish_2: 'y espera a ver qué hará nuestro héroe.',
    english_1: 'People are starting to know the name',
    english_2: 'and wait to see what our hero will do.',
    duration: 8500,
    half: 4500,
    key: 'grade3',
  },
  {
    spanish_1: 'Nuestro héroe se hace más fuerte cada día.',
    spanish_2: 'La gente cree que podría llegar a graduarse.',
    english_1: 'Our hero grows stronger every day.',
    english_2: 'People think that our hero could graduate.',
    duration: 10500,
    half: 6000,
    key: 'grade4',
  },
  {
    spanish_1: '¡Otro grado aprobado para nuestro héroe!',
    spanish_2: 'Su fama crece cada día.',
    english_1: 'Another grade passed for our hero!',
    english_2: "Our hero's fame grows every day.",
    duration: 8000,
    half: 5500,
    key: 'grade5',
  },
  {
    spanish_1: 'Los retos se hicieron más duros,',
    spanish_2: 'pero nuestro héroe los afrontó con valentía, y nadie volvió a dudar de él.',
    english_1: 'The challenges became harder,',
    english_2: 'but our hero faced them bravely, and nobody doubted our hero again.',
    duration: 12500,
    half: 4200,
    key: 'grade6',
  },
  {
    spanish_1: 'En toda la isla se habla de nuestro héroe, y la gente se pregunta:',
    spanish_2: '¿será un futuro campeón de la arena?',
    english_1: 'The whole island talks about our hero, and people wonder:',
    english_2: 'is this a future champion of the arena?',
    duration: 11000,
    half: 8000,
    key: 'grade7',
  },
  {
    spanish_1: 'Mira todo lo que has logrado: llegaste sin conocer el idioma, y hoy toda la isla conoce tu nombre.',
    spanish_2: 'Ya llega el último grado.',
    english_1: 'Look at all you have done: you came without knowing the language, and today the whole island knows your name.',
    english_2: 'The final grade is coming.',
    duration: 13000,
    half: 10500,
    key: 'grade8',
  },
  {
    spanish_1: '¡Nuestro héroe se ha graduado en la Institución!',
    spanish_2: 'Pero la aventura continúa: lo esperan bestias legendarias y los grandes campeonatos de la arena.',
    english_1: 'Our hero has graduated from the Institution!',
    english_2: 'But the adventure goes on: legendary beasts and the great championships of the arena are waiting.',
    duration: 18000,
    half: 7000,
    key: 'grade9',
  },
  {
    spanish_1: 'Una bestia legendaria ha caído en el Camino de Brightway, y nuestro héroe sigue adelante.',
    spanish_2: 'Ya está a mitad de camino hacia el Director.',
    english_1: 'A legendary beast has fallen on Brightway Road, and our hero goes on.',
    english_2: 'Our hero is now halfway to the Director.',
    duration: 15000,
    half: 11000,
    key: 'gradeL50',
  },
  {
    spanish_1: 'Nuestro héroe encontró al Director y lo venció. Ahora sabe cómo volver a casa:',
    spanish_2: 'debe capturar al pegaso dorado.',
    english_1: 'Our hero found the Director and beat him. Now the way home is known:',
    english_2: 'the Golden Pegasus must be captured.',
    duration: 14000,
    half: 11000,
    key: 'gradeL100',
  },
]

/**
 * 'L1' is the first level after graduation and so tells story 9. Any road level not listed here
 * gets story 0, the same as grade 0, so a result of 0 doesn't prove that a level has a story of
 * its own. Numbers skip this table and are returned unchecked.
 */
const roadStories = new Map<GradeValue, number>([
  ['L1', 9],
  ['L51', 10],
  ['L101', 11],
])
/**
 * The type predicate lets `getStoryPlace` return the grade as a number without a cast.
 */
const isGrade = (grade: GradeValue): grade is number => typeof grade === 'number'

/** The place of a grade's story in `gradeStories`. */
export const getStoryPlace = (grade: GradeValue): number => (isGrade(grade) ? grade : (roadStories.get(grade) ?? 0))

/** A grade was passed: the congratulation comes before the story. */
export const extraDelay = (grade: GradeValue): boolean => (isGrade(grade) ? grade !== 0 : grade === 'L1')

/**
 * The place in this list is the scene's number and also its place in `unseen`, so a scene put in
 * between would shift the later ones in both.
 */
const roadScenes: GradeValue[] = ['L11', 'L26', 'L51', 'L76', 'L101']

/** The scene that is due on Brightway Road, or false. The first one is 0, so compare with false. */
export function shouldPlayStory(grade: GradeValue, unseen: readonly boolean[]): number | false {
  // A grade without a scene gives -1, and `unseen[-1]` is undefined.
  const scene = roadScenes.indexOf(grade)
  // Comparing with true turns that undefined, or a list that is too short, into false. Otherwise
  // the number itself comes out: 'L26' with `[false, true]` gives 1.
  return unseen[scene] === true && scene
}
