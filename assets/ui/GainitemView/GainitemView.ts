/*
 * Lays out three views that present something gained: rewards, the income of the idle world, and a
 * new player level. They share the helpers for the band and the closing hint, and the first two
 * also share the grid of rewards, which is filled with `GainItem`. Such an item has two
 * transitions, one that shrinks it from 2.1 to its own size and one that turns the rays, which are
 * visible for precious rewards. Controllers select the variants: the kind of reward, whether the
 * VIP bonus appears, and whether there is a next level.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell, ItemFrame } from "../common/cells.ts";
import type { GreenBar } from "../common/values.ts";

/** A reward that glows in the colour of its quality. It appears enlarged and shrinks to its size. */
export const GainItem = buttonComponent({
  size: [104, 138],
  pivot: [0.5, 0.5],
  controllers: { light: ["plain", "precious"] },
  children: {
    rays: image("GainitemView/rays", [-48, -48, 200, 200], { pivot: [0.5, 0.5], alpha: 0.7 }),
    halo: image("GainitemView/halo", [-36, -36, 176, 176]),
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]),
    markLoader1: loader([-8, -8, 48, 48]),
    markLoader2: loader([64, -8, 48, 48]),
    title: text([48, 5, 48, 26], { size: "label", bold: true, outline: "#0a1020", align: "right" }),
    // Names of more than six letters take two lines, with a gap to the next name.
    nameTxt: text([-6, 110, 116, 44], {
      size: "note",
      bold: true,
      outline: "#0a1020",
      align: "center",
      fit: "shrink",
    }),
  },
  show: { rays: { light: ["precious"] } },
  transitions: {
    fly: [{ for: 260, from: { scale: 2.1 }, to: { scale: 1 }, ease: "backOut" }],
    turn: [{ child: "rays", for: 12_000, from: { rotation: 0 }, to: { rotation: 360 }, ease: "linear" }],
  },
});

/**
 * Reaches 20 past both sides of the 640 wide view, so its ends stay out of sight. It stretches
 * with the height of the view.
 */
const band = (y: number, height: number) =>
  image("GainitemView/band", [-20, y, 680, height], { stick: "height" });

/**
 * Five items with their gaps take 5 × 104 + 4 × 20 = 600 of the 640. The gap of 18 between rows is
 * needed for long names: the name box ends at 110 + 44 = 154, which is 16 below the item's own
 * 138.
 */
const rewards = (y: number, height: number) =>
  list([0, y, 640, height], {
    item: "GainitemView/GainItem",
    flow: "grid",
    gap: [20, 18],
    select: "none",
    margin: [0, 40, 0, 24],
    align: "center",
  });

/**
 * Sticks to the bottom, so a taller screen moves it down together with the lower edge of the band.
 */
const hint = (y: number) =>
  text([0, y, 640, 34], {
    text: "点击屏幕继续",
    size: "name",
    color: "#b9cbe8",
    align: "center",
    stick: "bottom",
  });

/** Shows the new rewards on a band across the whole screen. */
export const GainitemView = component({
  size: [640, 560],
  controllers: { showType: ["plain", "recruit", "again"] },
  children: {
    mcGraph: holder([320, 92, 0, 0]),
    band: band(168, 232),
    caption: text([40, 186, 560, 30], {
      text: "低星英雄已自动合成",
      size: "label",
      color: "#b9cbe8",
      align: "center",
    }),
    list: rewards(168, 232),
    hint: hint(424),
    btnAgain: button("common/GoldButton", [200, 474, 240, 72], { stick: "bottom" }),
  },
  show: { caption: { showType: ["recruit"] }, btnAgain: { showType: ["again"] } },
});

// Idle income

const small = { size: "label", color: "#b9cbe8", valign: "middle" } as const;
/**
 * Builds on `small` and replaces its colour, so the size and the vertical alignment stay common to
 * both.
 */
const strong = { ...small, bold: true, color: "#ffd36a" } as const;

/**
 * Three columns for the bonus values: (552 − 2 × 12) / 3 = 176 wide, starting at 44, 232 and 420.
 */
const [vip1, vip2, vip3] = row([44, 640, 552, 100], ["*", "*", "*"], 12);
/**
 * Puts a part into the `vip` group and keeps it at the bottom. The `show` entry of the view names
 * just the group, so a part of the bonus without this would remain on the `plain` page.
 */
const ofVip = { stick: "bottom", group: "vip" } as const;
/**
 * The label fills the width of its column and the upper 32 of its height; the values follow 36
 * below the top.
 */
const name = ([x, y, width]: Box, words: string) =>
  text([x, y, width, 32], { ...small, ...ofVip, text: words, size: "note", align: "center" });
