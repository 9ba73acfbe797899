import { courseIds } from '../../content/courses'

type Kinds = { string: string; number: number; integer: number; boolean: boolean; null: null; object: object; array: readonly unknown[] }
type Kind = keyof Kinds

/** JSON Schema, as much of it as the requests need. A constant of its own needs `as const`, so that its type tells what it lets through. */
export type Schema = {
  readonly type?: Kind | readonly Kind[]
  readonly enum?: readonly unknown[]
  readonly anyOf?: readonly Schema[]
  readonly nullable?: true
  readonly properties?: Schemas
  readonly required?: readonly string[]
  readonly items?: Schema
  readonly pattern?: string
  readonly optional?: true
} & { readonly [Bound in `${'min' | 'max'}${'Length' | 'Items' | 'imum'}` | 'exclusiveMinimum' | 'multipleOf']?: number }

/** The fields of a body or of a record, each with its schema. */
export type Schemas = { readonly [name: string]: Schema }

declare const claim: unique symbol
/** For what a schema can't tell in full, like a long record of the game: its type is claimed. */
export type Claimed<Value> = Schema & { readonly [claim]: Value }
export const claimed = <Value>(schema: Schema) => schema as Claimed<Value>

/** What a schema lets through. */
type Value<Of> =
  | (Of extends { nullable: true } ? null : never)
  | (Of extends { [claim]: infer Claim }
      ? Claim
      : Of extends { enum: readonly (infer Choice)[] }
        ? Choice
        : Of extends { anyOf: readonly (infer Other)[] }
          ? Value<Other>
          : Of extends { items: infer Item }
            ? readonly Value<Item>[]
            : Of extends { properties: infer Known; required: readonly (infer Needed)[] }
              ? { [Name in keyof Known & Needed]: Value<Known[Name]> } & { [Name in Exclude<keyof Known, Needed>]?: Value<Known[Name]> }
              : Of extends { type: Kind | readonly Kind[] }
                ? Kinds[Of['type'] extends readonly (infer One extends Kind)[] ? One : Of['type'] & Kind]
                : unknown)

type Optional<Of> = { [Name in keyof Of]: Of[Name] extends { optional: true } ? Name : never }[keyof Of]

/** What a body holds whose fields passed their schemas. */
export type Values<Of> = { [Name in Exclude<keyof Of, Optional<Of>>]: Value<Of[Name]> } & { [Name in Optional<Of>]?: Value<Of[Name]> }

/** A field that may be absent. */
export const optional = <const Of extends Schema>(schema: Of) => ({ ...schema, optional: true }) as const

/** The course that a request is about. */
export const course = { enum: courseIds } as const
export const name = { type: 'string', minLength: 1, maxLength: 320 } as const
/** The marks of the accounts that a device was signed in to. */
export const devices = { type: 'array', items: { type: 'string', maxLength: 100 }, maxItems: 20 } as const
export const text = { type: 'string', maxLength: 4_000 } as const
export const longText = { type: 'string' } as const
export const number = { type: 'number' } as const
/** How often something was done. */
export const count = { type: 'integer', minimum: 0, maximum: 10_000_000 } as const
export const flag = { type: 'boolean' } as const
export const anything = {} as const
