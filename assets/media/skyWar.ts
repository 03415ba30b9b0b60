import { at, path, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { signs } from "#assets/art/signs.ts";
import { skyGround, skyWay } from "#assets/art/skyLand.ts";
import type { Resources } from "./resources.ts";

/** The sign on a beaten boss. */
const stone: Picture = {
  svg: `<ellipse cx="90" cy="186" rx="84" ry="16" fill="#0b1220" opacity=".35"/>${path("M26 186V70Q26 10 90 10T154 70V186z", "#8d93a8")}${path("M40 186V74Q40 24 90 24T140 74V186z", "#a9b0c6")}${at(52, 56, stroke(signs.skull, "#5d6480", 2.4), 3.2)}`,
  width: 180,
  height: 202,
};

/** The pictures of the sky war: its world, and the map with the bosses. */
export const resources: Resources = {
  map_skywar_jpg: skyGround(),
  map_skyway_jpg: skyWay(),
  ui_mbtb_png: stone,
};
