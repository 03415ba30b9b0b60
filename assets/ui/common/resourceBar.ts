import { button, component, image, labelComponent, list, loader, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/** The player's amount of a currency. The picture and the ground react to taps separately. */
export const amount = {
  bg: image("common/pill", [16, 8, 148, 40], { touchable: true }),
  icon: loader([0, 2, 52, 52], { touchable: true }),
  title: text([54, 8, 72, 40], {
    size: "name",
    bold: true,
    outline: "#0b1220",
    outlineWidth: 2,
    valign: "middle",
  }),
};
/** The place of the button that leads to more of the currency. */
export const plusBox: Box = [126, 9, 37, 38];

/** The player's amounts of the currencies that the present window uses. */
export const ResourceBar = component({
  size: [640, 82],
  passive: true,
  children: {
    list: list([8, 26, 624, 56], {
      item: "common/ResourceBarItem",
      flow: "row",
      scroll: "none",
      select: "none",
      align: "right",
      gap: [4, 0],
    }),
  },
});

export const ResourceBarItem = labelComponent({
  size: [166, 56],
  controllers: { showAdd: ["no", "yes"], room: ["usual", "narrow"] },
  children: { ...amount, btnAdd: button("common/PlusButton", plusBox) },
  show: { btnAdd: { showAdd: ["yes"] } },
  pages: {
    showAdd: { no: { title: { width: 104 } } },
    room: { narrow: { bg: { width: 104 }, title: { width: 62 } } },
  },
});
