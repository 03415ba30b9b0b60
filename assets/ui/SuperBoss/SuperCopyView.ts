/*
 * Lays out the screen on which the player picks a stage, a difficulty and looks at his heroes. The
 * map lies between the landscape and the controls and holds two layers of equal size, one for the
 * route and one for the stages. Two controllers unfold the extras: showHero opens the panel with
 * the hero list, and showDiff opens two more difficulty buttons above the one that stays visible.
 * A stage centres its stars through pages computed from the number of stars.
 */
import {
  button,
  buttonComponent,
  component,
  image,
  list,
  loader,
  part,
  shape,
  text,
} from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { Box } from "#kit/layout/source.ts";
import type { HeroCell } from "../common/cells.ts";
import { cornerHelp, headTop } from "../common/frames.ts";
import { actionPoints, strong } from "./SuperBossView.ts";

/**
 * Places a star in a centred row. At x 61 a star of 28 pixels sits in the middle of the 150 wide
 * stage, and the others spread evenly from there: three stars start at 33, 61 and 89, two at 47
 * and 75, and a single one at 61.
 */
const starAt = (index: number, count: number): Box => [61 + 28 * (index - (count - 1) / 2), 80, 28, 28];
/**
 * These indices must match the children star0 to star2 and noStar0 to noStar2, whose names are
 * built from them.
 */
const stars = [0, 1, 2] as const;
/**
 * Makes the page for a row of count stars. The page names of the controller are one lower than the
 * count, so page "0" uses starsOf(1). All three places get a position, even those beyond the
 * count. The show rules hide the spare empty stars, while the filled ones have no rule there and
 * are only moved.
 */
const starsOf = (count: number) =>
  Object.fromEntries(
    stars.flatMap((index) => {
      // Only the position changes between pages. The size stays as the child declares it.
      const [x, y] = starAt(index, count);
      // A filled star lies exactly over its empty one, so both must move together. With two stars,
      // star0 and noStar0 both go to x 47.
      return [`star${index}`, `noStar${index}`].map((name) => [name, { x, y }]);
    }),
  );

/** A stage on its map: the face of the boss, the stars in the chosen difficulty, and the lock. */
export const targetItem = buttonComponent({
  size: [150, 160],
  controllers: { islock: ["open", "locked"], stars: ["0", "1", "2"] },
  children: {
    halo: image("SuperBoss/halo", [-5, -30, 160, 160], { visible: false }),
    rim: image("SuperBoss/rim", [23, -2, 104, 104]),
    rimLocked: image("SuperBoss/rimLocked", [23, -2, 104, 104]),
    icon: loader([33, 8, 84, 84], { sizing: "fit" }),
    lock: image("common/lock", [53, 24, 44, 44]),
    noStar0: image("SuperBoss/noStar", starAt(0, 3)),
    noStar1: image("SuperBoss/noStar", starAt(1, 3)),
    noStar2: image("SuperBoss/noStar", starAt(2, 3)),
    star0: image("SuperBoss/star", starAt(0, 3)),
    star1: image("SuperBoss/star", starAt(1, 3)),
    star2: image("SuperBoss/star", starAt(2, 3)),
    title: text([-20, 106, 190, 30], { ...strong, size: "label", align: "center", fit: "shrink" }),
    openTxt: text([-20, 132, 190, 26], {
      ...strong,
      size: "note",
      color: "#ff9b8a",
      align: "center",
      fit: "shrink",
    }),
  },
  show: {
    rim: { islock: ["open"] },
    rimLocked: { islock: ["locked"] },
    lock: { islock: ["locked"] },
    noStar1: { stars: ["1", "2"] },
    noStar2: { stars: ["2"] },
  },
  pages: {
    stars: { "0": starsOf(1), "1": starsOf(2), "2": starsOf(3) },
    islock: { open: { icon: { alpha: 1 } }, locked: { icon: { alpha: 0.35 } } },
  },
  transitions: {
    life: [swing("halo", 900, { alpha: 0.3 }, { alpha: 0.9 })],
  },
});

