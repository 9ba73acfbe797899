/*
 * Runs the course worker twice and checks that each run posts every course id in order, and the
 * Spanish text as a direct load gives it.
 */
import { once } from 'node:events'
import { join } from 'node:path'
import { it } from 'node:test'
import { Worker } from 'node:worker_threads'
import { expect } from 'expect'
import { courseIds, loadCourse } from '../content'

it('hands over every course as it is built, also what an earlier start has left', async () => {
  for (let start = 0; start < 2; start++) {
    const worker = new Worker(join(__dirname, 'courses.js'))
    const courses = new Map<string, string>()
    worker.on('message', ({ id, text }) => courses.set(id, text))
    await once(worker, 'exit')
    expect([...courses.keys()]).toEqual(courseIds)
    // Compared to a boolean, so a failure doesn't print two whole courses.
    expect(courses.get('Spanish') === JSON.stringify(loadCourse('Spanish'))).toBe(true)
  }
})
