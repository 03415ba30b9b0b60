/*
 * Lays out the red packet screen with its three pages, and the dialog that lists who has opened a
 * packet. The page controller of GuildRedpacket shows the list of packets, the children of BuyPage
 * or the ranking, all inside one tabbed frame. The empty page needs both a list page and empty set
 * to yes, so it stays hidden while the player is buying. In a packet's row, state swaps what lies
 * in the same area: the amount left, the rewards received, or the note that nothing remains.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  type Child,
  component,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { dialogFrame, EmptyPage, rooms } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import { strong } from "../common/looks.ts";

/**
 * The titles stand in the same order as the pages open, buy and rank of GuildRedpacket. Three tabs
 * of 196 take 588.
 */
export const PacketTabs = tabStrip(["抢红包", "发红包", "红包榜"], { tabWidth: 196 });
/**
 * The 3 has to match the number of titles in PacketTabs, which is found by its path string.
 */
export const PacketFrame = tabbedFrame("Guild/PacketTabs", 3, "guild");

/**
 * Spread this first and put changes after it, because later keys win: timeTxt of a packet's row
 * replaces both size and color that way.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
/**
 * The pages are placed relative to this room, but the rows of the lists are fixed at 604 and some
 * texts of BuyPage have fixed widths. A change of the room's width has to be carried over to them.
 */
const [left, top, width, height] = rooms.whole;

/** A kind of red packet that the player can buy. */
export const GuildRedPacketItem = buttonComponent({
  size: [188, 300],
  controllers: { chosen: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 188, 300]),
    cardGold: image("common/cardGold", [0, 0, 188, 300]),
    picture: loader([7, 16, 174, 218]),
    price: text([8, 240, 172, 46], { ...strong, size: "title", color: "#ffd36a", align: "center" }),
  },
  show: { card: { chosen: ["no"] }, cardGold: { chosen: ["yes"] } },
});

/**
 * GuildRedPacketItem is 188 wide, so three of them with two gaps of 20 need 3 x 188 + 40 = 604.
 * The names run from kind0 to kind2.
 */
const kinds = row([left, top, width, 300], ["*", "*", "*"], 20).map((box, index): [string, Child] => [
  `kind${index}`,
  button("Guild/GuildRedPacketItem", box),
]);

/**
 * On the buying page the reward blocks stick to the middle, the panel to the height, and the hint
 * and the button to the bottom.
 */
const middle = { stick: "middle" } as const;
const low = { stick: "bottom" } as const;
/**
 * Defaults for a row of reward cells. The narrower lists replace item and gap after the spread to
 * use small cells.
 */
const items = { item: "common/ItemCell", flow: "row", gap: [10, 0], select: "none" } as const;

/** A list of rewards from a packet, with its title. */
const gains = (y: number, words: string) => ({
  well: image("common/hollow", [left + 16, y, width - 32, 154], middle),
  words: text([left + 30, y + 4, width - 60, 32], { ...label, ...middle, text: words, align: "center" }),
  list: list([left + 26, y + 38, width - 52, 110], { ...items, ...middle, align: "center" }),
});
/**
 * The blocks start 164 apart and are 154 high, which leaves 10 between them. The second ends at
 * top + 692, just above the hint at top + 698.
 */
const [buyer, openers] = [gains(top + 374, "发红包立即获得"), gains(top + 538, "军团成员有机会领到")];

/**
 * The keys of this object are used twice in GuildRedpacket: they become its children, and its show
 * entries are generated from them. A child added here is therefore tied to the buy page without a
 * further entry. The names share one object with frame, openList, rankList and emptyPage, so they
 * must differ from those.
 */
const BuyPage = {
  ...(Object.fromEntries(kinds) as Record<string, Child>),
  panel: image("common/panel", [left, top + 312, width, 448], { stick: "height" }),
  nameTxt: text([left + 20, top + 322, 380, 48], { ...strong, size: "title", fit: "shrink" }),
  countTxt: text([left + 380, top + 322, 204, 48], {
    ...label,
    text: "{count}人可领取",
    variables: true,
    align: "right",
  }),
  buyerWell: buyer.well,
  buyerTxt: buyer.words,
  dropList: buyer.list,
  openerWell: openers.well,
  openerTxt: openers.words,
  getList: openers.list,
  hint: text([left + 20, top + 698, 564, 50], {
    ...label,
    ...low,
    text: "红包发出后六小时内有效，先到先得",
    size: "note",
  }),
  btnBuy: button("common/GoldButton", [left + 102, top + 776, 400, 80], low),
};

