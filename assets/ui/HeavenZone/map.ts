/*
 * Draws the map of a chapter: the landscape, the trail and ten stage buttons along it. The
 * positions come from `paths`, from which the trail pictures are drawn too, so stones and trail
 * stay together. The stages are first laid out for formation 0; the other pages of `c1` then
 * change their x and y and show another trail.
 */
import { buttonComponent, component, image, loader, part, shape, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { Box } from "#kit/layout/source.ts";
import { placeAir } from "../common/frames.ts";
import { mapSize, paths } from "./paths.ts";

/**
 * Centred in the width of 92, so the middle of the stone is at (46, 40). `placeOf` subtracts
 * exactly these numbers; moving the stone here means changing them there.
 */
const stone: Box = [6, 0, 80, 80];
/**
 * Gives x = 10, 34 and 58 for the indexes 0 to 2. A won star gets the same box as its empty one
 * and, being a later child, covers it.
 */
const starAt = (index: number): Box => [10 + 24 * index, 68, 26, 26];

/** A stage on the map, with the stars that the player has won there. */
export const StageItem = buttonComponent({
  size: [92, 96],
  controllers: { c1: ["won", "locked", "now"], star: ["0", "1", "2", "3"] },
  children: {
    halo: image("HeavenZone/halo", [-14, -20, 120, 120]),
    won: image("HeavenZone/stageWon", stone),
    locked: image("HeavenZone/stageLocked", stone),
    now: image("HeavenZone/stageNow", stone),
    n5: text([0, 20, 92, 38], {
      size: "name",
      bold: true,
      outline: "#1a0610",
      outlineWidth: 4,
      align: "center",
      valign: "middle",
    }),
    noStar1: image("HeavenZone/noStar", starAt(0)),
    noStar2: image("HeavenZone/noStar", starAt(1)),
    noStar3: image("HeavenZone/noStar", starAt(2)),
    star1: image("HeavenZone/star", starAt(0)),
    star2: image("HeavenZone/star", starAt(1)),
    star3: image("HeavenZone/star", starAt(2)),
  },
  show: {
    halo: { c1: ["now"] },
    won: { c1: ["won"] },
    locked: { c1: ["locked"] },
    now: { c1: ["now"] },
    noStar1: { c1: ["won", "now"] },
    noStar2: { c1: ["won", "now"] },
    noStar3: { c1: ["won", "now"] },
    star1: { star: ["1", "2", "3"] },
    star2: { star: ["2", "3"] },
    star3: { star: ["3"] },
  },
  transitions: {
    pulse: [swing("halo", 900, { alpha: 0.35 }, { alpha: 1 })],
  },
});

/**
 * The order is the order along the path: the name at index i takes point i. It has to agree with
 * the children of ZoneComView, where n1 is `stage(0)`.
 */
const names = ["n1", "n2", "n3", "n4", "n5", "n6", "n7", "n8", "n9", "n10"] as const;
type Name = (typeof names)[number];

/**
 * Turns a point of the path into the upper left corner of a stage, so that the centre of the stone
 * lies on the point. For formation 0 and index 0, (64, 368) becomes (18, 328).
 */
const placeOf = (formation: number, index: number) => {
  const [x, y] = paths[formation]![index]!;
  return { x: x - 46, y: y - 40 };
};
const stage = (index: number) => {
  const { x, y } = placeOf(0, index);
  return part<typeof StageItem>("HeavenZone/StageItem", [x, y, 92, 96]);
};
/**
 * Contains only x and y, since size and contents stay the same in all formations. The cast
 * restores the exact child names, which `Object.fromEntries` widens to string.
 */
const places = (formation: number) =>
  Object.fromEntries(names.map((name, index) => [name, placeOf(formation, index)])) as Record<
    Name,
    { x: number; y: number }
  >;

/**
 * The landscape behind the map. The picture is as high as the whole screen; only the part around its horizon is
 * visible.
 */
export const ZoneLand = component({
  size: [...mapSize],
  clipped: true,
  passive: true,
  children: {
    land: loader([0, -330, 640, 1330]),
    veil: shape([0, 0, ...mapSize], { color: "#240612", colorAlpha: 0.42, stick: "height" }),
    air: placeAir("blood"),
  },
});

/** The path through the ten stages of a chapter. */
export const ZoneComView = component({
  size: [...mapSize],
  passive: true,
  controllers: { c1: ["0", "1", "2"] },
  children: {
    trail0: image("HeavenZone/trail0", [0, 0, ...mapSize]),
    trail1: image("HeavenZone/trail1", [0, 0, ...mapSize]),
    trail2: image("HeavenZone/trail2", [0, 0, ...mapSize]),
    n1: stage(0),
    n2: stage(1),
    n3: stage(2),
    n4: stage(3),
    n5: stage(4),
    n6: stage(5),
    n7: stage(6),
    n8: stage(7),
    n9: stage(8),
    n10: stage(9),
  },
  show: { trail0: { c1: ["0"] }, trail1: { c1: ["1"] }, trail2: { c1: ["2"] } },
  pages: { c1: { "1": places(1), "2": places(2) } },
});
