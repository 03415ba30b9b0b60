/*
 * Lays out the advertising strips as a list with one strip per page, and a row of three marks that
 * tells which strip is visible. Each strip holds all three backgrounds and shows the one that
 * `bgUrl` names.
 */
import { component, image, list, text } from "#kit/layout/layout.ts";

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * A tuple rather than an array, so that it can be spread into a box of four numbers.
 */
const size = [640, 150] as const;
/**
 * These indexes are the pages of both controllers and also the ends of the picture names. A fourth
 * strip needs a picture, a child, a mark and rules in `show`.
 */
const marks = ["0", "1", "2"] as const;
const wholes = marks.map((index) => image(`WarBreakView/ad${index}`, [0, 0, ...size]));

/** A strip that advertises the pass. The second picture shows only gifts. */
export const WarBreaktAdPlayItem = component({
  size,
  controllers: { bgUrl: marks },
  children: {
    ad0: wholes[0]!,
    ad1: wholes[1]!,
    ad2: wholes[2]!,
    itemList: list([24, 20, 104, 104], {
      item: "common/ItemCell",
      flow: "row",
      gap: [14, 0],
      scroll: "none",
      select: "none",
    }),
    titleTxt: text([148, 28, 360, 44], { ...strong, size: "button", color: "#ffd36a", fit: "shrink" }),
    descTxt: text([148, 74, 360, 38], { ...strong, size: "label", fit: "shrink" }),
  },
  show: { ad0: { bgUrl: ["0"] }, ad1: { bgUrl: ["1"] }, ad2: { bgUrl: ["2"] } },
  pages: { bgUrl: { "1": { itemList: { x: 91, width: 458 } } } },
});

/**
 * Three marks take 290 to 350, which is centered on 320. The "on" marks cover the "off" marks in
 * the same place, so only the former need rules.
 */
const mark = (place: number, isOn: boolean) =>
  image(`WarBreakView/mark${isOn ? "On" : "Off"}`, [290 + 24 * place, 132, 12, 12]);

/** The advertising strips. They appear one after the other. */
export const Promotion = component({
  size,
  controllers: { picPlayMark: marks },
  children: {
    picList: list([0, 0, ...size], {
      item: "WarBreakView/WarBreaktAdPlayItem",
      flow: "pages",
      columns: 1,
      rows: 1,
      select: "none",
    }),
    off0: mark(0, false),
    off1: mark(1, false),
    off2: mark(2, false),
    on0: mark(0, true),
    on1: mark(1, true),
    on2: mark(2, true),
  },
  show: { on0: { picPlayMark: ["0"] }, on1: { picPlayMark: ["1"] }, on2: { picPlayMark: ["2"] } },
});
