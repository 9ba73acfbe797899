const names = ['Low', 'Lower', 'Normal', 'Higher', 'High']

/** The name of a sound level from 1 to 5. */
export const translateSoundLevel = (level: number): string => names[level - 1] ?? 'High'
