/*
 * Lays out the task dialog, in which a single controller named type switches between daily, weekly
 * and achievement pages. The first two share the points, the progress bar and the chests; the
 * third hides these and shows the cup with its count. On the achievement page the plate shrinks
 * from 148 to 52 and the task list moves up from 246 to 150. The list grows from 640 to 736 at the
 * same time, so its lower edge stays at 886 on every page. The tab buttons are tied to the same
 * controller by name.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import { dialogFrame } from "../common/frames.ts";
import { taskRow } from "../common/taskRow.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/**
 * Centred variant of the common strong look. It is spread before the other properties of a text,
 * so a size or colour given there takes precedence.
 */
const middle = { ...strong, align: "center" } as const;
/**
 * Only the dialog's own size, its frame, the steel bar and the things placed from that bar follow
 * these two numbers. The chest row is fixed and tuned to the progress bar: chests 86 wide with
 * gaps of 8 repeat every 94, a quarter of the bar's 376. The first chest has its middle at 197 +
 * 43 = 240, which is also 146 + 94, the first quarter of the bar. The fourth has it at 522, the
 * end of the bar. Moving or resizing one of them alone breaks this match.
 */
const [width, height] = [600, 1000];

/** A chest that opens at a certain number of points. */
export const DailyTaskRewardItem = buttonComponent({
  size: [86, 104],
  controllers: { type: ["taken", "ready", "short"], color: ["daily", "weekly"] },
  children: {
    glow: image("DailytaskView/boxGlow", [-10, -12, 106, 106], { pivot: [0.5, 0.5] }),
    shut: image("DailytaskView/boxShut", [12, 8, 62, 62]),
    ready: image("DailytaskView/boxReady", [5, 0, 76, 76]),
    taken: image("DailytaskView/boxTaken", [12, 8, 62, 62]),
    title: text([-6, 74, 98, 28], { ...middle, size: "note", outline: "#0b1220" }),
    imgRed: image("common/redDot", [66, -6, 26, 28]),
  },
  show: {
    glow: { type: ["ready"] },
    shut: { type: ["short"] },
    ready: { type: ["ready"] },
    taken: { type: ["taken"] },
    imgRed: { type: ["ready"] },
  },
  pages: { color: { weekly: { ready: { color: "#b9d4ff" } } } },
  transitions: {
    life: [swing("glow", 900, { scale: 0.85 }, { scale: 1.1 })],
  },
});

/**
 * The width 540 equals the width of totalList, which finds this row as "DailytaskView/TaskItem".
 */
export const TaskItem = taskRow(540, 116);

/**
 * Top of the steel bar above the lower edge, here 1000 - 42 = 958. The tabs and the claim button
 * are placed from it, so they move along when the height changes.
 */
const line = height - 42;
/**
 * The strip of tabs runs from 27 to 399, which leaves 9 before the claim button at 408. It covers
 * 902 to 960 vertically and so reaches 2 into the bar at 958.
 */
const [dailyBox, weeklyBox, achievementBox] = row([27, line - 56, 372, 58], ["*", "*", "*"], 6);
/**
 * The defaults describe the daily tab, so the other tabs must pass both a box and a page. An
 * undefined box would silently fall back to the daily place. The page has to be one of the names
 * in the view's type controller.
 */
const tab = (title: string, box = dailyBox!, page = "daily") =>
  button("common/TabButton", box, { title, tab: ["type", page] });

/** The daily and weekly tasks with the chests for their points, and the achievements. */
export const NewDailyTaskView = component({
  size: [width, height],
  controllers: { type: ["daily", "weekly", "achievement"] },
  children: {
    frame: dialogFrame([width, height], "任务"),

    plate: image("common/hollow", [28, 88, 544, 148]),
    todayTaskNumText: text([36, 112, 104, 56], { ...middle, size: 46, color: "#ffd36a", fit: "shrink" }),
    pointsTxt: text([36, 166, 104, 32], { ...middle, text: "活跃度", size: "label", color: "#9fb4d6" }),
    totalProgressBar: part<typeof GoldBar>("common/GoldBar", [146, 204, 376, 22], {
      inside: { title: { size: 1, alpha: 0 } },
    }),
    dailyTaskList: list([197, 96, 376, 106], {
      item: "DailytaskView/DailyTaskRewardItem",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),

    cup: image("DailytaskView/cup", [40, 92, 44, 44]),
    achevementCountText: text([96, 92, 460, 44], { ...strong, size: "heading" }),

    totalList: list([30, 246, 540, 640], { item: "DailytaskView/TaskItem", select: "none" }),

    line: image("common/barSteel", [24, line, width - 48, 6]),
    dailytaskBtn: tab("每日"),
    weeklytaskBtn: tab("每周", weeklyBox, "weekly"),
    achievementBtn: tab("成就", achievementBox, "achievement"),
    reciveAllBtn: button("common/GoldButton", [408, line - 66, 164, 66], {
      title: "一键领取",
      inside: { title: { size: "heading" } },
    }),
  },
  show: {
    todayTaskNumText: { type: ["daily", "weekly"] },
    pointsTxt: { type: ["daily", "weekly"] },
    totalProgressBar: { type: ["daily", "weekly"] },
    dailyTaskList: { type: ["daily", "weekly"] },
    cup: { type: ["achievement"] },
    achevementCountText: { type: ["achievement"] },
  },
  pages: {
    type: { achievement: { plate: { height: 52 }, totalList: { y: 150, height: 736 } } },
  },
});
