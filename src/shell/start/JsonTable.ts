/** A table as its file contains it: columns, key columns and rows, in the present form or in the older one. */
export type TableJson =
  | { head: string[]; keys?: string[] | null; data: unknown[][] }
  | { key: string[]; values: unknown[][] };

/**
 * One configuration table. Its rows are the arrays of values from the file; they can also be read by column name. This
 * is prepared only when the table is first used, since most tables never are.
 */
export class JsonTable<Row = any> {
  inited = false;
  /** The rows by key. If two rows have the same key, the later one counts. */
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

  // Older names of the same methods, for callers outside the project

  getAllRow = this.getList;
  getAllRowJson = this.getList;

  getRowJsonByKey(key: string): Row | null {
    return this.getData(key) ?? null;
  }

  getRowJsonByKeyAndName(_name: string, key: string): Row | null {
    return this.getRowJsonByKey(key);
  }

  /** All rows with a value in a column. A number and its text are the same. */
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

/** Almost all tables have one key column, and some have many rows, so that case is made fast. */
function keyMaker(columns: number[]): (row: unknown[], position: number) => string {
  const [first] = columns;
  if (!columns.length) return (_row, position) => String(position);
  if (columns.length === 1) return (row) => String(row[first]);
  return (row) => columns.map((column) => row[column]).join("_");
}

/**
 * The prototype of a table's rows: an array whose places also have names. If a record inherits from a row, writing to
 * a name changes only the record.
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
