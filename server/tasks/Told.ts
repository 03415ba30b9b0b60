/** Remembers what a player was told of some entries, to tell him again only of those that have changed. */
export class Told<Entry extends object> {
  private readonly known = new Map<number, Entry>();

  constructor(private readonly idOf: (entry: Entry) => number) {}

  changesIn(entries: readonly Entry[]): Entry[] {
    const changed = entries.filter((entry) => !isSame(entry, this.known.get(this.idOf(entry))));
    for (const entry of changed) this.known.set(this.idOf(entry), { ...entry });
    return changed;
  }

  /** For an entry that is over, or for a client that has begun anew. */
  forget(entry?: Entry): void {
    if (entry) this.known.delete(this.idOf(entry));
    else this.known.clear();
  }
}

/** All entries are flat records with the same fields. */
function isSame<Entry extends object>(entry: Entry, known: Entry | undefined): boolean {
  if (!known) return false;
  for (const field in entry) if (entry[field] !== known[field]) return false;
  return true;
}
