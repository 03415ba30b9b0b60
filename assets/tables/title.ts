import { table } from "#declarations/tables.ts";
import { titles } from "./players/titles.ts";

/** A title that players wear under their name. */
export interface TitleRow {
  id: number;
  title_type: number;
  /** What it adds to the heroes. */
  attr: string;
  /** How it is obtained. */
  gain: string;
  /** The badge: 1 a picture, 2 a frame clip, 3 a skeleton. */
  effect: string;
  res_type: number;
  /** The title's name on the badge, "0" for none. */
  img: string;
  /** 1 for those that others award: they are seen over their owner in the sky war. */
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
