/*
 * Lays out the page for the current drop: a lit stage with floating sparks and a swinging item
 * above, and a panel with the owned amount and a shop button below. The picture, name, hint and
 * count start empty. Nearly all children stick to the bottom, so they keep their places relative
 * to each other when the page height changes.
 */
import { button, component, drift, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { Box } from "#kit/layout/source.ts";
import type { MiddleCell } from "../common/cells.ts";
import { strong } from "../common/looks.ts";

/**
 * This is not the `edged` of the common looks: it also centers the text and sets its own outline.
 */
const edged = { ...strong, outline: "#0b1220", outlineWidth: 2.5, align: "center" } as const;
const low = { stick: "bottom" } as const;
/**
 * Bounds the sparks to the upper part; it ends at 560, 14 above the panel.
 */
const stage: Box = [0, 0, 640, 560];

/** The item that the idle world drops at present, and the way to its shop. */
export const TimeDropActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    light: image("common/glow", [60, 20, 520, 520], { ...low, alpha: 0.7 }),
    sparks: drift(stage, { src: "common/spark", count: 14, speed: [0, 46], sway: 26, twinkle: 0.8 }),
    floor: holder([320, 520, 0, 0], { ...low, touchable: false }),
    spoil: loader([220, 170, 200, 200], { ...low, sizing: "fit", pivot: [0.5, 0.5] }),
    nameTxt: text([120, 400, 400, 50], { ...edged, ...low, size: "title", color: "#ffd36a" }),
    board: image("common/panel", [18, 574, 604, 366], low),
    hintTxt: text([28, 600, 584, 70], { ...strong, ...low, size: "note", align: "center", fit: "shrink" }),
    plate: image("common/hollow", [44, 690, 552, 122], low),
    frame: part<typeof MiddleCell>("common/MiddleCell", [64, 710, 82, 82], low),
    ownTxt: text([166, 710, 180, 82], { ...strong, ...low, size: "name", color: "#b9cbe8" }),
    icon: loader([350, 726, 52, 52], { ...low, sizing: "fit" }),
    countTxt: text([408, 710, 170, 82], {
      ...strong,
      ...low,
      size: 42,
      color: "#ffd36a",
      fit: "shrink",
    }),
    guideBtn: button("common/GoldButton", [150, 830, 340, 80], { ...low, title: "前往兑换" }),
  },
  transitions: {
    life: [swing("spoil", 1800, { y: 0 }, { y: -24 })],
  },
});
