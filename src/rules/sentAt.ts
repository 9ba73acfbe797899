import { parseJson } from './json'

/** When a device sent this copy of its game; -1 if that can't be read. By this time the device knows its own copies again. */
export const sentAt = (stored_data?: string): number =>
  Number((parseJson(stored_data) as { currentDate?: unknown } | null)?.currentDate ?? -1)
