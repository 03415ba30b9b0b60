import { buttonComponent, image, text } from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";

/** The daily chest. A tap opens it. */
export const ChestTouch = buttonComponent({
  size: [148, 160],
  controllers: { state: ["waiting", "taken"] },
  children: {
    taken: image("AssistantUI/boxTaken", [24, 20, 100, 100]),
    title: text([0, 124, 148, 34], {
      text: "每日福利",
      size: "label",
      bold: true,
      align: "center",
      valign: "middle",
      outline: "#0b1220",
      outlineWidth: 2,
    }),
    imgRed: redDot(140, { visible: true }),
  },
  show: { taken: { state: ["taken"] }, imgRed: { state: ["waiting"] } },
});
