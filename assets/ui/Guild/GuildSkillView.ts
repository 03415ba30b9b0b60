/*
 * Lays out the research screen: six skills in the middle, the sums of what they give below, and
 * the next step with its cost at the bottom. The page controller has no show entries, so the same
 * six items and six lines serve all five occupations and have to be filled again when the tab
 * changes. The end controller swaps the next step and its costs for maxTxt, whose box overlaps
 * theirs. It leaves both buttons alone.
 */
import { cells } from "#kit/layout/boxes.ts";
import { button, type Child, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

/**
 * Five tabs of 116 take 580. Their order is that of the pages "0" to "4" in GuildSkillView.
 */
export const SkillTabs = tabStrip(["输出", "控制", "支援", "刺杀", "爆破"], { tabWidth: 116 });
/**
 * The 5 has to match the number of titles in SkillTabs and the number of pages in the view.
 */
export const SkillFrame = tabbedFrame("Guild/SkillTabs", 5, "guild");

/** One of the six skills of a level. It is researched, the next one, or still locked. */
export const GuildSkillItem = component({
  size: [168, 196],
  controllers: { state: ["done", "next", "locked"] },
  children: {
    glow: part("common/Glow", [16, -10, 68, 68], { scale: 2, touchable: false }),
    icon: loader([29, 2, 110, 110]),
    frame: loader([27, 0, 114, 114]),
    plate: image("common/pill", [24, 122, 120, 34]),
    plateNext: image("common/pillGold", [24, 122, 120, 34]),
    level: text([24, 121, 120, 34], { size: "label", bold: true, align: "center", valign: "middle" }),
    attribute: text([0, 160, 168, 28], { size: "label", align: "center", valign: "middle", fit: "shrink" }),
    arrow: image("common/arrow", [126, 40, 38, 38], { rotation: -90 }),
  },
  show: {
    glow: { state: ["next"] },
    plate: { state: ["done", "locked"] },
    plateNext: { state: ["next"] },
  },
  pages: {
    state: {
      done: { icon: { color: "#ffffff" }, attribute: { color: "#7ff0a0" } },
      next: { icon: { color: "#ffffff" }, attribute: { color: "#ffffff" } },
      locked: { icon: { color: "#6a7898" }, attribute: { color: "#9fb4d6" } },
    },
  },
});

/** The texts about the next step and its button stand near the thumb. */
const low = { stick: "bottom" } as const;
/**
 * Six places in three columns make two rows, and 2 x 196 + 20 fills the height of 412. The 196 is
 * the height of GuildSkillItem.
 */
const places = cells([34, 142, 572, 412], 6, 3, 196, 20);
/**
 * Centres the item in its column: in one 178 wide it moves (178 - 168) / 2 = 5 to the right. The
 * names count from 1, unlike the pages, which count from "0".
 */
const skills = places.map(([x, y, width], index): [string, Child] => [
  `skill${index + 1}`,
  part("Guild/GuildSkillItem", [x + (width - 168) / 2, y, 168, 196], { stick: "middle" }),
]);
/**
 * The lines lie on the sums panel, which covers 584 to 764, and begin below its title, which ends
 * at 632. They stick to the bottom like the panel; with another setting they could drift off it.
 */
const lines = cells([52, 640, 536, 108], 6, 2, 34, 4).map((box, index): [string, Child] => [
  `attribute${index + 1}`,
  text(box, { size: "label", rich: true, valign: "middle", ...low }),
]);
/**
 * A repeated name would silently replace the earlier child. The prefixes skill and attribute keep
 * the two groups apart in the view.
 */
const named = (entries: [string, Child][]): Record<string, Child> => Object.fromEntries(entries);

/** The research institute: each occupation has six skills per level. */
export const GuildSkillView = component({
  size: [640, 1136],
  controllers: { page: ["0", "1", "2", "3", "4"], end: ["no", "yes"] },
  children: {
    frame: part("Guild/SkillFrame", [0, 0, 640, 1136], { inside: { title: { text: "研究所" } } }),
    levelPlate: image("common/ribbonSteel", [110, 82, 420, 50]),
    levelTxt: text([120, 80, 400, 48], {
      size: "heading",
      bold: true,
      rich: true,
      align: "center",
      valign: "middle",
    }),
    ...named(skills),
    sums: image("common/panel", [28, 584, 584, 180], low),
    sumsTitle: text([52, 596, 300, 36], {
      text: "已获得加成",
      size: "name",
      bold: true,
      valign: "middle",
      ...low,
    }),
    ...named(lines),
    nextTxt: text([28, 774, 584, 36], { size: "name", align: "center", valign: "middle", ...low }),
    goldCost: part<typeof CostLabel>("common/CostLabel", [158, 816, 160, 40], low),
    coinCost: part<typeof CostLabel>("common/CostLabel", [346, 816, 140, 40], low),
    maxTxt: text([28, 796, 584, 48], {
      text: "已研究到最高等级",
      size: "heading",
      color: "#ffd36a",
      align: "center",
      valign: "middle",
      ...low,
    }),
    btnReset: button("common/SteelButton", [28, 868, 200, 76], { title: "重置", ...low }),
    btnUp: button("common/GoldButton", [244, 868, 368, 76], { title: "研究", ...low }),
  },
  show: {
    nextTxt: { end: ["no"] },
    goldCost: { end: ["no"] },
    coinCost: { end: ["no"] },
    maxTxt: { end: ["yes"] },
  },
});
