import { voidShip } from "#assets/art/voidShip.ts";
import type { Resources } from "./resources.ts";

/** The background of the endless tower. */
export const resources: Resources = { xukongBack_jpg: voidShip() };
