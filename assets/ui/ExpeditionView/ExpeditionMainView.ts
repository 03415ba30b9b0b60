/*
 * Lays out a road map over two screen pages, with buttons for the passes and the boxes, and the
 * main screen that holds it. The coordinates come from road.ts and are turned into named children
 * once, when the module loads. The map is embedded in the main screen by its path, below a title
 * strip and a bottom strip with rewards and buttons. Pass and box buttons take their look from
 * controllers: a pass that is both selected and won makes the won and now seals visible together,
 * because now depends on the selection alone.
 */
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import { cornerHelp, headTop, placeAir } from "../common/frames.ts";
import { boxes, mapSize, pageWidth, passes } from "./road.ts";

/**
 * Look of the texts on this screen, with a brown outline. GradeSlectView.ts holds an equal object
 * of its own, so a change here does not reach it.
 */
const strong = { bold: true, outline: "#2c1606", valign: "middle" } as const;

/** A pass on the road. The one that the player has to fight next is selected. */
export const PassButton = buttonComponent({
  size: [96, 96],
  controllers: { button: ["up", "selected"], isChanlleged: ["0", "1"] },
  children: {
    halo: image("ExpeditionView/halo", [-27, -29, 150, 150]),
    ahead: image("ExpeditionView/ahead", [0, 0, 96, 96]),
    won: image("ExpeditionView/won", [0, 0, 96, 96]),
    now: image("ExpeditionView/now", [0, 0, 96, 96]),
    title: text([8, 20, 80, 50], { ...strong, size: "title", align: "center" }),
    check: image("ExpeditionView/check", [62, 58, 40, 40]),
  },
  show: {
    halo: { button: ["selected"] },
    ahead: { button: ["up"], isChanlleged: ["0"] },
    won: { isChanlleged: ["1"] },
    now: { button: ["selected"] },
    check: { isChanlleged: ["1"] },
  },
  transitions: {
    life: [swing("halo", 1000, { alpha: 0.4 }, { alpha: 1 })],
  },
});

/** A box beside the road. */
export const BoxButton = buttonComponent({
  size: [84, 84],
  controllers: { state: ["0", "1", "2"] },
  children: {
    glow: image("ExpeditionView/boxGlow", [-18, -16, 120, 120]),
    shut: image("ExpeditionView/boxShut", [0, 0, 84, 84]),
    ready: image("ExpeditionView/boxReady", [0, 0, 84, 84]),
    taken: image("ExpeditionView/boxTaken", [0, 0, 84, 84]),
  },
  show: {
    glow: { state: ["1"] },
    shut: { state: ["0"] },
    ready: { state: ["1"] },
    taken: { state: ["2"] },
  },
  transitions: {
    life: [swing("glow", 1000, { alpha: 0.4 }, { alpha: 1 })],
  },
});

/**
 * A point in road.ts is the middle of a pass, so half of 96 is subtracted to get the corner. The
 * first pass at [96, 874] becomes the child pass1 with the box [48, 826, 96, 96] and the title
 * "1". Names and titles follow the order of the array, so reordering the points renumbers the
 * passes.
 */
const passButtons = passes.map(([x, y], index) => [
  `pass${index + 1}`,
  button("ExpeditionView/PassButton", [x - 48, y - 48, 96, 96], { title: String(index + 1) }),
]);
/**
 * Works as for the passes, with half of 84: the box at [540, 896] becomes box1 with its corner at
 * [498, 854]. The prefixes keep the names apart; with equal names, Object.fromEntries would keep
 * the later button alone.
 */
const boxButtons = boxes.map(([x, y], index) => [
  `box${index + 1}`,
  button("ExpeditionView/BoxButton", [x - 42, y - 42, 84, 84]),
]);

/** The road. It takes two pages. */
export const ExpeditionMapView = component({
  size: [pageWidth, 1136],
  scroll: { direction: "horizontal", paged: true },
  children: {
    land: loader([0, 0, ...mapSize], { url: "desert_map_jpg" }),
    ...Object.fromEntries([...passButtons, ...boxButtons]),
  },
});

/**
 * Everything at the lower edge carries stick "bottom", and a new child there needs it too in order
 * to move with the others. The head strip spans -80 to 94 and the foot 1004 to 1216, so each
 * reaches 80 beyond the design height of 1136. The reward row does not scroll: cells of 84 with
 * gaps of 10 let three fit into 330, since a fourth would need 366.
 */
export const ExpeditionMainView = component({
  size: [640, 1136],
  children: {
    map: part<typeof ExpeditionMapView>("ExpeditionView/ExpeditionMapView", [0, 0, 640, 1136], {
      stick: "height",
    }),
    air: placeAir("expedition"),
    // The strips extend beyond the edges, because phones have a camera or a system bar there.
    head: image("ExpeditionView/wood", [0, -80, 640, 174]),
    titleTxt: text([22, headTop, 500, 60], { ...strong, size: "title", color: "#ffe9c4" }),
    tipsbtn: cornerHelp(),
    foot: image("ExpeditionView/wood", [0, 1004, 640, 212], { stick: "bottom" }),
    closebtn: button("common/BackButton", [18, 1046, 96, 72], { stick: "bottom" }),
    prizeTxt: text([132, 1010, 300, 30], {
      ...strong,
      text: "全部宝箱",
      size: "label",
      color: "#ffe9c4",
      stick: "bottom",
    }),
    rewardList: list([132, 1042, 330, 84], {
      item: "ExpeditionView/PrizeCell",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
      stick: "bottom",
    }),
    shopbtn: button("common/BlueButton", [478, 1046, 144, 72], { title: "商店", stick: "bottom" }),
  },
});

/** An item of the common size, drawn smaller. */
export const PrizeCell = buttonComponent({
  size: [84, 84],
  children: { cell: part("common/ItemCell", [0, 0, 104, 104], { scale: 0.8, touchable: false }) },
});
