/** Remembers what a player was told of some entries, to tell him again only of those that have changed. */
export class Told<Entry> {
  private readonly known = new Map<number, string>();

  constructor(private readonly idOf: (entry: Entry) => number) {}

  /** Whether he was told of anything since he has entered the game: until then there is no need to. */
  get hasBegun(): boolean {
    return this.known.size > 0;
  }

  changesIn(entries: readonly Entry[]): Entry[] {
    const changed = entries.filter((entry) => this.known.get(this.idOf(entry)) !== JSON.stringify(entry));
    for (const entry of changed) this.known.set(this.idOf(entry), JSON.stringify(entry));
    return changed;
  }

  /** For an entry that is over, or for a client that has begun anew. */
  forget(entry?: Entry): void {
    if (entry) this.known.delete(this.idOf(entry));
    else this.known.clear();
  }
}
