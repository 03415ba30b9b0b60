/*
 * Gives each row of the table `entrust` a round emblem, stored under the row's own picture name.
 */
import { gold } from "#assets/art/colors.ts";
import { roundEmblem } from "#assets/art/emblems.ts";
import type { Sign } from "#assets/art/signs.ts";
import { entrust } from "#assets/tables/entrust.ts";
import type { Sheets } from "./resources.ts";

/**
 * Assigned by the position of the row, so reordering the table changes the signs, and a seventh
 * row would have none.
 */
const signs: Sign[] = ["tasks", "planet", "shop", "market", "beast", "task"];

/** The places with tokens for the commission. */
export const sheets: Sheets = {
  commission_png: Object.fromEntries(
    entrust.rows.map(({ iconlmg }, index) => [iconlmg, roundEmblem(signs[index]!, gold.dark)]),
  ),
};
