/*
 * Lays out the season pass screen: a page with the track of levels and a page with the shop. The
 * controller `page` chooses between them, mostly through the group `track`, which the parts of the
 * first page join by spreading the constant of the same name. The second controller, `Buy`, swaps
 * the two texts about the end of the season, which stand in the same place. The columns come from
 * track.ts, so the plates, the heads and the rows of gifts use the same measures. The strip of
 * levels and the list of gifts are two lists side by side.
 */
import { button, component, group, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { cornerHelp, footButton } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { GoldBar } from "../common/values.ts";
import { closedShop, goodsRows, type ShopCounter } from "../Shop/counter.ts";
import type { Promotion } from "./promotion.ts";
import { columns, strip } from "./track.ts";
import { strong } from "../common/looks.ts";

/**
 * The name of this export is part of the address "WarBreakView/WarBreakTabs" in the next line, so
 * rename both together. The two titles stand for the pages "0" and "1" of the view.
 */
export const WarBreakTabs = tabStrip(["战令", "荣耀商店"]);
export const WarBreakFrame = tabbedFrame("WarBreakView/WarBreakTabs", 2, "seasonPass");

/**
 * The quiet look of secondary texts. Spread it first: what follows wins, as in `lastTxt`, which
 * replaces the color.
 */
const small = { size: "note", color: "#9fb4d6", valign: "middle" } as const;
/**
 * Puts a child into the group `track`. A child of the first page without this needs its own rule
 * in `show`, as `getAllBtn` has.
 */
const track = { group: "track" } as const;

/** Below the text about the season, each track has a head, and its gifts stand under that. */
const [left, head, heads, foot] = [18, 374, 70, 948];
/**
 * The place of the gifts below the heads: [18, 444, 604, 504]. With rows of 108, between four and
 * five levels are visible. `progressList` takes its y and height from here, because its levels
 * must stand beside their gifts.
 */
const rows: Box = [left, head + heads, 604, foot - head - heads];

/**
 * The plate behind a whole track, head included. It starts at 374 and is 574 high, so it ends at
 * 948, where the rows end too. For "rmb", x is 18 + 378 = 396 and the width 226, which reaches
 * 622, the right edge of the rows.
 */
const column = (name: keyof typeof columns, plate: string) =>
  image(`common/${plate}`, [left + columns[name][0], head, columns[name][1], foot - head], {
    ...track,
    stick: "height",
  });
/**
 * The box in the head of a track, with 2 left free at each side and 4 above and below: 4 + 62 + 4
 * = 70, the height of the head. For "basic" it is [90, 378, 144, 62].
 */
const inHead = (name: keyof typeof columns): Box => [
  left + columns[name][0] + 2,
  head + 4,
  columns[name][1] - 4,
  62,
];
/**
 * The button has the same box as the label from `open`. The rules in `show` do not choose between
 * the two, so whatever uses the view must show one of them for each track.
 */
const unlock = (name: keyof typeof columns) =>
  button("common/BlueButton", inHead(name), {
    ...track,
    // Before the button gets its size, it is 200 pixels wide. So the width of the title refers to that.
    inside: { title: { size: "label", x: 4, width: 192 } },
  });
const open = (name: keyof typeof columns, title: string) =>
  text(inHead(name), { ...strong, ...track, text: title, size: "label", color: "#3ecf8e", align: "center" });

/**
 * The shop's goods and its closed notice share this box. It ends at 332 + 616 = 948, like the
 * track.
 */
const shelves: Box = [18, 332, 604, 616];

/** The season pass: its levels with their gifts, and its shop. */
export const WarBreakMainView = component({
  size: [640, 1136],
  controllers: { page: ["0", "1"], Buy: ["last", "later"] },
  children: {
    frame: part<typeof WarBreakFrame>("WarBreakView/WarBreakFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "荣耀战令" } },
    }),
    helpBtn: cornerHelp(18),

    // The track of levels
    promotion: part<typeof Promotion>("WarBreakView/Promotion", [0, 86, 640, 150], track),
    levelPlate: image("common/panel", [18, 238, 604, 100], track),
    levelTxt: text([30, 242, 84, 56], { ...strong, ...track, size: 46, color: "#ffd36a", align: "center" }),
    levelName: text([30, 294, 84, 30], { ...small, ...track, text: "战令等级", align: "center" }),
    hintTxt: text([126, 248, 340, 36], {
      ...strong,
      ...track,
      size: "note",
      color: "#cfe0ff",
      fit: "shrink",
    }),
    expBar: part<typeof GoldBar>("common/GoldBar", [126, 290, 324, 30], track),
    buyBtn: button("common/BlueButton", [466, 254, 142, 64], {
      ...track,
      title: "购买等级",
      inside: { title: { size: "name" } },
    }),
    resetTxt: text([24, 340, 250, 32], { ...small, ...track, rich: true }),
    descT: text([280, 340, 338, 32], {
      ...small,
      ...track,
      text: "{v=0}天后进入赛季尾声",
      variables: true,
      align: "right",
    }),
    lastTxt: text([280, 340, 338, 32], {
      ...small,
      ...track,
      text: "赛季即将结束，记得领完奖励",
      color: "#ffd36a",
      align: "right",
    }),

    basicPlate: column("basic", "hollow"),
    goldPlate: column("gold", "card"),
    rmbPlate: column("rmb", "cardGold"),
    basicOpen: open("basic", "基础奖励"),
    goldOpen: open("gold", "已解锁进阶"),
    rmbOpen: open("rmb", "已解锁尊享"),
    goldBtn: unlock("gold"),
    rmbBtn: unlock("rmb"),
    // The player scrolls the gifts, and the strip follows.
    progressList: list([left, rows[1], strip, rows[3]], {
      item: "WarBreakView/WarBreakRewardProItem",
      select: "none",
      touchable: false,
      ...track,
      stick: "height",
    }),
    rewardList: list(rows, {
      item: "WarBreakView/WarBreakRewardItem",
      select: "none",
      ...track,
      stick: "height",
    }),
    getAllBtn: footButton("一键领取"),
    track: group(),

    // The shop
    counter: part<typeof ShopCounter>("Shop/ShopCounter", [0, 70, 640, 250]),
    goodsList: goodsRows(shelves),
    nothing: closedShop(shelves),
  },
  show: {
    track: { page: ["0"] },
    getAllBtn: { page: ["0"] },
    descT: { Buy: ["later"] },
    lastTxt: { Buy: ["last"] },
    counter: { page: ["1"] },
    goodsList: { page: ["1"] },
    nothing: { page: ["1"] },
  },
});
