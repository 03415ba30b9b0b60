/*
 * Lays out the list of fog tower tasks and the item that it repeats. In the item, the controller
 * c1 picks one of three backgrounds by grade, and the pages "0" and "1" share the first. These
 * backgrounds are the task pictures of the same package, numbered one higher than the page from
 * "1" on: page "3" shows task4. In the view, emptyImg is a text in spite of its name, and it lies
 * over the area of taskList.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * Both buttons of an item take this same place. No controller chooses between them, so the code
 * that fills the item has to show just one.
 */
const deed = [400, 26, 136, 66] as const;

/** A task from a character in the fog tower. Its colour shows its grade. */
export const FogTaskItem = component({
  size: [552, 122],
  controllers: { c1: ["0", "1", "2", "3"] },
  children: {
    easy: image("TavernNewView/task2", [0, 0, 552, 118]),
    usual: image("TavernNewView/task3", [0, 0, 552, 118]),
    hard: image("TavernNewView/task4", [0, 0, 552, 118]),
    item: part<typeof ItemCell>("common/ItemCell", [14, 11, 104, 104], { scale: 0.9 }),
    nameTxt: text([120, 10, 272, 38], { ...strong, size: "name", fit: "shrink" }),
    countTxt: text([120, 48, 272, 32], { ...strong, size: "label", color: "#ffd36a" }),
    timeTxt: text([120, 78, 272, 30], { size: "note", valign: "middle", color: "#b9cbe8" }),
    receiveBtn: button("common/GoldButton", deed, { title: "领取" }),
    goBtn: button("common/BlueButton", deed, { title: "前往" }),
  },
  show: { easy: { c1: ["0", "1"] }, usual: { c1: ["2"] }, hard: { c1: ["3"] } },
});

/** The tasks from the fog tower. They expire after some time. */
export const FogTowerTaskView = component({
  size: [604, 780],
  tallAs: ["taskList", "emptyImg"],
  children: {
    frame: dialogFrame([604, 780], "神秘任务"),
    hollow: image("common/hollow", [18, 88, 568, 666]),
    taskList: list([26, 96, 552, 650], { item: "TavernNewView/FogTaskItem", gap: [0, 6], select: "none" }),
    emptyImg: text([60, 180, 484, 80], {
      ...strong,
      size: "name",
      color: "#9fb4d6",
      align: "center",
      lineSpacing: 8,
      text: "还没有任务\n迷宫里的神秘卷轴会带来新任务",
    }),
  },
});
