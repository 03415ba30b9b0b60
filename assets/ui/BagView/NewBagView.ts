/*
 * Lays out the bag: simple cells for three of its pages, and cells with a count of pieces for the
 * fourth. The `page` controller swaps the two lists and shows the extra pair of tabs just on the
 * page of cores. The notice for an empty bag starts hidden and does not depend on the page.
 */
import { column, middle, row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemFrame } from "../common/cells.ts";
import { type EmptyPage, rooms } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import { cellDot } from "../common/dots.ts";

/** A simpler cell than `ItemCell`, because a bag shows many. */
export const BagCell = buttonComponent({
  size: [104, 104],
  children: {
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]),
    imgRed: cellDot(104),
  },
});

/** An item that is composed from pieces, with the number of pieces. */
export const CoreCell = component({
  size: [104, 134],
  controllers: { c1: ["few", "enough", "whole"] },
  children: {
    frame: part("common/ItemCell", [0, 0, 104, 104]),
    pro1: part("common/BlueBar", [0, 108, 104, 24]),
    pro2: part("common/GreenBar", [0, 108, 104, 24]),
    nameTxt: text([-4, 106, 112, 26], { size: "note", align: "center", valign: "middle", fit: "shrink" }),
    imgRed: cellDot(104),
  },
  show: { pro1: { c1: ["few"] }, pro2: { c1: ["enough"] }, nameTxt: { c1: ["whole"] } },
});

/**
 * The titles start empty. Their number must agree with the 4 below and with the four pages of the
 * view.
 */
export const BagTabs = tabStrip(["", "", "", ""], { tabWidth: 146 });
export const BagFrame = tabbedFrame("BagView/BagTabs", 4, "bag", "barPage");

/**
 * Keeps a strip of 62 free at the bottom, with a gap of 8 above it.
 */
const [page] = column(rooms.barPage, ["*", 62], 8);
/**
 * The list of cores starts 58 + 12 = 70 lower than the other list, to make room for its tabs.
 */
const [subTabs, corePage] = column(page, [58, "*"], 12);
const [tab31, tab32] = row(subTabs, [146, 146], 6);

/**
 * Five cells of 104, four gaps of 12 and two margins of 18 need a width of 604.
 */
const grid = { flow: "grid", columns: 5, gap: [12, 14], margin: [18, 18, 18, 18], select: "none" } as const;

export const NewBagView = component({
  size: [640, 1136],
  controllers: { page: ["equipment", "items", "medals", "cores"] },
  children: {
    frame: part("BagView/BagFrame", [0, 0, 640, 1136]),
    hollow: image("common/hollow", page, { stick: "height" }),
    list2: list(page, { item: "BagView/BagCell", free: "common/freeCell", ...grid, stick: "height" }),
    list1: list(corePage, { item: "BagView/CoreCell", free: "common/freeCell", ...grid, stick: "height" }),
    tab3_1: button("common/TabButton", tab31),
    tab3_2: button("common/TabButton", tab32),
    nothing: part<typeof EmptyPage>("common/EmptyPage", middle(page, 560, 400), {
      icon: "BagView/empty",
      stick: "middle",
      visible: false,
    }),
  },
  show: {
    list2: { page: ["equipment", "items", "medals"] },
    list1: { page: ["cores"] },
    tab3_1: { page: ["cores"] },
    tab3_2: { page: ["cores"] },
  },
});
