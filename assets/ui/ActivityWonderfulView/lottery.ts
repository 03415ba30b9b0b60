/*
 * Lays out the ticket lottery: the page with its packs and winners, and two dialogs for the
 * winning places and the player's own tickets. The page has two phases in the same area: `sale`
 * shows the packs and the counts, `drawn` the winners or a note that there are none. In the second
 * phase `c2` and `c3` also decide what stands at the bottom. Controller names repeat between the
 * components with other meanings, so `c1` of a pack is its look and `c1` of the page its phase.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import { strong } from "../common/looks.ts";
import type { OfferButton } from "../common/offerButton.ts";

/**
 * For texts whose content may carry its own formatting. Uses that need another size set it after
 * the spread, which overrides `label`.
 */
const rich = { ...strong, rich: true, size: "label", fit: "shrink" } as const;

/**
 * Both empty states of the lottery come from here. `on` puts the `way` controller of the empty
 * page on `none`, and the caller gives only the place and the words.
 */
const noTickets = (box: Box, title: string) =>
  part<typeof EmptyPage>("common/EmptyPage", box, {
    icon: "ActivityWonderfulView/noTicket",
    title,
    on: { way: "none" },
  });

/** A pack with lottery tickets, in one of three looks. */
export const ActivJuanShopGift = component({
  size: [604, 186],
  controllers: { c1: ["bronze", "silver", "gold"] },
  children: {
    card: image("common/card", [0, 0, 604, 180]),
    bag1: image("ActivityWonderfulView/bag1", [16, 12, 96, 96]),
    bag2: image("ActivityWonderfulView/bag2", [16, 12, 96, 96]),
    bag3: image("ActivityWonderfulView/bag3", [16, 12, 96, 96]),
    ticket: image("ActivityWonderfulView/ticket", [18, 118, 48, 48]),
    ticketnum: text([68, 122, 50, 40], { ...strong, size: "heading", color: "#ffd36a" }),
    nameTxt: text([132, 14, 290, 38], { ...strong, size: "heading", fit: "shrink" }),
    itemList: list([128, 62, 294, 100], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      margin: [2, 4, 0, 0],
      scroll: "none",
      select: "none",
    }),
    numtxt: text([434, 26, 154, 36], { ...strong, size: "label", color: "#b9cbe8", align: "center" }),
    btnbuy: part<typeof OfferButton>("common/OfferButton", [434, 74, 154, 72]),
  },
  show: { bag1: { c1: ["bronze"] }, bag2: { c1: ["silver"] }, bag3: { c1: ["gold"] } },
});

/** A winning ticket and its owner. */
export const ActivJuanShopReward = component({
  size: [604, 58],
  passive: true,
  children: {
    plate: image("common/card", [0, 0, 604, 56]),
    ticket: image("ActivityWonderfulView/ticket", [24, 5, 44, 44]),
    num: text([80, 0, 160, 54], { ...strong, size: "heading", color: "#ffd36a" }),
    name: text([260, 0, 320, 54], { ...strong, size: "name", align: "right", fit: "shrink" }),
  },
});

/**
 * `index` counts from 0. The tops are 370, 560 and 750, with 4 between the packs, and the last one
 * ends at 936, 12 above the bottom of the page.
 */
const pack = (index: number) =>
  part<typeof ActivJuanShopGift>("ActivityWonderfulView/ActivJuanShopGift", [
    18,
    370 + 190 * index,
    604,
    186,
  ]);
/**
 * The claim button and the note for losers share this box, which also overlaps the third pack.
 * That works because the packs belong to `sale` and these two to `drawn`, with `c2` on `won` or
 * `lost`. The note also needs `c3` on `winners`, so it does not repeat the message that nobody
 * won. The list of winners ends at 854, 12 above.
 */
const foot: Box = [170, 866, 300, 72];

