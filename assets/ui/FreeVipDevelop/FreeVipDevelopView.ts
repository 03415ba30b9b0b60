/*
 * Lays out the screen for the VIP level: the level with its progress bar, a table of privileges, a
 * grid of attributes, and the buttons that raise the level. The two lists build their rows from
 * the components declared first. The highest level is a page of the `isMax` controller, which
 * swaps the cost and both buttons for one text. Privilege rows have an `isMax` of their own, so
 * the screen and its rows are switched separately. From the attributes down, the parts stick to
 * the bottom, while those above keep their place.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import { screenFrame, type TitleBar } from "../common/frames.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/**
 * Base style of the hints. It is spread first, so a hint can override a key after it, as
 * `costHint` does with `align`.
 */
const quiet = { ...strong, size: "label", color: "#9fb4d6", align: "center" } as const;

/**
 * Height of a privilege row; the plate and the text boxes use it too, so that the texts centre on
 * the same line.
 */
const high = 56;
/** The columns of the privileges: the name at the left, then the values of the present and of the next level. */
const columns = { now: [318, 0, 118, high], next: [456, 0, 134, high] } as const;

/**
 * For a new privilege `curTxt` moves from 318 to 456 and turns green, so it carries the value of
 * the next level there. `nextTxt` is hidden in that state, because both would land on the same
 * spot. The name shifts from 18 to 46 to clear the mark, which ends at 16 + 26 = 42. The headings
 * on the screen repeat these columns with the list's offset of 18 (336 and 474), so they must move
 * together.
 */
export const FreeVipPrivilege = component({
  size: [604, high],
  passive: true,
  controllers: { isNew: ["no", "yes"], isBg: ["no", "yes"], isMax: ["no", "yes"] },
  children: {
    plate: image("common/hollow", [0, 0, 604, high]),
    newTxt: text([16, 0, 26, high], { ...strong, text: "新", size: "name", color: "#5fe0a4" }),
    decTxt: text([18, 0, 292, high], { ...strong, size: "name", fit: "shrink" }),
    curTxt: text([...columns.now], { ...strong, size: "name", align: "center", fit: "shrink" }),
    arrow: image("common/next", [432, 16, 24, 24]),
    none: text([...columns.now], { ...strong, text: "-", size: "name", align: "center" }),
    nextTxt: text([...columns.next], {
      ...strong,
      size: "name",
      color: "#5fe0a4",
      align: "center",
      fit: "shrink",
    }),
  },
  show: {
    plate: { isBg: ["yes"] },
    newTxt: { isNew: ["yes"] },
    // A new privilege has no present value, only that of the next level.
    none: { isNew: ["yes"] },
    nextTxt: { isNew: ["no"] },
  },
  pages: {
    isNew: { yes: { decTxt: { x: 46 }, curTxt: { x: columns.next[0], color: "#5fe0a4" } } },
    isMax: { yes: { nextTxt: { color: "#ffd36a" } } },
  },
});

/**
 * The size fits the grid exactly: 3 × 196 + 2 × 8 = 604 across, and 2 × 42 + 8 = 92 down. The grid
 * does not scroll, so it has room for six attributes.
 */
export const FreeVipAttribute = component({
  size: [196, 42],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 196, 42]),
    attrNameTxt: text([12, 0, 90, 41], { ...strong, size: "note", color: "#b9cbe8", fit: "shrink" }),
    attrTxt: text([96, 0, 90, 41], {
      ...strong,
      size: "label",
      color: "#5fe0a4",
      align: "right",
      fit: "shrink",
    }),
  },
});

/**
 * Two equal buttons: (604 − 16) / 2 = 294 each, the first from 18, the second from 328. `maxTxt`
 * fills the box of both.
 */
const [step, all] = row([18, 948, 604, 76], ["*", "*"], 16);
/**
 * The title goes into the nested `title` child. Without `stick` the bar stays where it is, as the
 * upper one does.
 */
const titleBar = (y: number, title: string, stick?: "bottom") =>
  part<typeof TitleBar>("common/TitleBar", [18, y, 300, 44], { inside: { title: { text: title } }, stick });

/** The VIP level that the player reaches with stars, its privileges, and the way to the next level. */
export const FreeVipDevelopView = component({
  size: [640, 1136],
  controllers: { isMax: ["no", "yes"] },
  children: {
    frame: screenFrame("荣耀之星", "freeVip"),
    mcGraph: holder([320, 206, 0, 0], { touchable: false }),
    vipTxt: text([270, 170, 100, 72], {
      ...strong,
      size: 50,
      color: "#ffe6a3",
      outline: "#2a1852",
      align: "center",
      fit: "shrink",
      pivot: [0.5, 0.5],
    }),
    btnTips: button("common/HelpButton", [556, 96, 60, 62]),
    expPro: part<typeof GoldBar>("common/GoldBar", [110, 312, 420, 32]),
    rightsTitle: titleBar(366, "特权"),
    nowHint: text([336, 370, 118, 40], { ...quiet, text: "当前" }),
    nextHint: text([474, 370, 134, 40], { ...quiet, text: "下一级" }),
    privilegeList: list([18, 414, 604, 302], {
      item: "FreeVipDevelop/FreeVipPrivilege",
      gap: [0, 6],
      select: "none",
      scroll: "none",
    }),
    attributesTitle: titleBar(730, "全体英雄加成", "bottom"),
    attrList: list([18, 778, 604, 92], {
      item: "FreeVipDevelop/FreeVipAttribute",
      free: "common/freeCell",
      flow: "grid",
      columns: 3,
      gap: [8, 8],
      scroll: "none",
      select: "none",
      stick: "bottom",
    }),
    attrHint: text([18, 778, 604, 92], {
      ...quiet,
      text: "升级后，全体英雄都会变强",
      stick: "bottom",
    }),
    costHint: text([150, 892, 180, 40], {
      ...quiet,
      text: "每次升级消耗",
      align: "right",
      stick: "bottom",
    }),
    costLabel: part<typeof CostLabel>("common/CostLabel", [342, 892, 160, 40], { stick: "bottom" }),
    btnUp: button("common/BlueButton", step, { title: "升级", stick: "bottom" }),
    btnOnerKeyUp: button("common/GoldButton", all, { title: "一键升级", stick: "bottom" }),
    maxTxt: text([18, 948, 604, 76], {
      ...strong,
      text: "已满级",
      size: "title",
      color: "#ffd36a",
      align: "center",
      stick: "bottom",
    }),
  },
  pages: { isMax: { yes: { nextHint: { text: "最高" } } } },
  show: {
    costHint: { isMax: ["no"] },
    costLabel: { isMax: ["no"] },
    btnUp: { isMax: ["no"] },
    btnOnerKeyUp: { isMax: ["no"] },
    maxTxt: { isMax: ["yes"] },
  },
});
