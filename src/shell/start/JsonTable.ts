/** A table as its file states it: columns, key columns and rows, in the present form or in the older one. */
export type TableJson =
  | { head: string[]; keys?: string[] | null; data: unknown[][] }
  | { key: string[]; values: unknown[][] };

/**
 * One configuration table. Its rows stay the lists of values that the file holds and can be read by column name as well.
 * They are looked up and named only when the table is first used: most tables never are.
 */
export class JsonTable<Row = any> {
  inited = false;
  /** The rows by key, the later one where two rows share a key. */
  private readonly datas = new Map<string, Row>();
  private readonly lists: Row[] = [];
  private readonly byColumn = new Map<string, Map<string, Row[]>>();

  constructor(readonly json: TableJson) {}

  init(): void {
    if (this.inited) return;
    this.inited = true;
    const { json } = this;
    if ("data" in json) this.index(json.head, json.keys ?? [], json.data);
    else this.index(json.key, json.key.slice(0, 1), json.values);
  }

  private index(columns: string[], keys: string[], rows: unknown[][]): void {
    const prototype = namedColumns(columns);
    const keyOf = keyMaker(keys.map((key) => columns.indexOf(key)));
    for (const [position, row] of rows.entries()) {
      Object.setPrototypeOf(row, prototype);
      this.datas.set(keyOf(row, position), row as Row);
      this.lists.push(row as Row);
    }
  }

  size(): number {
    return this.lists.length;
  }

  /** All rows, in the order of the file. */
  getList(): readonly Row[] {
    return this.lists;
  }

  getRow(index: number): Row | undefined {
    return this.lists[index];
  }

  getData(key: string): Row | undefined {
    return this.datas.get(key);
  }

  // The names by which callers from outside know the same

  getAllRow = this.getList;
  getAllRowJson = this.getList;

  getRowJsonByKey(key: string): Row | null {
    return this.getData(key) ?? null;
  }

  getRowJsonByKeyAndName(_name: string, key: string): Row | null {
    return this.getRowJsonByKey(key);
  }

  /** The rows whose column holds a value; a number and its text are the same. */
  getTypeList(column: string, value: unknown): readonly Row[] {
    let groups = this.byColumn.get(column);
    if (!groups) {
      groups = new Map();
      for (const row of this.lists) {
        const key = String(row[column as keyof Row]);
        const group = groups.get(key);
        if (group) group.push(row);
        else groups.set(key, [row]);
      }
      this.byColumn.set(column, groups);
    }
    return groups.get(String(value)) ?? [];
  }
}

/** Almost every table has one key column, and some have many rows: that case is the quick one. */
function keyMaker(columns: number[]): (row: unknown[], position: number) => string {
  const [first] = columns;
  if (!columns.length) return (_row, position) => String(position);
  if (columns.length === 1) return (row) => String(row[first]);
  return (row) => columns.map((column) => row[column]).join("_");
}

/**
 * What the rows of a table inherit from: a list whose places have names. A record that inherits from a row can be written
 * by name and leaves the row alone.
 */
function namedColumns(columns: string[]): object {
  const prototype: object = Object.create(Array.prototype);
  for (const [index, column] of columns.entries()) {
    Object.defineProperty(prototype, column, {
      get(this: unknown[]) {
        return this[index];
      },
      set(this: unknown[], value: unknown) {
        if (Array.isArray(this)) this[index] = value;
        else
          Object.defineProperty(this, column, {
            value,
            writable: true,
            enumerable: true,
            configurable: true,
          });
      },
    });
  }
  return prototype;
}