/** Packs contain lottery tickets. The more the whole server buys, the more tickets win. */
export const ActivJuanShop = component({
  size: [640, 948],
  passive: true,
  controllers: { c1: ["sale", "drawn"], c2: ["won", "lost"], c3: ["winners", "none"] },
  children: {
    prizeCard: image("common/cardGold", [18, 8, 604, 226]),
    light: image("common/glow", [50, 20, 220, 200], { alpha: 0.8 }),
    prizeHint: text([30, 22, 260, 40], {
      ...strong,
      text: "中奖可得",
      size: "heading",
      color: "#ffd36a",
      align: "center",
    }),
    giftlist: list([104, 78, 112, 112], {
      item: "common/ItemCell",
      flow: "row",
      scroll: "none",
      select: "none",
    }),
    prizeLine: text([30, 190, 260, 32], {
      ...strong,
      text: "每个中奖号码一份",
      size: "note",
      color: "#b9cbe8",
      align: "center",
    }),
    btnreward: button("common/BlueButton", [330, 34, 262, 76], { title: "中奖名额" }),
    btnmyticket: button("common/BlueButton", [330, 132, 262, 76], { title: "我的抽奖券" }),
    plate: image("common/hollow", [18, 246, 604, 112]),
    ticketnum: text([34, 254, 572, 46], { ...rich, size: "name", align: "center" }),
    buynum: text([34, 302, 572, 46], { ...rich, align: "center" }),
    soldOut: text([34, 302, 572, 46], { ...rich, text: "抽奖券已售完，等待开奖", align: "center" }),
    drawnTxt: text([34, 256, 572, 92], {
      ...strong,
      text: "本期已开奖",
      size: "title",
      color: "#ffd36a",
      align: "center",
    }),
    gift1: pack(0),
    gift2: pack(1),
    gift3: pack(2),
    rewardplayerlist: list([18, 370, 604, 484], {
      item: "ActivityWonderfulView/ActivJuanShopReward",
      free: "common/freeCell",
      gap: [0, 4],
      margin: [0, 2, 0, 4],
      select: "none",
      stick: "height",
    }),
    nobody: noTickets([40, 440, 560, 400], "本期无人中奖"),
    btngetAward: button("common/GoldButton", foot, { title: "领取大奖", stick: "bottom" }),
    lostTxt: text(foot, {
      ...strong,
      text: "这次没有中奖，下周再来",
      size: "name",
      color: "#b9cbe8",
      align: "center",
      stick: "bottom",
    }),
  },
  show: {
    ticketnum: { c1: ["sale"] },
    buynum: { c1: ["sale"] },
    soldOut: { c1: ["sale"] },
    drawnTxt: { c1: ["drawn"] },
    gift1: { c1: ["sale"] },
    gift2: { c1: ["sale"] },
    gift3: { c1: ["sale"] },
    rewardplayerlist: { c1: ["drawn"], c3: ["winners"] },
    nobody: { c1: ["drawn"], c3: ["none"] },
    btngetAward: { c1: ["drawn"], c2: ["won"] },
    lostTxt: { c1: ["drawn"], c2: ["lost"], c3: ["winners"] },
  },
});

// Dialogs

const [width, height] = [580, 860];

/** The number of purchases at which one more ticket wins. */
export const ActivJuanShopGiftMingEItem = component({
  size: [516, 62],
  passive: true,
  controllers: { c1: ["open", "waits"] },
  children: {
    plate: image("common/hollow", [0, 0, 516, 60]),
    num1: text([16, 0, 140, 58], { ...rich }),
    num2: text([160, 4, 340, 28], { ...rich, size: "note", align: "right" }),
    num3: text([160, 30, 340, 26], { ...rich, size: "note", align: "right" }),
    opened: text([330, 0, 170, 58], {
      ...strong,
      text: "已开启",
      size: "label",
      color: "#3ecf8e",
      align: "right",
    }),
  },
  show: { num2: { c1: ["waits"] }, num3: { c1: ["waits"] }, opened: { c1: ["open"] } },
});

/**
 * Exactly ten rows fit before the list has to scroll: 10 * 62 + 9 * 4 = 656. The list is named in
 * `tallAs`, so it is the part that takes up a change of the dialog's height.
 */
export const ActivJuanShopGiftMingE = component({
  size: [width, height],
  tallAs: ["itemList"],
  children: {
    frame: dialogFrame([width, height], "中奖名额"),
    restnum: text([32, 92, 516, 36], { ...rich, align: "center" }),
    totalbuynum: text([32, 128, 516, 36], { ...rich, align: "center" }),
    itemList: list([32, 176, 516, 656], {
      item: "ActivityWonderfulView/ActivJuanShopGiftMingEItem",
      gap: [0, 4],
      select: "none",
    }),
  },
});

/**
 * The width is tied to the dialog below: three items and two gaps of 15 make 3 * 162 + 30 = 516,
 * the width of its list. A wider item needs a smaller gap or fewer columns.
 */
export const ActivJuanShopGiftMyNumberItem = component({
  size: [162, 66],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 162, 66]),
    icon: image("ActivityWonderfulView/ticket", [10, 10, 46, 46]),
    code: text([62, 0, 92, 64], { ...strong, size: "heading", color: "#ffd36a", fit: "shrink" }),
  },
});

/**
 * Uses the width of the other dialog but its own height of 760, which stands both in `size` and in
 * the frame and must be changed in both. The list and the empty page start at the same height,
 * 204, and no controller chooses between them, so that is left to the code that fills the dialog.
 * Both are in `tallAs`, so whichever is visible follows the height.
 */
export const ActivJuanShopGiftMyNumber = component({
  size: [width, 760],
  tallAs: ["itemList", "empty"],
  children: {
    frame: dialogFrame([width, 760], "我的抽奖券"),
    codeHint: text([32, 92, 516, 34], {
      ...strong,
      text: "中奖号码",
      size: "label",
      color: "#b9cbe8",
      align: "center",
    }),
    listcode: text([32, 126, 516, 64], { ...rich, size: "name", align: "center" }),
    itemList: list([32, 204, 516, 524], {
      item: "ActivityWonderfulView/ActivJuanShopGiftMyNumberItem",
      free: "common/freeCell",
      flow: "grid",
      columns: 3,
      gap: [15, 10],
      margin: [0, 0, 0, 4],
      select: "none",
    }),
    empty: noTickets([10, 204, 560, 400], "还没有抽奖券，每个福袋都送"),
  },
});
