import { buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { placeAir, screenFrame } from "../common/frames.ts";

const words = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** A board that leads to a room of the smithy. */
export const RoomBoard = buttonComponent({
  size: [604, 216],
  controllers: { state: ["open", "closed"] },
  children: {
    icon: loader([0, 0, 604, 216]),
    title: text([36, 44, 330, 60], { size: 42, outlineWidth: 3, ...words }),
    hintTxt: text([36, 108, 330, 60], { size: "label", color: "#dbe6fb", fit: "height", ...words }),
    locked: image("common/locked", [276, 42, 56, 60]),
    imgRed: image("common/redDot", [574, -4, 26, 28], { visible: false }),
  },
  show: { locked: { state: ["closed"] } },
});

/** The entrance of the smithy. The boards to its rooms stand below the fire, within the thumb's reach. */
export const SmithyListView = component({
  size: [640, 1136],
  children: {
    frame: screenFrame("改造中心", "forge"),
    scene: loader([0, -46, 640, 1066], {
      url: "ui_di_bgc_002_jpg",
      sizing: "fill",
      valign: "top",
      stick: "height",
    }),
    fire: part("common/Glow", [320 - 238, 180, 68, 68], { scale: 7, alpha: 0.5, touchable: false }),
    air: placeAir("forge"),
    listItem: list([18, 548, 604, 460], {
      item: "Smithy/RoomBoard",
      gap: [0, 16],
      margin: [0, 6, 0, 0],
      scroll: "none",
      select: "none",
      stick: "bottom",
    }),
  },
});
