/*
 * Lays out a dialog with three equal cards side by side, one for each free draw. The controller
 * `c1` of a card decides what stands at its foot: the draw button, the claim button or, in the
 * other three states, a text. These share nearly the same place, so only one may show at a time.
 * "claim" also swaps the plain card for the gold one.
 */
import { button, component, image, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * Centring is part of this look, so the texts below need not ask for it.
 */
const strong = { bold: true, align: "center", valign: "middle" } as const;
const edged = { ...strong, outline: "#0b1220", outlineWidth: 2.5 } as const;

/** One of the free ten-draws: either still to be made, or with the best hero that it brought. */
export const Activ300Item = component({
  size: [172, 366],
  controllers: { c1: ["claim", "draw", "waiting", "locked", "closed"] },
  children: {
    card: image("common/card", [0, 0, 172, 366]),
    cardGold: image("common/cardGold", [0, 0, 172, 366]),
    nameTxt: text([10, 8, 152, 36], { ...strong, size: "name" }),
    unknown: image("ActivityGroup/unknownHero", [12, 48, 148, 190]),
    herohead: loader([12, 58, 148, 148], { sizing: "fill", touchable: true }),
    countTxt: text([12, 208, 148, 30], {
      ...strong,
      text: "点击查看",
      size: "note",
      color: "#9fb4d6",
      touchable: true,
    }),
    text: text([10, 252, 152, 96], { ...strong, size: "label", color: "#b9cbe8" }),
    freeBtn: button("common/GreenButton", [8, 266, 156, 72], { title: "免费抽取" }),
    drawbtn: button("common/GoldButton", [8, 266, 156, 72], { title: "领取" }),
  },
  show: {
    cardGold: { c1: ["claim"] },
    card: { c1: ["draw", "waiting", "locked", "closed"] },
    freeBtn: { c1: ["draw"] },
    drawbtn: { c1: ["claim"] },
    text: { c1: ["waiting", "locked", "closed"] },
  },
});

/**
 * The cards start at 26, 210 and 394. The last ends at 566, which leaves 26 on the right of the
 * 592 as on the left.
 */
const itemAt = (place: number) =>
  part<typeof Activ300Item>("ActivityGroup/Activ300Item", [26 + 184 * place, 150, 172, 366]);

/** The player makes three free ten-draws and keeps the result of one. */
export const Activ300 = component({
  size: [592, 560],
  children: {
    frame: dialogFrame([592, 560], "疯狂十连"),
    hint: text([30, 82, 532, 36], {
      ...edged,
      text: "三次免费十连，挑一次带走全部英雄",
      size: "name",
      color: "#ffe6a3",
    }),
    bestHint: text([30, 116, 532, 28], {
      ...strong,
      text: "第3次十连必有5星英雄",
      size: "label",
      color: "#9fb4d6",
    }),
    item1: itemAt(0),
    item2: itemAt(1),
    item3: itemAt(2),
  },
});
