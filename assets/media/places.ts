/*
 * Collects full backgrounds by resource name: one for each key of `places`, two under fixed names,
 * and those of the activities under their numbers, such as `1_jpg` for the expedition.
 */
import { place, placeKey, type PlaceName, places } from "#assets/art/places.ts";
import type { Resources } from "./resources.ts";

/** The backgrounds in the table `activity`. */
const activities: Record<number, PlaceName> = {
  1: "expedition",
  2: "events",
  4: "championship",
  5: "welfare",
  6: "recharge",
  8: "treasure",
};

export const resources: Resources = Object.fromEntries([
  ...(Object.keys(places) as PlaceName[]).map((name) => [placeKey(name), place(name)]),
  ["ui_di_jchd_002_jpg", place("carnival")],
  ["ui_di_SevenDay_jpg", place("secondWeek")],
  ...Object.entries(activities).map(([number, name]) => [`${number}_jpg`, place(name)]),
]);
