import { table } from "#declarations/tables.ts";
import { trailers } from "./tasks/trailers.ts";

/** A module that is announced before it opens, with the reward for its opening. */
export interface OpenTrailerRow {
  /** The module. */
  openid: number;
  /** The order in which the modules are announced. */
  sort: number;
  /** The tasks in the new module. They appear when the player has claimed the reward: rows of `openTrailerTask`. */
  taskID: readonly number[];
  /** The text that describes the module. */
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
