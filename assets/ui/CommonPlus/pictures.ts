/*
 * Builds the pictures of this group and the clips that play them. A clip holds only the names of
 * its frames, so each picture must be exported under exactly the name that its clip lists. The
 * running lights and rays are drawn in white and get their colour in `clips`, which lets three
 * item effects share one set of pictures.
 */
import { gold, qualityColors } from "#assets/art/colors.ts";
import { runningLight, turningRays } from "#assets/art/lights.ts";
import { around, circle, path, starPath } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";
import type { StarKind } from "#assets/art/stars.ts";
import type { ClipSource } from "#engine/FrameClip.ts";
import { podium } from "./podium.ts";
import { starRow } from "../common/starRow.ts";

const cellLight = runningLight("cellLight", { width: 116, height: 116, margin: 9, round: 12 }, 12);
/**
 * The straight part of the short sides is 36 - 2 * (5 + 13) = 0, so the ends are half circles. A
 * lower picture would need a smaller margin or radius.
 */
const buttonLight = runningLight("buttonLight", { width: 90, height: 36, margin: 5, round: 13 }, 10);
const signLight = runningLight("signLight", { width: 64, height: 66, margin: 4, round: 16 }, 10);
/**
 * Each step turns the eight rays by 45 / 6 = 7.5 degrees. After six steps each ray is where the
 * next one began, so the clip repeats without a jump.
 */
const signRays = turningRays("signRays", 84, 6);

/** Stars that light up one after the other and then pause. */
function shiningStars(
  name: string,
  count: number,
  kind: StarKind,
  scale = 1,
): { pictures: Pictures; clip: ClipSource } {
  const still = `${name}Still`;
  const pictures: Pictures = { [still]: starRow(count, kind, { scale }) };
  const frames: string[] = [];
  for (let index = 0; index < count; index++) {
    // A faint picture, then a bright one. With the faint one repeated below, each star takes three
    // frames but only two pictures.
    for (const [step, shine] of [0.45, 0.95].entries()) {
      const frame = `${name}${index}${step}`;
      pictures[frame] = starRow(count, kind, { scale, shining: index, shine });
      frames.push(frame);
    }
    frames.push(`${name}${index}0`);
  }
  // The pause comes first. Two stars give 40 still frames and 6 shining ones, from 5 pictures.
  return { pictures, clip: { rate: 12, frames: [...Array<string>(40).fill(still), ...frames] } };
}

/**
 * The order counts, because `clips` numbers the rows by their index: the row with three stars
 * becomes `StarMovie3`.
 */
const stars = [1, 2, 3, 4].map((count) => shiningStars(`stars${count}`, count, "purple"));
const crownStar = shiningStars("crownStar", 1, "crown", 1.5);

/** The flash when a cell appears. */
function flash(): Picture {
  const svg = `<defs>${around("f", [0.5, 0.5, 0.5], [0, "#fff", 0.95], [0.3, gold.edge, 0.7], [1, gold.light, 0])}</defs>${circle(64, 64, 62, "url(#f)")}${path(starPath(64, 64, 62, 7, 4), "#fff", 'opacity=".9"')}`;
  return { svg, width: 128, height: 128 };
}

export const pictures: Pictures = {
  ...cellLight.pictures,
  ...buttonLight.pictures,
  ...signLight.pictures,
  ...signRays.pictures,
  ...Object.assign({}, ...stars.map((row) => row.pictures)),
  ...crownStar.pictures,
  flash: flash(),
  podium,
  vacant: sign("help", "#9fb4d6", 4),
};

/** These clips repeat forever unless the game stops them. */
export const clips: Record<string, ClipSource> = {
  ItemEffect1: { ...cellLight.clip, color: "#ffd36a" },
  ItemEffect2: { ...cellLight.clip, color: "#ff8a7a" },
  ItemEffect3: { ...cellLight.clip, color: "#ff9ae2" },
  ...Object.fromEntries(stars.map((row, index) => [`StarMovie${index + 1}`, row.clip])),
  StartMovie: crownStar.clip,
  RechargeEffect: { ...buttonLight.clip, color: gold.edge },
  first_btnMovie: { ...signLight.clip, color: gold.edge },
  fourteenWarBreakEffect: { ...signRays.clip, color: qualityColors[4] },
};
