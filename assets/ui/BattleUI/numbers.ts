import { component, digits } from "#kit/layout/layout.ts";

/** A number that pops up over the head of a fighter. */
export const BulleText = component({
  size: [0, 0],
  passive: true,
  children: {
    num: digits([-150, -30, 300, 60], { font: "BattleFont1", align: "center", pivot: [0.5, 0.5] }),
  },
  transitions: {
    /** The number rises and fades. */
    t0: [
      { child: "num", for: 240, from: { scale: 0.45 }, to: { scale: 1 }, ease: "backOut" },
      { child: "num", for: 900, from: { y: 0 }, to: { y: -100 }, ease: "quintOut" },
      { child: "num", at: 640, for: 260, to: { alpha: 0 }, ease: "quadIn" },
    ],
    /** The number stays in place, so that it can be read among many others. */
    stay: [
      { child: "num", for: 240, from: { scale: 0.45, y: 0 }, to: { scale: 1, y: -20 }, ease: "backOut" },
      { child: "num", at: 640, for: 260, to: { alpha: 0 }, ease: "quadIn" },
    ],
  },
});
