import type { Piece } from './score'

/*
 * One theme, three moods. It hops up two fifths, leans on the ninth and steps back: 1 5 9 8 | 7 5 6.
 * The wandering loop has it in G major, the battle in E minor, the boss in B minor with a lowered second.
 */

/** Wandering and menus: G major, light and strolling. */
export const wander: Piece = {
  tempo: 100,
  kit: 40,
  players: {
    flute: { program: 73, force: 84, volume: 101, pan: 58, reverb: 60, sings: true },
    clarinet: { program: 71, force: 80, volume: 113, pan: 76, reverb: 55, sings: true },
    violins: { program: 49, bank: 20, force: 92, volume: 113, pan: 44, reverb: 60, sings: true },
    horn: { program: 60, force: 66, volume: 86, pan: 84, reverb: 70, sings: true },
    bells: { program: 8, force: 88, volume: 118, pan: 88, reverb: 70 },
    harp: { program: 46, force: 84, volume: 96, pan: 40, reverb: 60, lowest: 'G3', length: 1.5 },
    marimba: { program: 12, force: 78, volume: 75, pan: 80, reverb: 40, lowest: 'D4' },
    strings: { program: 49, force: 58, volume: 74, pan: 64, reverb: 70, lowest: 'A3', length: 1 },
    bass: { program: 32, force: 82, volume: 99, pan: 64, reverb: 20, lowest: 'E2', length: 0.85 },
    shaker: { drum: 70, force: 40 },
    tambourine: { drum: 54, force: 28 },
    drum: { drum: 36, force: 53 },
    stick: { drum: 37, force: 42 },
  },
  sections: [
    {
      // A breath before the theme, with its first notes in the bells
      chords: 'G | C/G | G | Dsus4 D',
      force: -4,
      parts: {
        harp: '02132132 | 02132132 | 02132132 | 02130213',
        bass: 'r---f--- | r---r--- | r---f--- | r---f-a-',
        marimba: '..c...c.',
        bells: 'G5 - D6 - A6 - - G6 | . . . . . . . . | G5 - D6 - B6 - - A6 | . . . . . . . .',
        shaker: 'x.o.x.x.',
      },
    },
    {
      // The theme: question and answer
      chords: 'G | D/F# Em | C Am7 | Dsus4 D | G | D/F# Em | C D7 | G',
      parts: {
        flute: `G4 - D5 - A5 - - G5 | F#5 - D5 - E5 - - - | E5 F#5 G5 - E5 - C5 - | D5 - - - - - . . |
                G4 - D5 - A5 - - G5 | F#5 - D5 - B5 - - - | A5 G5 E5 - F#5 - D5 F#5 | G5 - - - - - . .`,
        bells:
          '. . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . A5 D6 F#6 - | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . B5 D6 G6 -',
        harp: '02132132 | 02130213',
        bass: 'r--rr-f- | r--ar--- | r--ar--- | r---f-a- | r--rr-f- | r--ar--- | r--ar--- | r--rf-a-',
        marimba: '..c...c.',
        shaker: 'x.xxx.xx',
        drum: 'x...x...',
      },
    },
    {
      // By the water: E minor, the clarinet low and alone, the flute answers from the other side
      chords: 'Em | Bm7 | C | G/B | Am7 | Em | Am7 D7 | G G/B',
      force: -3,
      parts: {
        clarinet: `B4 - - - E5 - D5 B4 | A4 - - - F#4 - A4 B4 | G4 - - - C5 - D5 E5 | D5 - - - B4 - . . |
                   C5 - - - E5 - D5 C5 | B4 - - - G4 - . . | A4 - C5 - F#5 - D5 - | G4 - B4 - D5 - - -`,
        flute: `. . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . G5 B5 |
                A5 - - - - - . . | . . . . . . E5 G5 | A5 - - - - - . . | . . . . . . . .`,
        harp: '0.1.2.3.4.3.2.1.',
        strings: 'p---p---',
        bass: 'r------- | r------- | r------- | r---f-a- | r------- | r------- | r---r--- | r---r-a-',
        shaker: '........ | ........ | ........ | ........ | x...x... | x...x... | x.x.x.x. | x.xxx.xx',
      },
    },
    {
      // Across the market: short steps in the violins, the horn strolls behind
      chords: 'C | G/B | Am7 | G | C | D/C | Bm7 Em | Am7 D7',
      force: 2,
      parts: {
        violins: `E5 - G5 E5 C5 - D5 E5 | D5 - B4 - G4 - - - | C5 - E5 C5 A4 - B4 C5 | B4 - - - D5 - - - |
                  E5 - G5 E5 C5 - E5 G5 | A5 - F#5 - D5 - - - | F#5 - D5 - G5 - E5 - | C5 - E5 - F#5 - A5 -`,
        horn: `G4 - - - E4 - - - | D4 - - - G4 - - - | E4 - - - C4 - - - | D4 - - - B3 - - - |
               G4 - - - E4 - - - | F#4 - - - A4 - - - | F#4 - - - G4 - - - | E4 - - - F#4 - - -`,
        bells:
          '. . . . . . . . | . . . . B5 D6 G6 - | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . A5 D6 F#6 - | . . . . . . . . | . . . . . . . .',
        harp: '02132132 | 02130213',
        bass: 'r--rr-f- | r--rr-a- | r--rr-f- | r--rr-a- | r--rr-f- | r--rr-a- | r--ar--a | r--ar--a',
        marimba: '..c...c.',
        shaker: 'x.xxx.xx',
        drum: 'x...x...',
      },
    },
    {
      // Again, fuller: violins lead, the horn walks against them, a new chord colours the sixth bar
      chords: 'G | D/F# Em | C Am7 | Dsus4 D | G | B7/D# Em | C D7 | G G/B',
      force: 5,
      parts: {
        violins: `G4 - D5 - A5 - - G5 | F#5 - D5 - E5 - - - | E5 F#5 G5 - E5 - C5 - | D5 - - - - - . . |
                  G4 - D5 - A5 - - G5 | F#5 - D#5 - B5 - - - | A5 G5 E5 - F#5 - D5 F#5 | G5 - - - - - . .`,
        flute: `. . . . . . . . | . . . . . . B5 D6 | C6 - - B5 A5 - - - | . . F#5 G5 A5 - D6 - |
                . . . . . . . . | . . . . . . E6 F#6 | G6 - E6 - D6 - C6 - | B5 - - - D6 - B5 -`,
        horn: `B3 - - - D4 - - - | A3 - - - B3 - - - | C4 - - - E4 - - - | G4 - - - F#4 - A4 - |
               D4 - - - B3 - - - | F#4 - - - E4 - - - | G4 - - - F#4 - - - | D4 - - - - - . .`,
        harp: '02132132 | 02130213',
        strings: 'p---p---',
        bass: 'r--rr-f- | r--ar--a | r--ar--a | r--rf-a- | r--rr-f- | r--ar--a | r--ar--a | r--ar--a',
        marimba: '..c..cc.',
        shaker: 'x.xxx.xx',
        tambourine: '..x...x.',
        drum: 'x..xx...',
        stick: '..x...x.',
      },
    },
    {
      // The view from the hill: long notes, falling by half steps, drums only at the end
      chords: 'C | D | Bm7 | Em | C | Cm6 | G/D | A7 D7',
      force: -3,
      parts: {
        clarinet: `E5 - - - G5 - F#5 E5 | F#5 - - - A5 - - - | D5 - - - F#5 - E5 D5 | E5 - - - B4 - . . |
                   E5 - - - G5 - F#5 E5 | D#5 - - - G5 - A5 - | B5 - - - G5 - D5 - | E5 - C#5 - D5 - F#4 -`,
        horn: `G4 - - - E4 - - - | A4 - - - F#4 - - - | F#4 - - - D4 - - - | G4 - - - - - - - |
               E4 - - - G4 - - - | G4 - - - D#4 - - - | D4 - - - B3 - - - | C#4 - - - C4 - - -`,
        harp: '0.1.2.3.4.3.2.1.',
        strings: 'p---p---',
        bass: 'r------- | r------- | r------- | r---f-a- | r------- | r------- | r---r--- | r---r-a-',
        bells:
          '. . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . G5 B5 E6 - | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . . . . .',
        shaker: '........ | ........ | ........ | ........ | x...x... | x...x... | x.x.x.x. | x.xxx.xx',
      },
    },
    {
      // Home again, with more hops, and a last beat of silence for the way back
      chords: 'G | D/F# Em | C Am7 | Dsus4 D | G | B7/D# Em | C D7 | G',
      force: 6,
      parts: {
        flute: `G4 B4 D5 - A5 - - G5 | F#5 E5 D5 - E5 - - - | E5 F#5 G5 - E5 D5 C5 - | D5 - - - A4 - D5 - |
                G4 B4 D5 - A5 - - G5 | F#5 - D#5 - B5 - - - | C6 B5 G5 - A5 - F#5 A5 | G5 - - - - . . .`,
        clarinet: `D4 - G4 - B4 - - B4 | A4 - F#4 - G4 - - - | G4 - E4 - C5 - A4 - | G4 - - - F#4 - A4 - |
                   D4 - G4 - B4 - - B4 | A4 - F#4 - G4 - - - | E4 - C5 - C5 - A4 C5 | B4 - - - - . . .`,
        bells:
          'G5 . . . A6 . . . | . . . . . . . . | . . . . . . . . | . . . . A5 D6 F#6 - | G5 . . . A6 . . . | . . . . B6 . . . | . . . . . . . . | . . G6 . D6 . . .',
        harp: '02132132 | 02130213 | 02130213 | 02130213 | 02132132 | 02130213 | 02130213 | 0213c---',
        strings: 'p---p--- | p---p--- | p---p--- | p---p--- | p---p--- | p---p--- | p---p--- | p----...',
        bass: 'r--rr-f- | r--ar--a | r--ar--a | r--rf-a- | r--rr-f- | r--ar--a | r--ar--a | r---r...',
        marimba: '..c..cc. | ..c..cc. | ..c..cc. | ..c..cc. | ..c..cc. | ..c..cc. | ..c..cc. | ..c.c...',
        shaker: 'x.xxx.xx | x.xxx.xx | x.xxx.xx | x.xxx.xx | x.xxx.xx | x.xxx.xx | x.xxx.xx | x.xxx...',
        tambourine: '..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x.x...',
        drum: 'x..xx... | x..xx... | x..xx... | x..xx... | x..xx... | x..xx... | x..xx... | x..xx...',
        stick: '..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x...x. | ..x.....',
      },
    },
  ],
}

