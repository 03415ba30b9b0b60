import { button, component, image, labelComponent, loader, text } from "#kit/layout/layout.ts";

/** Prices, and amounts that the player chooses. */

/** A price or an amount, for `MoneyCostLabel`. For a price on a button, use a `PriceButton`. */
export const CostLabel = labelComponent({
  size: [140, 40],
  passive: true,
  children: {
    icon: loader([0, 2, 36, 36], { stick: "middle" }),
    title: text([42, 0, 98, 40], {
      size: "name",
      bold: true,
      outline: "#0b1220",
      valign: "middle",
      stick: ["width", "height"],
    }),
  },
});

/** Sets an amount up to a maximum, for `MoneyCostBar`. A hint says that the player can hold the buttons. */
export const AmountBar = component({
  size: [320, 64],
  controllers: { disabled: ["no", "yes"], cNotice: ["no", "yes"] },
  children: {
    btnSub: button("common/MinusButton", [0, 1, 60, 62]),
    plate: image("common/hollow", [68, 5, 184, 54], { stick: "width" }),
    title: text([76, 13, 168, 36], {
      size: "button",
      bold: true,
      color: "#ffd36a",
      align: "center",
      valign: "middle",
      stick: "width",
    }),
    btnAdd: button("common/AddButton", [260, 1, 60, 62], { stick: "right" }),
    notice: image("common/toast", [20, -50, 280, 42], { stick: "center" }),
    noticeTxt: text([20, -50, 280, 42], {
      text: "长按可以加速",
      size: "label",
      color: "#ffd36a",
      align: "center",
      valign: "middle",
      stick: "center",
    }),
  },
  show: { notice: { cNotice: ["yes"] }, noticeTxt: { cNotice: ["yes"] } },
  pages: {
    disabled: {
      yes: { btnSub: { grayed: true }, btnAdd: { grayed: true }, title: { color: "#7f8ca8" } },
    },
  },
});
