import * as heroes from "./addresses/heroes.ts";
import * as items from "./addresses/items.ts";
import * as places from "./addresses/places.ts";
import * as qualities from "./addresses/qualities.ts";
import * as races from "./addresses/races.ts";

/** Names of pictures, animations, colours and short texts for things that the game knows by number. */
export const R = { ...qualities, ...items, ...heroes, ...races, ...places };
