/*
 * Lays out the purchase dialog, from the article and its description down to the amount, the price
 * and the buy button. Five independent yes/no style controllers switch parts on for the kind of
 * article, and the game has to set them before the dialog makes sense. The attribute line and the
 * limit line start at the same spot, so "isEquip" shows exactly one of them.
 */
import { button, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * Holds no size or colour, so the texts that spread it add their own after the spread.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * Builds one of the four amount buttons; only x and the title differ. The 76 wide buttons leave
 * gaps of 8 around the number plate: 40 to 116, 124 to 200, the plate from 208 to 352, then 360 to
 * 436 and 444 to 520. "isChange" hides all four, while the plate and the number stay.
 */
const step = (x: number, title: string) =>
  button("common/BlueButton", [x, 330, 76, 62], { title, inside: { title: { size: "name" } } });

/** Asks for the number of goods and shows the price. */
export const ShopBuyTipView = component({
  size: [560, 580],
  controllers: {
    isChange: ["one", "some"],
    haveDec: ["no", "yes"],
    isSale: ["no", "yes"],
    isHero: ["no", "yes"],
    isEquip: ["no", "yes"],
  },
  children: {
    frame: dialogFrame([560, 580], "购买"),
    icon: part<typeof ItemCell>("common/ItemCell", [46, 104, 104, 104]),
    nameTxt: text([172, 100, 340, 42], { ...strong, size: "button", fit: "shrink" }),
    typeTxt: text([172, 142, 340, 32], { size: "label", color: "#9fb4d6", valign: "middle" }),
    Attstr: text([172, 176, 340, 32], { ...strong, size: "label", color: "#3ecf8e" }),
    limitTxt: text([172, 176, 220, 32], { size: "label", color: "#9fb4d6", valign: "middle", fit: "shrink" }),
    btnCheck: button("common/BlueButton", [396, 152, 116, 60], {
      title: "查看",
      inside: { title: { size: "name" } },
    }),
    decPlate: image("common/hollow", [40, 224, 480, 90]),
    decTxt: text([56, 228, 448, 82], { size: "label", color: "#cfe0ff", valign: "middle", fit: "shrink" }),

    cutTenBtn: step(40, "-10"),
    cutOneBtn: step(124, "-1"),
    countPlate: image("common/hollow", [208, 334, 144, 54]),
    countTxt: text([208, 334, 144, 52], { ...strong, size: "button", color: "#ffd36a", align: "center" }),
    addOneBtn: step(360, "+1"),
    addTenBtn: step(444, "+10"),

    oldPriceTxt: text([60, 412, 160, 44], {
      size: "name",
      color: "#9fb4d6",
      align: "right",
      valign: "middle",
    }),
    redline: image("common/barRed", [140, 432, 82, 4]),
    priceIcon: loader([238, 412, 44, 44]),
    priceTxt: text([288, 412, 220, 44], { ...strong, size: "button" }),
    buyBtn: button("common/GoldButton", [170, 474, 220, 76], { title: "购买" }),
  },
  show: {
    cutTenBtn: { isChange: ["some"] },
    cutOneBtn: { isChange: ["some"] },
    addOneBtn: { isChange: ["some"] },
    addTenBtn: { isChange: ["some"] },
    decPlate: { haveDec: ["yes"] },
    decTxt: { haveDec: ["yes"] },
    oldPriceTxt: { isSale: ["yes"] },
    redline: { isSale: ["yes"] },
    btnCheck: { isHero: ["yes"] },
    Attstr: { isEquip: ["yes"] },
    limitTxt: { isEquip: ["no"] },
  },
});
