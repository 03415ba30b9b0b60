/*
 * Lays out the medal screen with two pages, one that refines medals in five slots around a fire
 * and one that exchanges them. Both pages lie over each other in one component, and the page
 * controller decides which children show. The function only turns a list of child names into
 * entries for show; frame, scene and air are in neither list and so stay on both pages. The slots,
 * the ring and the texts inside it are all placed from one middle point, to which the ring picture
 * is fitted.
 */
import { column, row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { placeAir } from "../common/frames.ts";
import type { CostLabel } from "../common/costs.ts";
import type { EmptyPage } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { MagicBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/**
 * The captions stand in the order of the controller pages "refine" and "exchange", and the 2
 * passed to tabbedFrame is their number.
 */
export const RefineTabs = tabStrip(["精炼", "兑换"], { tabWidth: 150 });
export const RefineFrame = tabbedFrame("Smithy/RefineTabs", 2, "medals");

/** A place for a medal that will be melted. */
export const RefineSlot = buttonComponent({
  size: [116, 116],
  controllers: { cFull: ["no", "yes"] },
  children: {
    plate: image("Smithy/slot", [0, 0, 116, 116]),
    plus: image("common/plus", [34, 33, 48, 48]),
    icon: loader([14, 12, 88, 88]),
    imgRed: image("common/redDot", [94, -6, 26, 28], { visible: false }),
  },
  show: { plus: { cFull: ["no"] }, icon: { cFull: ["yes"] } },
});

/** The gift for refining often enough. */
export const GiftButton = buttonComponent({
  size: [96, 96],
  children: {
    icon: loader([8, 6, 80, 80]),
    imgRed: image("common/redDot", [74, -6, 26, 28], { visible: false }),
  },
});

/**
 * The ring picture is 500 by 500 and is placed at this point minus 250, so its center falls here.
 */
const middle = [320, 452] as const;
/**
 * Equals the 208 with which the ring picture draws its circle and the points of its star. Another
 * value here alone would move the slots off those points.
 */
const radius = 208;

/** Five places around the fire. The first is at the top. */
function slot(index: number) {
  const turn = (2 * Math.PI * index) / 5;
  // Sine for x and minus cosine for y start at the top and go clockwise, as y grows downwards.
  // Index 1 turns by 72 degrees and gives about 517.8, 387.7.
  const [x, y] = [middle[0] + radius * Math.sin(turn), middle[1] - radius * Math.cos(turn)];
  // Rounds the middle first and then takes off half of 116, so the corner is a whole number. Index
  // 0 gives 262, 186 and index 1 gives 460, 330.
  const box: Box = [Math.round(x) - 58, Math.round(y) - 58, 116, 116];
  return part<typeof RefineSlot>("Smithy/RefineSlot", box, { stick: "middle" });
}

/**
 * The two buttons of the refine page, each 268 wide, start at 42 and 330.
 */
const [autoBox, refineBox] = row([42, 862, 556, 76], ["*", "*"], 20);
/**
 * The upper box spans 84 to 236, and the lower one takes the rest after the gap, 248 to 948. The
 * exchange slot is placed by its own numbers, at 102 with a height of 116, which leaves 18 above
 * and below it in the upper box.
 */
const [exchangeBox, below] = column([18, 84, 604, 864], [152, "*"], 12);

/**
 * The texts chanceTxt and hintTxt have to fit the dark disc of radius 118 in the ring picture. The
 * corners of 210 by 100 lie about 116 from the middle and those of 200 by 120 about 117, so
 * neither box can grow much. A new child that belongs to one page has to be named in that page's
 * list under show, or it appears on both.
 */
export const SmithyRefineView = component({
  size: [640, 1136],
  controllers: { page: ["refine", "exchange"] },
  children: {
    frame: part<typeof RefineFrame>("Smithy/RefineFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "勋章精炼" } },
    }),
    scene: loader([0, 0, 640, 954], {
      url: "ui_di_bgc_003_jpg",
      sizing: "fill",
      valign: "top",
      stick: "height",
    }),
    air: placeAir("medals"),

    barBox: image("common/panel", [18, 84, 604, 88]),
    expTxt: text([36, 92, 90, 66], { text: "锻炼值", size: "label", color: "#cfe0ff", ...strong }),
    barExp: part<typeof MagicBar>("common/MagicBar", [122, 108, 386, 34]),
    mc: image("Smithy/shine", [496, 60, 136, 136]),
    giftBtn: button("Smithy/GiftButton", [516, 78, 96, 96]),
    helpBtn: button("common/HelpButton", [43, 792, 60, 62]),

    ring: image("Smithy/ring", [middle[0] - 250, middle[1] - 250, 500, 500], { stick: "middle" }),
    itemRefine0: slot(0),
    itemRefine1: slot(1),
    itemRefine2: slot(2),
    itemRefine3: slot(3),
    itemRefine4: slot(4),
    chanceTxt: text([middle[0] - 105, middle[1] - 50, 210, 100], {
      size: "heading",
      color: "#ffd36a",
      outline: "#0b1220",
      align: "center",
      fit: "height",
      lineSpacing: 4,
      stick: "middle",
      ...strong,
    }),
    hintTxt: text([middle[0] - 100, middle[1] - 60, 200, 120], {
      text: "放入2到5枚\n同品质的勋章",
      size: "name",
      color: "#cfc0f0",
      align: "center",
      lineSpacing: 6,
      stick: "middle",
      ...strong,
    }),
    costBox: image("common/pill", [220, 796, 200, 50], { stick: "bottom" }),
    cost: part<typeof CostLabel>("common/CostLabel", [256, 800, 150, 42], { stick: "bottom" }),
    allRefineBtn: button("common/BlueButton", autoBox!, { title: "一键放入", stick: "bottom" }),
    refineBtn: button("common/GoldButton", refineBox!, { title: "精炼", stick: "bottom" }),

    exchangeBox: image("common/panel", exchangeBox),
    itemExchangeItem: part<typeof RefineSlot>("Smithy/RefineSlot", [42, 102, 116, 116]),
    exchangeTxt: text([182, 112, 410, 48], { size: "name", ...strong }),
    cost0: part<typeof CostLabel>("common/CostLabel", [182, 164, 200, 42]),
    hollow: image("common/panel", below, { stick: "height" }),
    listProp: list(below, {
      item: "common/ItemCell",
      flow: "grid",
      columns: 5,
      gap: [10, 14],
      margin: [22, 20, 16, 16],
      select: "none",
      stick: "height",
    }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [40, 300, 560, 400], {
      title: "没有可以兑换的勋章",
      icon: "Smithy/noMedal",
      on: { way: "none" },
    }),
  },
  show: {
    ...only("refine", [
      "barBox",
      "expTxt",
      "barExp",
      "mc",
      "giftBtn",
      "helpBtn",
      "ring",
      "chanceTxt",
      "hintTxt",
      "itemRefine0",
      "itemRefine1",
      "itemRefine2",
      "itemRefine3",
      "itemRefine4",
      "costBox",
      "cost",
      "allRefineBtn",
      "refineBtn",
    ]),
    ...only("exchange", [
      "exchangeBox",
      "itemExchangeItem",
      "exchangeTxt",
      "cost0",
      "hollow",
      "listProp",
      "empty",
    ]),
  },
});

/**
 * A function declaration is hoisted, so the view above can call it while the module loads. A const
 * with an arrow function in this place would throw there.
 */
function only<Name extends string>(page: "refine" | "exchange", names: readonly Name[]) {
  // With "refine" and the name "cost", the result has one key, cost, whose value is { page:
  // ["refine"] }. Object.fromEntries loses the literal names, and the cast brings them back for
  // the type of show. If a name stood in both lists, the later spread would win.
  return Object.fromEntries(names.map((name) => [name, { page: [page] }])) as Record<
    Name,
    { page: [typeof page] }
  >;
}
