import { buttonComponent, component, image, loader, part, text } from "#kit/layout/layout.ts";
import { cardColors, cardArea, onCard } from "../common/heroCards.ts";

/** A card with a drawn hero or item. Its frame has the colour of the quality. */
export const SummonIngCardItem = component({
  size: [160, 214],
  controllers: { c1: cardColors, kind: ["hero", "item"] },
  children: {
    ground: loader(cardArea, { sizing: "stretch" }),
    heroLoader: loader([7, 6, 146, 146], { sizing: "fill" }),
    shade: image("SummonIngView/shade", [6, 108, 148, 98]),
    raceIcon: loader([7, 6, 40, 40]),
    posIcon: loader([11, 48, 32, 32]),
    itemicon: part("SummonIngView/PieceMark", [112, 8, 40, 40]),
    imgStar: loader([20, 122, 120, 36], { sizing: "none", valign: "bottom" }),
    starTxt: text([60, 128, 40, 28], { ...onCard, size: "note" }),
    nameTxt: text([8, 160, 144, 34], { ...onCard, size: "heading", fit: "shrink" }),
    numTxt: text([60, 112, 92, 30], { ...onCard, size: "heading", align: "right" }),
  },
  pages: {
    c1: Object.fromEntries(
      cardColors.map((name) => [name, { ground: { icon: `ui://common/ui_1_dj_di_${name}` } }]),
    ),
    kind: { item: { heroLoader: { x: 30, y: 22, width: 100, height: 100 } } },
  },
});

/** The mark on pieces and items, which distinguishes them from heroes. */
export const PieceMark = component({
  size: [40, 40],
  passive: true,
  children: { mark: image("SummonIngView/pieceMark", [0, 0, 40, 40]) },
});

/** A result in the list of results. */
export const ResultCell = buttonComponent({
  size: [142, 146],
  children: {
    frame: part("common/ItemCell", [-7, -3, 104, 104], { scale: 1.25 }),
    new: part("SummonIngView/NewMark", [82, 0, 58, 34]),
  },
});

/** Marks a hero that the player has drawn for the first time. */
export const NewMark = component({
  size: [58, 34],
  passive: true,
  children: {
    flag: image("common/flagRed", [0, 0, 58, 34]),
    title: text([0, 0, 56, 32], { text: "新", size: "note", bold: true, align: "center", valign: "middle" }),
  },
});
