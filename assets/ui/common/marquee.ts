import { component, image, shape, text } from "#kit/layout/layout.ts";

/** The strip for the server's notices. They pass from right to left and are only visible inside "maskImg". */
export const MarqueeView = component({
  size: [640, 24],
  passive: true,
  controllers: { isShow: ["hidden", "shown"] },
  children: {
    plate: image("common/pill", [10, 0, 620, 24]),
    sign: image("common/megaphone", [24, 2, 20, 20]),
    maskImg: shape([54, 0, 545, 24], { color: "#000000", colorAlpha: 1 }),
    txt: text([599, 0, 0, 0], { size: "note", outline: "#0b1220", fit: "none", rich: true }),
  },
  show: {
    plate: { isShow: ["shown"] },
    sign: { isShow: ["shown"] },
    txt: { isShow: ["shown"] },
  },
});
