import type { PictureName } from '../../assets/pictures'

/** The first belongs to the study difficulty 1. */
export const studyAreas = ['meadow', 'forest', 'caves'] as const
export type AreaKey = (typeof studyAreas)[number]

type StudyArea = { title: string; description: string; difficultyLevel: number; source: PictureName }

const institution = {
  description: 'Advance through the game and unlock more vocab',
  difficultyLevel: 3,
  source: 'arena',
} as const

const byName = new Map<string, StudyArea>([
  ['INSTITUTION', { title: 'INSTITUTION', ...institution }],
  ['BRIGHTWAY ROAD', { title: 'BRIGHTWAY ROAD', ...institution }],
])

const byArea = new Map<string, StudyArea>([
  [
    'meadow',
    { title: 'THE MEADOW', description: 'Beasts here attack slowly, so you get the least XP', difficultyLevel: 1, source: 'meadow' },
  ],
  ['forest', { title: 'THE FOREST', description: 'Beasts here attack faster, so you get more XP', difficultyLevel: 2, source: 'forest' }],
  [
    'caves',
    {
      title: 'THE CAVES',
      description: 'Beasts here are very fast & powerful, so you get a lot of XP',
      difficultyLevel: 3,
      source: 'cave',
    },
  ],
])

/** The heading of the study hub: of the selected Institution entry, else of the area. An empty record for any other screen. */
export const getDifficulty = (area: string, selectedName?: string): Partial<StudyArea> =>
  byName.get(selectedName ?? '') ?? byArea.get(area) ?? {}

export const getDifficultyScreen = (studyDifficulty: number): AreaKey => studyAreas[studyDifficulty - 1] ?? 'caves'
