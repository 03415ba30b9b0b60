/*
 * Lays out the mirage shop and the dialog for a single offer. The shop places a merchant's picture
 * and greeting above rows of four cards, while the dialog reuses one such card between a refusing
 * and a buying button. The frame is 16 narrower than the view, so its box is replaced to move it 8
 * to the right. The notice for an empty shop starts hidden.
 */
import { button, component, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { DailyShopItem } from "./goods.ts";

/**
 * As wide as a row of four cards. Two rows of 232 and a gap of 8 take 472 of the 520.
 */
const goods = [18, 300, 604, 520] as const;

/** The merchants' offers that the player has found on his way through the mirage. */
export const SpaceShopView = component({
  size: [640, 860],
  tallAs: ["shopList", "nothing"],
  children: {
    frame: { ...dialogFrame([624, 860], "幻境商店"), box: [8, 0, 624, 860] },
    imgAvatar: loader([40, 84, 180, 200], { sizing: "fit" }),
    helloTxt: text([240, 110, 360, 70], {
      text: "路上遇见的好货，都在这里了",
      size: "name",
      color: "#cfe0ff",
      valign: "middle",
    }),
    timeTxt: text([240, 190, 360, 44], { size: "name", bold: true, color: "#ffd36a", valign: "middle" }),
    shopList: list(goods, { item: "Shop/CommonShopItem", gap: [0, 8], select: "none" }),
    nothing: part<typeof EmptyPage>("common/EmptyPage", [40, 290, 560, 300], {
      icon: "Shop/closed",
      title: "还没有遇见商人，继续往前走吧",
      visible: false,
      on: { way: "none" },
    }),
  },
});

/** An offer that the player can take or refuse. */
export const SpaceShopBuyView = component({
  size: [560, 500],
  children: {
    frame: dialogFrame([560, 500], "幻境商人", "GiftFrame"),
    item: part<typeof DailyShopItem>("Shop/DailyShopItem", [207, 110, 146, 232]),
    cancleBtn: button("common/BlueButton", [60, 386, 208, 72], { title: "下次再说" }),
    yesBtn: button("common/GoldButton", [292, 386, 208, 72], { title: "购买" }),
  },
});
