import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import { claimed, strong } from "../common/looks.ts";
import type { OfferButton } from "../common/offerButton.ts";
import { listBelowHead, offerHead } from "../common/offerHead.ts";

const action = [434, 62, 154, 70] as const;

/**
 * A pack with its contents, its price, and how often the player can still buy it. `left` is the text for that, `gone`
 * the text for a pack that is sold out.
 */
export const packItem = (left: string, gone: string) =>
  component({
    size: [604, 164],
    controllers: {
      recive: ["open", "soldOut", "paid"],
      price: ["money", "free"],
      advice: ["none", "recommended"],
    },
    children: {
      card: image("common/card", [0, 0, 604, 160]),
      cardGold: image("common/cardGold", [0, 0, 604, 160]),
      nameTxt: text([20, 10, 396, 38], { ...strong, size: "heading", fit: "shrink" }),
      countTxt: text([434, 14, 154, 34], {
        ...strong,
        text: left,
        variables: true,
        size: "label",
        color: "#b9cbe8",
        align: "center",
      }),
      itemList: list([16, 56, 408, 92], {
        item: "common/MiddleCell",
        flow: "row",
        gap: [10, 0],
        margin: [2, 4, 0, 0],
        scroll: "none",
        select: "none",
      }),
      buyBtn: part<typeof OfferButton>("common/OfferButton", action),
      freeBtn: button("common/GreenButton", action, {
        title: "免费领取",
        inside: { title: { size: "name" } },
      }),
      getBtn: button("common/GoldButton", action, { title: "领取" }),
      gone: text(action, { ...strong, text: gone, size: "heading", color: "#9fb4d6", align: "center" }),
      taken: text(action, { ...claimed, size: "heading" }),
    },
    show: {
      card: { advice: ["none"] },
      cardGold: { advice: ["recommended"] },
      buyBtn: { recive: ["open"], price: ["money"] },
      freeBtn: { recive: ["open"], price: ["free"] },
      getBtn: { recive: ["paid"] },
      gone: { recive: ["soldOut"], price: ["money"] },
      taken: { recive: ["soldOut"], price: ["free"] },
    },
    pages: {
      recive: { soldOut: { itemList: { alpha: 0.5 }, nameTxt: { alpha: 0.6 }, countTxt: { alpha: 0.6 } } },
    },
  });

export const PackItem = packItem("剩余{count=0}次", "已售罄");

/** A page of packs, with a picture above them. */
export const packPage = (picture: string, title: string, hint: string) =>
  component({
    size: [640, 948],
    passive: true,
    children: {
      ...offerHead(picture, title, hint),
      itemList: listBelowHead("ActivityWonderfulView/PackItem"),
    },
  });

export const DailyWelfareView = packPage("offer_head_day_png", "每日福利", "每日特惠，限量出售！");
export const WeekWelfareView = packPage("offer_head_week_png", "每周福利", "每周特惠，限量出售");
export const MonthWelfareView = packPage("offer_head_month_png", "每月福利", "每月特惠，限量出售");
export const NewPlayerWelfareView = packPage("offer_head_newcomer_png", "限时特惠", "限时限量，卖完就没有了");