/** Battles: E minor, quick and cheeky, with a hopeful middle in G major. */
export const battle: Piece = {
  tempo: 150,
  kit: 16,
  players: {
    trumpet: { program: 56, force: 86, volume: 95, pan: 56, reverb: 50, sings: true },
    violins: { program: 48, bank: 20, force: 84, volume: 117, pan: 40, reverb: 50, sings: true },
    horns: { program: 60, force: 82, volume: 97, pan: 84, reverb: 60, sings: true },
    xylophone: { program: 13, force: 104, volume: 113, pan: 92, reverb: 40 },
    piccolo: { program: 72, force: 84, volume: 76, pan: 48, reverb: 50, sings: true },
    riff: { program: 48, bank: 40, force: 100, volume: 104, pan: 76, reverb: 40, lowest: 'E3', length: 0.6 },
    brass: { program: 61, force: 92, volume: 86, pan: 64, reverb: 50, lowest: 'G3', length: 0.7 },
    pizzicato: { program: 45, force: 92, volume: 93, pan: 34, reverb: 40, lowest: 'B3' },
    strings: { program: 49, force: 64, volume: 75, pan: 64, reverb: 60, lowest: 'A3', length: 1 },
    timpani: { program: 47, force: 80, volume: 112, pan: 64, reverb: 60, lowest: 'E2' },
    bass: { program: 33, force: 88, volume: 94, pan: 64, reverb: 10, lowest: 'E2', length: 0.8 },
    kick: { drum: 36, force: 75 },
    snare: { drum: 38, force: 71 },
    hat: { drum: 42, force: 71 },
    tom: { drum: 45, force: 67 },
    crash: { drum: 49, force: 58 },
  },
  sections: [
    {
      // The theme in the trumpet, at once: most fights hear little more than this
      chords: 'Em | Bm/D C | Am F#m7b5 | B7 | Em | Bm/D C | Am B7 | Em',
      parts: {
        trumpet: `E4 - B4 - F#5 - - E5 | D5 - B4 - C5 - - - | C5 D5 E5 - C5 - A4 - | B4 - - - - - . . |
                  E4 - B4 - F#5 - - E5 | D5 - B4 - G5 - - - | F#5 E5 C5 - D#5 - B4 D#5 | E5 - - - - - . .`,
        xylophone:
          '. . . . . . . . | . . . . . . . . | . . . . . . . . | . . B4 D#5 F#5 A5 B5 . | . . . . . . . . | . . . . . . . . | . . . . . . . . | . . E5 G5 B5 G5 E6 .',
        brass: 'c....... | ........ | ........ | c..c..c. | c....... | ........ | ........ | c..c..c.',
        timpani: 'r....... | ........ | ........ | r..r..r. | r....... | ........ | ........ | r..r..rr',
        riff: '00203021 | 00200020',
        pizzicato: '..c...c.',
        bass: 'rrr.rrr. | rrr.rrra | rrr.rrra | rrr.f.a. | rrr.rrr. | rrr.rrra | rrr.rrra | rrr.f.a.',
        kick: 'x..xx...',
        snare: '..x...x. | ..x...x. | ..x...x. | ..x...xx',
        hat: 'xxxxxxxx',
        crash: 'x....... | ........ | ........ | ........ | ........ | ........ | ........ | ........',
      },
    },
    {
      // Hope: the long tune of the wandering loop, now in the horns
      chords: 'C | D | Bm7 | Em | C | D | Am | B7',
      force: 2,
      parts: {
        horns: `E4 - - - G4 - F#4 E4 | F#4 - - - A4 - - - | D4 - - - F#4 - E4 D4 | E4 - - - B3 - - - |
                E4 - - - G4 - F#4 E4 | F#4 - - - A4 - B4 - | C5 - - - A4 - E4 - | D#4 - F#4 - B4 - - -`,
        violins: `E5 - - - G5 - F#5 E5 | F#5 - - - A5 - - - | D5 - - - F#5 - E5 D5 | E5 - - - B4 - - - |
                  E5 - - - G5 - F#5 E5 | F#5 - - - A5 - B5 - | C6 - - - A5 - E5 - | D#5 - F#5 - B5 - - -`,
        piccolo: `. . . . . . . . | . . . . D6 E6 F#6 A6 | . . . . . . . . | . . . . G6 F#6 E6 B5 |
                  . . . . . . . . | . . . . D6 E6 F#6 A6 | . . . . . . . . | . . . . B5 D#6 F#6 A6`,
        strings: 'p-------',
        pizzicato: '02130213',
        bass: 'r--rr.f. | r--rr.a. | r--rr.f. | r--rr.a. | r--rr.f. | r--rr.a. | r--rr.f. | rrr.r.a.',
        kick: 'x...x...',
        snare: '....x...',
        hat: 'x.x.x.x.',
        tom: '........ | ........ | ........ | ........ | ........ | ........ | ........ | ..x.x.xx',
        crash: 'x....... | ........ | ........ | ........ | x....... | ........ | ........ | ........',
      },
    },
    {
      // Higher and busier: violins above, horns against them
      chords: 'Em | Bm/D C | Am F#m7b5 | B7 | Em | Bm/D C | Am B7 | Em',
      force: 5,
      parts: {
        violins: `E5 - B5 - F#6 - - E6 | D6 - B5 - C6 - - - | C6 D6 E6 - C6 - A5 - | B5 - - - A5 - F#5 - |
                  E5 - B5 - F#6 - - E6 | D6 - B5 - G6 - - - | F#6 E6 C6 - D#6 - B5 D#6 | E6 - - - - - . .`,
        horns: `G4 - - - B4 - - - | F#4 - - - G4 - - - | E4 - - - A4 - - - | D#4 - F#4 - B4 - - - |
                G4 - - - B4 - - - | F#4 - - - E4 - - - | A4 - - - F#4 - - - | G4 - - - B4 - G4 -`,
        xylophone:
          'E5 . . E5 . . E5 . | . . . . . . . . | . . . . . . . . | . . B4 D#5 F#5 A5 B5 . | E5 . . E5 . . E5 . | . . . . . . . . | . . . . . . . . | . . E5 G5 B5 G5 E6 .',
        brass: 'c....... | ........ | ........ | c..c..c. | c....... | ........ | ........ | c..c..c.',
        riff: '00203021 | 00200020',
        bass: 'rrr.rror | rrr.rrra | rrr.rrra | rrr.foa. | rrr.rror | rrr.rrra | rrr.rrra | rrr.foa.',
        kick: 'x..xx..x',
        snare: '..x...x. | ..x...x. | ..x...x. | ..x..xxx',
        hat: 'xxxxxxxx',
        crash: 'x....... | ........ | ........ | ........ | x....... | ........ | ........ | ........',
      },
    },
    {
      // The chase: violins run down the fifths, the trumpet calls from the next hill
      chords: 'Am | D7 | G | C | F#m7b5 | B7 | Em | B7',
      force: 2,
      parts: {
        violins: `E5 C5 A4 C5 E5 A5 E5 C5 | F#5 D5 A4 D5 F#5 A5 F#5 D5 | D5 B4 G4 B4 D5 G5 D5 B4 | E5 C5 G4 C5 E5 G5 E5 C5 |
                  C5 A4 F#4 A4 C5 E5 C5 A4 | D#5 B4 F#4 B4 D#5 F#5 A5 F#5 | G5 E5 B4 E5 G5 B5 G5 E5 | F#5 - D#5 - B4 - . .`,
        trumpet: `. . . . A4 - E5 - | D5 - - - F#4 - A4 - | B4 - - - . . . . | . . . . G4 - E5 - |
                  C5 - - - A4 - C5 - | B4 - - - F#4 - D#5 - | E5 - - - B4 - G4 - | F#4 - A4 - B4 - . .`,
        pizzicato: '..c...c.',
        bass: 'r.r.f.f. | r.r.f.a. | r.r.f.f. | r.r.f.a. | r.r.r.a. | r.r.f.a. | r.r.f.f. | rrr.f.a.',
        kick: 'x...x...',
        snare: '..x...x. | ..x...x. | ..x...x. | ..x...xx',
        hat: 'x.xxx.xx',
        crash: 'x....... | ........ | ........ | ........ | ........ | ........ | ........ | ........',
      },
    },
    {
      // On tiptoe: who is behind that tree?
      chords: 'Em | Am | Em | B7 | Am | Em/G | F#m7b5 | B7',
      force: -5,
      parts: {
        xylophone: `E5 . . G5 . . B4 . | C5 . . A4 . E5 . . | E5 . . G5 . . B5 . | A5 . F#5 . D#5 . B4 . |
                    C5 . . E5 . . A5 . | G5 . . E5 . B4 . . | A5 . C6 . E5 . F#5 . | D#5 . F#5 . A5 . B5 .`,
        piccolo: `. . . . . . . . | . . . . . . A5 C6 | E6 - . . . . . . | . . . . . . . . |
                  . . . . . . . . | . . . . . . G5 B5 | C6 - A5 - . . . . | . . . . B5 D#6 F#6 A6`,
        pizzicato: '0...2... | 0...2... | 0...2... | 0...2.1. | 0...2... | 0...2... | 0.1.2.1. | 02130213',
        bass: 'r....... | r.....a. | r....... | r.....a. | r....... | r.....a. | r...r... | r...r.a.',
        timpani: '........ | ........ | ........ | ......rr | ........ | ........ | r...r... | r.r.rrrr',
        hat: '..x...x.',
        kick: 'x....... | x....... | x....... | x....... | x....... | x....... | x...x... | x.x.x.x.',
        snare: '........ | ......x. | ........ | ......x. | ........ | ......x. | ..x...x. | x.x.xxxX',
      },
    },
    {
      // The plain lies open: G major, horns and violins side by side
      chords: 'G | D/F# | Em | C | G/B | C | Am7 | D',
      force: 4,
      parts: {
        violins: `G4 - - B4 D5 - - - | F#5 - - - D5 - A4 - | E5 - - G5 B5 - - - | G5 - - - E5 - C5 - |
                  D5 - - G5 B5 - - - | C6 - - - G5 - E5 - | A5 - G5 - E5 - C5 - | D5 - F#5 - A5 - - -`,
        horns: `B3 - - D4 G4 - - - | A4 - - - F#4 - D4 - | G4 - - E4 G4 - - - | E4 - - - G4 - - - |
                G4 - - B4 D4 - - - | E4 - - - C4 - G4 - | C4 - E4 - A4 - - - | F#4 - A4 - D4 - - -`,
        xylophone: '. . . . . . . . | . . . . D5 F#5 A5 D6 | . . . . . . . . | . . . . G5 E5 C5 G4',
        strings: 'p---p---',
        riff: '00203021 | 00200020',
        bass: 'rrr.rror | rrr.rrra',
        kick: 'x..xx...',
        snare: '..x...x. | ..x...x. | ..x...x. | ..x..xxx',
        hat: 'xxxxxxxx',
        crash: 'x....... | ........ | ........ | ........ | x....... | ........ | ........ | ........',
      },
    },
    {
      // Once more: get ready
      chords: 'Em | Em | C | B7',
      parts: {
        riff: '00203021',
        bass: 'rrr.rrr. | rrr.rrr. | rrr.rrr. | rrr.r.a.',
        brass: '........ | ...c..c. | c....... | c..c..c.',
        timpani: 'r....... | ......rr | r....... | r..r..rr',
        kick: 'x...x...',
        hat: 'x.x.x.x. | xxxxxxxx',
        snare: '........ | ......x. | ........ | ....x...x.x.xxxX',
        crash: 'x....... | ........ | ........ | ........',
      },
    },
    {
      // Blow for blow: the trumpet strikes, the violins strike back
      chords: 'Em | C | Am | B7 | Em | G | Am C | B7',
      force: 3,
      parts: {
        trumpet: `B4 - E5 - G5 - E5 - | . . . . . . . . | C5 - E5 - A5 - E5 - | . . . . . . . . |
                  G5 - E5 - B4 - E5 - | . . . . . . . . | A4 - E5 - G4 - E5 - | F#5 - - - D#5 - B4 -`,
        violins: `. . . . . . . . | G5 E5 C5 - E5 G5 C6 - | . . . . . . . . | F#5 D#5 B4 - D#5 F#5 B5 - |
                  . . . . . . . . | B5 G5 D5 - G5 B5 D6 - | C6 A5 E5 - C6 G5 E5 - | D#5 F#5 B5 - F#5 A5 B5 -`,
        brass: 'c..c.... | ........ | c..c.... | ........ | c..c.... | ........ | c...c... | c..c..c.',
        riff: '0.2.0.2.',
        bass: 'rrr.r.r. | rrr.r.a. | rrr.r.r. | rrr.r.a. | rrr.r.r. | rrr.r.a. | rrr.rrr. | rrr.foa.',
        timpani: 'r..r.... | ........ | r..r.... | ........ | r..r.... | ........ | r...r... | r..r..rr',
        kick: 'x..x..x.',
        snare: '....x... | ....x... | ....x... | ....x.xx',
        hat: 'x.x.x.x. | xxxxxxxx',
        tom: '........ | ......xx | ........ | ......xx | ........ | ......xx | ........ | ..x.x.xx',
        crash: 'x....... | ........ | ........ | ........ | x....... | ........ | ........ | ........',
      },
    },
    {
      // Eye to eye: low brass asks, the xylophone answers back
      chords: 'Em | Em | F/E | Em | Em | Em | C | B7',
      force: -4,
      parts: {
        horns: `E3 - B3 - F#4 - - E4 | . . . . . . . . | F3 - C4 - G4 - - F4 | . . . . . . . . |
                E3 - B3 - F#4 - - E4 | . . . . . . . . | G4 - - - E4 - - - | F#4 - - - D#4 - F#4 -`,
        xylophone: `. . . . . . . . | E5 G5 B5 G5 F#5 - E5 . | . . . . . . . . | B5 A5 G5 F#5 E5 - B4 . |
                    . . . . . . . . | E5 G5 B5 D6 E6 - B5 . | . . . . . . . . | B4 D#5 F#5 A5 B5 A5 F#5 D#5`,
        riff: '0.1.2.1.',
        bass: 'r....... | r.....r. | r....... | r.....r. | r...r... | r...r.r. | rrr.rrr. | rrrrrrra',
        timpani: 'r....... | ........ | r....... | ........ | r....... | ......rr | r...r... | r.r.rrrr',
        hat: 'x...x...',
        kick: 'x....... | x....... | x....... | x....... | x...x... | x...x... | x.x.x.x. | xxxxxxxx',
        snare: '........ | ......x. | ........ | ......x. | ........ | ......x. | x.x.x.x. | xxxxxxxxxxxxxxxX',
      },
    },
    {
      // All together
      chords: 'Em | Bm/D C | Am F#m7b5 | B7 | Em | Bm/D C | Am B7 | Em',
      force: 7,
      parts: {
        trumpet: `E4 - B4 - F#5 - - E5 | D5 - B4 - C5 - - - | C5 D5 E5 - C5 - A4 - | B4 - - - A4 - F#4 - |
                  E4 - B4 - F#5 - - E5 | D5 - B4 - G5 - - - | F#5 E5 C5 - D#5 - B4 D#5 | E5 - - - - - . .`,
        violins: `G4 - E5 - B5 - - G5 | F#5 - D5 - E5 - - - | E5 F#5 A5 - E5 - C5 - | D#5 - - - F#5 - D#5 - |
                  G4 - E5 - B5 - - G5 | F#5 - D5 - C6 - - - | A5 G5 E5 - F#5 - D#5 F#5 | G5 - - - - - . .`,
        piccolo: `. . . . . . . . | . . . . E6 D6 C6 G5 | . . . . . . . . | B5 - D#6 E6 F#6 - . . |
                  . . . . . . . . | . . . . G6 F#6 E6 C6 | . . . . . . . . | E6 D6 B5 G5 E5 - . .`,
        brass: 'c....... | ........ | ........ | c..c..c. | c....... | ........ | ........ | c..c..c.',
        strings: 'p---p---',
        riff: '00203021 | 00200020',
        bass: 'rrr.rror | rrr.rrra | rrr.rrra | rrr.foa. | rrr.rror | rrr.rrra | rrr.rrra | rrr.foa.',
        timpani: 'r....... | ........ | ........ | r..r..r. | r....... | ........ | ........ | r..r..rr',
        kick: 'x..xx..x',
        snare: '..x...x. | ..x...x. | ..x...x. | ..x..xxx',
        hat: 'xxxxxxxx',
        crash: 'x....... | ........ | ........ | ........ | x....... | ........ | ........ | ........',
      },
    },
    {
      // The way back
      chords: 'C | D | Em | B7',
      force: 2,
      parts: {
        brass: 'c..c..c. | c..c..c. | c....... | c..c....',
        violins: 'G5 - - - E5 - G5 - | A5 - - - F#5 - A5 - | B5 - - - G5 - E5 - | F#5 - - D#5 B4 . . .',
        xylophone: '. . . . . . . . | . . . . . . . . | E6 D6 B5 A5 G5 F#5 E5 . | . . . . . . . .',
        riff: '00203021 | 00203021 | 00203021 | 00203...',
        bass: 'rrr.rrr. | rrr.rrr. | rrr.rrra | rrr.r...',
        timpani: 'r....... | r....... | r....... | r..rr...',
        kick: 'x..xx... | x..xx... | x..xx... | x..xx...',
        hat: 'xxxxxxxx | xxxxxxxx | xxxxxxxx | xxxxx...',
        snare: '..x...x. | ..x...x. | ..x...x. | ..xxX...',
        crash: 'x....... | ........ | x....... | ........',
      },
    },
  ],
}

