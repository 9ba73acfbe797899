/** Slowed, unless it says otherwise. */
type Kind = 'picture' | 'screen' | 'screen, not slowed' | 'touch' | 'frames' | 'idle'

/** A build of the game, or the empty app, and what was measured of it. */
export class Build {
  private readonly values = new Map<string, number[]>()

  constructor(
    readonly name: string,
    readonly address: string,
  ) {}

  note(kind: Kind, what: string, value: number): void {
    const key = what ? `${kind}: ${what}` : kind
    this.values.set(key, [...(this.values.get(key) ?? []), value])
  }

  get measured(): string[] {
    return [...this.values.keys()]
  }

  /** The one in the middle, since a busy machine makes some of them worse. */
  middle(key: string): number {
    const values = [...(this.values.get(key) ?? [])].sort((a, b) => a - b)
    return values[Math.floor(values.length / 2)] ?? Number.NaN
  }
}
