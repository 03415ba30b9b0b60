import { table } from "#declarations/tables.ts";
import { titles } from "./players/titles.ts";

/** A title that players wear under their name. */
export interface TitleRow {
  id: number;
  title_type: number;
  /** The bonus for the heroes. */
  attr: string;
  /** The way to obtain it. */
  gain: string;
  /** The kind of badge: 1 for a picture, 2 for a frame clip, 3 for a skeleton. */
  effect: string;
  res_type: number;
  /** The picture with the title's name on the badge, "0" for none. */
  img: string;
  /** 1 for titles that others award. In the sky war, they are visible above the player. */
  skyWarOpen: 0 | 1;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    title: TitleRow;
  }
}

export const title = table(
  "title",
  ["id"],
  titles.map(({ id, type, attr, gain, terms }) => ({
    id,
    title_type: type,
    attr,
    gain,
    effect: `title_${id}`,
    res_type: 1,
    img: `titleName_${id}`,
    skyWarOpen: terms ? 0 : 1,
  })),
);
