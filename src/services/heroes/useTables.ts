import type { TableSource } from "#declarations/tables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** For tests and the trial server: loads tables in the form that the build writes. */
export function useTables(...sources: readonly TableSource<any>[]): void {
  for (const { name, keys, rows } of sources) {
    const head = [...new Set(rows.flatMap((row) => Object.keys(row)))];
    const data = rows.map((row) => head.map((column) => row[column] ?? null));
    JsonTableMgr.setJson(name, { head, keys: [...keys], data });
  }
}
