import { buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { redDot } from "../common/dots.ts";

/** The price of an offer. A free offer is green. */
export const OfferButton = buttonComponent({
  size: [170, 62],
  controllers: { price: ["free", "paid"] },
  children: {
    free: image("common/buttonGreen", [0, 0, 170, 62]),
    paid: image("common/buttonBlue", [0, 0, 170, 62]),
    icon: loader([30, 7, 42, 38]),
    title: text([10, 2, 150, 48], { size: "heading", bold: true, align: "center", valign: "middle" }),
    imgRed: redDot(170),
  },
  show: { free: { price: ["free"] }, paid: { price: ["paid"] } },
  pages: {
    price: {
      free: { title: { color: "#ffffff" } },
      paid: { title: { x: 76, width: 80, color: "#ffffff" } },
    },
  },
});

/** An amount that is for sale. Its picture bobs up and down. */
export const GoldOffer = component({
  size: [252, 226],
  passive: true,
  children: {
    card: image("common/card", [0, 0, 252, 226]),
    shine: image("BuyMoneyView/shine", [66, 0, 120, 120]),
    icon: loader([82, 24, 88, 88], { url: "BuyMoneyView/pile0" }),
    moneyIcon: loader([72, 112, 34, 34]),
    moneyTxt: text([112, 110, 120, 38], { size: "button", bold: true, color: "#ffd36a", valign: "middle" }),
    reduceTxt: text([146, 10, 94, 26], { size: "note", color: "#9fb4d6", align: "right" }),
    buyBtn: part<typeof OfferButton>("BuyMoneyView/OfferButton", [41, 152, 170, 62]),
  },
  transitions: {
    bob: [{ child: "icon", for: 1000, again: 1, mirrored: true, to: { y: -10 }, ease: "sineInOut" }],
  },
});

/** Sells coins, the common currency. */
export const BuyMoneyView = component({
  size: [592, 640],
  children: {
    frame: dialogFrame([592, 640], "购买钻石", "GiftFrame"),
    offers: list([36, 92, 520, 464], {
      item: "BuyMoneyView/GoldOffer",
      flow: "grid",
      columns: 2,
      gap: [16, 12],
      scroll: "none",
      select: "none",
    }),
    timeBg: image("common/pill", [156, 568, 280, 40]),
    timeTxt: text([156, 568, 280, 38], { size: "label", align: "center", valign: "middle" }),
  },
});
