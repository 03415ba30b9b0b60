/*
 * Composes vector pictures and registers them in two groups. `resources` holds large backgrounds
 * under one key each, and `sheets` holds small pictures that are loaded together. Two helpers draw
 * the parts specific to this screen: a gilded banner in a given colour, and two star rows joined
 * by a dash. Everything is computed once, when the module is loaded.
 */
import { darker, gold, lighter } from "#assets/art/colors.ts";
import { roundEmblem } from "#assets/art/emblems.ts";
import { across, at, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import { summonHall } from "#assets/art/summonHall.ts";
import { starRow } from "#assets/ui/common/starRow.ts";
import type { Resources, Sheets } from "./resources.ts";

/** The background of a new hero's name. */
function nameBanner(color: string): Picture {
  // The coloured band covers 4 to 92 and fades out at both ends. The gold lines at 2 to 6 and 90
  // to 94 are drawn after it, so they hide its upper and lower edges.
  const svg = `<defs>${across("n", [0, darker(color, 0.55), 0], [0.16, darker(color, 0.45), 0.95], [0.5, color, 0.95], [0.84, darker(color, 0.45), 0.95], [1, darker(color, 0.55), 0])}${across("g", [0, gold.light, 0], [0.5, lighter(gold.light, 0.4), 1], [1, gold.light, 0])}</defs>
    ${path("M0 4 H520 V92 H0z", "url(#n)")}${path("M0 2 H520 V6 H0z M0 90 H520 V94 H0z", "url(#g)")}`;
  return { svg, width: 520, height: 96 };
}

/** The range of possible stars. */
function starRange(from: number, to: number): Picture {
  const [first, last] = [from, to].map((count) => starRow(count, "gold", { scale: 1.5 }));
  // The dash keeps 10 units from each row. If the first row is 100 wide, it runs from 110 to 134,
  // and the second row starts at 144.
  const gap = 44;
  const svg = `${first!.svg}<path d="M${first!.width + 10} 17 H${first!.width + gap - 10}" stroke="#fff0b0" stroke-width="6" stroke-linecap="round"/>${at(first!.width + gap, 0, last!.svg)}`;
  return { svg, width: first!.width + gap + last!.width, height: first!.height };
}

export const resources: Resources = {
  zhaomu_hall_jpg: scene(scenes.crystal, 6),
  zhaomu_result_jpg: summonHall(),
  zhaomu_square_jpg: scene(scenes.dusk, 9),
  ui_di_xshd_xianshizhaomu_jpg: scene(scenes.temple, 12),
  wishing_night_jpg: scene(scenes.lanterns, 4),
};

export const sheets: Sheets = {
  recruitment_png: {
    ui_text_banner_putongzhaomu_png: roundEmblem("ticket", "#3d7fd0"),
    ui_text_banner_gaojizhaomu_png: roundEmblem("crown", "#e0862a"),
    ui_text_banner_youqingzhaomu_png: roundEmblem("heart", "#e0559a"),
    ui_text_1dao5xing_png: starRange(1, 5),
    ui_text_2dao5xing_png: starRange(2, 5),
    ui_text_3dao5xing_png: starRange(3, 5),
    ui_1_huodeyingxiong_di_001_png: nameBanner("#b8322c"),
    ui_1_huodeyingxiong_di_002_png: nameBanner("#b8701c"),
    ui_1_huodeyingxiong_di_003_png: nameBanner("#7038b0"),
  },
};
