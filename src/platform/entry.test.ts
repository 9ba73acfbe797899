import { isSolved } from '../rules/entryTask'
import { fetchIn } from './entry'

const refusal = (task?: string) => new Response('', { status: 429, headers: task ? { 'Entry-Task': task } : {} })

it.each([
  { what: 'an answer', answers: [new Response('[]')], status: 200 },
  { what: 'a refusal', answers: [refusal()], status: 429 },
  { what: 'a refusal with a task', answers: [refusal('task'), new Response('[]')], status: 200 },
  { what: 'a second refusal', answers: [refusal('task'), refusal('another')], status: 429 },
])('asks once more when a task comes: $what', async ({ answers, status }) => {
  const left = [...answers]
  const asked = jest.fn(async (_address: string, _request: RequestInit) => left.shift()!)
  globalThis.fetch = asked as never
  const headers = { 'Content-Type': 'application/json' }
  expect((await fetchIn('http://server/', { method: 'POST', headers })).status).toBe(status)
  expect(asked).toHaveBeenCalledTimes(answers.length)
  for (const [, request] of asked.mock.calls.slice(1)) {
    const { 'Entry-Solution': solution = '', ...others } = request.headers as Record<string, string>
    const [task = '', ...numbers] = solution.split(' ')
    expect([task, isSolved(task, numbers), others]).toEqual(['task', true, headers])
  }
})
