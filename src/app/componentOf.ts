import { type ComponentType, type LazyExoticComponent, lazy } from 'react'
import type { Load } from './screens'

const components = new Map<Load, LazyExoticComponent<ComponentType>>()

/** The component that a line of a table loads: one for each line, so that keys which share a line share the screen. */
export function componentOf(load: Load): LazyExoticComponent<ComponentType> {
  const component = components.get(load) ?? lazy(load)
  components.set(load, component)
  return component
}
