/*
 * Lays out the task board, its task item and the privilege button beside the progress bar. An item
 * has two independent controllers: c1 sets the card picture and the colour of the name by quality,
 * and c2 swaps the whole set of details between ready, running and done. The frame and the name
 * appear in no show rule, so they stay through all three states. The board itself uses its own c1
 * to choose between a free and a paid refresh button in the same place. Note that labelCost is a
 * CostLabel in the item but a plain loader in the board.
 */
import { qualityColors } from "#assets/art/colors.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { DeedButton } from "../common/buttons.ts";
import type { CostLabel } from "../common/costs.ts";
import { redDot } from "../common/dots.ts";
import { dialogFrame } from "../common/frames.ts";
import type { BlueBar, GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/**
 * For texts centred both ways, provided that strong sets the vertical place; a later property in
 * the same object still wins, as size does in emptyTxt.
 */
const middle = { ...strong, align: "center" } as const;
/**
 * For the two small facts of a ready task, the number of heroes and the hours, so that they stay
 * weaker than its name.
 */
const faint = { size: "label", color: "#b9cbe8", valign: "middle" } as const;

/**
 * These are page names of the controller and also the ends of the picture names task1 to task6,
 * which is why they are strings that start from 1. A new quality needs a colour in qualityColors
 * and a picture in this package as well, or its page would point to nothing.
 */
const qualities = ["1", "2", "3", "4", "5", "6"] as const;
/**
 * Derived from the list, so the pages and the type cannot drift apart.
 */
type Quality = (typeof qualities)[number];
/**
 * Builds one entry for each quality and pairs it with its colour by position: quality "4" gets
 * qualityColors[3]. The mark after the index only quiets the type checker, so with fewer than six
 * colours look would receive undefined. Object.fromEntries forgets the exact keys, and the cast
 * restores them; it holds because the entries come from the same list as the type. The result
 * serves as the pages of c1, where the name takes the very colour from which its card was drawn,
 * so a done task still shows its quality by its name although doneCard replaces the card.
 */
const byQuality = <Look>(look: (quality: Quality, color: string) => Look) =>
  Object.fromEntries(qualities.map((quality, index) => [quality, look(quality, qualityColors[index]!)])) as {
    [Key in Quality]: Look;
  };

/** A task: its reward, its progress, and its button. */
export const TaskListItem = component({
  size: [552, 124],
  controllers: { c1: qualities, c2: ["ready", "running", "done"] },
  children: {
    card: loader([0, 0, 552, 122], { sizing: "stretch" }),
    doneCard: image("common/cardGold", [0, 0, 552, 122]),
    light: image("common/glow", [-8, -10, 136, 136], { alpha: 0.5 }),
    frame: part("common/ItemCell", [14, 12, 104, 104], { scale: 0.92 }),
    NameTxt: text([126, 14, 252, 40], { ...strong, size: "heading", fit: "shrink" }),

    heroesSign: image("TavernNewView/heroes", [126, 64, 32, 32]),
    heroesTxt: text([162, 62, 50, 36], { ...faint }),
    clock: image("TavernNewView/clock", [214, 64, 30, 30]),
    hoursTxt: text([248, 62, 120, 36], { ...faint }),
    labelCost: part<typeof CostLabel>("common/CostLabel", [402, 8, 140, 40]),
    pickUpBtn: button("common/BlueButton", [388, 48, 150, 64], { inside: { title: { size: "heading" } } }),

    timeBar: part<typeof BlueBar>("common/BlueBar", [126, 66, 236, 30]),
    refreshBtn: part<typeof DeedButton>("common/DeedButton", [370, 30, 170, 64], {
      inside: { title: { size: "label" } },
    }),

    doneTxt: text([126, 60, 240, 40], { ...strong, size: "name", text: "英雄已凯旋", color: "#3ecf8e" }),
    receiveBtn: button("common/GoldButton", [388, 28, 150, 68], { inside: { title: { size: "heading" } } }),
  },
  show: {
    card: { c2: ["ready", "running"] },
    heroesSign: { c2: ["ready"] },
    heroesTxt: { c2: ["ready"] },
    clock: { c2: ["ready"] },
    hoursTxt: { c2: ["ready"] },
    labelCost: { c2: ["ready"] },
    pickUpBtn: { c2: ["ready"] },
    timeBar: { c2: ["running"] },
    refreshBtn: { c2: ["running"] },
    doneCard: { c2: ["done"] },
    light: { c2: ["done"] },
    doneTxt: { c2: ["done"] },
    receiveBtn: { c2: ["done"] },
  },
  pages: {
    c1: byQuality((quality, color) => ({
      card: { icon: `ui://TavernNewView/task${quality}` },
      NameTxt: { color },
    })),
  },
  transitions: {
    life: [swing("light", 1100, { alpha: 0.35 }, { alpha: 1 })],
  },
});

/** Leads to the privileges that improve refreshed tasks. It has a glow of its own. */
export const PrivilegeButton = buttonComponent({
  size: [76, 76],
  children: {
    light: holder([38, 34, 0, 0]),
    icon: image("TavernNewView/privilege", [12, 4, 52, 52]),
    title: text([-6, 50, 88, 26], { ...middle, size: "note", text: "特权", outline: "#0b1220" }),
    imgRed: redDot(76),
  },
});

/** The tasks to which the player can send heroes. */
export const TavernNewView = component({
  size: [604, 900],
  controllers: { c1: ["free", "paid"] },
  children: {
    frame: dialogFrame([604, 900], "情报任务"),
    helpBtn: button("common/HelpButton", [28, 86, 60, 62]),
    labelCost: loader([104, 92, 48, 48]),
    progress: part<typeof GoldBar>("common/GoldBar", [158, 100, 316, 32]),
    powerBtn: part<typeof PrivilegeButton>("TavernNewView/PrivilegeButton", [492, 80, 76, 76]),

    hollow: image("common/hollow", [18, 164, 568, 620]),
    taskList: list([26, 170, 552, 608], {
      item: "TavernNewView/TaskListItem",
      gap: [0, 6],
      select: "none",
    }),
    emptyTxt: text([60, 410, 484, 80], {
      ...middle,
      size: "heading",
      color: "#9fb4d6",
      visible: false,
      text: "情报都已派完，刷新看看有什么新消息",
    }),

    refreshBtn0: button("common/GreenButton", [26, 798, 270, 76]),
    refreshBtn1: part<typeof DeedButton>("common/DeedButton", [26, 798, 270, 76]),
    reciveBtn: button("common/GoldButton", [308, 798, 270, 76], { title: "一键领取" }),
  },
  show: { refreshBtn0: { c1: ["free"] }, refreshBtn1: { c1: ["paid"] } },
});
