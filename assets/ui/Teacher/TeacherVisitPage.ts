/*
 * Lays out the training window of the instructors: a frame with two tabs, and a page where eight
 * portraits surround a visit button. A table of grid cells gives the portraits their order, `at`
 * turns cells into pixels, and the free middle cell takes the button and its timer. Controller
 * pages decide what is seen: `activited` swaps a portrait's level and heart for the text of an
 * unknown instructor, `cSelect` swaps its card, and `cTime` picks the text below the button. The
 * light of a portrait rests at alpha 0, so it is unseen until a transition runs.
 */
import { button, buttonComponent, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { Child, View } from "#kit/layout/layout.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/**
 * The two titles belong together with the 2 given to `ArmyFrame` and the pages "0" and "1" of
 * `ArmyView`. A third tab needs a change in all three places.
 */
export const ArmyTabs = tabStrip(["军魂", "教官"], { tabWidth: 150 });
/**
 * The strip is named by text, folder and export, so `ArmyTabs` cannot be renamed alone.
 */
export const ArmyFrame = tabbedFrame("Teacher/ArmyTabs", 2, "training");

/** The window with the pages for the army souls and the instructors. */
export const ArmyView = component({
  size: [640, 1136],
  controllers: { page: ["0", "1"] },
  children: {
    frame: part<typeof ArmyFrame>("Teacher/ArmyFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "训练营" } },
    }),
  },
});

/**
 * These numbers size the portrait and also set the steps of the grid. Three columns take 3 * 196 +
 * 2 * 8 = 604, which fills the page width of 640 with 18 left on each side.
 */
const [width, height] = [196, 264];

/** An instructor's portrait. It is a dark shape until the instructor has come. */
export const TeacherVisitItem = buttonComponent({
  size: [width, height],
  controllers: { activited: ["no", "yes"], cSelect: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, width, height]),
    cardGold: image("common/cardGold", [0, 0, width, height]),
    icon: loader([20, 12, 156, 156], { sizing: "fit" }),
    lblName: text([6, 170, width - 12, 36], { size: "name", align: "center", fit: "shrink", ...strong }),
    lblLevel: text([14, 208, 82, 36], {
      text: "{value=1}级",
      variables: true,
      size: "label",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    heart: image("Teacher/heart", [104, 212, 28, 28]),
    lblHeart: text([136, 208, 54, 36], { size: "label", color: "#ffb3bd", ...strong }),
    unknownTxt: text([6, 208, width - 12, 36], {
      text: "尚未结识",
      size: "label",
      color: "#7f93b8",
      align: "center",
      ...strong,
    }),
    light: image("Teacher/light", [0, 0, width, height - 4], { alpha: 0 }),
    imgRed: image("common/redDot", [width - 22, -6, 26, 28], { visible: false }),
  },
  show: {
    card: { cSelect: ["no"] },
    cardGold: { cSelect: ["yes"] },
    lblLevel: { activited: ["yes"] },
    heart: { activited: ["yes"] },
    lblHeart: { activited: ["yes"] },
    unknownTxt: { activited: ["no"] },
  },
  transitions: {
    slide: [{ child: "light", for: 420, from: { alpha: 1 }, to: { alpha: 0 }, ease: "quadIn" }],
    select: [{ child: "light", for: 180, from: { alpha: 1 }, to: { alpha: 0.1 }, again: 3, mirrored: true }],
  },
});

/** The places around the middle, in the order in which the light passes them. */
const ring = [
  [0, 0],
  [1, 0],
  [2, 0],
  [2, 1],
  [2, 2],
  [1, 2],
  [0, 2],
  [0, 1],
] as const;
/**
 * The first row starts at 136 because `gainTxt` reaches down to 80 + 50 = 130.
 */
const [left, top, gap] = [18, 136, 8];
/**
 * Columns and rows count from 0. Column 2 in row 1 gives 18 + 2 * 204 = 426 and 136 + 272 = 408.
 */
const at = (column: number, row: number) =>
  [left + column * (width + gap), top + row * (height + gap)] as const;

type Item = Child<View<typeof TeacherVisitItem>>;
/**
 * `Object.fromEntries` loses the exact key names, so the cast restores visit0 to visit7. The
 * compiler does not compare the cast with `ring`, so a place added there must be added to the
 * union too. The index follows the ring, not the rows: visit3 is at the right of the middle row
 * and visit7 at its left.
 */
const portraits = Object.fromEntries(
  ring.map(([column, row], index) => [
    `visit${index}`,
    part<typeof TeacherVisitItem>("Teacher/TeacherVisitItem", [...at(column, row), width, height]),
  ]),
) as Record<`visit${0 | 1 | 2 | 3 | 4 | 5 | 6 | 7}`, Item>;

/**
 * `ring` leaves out cell (1, 1), so the area from 222, 408 is free. The button and its texts are
 * placed relative to this corner and move along when the grid changes.
 */
const [middleX, middleY] = at(1, 1);

/**
 * `lblRefreshTime` and `fullTxt` start at the same point, so they must stay on different pages of
 * `cTime`.
 */
export const TeacherVisitPage = component({
  size: [640, 1136],
  passive: true,
  controllers: { cTime: ["full", "waiting"] },
  children: {
    gainTxt: text([18, 80, 604, 50], {
      text: "拜访得研习券，研习升天赋，英雄在战斗中更强",
      size: "name",
      color: "#cfe0ff",
      align: "center",
      ...strong,
    }),
    ...portraits,
    visitTxt: text([middleX, middleY + 34, width, 40], {
      text: "拜访教官",
      size: "button",
      align: "center",
      ...strong,
    }),
    btnVisit: button("common/GoldButton", [middleX + 8, middleY + 84, width - 16, 80]),
    redVistit: image("common/redDot", [middleX + width - 26, middleY + 76, 26, 28], { visible: false }),
    lblRefreshTime: text([middleX, middleY + 176, width, 60], {
      text: "{value=00:00:00}后\n恢复1次",
      variables: true,
      size: "label",
      color: "#9fb4d6",
      align: "center",
      lineSpacing: 4,
      ...strong,
    }),
    fullTxt: text([middleX, middleY + 176, width, 40], {
      text: "次数已满",
      size: "label",
      color: "#3ecf8e",
      align: "center",
      ...strong,
    }),
  },
  show: { lblRefreshTime: { cTime: ["waiting"] }, fullTxt: { cTime: ["full"] } },
});
