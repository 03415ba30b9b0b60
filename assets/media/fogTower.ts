import { mazeEvents } from "#assets/art/mazeEvents.ts";
import type { Sheets } from "./resources.ts";

/** What lies on the cells of the fog tower, by the names that the table `shadiaotype` has. */
export const sheets: Sheets = { mazeEvents_png: mazeEvents };