/** Bosses and the arena: B minor, a heavy march in threes, grand in the middle. */
export const boss: Piece = {
  tempo: 125,
  kit: 48,
  players: {
    trombone: { program: 57, force: 88, volume: 72, pan: 76, reverb: 60, sings: true },
    horns: { program: 60, force: 90, volume: 101, pan: 48, reverb: 70, sings: true },
    trumpet: { program: 56, force: 84, volume: 93, pan: 56, reverb: 60, sings: true },
    violins: { program: 48, bank: 20, force: 84, volume: 110, pan: 40, reverb: 60, sings: true },
    bassoon: { program: 70, force: 84, volume: 101, pan: 80, reverb: 50, sings: true },
    celli: { program: 48, bank: 40, force: 102, volume: 114, pan: 74, reverb: 40, lowest: 'A2', length: 0.7 },
    choir: { program: 52, force: 66, volume: 83, pan: 64, reverb: 90, lowest: 'A3', length: 1 },
    strings: { program: 44, force: 60, volume: 70, pan: 64, reverb: 70, lowest: 'A4', length: 1 },
    chimes: { program: 14, force: 84, volume: 92, pan: 90, reverb: 90 },
    timpani: { program: 47, force: 90, volume: 109, pan: 60, reverb: 60, lowest: 'F#2' },
    bass: { program: 58, force: 92, volume: 93, pan: 64, reverb: 30, lowest: 'E2', length: 0.7 },
    taiko: { program: 116, force: 84, volume: 115, pan: 64, reverb: 60 },
    snare: { drum: 38, force: 66 },
    cymbal: { drum: 49, force: 60 },
  },
  sections: [
    {
      // Heavy steps
      chords: 'Bm | Bm | C/B | F#7',
      parts: {
        celli: '0.00.00.20.1',
        bass: 'r.....r..... | r.....r..... | r.....r..... | r.....r..r.a',
        timpani: 'r........... | ......r..r.r | r........... | r..r..r.rrrr',
        taiko: 'C4 . . . . . . . . C4 . . | C4 . . . . . C4 . C4 C4 . .',
        chimes: 'B4 - - - - - - - - - - - | . . . . . . . . . . . . | C5 - - - - - - - - - - - | . . . . . . . . . . . .',
        snare: '............ | ............ | ............ | x..x..x.xxxX',
      },
    },
    {
      // The theme, dark: its ninth is lowered
      chords: 'Bm | F#m/A G | Em C | F#7 | Bm | F#m/A G | Em F#7 | Bm',
      parts: {
        horns: `B3 - - F#4 - - C5 - - - - B4 | A4 - - F#4 - - G4 - - - - - | G4 - A4 B4 - - G4 - - E4 - - | F#4 - - - - - - - - . . . |
                B3 - - F#4 - - C5 - - - - B4 | A4 - - F#4 - - D5 - - - - - | C#5 - B4 G4 - - A#4 - - F#4 - A#4 | B4 - - - - - - - - . . .`,
        trombone: `B2 - - F#3 - - C4 - - - - B3 | A3 - - F#3 - - G3 - - - - - | G3 - A3 B3 - - G3 - - E3 - - | F#3 - - - - - - - - . . . |
                   B2 - - F#3 - - C4 - - - - B3 | A3 - - F#3 - - D4 - - - - - | C#4 - B3 G3 - - A#3 - - F#3 - A#3 | B3 - - - - - - - - . . .`,
        bassoon:
          '. . . . . . . . . . . . | . . . . . . . . . . . . | . . . . . . . . . . . . | . . . F#3 - A#3 C#4 - E4 F#4 - . | . . . . . . . . . . . . | . . . . . . . . . . . . | . . . . . . . . . . . . | . . . B3 - D4 F#4 - D4 B3 - .',
        celli: '0.00.00.20.1 | 0.00.00.00.0',
        bass: 'r.....r..... | r.....r..... | r.....r..... | r.....f..a.. | r.....r..... | r.....r..... | r.....r..... | r.....f..a..',
        timpani: 'r........... | ............ | ............ | r..r..r.....',
        taiko: 'C4 . . . . . C4 . . C4 . . | C4 . . . . . C4 . . . . .',
        snare: '...x.....x.x',
        cymbal: 'x........... | ............ | ............ | ............ | ............ | ............ | ............ | ............',
      },
    },
    {
      // Higher, with the choir behind it
      chords: 'Bm | F#m/A G | Em C | F#7 | Bm | F#m/A G | Em F#7 | Bm',
      force: 5,
      parts: {
        violins: `B4 - - F#5 - - C6 - - - - B5 | A5 - - F#5 - - G5 - - - - - | G5 - A5 B5 - - G5 - - E5 - - | F#5 - - - - - E5 - - C#5 - - |
                  B4 - - F#5 - - C6 - - - - B5 | A5 - - F#5 - - D6 - - - - - | C#6 - B5 G5 - - A#5 - - F#5 - A#5 | B5 - - - - - - - - . . .`,
        trumpet: `. . . . . . . . . . . . | . . . . . . B4 - C5 D5 - - | . . . . . . . . . . . . | . . . F#4 - A#4 C#5 - - - - - |
                  . . . . . . . . . . . . | . . . . . . B4 - D5 G5 - - | . . . . . . . . . . . . | . . . F#4 - B4 D5 - - B4 - -`,
        choir: 'p-----...... | p-----p----- | p-----p----- | p-----p----- | p-----...... | p-----p----- | p-----p----- | p-----p-----',
        celli: '0.00.00.20.1 | 0.00.00.00.0',
        bass: 'r..r..r..r.. | r..r..r..r.. | r..r..r..r.. | r..r..f..a.. | r..r..r..r.. | r..r..r..r.. | r..r..r..r.. | r..r..f..a..',
        timpani: 'r........... | ............ | ............ | r..r..r.rr.r',
        taiko: 'C4 . . . . . C4 . C4 C4 . . | C4 . . . . . C4 . . C4 . .',
        snare: 'x..x.xx..x.x',
        cymbal: 'x........... | ............ | ............ | ............ | x........... | ............ | ............ | ............',
      },
    },
    {
      // The crowd rises: D major, broad
      chords: 'G | A | F#m7 | Bm | G | Gm6 | D/A | F#7',
      force: 6,
      parts: {
        trumpet: `B4 - - - - - D5 - - C#5 - B4 | C#5 - - - - - E5 - - - - - | A4 - - - - - C#5 - - B4 - A4 | B4 - - - - - F#4 - - - - - |
                  B4 - - - - - D5 - - C#5 - B4 | A#4 - - - - - D5 - - E5 - - | F#5 - - - - - D5 - - A4 - - | A#4 - - C#5 - - F#5 - - - - -`,
        horns: `G4 - - - - - B4 - - A4 - G4 | A4 - - - - - C#5 - - - - - | F#4 - - - - - A4 - - G4 - F#4 | F#4 - - - - - D4 - - - - - |
                G4 - - - - - B4 - - A4 - G4 | G4 - - - - - A#4 - - A#4 - - | A4 - - - - - F#4 - - F#4 - - | F#4 - - A#4 - - C#5 - - - - -`,
        violins: `. . . . . . . . . . . . | . . . E5 - F#5 A5 - - E5 - - | . . . . . . . . . . . . | . . . D5 - F#5 B5 - - F#5 - - |
                  . . . . . . . . . . . . | . . . D5 - G5 A#5 - - G5 - - | . . . D5 - F#5 A5 - - D6 - - | C#6 - A#5 F#5 - E5 C#5 - E5 F#5 - A#5`,
        choir: 'p-----------',
        celli: '0.12.10.12.1',
        bass: 'r.....f..... | r.....f..a..',
        timpani: 'r........... | r........r.r | r........... | r........r.r | r........... | r........r.r | r........... | r..r..rrrrrr',
        taiko: 'C4 . . . . . . . . C4 . .',
        snare: 'x.....x..x.x',
        cymbal: 'x........... | ............ | ............ | ............ | x........... | ............ | ............ | ............',
      },
    },
    {
      // The empty hall: the choir breathes, the bassoon looks for a way out
      chords: 'Bm | Em | G | F#7 | Bm | Em | G | F#7',
      force: -6,
      parts: {
        bassoon: `F#4 - - - - - D4 - - B3 - - | E4 - - - - - G4 - - - - - | D4 - - - - - B3 - - G3 - - | C#4 - - - - - F#3 - - - - - |
                  F#4 - - - - - B4 - - F#4 - - | G4 - - - - - E4 - - B3 - - | D4 - - B3 - - G3 - - B3 - - | A#3 - - C#4 - - F#4 - - - - -`,
        violins: `. . . . . . . . . . . . | . . . . . . B5 - - G5 - - | . . . . . . . . . . . . | . . . F#5 - - C#5 - - A#4 - - |
                  . . . . . . . . . . . . | . . . . . . E5 - - G5 - - | . . . . . . D5 - - B5 - - | C#6 - - A#5 - - F#5 - - E5 - -`,
        choir: 'p-----------',
        celli: '0........... | 0........... | 0........... | 0.....1..2.. | 0.....0..... | 0.....0..... | 0..0..0..0.. | 000000000000',
        bass: 'r........... | r........... | r........... | r.....r..... | r........... | r........... | r.....r..... | r..r..r..r.a',
        timpani: 'r........... | ............ | r........... | ......r..r.. | r........... | ............ | r.....r..... | r..r..rrrrrr',
        taiko:
          'C4 . . . . . . . . . . . | . . . . . . . . . . . . | C4 . . . . . . . . . . . | . . . . . . C4 . . C4 . . | C4 . . . . . . . . . . . | C4 . . . . . . . . . . . | C4 . . . . . C4 . . . . . | C4 . . C4 . . C4 . C4 C4 . C4',
        snare: '............ | ............ | ............ | ............ | ............ | ............ | x..x..x..x.. | x..x..x.xxxX',
      },
    },
    {
      // The storm breaks: violins whirl, trombones and trumpets call across it
      chords: 'Em | Bm | Em | F#7 | Em | G | Em | F#7',
      force: 4,
      parts: {
        violins: `E5 G5 B5 G5 E5 B4 E5 G5 B5 G5 E5 B4 | D5 F#5 B5 F#5 D5 B4 D5 F#5 B5 F#5 D5 B4 | E5 G5 B5 G5 E5 B4 E5 G5 B5 G5 E5 B4 | C#5 E5 F#5 E5 C#5 A#4 C#5 E5 F#5 A#5 F#5 E5 |
                  E5 G5 B5 G5 E5 B4 E5 G5 B5 G5 E5 B4 | D5 G5 B5 G5 D5 B4 D5 G5 B5 G5 D5 B4 | E5 G5 B5 G5 E5 B4 E5 G5 B5 E6 B5 G5 | F#5 - - E5 - - C#5 - - A#4 - -`,
        trombone: `E3 - - B3 - - E4 - - - - - | . . . . . . . . . . . . | E3 - - B3 - - G4 - - E4 - - | F#4 - - - - - C#4 - - - - - |
                   E3 - - B3 - - E4 - - - - - | . . . . . . . . . . . . | E3 - - B3 - - G4 - - B3 - - | A#3 - - C#4 - - F#4 - - - - -`,
        trumpet: `. . . . . . . . . . . . | F#4 - - B4 - - D5 - - B4 - - | . . . . . . . . . . . . | . . . . . . F#4 - - A#4 - - |
                  . . . . . . . . . . . . | G4 - - B4 - - D5 - - G5 - - | . . . . . . . . . . . . | F#4 - - A#4 - - C#5 - - F#5 - -`,
        celli: '0.00.00.00.0',
        bass: 'r..r..r..r.. | r..r..r..r.a',
        timpani: 'r........... | ......r..r.r | r........... | r..r..r.rr.r',
        taiko: 'C4 . . . . . C4 . . C4 . . | C4 . . C4 . . C4 . C4 C4 . .',
        snare: 'x..x.xx..x.x',
        cymbal: 'x........... | ............ | ............ | ............ | x........... | ............ | ............ | ............',
      },
    },
    {
      // It stirs: half steps in the bass, the theme hunted by its echo
      chords: 'Bm | C/B | Bm | C/B | Em | Em/G | G | F#7',
      force: -3,
      parts: {
        trombone: `B2 - - F#3 - - C4 - - - - B3 | . . . . . . . . . . . . | B2 - - F#3 - - D4 - - - - C4 | . . . . . . . . . . . . |
                   E3 - - B3 - - G4 - - - - E4 | . . . . . . . . . . . . | D4 - - - - - B3 - - - - - | C#4 - - - - - A#3 - - - - -`,
        bassoon: `. . . . . . . . . . . . | C4 - - G4 - - E4 - - - - C4 | . . . . . . . . . . . . | C4 - - G4 - - E4 - - - - C4 |
                  . . . . . . . . . . . . | E4 - - B4 - - G4 - - - - E4 | . . . . . . . . . . . . | . . . . . . . . . . . .`,
        strings: 'p-----------',
        celli: '0..0..0..0.. | 0..0..0..0.. | 0..0..0..0.. | 0..0..0..0.. | 0.00.00.00.0 | 0.00.00.00.0 | 0.00.00.00.0 | 000000000000',
        bass: 'r........... | r........... | r........... | r........... | r.....r..... | r.....r..... | r..r..r..r.. | r..r..r..r.a',
        timpani: '............ | ......r..r.r | ............ | ......r..r.r | r........... | ......r..r.r | r.....r..... | r..r..rrrrrr',
        taiko:
          'C4 . . . . . . . . . . . | C4 . . . . . . . . . . . | C4 . . . . . . . . . . . | C4 . . . . . . . . . . . | C4 . . . . . C4 . . . . . | C4 . . . . . C4 . . . . . | C4 . . C4 . . C4 . . C4 . . | C4 . . C4 . . C4 . C4 C4 . C4',
        snare: '............ | ............ | ............ | ............ | ............ | ............ | x..x..x..x.. | xxxxxxxxxxxX',
      },
    },
    {
      // Nobody runs: D major, every voice takes one step forward
      chords: 'D | A/C# | Bm | G | D/F# | G | Em | F#7',
      force: 3,
      parts: {
        horns: `A3 - - D4 - - F#4 - - - - - | E4 - - - - - C#4 - - A3 - - | D4 - - F#4 - - B4 - - - - - | B4 - - A4 - - G4 - - - - - |
                F#4 - - A4 - - D4 - - - - - | G4 - - - - - B4 - - G4 - - | E4 - - G4 - - B4 - - G4 - - | A#4 - - - - - F#4 - - - - -`,
        violins: `F#5 - - - - - A5 - - - - - | E5 - - - - - A5 - - E5 - - | D5 - - F#5 - - B5 - - - - - | D5 - - - - - G5 - - B5 - - |
                  A5 - - - - - F#5 - - D5 - - | G5 - - B5 - - D6 - - - - - | E5 - - - - - G5 - - B5 - - | C#6 - - A#5 - - F#5 - - - - -`,
        trombone: `D3 - - - - - D4 - - A3 - - | C#4 - - - - - A3 - - - - - | B3 - - - - - F#3 - - - - - | G3 - - - - - D4 - - B3 - - |
                   F#3 - - - - - A3 - - - - - | G3 - - - - - B3 - - D4 - - | E3 - - - - - B3 - - G3 - - | F#3 - - - - - C#4 - - - - -`,
        choir: 'p-----p-----',
        celli: '0.12.10.12.1',
        bass: 'r.....f..... | r.....f..a..',
        timpani: 'r........... | r........r.r | r........... | r..r..rrrrrr',
        taiko: 'C4 . . . . . C4 . . C4 . .',
        snare: 'x.....x..x.x',
        cymbal: 'x........... | ............ | ............ | ............ | x........... | ............ | ............ | ............',
      },
    },
    {
      // The last call, then one beat of silence
      chords: 'Bm | G | Em | F#7',
      force: 6,
      parts: {
        horns: 'B3 - - F#4 - - D5 - - - - C#5 | B4 - - G4 - - D5 - - - - - | E5 - D5 B4 - - G4 - - E4 - - | F#4 - - - - - - - - . . .',
        trumpet: 'B4 - - F#5 - - D5 - - - - C#5 | B4 - - G4 - - D5 - - - - - | E5 - D5 B4 - - G4 - - E4 - - | A#4 - - - - - - - - . . .',
        trombone: 'D4 - - - - - F#4 - - - - - | D4 - - - - - B3 - - - - - | G3 - - - - - B3 - - - - - | C#4 - - - - - - - - . . .',
        choir: 'p----------- | p----------- | p----------- | p--------...',
        celli: '0.00.00.20.1 | 0.00.00.20.1 | 0.00.00.20.1 | 0.00.00.0...',
        bass: 'r..r..r..r.. | r..r..r..r.. | r..r..r..r.. | r..r..r.....',
        timpani: 'r........... | r........... | r........... | r..r.rr.....',
        taiko: 'C4 . . . . . C4 . C4 C4 . . | C4 . . . . . C4 . . C4 . . | C4 . . . . . C4 . C4 C4 . . | C4 . . C4 . C4 C4 . . . . .',
        snare: 'x..x.xx..x.x | x..x.xx..x.x | x..x.xx..x.x | x..x.xX.....',
        cymbal: 'x........... | ............ | ............ | ............',
      },
    },
  ],
}
