import { darker, gold, lighter } from "#assets/art/colors.ts";
import { across, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import type { Sheets } from "./resources.ts";

/** What lies behind the name of a hero who has just come. */
function nameBanner(color: string): Picture {
  const svg = `<defs>${across("n", [0, darker(color, 0.55), 0], [0.16, darker(color, 0.45), 0.95], [0.5, color, 0.95], [0.84, darker(color, 0.45), 0.95], [1, darker(color, 0.55), 0])}${across("g", [0, gold.light, 0], [0.5, lighter(gold.light, 0.4), 1], [1, gold.light, 0])}</defs>
    ${path("M0 4 H520 V92 H0z", "url(#n)")}${path("M0 2 H520 V6 H0z M0 90 H520 V94 H0z", "url(#g)")}`;
  return { svg, width: 520, height: 96 };
}

export const sheets: Sheets = {
  recruitment_png: {
    ui_1_huodeyingxiong_di_001_png: nameBanner("#b8322c"),
    ui_1_huodeyingxiong_di_002_png: nameBanner("#b8701c"),
    ui_1_huodeyingxiong_di_003_png: nameBanner("#7038b0"),
  },
};
