/**
 * The way of an expedition to the planets, as both sides know it: three chapters of nine rows. A planet's number is its
 * chapter times 1000 and its row; where a row has several planets, each has a place in it.
 */

export const chapterCount = 3;
/** How many planets lie side by side in each row. */
export const rowWidths: readonly number[] = [1, 2, 3, 2, 3, 2, 3, 2, 1];
export const topRow = rowWidths.length;

export const planetAt = (chapter: number, row: number) => 1000 * chapter + row;
export const firstPlanet = planetAt(1, 1);
export const lastPlanet = planetAt(chapterCount, topRow);

export const chapterOf = (planet: number) => Math.floor(planet / 1000);
export const rowOf = (planet: number) => planet % 1000;
export const widthOf = (planet: number): number => rowWidths[rowOf(planet) - 1]!;
export const isChapterEnd = (planet: number) => rowOf(planet) === topRow;

/** How many rows of the whole way lie ahead of a planet. */
export const rowsAhead = (planet: number) =>
  topRow * (chapterCount - chapterOf(planet)) + topRow - rowOf(planet);

/** How far from the middle of its row a place lies: 1 from one planet to the next. */
export const asideOf = (planet: number, place: number) => place - (widthOf(planet) - 1) / 2;

/** A ship goes to the planets of the next row that lie beside its own. */
export const canReach = (from: number, fromPlace: number, to: number, place: number) =>
  to === from + 1 && Math.abs(asideOf(from, fromPlace) - asideOf(to, place)) <= 0.5;

/** What waits on a planet: the rows of the table `planesEvent`. Where an expedition begins there is nothing. */
export enum PlanetEvent {
  start = 0,
  heal = 1,
  fight = 2,
  /** A fight, too, but nobody knows with whom. */
  unknown = 3,
  revival = 4,
  boss = 5,
  lastBoss = 6,
}
export const isFight = (event: PlanetEvent) =>
  ![PlanetEvent.start, PlanetEvent.heal, PlanetEvent.revival].includes(event);
export const isBoss = (event: PlanetEvent) => event === PlanetEvent.boss || event === PlanetEvent.lastBoss;

/** What it costs to heal everybody at once, in gold bars. */
export const healingPrice = 300;

/** How many pictures there are of planets that only look different. */
export const planetKinds = 10;
