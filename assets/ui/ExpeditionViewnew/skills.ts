/*
 * Lays out the choice after a victory and the list of skills taken so far. `BuffSelected` puts
 * three `buffSelectitem` cards over a veil, and `ExpeditionBuffView` fills its list with
 * `BuffListItem` rows; both find the other component by its path, so a renamed component needs a
 * new path too. The `c2` controller of a card decides its form: with goods the number appears at y
 * 180 to 216, so `desc` moves from y 184 to 226 to stay below it.
 */
import { buttonComponent, component, image, list, loader, part, shape, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { centred, written } from "./written.ts";

/** The choices after a victory: goods with their number, or a skill. */
export const buffSelectitem = buttonComponent({
  size: [192, 304],
  controllers: { c2: ["skill", "goods"] },
  button: { sound: "confirm" },
  children: {
    plate: image("common/cardGold", [0, 0, 192, 304]),
    icon: loader([42, 26, 108, 108], { sizing: "fit" }),
    buffname: text([8, 142, 176, 38], { ...centred, size: "heading", fit: "shrink" }),
    numText: text([8, 180, 176, 36], { ...centred, size: "heading", color: "#ffd36a", fit: "shrink" }),
    desc: text([16, 184, 160, 92], { size: "label", color: "#cfe0ff", align: "center", lineSpacing: 6 }),
  },
  show: { numText: { c2: ["goods"] } },
  pages: { c2: { goods: { desc: { y: 226 } } } },
});

/**
 * The cards differ only in x. At 18, 224 and 430 with a width of 192 they leave gaps of 14 and a
 * margin of 18 on both sides of the 640.
 */
const card = (x: number) =>
  part<typeof buffSelectitem>("ExpeditionViewnew/buffSelectitem", [x, 420, 192, 304], { stick: "middle" });

/** Covers the chart until the player has taken one of three. */
export const BuffSelected = component({
  size: [640, 1136],
  children: {
    veil: shape([0, 0, 640, 1136], { color: "#040817", colorAlpha: 0.78, stick: "height" }),
    titleTxt: text([40, 326, 560, 50], { ...centred, text: "战利品三选一", size: "title", stick: "middle" }),
    hintTxt: text([40, 374, 560, 32], {
      ...centred,
      text: "回到星图5秒后，会随机带走一项",
      size: "label",
      color: "#9fb4d6",
      stick: "middle",
    }),
    buff1: card(18),
    buff2: card(224),
    buff3: card(430),
  },
});

/** A skill that the player has taken. */
export const BuffListItem = component({
  size: [500, 108],
  passive: true,
  children: {
    plate: image("common/card", [0, 0, 500, 108]),
    icon: loader([14, 14, 80, 80]),
    buffname: text([110, 14, 376, 32], { ...written, size: "name" }),
    desc: text([110, 48, 376, 50], { size: "label", color: "#cfe0ff", valign: "top", fit: "shrink" }),
  },
});

/**
 * Either the list or the text is visible, never both, so `tallAs` names the two. A row of 108 and
 * a gap of 10 make 118, so 570 shows four whole rows and most of a fifth.
 */
export const ExpeditionBuffView = component({
  size: [560, 700],
  tallAs: ["list", "noneTxt"],
  controllers: { state: ["skills", "none"] },
  children: {
    frame: dialogFrame([560, 700], "远征技能"),
    list: list([30, 96, 500, 570], { item: "ExpeditionViewnew/BuffListItem", gap: [0, 10], select: "none" }),
    noneTxt: text([60, 150, 440, 70], {
      text: "还没有技能\n战胜星球上的敌人就能选一项",
      size: "name",
      color: "#b9cbe8",
      align: "center",
      lineSpacing: 8,
    }),
  },
  show: { list: { state: ["skills"] }, noneTxt: { state: ["none"] } },
});
