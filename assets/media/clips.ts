import { gold, lighter, qualityColors } from "#assets/art/colors.ts";
import { lonelyLight } from "#assets/art/lights.ts";
import { around, at, circle, path, starPath } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import type { ClipFile } from "#engine/FrameClip.ts";
import type { Resources } from "./resources.ts";

/**
 * Frame animations outside the UI packages, for `Effect`. Each consists of a sheet and a file with the positions of
 * its frames.
 */

const widest = 640;

export interface Frame {
  picture: Picture;
  /** The position of its upper left corner, relative to the origin of the animation. */
  x: number;
  y: number;
}

/** Makes the sheet and the file of an animation from its frames. */
export function clip(name: string, frames: readonly Frame[], rate: number, color?: string): Resources {
  const names = frames.map((_, index) => String(index));
  const file: ClipFile = { pictures: {}, clips: { [name]: { rate, frames: names, color } } };
  const sheet = { svg: "", width: 0, height: 0 };
  // Puts the frames into rows with similar heights.
  let [left, top] = [0, 0];
  for (const index of names.toSorted((a, b) => frames[+b].picture.height - frames[+a].picture.height)) {
    const { picture, x, y } = frames[+index];
    if (left + picture.width > widest) [left, top] = [0, sheet.height];
    file.pictures[index] = [left, top, picture.width, picture.height, -x, -y];
    sheet.svg += at(left, top, picture.svg);
    left += picture.width + 2;
    sheet.width = Math.max(sheet.width, left);
    sheet.height = Math.max(sheet.height, top + picture.height + 2);
  }
  return { [`${name}_json`]: file, [`${name}_png`]: sheet };
}

/**
 * A light that runs around the card of a hero with a high quality. The origin is the middle of the card. It stays
 * outside the frame, so that it is visible. The frames end above the shadow of the card.
 */
const card = { width: 188, height: 239, margin: 10, round: 18 };
const cardLight = Array.from({ length: 24 }, (_, index): Frame => {
  const { picture, x, y } = lonelyLight(card, index / 24);
  return { picture, x: x - card.width / 2 - 1, y: y - card.height / 2 - 1.5 };
});

/** Light that bursts and rises, for a hero that was raised. Screens show it at twice its size. */
const burst = Array.from({ length: 10 }, (_, index): Frame => {
  const time = index / 9;
  const fade = 1 - time ** 2;
  const sparks = Array.from({ length: 7 }, (_spark, spark) => {
    const x = 6 + spark * 6.3 + Math.sin(spark * 2.4) * 2;
    return path(starPath(x, 56 - time * (26 + ((spark * 17) % 26)), 3.6 * fade, 1, 4), "#fff");
  });
  const svg = `<defs>${around("u", [0.5, 0.5, 0.5], [0, "#fff", 0.9], [0.45, gold.light, 0.55], [1, gold.light, 0])}</defs><g opacity="${fade.toFixed(2)}">${circle(25, 36, 8 + 16 * time, "url(#u)")}${sparks.join("")}</g>`;
  return { picture: { svg, width: 50, height: 60 }, x: 0, y: 0 };
});

/** A light that runs around a round sign beside a hero. The origin is the middle of the sign. */
const sign = { width: 64, height: 66, margin: 6, round: 16 };
const signLight = Array.from({ length: 20 }, (_, index): Frame => {
  const { picture, x, y } = lonelyLight(sign, index / 20);
  return { picture, x: x - sign.width / 2, y: y - sign.height / 2 };
});

const roundedBox = (x: number, y: number, width: number, height: number, round: number) =>
  `M${x + round} ${y}h${width - 2 * round}a${round} ${round} 0 0 1 ${round} ${round}v${height - 2 * round}a${round} ${round} 0 0 1 ${-round} ${round}h${2 * round - width}a${round} ${round} 0 0 1 ${-round} ${-round}v${2 * round - height}a${round} ${round} 0 0 1 ${round} ${-round}z`;

/** A pulsating light around the card of one of the best heroes. It does not cover the face. */
const glow = Array.from({ length: 16 }, (_, index): Frame => {
  const strength = 0.55 + 0.45 * Math.sin((Math.PI * 2 * index) / 16);
  const edges = Array.from({ length: 13 }, (_, ring) => {
    const reach = 2 * (ring + 1);
    return path(
      `${roundedBox(30 - reach, 28 - reach, 160 + 2 * reach, 211 + 2 * reach, 14 + reach)}${roundedBox(32, 30, 156, 207, 13)}`,
      "#fff",
      `fill-rule="evenodd" opacity="${(0.07 * strength).toFixed(3)}"`,
    );
  });
  return { picture: { svg: edges.join(""), width: 220, height: 268 }, x: -110, y: -134 };
});

export const resources: Resources = {
  ...clip("hero_eff_3", cardLight, 16, lighter(qualityColors[3]!, 0.45)),
  ...clip("hero_eff_4", cardLight, 16, lighter(qualityColors[4]!, 0.45)),
  ...clip("hero_eff_5", cardLight, 16, "#ff8a7a"),
  ...clip("hero_eff_6", cardLight, 16, "#ff9ae2"),
  ...clip("flop_card_eff", glow, 14, gold.light),
  ...clip("uiEff_shengji", burst, 20),
  ...clip("ui_jiban", signLight, 16, gold.light),
};
