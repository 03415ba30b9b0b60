/*
 * Lays out a red packet that is first closed and then opened. The controller c1 swaps the closed
 * picture for four layers and the hint to tap. The letter lies between the back of the open packet
 * and its pocket, so it seems to rise out of it. The transition "life" shakes the closed packet
 * and turns the rays, while "open" brings in the letter and the rays. Both act on the rays but on
 * different properties, rotation in one, alpha and scale in the other, so they can run together.
 * The touch area comes first and so lies under the other controls.
 */
import { button, component, image, part, text } from "#kit/layout/layout.ts";
import type { TapToClose } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { strong } from "../common/looks.ts";
import { label, shadow } from "./packets.ts";

/**
 * The rays and the closed packet rotate, and without this pivot they would swing around a corner.
 */
const middle = { pivot: [0.5, 0.5] } as const;

/** A red packet that opens. A letter with the money rises out of it. */
export const RPOpenView = component({
  size: [640, 900],
  controllers: { c1: ["closed", "opened"] },
  children: {
    imgMask: part("RedPackage/TouchArea", [0, 0, 640, 900]),
    burst: image("RedPackage/burst", [20, 90, 600, 600], middle),
    opened: image("RedPackage/opened", [140, 300, 360, 420]),
    letter: part<typeof PacketLetter>("RedPackage/PacketLetter", [160, 190, 320, 330], { touchable: false }),
    pocket: image("RedPackage/pocket", [140, 300, 360, 420]),
    closed: image("RedPackage/closed", [140, 220, 360, 420], middle),
    head: part<typeof FacePanel>("common/FacePanel", [150, 44, 92, 92]),
    nameTxt: text([272, 52, 280, 40], { ...strong, ...shadow, size: "heading", fit: "shrink" }),
    fromTxt: text([272, 92, 280, 34], { ...label, ...shadow, text: "的红包" }),
    tapHint: part<typeof TapToClose>("common/TapToClose", [0, 800, 640, 30], { touchable: false }),
    btnClose: button("common/CloseButton", [560, 26, 60, 62]),
  },
  show: {
    burst: { c1: ["opened"] },
    opened: { c1: ["opened"] },
    letter: { c1: ["opened"] },
    pocket: { c1: ["opened"] },
    tapHint: { c1: ["opened"] },
    closed: { c1: ["closed"] },
  },
  transitions: {
    life: [
      { child: "closed", for: 90, from: { rotation: -3 }, to: { rotation: 3 }, again: 12, mirrored: true },
      {
        child: "burst",
        for: 24_000,
        from: { rotation: 0 },
        to: { rotation: 360 },
        again: 100,
        ease: "linear",
      },
    ],
    open: [
      { child: "letter", for: 420, from: { y: 190, scale: 0.7 }, to: { y: 0, scale: 1 }, ease: "backOut" },
      { child: "burst", for: 360, from: { alpha: 0, scale: 0.4 }, to: { alpha: 1, scale: 1 } },
    ],
  },
});

/** An empty area that receives all taps beside the other controls. */
export const TouchArea = component({ size: [640, 900], children: {} });

/**
 * The pivot makes the letter grow from its middle when "open" scales it from 0.7 to 1. The mark
 * for a doubled gain starts at y -24, so it sticks out above the paper. The texts shrink to fit,
 * so a long sum stays within 300.
 */
export const PacketLetter = component({
  size: [320, 330],
  pivot: [0.5, 0.5],
  children: {
    paper: image("RedPackage/letter", [0, 0, 320, 330]),
    tipsTxt: text([16, 22, 288, 40], {
      ...strong,
      size: "name",
      color: "#8a2a1a",
      align: "center",
      fit: "shrink",
    }),
    moneyTxt: text([10, 66, 300, 84], {
      ...strong,
      size: 60,
      color: "#c8341f",
      align: "center",
      fit: "shrink",
    }),
    imgDouble: image("RedPackage/double", [206, -24, 110, 60]),
  },
});
