/*
 * Exports an empty table, since this folder defines no pictures itself.
 */
import type { Pictures } from "#assets/art/picture.ts";

export const pictures: Pictures = {};