/**
 * The present value takes the first 76 of the column and is aligned right, against the arrow. For
 * the first column that is 44 to 120, with the arrow at 124 and the next value from 152.
 */
const now = ([x, y]: Box, words = "") =>
  text([x, y + 36, 76, 36], { ...strong, ...ofVip, text: words, variables: true, align: "right" });
/**
 * The colour comes after the spreads, so green replaces the gold of `strong`. The box ends at 108
 * + 72 = 180, 4 past the column but still inside the gap of 12.
 */
const then = ([x, y]: Box) => text([x + 108, y + 36, 72, 36], { ...strong, ...ofVip, color: "#3ecf8e" });
/**
 * Centred on the values: 42 + 24 / 2 = 54, the same as 36 + 36 / 2. At the last level the arrows
 * and next values turn transparent through `alpha`, and the present values keep their places.
 */
const arrow = ([x, y]: Box) => image("common/arrow", [x + 80, y + 42, 24, 24], ofVip);

/** The income of the idle world, and the part of it that the VIP level adds. */
export const HookGainitemView = component({
  size: [640, 740],
  controllers: { c1: ["bonus", "plain"], c2: ["next", "last"] },
  children: {
    mcGraph: holder([320, 92, 0, 0]),
    panel: image("common/panel", [30, 162, 580, 118]),
    headIcon: part("common/FacePanel", [48, 172, 92, 92]),
    levelTxt: text([160, 176, 120, 40], { ...strong, text: "{level=1}级", size: "button", variables: true }),
    timeName: text([300, 178, 180, 38], { ...small, text: "挂机时长", align: "right" }),
    timeTxt: text([490, 178, 100, 38], { ...strong, size: "heading", align: "right" }),
    expPro: part<typeof GreenBar>("common/GreenBar", [160, 224, 430, 28]),
    band: band(296, 232),
    list: rewards(296, 232),
    hint: hint(546),

    vip: group(),
    vipPanel: image("common/panel", [30, 590, 580, 142], ofVip),
    vipTxt: text([50, 600, 160, 38], {
      ...strong,
      ...ofVip,
      text: "荣耀{v=0}",
      size: "heading",
      variables: true,
    }),
    rightTxt: text([220, 600, 370, 38], {
      ...small,
      ...ofVip,
      text: "挂机经验 +{right=0}%",
      variables: true,
      align: "right",
    }),
    expName: name(vip1, "玩家经验"),
    expTxt1: now(vip1, "{v=0}"),
    arrow1: arrow(vip1),
    expTxt2: then(vip1),
    cardExpName: name(vip2, "英雄经验"),
    expTxt3: now(vip2),
    arrow2: arrow(vip2),
    expTxt4: then(vip2),
    moneyName: name(vip3, "钻石"),
    moneyTxt1: now(vip3),
    arrow3: arrow(vip3),
    moneyTxt2: then(vip3),
  },
  show: { vip: { c1: ["bonus"] } },
  pages: {
    c2: {
      last: {
        arrow1: { alpha: 0 },
        arrow2: { alpha: 0 },
        arrow3: { alpha: 0 },
        expTxt2: { alpha: 0 },
        expTxt4: { alpha: 0 },
        moneyTxt2: { alpha: 0 },
      },
    },
  },
});

// A new level

/** The old and the new level, the rewards, and what the next level brings. */
export const PlayerUpgradView = component({
  size: [640, 640],
  controllers: { type: ["next", "last"] },
  children: {
    mcGraph: holder([320, 92, 0, 0]),
    band: band(168, 250),
    oldLv: text([90, 192, 170, 90], { ...strong, size: 64, color: "#b9cbe8", align: "right" }),
    arrow: image("common/arrow", [292, 210, 56, 56]),
    curLv: text([380, 182, 190, 100], { ...strong, size: 82, outline: "#8a3a06", outlineWidth: 4 }),
    item: part<typeof ItemCell>("common/ItemCell", [268, 292, 104, 104]),
    nextPanel: image("common/panel", [60, 440, 520, 138]),
    way: loader([84, 462, 88, 88]),
    openName: text([192, 456, 220, 44], { size: "button", bold: true, valign: "middle" }),
    openLv: text([412, 456, 148, 44], {
      ...strong,
      text: "{count=0}级开启",
      variables: true,
      align: "right",
    }),
    dec: text([192, 504, 368, 48], { ...small, size: "label" }),
    allOpen: text([60, 440, 520, 132], {
      ...small,
      text: "所有功能都已开启，尽情施展吧！",
      size: "heading",
      align: "center",
    }),
    hint: hint(596),
  },
  show: {
    way: { type: ["next"] },
    openName: { type: ["next"] },
    openLv: { type: ["next"] },
    dec: { type: ["next"] },
    allOpen: { type: ["last"] },
  },
});
