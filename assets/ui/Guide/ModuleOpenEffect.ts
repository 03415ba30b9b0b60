import { button, component, holder, image, list, part, shape, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** A task in a feature that has just been unlocked. */
export const OpenTaskItem = component({
  size: [536, 170],
  children: {
    card: image("common/card", [0, 0, 536, 162]),
    descTxt: text([20, 12, 340, 40], { ...strong, size: "name", rich: true, fit: "shrink" }),
    timeTxt: text([366, 12, 152, 40], { size: "label", color: "#9fb4d6", align: "right", valign: "middle" }),
    rewardList: list([20, 64, 330, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    goBtn: button("common/BlueButton", [368, 74, 150, 66], { title: "前往" }),
    getBtn: button("common/GoldButton", [368, 74, 150, 66], { title: "领取" }),
  },
});

/** Describes a feature that opens soon or has just opened. The dialog grows with the list of tasks. */
export const Trailer = component({
  size: [584, 352],
  children: {
    frame: dialogFrame([584, 352], "功能预告"),
    db: holder([146, 188, 0, 0], { scale: 0.78 }),
    descTxt: text([272, 92, 280, 92], { size: "name", color: "#d3e0f8", fit: "height", lineSpacing: 6 }),
    item: part("common/ItemCell", [272, 202, 104, 104]),
    getBtn: button("common/GoldButton", [392, 220, 160, 70]),
    taskList: list([24, 330, 536, 0], { item: "Guide/OpenTaskItem", scroll: "none", select: "none" }),
  },
});

/** A feature opens: its sign lights up and flies to its button. The component also announces the next feature. */
export const ModuleOpenEffect = component({
  size: [640, 1136],
  passive: true,
  controllers: { c1: ["notice", "trailer"] },
  children: {
    bgClose: shape([0, 0, 640, 1136], { color: "#070c18", stick: ["width", "height"], touchable: true }),
    db: holder([320, 470, 0, 0], { stick: "middle" }),
    hintTxt: text([0, 780, 640, 30], {
      text: "点击屏幕继续",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      stick: "middle",
    }),
    trailer: part<typeof Trailer>("Guide/Trailer", [28, 392, 584, 352]),
  },
  show: {
    bgClose: { c1: ["notice"] },
    db: { c1: ["notice"] },
    hintTxt: { c1: ["notice"] },
    trailer: { c1: ["trailer"] },
  },
});
