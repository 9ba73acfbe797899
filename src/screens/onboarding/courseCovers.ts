import type { OfferedCourse } from '../../rules/course/languages'
import { lookUp } from '../../rules/lookUp'

/** Each course is a book. The player takes it from the shelf and finds it open on the next page. */
const covers = {
  Spanish: '#d9483f',
  French: '#4a7fd6',
  German: '#57506e',
  Russian: '#7a8fd8',
  Italian: '#3fa362',
  Portuguese: '#e0962f',
  Thai: '#8a5cd0',
  Japanese: '#e0719a',
  'English-es': '#2f9fa8',
} satisfies Record<OfferedCourse, string>

export const coverOf = (course: string): string => lookUp<string>(covers, course) ?? '#3366c9'
