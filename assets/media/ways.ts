import { sign } from "#assets/art/signs.ts";
import { wayPicture, waySigns } from "#assets/tables/Jump.ts";
import type { Sheets } from "./resources.ts";

/** The signs of the places to which lists of ways lead. */
export const sheets: Sheets = {
  ways_png: Object.fromEntries(waySigns.map((name) => [wayPicture(name), sign(name, "#ffe1a0", 5)])),
};
