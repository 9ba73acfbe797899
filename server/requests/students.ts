import type { FastifyInstance } from 'fastify'
import { courseIds } from '../../content/courses'
import type { Context } from '../context'
import { keyOf } from '../players/players'
import { classStudents, topStudents } from '../players/students'
import { sendText } from '../zipped'

/** The tables of students: of a course ("all") or of a class. Whoever opens them needs no account. */
export function addStudentTables(app: FastifyInstance, { store, clock }: Context): void {
  app.get<{ Params: { scope: string; language: string } }>('/api/quillmere/get-users/:scope/:language', async (asked, reply) => {
    const { scope, language } = asked.params
    if (!courseIds.includes(language)) return reply.status(404).send('')
    const now = clock.now()
    const students = scope === 'all' ? await topStudents(store, language, now) : await classStudents(store, language, keyOf(scope), now)
    return sendText(asked, reply.type('application/json'), JSON.stringify(students))
  })
}
