import { image, labelComponent, text } from "#kit/layout/layout.ts";

/** Short words that float up and fade. Each lives as long as its transition "t0". */

export const WarnNoticeView = labelComponent({
  size: [520, 56],
  passive: true,
  children: {
    plate: image("common/toast", [0, 0, 520, 56]),
    title: text([40, 0, 440, 56], {
      size: 25,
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

/** The player's power after a change, and how much it changed. */
export const PowerChangeView = labelComponent({
  size: [520, 64],
  passive: true,
  controllers: { type: ["up", "down"] },
  children: {
    plate: image("common/toast", [0, 4, 520, 56]),
    name: text([90, 0, 90, 64], {
      text: "战力",
      size: 26,
      bold: true,
      color: "#ffd36a",
      align: "right",
      valign: "middle",
    }),
    title: text([190, 0, 170, 64], { size: 34, bold: true, outline: "#0b1220", valign: "middle" }),
    lblAdd: text([360, 0, 130, 64], {
      size: 28,
      bold: true,
      color: "#3ecf8e",
      outline: "#0b1220",
      valign: "middle",
    }),
    lblSub: text([360, 0, 130, 64], {
      size: 28,
      bold: true,
      color: "#ff5a4e",
      outline: "#0b1220",
      valign: "middle",
    }),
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
