/*
 * Builds the tower screen's pictures once, when the module loads, and exports them under the keys
 * by which they are looked up. The framed panels share one drawing and differ only in edge colour
 * and opacity.
 */
import { cabin, lampOn } from "#assets/art/baseFloor.ts";
import { down } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** Panels of the base: dark steel with a green edge. */
function plate(line: string, alpha = 1): Picture {
  // The alpha thins the gradient only. At 0.9 the shadow shines through a little, while the edge
  // stays solid.
  const svg = `<defs>${down("c", [0, "#24525a"], [1, "#0f2a30"])}</defs><rect x="1" y="4" width="62" height="59" rx="12" fill="#000" opacity=".35"/>
    <rect x="2" y="2" width="60" height="58" rx="12" fill="url(#c)" fill-opacity="${alpha}" stroke="${line}" stroke-width="2.5"/>`;
  return { svg, width: 64, height: 64, slice: [16, 16, 16, 18] };
}

const veil: Picture = {
  svg: '<rect width="16" height="16" fill="#04100f" opacity=".42"/>',
  width: 16,
  height: 16,
  slice: [2, 2, 2, 2],
};

export const pictures: Pictures = {
  lamp: lampOn(),
  cabin: cabin(),
  veil,
  plate: plate("#3f8a7a"),
  plateReady: plate("#ffd56b"),
  number: plate("#5fbfa0", 0.9),
  rewards: sign("gift"),
  ranking: sign("ranking"),
};
