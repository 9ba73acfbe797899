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
  // Men and women have their own word for "I". เขา is often written as it is said.
  alike: 'ฉัน ผม ดิฉัน/เขา เค้า',
  particles: 'ครับ ค่ะ คะ นะ จ้ะ ล่ะ',
  links: 'ของ',
  negations: 'ไม่ อย่า',
  persons: 'ฉัน ผม ดิฉัน คุณ เขา เค้า เธอ มัน เรา พวกเรา พวกเขา พวกคุณ',
  one: 'หนึ่ง',
}
