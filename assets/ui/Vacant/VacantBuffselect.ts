/*
 * Lays out the dialog in which the player picks one of three buffs, with his heroes above the
 * cards and a time text and a check button below. The controller c1 of a hero swaps the life bar
 * for the word for fallen. The card size is set once, for the card itself and for the function
 * that places the three.
 */
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { QuestionFrame } from "../common/dialogs.ts";
import type { FacePanel } from "../common/heads.ts";
import type { GreenBar } from "../common/values.ts";

const strong = { bold: true, valign: "middle", align: "center" } as const;
const [width, height] = [600, 722];
/**
 * A card placed at y 268 ends at 568, 16 above the time text at 584. A taller card means moving
 * what lies below.
 */
const [cardWidth, cardHeight] = [174, 300];

/** A hero with his remaining life. */
export const HeroHpItem = component({
  size: [86, 108],
  controllers: { c1: ["stands", "fallen"] },
  children: {
    frame: part<typeof FacePanel>("common/FacePanel", [4, 2, 92, 92], { scale: 0.85 }),
    hpbar: part<typeof GreenBar>("common/GreenBar", [3, 88, 80, 16], { inside: { title: { alpha: 0 } } }),
    fallenTxt: text([0, 84, 86, 24], { ...strong, text: "阵亡", size: "note", color: "#ff8a7a" }),
  },
  show: { hpbar: { c1: ["stands"] }, fallenTxt: { c1: ["fallen"] } },
});

/** One of the three buffs. */
export const BuffCard = buttonComponent({
  size: [cardWidth, cardHeight],
  children: {
    card: image("Vacant/card", [0, 0, cardWidth, cardHeight]),
    buffimg: loader([43, 20, 88, 88]),
    buffname: text([6, 116, cardWidth - 12, 38], { ...strong, size: "heading", fit: "shrink" }),
    desc: text([12, 160, cardWidth - 24, 126], {
      size: "label",
      color: "#d9c8f4",
      align: "center",
      lineSpacing: 5,
      fit: "height",
    }),
  },
});

/**
 * Steps by the card width and a gap of 14, which gives x 25, 213 and 401 for index 0 to 2. The
 * last card ends at 575 and leaves the same 25 on the right of the 600 wide window.
 */
const buff = (index: number) =>
  part<typeof BuffCard>("Vacant/BuffCard", [25 + index * (cardWidth + 14), 268, cardWidth, cardHeight]);

/** Between two groups of fights, the player chooses one of three buffs. */
export const VacantBuffselect = component({
  size: [width, height],
  children: {
    frame: part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, width, height], {
      inside: { title: { text: "虚空战舰·选择增益" } },
    }),
    teamPlate: image("common/hollow", [25, 92, 550, 130]),
    pList: list([32, 104, 536, 108], {
      item: "Vacant/HeroHpItem",
      flow: "row",
      gap: [4, 0],
      align: "center",
      scroll: "none",
      select: "none",
    }),
    buff1: buff(0),
    buff2: buff(1),
    buff3: buff(2),
    timeTxt: text([25, 584, 550, 40], { ...strong, size: "heading", color: "#eaf1ff" }),
    btnSelect: button("common/CheckButton", [190, 636, 240, 50], { title: "以后自动选择" }),
  },
});
