import { lastPlanet, planetAt, chapterOf, isChapterEnd, rowOf, topRow } from "#declarations/planets.ts";
import type { PlanesEvent, PlanesInfo } from "#schema/Planes_proto.ts";
import { Planes_proto } from "#schema/schema.ts";
import { MyData } from "#shell/start/MyData.ts";

/**
 * The place of the player's ship, where it comes from and where it flies. The last two are kept while the map is
 * closed.
 */

/** A planet and its place in the row. */
export type Spot = readonly [planet: number, place: number];

/** Whether the server has sent the data of the expedition. */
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

/** The rows of the present chapter, from the top. */
export const chartedRows = (): PlanesEvent[] =>
  expedition().PlanesEvent.filter(({ planesId }) => chapterOf(planesId) === chapterOf(standsAt()[0]));

/** The index of the planet that the ship has visited in a row, or −1. */
const takenIn = (planet: number): number =>
  expedition()
    .PlanesEvent.find(({ planesId }) => planesId === planet)
    ?.PlanesEventInfo.findIndex(({ isChoose }) => isChoose) ?? -1;

/** Whether the last boss of all is beaten and the ship has been there. */
export const isOver = () => MyData.LastPlanesId === lastPlanet && MyData.CurrentPlanesId === lastPlanet;

/**
 * Sets the ship's course to the place in the server's data. The start is unknown after a login, and at the first row
 * of a chapter the ship does not fly.
 */
export function findCourse(): void {
  const here = standsAt();
  goTo(here);
  if (MyData.LastPlanesId < 0 || rowOf(here[0]) === 1) comeFrom(here);
  // The ship waits on the planet before the black hole until the player sends it there.
  if (isChapterEnd(here[0]) && !isOver()) {
    const before = planetAt(chapterOf(here[0]), topRow - 1);
    comeFrom([before, takenIn(before)]);
  }
}

/** Called when the ship has arrived. If a fight in the next row is already won, the ship flies there next. */
export function arrive(): void {
  const here = standsAt();
  const next = takenIn(here[0] + 1);
  if (next >= 0) MyData.CurPlanesIndex = next;
  comeFrom(here);
}
