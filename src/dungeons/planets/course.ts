import { lastPlanet, planetAt, chapterOf, isChapterEnd, rowOf, topRow } from "#declarations/planets.ts";
import type { PlanesEvent, PlanesInfo } from "#schema/Planes_proto.ts";
import { Planes_proto } from "#schema/schema.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Where the player's ship is, where it comes from and where it goes. The last two stay while the chart is closed. */

/** A planet and its place in the row. */
export type Spot = readonly [planet: number, place: number];

/** Whether the server has told of it. */
export const isKnown = (): boolean => Boolean(MyData.PlaneInfo);

export const expedition = (): PlanesInfo => MyData.PlaneInfo ?? Planes_proto.PlanesInfo();

export const standsAt = (): Spot => [expedition().ingPlanesId, expedition().index];
export const comesFrom = (): Spot => [MyData.LastPlanesId, MyData.LastPlanesIndex];
export const goesTo = (): Spot => [MyData.CurrentPlanesId, MyData.CurPlanesIndex];

export function comeFrom([planet, place]: Spot): void {
  MyData.LastPlanesId = planet;
  MyData.LastPlanesIndex = place;
}

export function goTo([planet, place]: Spot): void {
  MyData.CurrentPlanesId = planet;
  MyData.CurPlanesIndex = place;
}

/** The rows of the chapter in which the ship is, the highest first. */
export const chartedRows = (): PlanesEvent[] =>
  expedition().PlanesEvent.filter(({ planesId }) => chapterOf(planesId) === chapterOf(standsAt()[0]));

/** The place that was taken in a row, −1 for none. */
const takenIn = (planet: number): number =>
  expedition()
    .PlanesEvent.find(({ planesId }) => planesId === planet)
    ?.PlanesEventInfo.findIndex(({ isChoose }) => isChoose) ?? -1;

/** Nothing is left beyond the last ruler, once the ship has been there. */
export const isOver = () => MyData.LastPlanesId === lastPlanet && MyData.CurrentPlanesId === lastPlanet;

/** The ship goes where the server has it. From where is not known at first, and it begins each chapter at rest. */
export function findCourse(): void {
  const here = standsAt();
  goTo(here);
  if (MyData.LastPlanesId < 0 || rowOf(here[0]) === 1) comeFrom(here);
  // Until it flies into the black hole, the ship waits on the planet before.
  if (isChapterEnd(here[0]) && !isOver()) {
    const before = planetAt(chapterOf(here[0]), topRow - 1);
    comeFrom([before, takenIn(before)]);
  }
}

/** The ship has reached the planet where it stands; a fight that was won above says where it goes next. */
export function arrive(): void {
  const here = standsAt();
  const next = takenIn(here[0] + 1);
  if (next >= 0) MyData.CurPlanesIndex = next;
  comeFrom(here);
}
