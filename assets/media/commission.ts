import { gold } from "#assets/art/colors.ts";
import { roundEmblem } from "#assets/art/emblems.ts";
import type { Sign } from "#assets/art/signs.ts";
import { entrust } from "#assets/tables/entrust.ts";
import type { Sheets } from "./resources.ts";

const signs: Sign[] = ["tasks", "planet", "shop", "market", "beast", "task"];

/** The places where tokens of the commission are found. */
export const sheets: Sheets = {
  commission_png: Object.fromEntries(
    entrust.rows.map(({ iconlmg }, index) => [iconlmg, roundEmblem(signs[index]!, gold.dark)]),
  ),
};
