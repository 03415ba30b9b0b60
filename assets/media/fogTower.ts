import { mazeEvents } from "#assets/art/mazeEvents.ts";
import { muralPieces } from "#assets/art/mazeMurals.ts";
import type { Sheets } from "./resources.ts";

/** The things on the cells of the fog tower, by the names in the table `shadiaotype`, and the parts of the puzzles. */
export const sheets: Sheets = {
  mazeEvents_png: mazeEvents,
  ...Object.fromEntries(muralPieces.map((pieces, index) => [`mazeMural${index + 1}_png`, pieces])),
};
