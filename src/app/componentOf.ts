import { type ComponentType, lazy } from 'react'

const components = new Map<unknown, unknown>()

/** The component that a line of a table loads: one for each line, so that keys which share a line share the screen. */
export function componentOf<Given>(load: () => Promise<{ default: ComponentType<Given> }>): ComponentType<Given> {
  if (!components.has(load)) components.set(load, lazy(load as () => Promise<{ default: ComponentType<unknown> }>))
  return components.get(load) as ComponentType<Given>
}
