import { table } from "#declarations/tables.ts";

/** The king of a camp. He may write in his own colour. */
export interface KingTitleRow {
  /** The camp. */
  id: number;
  name: string;
  /** The row of `title`. */
  titleid: number;
  /** The colour of his chat messages. */
  colour: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    kingTitle: KingTitleRow;
  }
}

const kings: [name: string, colour: number][] = [
  ["现代王者", 0x23ebc9],
  ["征服王者", 0xe5c327],
  ["帝国王者", 0xff3b38],
  ["上古王者", 0xec8fff],
  ["史前王者", 0x00dc46],
  ["未来王者", 0x75b3ff],
];

export const kingTitle = table(
  "kingTitle",
  ["id"],
  kings.map(([name, colour], index) => ({ id: index + 1, name, titleid: 401 + index, colour })),
);
