import { pick } from '../simulated/luck'

const colors = ['#b3402e', '#2e6db3', '#2f8f4e', '#8a4fb0', '#c47f17', '#1f8a8a', '#a63d73', '#5b6b2f']
const mascots = ['lion', 'wolf', 'griffin', 'bear', 'dragon', 'whitetiger', 'silverback', 'unicorn', 'direwolf', 'elephant']

/** What a class is known by. It follows from the name, so it stays the same. */
export function badgeOf(key: string, name: string) {
  const class_mascot = pick(mascots, 'mascot', key)
  const letter = /[a-z]/i.exec(name)?.[0] ?? class_mascot.charAt(0)
  return { class_initial: letter.toUpperCase(), class_color: pick(colors, 'color', key), class_mascot }
}
