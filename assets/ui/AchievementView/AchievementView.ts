/*
 * Lays out the achievement screen and the banner for a completed task. The controller `type`
 * switches the screen between two pages that share the space above the tabs: one with the total
 * progress, the progress of each tab and the unlocked looks, the other with a single long list of
 * achievements. The frame and the tabs have no entry in `show`, so they stay on both pages. The
 * lists refer to their items by path, and the components with these names are in cells.ts.
 */
import { component, group, image, list, part, text } from "#kit/layout/layout.ts";
import { rooms, screenFrame } from "../common/frames.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

const [left, top, width, height] = rooms.whole;
/**
 * The lower blocks are measured upwards from here. The tabs are 124 high, which leaves 2 below
 * them, and the detail list ends 10 above them.
 */
const tabsTop = top + height - 126;
/**
 * Spread into the tabs and the block of unlocked looks, so that they keep their distances from
 * each other on taller pages, while the lists above them take up the additional height.
 */
const low = { stick: "bottom" } as const;

/** The achievements by subject, with the player's progress in all of them. */
export const AchievementView = component({
  size: [640, 1136],
  controllers: { type: ["overview", "detail"] },
  children: {
    frame: screenFrame("里程碑", "tasks"),

    plate: image("common/panel", [left, top, width, 76]),
    flag: image("AchievementView/flag", [left + 14, top + 12, 50, 50]),
    allProgressBar: part<typeof GoldBar>("common/GoldBar", [left + 80, top + 21, width - 100, 32]),
    allList: list([left, top + 84, width, 572], {
      item: "AchievementView/AchievementProgressItem",
      gap: [0, 8],
      scroll: "none",
      select: "none",
      fills: true,
      stick: "height",
    }),
    gainTitle: part("common/TitleBar", [left, tabsTop - 148, width, 44], {
      inside: { title: { text: "里程碑装扮" } },
      ...low,
    }),
    gainList: list([left, tabsTop - 108, width, 104], {
      item: "AchievementView/GainAchievementItem",
      select: "none",
      ...low,
    }),
    nullGroup: group(),
    nullTxt: text([left + 20, tabsTop - 92, width - 40, 60], {
      ...strong,
      text: "还没有获得装扮",
      size: "name",
      align: "center",
      color: "#9fb4d6",
      group: "nullGroup",
      ...low,
    }),

    detailList: list([left, top, width, tabsTop - top - 10], {
      item: "AchievementView/AchievementItem",
      select: "none",
      stick: "height",
    }),

    typeList: list([left, tabsTop, width, 124], {
      item: "AchievementView/AchievementTypeItem",
      flow: "grid",
      columns: 4,
      gap: [6, 4],
      scroll: "none",
      ...low,
    }),
  },
  show: {
    plate: { type: ["overview"] },
    flag: { type: ["overview"] },
    allProgressBar: { type: ["overview"] },
    allList: { type: ["overview"] },
    gainTitle: { type: ["overview"] },
    gainList: { type: ["overview"] },
    nullTxt: { type: ["overview"] },
    detailList: { type: ["detail"] },
  },
});

/** Announces a task that the player has just completed. */
export const AchievementTips = component({
  size: [640, 100],
  passive: true,
  children: {
    plate: image("common/toast", [60, 0, 520, 100]),
    flag: image("AchievementView/flag", [92, 22, 56, 56]),
    nameText: text([164, 12, 390, 40], { ...strong, size: "heading", color: "#ffd36a", fit: "shrink" }),
    descText: text([164, 50, 390, 36], { ...strong, size: "label", fit: "shrink" }),
  },
});
