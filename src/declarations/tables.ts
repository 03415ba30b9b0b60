/**
 * The rows of the configuration tables, by table name. Each source in `assets/tables` adds its own type, so that
 * look-ups know the table's columns.
 */
export interface TableRows {}

/** The source of a configuration table. The build converts it into the JSON that the game reads. */
export interface TableSource<Row extends object = object> {
  readonly name: string;
  /** The key columns. If there are none, rows are found by their position. */
  readonly keys: readonly (keyof Row & string)[];
  readonly rows: readonly Row[];
}

export function table<Name extends keyof TableRows & string>(
  name: Name,
  keys: readonly (keyof TableRows[Name] & string)[],
  rows: readonly TableRows[Name][],
): TableSource<TableRows[Name] & object> {
  return { name, keys, rows };
}
