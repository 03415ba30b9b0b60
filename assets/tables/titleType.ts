import { table } from "#declarations/tables.ts";
import { TitleType } from "./players/titles.ts";

/** The kinds of titles. Each has its own tab and its own red dot. */
export interface TitleTypeRow {
  id: number;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    titleType: TitleTypeRow;
  }
}

export const titleType = table(
  "titleType",
  ["id"],
  [
    { id: TitleType.journey, name: "征程" },
    { id: TitleType.honour, name: "荣耀" },
    { id: TitleType.throne, name: "王位" },
    { id: TitleType.king, name: "王者" },
  ],
);
