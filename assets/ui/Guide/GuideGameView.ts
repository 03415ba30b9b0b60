import { button, component, group, holder, image, list, loader, shape, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { strong } from "../common/looks.ts";

/** Larger than the game area, so that it covers the whole screen of any phone. */
const everywhere: Box = [-150, -150, 940, 1630];
const dark = { color: "#050a14", colorAlpha: 1 } as const;

/** A panel of a comic. The tutorial places it; its size is that of its picture. */
const panel = (index: number) =>
  loader([40 + 290 * (index % 2), 150 + 220 * Math.floor(index / 2), 0, 0], {
    sizing: "none",
    align: "left",
    valign: "top",
    group: "cartoonGroup",
    touchable: false,
  });
const side = () => shape(everywhere, { ...dark, alpha: 0.55, visible: false, touchable: true });

/** One step of the tutorial over the game: a speaking character, or a finger that points to the one thing to tap. */
export const GuideGameView = component({
  size: [640, 1136],
  passive: true,
  controllers: { c1: ["left", "right"], c2: ["page", "strip"] },
  children: {
    bgimg: shape(everywhere, { ...dark, touchable: true }),
    guideBg: loader([0, -80, 640, 1296], { sizing: "fill", stick: ["width", "height"] }),
    bgList: list([0, 0, 640, 1136], { item: "Guide/Panorama", select: "none", stick: ["width", "height"] }),
    bgclose: shape(everywhere, { touchable: true }),

    cartoonGroup: group(),
    cartoon0: panel(0),
    cartoon1: panel(1),
    cartoon2: panel(2),
    cartoon3: panel(3),
    cartoon4: panel(4),
    cartoon5: panel(5),
    cartoon6: panel(6),
    cartoon7: panel(7),

    onTxt: text([120, 1040, 400, 40], {
      text: "点击屏幕继续",
      size: "heading",
      color: "#b9cbe8",
      align: "center",
      visible: false,
      stick: "bottom",
      ...strong,
    }),

    // The four sides around the hole through which the player taps the game
    maskShape0: side(),
    maskShape1: side(),
    maskShape2: side(),
    maskShape3: side(),
    holeImg: image("Guide/hole", [0, 0, 80, 80], { visible: false }),

    halfImg: loader([-60, 750, 400, 386], { sizing: "none", align: "left", valign: "top", touchable: false }),
    talkGroup2: group(),
    talkImg: image("Guide/talk", [0, 992, 640, 240], { group: "talkGroup2", stick: "bottom" }),
    moreImg: image("Guide/more", [588, 1092, 28, 20], { group: "talkGroup2", stick: "bottom" }),
    talktxt: text([36, 1012, 568, 80], {
      size: "heading",
      color: "#eaf1ff",
      rich: true,
      valign: "middle",
      lineSpacing: 8,
      fit: "height",
      group: "talkGroup2",
      stick: "bottom",
    }),
    talkGroup: group(),
    tipsImg: image("common/panelGold", [300, 800, 320, 108], { group: "talkGroup" }),
    tipsTxt: text([320, 814, 340, 74], {
      size: "heading",
      color: "#ffe6a3",
      rich: true,
      align: "center",
      valign: "middle",
      lineSpacing: 6,
      fit: "height",
      group: "talkGroup",
    }),

    fnger: holder([0, 0, 0, 0], { touchable: false }),
    imgFinger: image("Guide/finger", [0, 0, 84, 96], { visible: false }),
    skipbtn: button("Guide/SkipButton", [270, 68, 100, 60]),
  },
});
