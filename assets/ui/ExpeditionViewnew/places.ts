import { asideOf, rowWidths, topRow, widthOf } from "#declarations/planets.ts";

/** Where the planets of a chapter lie: rows below one another, in which each has the same distance to the next. */

export const [rowWidth, rowHeight] = [640, 213];
/** From one planet of a row to the next. */
export const step = 200;

export const middleOf = (row: number, place: number) => rowWidth / 2 + step * asideOf(row, place);

const widthAt = (row: number) => (row < 1 || row > topRow ? 0 : widthOf(row));

/** The picture of the ways from a row to its neighbours: rows with the same neighbours have the same. */
export const waysOf = (row: number) => `ways${[row - 1, row, row + 1].map(widthAt).join("")}`;

export const rowNumbers = rowWidths.map((_, index) => index + 1);
