/*
 * Lays out the lower part of the lineup screens: the strip that compares both sides, and the
 * heroes with their filters. In `HeroChoice` the two filter lists lie on the same box, and `type`
 * shows one of them. The four controllers of a `FightReadyCard` are independent, so its marks can
 * add up: a fallen hero can also be locked or selected. In `Strength`, `enemy` switches the whole
 * strip, because the text about the effect lies where the other side's bonuses and power would
 * stand.
 */
import type { HeroCell } from "#assets/ui/common/cells.ts";
import {
  button,
  buttonComponent,
  component,
  image,
  labelComponent,
  list,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/**
 * The full area of a card, for the hero and the veil over it. The frame of a chosen card reaches 7
 * beyond it on each side: 104 + 14 = 118. Five columns take 5 × 104 + 4 × 20 = 600 of the list's
 * 620, so a wider card would not fit.
 */
const whole: Box = [0, 0, 104, 104];

/**
 * The life of a wounded hero. The bar lies 2 inside its track on every side: 92 − 4 = 88 and 14 −
 * 4 = 10. On a card it starts at y 92 and so reaches 2 below the lower edge. Cards of the plain
 * type hide it.
 */
export const LifeBar = progressComponent({
  size: [92, 14],
  passive: true,
  children: {
    track: image("common/barTrack", [0, 0, 92, 14]),
    bar: image("common/barGreen", [2, 2, 88, 10]),
  },
});

/** A hero to choose. Heroes who keep their wounds have a life bar. */
export const FightReadyCard = buttonComponent({
  size: [104, 104],
  controllers: {
    button: ["up", "selected"],
    ctype: ["plain", "wounds"],
    lock: ["no", "yes"],
    isDead: ["no", "yes"],
  },
  button: { press: "shrink" },
  children: {
    frame: part<typeof HeroCell>("common/HeroCell", whole, { touchable: false }),
    barHP: part<typeof LifeBar>("FightReady/LifeBar", [6, 92, 92, 14]),
    veil: image("common/veil", whole),
    locked: image("common/locked", [24, 20, 56, 60]),
    fallen: text([0, 34, 104, 34], {
      text: "阵亡",
      size: "heading",
      bold: true,
      color: "#ff8a76",
      outline: "#0a1020",
      outlineWidth: 3,
      align: "center",
      valign: "middle",
    }),
    chosen: image("common/chosen", [-7, -7, 118, 118]),
    up: image("FightReady/up", [68, 58, 40, 40]),
  },
  show: {
    barHP: { ctype: ["wounds"] },
    veil: { lock: ["yes"] },
    locked: { lock: ["yes"] },
    fallen: { isDead: ["yes"] },
    chosen: { button: ["selected"] },
    up: { button: ["selected"] },
  },
  pages: { isDead: { yes: { frame: { grayed: true } } } },
});

/** Filters the heroes by a camp. */
export const CampFilter = buttonComponent({
  size: [60, 60],
  controllers: { button: ["up", "selected"] },
  children: {
    icon: loader([5, 4, 50, 50]),
    chosen: image("common/chosen", [-6, -7, 72, 74]),
  },
  show: { chosen: { button: ["selected"] } },
});

/** Filters the heroes by a row. */
export const RowFilter = buttonComponent({
  size: [196, 60],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 2, 196, 56]),
    on: image("common/cardGold", [0, 2, 196, 56]),
    icon: loader([26, 12, 36, 36]),
    title: text([70, 2, 110, 54], { size: "heading", bold: true, color: "#b9cbe8", valign: "middle" }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/** The player's heroes with the filters. */
export const HeroChoice = component({
  size: [640, 454],
  controllers: { type: ["camps", "rows"] },
  children: {
    ground: image("common/panel", [-8, 0, 656, 480]),
    changeBtn: button("FightReady/FilterButton", [18, 12, 60, 62]),
    listRace: list([88, 12, 400, 62], {
      item: "FightReady/CampFilter",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
    }),
    qianhouList: list([88, 12, 400, 62], {
      item: "FightReady/RowFilter",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
    }),
    btnQuick: button("common/BlueButton", [498, 10, 124, 66], {
      title: "一键上阵",
      inside: { title: { size: "name" } },
    }),
    listCard: list([10, 84, 620, 272], {
      item: "FightReady/FightReadyCard",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [20, 14],
      margin: [10, 8, 10, 10],
      select: "multiple",
    }),
    empty: text([60, 170, 520, 60], {
      text: "这里还没有英雄，去招募一位吧",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      visible: false,
    }),
  },
  show: { listRace: { type: ["camps"] }, qianhouList: { type: ["rows"] } },
});

/** Switches between the filters for camps and rows. */
export const FilterButton = buttonComponent({
  size: [60, 62],
  children: {
    plate: image("common/roundBlue", [0, 0, 60, 62]),
    sign: image("FightReady/exchange", [14, 13, 32, 32]),
  },
});

/** A camp bonus with the number of heroes that it needs. */
export const BonusIcon = labelComponent({
  size: [44, 52],
  children: {
    icon: loader([0, 2, 44, 44]),
    title: text([18, 28, 28, 24], {
      size: "note",
      bold: true,
      color: "#ffd36a",
      outline: "#0a1020",
      outlineWidth: 3,
      align: "right",
      valign: "middle",
    }),
  },
});

/**
 * Makes the row of camp bonuses for one side. A box of 138 holds exactly three icons: 3 × 44 + 2 ×
 * 3. The left side aligns right and the other side left, so both rows grow outwards from the sign
 * in the middle. The innermost icon on the left begins at 148 + 138 − 44 = 242, exactly where
 * `noBonus1` lies, and on the right at 354, like `noBonus2`. Move the boxes and these pictures
 * together.
 */
const bonuses = (box: Box, align: "left" | "right") =>
  list(box, {
    item: "FightReady/BonusIcon",
    flow: "row",
    gap: [3, 0],
    scroll: "none",
    select: "none",
    align,
  });
/**
 * The look of both power numbers, which add their own colour and shrink when they are long.
 * `Strength` also has a child called `power`, a picture, but a property key creates no variable,
 * so `...power` inside it still means this style. The left number is narrower, 116 against 150,
 * because it starts after that picture.
 */
const power = { size: "button", bold: true, outline: "#0b1220", outlineWidth: 2, valign: "middle" } as const;
/** Compares the two sides: their power and their camp bonuses. */
export const Strength = component({
  size: [640, 64],
  passive: true,
  controllers: { enemy: ["no", "yes"] },
  children: {
    alone: image("FightReady/side", [0, 0, 640, 64]),
    sides: image("FightReady/sides", [0, 0, 640, 64]),
    power: image("FightReady/power", [12, 13, 38, 38]),
    labelFight1: text([50, 8, 116, 48], { ...power, color: "#ffd36a", fit: "shrink" }),
    noBonus1: image("FightReady/ui_1_ty_zhandouli_buff_002", [242, 9, 44, 44], { alpha: 0.6 }),
    listRace1: bonuses([148, 6, 138, 52], "right"),
    effect: text([300, 6, 324, 52], {
      size: "note",
      color: "#b9cbe8",
      align: "right",
      valign: "middle",
      fit: "shrink",
    }),
    versus: image("FightReady/versus", [289, 1, 62, 62]),
    noBonus2: image("FightReady/ui_1_ty_zhandouli_buff_002", [354, 9, 44, 44], {
      alpha: 0.6,
      visible: false,
    }),
    listRace2: bonuses([354, 6, 138, 52], "left"),
    labelFight2: text([474, 8, 150, 48], { ...power, color: "#ff9b8f", align: "right", fit: "shrink" }),
  },
  show: {
    alone: { enemy: ["no"] },
    effect: { enemy: ["no"] },
    sides: { enemy: ["yes"] },
    versus: { enemy: ["yes"] },
    listRace2: { enemy: ["yes"] },
    labelFight2: { enemy: ["yes"] },
  },
});
