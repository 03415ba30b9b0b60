/*
 * Lays out the cores of a weapon as a full screen and a dialog. CoreView arranges three selectable
 * cores around a fourth and compares a present and a next state in the panel below. CoreInfoView
 * makes a similar comparison with two columns of attributes. In both, the "yes" page of `full`
 * hides the costs, the hint and the button, but leaves the comparison in place.
 */
import { column, row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  labelComponent,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, footButton, screenFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * `strong` comes last, so its values win if it also sets an outline.
 */
const clear = { outline: "#0b1220", outlineWidth: 3, ...strong } as const;
const low = { stick: "bottom" } as const;

/** One of the three cores. */
export const CoreItem = buttonComponent({
  size: [180, 168],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    glow: image("GodWeapon/coreGlow", [18, -8, 144, 144]),
    icon: loader([34, 8, 112, 112]),
    title: text([0, 126, 180, 34], {
      size: "label",
      color: "#ffffff",
      align: "center",
      fit: "shrink",
      ...clear,
    }),
    imgRed: image("common/redDot", [132, 0, 26, 28], { visible: false }),
  },
  show: { glow: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/** A line of text about a core. */
export const CoreTextItem = labelComponent({
  size: [230, 36],
  passive: true,
  children: {
    title: text([0, 0, 230, 36], { size: "label", align: "center", fit: "shrink", stick: "width", ...clear }),
  },
});

/** The core in the middle of the others. */
export const BetaCore = buttonComponent({
  size: [150, 170],
  children: {
    title: text([0, 132, 150, 32], {
      text: "贝塔核源",
      size: "label",
      color: "#e2c6ff",
      align: "center",
      ...clear,
    }),
    imgRed: image("common/redDot", [112, 8, 26, 28], { visible: false }),
  },
});

/**
 * These names serve both as the pages of the `type` controller in CoreView and as the tab page of
 * each core. Their order also pairs them with the numbered icons, so reordering them gives a core
 * another picture.
 */
const kinds = ["attack", "hp", "defence"] as const;
/**
 * The index counts from 0 but the icons from 1. Index 2 gives the icon ending in "_3_png" and the
 * page "defence".
 */
const core = (index: number, x: number, y: number) =>
  button("GodWeapon/CoreItem", [x, y, 180, 168], {
    icon: `ui_icon_cjwq_heyuan_${index + 1}_png`,
    tab: ["type", kinds[index]!],
    ...low,
  });
/**
 * The title of CoreTextItem sticks to the width, so a box may differ from its design width of 230,
 * as the boxes of 212 and 252 below do.
 */
const line = (box: Box) => part("GodWeapon/CoreTextItem", box, low);
/**
 * The outer cells are (568 - 56 - 8) / 2 = 252 wide. The skipped middle runs from 292 to 348 and
 * leaves room for the arrow at x 296.
 */
const [present, , next] = row([36, 790, 568, 100], ["*", 56, "*"], 4);
/**
 * Two rows of 47 with a gap of 6 fill the height of 100. Their common centre is at y 840, which is
 * also the centre of the arrow that starts at 816.
 */
const [presentLevel, presentValue] = column(present!, ["*", "*"], 6);
const [nextLevel, nextValue] = column(next!, ["*", "*"], 6);

/**
 * No entry in `show` depends on `type`, so the three cores share one panel and selecting another
 * core swaps no children there. In that panel text4 and text6 form the left column, text5 and
 * text7 the right one.
 */
export const CoreView = component({
  size: [640, 1136],
  controllers: { type: kinds, full: ["no", "yes"] },
  children: {
    frame: screenFrame("武器核源", "cores"),
    coreMC: holder([320, 370, 0, 0], { scale: 1.25, ...low }),
    item1: core(0, 230, 96),
    item2: core(1, 26, 420),
    item3: core(2, 434, 420),
    text1: line([205, 256, 230, 36]),
    text2: line([10, 580, 212, 36]),
    text3: line([418, 580, 212, 36]),
    betaMC: holder([320, 378, 0, 0], low),
    betaLoder: button("GodWeapon/BetaCore", [245, 308, 150, 170], low),

    panel: image("common/panel", [18, 654, 604, 376], low),
    secondCoreLoder: loader([42, 672, 84, 84], low),
    coreName: text([142, 690, 300, 46], { size: "button", ...low, ...strong }),
    line: image("common/barGold", [36, 770, 568, 4], low),
    text4: line(presentLevel!),
    text6: line(presentValue!),
    arrow: image("GodWeapon/arrow", [296, 816, 48, 48], low),
    text5: line(nextLevel!),
    text7: line(nextValue!),
    breakText: text([50, 920, 540, 80], {
      text: "三种核源都到达瓶颈后，才能一起突破",
      size: "name",
      color: "#ffb07a",
      align: "center",
      ...low,
      ...strong,
    }),
    resourceGroup: group(),
    resourceItem: part("common/CostLabel", [140, 940, 170, 40], { group: "resourceGroup", ...low }),
    expItem: part("common/CostLabel", [350, 940, 170, 40], { group: "resourceGroup", ...low }),
    levelUpBtn: footButton("升级"),
  },
  show: {
    resourceItem: { full: ["no"] },
    expItem: { full: ["no"] },
    breakText: { full: ["no"] },
    levelUpBtn: { full: ["no"] },
  },
});

/** Four attributes below one another. */
function attributes<Name extends string>(name: Name, x: number, color: string) {
  // Index 0 to 3 gives y 168, 214, 260 and 306. The last line ends at 346, within the hollow plate
  // that ends at 364.
  const line = (index: number) =>
    text([x, 168 + 46 * index, 216, 40], { size: "label", color, align: "center", fit: "shrink", ...strong });
  // For the name "text" this is the union "text1" to "text4", so the view that spreads the result
  // knows each child by its exact name.
  type Names = `${Name}${1 | 2 | 3 | 4}`;
  // The number counts from 1 for the name and the index from 0 for the position, so "text1" lands
  // on the first line.
  const lines = [1, 2, 3, 4].map((number, index) => [`${name}${number}`, line(index)]);
  return Object.fromEntries(lines) as Record<Names, ReturnType<typeof line>>;
}

/**
 * The columns at x 44 and 300 are 216 wide and leave 44 units at either side of the dialog. The
 * level texts use the same two columns, so they must move together with the attributes below them.
 */
export const CoreInfoView = component({
  size: [560, 590],
  controllers: { full: ["no", "yes"] },
  children: {
    frame: dialogFrame([560, 590], "贝塔核源"),
    hollow: image("common/hollow", [28, 96, 504, 268]),
    levelText: text([44, 108, 216, 50], {
      text: "{value=0}阶",
      variables: true,
      size: "button",
      color: "#e2c6ff",
      align: "center",
      ...strong,
    }),
    nextLevelText: text([300, 108, 216, 50], {
      size: "button",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    arrow: image("GodWeapon/arrow", [256, 206, 48, 48]),
    ...attributes("text", 44, "#cfe0ff"),
    ...attributes("nextText", 300, "#ffffff"),
    breakText: text([40, 384, 480, 60], { size: "name", color: "#ffb07a", align: "center", ...strong }),
    resourceGroup: group(),
    resourceItem: part("common/CostLabel", [210, 394, 160, 40], { group: "resourceGroup" }),
    levelUpBtn: button("common/GoldButton", [170, 470, 220, 76], { title: "突破" }),
  },
  show: {
    resourceItem: { full: ["no"] },
    breakText: { full: ["no"] },
    levelUpBtn: { full: ["no"] },
  },
});
