import { sign } from "#assets/art/signs.ts";
import { wayPicture, waySigns } from "#assets/tables/Jump.ts";
import type { Sheets } from "./resources.ts";

/** The signs of the places in lists with links. */
export const sheets: Sheets = {
  ways_png: Object.fromEntries(waySigns.map((name) => [wayPicture(name), sign(name, "#ffe1a0", 5)])),
};
