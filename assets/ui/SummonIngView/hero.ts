/*
 * Builds the full-screen appearance of one hero from layers: the hall, a coloured light, beams,
 * podium, the figure's holder and the texts. Three independent controllers choose what is visible:
 * cStar picks one of the three lights, cType1 one of the two position icons, and starType either a
 * row of stars or a picture with a number. The enter transition finds its children by name, so a
 * renamed child must be renamed there too. Its last step starts at 420 and runs for 260, so the
 * whole entrance takes 680 milliseconds.
 */
import { component, holder, image, list, loader, text } from "#kit/layout/layout.ts";

/**
 * Shared look of the texts over the bright lights. Each text spreads it first and then adds its
 * own size and colour, so a key written after the spread wins. The const assertion keeps "middle"
 * a literal type instead of a plain string.
 */
const written = { bold: true, outline: "#0b1220", outlineWidth: 3, valign: "middle" } as const;

/** The hall in which heroes appear. It stands behind the cards. Behind a good hero, coloured light covers it. */
export const hall = loader([0, 0, 640, 1136], {
  url: "zhaomu_result_jpg",
  sizing: "fill",
  stick: ["width", "height"],
});

/**
 * The constant has the name of the child because the children use it in shorthand and the enter
 * transition fades in "beams". The picture is drawn at 320 by 345, so it appears here at twice its
 * size.
 */
const beams = image("SummonIngView/beams", [0, 0, 640, 690], { stick: "height" });

/** Presents a good hero on the whole screen. */
export const SummonIngHero = component({
  size: [640, 1136],
  controllers: {
    cStar: ["plain", "purple", "gold"],
    cType1: ["front", "back"],
    starType: ["row", "number"],
  },
  children: {
    hall,
    plain: image("SummonIngView/feast3", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    purple: image("SummonIngView/feast4", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    gold: image("SummonIngView/feast5", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    beams,
    podium: image("SummonIngView/podium", [140, 606, 360, 114], { stick: "middle" }),
    fg: holder([320, 500, 0, 0], { stick: "middle", touchable: false }),
    burst: image("SummonIngView/burst", [80, 230, 480, 480], {
      stick: "middle",
      pivot: [0.5, 0.5],
      alpha: 0,
    }),
    bgName: loader([60, 756, 520, 96], { sizing: "stretch", stick: "middle" }),
    imgCamp: loader([104, 766, 76, 76], { stick: "middle" }),
    labelName: text([190, 760, 260, 88], {
      ...written,
      size: 44,
      align: "center",
      stick: "middle",
      fit: "shrink",
    }),
    posFront: image("common/ui_icon_zhanwei_qian", [470, 780, 48, 48], { stick: "middle" }),
    posBack: image("common/ui_icon_zhanwei_hou", [470, 780, 48, 48], { stick: "middle" }),
    listConfigStar: list([170, 862, 300, 56], {
      item: "SummonIngView/BigStar",
      flow: "row",
      gap: [4, 0],
      scroll: "none",
      select: "none",
      align: "center",
      stick: "middle",
      pivot: [0.5, 0.5],
    }),
    imgStar: loader([200, 866, 240, 48], {
      sizing: "none",
      align: "center",
      valign: "middle",
      stick: "middle",
    }),
    starTxt: text([290, 872, 60, 36], { ...written, size: "heading", align: "center", stick: "middle" }),
    lblTypeDesc2: text([60, 930, 520, 44], {
      ...written,
      size: "button",
      color: "#ffe6a3",
      align: "center",
      stick: "middle",
    }),
    hint: text([120, 1060, 400, 32], {
      text: "点击屏幕继续",
      size: "name",
      color: "#cfe0ff",
      align: "center",
      valign: "middle",
      stick: "bottom",
    }),
  },
  show: {
    plain: { cStar: ["plain"] },
    purple: { cStar: ["purple"] },
    gold: { cStar: ["gold"] },
    posFront: { cType1: ["front"] },
    posBack: { cType1: ["back"] },
    listConfigStar: { starType: ["row"] },
    imgStar: { starType: ["number"] },
    starTxt: { starType: ["number"] },
  },
  transitions: {
    enter: [
      { child: "beams", for: 500, from: { alpha: 0 }, to: { alpha: 1 }, ease: "quadOut" },
      { child: "fg", for: 320, from: { scale: 0.5 }, to: { scale: 1 }, ease: "backOut" },
      {
        child: "burst",
        for: 620,
        from: { scale: 0.2, alpha: 1 },
        to: { scale: 2.6, alpha: 0 },
        ease: "cubicOut",
      },
      ...(["bgName", "imgCamp", "labelName"] as const).map((child) => ({
        child,
        at: 120,
        for: 280,
        from: { x: -420 },
        to: { x: 0 },
        ease: "cubicOut" as const,
      })),
      { child: "listConfigStar", at: 300, for: 260, from: { scale: 0.2 }, to: { scale: 1 }, ease: "backOut" },
      { child: "lblTypeDesc2", at: 420, for: 260, from: { alpha: 0 }, to: { alpha: 1 } },
    ],
  },
});

/**
 * One star in the row of the hero screen. The list there is 300 wide and does not scroll: five
 * stars with gaps of 4 take 276 pixels, while six would need 332 and no longer fit.
 */
export const BigStar = component({
  size: [52, 52],
  passive: true,
  children: { star: image("SummonIngView/star", [0, 0, 52, 52]) },
});
