import { place, placeKey, type PlaceName, places } from "#assets/art/places.ts";
import type { Resources } from "./resources.ts";

export const resources: Resources = Object.fromEntries(
  (Object.keys(places) as PlaceName[]).map((name) => [placeKey(name), place(name)]),
);
