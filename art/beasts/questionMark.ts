import { ellipse, Figure, limb, lottie, moving } from '../drawing'

const FRAMES = 72

/** Stands in for a beast whose animation can't be had: a question mark that bobs up and down. */
export function questionMark(): object {
  const figure = new Figure()
  const mark = figure.layer('question-mark', { pivot: [200, 350] })
  const hook = limb(
    [128, 140, 26],
    [150, 84, 29],
    [206, 62, 30],
    [262, 90, 31],
    [268, 146, 31],
    [226, 188, 30],
    [202, 226, 28],
    [200, 256, 26],
  )
  mark.part(hook, '#ffc83d', { outline: 9, shadow: [12, 13], rim: 5 })
  mark.part(ellipse(200, 332, 33), '#ffc83d', { outline: 9, shadow: [12, 13], rim: 5 })
  const bob = {
    steps: [
      [0, [200, 350]],
      [FRAMES / 2, [200, 336]],
      [FRAMES, [200, 350]],
    ],
  } as const
  return lottie({ width: 400, height: 400, frames: FRAMES, bones: [], layers: moving(figure, () => ({ position: bob })) })
}