/** A red packet that a member has given to the guild. */
export const GuildRedPacketGetRender = component({
  size: [604, 172],
  controllers: { state: ["open", "opened", "empty"] },
  children: {
    card: image("common/card", [0, 0, 604, 172]),
    picture: loader([12, 12, 118, 148]),
    face: part<typeof FacePanel>("common/FacePanel", [144, 14, 92, 92], { scale: 0.72 }),
    nameTxt: text([222, 12, 226, 38], { ...strong, size: "heading", fit: "shrink" }),
    timeTxt: text([222, 48, 226, 30], { ...label, size: "note", color: "#9fb4d6" }),
    leftTxt: text([144, 96, 250, 56], { ...label, text: "剩余{left}", variables: true, size: "name" }),
    rewardList: list([144, 90, 300, 72], { ...items, item: "common/SmallCell", gap: [8, 0] }),
    emptyTxt: text([144, 96, 250, 56], {
      ...label,
      text: "手慢了，已经抢完",
      size: "name",
      color: "#9fb4d6",
    }),
    btnOpen: button("common/GoldButton", [456, 16, 134, 66], { title: "开" }),
    btnDetail: button("common/BlueButton", [456, 92, 134, 62], { title: "详情" }),
  },
  show: {
    leftTxt: { state: ["open"] },
    btnOpen: { state: ["open"] },
    rewardList: { state: ["opened"] },
    emptyTxt: { state: ["empty"] },
  },
});

/**
 * The pages, the marks and the show entries for the rank come from one module and belong together.
 * Since rankShow is the whole show object, a further condition would have to be spread in beside
 * it. With a count of 3, valueTxt reads "3个红包".
 */
export const GuildRedPacketRankItem = component({
  size: [604, 100],
  controllers: { rank: rankPages },
  children: {
    card: image("common/card", [0, 0, 604, 100]),
    ...rankMarks(18, 18),
    face: part<typeof FacePanel>("common/FacePanel", [106, 10, 92, 92], { scale: 0.84 }),
    nameTxt: text([206, 12, 200, 76], { ...strong, size: "heading", fit: "shrink" }),
    rmbTxt: text([412, 14, 176, 40], { ...strong, size: "heading", color: "#ffd36a", align: "right" }),
    valueTxt: text([412, 54, 176, 32], { ...label, text: "{count}个红包", variables: true, align: "right" }),
  },
  show: rankShow,
});

/** The guild's red packets: the player opens them, gives new ones, and sees who has given most. */
export const GuildRedpacket = component({
  size: [640, 1136],
  controllers: { page: ["open", "buy", "rank"], empty: ["no", "yes"] },
  children: {
    frame: part("Guild/PacketFrame", [0, 0, 640, 1136], { inside: { title: { text: "军团红包" } } }),
    ...BuyPage,
    openList: list([left, top, width, height - 70], {
      item: "Guild/GuildRedPacketGetRender",
      free: "common/freeCell",
      gap: [0, 8],
      select: "none",
      stick: "height",
    }),
    rankList: list([left, top, width, height - 70], {
      item: "Guild/GuildRedPacketRankItem",
      free: "common/freeCell",
      gap: [0, 8],
      select: "none",
      stick: "height",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [left, top + 180, width, 420], {
      icon: "Guild/noPacket",
      title: "还没有红包，发一个让大家开心一下吧",
      on: { way: "none" },
    }),
  },
  show: {
    ...Object.fromEntries(Object.keys(BuyPage).map((name) => [name, { page: ["buy"] }])),
    openList: { page: ["open"] },
    rankList: { page: ["rank"] },
    emptyPage: { page: ["open", "rank"], empty: ["yes"] },
  },
});

/** A player who has opened a packet. */
export const GuildRedPacketItemXQ = component({
  size: [520, 104],
  controllers: { best: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 520, 104]),
    face: part<typeof FacePanel>("common/FacePanel", [12, 12, 92, 92], { scale: 0.84 }),
    nameTxt: text([106, 10, 190, 44], { ...strong, size: "heading", fit: "shrink" }),
    bestTxt: text([106, 54, 190, 34], { ...label, text: "手气最佳", color: "#ffd36a" }),
    rewardList: list([304, 16, 206, 72], { ...items, item: "common/SmallCell", gap: [8, 0], align: "right" }),
  },
  show: { bestTxt: { best: ["yes"] } },
});

/**
 * The packet and its giver stand on the plate, which ends at 252, and the list starts 12 below it.
 * A row of 104 with its gap of 8 takes 112, so the list's height of 516 holds four full rows and
 * part of a fifth.
 */
export const GuildRedlist = component({
  size: [580, 820],
  tallAs: ["listOpeners"],
  children: {
    frame: dialogFrame([580, 820], "红包详情"),
    plate: image("common/hollow", [30, 92, 520, 160]),
    picture: loader([42, 100, 118, 148]),
    face: part<typeof FacePanel>("common/FacePanel", [176, 108, 92, 92], { scale: 0.84 }),
    nameTxt: text([268, 108, 270, 44], { ...strong, size: "heading", fit: "shrink" }),
    timeTxt: text([268, 152, 270, 34], label),
    countTxt: text([176, 202, 360, 36], label),
    listOpeners: list([30, 264, 520, 516], {
      item: "Guild/GuildRedPacketItemXQ",
      gap: [0, 8],
      select: "none",
    }),
  },
});
