/*
 * Turns exported tables into JSON with one list of columns and rows of plain values, then spreads
 * them over a fixed number of files. All tables are gathered before any file is written, because
 * the spreading needs their lengths. Exported data files take the same way as other media
 * resources. The table sources are also kept in the result by name.
 */
import type { TableSource } from "#declarations/tables.ts";
import type { Resources } from "#assets/media/resources.ts";
import { Failure } from "../failure.ts";
import type { Loaded } from "./modules.ts";
import { addResource } from "./media.ts";
import { Made } from "./resource.ts";

type Row = Record<string, unknown>;

const mergedFiles = 6;

export class MadeTables extends Made {
  readonly tables = new Map<string, TableSource>();
}

/**
 * Writes all configuration tables into a few merged files of similar size. Sources can also export data files as
 * `resources`. These form the group "config".
 */
export function makeTables({ exports }: Loaded): MadeTables {
  const made = new MadeTables();
  // Remembers the file of each table, so that a repeated name can be reported with both places.
  const origins = new Map<string, string>();
  const texts: { name: string; text: string }[] = [];
  for (const [file, values] of Object.entries(exports)) {
    for (const [key, value] of Object.entries((values.resources ?? {}) as Resources)) {
      addResource(made, key, value);
      made.addToGroup("config", key);
    }
    for (const value of Object.values(values)) {
      if (!isTable(value)) continue;
      const other = origins.get(value.name);
      if (other) throw new Failure(file, `the table "${value.name}" is also made by ${other}`);
      origins.set(value.name, file);
      made.tables.set(value.name, value);
      texts.push({ name: value.name, text: writeTable(file, value) });
    }
  }
  const merged = Array.from({ length: mergedFiles }, () => ({ size: 0, members: [] as string[] }));
  // The longest text goes first, each into the file that is smallest so far. With lengths 90, 80,
  // 70, 60, 50, 40, 30 and 20, the first six fill one file each, 30 joins 40, and 20 joins 50.
  for (const { name, text } of texts.toSorted((a, b) => b.text.length - a.text.length)) {
    const smallest = merged.reduce((best, next) => (next.size < best.size ? next : best));
    // The text is already JSON, so it is inserted as it is.
    smallest.members.push(`${JSON.stringify(name)}:${text}`);
    smallest.size += text.length;
  }
  for (const [index, { members }] of merged.entries()) {
    const key = `json_table_merge${index}_json`;
    made.add(key, { type: "json", url: `json_table_merge${index}.json` }, `{${members.join(",\n")}}`);
    made.addToGroup("json_table_merge", key);
  }
  return made;
}

function writeTable(file: string, { name, keys, rows }: TableSource): string {
  const all = rows as readonly Row[];
  const head = [...new Set(all.flatMap((row) => Object.keys(row)))];
  // A table without rows has no columns at all, so its keys cannot be checked.
  const missing = rows.length ? keys.find((key) => !head.includes(key)) : undefined;
  if (missing) throw new Failure(file, `the table "${name}" has no column "${missing}" for its key`);
  // Every row gets a value for every column, in the order of `head`. With the columns id, cost and
  // note, `{ id: 1, cost: 5 }` becomes `[1, 5, null]`.
  const data = all.map((row) => head.map((column) => row[column] ?? null));
  return JSON.stringify({ head, keys, data });
}

function isTable(value: unknown): value is TableSource {
  const table = value as Partial<TableSource> | undefined;
  return typeof table?.name === "string" && Array.isArray(table.rows) && Array.isArray(table.keys);
}
