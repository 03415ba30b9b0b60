import { buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemFrame } from "./cells.ts";
import { cellDot, redDot } from "./dots.ts";
import { inLineup } from "./looks.ts";

/** Large hero cards for the player's collection, and the choice of a camp for their lists. */

/** The area of a card, the look of its texts, and the colours of its ground by quality. */
export const cardArea: Box = [0, 0, 160, 214];
export const onCard = {
  bold: true,
  outline: "#0a1020",
  outlineWidth: 2.5,
  align: "center",
  valign: "middle",
} as const;
export const cardColors = ["white", "green", "blue", "purple", "orange", "red", "colorful"];

/** The texts and signs on a hero's card. Cards in the handbook have no level. */
export const HeroCardBody = component({
  size: [160, 214],
  passive: true,
  controllers: { isBook: ["no", "yes"], isConstract: ["none", "source", "target"] },
  children: {
    heroLoader: loader([7, 6, 146, 140], { sizing: "fill" }),
    shade: image("common/nameShade", [6, 106, 148, 100]),
    raceIcon: loader([7, 6, 38, 38]),
    posIcon: loader([10, 46, 30, 30]),
    nameTxt: text([8, 153, 144, 28], { ...onCard, size: "label", fit: "shrink" }),
    lvText: text([8, 180, 144, 24], { ...onCard, size: "note" }),
    imgColor: loader(cardArea, { sizing: "stretch" }),
    contract: image("common/contract", [118, 112, 30, 30]),
  },
  show: { contract: { isConstract: ["source", "target"] }, lvText: { isBook: ["no"] } },
  pages: { isBook: { yes: { nameTxt: { y: 164 } } } },
});

/** A hero's card. The ground has the colour of the quality. A ribbon marks the heroes in the story lineup. */
export const HeroCard = buttonComponent({
  size: [160, 214],
  controllers: {
    button: ["up", "selected"],
    color: cardColors.map((_, quality) => String(quality)),
    isFight: ["no", "yes"],
  },
  children: {
    ground: loader(cardArea, { sizing: "stretch" }),
    bagItem: part<typeof HeroCardBody>("common/HeroCardBody", cardArea),
    imgStar: loader([20, 118, 120, 36], { sizing: "none", valign: "bottom" }),
    starTxt: text([60, 124, 40, 28], { ...onCard, size: "note" }),
    ribbon: image("common/cornerRibbon", [88, 0, 72, 72]),
    ribbonTxt: text([101, 13, 60, 24], {
      ...inLineup,
      rotation: 45,
      pivot: [0.5, 0.5],
    }),
    chosen: image("common/chosen", [-7, -7, 174, 228]),
    imgRed: cellDot(160),
  },
  show: {
    ribbon: { isFight: ["yes"] },
    ribbonTxt: { isFight: ["yes"] },
    chosen: { button: ["selected"] },
  },
  pages: {
    color: Object.fromEntries(
      cardColors.map((name, quality) => [
        String(quality),
        { ground: { icon: `ui://common/ui_1_dj_di_${name}` } },
      ]),
    ),
  },
});

/** A camp in the choice of camps. */
export const CampTab = buttonComponent({
  size: [66, 66],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/tabPlate", [0, 0, 66, 66]),
    on: image("common/tabPlateOn", [0, 0, 66, 66]),
    icon: loader([9, 8, 48, 48]),
    imgRed: redDot(66),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});

/** The six camps side by side, for `CampFilter`. */
export const campTabs = (box: Box) =>
  list(box, { item: "common/CampTab", flow: "row", gap: [14, 0], scroll: "none", select: "none" });

/** The place for a medal of a hero. */
export const MedalSlot = buttonComponent({
  size: [96, 96],
  controllers: { showLv: ["no", "yes"] },
  children: {
    lockImg: image("common/lockedPlace", [0, 0, 96, 96]),
    addImg: image("common/medalPlace", [0, 0, 96, 96]),
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104], { scale: 0.92 }),
    txtLv: text([2, 68, 92, 24], { ...onCard, size: "note", fit: "shrink" }),
    imgRed: cellDot(96),
  },
  show: { txtLv: { showLv: ["yes"] } },
});

/** A hero that the next star needs. It can also stand for any hero of a kind. */
export const MaterialCell = buttonComponent({
  size: [108, 140],
  controllers: { full: ["no", "yes"], main: ["no", "yes"] },
  children: {
    frame: part("common/HeroCell", [2, 0, 104, 104]),
    mainLight: image("common/chosen", [-5, -7, 118, 118]),
    plus: image("common/plus", [34, 30, 40, 40]),
    count: text([34, 5, 54, 26], { size: "label", bold: true, align: "right", outline: "#0b1220" }),
    nameTxt: text([-6, 108, 120, 26], { size: "note", fit: "shrink", align: "center", valign: "middle" }),
    imgRed: cellDot(106),
  },
  show: { mainLight: { main: ["yes"] } },
});

/** The place for a piece of equipment. While it is empty, it shows a sign. */
export const EquipSlot = buttonComponent({
  size: [96, 96],
  controllers: { full: ["no", "yes"] },
  children: {
    icon: loader([0, 0, 96, 96], { url: "common/weaponPlace" }),
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104], { scale: 0.92 }),
    imgRed: cellDot(96),
  },
  show: { frame: { full: ["yes"] } },
});
