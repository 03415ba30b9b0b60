/*
 * Lays out the arena page, from top to bottom: the player's own standing with four icons, the row
 * of reward boxes over a progress bar, and the list of opponents with two buttons below. The page
 * names its two kinds of row by path. In a reward box two controllers work together: a chest needs
 * `open` to be ready or short and `color` to match, so ready with more shows `chest2` and the
 * glow, while taken shows one picture whatever the colour.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { DeedButton } from "../common/buttons.ts";
import type { FacePanel } from "../common/heads.ts";
import type { GoldBar } from "../common/values.ts";

/** The page of the arena on which the player chooses an opponent. */

const middle = { valign: "middle" } as const;
/**
 * It sets no colour, which leaves each text free to have its own or, like `moveTxt`, to take it
 * from a page of a controller.
 */
const strong = { bold: true, ...middle } as const;
/**
 * It is spread last in the texts that use it, so its colour wins over one given earlier in the
 * same text.
 */
const quiet = { color: "#9fb4d6", ...middle } as const;

/** A box that opens after a certain number of challenges. */
export const ArenaRewardBoxItem = buttonComponent({
  size: [68, 92],
  controllers: { open: ["taken", "ready", "short"], color: ["few", "more", "many"] },
  children: {
    glow: image("ArenaView/boxGlow", [-9, -11, 86, 86], { pivot: [0.5, 0.5] }),
    chest1: image("ArenaView/chest1", [6, 4, 56, 56]),
    chest2: image("ArenaView/chest2", [6, 4, 56, 56]),
    chest3: image("ArenaView/chest3", [6, 4, 56, 56]),
    taken: image("ArenaView/boxTaken", [6, 4, 56, 56]),
    valueTxt: text([0, 62, 68, 26], { size: "note", align: "center", outline: "#0b1220", ...strong }),
    imgRed: image("common/redDot", [48, -6, 26, 28], { visible: false }),
  },
  show: {
    glow: { open: ["ready"] },
    chest1: { open: ["ready", "short"], color: ["few"] },
    chest2: { open: ["ready", "short"], color: ["more"] },
    chest3: { open: ["ready", "short"], color: ["many"] },
    taken: { open: ["taken"] },
  },
  transitions: {
    life: [swing("glow", 900, { scale: 0.85 }, { scale: 1.1 })],
  },
});

/**
 * Five rows of 96 with four gaps of 5 make 500, the height of `enemyList`. Change these numbers
 * together.
 */
const [rowWidth, rowHeight] = [604, 96];
/**
 * With `fills` on the list a row can differ from its designed height. The card then follows the
 * height, while the children with this option keep to the middle.
 */
const inMiddle = { stick: "middle" } as const;

/** A player that can be challenged. */
export const ArenaChallengeListItem = component({
  size: [rowWidth, rowHeight],
  controllers: { cost: ["free", "paid"] },
  children: {
    card: image("common/card", [0, 0, rowWidth, rowHeight], { stick: "height" }),
    rankTxt: text([8, 18, 72, 36], {
      ...inMiddle,
      size: "heading",
      align: "center",
      fit: "shrink",
      ...strong,
    }),
    rankHint: text([8, 52, 72, 24], { ...inMiddle, text: "名次", size: "note", align: "center", ...quiet }),
    face: part<typeof FacePanel>("common/FacePanel", [88, 8, 92, 92], { ...inMiddle, scale: 0.84 }),
    nameTxt: text([180, 10, 224, 34], { ...inMiddle, size: "name", fit: "shrink", ...strong }),
    powerTxt: text([180, 44, 224, 24], {
      ...inMiddle,
      size: "note",
      text: "最强六人 {value=0}",
      variables: true,
      ...quiet,
    }),
    scoreTxt: text([180, 66, 224, 24], {
      ...inMiddle,
      size: "note",
      text: "积分 {value=0}",
      variables: true,
      ...quiet,
    }),
    freeBtn: button("common/GreenButton", [414, 14, 178, 68], { ...inMiddle, title: "免费挑战" }),
    fightBtn: part<typeof DeedButton>("common/DeedButton", [414, 14, 178, 68], {
      ...inMiddle,
      title: "挑战",
    }),
  },
  show: { freeBtn: { cost: ["free"] }, fightBtn: { cost: ["paid"] } },
});

