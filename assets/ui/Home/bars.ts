import type { FacePanel } from "#assets/ui/common/heads.ts";
import { amount, plusBox } from "#assets/ui/common/resourceBar.ts";
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  labelComponent,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";

const number = { bold: true, outline: "#0b1220", outlineWidth: 2, valign: "middle" } as const;

export const VipButton = buttonComponent({
  size: [82, 34],
  children: {
    plate: image("Home/vipPlate", [0, 0, 82, 34]),
    name: text([8, 0, 44, 32], { text: "荣耀", size: "note", bold: true, valign: "middle" }),
    title: text([48, 0, 30, 32], {
      size: "label",
      bold: true,
      color: "#ffe9a8",
      align: "center",
      valign: "middle",
    }),
    imgRed: image("common/redDot", [68, -10, 26, 28], { visible: false }),
  },
});

/** An amount with the way to get more. */
export const MoneyGroup = labelComponent({
  size: [166, 56],
  children: {
    ...amount,
    btnMoney: button("common/PlusButton", plusBox),
    imgRed: image("common/redDot", [144, -2, 26, 28], { visible: false }),
  },
});

/** The player and the money. */
export const HomeTopView = component({
  size: [640, 112],
  passive: true,
  children: {
    shade: image("Home/topShade", [0, 0, 640, 120]),
    item: part<typeof FacePanel>("common/FacePanel", [12, 8, 92, 92]),
    levelPlate: image("common/pillGold", [62, 76, 52, 30]),
    labelLevel: text([62, 76, 52, 29], { ...number, size: "label", align: "center" }),
    clickHead: holder([4, 0, 112, 108]),
    powerSign: image("Home/power", [116, 18, 34, 34]),
    powerHint: text([152, 4, 130, 22], { ...number, text: "最强六人", size: "note", color: "#cfe0ff" }),
    labelFight: text([152, 22, 130, 36], { ...number, size: "button", color: "#ffd36a" }),
    btnVip: button("Home/VipButton", [120, 60, 82, 34]),
    groupMoney: part<typeof MoneyGroup>("Home/MoneyGroup", [292, 12, 166, 56], {
      icon: "ui_1_icon_gold_001_png",
    }),
    groupDiamond: part<typeof MoneyGroup>("Home/MoneyGroup", [466, 12, 166, 56], {
      icon: "ui_1_icon_gem_001_png",
    }),
    redotPlayer: image("common/redDot", [88, 2, 26, 28], { visible: false }),
  },
});

/** A page of the bottom bar. */
export const PageButton = buttonComponent({
  size: [92, 118],
  controllers: { button: ["up", "selected"], lock: ["open", "locked"] },
  button: { press: "none", sound: "tab" },
  children: {
    raised: image("Home/raised", [0, -18, 92, 136]),
    icon: loader([24, 20, 44, 44]),
    lockSign: image("common/lock", [54, 40, 28, 28]),
    title: text([0, 66, 92, 32], { size: "label", ...number, align: "center" }),
    imgRed: image("common/redDot", [60, 8, 26, 28], { visible: false }),
  },
  show: { raised: { button: ["selected"] }, lockSign: { lock: ["locked"] } },
  pages: {
    lock: {
      open: { icon: { alpha: 1 }, title: { alpha: 1 } },
      locked: { icon: { alpha: 0.45 }, title: { alpha: 0.6 } },
    },
    button: {
      up: { icon: { color: "#a9bede" }, title: { color: "#cfdcf2" } },
      selected: {
        icon: { x: 19, y: 2, width: 54, height: 54, color: "#ffffff" },
        title: { y: 60, size: "heading", color: "#ffffff" },
        imgRed: { y: -10 },
      },
    },
  },
});

const boxes = row([0, 0, 640, 118], Array<"*">(7).fill("*"));
const page = (index: number, icon: string, title: string) =>
  button("Home/PageButton", [Math.round(boxes[index][0]), 0, 92, 118], { icon: `Home/${icon}`, title });

/** The way to the seven main pages. */
export const HomeDownView = component({
  size: [640, 118],
  children: {
    bar: image("Home/bar", [0, 0, 640, 118]),
    btnBase: page(0, "home", "主城"),
    btnHero: page(1, "hero", "英雄"),
    btnBag: page(2, "bag", "背包"),
    btnBattle: page(3, "fight", "探索"),
    btnTrial: page(4, "tower", "试炼"),
    btnPvp: page(5, "cup", "竞技"),
    btnGuild: page(6, "guild", "军团"),
  },
});
