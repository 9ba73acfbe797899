import { refuse } from '../context'

/** So many bytes may one player have under way at once, and one address: two of the largest games, and a school that saves at one moment. */
const MOST = { sender: 34_000_000, address: 300_000_000 }

/** What comes in and isn't answered yet, in bytes. */
const addresses = new Map<string, Map<string, number>>()

/**
 * Counts for one request. Where an address has too much under way, only those are refused who have more than their share of it: whoever
 * sends a game as others do always gets through.
 */
export class Load {
  private held = 0
  private isOver = false
  constructor(
    private readonly address: string,
    private sender = '',
  ) {}

  /** Who sends is known only after the first bytes. */
  belongsTo(sender: string): void {
    const { held } = this
    this.change(-held)
    this.sender = sender
    this.change(held)
  }

  add(bytes: number): void {
    // An answer that nobody waits for any more holds nothing.
    if (this.isOver) return
    this.change(bytes)
    const senders = addresses.get(this.address)!
    const own = senders.get(this.sender)!
    const all = [...senders.values()].reduce((sum, each) => sum + each, 0)
    if (own > MOST.sender || (all > MOST.address && own > MOST.address / senders.size)) refuse(429, 5)
  }

  end(): void {
    this.change(-this.held)
    this.isOver = true
  }

  private change(bytes: number): void {
    this.held += bytes
    const senders = addresses.get(this.address) ?? new Map<string, number>()
    const own = (senders.get(this.sender) ?? 0) + bytes
    if (own > 0) senders.set(this.sender, own)
    else senders.delete(this.sender)
    if (senders.size > 0) addresses.set(this.address, senders)
    else addresses.delete(this.address)
  }
}
