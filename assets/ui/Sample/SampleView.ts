/*
 * A small example of a window: a panel with a greeting and a button component defined beside it.
 */
import { button, buttonComponent, component, image, text } from "#kit/layout/layout.ts";

export const SampleButton = buttonComponent({
  size: [180, 68],
  children: {
    plate: image("Sample/gold", [0, 0, 180, 68]),
    title: text([0, 0, 180, 68], {
      size: 26,
      color: "#3a1c00",
      bold: true,
      align: "center",
      valign: "middle",
    }),
  },
});

/**
 * The button keeps the size of SampleButton and is centered: (640 − 180) / 2 = 230.
 */
export const SampleView = component({
  size: [640, 1136],
  children: {
    panel: image("Sample/panel", [50, 300, 540, 400]),
    titleTxt: text([50, 340, 540, 50], { text: "你好，指挥官", size: 34, align: "center" }),
    okBtn: button("Sample/SampleButton", [230, 600, 180, 68], { title: "确定" }),
  },
});
