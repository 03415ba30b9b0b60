import { mix } from "#assets/art/colors.ts";
import { down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";
import { rankColors } from "../common/ranks.ts";

/** The step on which one of the first three stands. */
function podium(color: string): Picture {
  const svg = `<defs>${down("p", [0, mix(color, "#2a1424", 0.45)], [1, "#2a1424", 0])}</defs>${path("M14 22 H166 V110 H14z", "url(#p)")}<ellipse cx="90" cy="22" rx="80" ry="20" fill="${mix(color, "#26395c", 0.35)}" stroke="${color}" stroke-width="4"/>`;
  return { svg, width: 180, height: 112 };
}

export const pictures: Pictures = {
  ...Object.fromEntries(rankColors.map((color, index) => [`podium${index + 1}`, podium(color)])),
  /** Nobody has the place as yet. */
  unknown: sign("help", "#7f9fd6", 5),
};
