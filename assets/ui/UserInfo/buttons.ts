import { buttonComponent, image, loader, text } from "#kit/layout/layout.ts";

export const EditButton = buttonComponent({
  size: [60, 62],
  children: {
    plate: image("common/roundBlue", [0, 0, 60, 62]),
    sign: image("UserInfo/edit", [15, 14, 30, 30]),
  },
});

/** The price stands on dark ground, since it turns red when the player cannot pay it. */
export const NameCostButton = buttonComponent({
  size: [218, 72],
  children: {
    plate: image("common/buttonGold", [0, 0, 218, 72]),
    name: text([18, 2, 66, 60], {
      text: "更改",
      size: "button",
      bold: true,
      color: "#3a1c00",
      valign: "middle",
    }),
    hollow: image("common/pill", [86, 11, 116, 42]),
    icon: loader([94, 12, 40, 40]),
    title: text([134, 11, 60, 42], { size: "heading", bold: true, align: "center", valign: "middle" }),
  },
});
