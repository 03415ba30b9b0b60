/*
 * Builds the rows and pages on which a player buys packs. The function packParts turns a set of
 * positions into the children that both row sizes share; packItem and GiftPackItem wrap them with
 * the same controllers and the same show table, and packPage puts a list of such rows under a head
 * picture. The controllers recive and price together choose the one action child that is visible,
 * while advice chooses the card. A page finds its row by a path that ends in the name of the
 * exported component, so renaming a row also means changing that path.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { claimed, strong } from "../common/looks.ts";
import type { OfferButton } from "../common/offerButton.ts";
import { listBelowHead, offerHead } from "../common/offerHead.ts";

type Place = readonly [x: number, y: number, width: number, height: number];

/** The positions of the children in a pack. */
interface PackPlaces {
  /**
   * The height of the card, a little less than that of the row: 160 of 164 in the small row and
   * 232 of 234 in the large one, which keeps neighbouring cards apart.
   */
  height: number;
  name: Place;
  count: Place;
  countAlign: "left" | "center";
  items: Place;
  /**
   * Five children lie on this one rectangle: the three buttons and the two sold-out texts. Only
   * the show table keeps them from covering each other.
   */
  action: Place;
}

const middle = { stick: "middle" } as const;

const states = {
  recive: ["open", "soldOut", "paid"],
  price: ["money", "free"],
  advice: ["none", "recommended"],
} as const;

/**
 * A pack with its contents, its price, and how often the player can still buy it. `left` is the text for that, `gone`
 * the text for a pack that is sold out.
 */
const packParts = (
  left: string,
  gone: string,
  { height, name, count, countAlign, items, action }: PackPlaces,
) => ({
  card: image("common/card", [0, 0, 604, height], { stick: "height" }),
  cardGold: image("common/cardGold", [0, 0, 604, height], { stick: "height" }),
  nameTxt: text(name, { ...strong, ...middle, size: "heading", fit: "shrink" }),
  countTxt: text(count, {
    ...strong,
    ...middle,
    text: left,
    variables: true,
    size: "label",
    color: "#b9cbe8",
    align: countAlign,
  }),
  itemList: list(items, {
    ...middle,
    item: "common/MiddleCell",
    flow: "row",
    gap: [10, 0],
    margin: [2, 4, 0, 0],
    scroll: "none",
    select: "none",
  }),
  buyBtn: part<typeof OfferButton>("common/OfferButton", action, middle),
  freeBtn: button("common/GreenButton", action, {
    ...middle,
    title: "免费领取",
    inside: { title: { size: "name" } },
  }),
  getBtn: button("common/GoldButton", action, { ...middle, title: "领取" }),
  gone: text(action, {
    ...strong,
    ...middle,
    text: gone,
    size: "heading",
    color: "#9fb4d6",
    align: "center",
  }),
  taken: text(action, { ...claimed, ...middle, size: "heading" }),
});

/**
 * Every pair of recive and price leaves one action child. For example, soldOut with free shows
 * taken, and soldOut with money shows gone. getBtn names no price, so a paid pack shows it in both
 * cases.
 */
const show = {
  card: { advice: ["none"] },
  cardGold: { advice: ["recommended"] },
  buyBtn: { recive: ["open"], price: ["money"] },
  freeBtn: { recive: ["open"], price: ["free"] },
  getBtn: { recive: ["paid"] },
  gone: { recive: ["soldOut"], price: ["money"] },
  taken: { recive: ["soldOut"], price: ["free"] },
} as const;
/**
 * Dims the contents of a sold-out pack but not its action text, which stays easy to read.
 * GiftPackItem spreads this and adds its picture and glow.
 */
const faint = { itemList: { alpha: 0.5 }, nameTxt: { alpha: 0.6 }, countTxt: { alpha: 0.6 } };

export const packItem = (left: string, gone: string) =>
  component({
    size: [604, 164],
    controllers: states,
    children: packParts(left, gone, {
      height: 160,
      name: [20, 10, 396, 38],
      count: [434, 14, 154, 34],
      countAlign: "center",
      items: [16, 56, 408, 92],
      action: [434, 62, 154, 70],
    }),
    show,
    pages: { recive: { soldOut: faint } },
  });

/**
 * Both row sizes use these texts. The variable count has 0 as its default.
 */
const [packLeft, packGone] = ["剩余{count=0}次", "已售罄"] as const;
export const PackItem = packItem(packLeft, packGone);

/** The larger row of a page with few packs. It also has a picture of the gift. */
export const GiftPackItem = component({
  size: [604, 234],
  controllers: states,
  children: {
    ...packParts(packLeft, packGone, {
      height: 232,
      name: [184, 14, 400, 38],
      count: [184, 160, 210, 44],
      countAlign: "left",
      items: [180, 58, 412, 92],
      action: [410, 154, 174, 66],
    }),
    glow: image("common/glow", [2, 26, 180, 180], middle),
    giftImg: loader([22, 46, 140, 140], middle),
  },
  show,
  pages: { recive: { soldOut: { ...faint, giftImg: { alpha: 0.5 }, glow: { alpha: 0 } } } },
});

/** A page of packs, with a picture above them. */
export const packPage = (picture: string, title: string, hint: string, pack = "PackItem", gap?: number) =>
  component({
    size: [640, 948],
    passive: true,
    children: {
      ...offerHead(picture, title, hint),
      itemList: listBelowHead(`ActivityWonderfulView/${pack}`, gap),
    },
  });

/**
 * The only page here that asks for the large row, with a gap of 4. The others leave out both
 * arguments and so get PackItem and an undefined gap.
 */
export const DailyWelfareView = packPage(
  "offer_head_day_png",
  "每日福利",
  "每日特惠，限量出售！",
  "GiftPackItem",
  4,
);
export const WeekWelfareView = packPage("offer_head_week_png", "每周福利", "每周特惠，限量出售");
export const MonthWelfareView = packPage("offer_head_month_png", "每月福利", "每月特惠，限量出售");
export const NewPlayerWelfareView = packPage("offer_head_newcomer_png", "限时特惠", "限时限量，卖完就没有了");
