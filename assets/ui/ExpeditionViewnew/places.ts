import { asideOf, rowWidths, topRow, widthOf } from "#declarations/planets.ts";

/**
 * The places of the planets in a chapter: rows above one another, in which neighbours always have the same distance.
 */

export const [rowWidth, rowHeight] = [640, 213];
/** The distance between neighbouring planets of a row. */
export const step = 200;

export const middleOf = (row: number, place: number) => rowWidth / 2 + step * asideOf(row, place);

const widthAt = (row: number) => (row < 1 || row > topRow ? 0 : widthOf(row));

/**
 * The name of the picture with the routes from a row to its neighbours. Rows whose neighbours have the same widths
 * share a picture.
 */
export const waysOf = (row: number) => `ways${[row - 1, row, row + 1].map(widthAt).join("")}`;

export const rowNumbers = rowWidths.map((_, index) => index + 1);
