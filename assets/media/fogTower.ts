import { mazeEvents } from "#assets/art/mazeEvents.ts";
import { muralPieces } from "#assets/art/mazeMurals.ts";
import type { Sheets } from "./resources.ts";

/** What lies on the cells of the fog tower, by the names that the table `shadiaotype` has, and its broken paintings. */
export const sheets: Sheets = {
  mazeEvents_png: mazeEvents,
  ...Object.fromEntries(muralPieces.map((pieces, index) => [`mazeMural${index + 1}_png`, pieces])),
};
