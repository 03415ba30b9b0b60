import { table } from "#declarations/tables.ts";
import { trailers } from "./tasks/trailers.ts";

/** A module that is announced before it opens, with what its opening brings. */
export interface OpenTrailerRow {
  /** The module. */
  openid: number;
  /** They are announced in this order. */
  sort: number;
  /** What there is to do in it, once the reward was taken: rows of `openTrailerTask`. */
  taskID: readonly number[];
  /** The text that tells what it is. */
  languageConfigID: number;
  drop: string;
  /** The picture, without "_png". */
  icon: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    openTrailer: OpenTrailerRow;
  }
}

export const openTrailer = table(
  "openTrailer",
  ["openid"],
  trailers.map(({ module, drop, tasks, text }, index) => ({
    openid: module,
    sort: index + 1,
    taskID: tasks.map(({ id }) => id),
    languageConfigID: text.id,
    drop,
    icon: `open_${module}`,
  })),
);
