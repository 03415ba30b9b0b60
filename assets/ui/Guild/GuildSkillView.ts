import { cells } from "#kit/layout/boxes.ts";
import { button, type Child, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

export const SkillTabs = tabStrip(["输出", "控制", "支援", "刺杀", "爆破"], { tabWidth: 116 });
export const SkillFrame = tabbedFrame("Guild/SkillTabs", 5, "guild");

/** One of the six skills of a level: researched, next, or still to come. */
export const GuildSkillItem = component({
  size: [168, 196],
  controllers: { state: ["done", "next", "locked"] },
  children: {
    glow: part("common/Glow", [16, -10, 68, 68], { scale: 2, touchable: false }),
    icon: loader([32, 6, 104, 104]),
    frame: loader([30, 4, 108, 108]),
    plate: image("common/pill", [6, 96, 156, 34]),
    plateNext: image("common/pillGold", [6, 96, 156, 34]),
    level: text([6, 94, 156, 34], { size: "label", bold: true, align: "center", valign: "middle" }),
    attribute: text([0, 134, 168, 28], { size: "label", align: "center", valign: "middle", fit: "shrink" }),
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

const places = cells([34, 142, 572, 412], 6, 3, 196, 20);
const skills = places.map(([x, y, width], index): [string, Child] => [
  `skill${index + 1}`,
  part("Guild/GuildSkillItem", [x + (width - 168) / 2, y, 168, 196]),
]);
const lines = cells([52, 640, 536, 108], 6, 2, 34, 4).map((box, index): [string, Child] => [
  `attribute${index + 1}`,
  text(box, { size: "label", rich: true, valign: "middle" }),
]);
const named = (entries: [string, Child][]): Record<string, Child> => Object.fromEntries(entries);

/** The research institute: six skills for each occupation, level by level. */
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
    sums: image("common/panel", [28, 584, 584, 180]),
    sumsTitle: text([52, 596, 300, 36], { text: "已获得加成", size: "name", bold: true, valign: "middle" }),
    ...named(lines),
    nextTxt: text([28, 774, 584, 36], { size: "name", align: "center", valign: "middle" }),
    goldCost: part<typeof CostLabel>("common/CostLabel", [158, 816, 160, 40]),
    coinCost: part<typeof CostLabel>("common/CostLabel", [346, 816, 140, 40]),
    maxTxt: text([28, 796, 584, 48], {
      text: "已研究到最高等级",
      size: "heading",
      color: "#ffd36a",
      align: "center",
      valign: "middle",
    }),
    btnReset: button("common/SteelButton", [92, 868, 200, 72], { title: "重置" }),
    btnUp: button("common/GoldButton", [328, 868, 220, 72], { title: "研究" }),
  },
  show: {
    nextTxt: { end: ["no"] },
    goldCost: { end: ["no"] },
    coinCost: { end: ["no"] },
    maxTxt: { end: ["yes"] },
  },
});
