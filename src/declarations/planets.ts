/**
 * The route of an expedition to the planets, for client and server: three chapters with nine rows each. A planet's
 * number is its chapter times 1000 plus its row. If a row has several planets, each of them has a place in it.
 */

export const chapterCount = 3;
/** The number of planets in each row. */
export const rowWidths: readonly number[] = [1, 2, 3, 2, 3, 2, 3, 2, 1];
export const topRow = rowWidths.length;

export const planetAt = (chapter: number, row: number) => 1000 * chapter + row;
export const firstPlanet = planetAt(1, 1);
export const lastPlanet = planetAt(chapterCount, topRow);

export const chapterOf = (planet: number) => Math.floor(planet / 1000);
export const rowOf = (planet: number) => planet % 1000;
export const widthOf = (planet: number): number => rowWidths[rowOf(planet) - 1]!;
export const isChapterEnd = (planet: number) => rowOf(planet) === topRow;

/** How many rows are left after a planet, in all chapters. */
export const rowsAhead = (planet: number) =>
  topRow * (chapterCount - chapterOf(planet)) + topRow - rowOf(planet);

/** The distance of a place from the middle of its row. Neighbouring planets are 1 apart. */
export const asideOf = (planet: number, place: number) => place - (widthOf(planet) - 1) / 2;

/** A ship can fly only to those planets of the next row that are next to its own. */
export const canReach = (from: number, fromPlace: number, to: number, place: number) =>
  to === from + 1 && Math.abs(asideOf(from, fromPlace) - asideOf(to, place)) <= 0.5;

/** What is on a planet: the rows of the table `planesEvent`. The first planet of an expedition is empty. */
export enum PlanetEvent {
  start = 0,
  heal = 1,
  fight = 2,
  /** Also a fight, but the opponent is not shown before. */
  unknown = 3,
  revival = 4,
  boss = 5,
  lastBoss = 6,
}
export const isFight = (event: PlanetEvent) =>
  ![PlanetEvent.start, PlanetEvent.heal, PlanetEvent.revival].includes(event);
export const isBoss = (event: PlanetEvent) => event === PlanetEvent.boss || event === PlanetEvent.lastBoss;

/** The price for healing all heroes at once, in gold bars. */
export const healingPrice = 300;

/** The number of different pictures for planets. They have no other meaning. */
export const planetKinds = 10;
