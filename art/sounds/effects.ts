import { breath, glide, type Layer, noise, struck, tone, voice } from './synth'

/**
 * Notes stay in the pentatonic of G (G A B D E), which fits all three loops; only failures step out of it.
 * A sign is a tenth of a second. `volume` is the one the game plays the effect at.
 */
export type Effect = { volume: number; emphasis?: number; notes?: Record<string, string>; layers?: Layer[]; loop?: number }

const laugh = [0, 0.13, 0.25, 0.36, 0.47, 0.6].flatMap((at, i) => [
  voice(at, 0.1, glide(640 - 45 * i, 560 - 45 * i), struck(3)),
  noise(
    at - (at && 0.02),
    0.04,
    () => 3000,
    part => 0.12 * breath(part),
  ),
])

const thud = [0.6, 0.6, 0.7, 0.8, 0.8, 0.75, 0.7, 0.6, 0.5, 0.4]

export const effects: Record<string, Effect> = {
  click: {
    volume: 0.1,
    emphasis: -7,
    layers: [
      tone(0, 0.05, glide(1250, 800), struck(7)),
      noise(
        0,
        0.02,
        () => 2500,
        part => 0.2 * breath(part),
      ),
    ],
  },
  points: { volume: 0.6, layers: [tone(0, 0.08, glide(330, 880), breath)], notes: { bells: '. B6 - - - .' } },
  gradeup: {
    volume: 0.6,
    emphasis: 3,
    notes: {
      trumpet: 'G4 - D5 - A5 - - G5 B5 - - - - - - - - - . . . . . .',
      horns: 'D4 - B4 - D5 - - D5 D5 - - - - - - - - - . . . . . .',
      timpani: 'G2 . . . D3 . . . G2 G2 G2 - - . . . . . . . . . . .',
      bells: '. . . . . . . . G6 B6 D7 - - - . . . . . . . . . .',
      cymbal: '. . . . . . . . x . . . . . . . . . . . . . . .',
    },
  },
  correct: { volume: 0.1, notes: { marimba: 'G5 D6 - - . . . .', bells: 'G5 D6 - - - - . .' } },
  incorrect: { volume: 0.5, notes: { bassoon: 'D5 - G#4 - - . . .', marimba: 'D5 . G#4 . . . . .' } },
  level_up: {
    volume: 0.3,
    emphasis: 2,
    notes: {
      harp: 'G4 B4 D5 G5 B5 D6 G6 - - - - - . . . .',
      bells: '. . . . . . G6 B6 - - - - . . . .',
      strings: '. . . . . . c - - - - - . . . .',
    },
  },
  giggle: { volume: 0.5, layers: laugh },
  coins: { volume: 0.5, notes: { metal: 'B6 E7 . B6 . D7 G7 - - - . .', triangle: 'x . . x . . x . . . . .' } },
  open_chest: {
    volume: 0.5,
    layers: [
      noise(
        0,
        0.45,
        part => 420 + 500 * part + 90 * Math.sin(150 * part),
        part => breath(part) * (0.6 + 0.4 * Math.sin(190 * part)),
        0.08,
      ),
      tone(0.45, 0.12, glide(190, 110), struck(6), [1, 0.4]),
    ],
    notes: { harp: '. . . . . G4 D5 G5 A5 B5 D6 G6 - - - .', bells: '. . . . . . . . . . . B6 D7 - - -' },
  },
  spirit_celebration: {
    volume: 0.25,
    emphasis: 2,
    notes: {
      choir: 'c - - - - - - - - - - - - - . .',
      bells: 'G5 . B5 D6 . E6 G6 . B6 . D7 - - - . .',
      harp: 'G3 D4 G4 B4 D5 G5 - - - - - - - - . .',
    },
  },
  finished_exam: {
    volume: 0.5,
    emphasis: 2,
    notes: {
      horns: 'E4 - - F#4 - - G4 - - - - - - - . .',
      trumpet: 'G4 - - A4 - - B4 - - - - - - - . .',
      timpani: 'C3 . . D3 . . G2 - - . . . . . . .',
      bells: '. . . . . . G6 - - - - - . . . .',
    },
  },
  caught_beast: {
    volume: 0.5,
    emphasis: 1,
    layers: [tone(0, 0.16, glide(260, 120), struck(6), [1, 0.5, 0.2]), noise(0, 0.06, () => 1500, struck(4))],
    notes: {
      marimba: '. . . G4 . D5 . A5 - G5 B5 - - - . .',
      flute: '. . . G4 . D5 . A5 - G5 B5 - - - . .',
      bells: '. . . . . . . . . . G6 - - - . .',
    },
  },
  impact: {
    volume: 0.2,
    layers: [tone(0, 0.3, glide(180, 70), struck(6), thud), noise(0, 0.14, glide(2200, 500), part => 1.6 * struck(6)(part), 0.6)],
  },
  zoom_plus: {
    volume: 0.3,
    layers: [noise(0, 0.4, glide(500, 3500), breath, 0.3), tone(0, 0.4, glide(294, 784), part => 0.3 * breath(part))],
  },
  run_away: {
    volume: 0.3,
    notes: { xylophone: 'D6 B5 A5 G5 E5 D5 B4 A4 G4 . . .' },
    layers: [noise(0.5, 0.5, glide(2500, 600), part => 0.7 * breath(part), 0.4)],
  },
  game_start: {
    volume: 0.3,
    emphasis: 2,
    notes: {
      harp: 'G3 B3 D4 G4 B4 D5 G5 - - - - - - - - . . .',
      flute: '. . . . . . G5 - D6 - A6 - - G6 - - - .',
      strings: '. . . . . . c - - - - - - - - - - .',
      cymbal: '. . . . . . x . . . . . . . . . . .',
    },
  },
  win: {
    volume: 0.1,
    notes: {
      trumpet: 'D5 D5 D5 G5 - - F#5 A5 G5 - - - - - . .',
      horns: 'B4 B4 B4 D5 - - C5 C5 B4 - - - - - . .',
      timpani: 'G2 . . G2 . . D3 D3 G2 - - . . . . .',
      bells: '. . . . . . . . G6 B6 - - - . . .',
    },
  },
  lose2: {
    volume: 0.25,
    notes: { muted: 'D5 - - C#5 - - C5 - - B4 - - - - - - - . . .', bassoon: 'G3 - - F#3 - - F3 - - E3 - - - - - - - . . .' },
  },
  attack2: {
    volume: 0.4,
    emphasis: 2,
    layers: [
      noise(0, 0.22, glide(700, 3800), part => breath(part ** 1.6), 0.35),
      tone(0.2, 0.25, glide(240, 70), struck(6), [1, 0.4, 0.2]),
      noise(0.2, 0.09, () => 1800, struck(5), 0.9),
    ],
  },
  attacked: {
    volume: 1,
    emphasis: 2,
    layers: [tone(0, 0.28, glide(170, 75), struck(5), thud), noise(0, 0.12, glide(1000, 350), part => 1.5 * struck(5)(part), 0.5)],
    notes: { pizzicato: 'G#4 D4 - . . .' },
  },
  drop2: {
    volume: 0.6,
    layers: [tone(0, 0.22, glide(1320, 480), part => 0.7 * breath(part)), tone(0.23, 0.12, glide(500, 1000), struck(5))],
  },
  slam: {
    volume: 0.3,
    layers: [tone(0, 0.35, glide(120, 55), struck(6), thud), noise(0, 0.2, glide(1600, 350), part => 2 * struck(6)(part), 0.7)],
    notes: { timpani: 'G2 - - . . .' },
  },
  bell: { volume: 0.2, notes: { chimes: 'G5 - - - - - - - - - - - - - - -' } },
  potion: {
    volume: 1,
    layers: [0, 0.11, 0.2, 0.32, 0.4, 0.5].map((at, i) => tone(at, 0.08, glide(300 + 60 * i, 620 + 110 * i), breath)),
    notes: { bells: '. . . . . G5 B5 D6 G6 - - -' },
  },
  ding3: { volume: 0.4, notes: { bells: 'G6 - - - - - - -', metal: 'G6 - - - - - - -' } },
  bow_creation: {
    volume: 0.4,
    layers: [
      noise(
        0,
        0.4,
        part => 500 + 700 * part,
        part => breath(part) * (0.5 + 0.5 * Math.sin(230 * part)),
        0.1,
      ),
    ],
    notes: { pizzicato: '. . . . D4 . . . . . . .', harp: '. . . . D4 A4 D5 - - - - .', bells: '. . . . . . A6 - - - . .' },
  },
  wood_trap: {
    volume: 0.4,
    notes: { block: 'x . x . . . . .', marimba: 'D5 . G4 . . . . .' },
    layers: [tone(0.2, 0.12, glide(220, 130), struck(6), [1, 0.6, 0.3]), noise(0.2, 0.05, () => 1100, struck(4), 0.4)],
  },
  // A phone's speaker gives nothing below 300 Hz: the thuds need overtones and some knuckle.
  heart_beat: {
    volume: 0.45,
    loop: 0.9,
    layers: [
      tone(0.02, 0.17, glide(105, 66), struck(4), thud),
      noise(0.02, 0.09, glide(1100, 650), part => 2.4 * struck(4)(part), 0.4),
      tone(0.27, 0.2, glide(90, 58), struck(4), thud),
      noise(0.27, 0.08, glide(950, 600), part => 1.7 * struck(4)(part), 0.4),
    ],
  },
}
