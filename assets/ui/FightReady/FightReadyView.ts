import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { HeroChoice, Strength } from "./choice.ts";
import type { SlotBoard } from "./slots.ts";
import { redDot } from "../common/dots.ts";
import { footButton, headTop } from "../common/frames.ts";

/** The super weapon of a lineup. */
export const WeaponButton = buttonComponent({
  size: [96, 72],
  controllers: { lock: ["open", "locked"] },
  children: {
    plate: image("common/buttonBlue", [0, 0, 96, 72]),
    icon: loader([23, 4, 50, 50]),
    lockSign: image("common/lock", [64, 38, 28, 28]),
    imgRed: redDot(96),
  },
  show: { lockSign: { lock: ["locked"] } },
  pages: { lock: { locked: { plate: { color: "#8e9ab8" }, icon: { alpha: 0.45 } } } },
});

/** One of several lineups that belong together. The red dot shows that the lineup is empty. */
export const LineupPage = buttonComponent({
  size: [72, 60],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, 72, 60]),
    on: image("common/cardGold", [0, 0, 72, 60]),
    title: text([0, 0, 72, 58], {
      size: "button",
      bold: true,
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
    }),
    imgRed: image("common/redDot", [54, -6, 26, 28], { visible: false }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/** The common parts of all lineup screens: the field, the power of both sides, and the heroes to choose from. */
export const lineupParts = {
  ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
  bg: loader([0, -360, 640, 1330], { sizing: "none", valign: "top" }),
  air: loader([0, -360, 640, 1330]),
  strength: part<typeof Strength>("FightReady/Strength", [0, 620, 640, 64], { stick: "bottom" }),
  choice: part<typeof HeroChoice>("FightReady/HeroChoice", [0, 682, 640, 454], { stick: "bottom" }),
  // The board is in front of everything else. So a hero stays visible while the player drags it.
  board: part<typeof SlotBoard>("FightReady/SlotBoard", [0, 0, 640, 620], { stick: "middle" }),
  btnReturn: button("common/BackButton", [18, 1046, 96, 72], { stick: "bottom" }),
  btnWeapon: button("FightReady/WeaponButton", [126, 1046, 96, 72], { stick: "bottom" }),
};

/** The second button beside the battle button. */
const beside = (title: string) =>
  button("common/BlueButton", [234, 1046, 132, 72], {
    title,
    stick: "bottom",
    inside: { title: { x: 6, width: 188, size: "heading" } },
  });

/** The lineup before a fight, or a lineup that the player only saves. */
export const FightReadyView = component({
  size: [640, 1136],
  passive: true,
  controllers: {
    readyType: ["fight", "setting", "quickHint", "stars"],
    beside: ["nothing", "quickFight", "hiredHeroes"],
  },
  children: {
    ...lineupParts,
    listLineup: list([196, headTop, 248, 60], {
      item: "FightReady/LineupPage",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      align: "center",
    }),
    starPlate: image("common/pillGold", [220, 560, 200, 48], { stick: "bottom" }),
    star: text([220, 560, 200, 46], {
      text: "星数 {count1=0}/{count2=0}",
      variables: true,
      rich: true,
      size: "heading",
      bold: true,
      align: "center",
      valign: "middle",
      stick: "bottom",
    }),
    resolveHeroBtn: beside("佣兵营地"),
    fastFightBtn: beside("快速战斗"),
    btnBattle: footButton("战斗", { width: 388 }),
    fastTips: part("FightReady/QuickHint", [150, 962, 300, 76], { stick: "bottom", touchable: false }),
  },
  show: {
    starPlate: { readyType: ["stars"] },
    star: { readyType: ["stars"] },
    resolveHeroBtn: { beside: ["hiredHeroes"] },
    fastFightBtn: { beside: ["quickFight"] },
  },
  pages: {
    readyType: { setting: { btnBattle: { text: "确定" } } },
    beside: {
      quickFight: { btnBattle: { x: 378, width: 244 } },
      hiredHeroes: { btnBattle: { x: 378, width: 244 } },
    },
  },
  transitions: {
    hint: [
      { child: "fastTips", to: { alpha: 1 } },
      { child: "fastTips", at: 5000, for: 400, to: { alpha: 0 } },
    ],
  },
});

/** Explains the quick fight before its first use. */
export const QuickHint = component({
  size: [300, 76],
  passive: true,
  children: {
    plate: image("common/panelGold", [0, 0, 300, 66]),
    text: text([16, 4, 268, 54], {
      text: "跳过战斗过程，直接获得结果",
      size: "note",
      color: "#ffd36a",
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
    arrow: image("FightReady/hintArrow", [138, 56, 24, 18]),
  },
});
