import { breakable } from './roomForText'

it.each([
  'neun|tausend|neunhundert|neunundneunzig',
  'mille|settecent|ottantanove',
  'Unterrichts|stunde',
  'Kranken|schwester',
  'desafortu|nadamente',
  'asumir la responsabilidad',
])('lets long words break only where one would part them: %s', parted => {
  expect(breakable(parted.replaceAll('|', '')).replaceAll('\u00ad', '|')).toBe(parted)
})