/**
 * Four equal shares of 300 put the icons 75 apart, at x 300, 375, 450 and 525.
 */
const icons = row([300, 30, 300, 90], ["*", "*", "*", "*"], 0);
/**
 * Only the corner of the share is used. The icon itself is 78 wide, so the last one ends at 603,
 * just inside the page's 604. `index` must be from 0 to 3, because a missing share would fail
 * here, and `sign` must be a key in `pictures`.
 */
const icon = (index: number, title: string, sign: string) =>
  button("Home/HomeIcon", [icons[index]![0], icons[index]![1], 78, 90], { title, icon: `ArenaView/${sign}` });

/**
 * The tops of the two lower sections. Children of the box section are placed relative to `boxes`,
 * so it moves as a whole, but it has to end before `rows`: the box list runs from 194 to 300.
 */
const boxes = 166;
const rows = 306;

/**
 * Seven boxes of 68 with six gaps of 7 fill the 518 of `boxList` exactly, which matters because it
 * doesn't scroll. The progress bar comes before the list so that the boxes lie over it, and its
 * own title is made transparent. `moveTxt` is hidden on the page `none`, and the other two pages
 * give it its colour.
 */
export const ChallengePage = component({
  size: [604, 872],
  controllers: { move: ["none", "up", "down"] },
  children: {
    plate: image("common/hollow", [0, 0, 604, 156]),
    rankHint: text([16, 14, 124, 26], { text: "我的排名", size: "note", align: "center", ...quiet }),
    rankTxt: text([16, 38, 124, 60], {
      text: "{value=0}",
      variables: true,
      size: 46,
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
      ...strong,
    }),
    scoreTxt: text([152, 14, 150, 34], { text: "积分 {value=0}", variables: true, size: "name", ...strong }),
    powerTxt: text([152, 46, 150, 28], {
      text: "最强六人 {value=0}",
      variables: true,
      size: "label",
      ...quiet,
    }),
    moveTxt: text([152, 76, 150, 28], { text: "{value=0}名", variables: true, size: "label", ...strong }),
    timeTxt: text([20, 112, 280, 30], { text: "本轮剩余 {time=}", variables: true, size: "label", ...quiet }),
    helpBtn: icon(0, "规则", "help"),
    defenceBtn: icon(1, "防守", "defence"),
    recordBtn: icon(2, "战报", "records"),
    shopBtn: icon(3, "商店", "shop"),

    timesTxt: text([4, boxes, 600, 28], {
      text: "本轮已挑战 {value=0} 次",
      variables: true,
      size: "label",
      ...quiet,
    }),
    progressBar: part<typeof GoldBar>("common/GoldBar", [2, boxes + 92, 600, 18], {
      inside: { title: { alpha: 0 } },
    }),
    boxList: list([41, boxes + 28, 518, 106], {
      item: "ArenaView/ArenaRewardBoxItem",
      flow: "row",
      gap: [7, 0],
      scroll: "none",
      select: "none",
    }),

    enemyList: list([0, rows, 604, 500], {
      item: "ArenaView/ArenaChallengeListItem",
      gap: [0, 5],
      select: "none",
      fills: true,
      stick: "height",
    }),
    skipBtn: button("common/CheckButton", [8, 818, 240, 50], { title: "跳过战斗", stick: "bottom" }),
    refreshBtn: button("common/BlueButton", [414, 808, 186, 64], { title: "换一批", stick: "bottom" }),
  },
  show: { moveTxt: { move: ["up", "down"] } },
  pages: { move: { up: { moveTxt: { color: "#3ecf8e" } }, down: { moveTxt: { color: "#ff8a7a" } } } },
});