/**
 * Both layers fill the same box, so a point on the route and a stage with equal coordinates meet
 * on the screen.
 */
const mapSize: Box = [0, 0, 640, 860];

/** The route through the stages. The player can drag a wide map sideways. */
export const CopyMap = component({
  size: [640, 860],
  scroll: { direction: "horizontal" },
  children: {
    lineItems: part("SuperBoss/CopyLayer", mapSize),
    mapItems: part("SuperBoss/CopyLayer", mapSize),
  },
});
/**
 * It has no children of its own, so lines and stages have to be added while the program runs.
 * CopyMap uses it twice, by its name.
 */
export const CopyLayer = component({ size: [640, 860], passive: true, children: {} });

/** One of the player's best heroes, with the score of his blood weapons. */
export const HeroBloodItem = component({
  size: [330, 94],
  children: {
    plate: image("common/hollow", [0, 2, 330, 88]),
    hero: part<typeof HeroCell>("common/MiddleCell", [8, 6, 82, 82]),
    scoreTxt: text([100, 24, 150, 44], { ...strong, size: "label", fit: "shrink", rich: true }),
    lookBtn: button("common/BlueButton", [244, 18, 78, 60], {
      title: "查看",
      inside: { title: { size: "label" } },
    }),
  },
});

/**
 * The three buttons differ only in height on the screen. All stick to the bottom, so the unfolded
 * ones at 966 and 890 keep their distance to the one at 1046 when the screen is taller.
 */
const difficulty = (y: number) =>
  button("SuperBoss/DifficultyButton", [130, y, 140, 72], { stick: "bottom" });
/**
 * The difficulty appears as a picture, not as a title, so each button needs an icon at run time.
 * The icon is centred across the button, with 30 pixels on both sides.
 */
export const DifficultyButton = buttonComponent({
  size: [140, 72],
  children: {
    plate: image("common/buttonSteel", [0, 0, 140, 72]),
    icon: loader([30, 8, 80, 48]),
  },
});

/** The stages of a map. */
export const SuperCopyView = component({
  size: [640, 1136],
  controllers: { showHero: ["0", "1"], showDiff: ["0", "1"] },
  children: {
    land: loader([0, 0, 640, 1330]),
    veil: shape([0, 0, 640, 1136], { color: "#0b1220", colorAlpha: 0.35, stick: "height" }),
    air: loader([0, 0, 640, 1330], { sizing: "none", align: "left", valign: "top", touchable: false }),
    copyMap: part<typeof CopyMap>("SuperBoss/CopyMap", [0, 182, 640, 860], { stick: "middle" }),
    titleTxt: text([120, headTop, 400, 60], { ...strong, size: "title", align: "center" }),
    helpBtn: cornerHelp(),
    ...actionPoints(18, 82),
    starIcon: image("SuperBoss/star", [506, 94, 36, 36]),
    starTxt: text([546, 92, 82, 40], { ...strong, size: "name", color: "#ffd36a", fit: "shrink" }),
    bloodPlate: image("common/pill", [18, 146, 300, 44]),
    bloodTxt: text([36, 148, 270, 40], { ...strong, size: "label", fit: "shrink", rich: true }),
    bloodBtn: button("common/UnfoldButton", [316, 138, 60, 62]),
    heroPlate: image("common/panel", [18, 200, 366, 588]),
    heroList: list([36, 212, 330, 564], {
      item: "SuperBoss/HeroBloodItem",
      gap: [0, 0],
      scroll: "none",
      select: "none",
    }),
    btnClose: button("common/BackButton", [18, 1046, 96, 72], { stick: "bottom" }),
    diffBtn: difficulty(1046),
    diffBtn0: difficulty(966),
    diffBtn1: difficulty(890),
    herosBtn: button("common/BlueButton", [402, 1046, 220, 72], { title: "佣兵营地", stick: "bottom" }),
  },
  show: {
    heroPlate: { showHero: ["1"] },
    heroList: { showHero: ["1"] },
    diffBtn0: { showDiff: ["1"] },
    diffBtn1: { showDiff: ["1"] },
  },
});
