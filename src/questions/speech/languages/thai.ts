import type { Sounds } from '../sounds'

export const thai: Sounds = {
  spellings: [
    [/[ก-ฮ][ิุ]?์/g, ''],
    [/[ศษ]/g, 'ส'],
    [/ซ$/, 'ส'],
    [/ณ/g, 'น'],
    [/[ฑฒธ]/g, 'ท'],
    [/ภ/g, 'พ'],
    [/ใ/g, 'ไ'],
  ],
  // Men and women have their own word for "I".
  alike: 'ฉัน ผม ดิฉัน',
  particles: 'ครับ ค่ะ คะ นะ จ้ะ ล่ะ',
  links: 'ของ',
  negations: 'ไม่ อย่า',
  persons: 'ฉัน ผม ดิฉัน คุณ เขา เธอ มัน เรา พวกเรา พวกเขา พวกคุณ',
  one: 'หนึ่ง',
}
