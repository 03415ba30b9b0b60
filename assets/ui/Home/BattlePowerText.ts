import { image, labelComponent, text } from "#kit/layout/layout.ts";

/** The power of a side. It appears at the beginning of a fight. */
export const BattlePowerText = labelComponent({
  size: [170, 40],
  passive: true,
  children: {
    sign: image("Home/power", [8, 4, 32, 32]),
    title: text([46, 0, 120, 40], {
      size: "heading",
      bold: true,
      color: "#ffd36a",
      outline: "#0b1220",
      valign: "middle",
    }),
  },
});
