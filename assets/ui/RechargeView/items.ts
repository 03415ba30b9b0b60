/*
 * Defines the cells and rows that the recharge lists repeat. Their controllers hold the variants,
 * so whoever fills a row sets a page instead of moving children. In RechargeItem, advice swaps the
 * card and the plate and darkens the price on gold, while bonus separately shows the flag and its
 * text. In PrivilegePackageItem, c2 picks one of two buttons in the same box, limit writes the
 * duration, and c1 sets the icon, with no icon given for "none". In HonourItem, the button
 * controller swaps the backgrounds, while state colours the title and shows the tick.
 */
import { buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { cellDot } from "../common/dots.ts";
import { strong } from "../common/looks.ts";
import type { OfferButton, OfferPriceButton } from "../common/offerButton.ts";

/**
 * The outline keys come after the spread, so they win over the same keys in strong. For the same
 * reason the texts that use this put their size and colour after it: moneyTxt keeps its own
 * "title" and gold whatever strong contains. A key moved in front of the spread could be
 * overwritten.
 */
const edged = { ...strong, outline: "#0b1220", outlineWidth: 2 } as const;
/**
 * The cards of the two recharge rows stretch with the height, so a row can become taller than its
 * design. The children with this setting then keep to the middle together, and their distances to
 * each other stay as drawn. The flag and its text do without it, because they belong to the top
 * corner. A new child inside such a row needs it too, or it drifts away from its neighbours in a
 * tall row.
 */
const middle = { stick: "middle" } as const;

/** An amount of gold bars for money, with the bonus. */
export const RechargeItem = buttonComponent({
  size: [297, 226],
  controllers: { bonus: ["none", "double", "triple"], advice: ["none", "recommended"] },
  button: { sound: "confirm" },
  children: {
    card: image("common/card", [0, 0, 297, 226], { stick: "height" }),
    cardGold: image("common/cardGold", [0, 0, 297, 226], { stick: "height" }),
    shine: image("RechargeView/shine", [0, 20, 150, 150], middle),
    icon: loader([12, 32, 126, 126], middle),
    moneyTxt: text([146, 34, 142, 44], {
      ...middle,
      ...edged,
      size: "title",
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
    }),
    nameTxt: text([146, 76, 142, 30], { ...middle, ...strong, size: "label", align: "center" }),
    bonusTxt: text([140, 112, 150, 44], {
      ...middle,
      ...strong,
      size: "note",
      color: "#ffffff",
      align: "center",
      rich: true,
      fit: "shrink",
    }),
    plate: image("common/buttonBlue", [44, 162, 210, 56], middle),
    plateGold: image("common/buttonGold", [44, 162, 210, 56], middle),
    priceTxt: text([44, 162, 210, 48], { ...middle, ...strong, size: "button", align: "center" }),
    flag: image("common/flagRed", [4, 6, 98, 32]),
    flagTxt: text([6, 6, 88, 30], { ...edged, size: "note", align: "center" }),
  },
  show: {
    card: { advice: ["none"] },
    cardGold: { advice: ["recommended"] },
    plate: { advice: ["none"] },
    plateGold: { advice: ["recommended"] },
    bonusTxt: { bonus: ["double", "triple"] },
    flag: { bonus: ["double", "triple"] },
    flagTxt: { bonus: ["double", "triple"] },
  },
  pages: {
    bonus: { double: { flagTxt: { text: "首充双倍" } }, triple: { flagTxt: { text: "三倍" } } },
    advice: { recommended: { priceTxt: { color: "#3a1c00" } } },
  },
});

/** A privilege that is sold separately. */
export const PrivilegePackageItem = component({
  size: [604, 208],
  controllers: {
    limit: ["week", "month", "forEver", "day"],
    c1: ["none", "1", "2", "3", "4"],
    c2: ["bars", "money"],
  },
  children: {
    card: image("common/card", [0, 0, 604, 208], { stick: "height" }),
    sign: loader([18, 16, 76, 76], middle),
    nameTxt: text([108, 14, 300, 38], { ...middle, ...strong, size: "heading", fit: "shrink" }),
    descTxt: text([108, 54, 478, 38], {
      ...middle,
      ...strong,
      size: "label",
      color: "#ffd36a",
      fit: "shrink",
    }),
    limitPlate: image("common/price", [456, 16, 130, 34], middle),
    limitTxt: text([456, 16, 130, 33], {
      ...middle,
      ...strong,
      size: "note",
      color: "#d5e2f5",
      align: "center",
    }),
    itemList: list([18, 102, 350, 94], {
      ...middle,
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      margin: [0, 4, 0, 0],
      scroll: "none",
      select: "none",
    }),
    moneyBtn: part<typeof OfferButton>("common/OfferButton", [396, 114, 190, 72], middle),
    barsBtn: part<typeof OfferPriceButton>("common/OfferPriceButton", [396, 114, 190, 72], middle),
  },
  show: { moneyBtn: { c2: ["money"] }, barsBtn: { c2: ["bars"] } },
  pages: {
    limit: {
      week: { limitTxt: { text: "有效7天" } },
      month: { limitTxt: { text: "有效30天" } },
      forEver: { limitTxt: { text: "永久有效" } },
      day: { limitTxt: { text: "有效1天" } },
    },
    c1: {
      "1": { sign: { icon: "RechargeView/right1" } },
      "2": { sign: { icon: "RechargeView/right2" } },
      "3": { sign: { icon: "RechargeView/right3" } },
      "4": { sign: { icon: "RechargeView/right4" } },
    },
  },
});

/** A VIP level in the list of all of them. */
export const HonourItem = buttonComponent({
  size: [170, 84],
  controllers: { button: ["up", "selected"], state: ["ahead", "reached"] },
  button: { press: "none", sound: "tab" },
  children: {
    off: image("common/card", [0, 0, 170, 80]),
    on: image("common/cardGold", [0, 0, 170, 80]),
    title: text([12, 8, 120, 36], { ...strong, size: "name" }),
    descTxt: text([12, 42, 148, 28], { size: "note", color: "#b9cbe8", valign: "middle", fit: "shrink" }),
    done: image("common/got", [108, 12, 26, 26]),
    imgRed: cellDot(170),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] }, done: { state: ["reached"] } },
  pages: { state: { ahead: { title: { color: "#b9cbe8" } }, reached: { title: { color: "#ffd36a" } } } },
});

/** One privilege of a VIP level. */
export const PrivilegeLine = component({
  size: [392, 36],
  passive: true,
  children: {
    dot: image("common/barGold", [4, 13, 10, 10]),
    quanxian_text: text([26, 0, 362, 36], { size: "label", valign: "middle", rich: true, fit: "shrink" }),
  },
});
