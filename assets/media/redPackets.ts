/*
 * Draws three pouches in two sizes for a sheet, and a burst of coins that `clip` turns into a pair
 * of data and picture. Each coin's path is a formula of its index and the time, without random
 * numbers, so every build gives the same frames.
 */
import { gold, lighter } from "#assets/art/colors.ts";
import { circle, path, starPath } from "#assets/art/marks.ts";
import { bountyWall, pouch } from "#assets/art/redPackets.ts";
import { clip, type Frame } from "./clips.ts";
import type { Resources, Sheets } from "./resources.ts";

/** The pouches with gold bars, in two sizes. */
const pouches = Object.fromEntries(
  [2, 3, 4].flatMap((quality, index) => [
    [`ui_icon_hongbao_00${index + 1}_hwb_png`, pouch(quality, 0.46)],
    [`ui_icon_hongbao_00${index + 1}_big_hwb_png`, pouch(quality, 1.3)],
  ]),
);
export const sheets: Sheets = { pouches_png: pouches };

/** Coins that fly out of a pouch and fall down. Screens show them at twice their size. */
const side = 200;
const coins = Array.from({ length: 18 }, (_, index): Frame => {
  // Dividing by 17, not 18, makes the last frame reach exactly 1, where the coins have faded out
  // completely.
  const time = index / 17;
  const marks = Array.from({ length: 22 }, (_coin, coin) => {
    const turn = coin * 2.4;
    const speed = 60 + ((coin * 37) % 50);
    const x = side / 2 + Math.cos(turn) * speed * time;
    // Coins rise first and then fall. Without the share of `turn`, they are highest at time 0.37,
    // about 20 above the middle, and end 40 below it.
    const y = side / 2 + Math.sin(turn) * 30 * time - 110 * time + 150 * time ** 2;
    // The changing width makes a coin seem to spin. The minimum of 0.25 below keeps it visible
    // when seen from its edge.
    const turned = Math.abs(Math.cos(turn + time * 9));
    const fade = (1 - time ** 4).toFixed(2);
    const radius = 3.4 + (coin % 3);
    const disc = `<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="${(radius * Math.max(0.25, turned)).toFixed(1)}" ry="${radius}" fill="${coin % 2 ? gold.light : gold.dark}" opacity="${fade}"/>`;
    // Every fifth coin also carries a sparkle, which shrinks to nothing at the end.
    return coin % 5
      ? disc
      : disc + path(starPath(x, y - 8, 3.5 * (1 - time), 1, 4), lighter(gold.light, 0.6));
  });
  return {
    picture: {
      svg: marks.join("") + circle(side / 2, side / 2, 0.1, "#fff"),
      width: side,
      height: side,
    },
    x: -side / 2,
    y: -side / 2,
  };
});
const { xuanshangjinbi_json, xuanshangjinbi_png } = clip("xuanshangjinbi", coins, 22);

export const resources: Resources = {
  ui_di_hongbao_hwb_png: bountyWall(640, 1330),
  ui_di_hongbao_2_hwb_png: bountyWall(560, 300),
  xuanshangjinbi_mc_json: xuanshangjinbi_json!,
  xuanshangjinbi_tex_png: xuanshangjinbi_png!,
};
