/*
 * Lays out two planet dialogs about healing and the hero cells for their lists. Both dialogs have
 * the same size and share the builders below for the sentence, the list and the text for an empty
 * list. The first rests all heroes and shows plain cells. The second uses cells that can be chosen
 * or marked as fallen, and its controller c1 switches between healing one hero with btnsure and
 * paying for all with btnbuy. The heroes controller decides in both whether the text for an empty
 * list appears.
 */
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import type { GreenBar } from "../common/values.ts";
import { centred } from "./written.ts";

/**
 * Children common to both hero cells. The second cell spreads them before its veil, fallen text
 * and frame, which cover the same area as the item cell. The title inside the life bar is made
 * fully transparent, so the bar shows no text.
 */
const hero = {
  frame: part<typeof ItemCell>("common/ItemCell", [5, 0, 104, 104]),
  Hp: part<typeof GreenBar>("common/GreenBar", [5, 110, 104, 20], { inside: { title: { alpha: 0 } } }),
};

/** A hero with his remaining life. */
export const ExpeditionHeroItem = component({
  size: [114, 134],
  controllers: { c1: ["0", "1"] },
  children: hero,
});

/** The same hero where the player chooses one. It can also show fallen heroes. */
export const ExpeditionRevieHeroItem = buttonComponent({
  size: [114, 134],
  controllers: { c1: ["chosen", "other"], c2: ["alive", "fallen"] },
  children: {
    ...hero,
    veil: image("common/veil", [5, 0, 104, 104]),
    fallenTxt: text([5, 34, 104, 36], { ...centred, text: "阵亡", size: "heading", color: "#ff9a8f" }),
    chosen: image("common/chosen", [0, -5, 114, 114]),
  },
  show: { chosen: { c1: ["chosen"] }, veil: { c2: ["fallen"] }, fallenTxt: { c2: ["fallen"] } },
});

/**
 * Puts a sentence at a fixed place under the title. In the second dialog two such sentences share
 * that place, so c1 must show one at a time.
 */
const says = (line: string) =>
  text([40, 88, 480, 34], { text: line, size: "label", color: "#cfe0ff", align: "center", valign: "middle" });
/**
 * One definition for both dialogs, so an edit changes both. It sits at 240 to 300, inside the area
 * of the list. The first dialog replaces its text on the page "fallen", where the default words
 * would be untrue.
 */
const nobody = text([60, 240, 440, 60], {
  text: "英雄们都精神饱满",
  size: "name",
  color: "#b9cbe8",
  align: "center",
  valign: "middle",
});
/**
 * The argument is the bare name of a cell, and the directory is added here. Four cells of 114 with
 * gaps of 13 need 495 of the 496, so a wider cell or gap no longer fits in four columns. Two rows
 * take 2 × 134 + 14 = 282 of the height 338; a third is cut off until the list scrolls.
 */
const heroes = (item: string) =>
  list([32, 134, 496, 338], {
    item: `ExpeditionViewnew/${item}`,
    flow: "grid",
    columns: 4,
    gap: [13, 14],
    select: "none",
  });

/** A planet on which all heroes rest. */
export const ExpeditionRecoverView = component({
  size: [560, 592],
  tallAs: ["list", "nobodyTxt"],
  controllers: { heroes: ["some", "none", "fallen"] },
  children: {
    frame: dialogFrame([560, 592], "补给星"),
    saysTxt: says("在这里休整，存活的英雄恢复一半生命"),
    list: heroes("ExpeditionHeroItem"),
    nobodyTxt: nobody,
    btnsure: button("common/GoldButton", [170, 488, 220, 72], { title: "登陆休整" }),
  },
  show: { nobodyTxt: { heroes: ["none", "fallen"] } },
  pages: { heroes: { fallen: { nobodyTxt: { text: "阵亡的英雄可以在复苏星归队" } } } },
});

/** A planet on which one hero is healed, or the paid healing of all heroes. */
export const ExpeditionReviveView = component({
  size: [560, 592],
  tallAs: ["list", "nobodyTxt"],
  controllers: { c1: ["0", "1"], heroes: ["some", "none"] },
  children: {
    frame: dialogFrame([560, 592]),
    oneTxt: says("选择一名英雄，让他完全康复"),
    allTxt: says("全体英雄立即康复，阵亡的也能归队"),
    list: heroes("ExpeditionRevieHeroItem"),
    nobodyTxt: nobody,
    btnsure: button("common/GoldButton", [170, 488, 220, 72], { title: "登陆治疗" }),
    btnbuy: button("common/PriceConfirmButton", [176, 488, 208, 72]),
  },
  show: {
    nobodyTxt: { heroes: ["none"] },
    oneTxt: { c1: ["0"] },
    btnsure: { c1: ["0"] },
    allTxt: { c1: ["1"] },
    btnbuy: { c1: ["1"] },
  },
  pages: { c1: { "0": {}, "1": {} } },
});
