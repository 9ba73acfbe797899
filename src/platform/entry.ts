import { solveTask } from '../rules/entryTask'

const rest = () => new Promise(resolve => setTimeout(resolve))

/**
 * Asks the server. Where somebody keeps an address so busy that newcomers there would have to wait, a task comes with the refusal, and
 * with its solution the request is let in. The player notices nothing.
 */
export async function fetchIn(address: string, request: RequestInit): Promise<Response> {
  const response = await fetch(address, request)
  const task = !response.ok && response.headers?.get('Entry-Task')
  if (!task) return response
  return fetch(address, { ...request, headers: { ...request.headers, 'Entry-Solution': await solveTask(task, rest) } })
}
