/** One row of a table with its values by column. */
export class JsonTableRow {
  /**
   * Filled by the first `json()` and returned by each later call, so callers share one object and
   * see each other's changes to it.
   */
  private record: Record<string, unknown> | undefined;

  constructor(
    private readonly row: readonly unknown[],
    private readonly colMap: ReadonlyMap<string, number>,
  ) {}

  getValFromColName(name: string): unknown {
    // An unknown column becomes −1, which `getVal` rejects with an error, so it can't be mistaken
    // for a column whose value is undefined.
    return this.getVal(this.colMap.get(name) ?? -1);
  }

  getVal(index: number): unknown {
    if (index < 0 || index >= this.row.length) throw new Error("列不存在");
    return this.row[index];
  }

  getObj(names: readonly string[]): Record<string, unknown> {
    return Object.fromEntries(names.map((name) => [name, this.getValFromColName(name)]));
  }

  getArr(names: readonly string[]): unknown[] {
    return names.map((name) => this.getValFromColName(name));
  }

  size(): number {
    return this.row.length;
  }

  /** The whole row as a record. */
  json(): Record<string, unknown> {
    return (this.record ??= this.getObj([...this.colMap.keys()]));
  }
}
