export type Track = 'song' | 'battleSong' | 'bosses'

/** The volumes of the sound levels 1 to 5, then the one for a missing level. */
const ios: Record<Track, readonly number[]> = {
  song: [0.03, 0.08, 0.15, 0.2, 0.27, 0.15],
  battleSong: [0.02, 0.06, 0.1, 0.15, 0.23, 0.1],
  bosses: [0.01, 0.035, 0.06, 0.1, 0.16, 0.05],
}
const others: Record<Track, readonly number[]> = {
  song: [0.02, 0.055, 0.1, 0.17, 0.23, 0.1],
  battleSong: [0.015, 0.04, 0.08, 0.12, 0.18, 0.08],
  bosses: ios.bosses,
}

/** How loud a music loop plays at the player's sound level. */
export function trackVolume(level: number | undefined, track: Track, isIos: boolean): number {
  const volumes = (isIos ? ios : others)[track]
  return (level !== undefined && level >= 1 ? volumes[level - 1] : undefined) ?? volumes[5]!
}
