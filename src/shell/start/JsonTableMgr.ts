import { classNamed } from "#declarations/classes.ts";
import type { TableRows } from "#declarations/tables.ts";
import { error, log } from "#shell/util/log.ts";
import { JsonTable, type TableJson } from "./JsonTable.ts";

/** The name of a table, or the member of `ConfigType` that has this name. */
type TableArgument = string | { readonly name: string };
type NameOf<Table> = Table extends { readonly name: infer Name } ? Name : Table;

/**
 * A row of a table. The columns are known if the project contains the table's source. Values can be read by name or by
 * place.
 */
export type TableRow<Table = string> = {
  readonly [index: number]: any;
} & (NameOf<Table> extends keyof TableRows
  ? Readonly<TableRows[NameOf<Table>]>
  : { readonly [column: string]: any });

/** The configuration tables. Asking for a missing table or row is allowed and gives nothing. */
export class JsonTableMgr {
  private static readonly table = new Map<string, JsonTable>();

  /** Adds a table from its JSON, given as text or as an object. It replaces an earlier table of that name. */
  static setJson(name: string, json: TableJson | string): void {
    try {
      this.table.set(name, new JsonTable(typeof json === "string" ? JSON.parse(json) : json));
    } catch (reason) {
      error(`The table "${name}" is not valid JSON:`, reason);
    }
  }

  /** Loads tables from one file each. With `fresh`, caches are bypassed. */
  static load(
    root: string,
    names: readonly string[],
    callback?: (() => void) | null,
    owner?: unknown,
    fresh = false,
  ): void {
    const suffix = fresh ? `?${Math.random()}` : "";
    const files = names.map((name) => [name, `${root}${name}.json${suffix}`] as const);
    const register = () => {
      for (const name of names) {
        log("Parse Data : ", name);
        this.setJson(name, classNamed("ResMgr").getTxt(name)!);
      }
      callback?.call(owner);
    };
    classNamed("ResMgr").loadTxt(files, register);
  }

  /** Loads a file that holds many tables by name. */
  static loadBigTable(
    _root: string,
    address: string,
    callback?: (() => void) | null,
    owner?: unknown,
    fresh = false,
  ): void {
    const suffix = fresh ? `?${Math.random()}_${classNamed("ResMgr").ver}` : "";
    const register = () => {
      const tables: Record<string, TableJson> = JSON.parse(classNamed("ResMgr").getTxt(address)!);
      for (const [name, table] of Object.entries(tables)) this.setJson(name, table);
      callback?.call(owner);
    };
    classNamed("ResMgr").loadTxt([[address, address + suffix]], register);
  }

  static get<const Table extends TableArgument>(table: Table): JsonTable<TableRow<Table>> | undefined {
    const found = this.table.get(typeof table === "string" ? table : table.name);
    found?.init();
    return found;
  }

  static getByKey<const Table extends TableArgument>(
    table: Table,
    key: unknown,
  ): TableRow<Table> | undefined {
    return this.get(table)?.getData(String(key));
  }

  /** For tables with two key columns. */
  static getBy2Key<const Table extends TableArgument>(
    table: Table,
    first: unknown,
    second: unknown,
  ): TableRow<Table> | undefined {
    return this.get(table)?.getData(`${first}_${second}`);
  }

  /** All rows with a value in a column. A number and its text are the same. */
  static getTypeList<const Table extends TableArgument>(
    table: Table,
    column: keyof TableRow<Table> & string,
    value: unknown,
  ): readonly TableRow<Table>[] | undefined {
    return this.get(table)?.getTypeList(column, value);
  }

  static getList<const Table extends TableArgument>(table: Table): readonly TableRow<Table>[] | undefined {
    return this.get(table)?.getList();
  }

  static getLen(table: TableArgument): number {
    return this.get(table)?.size() ?? 0;
  }
}
