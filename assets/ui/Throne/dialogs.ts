/*
 * Lays out the windows opened from the hall of the thrones: one throne with its challenge button,
 * the record of past fights, and the bonuses for the next challenge. In the first, `page` decides
 * how the lower part looks: "open" gives the button and one time text, while "own" and "protected"
 * give a message and the other time text in the same place. The record rows use two independent
 * controllers, so won or lost combines freely with attack or defence. The lineups in the first
 * window and in the record rows share one set of list options.
 */
import { button, component, group, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { HeroCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";

/**
 * Leaves out `align`, so each text that is not to stand at the default side says so itself.
 */
const clear = { bold: true, valign: "middle", fit: "shrink" } as const;
/**
 * Size of the window for one throne. The record window takes the same width but has a height of
 * its own.
 */
const [width, height] = [600, 800];

/** A hero of a lineup. */
export const ThroneHeroItem = component({
  size: [84, 88],
  passive: true,
  children: { hero: part<typeof HeroCell>("common/HeroCell", [0, 0, 104, 104], { scale: 0.8 }) },
});

/**
 * Options for a row of heroes, shared so that both lineups look alike. Six heroes fit in the 528
 * of either list: 6 * 84 + 5 * 4 = 524. The cell of 104 is scaled by 0.8 to about 83, which is why
 * an item is 84 wide. Both places add `touchable: false`.
 */
const heroes = {
  item: "Throne/ThroneHeroItem",
  flow: "row",
  gap: [4, 0],
  scroll: "none",
  select: "none",
} as const;

/** A throne: its holder, its benefits, and the button to challenge for it. */
export const ThoneChallenge = component({
  size: [width, height],
  controllers: { page: ["open", "own", "protected"] },
  children: {
    frame: dialogFrame([width, height]),
    bonusBack: image("common/hollow", [28, 92, 544, 60]),
    bufflist: text([40, 94, 520, 54], { ...clear, size: "name", color: "#3ecf8e", align: "center" }),
    throne: loader([170, 160, 260, 268]),
    heroGraph: holder([300, 384, 0, 0], { touchable: false }),
    face: part<typeof FacePanel>("common/FacePanel", [40, 446, 92, 92]),
    nameTxt: text([150, 448, 400, 44], { ...clear, size: "button" }),
    power: image("Throne/power", [148, 498, 34, 34]),
    fightTxt: text([190, 494, 360, 42], { ...clear, size: "heading", color: "#ffd36a" }),
    herolist: list([40, 556, 528, 112], { ...heroes, touchable: false }),
    timeText1: text([40, 672, 520, 30], { ...clear, size: "label", color: "#8fc0ff", align: "center" }),
    timeText2: text([40, 672, 520, 30], { ...clear, size: "label", color: "#ffb7a8", align: "center" }),
    btnsure: button("common/GoldButton", [180, 704, 240, 72], { title: "挑战" }),
    ownTxt: text([100, 704, 400, 66], { ...clear, text: "这是你的王座", size: "heading", align: "center" }),
    protectedTxt: text([100, 704, 400, 66], {
      ...clear,
      text: "新王刚刚登基，稍后再来",
      size: "heading",
      align: "center",
    }),
  },
  show: {
    btnsure: { page: ["open"] },
    timeText2: { page: ["open"] },
    ownTxt: { page: ["own"] },
    timeText1: { page: ["own", "protected"] },
    protectedTxt: { page: ["protected"] },
  },
});

/** A past challenge. */
export const ThoneChallengeRecordItem = component({
  size: [544, 186],
  controllers: { result: ["lost", "won"], side: ["attack", "defence"] },
  children: {
    card: image("common/card", [0, 0, 544, 184]),
    wonTxt: text([18, 10, 70, 44], { ...clear, text: "胜利", size: "heading", color: "#3ecf8e" }),
    lostTxt: text([18, 10, 70, 44], { ...clear, text: "失败", size: "heading", color: "#ff8a76" }),
    attackTxt: text([92, 10, 60, 44], { ...clear, text: "挑战", size: "label", color: "#9fb4d6" }),
    defenceTxt: text([92, 10, 60, 44], { ...clear, text: "迎战", size: "label", color: "#9fb4d6" }),
    nameTxt: text([150, 10, 190, 44], { ...clear, size: "name" }),
    timeTxt: text([344, 10, 184, 44], { ...clear, size: "note", color: "#9fb4d6", align: "right" }),
    herolist: list([12, 60, 528, 112], { ...heroes, touchable: false }),
  },
  show: {
    wonTxt: { result: ["won"] },
    lostTxt: { result: ["lost"] },
    attackTxt: { side: ["attack"] },
    defenceTxt: { side: ["defence"] },
  },
});

/**
 * `foot` is the top of the two tab buttons. The list takes its height from it: it starts at 88 and
 * is 862 - 96 = 766 high, so it ends at 854, 8 above the buttons.
 */
const [tall, foot] = [960, 862];

/**
 * The buttons move `side` through their `tab` option, and `list` has to be set according to
 * whether that side has records. `emptySign` and `emptyTxt` belong to the group "empty", so one
 * entry in `show` switches both; a further element for the empty state just needs the same
 * `group`. `tallAs` names the text beside the list, because the height must also have something to
 * follow when there are no records. A row of 544 with margins of 8 on both sides fills the 560 of
 * the list.
 */
export const ThoneChallengeRecord = component({
  size: [width, tall],
  tallAs: ["recordList", "emptyTxt"],
  controllers: { list: ["shown", "empty"], side: ["attack", "defence"] },
  children: {
    frame: dialogFrame([width, tall], "战报"),
    recordList: list([20, 88, 560, foot - 96], {
      item: "Throne/ThoneChallengeRecordItem",
      gap: [0, 8],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
    emptySign: image("Throne/noRecord", [190, 96, 220, 220], { group: "empty" }),
    emptyTxt: text([60, 330, 480, 50], {
      text: "这里还没有战斗的记录",
      size: "heading",
      color: "#b9cbe8",
      align: "center",
      group: "empty",
    }),
    empty: group(),
    line: image("common/barSteel", [24, tall - 42, width - 48, 6]),
    AttBtn: button("common/TabButton", [30, foot, 168, 58], { title: "挑战", tab: ["side", "attack"] }),
    DefBtn: button("common/TabButton", [206, foot, 168, 58], { title: "迎战", tab: ["side", "defence"] }),
  },
  show: { recordList: { list: ["shown"] }, empty: { list: ["empty"] } },
});

/**
 * The width follows from the list in `ThoneBuffView`: 480 less a margin of 8 on each side is 464.
 * Both texts start at 96, to the right of the icon that ends at 80.
 */
export const ThoneBuffItem = component({
  size: [464, 96],
  children: {
    card: image("common/card", [0, 0, 464, 96]),
    img: loader([16, 14, 64, 64]),
    nameTxt: text([96, 8, 350, 40], { ...clear, size: "heading" }),
    descTxt: text([96, 48, 350, 34], { ...clear, size: "label", color: "#cfe0ff" }),
  },
});

/** The bonuses for the next challenge. */
export const ThoneBuffView = component({
  size: [520, 420],
  tallAs: ["bufflist"],
  children: {
    frame: dialogFrame([520, 420], "鼓舞"),
    hint: text([30, 86, 460, 60], {
      text: "挑战失败后，下一次封王之战中更强；\n登上王座后消失",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
    bufflist: list([20, 152, 480, 230], {
      item: "Throne/ThoneBuffItem",
      gap: [0, 8],
      margin: [8, 6, 8, 6],
      select: "none",
    }),
  },
});
