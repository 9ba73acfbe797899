import { Device } from './device'
import { Player } from './player'
import { Session } from './session'

export interface State extends Player, Device, Session {}

export const initialState = (): State => ({ ...new Player(), ...new Device(), ...new Session() })

const namesOf = <Group extends object>(group: Group) => Object.keys(group) as (keyof Group)[]
export const playerFields = namesOf(new Player())
export const savedFields = [...playerFields, ...namesOf(new Device())]

/** The named fields that a record has of its own. Whatever else an outside copy holds doesn't count. */
export function take<Name extends keyof State>(names: readonly Name[], from: object): Pick<State, Name> {
  const present = names.filter(name => Object.hasOwn(from, name))
  return Object.fromEntries(present.map(name => [name, (from as State)[name]])) as Pick<State, Name>
}
