/**
 * The rows of the configuration tables by table name. Each source in `assets/tables` adds its own, so that a look-up
 * knows the table's columns.
 */
export interface TableRows {}

/** A configuration table as its source states it; the build turns it into the JSON that the game reads. */
export interface TableSource<Row extends object = object> {
  readonly name: string;
  /** The key columns. Without any, a row is found by its position. */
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
