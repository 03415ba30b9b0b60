import { image, labelComponent, text } from "#kit/layout/layout.ts";

/**
 * Short messages that float up and fade. A message lives as long as its transition "t0". Each new one appears 50
 * pixels below the previous one, so the list never grows higher than that.
 */

const plate = image("common/toast", [40, 0, 560, 46]);

export const WarnNoticeView = labelComponent({
  size: [640, 46],
  passive: true,
  children: {
    plate,
    title: text([70, 2, 500, 42], {
      size: "heading",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
  },
  transitions: {
    t0: [
      { for: 140, from: { scale: 0.7, alpha: 0 }, to: { scale: 1, alpha: 1 }, ease: "backOut" },
      { at: 1500, for: 350, to: { y: -40 }, ease: "quadIn" },
      { at: 1500, for: 350, from: { alpha: 1 }, to: { alpha: 0 } },
    ],
  },
});

const number = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** The player's new power, and the change. */
export const PowerChangeView = labelComponent({
  size: [640, 46],
  passive: true,
  controllers: { type: ["up", "down"] },
  children: {
    plate,
    name: text([110, 0, 80, 46], {
      ...number,
      text: "战力",
      size: "heading",
      color: "#ffd36a",
      align: "right",
    }),
    title: text([204, 0, 170, 46], { ...number, size: "title" }),
    lblAdd: text([390, 0, 160, 46], { ...number, size: "button", color: "#3ecf8e" }),
    lblSub: text([390, 0, 160, 46], { ...number, size: "button", color: "#ff5a4e" }),
  },
  show: { lblAdd: { type: ["up"] }, lblSub: { type: ["down"] } },
  transitions: {
    t0: [
      { for: 180, from: { scale: 0.6, alpha: 0 }, to: { scale: 1, alpha: 1 }, ease: "backOut" },
      { at: 1600, for: 350, from: { alpha: 1 }, to: { alpha: 0 } },
      { at: 1600, for: 350, to: { y: -40 }, ease: "quadIn" },
    ],
  },
});

/** A comment that runs across the screen. It is as wide as its text. The game behind it stays visible. */
export const barrageItem = labelComponent({
  size: [60, 40],
  children: {
    plate: image("common/pill", [0, 0, 60, 40], { stick: ["width", "height"] }),
    title: text([18, 4, 0, 0], { bold: true, outline: "#0b1220", fit: "none" }),
  },
});
