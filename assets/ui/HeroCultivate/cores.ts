/*
 * Lays out a dialog that feeds spare cores into another one and a smaller dialog that picks an
 * amount, along with the cells and rows their lists repeat. The layouts carry no behaviour: window
 * code fills the lists, sets the text variables and switches the controller pages. Lists name
 * their items by path, such as HeroCultivate/FeedCell, which matches folder and exported constant,
 * so renaming an export means changing those strings too.
 */
import { buttonComponent, button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { BlueBar } from "../common/values.ts";
import type { CountInput } from "../ItemTipsView/uses.ts";
import { strong } from "../common/looks.ts";
import { inFights } from "./gems.ts";

/** The dialogs in which the player raises the core of a hero. */

const framed = (width: number, height: number, title: string) => dialogFrame([width, height], title);

/** A core that can be used up to raise another one. */
export const FeedCell = buttonComponent({
  size: [104, 104],
  controllers: { selected: ["no", "yes"] },
  children: {
    frame: part<typeof ItemCell>("common/ItemCell", [0, 0, 104, 104]),
    chosen: image("common/chosen", [-7, -7, 118, 118]),
  },
  show: { chosen: { selected: ["yes"] } },
});

/**
 * The type controller swaps list and empty on the same hollow, so window code must set it whenever
 * the number of cores drops to zero or rises again. Four cells fit across: 4 * 104 + 3 * 20 + 2 *
 * 20 = 516 of 524. The text expTxt lies over the bar and needs its own value and max; until they
 * are set it reads 0/0.
 */
export const ShipinUpgradeView = component({
  size: [580, 780],
  tallAs: ["list", "empty"],
  controllers: { type: ["some", "none"] },
  children: {
    frame: framed(580, 780, "核芯升级"),
    icon1: part<typeof ItemCell>("common/ItemCell", [116, 94, 104, 104]),
    arrow: image("common/arrow", [266, 122, 48, 48]),
    icon2: part<typeof ItemCell>("common/ItemCell", [360, 94, 104, 104]),
    name1: text([58, 202, 220, 30], { size: "label", align: "center", ...strong, fit: "shrink" }),
    name2: text([302, 202, 220, 30], { size: "label", align: "center", ...strong, fit: "shrink" }),
    bar: part<typeof BlueBar>("common/BlueBar", [90, 244, 400, 30]),
    expTxt: text([90, 243, 400, 30], {
      text: "{value=0}/{max=0}",
      variables: true,
      size: "label",
      outline: "#0b1220",
      align: "center",
      ...strong,
    }),
    hint: inFights([40, 280, 500, 26]),
    hollow: image("common/hollow", [28, 310, 524, 350]),
    list: list([28, 310, 524, 350], {
      item: "HeroCultivate/FeedCell",
      free: "common/freeCell",
      flow: "grid",
      columns: 4,
      gap: [20, 18],
      margin: [24, 20, 20, 20],
    }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [10, 320, 560, 330], {
      icon: "HeroCultivate/noCore",
      title: "没有可以消耗的核芯，出门探索找找看",
      scale: 0.86,
      inside: { btnGoto: { text: "前往探索" } },
    }),
    btnUp: button("common/GoldButton", [170, 676, 240, 76], { title: "升级" }),
  },
  show: { list: { type: ["some"] }, empty: { type: ["none"] } },
});

/**
 * The width of 440 equals that of the list in ShipinUpGradeCountTips. Both texts keep 18 from
 * their side of the plate, as 222 + 200 = 422.
 */
export const CoreAttribute = component({
  size: [440, 44],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 440, 44]),
    attr: text([18, 0, 200, 43], { size: "label", color: "#9fb4d6", valign: "middle" }),
    attrValue: text([222, 0, 200, 43], { size: "label", align: "right", ...strong }),
  },
});

/**
 * The list has scrolling off and holds exactly two rows: 2 * 44 + 10 = 98. A third would need 152,
 * so list, count and button would have to move down. The number inside count takes no touches.
 */
export const ShipinUpGradeCountTips = component({
  size: [560, 530],
  children: {
    frame: framed(560, 530, "选择数量"),
    icon: part<typeof ItemCell>("common/ItemCell", [228, 92, 104, 104]),
    nameTxt: text([60, 202, 440, 36], { size: "heading", align: "center", ...strong }),
    list: list([60, 246, 440, 98], {
      item: "HeroCultivate/CoreAttribute",
      gap: [0, 10],
      scroll: "none",
      select: "none",
    }),
    count: part<typeof CountInput>("ItemTipsView/CountInput", [38, 356, 484, 64], {
      inside: { count: { touchable: false } },
    }),
    btnSure: button("common/GoldButton", [170, 434, 220, 72], { title: "确定" }),
  },
});
