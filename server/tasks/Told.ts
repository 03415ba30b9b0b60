/** Remembers which entries a player has received, so that only changed ones are sent again. */
export class Told<Entry extends object> {
  private readonly known = new Map<number, Entry>();

  constructor(private readonly idOf: (entry: Entry) => number) {}

  changesIn(entries: readonly Entry[]): Entry[] {
    const changed = entries.filter((entry) => !isSame(entry, this.known.get(this.idOf(entry))));
    for (const entry of changed) this.known.set(this.idOf(entry), { ...entry });
    return changed;
  }

  /** Forgets an entry that has ended, or all entries after a new login. */
  forget(entry?: Entry): void {
    if (entry) this.known.delete(this.idOf(entry));
    else this.known.clear();
  }
}

/** All entries are flat objects with the same fields. */
function isSame<Entry extends object>(entry: Entry, known: Entry | undefined): boolean {
  if (!known) return false;
  for (const field in entry) if (entry[field] !== known[field]) return false;
  return true;
}
